import filter from '@material-design-icons/svg/filled/filter_list.svg?raw'
import grid from '@material-design-icons/svg/filled/grid_on.svg?raw'
import list from '@material-design-icons/svg/filled/list_alt.svg?raw'
import { currencyFormatWithoutCurrSym } from '#core/formats/amounts'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_lyingbars } from '#widgets/content/charts'
import { zv_label } from '#widgets/content/label'
import { rowsOf, wholeList } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import { FilterMenu } from './FilterMenu'
import { planTypeName, whole } from './formats'
import type { PlanTypeRow } from './serviceTypes'
import { barColors, calendarYears, lead, twoYears } from './twoYears'

const text = locale.getConfigs(agentdashboardlocale)

type Name = 'Premium' | 'Policies' | 'SumAssured'
type Figure = `${'current' | 'previous'}Year${Name}`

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
  /** Where a bar ends that is as long as can be, by the largest figure, if not just there. */
  max?: (largest: number) => number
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
    max: largest => [10, 50, 100].find(end => largest <= end) ?? largest,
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
  override icon = grid
  override emptyText = text.DATANOTAVAILABLE

  filter = zv_button({
    icon: filter,
    tooltip: words.FILTER,
    cls: 'filter',
    handler: () => this.onFilterOption(),
  })
  override tools = [
    this.filter,
    zv_button({
      icon: list,
      tooltip: text.PORTFOLIO_DETAILS,
      handler: () => this.onPortfolioAchievedTap(),
    }),
  ]
  types = agentportfoliotypes({ choices: measures, onChoose: name => this.onFilter(name) })

  totalsInWords = zv_label()
  chart = zv_lyingbars({
    category: 'planType',
    categoryLabel: onXAxisLabel,
    onTap: () => this.onPortfolioAchievedTap(),
  })

  override items = [
    this.totalsInWords,
    this.chart,
    zv_label({ cls: 'disclaimer', text: text.Portfolio_Disclaimer_Text }),
  ]

  rows: PlanTypeRow[] = []
  /** The sums of the figures as they were sent, whatever the user does to the bars. */
  totals?: Record<Figure, number>
  /** Those that the figures are of. */
  years = calendarYears()
  measure: Name = 'Policies'

  constructor() {
    super()
    this.show([])
  }

  protected override fetchFigures = () =>
    wholeList<PortfolioReply>(this, configUrl.varnel.AGENT_PORTFOLIO, 'portfolio')

  protected override fill({ portfolio }: Partial<PortfolioReply>): boolean {
    const wholeFigures = (row: PlanTypeRow) => firstOrder.map(figure => [figure, whole(row[figure]) || 0])
    this.rows = rowsOf(portfolio).map(row => ({ ...row, ...Object.fromEntries(wholeFigures(row)) }))
    this.totals = Object.fromEntries(
      firstOrder.map(figure => [figure, this.rows.reduce((sum, row) => sum + row[figure], 0)]),
    ) as Record<Figure, number>

    this.years = calendarYears()

    const rows = leading(this.rows, firstOrder)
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
    const measure = measures[this.measure]
    const { title, figures, valueTitle, valueLabel, editable, totalTitle, totalText } = measure
    const series = twoYears({ fields: figures, colors: barColors, titles: this.years })
    const max = measure.max?.(Math.max(...rows.flatMap(row => figures.map(figure => row[figure]))))
    this.chart.set({ rows, title, series, valueTitle, valueLabel, editable, max })
    const values = figures.map(figure => totals && totalText(totals[figure]))
    this.totalsInWords.set({ text: lead(totalTitle, series, values) })
  }
}

/** Puts the rows with the largest figures first, and gives those of the first five plan types. */
function leading(rows: PlanTypeRow[], order: Figure[]): PlanTypeRow[] {
  rows.sort((one, other) => order.reduce((result, figure) => result || other[figure] - one[figure], 0))
  const types = rows.slice(0, 5).map(({ planType }) => planType)
  return rows.filter(({ planType }) => types.includes(planType))
}

/** Rupees in lakhs, also those that were paid back. Values too small for that get no label. */
function onAxisLabelRender(value: number): string | number {
  const size = Math.abs(value)
  if (size <= 10) return value
  return size >= 1000 ? value / 100_000 : ''
}

/** "WHOLE LIFE PLANS" reads "Whole" over "life". */
function onXAxisLabel(planType: string): string {
  return planTypeName(planType).replace(' ', '\n')
}

export const agentportfolio = widget('agentportfolio', Portfolio)
