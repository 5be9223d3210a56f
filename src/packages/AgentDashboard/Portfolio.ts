import filter from '@material-design-icons/svg/filled/filter_list.svg?raw'
import grid from '@material-design-icons/svg/filled/grid_on.svg?raw'
import { currencyFormatWithoutCurrSym } from '#core/formats/amounts'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_cartesian } from '#widgets/content/charts'
import { zv_label } from '#widgets/content/label'
import { agentRequest, paged, rowsOf } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import { FilterMenu } from './FilterMenu'
import { planTypeName, whole } from './formats'
import { twoYears } from './twoYears'

const text = locale.getConfigs(agentdashboardlocale)

type Name = 'Premium' | 'Policies' | 'SumAssured'
type Figure = `${'current' | 'previous'}Year${Name}`
type PlanTypeRow = { planType: string } & { [figure in Figure]: number }

interface PortfolioReply {
  portfolio: PlanTypeRow[]
}

interface Measure {
  title: string
  /** The members of a row that hold it. */
  figures: [current: Figure, previous: Figure]
  valueTitle: string
  totalTitle: string
  totalText: (total: number) => string
  valueLabel: (value: number) => string | number
  /** Lets the user see how another value would look. */
  editable?: boolean
}

/** What the widget can show of each plan type. */
const measures: Record<Name, Measure> = {
  Premium: {
    title: text.LABEL_TEXT_PREMIUM,
    figures: ['currentYearPremium', 'previousYearPremium'],
    valueTitle: text.TEXT_PREMIUM,
    totalTitle: text.PORTFOLIO_PREMIUM_TOTAL,
    totalText: currencyFormatWithoutCurrSym,
    valueLabel: onAxisLabelRender,
    editable: true,
  },
  Policies: {
    title: text.LABEL_TEXT_POLICIES,
    figures: ['currentYearPolicies', 'previousYearPolicies'],
    valueTitle: text.PORTFOLIO_POLICIES_AXIS,
    totalTitle: text.PORTFOLIO_POILCIES_TOTAL,
    totalText: String,
    valueLabel: count => count,
    editable: true,
  },
  SumAssured: {
    title: text.SumAssured,
    figures: ['currentYearSumAssured', 'previousYearSumAssured'],
    valueTitle: text.PORTFOLIO_SUMASSURED_AXIS,
    totalTitle: text.PORTFOLIO_PREMIUM_TOTAL,
    totalText: currencyFormatWithoutCurrSym,
    valueLabel: onAxisLabelRender,
  },
}

const automatic = { max: undefined, steps: undefined }

/** What decides at first which plan types lead. */
const firstOrder: Figure[] = [
  'currentYearSumAssured',
  'currentYearPremium',
  'currentYearPolicies',
  'previousYearSumAssured',
  'previousYearPremium',
  'previousYearPolicies',
]

const agentportfoliotypes = widget('agentportfoliotypes', class PortfolioTypes extends FilterMenu<Name> {})

/** What the agent has sold of each type of plan, this year and last. */
export class Portfolio extends DashboardWidget<PortfolioReply> {
  override title = text.PORTFOLIO_TITLE
  override icon = grid
  override emptyText = text.DATANOTAVAILABLE

  filter = zv_button({ icon: filter, tooltip: 'Filter', handler: () => this.onFilterOption() })
  override tools = [this.filter]
  types = agentportfoliotypes({ choices: measures, onChoose: name => this.onFilter(name) })

  chart = zv_cartesian({
    category: 'planType',
    categoryLabel: onXAxisLabel,
    categoryTurn: -45,
    barWidth: 35,
    legend: 'none',
    onTap: () => this.onPortfolioAchievedTap(),
  })
  legend = zv_label()

  override items = [
    zv_label({
      cls: 'disclaimer',
      text: text.Portfolio_Disclaimer_Text,
      hidden: !text.Portfolio_Disclaimer_Text,
    }),
    this.chart,
    this.legend,
  ]

  rows: PlanTypeRow[] = []
  /** The sums of the figures as they were sent, whatever the user does to the bars. */
  totals?: Record<Figure, number>
  /** The end of the policies' axis. */
  mostPolicies = 10
  measure: Name = 'Policies'

  constructor() {
    super()
    this.show([])
  }

  protected override ask = () => agentRequest<PortfolioReply>(this, paged(configUrl.varnel.AGENT_PORTFOLIO))

  protected override fill({ portfolio }: Partial<PortfolioReply>): boolean {
    const wholeFigures = (row: PlanTypeRow) => firstOrder.map(figure => [figure, whole(row[figure]) || 0])
    this.rows = rowsOf(portfolio).map(row => ({ ...row, ...Object.fromEntries(wholeFigures(row)) }))
    this.totals = Object.fromEntries(
      firstOrder.map(figure => [figure, this.rows.reduce((sum, row) => sum + row[figure], 0)]),
    ) as Record<Figure, number>

    const rows = leading(this.rows, firstOrder)
    const most = Math.max(...rows.flatMap(row => measures.Policies.figures.map(figure => row[figure])))
    this.mostPolicies = [10, 50, 100].find(end => most <= end) ?? most
    this.show(rows)
    return rows.length > 0
  }

  onFilterOption(): void {
    this.types.showBy(this.filter)
  }

  onFilter(name: Name): void {
    const [current, previous] = measures[name].figures
    this.measure = name
    this.show(leading(this.rows, [previous, current]))
  }

  onPortfolioAchievedTap(): void {
    router.redirectTo('agent/portfolioinformation')
  }

  private show(rows: PlanTypeRow[]): void {
    const { totals } = this
    const { title, figures, valueTitle, valueLabel, editable, totalTitle, totalText } = measures[this.measure]
    const series = twoYears({ fields: figures, colors: [text.COLOR1, text.COLOR2] })
    const axis = this.measure === 'Policies' ? { max: this.mostPolicies, steps: 10 } : automatic
    this.chart.set({ rows, title, series, valueTitle, valueLabel, editable, ...axis })
    this.legend.set({
      text: html`<ul class="chartlegend">
        ${totalTitle}
        ${series.map(
          ({ title, color }, at) => html`<li class=${at ? 'striped' : ''} style="--color: ${color}">
            ${title} <b>${totals && totalText(totals[figures[at]])}</b>
          </li>`,
        )}
      </ul>`,
    })
  }
}

/** Puts the rows with the largest figures first, and gives those of the first five plan types. */
function leading(rows: PlanTypeRow[], order: Figure[]): PlanTypeRow[] {
  rows.sort((one, other) => order.reduce((result, figure) => result || other[figure] - one[figure], 0))
  const types = rows.slice(0, 5).map(({ planType }) => planType)
  return rows.filter(({ planType }) => types.includes(planType))
}

/** Rupees in lakhs. Values too small for that get no label. */
function onAxisLabelRender(value: number): string | number {
  if (value >= 0 && value <= 10) return value
  return value >= 1000 ? value / 100_000 : ''
}

/** "WHOLE LIFE PLANS" reads "Whole" over "life". */
function onXAxisLabel(planType: string): string {
  return planTypeName(planType).replace(' ', '\n')
}

export const agentportfolio = widget('agentportfolio', Portfolio)
