/*
 * Draws a chart that compares the agent's claims or sales between years, one figure at a time,
 * with the variation and the last full year below it. The reply is kept in business, and choosing
 * another figure in the filter menu draws from it again without a new request. Both fill and the
 * menu go through pillerFilter, which sets the chart and the label together. The table of choices
 * ties each figure to its titles and to the members of the reply that belong to it.
 */
import barChart from '@material-design-icons/svg/filled/bar_chart.svg?raw'
import filter from '@material-design-icons/svg/filled/filter_list.svg?raw'
import { filled } from '#core/forms/ruleTexts'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { words } from '#core/texts/words'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_cartesian } from '#widgets/content/charts'
import { zv_label } from '#widgets/content/label'
import { agentRequest, firstPage, rowsOf } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import { FilterMenu } from './FilterMenu'
import { figures } from './figures'
import { short } from './formats'
import { pillarTexts } from './pillarTexts'
import { monthName } from './twoYears'
import './ClaimDetails.css'
import type { ClaimBusiness } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)
const pillars = locale.getConfigs(pillarTexts)

/**
 * A choice without a variation, such as survivalBenefitClaims, shows the chart alone.
 */
interface Choice {
  title: string
  axis: string
  /** The members of the reply that tell more about it. */
  variation?: string
  lastFullYear?: string
}

/** What the agent can choose to see. The first of them shows at the start. */
const choices = {
  survivalBenefitClaims: {
    title: pillars.PERFORMANCE_MGMT_ON_FOUR_PILLARS_FILTER_SURVIVAL_BENEFITS,
    axis: pillars.PERFORMANCE_MGMT_ON_FOUR_PILLARS_FILTER_SURVIVAL_BENEFITS,
  },
  nop: {
    title: pillars.PERFORMANCE_MGMT_ON_FOUR_PILLARS_FILTER_POLICIES,
    axis: pillars.PERFORMANCE_MGMT_ON_FOUR_PILLARS_FILTER_POLICIES,
    variation: 'variationNOP',
    lastFullYear: 'lastYearNOP',
  },
  singleFPI: {
    title: pillars.PERFORMANCE_MGMT_ON_FOUR_PILLARS_FILTER_SINGLE_PREMIUM,
    axis: pillars.PERFORMANCE_MGMT_ON_FOUR_PILLARS_FILTER_SINGLE_PREMIUM_GRAPH,
    variation: 'variationSingleFPI',
    lastFullYear: 'lastYearSingleFPI',
  },
  nonsingleFPI: {
    title: pillars.PERFORMANCE_MGMT_ON_FOUR_PILLARS_FILTER_NON_SINGLE_PREMIUM,
    axis: pillars.PERFORMANCE_MGMT_ON_FOUR_PILLARS_FILTER_NON_SINGLE_PREMIUM_GRAPH,
    variation: 'variationNonSingleFPI',
    lastFullYear: 'lastYearNonSingleFPI',
  },
  totalFPI: {
    title: pillars.PERFORMANCE_MGMT_ON_FOUR_PILLARS_FILTER_TOTAL_PREMIUM,
    axis: pillars.PERFORMANCE_MGMT_ON_FOUR_PILLARS_FILTER_TOTAL_PREMIUM_GRAPH,
    variation: 'variationTotalFPI',
    lastFullYear: 'lastYearTotalFPI',
  },
} satisfies Record<string, Choice>
/**
 * The keys do double duty: they name the choices in the menu, and createGraph uses them as the
 * field to read from the rows of the graph. Renaming one means that its bars find no values.
 */
type Figure = keyof typeof choices

interface ClaimBusinessReply {
  agentClaimBusiness: Partial<ClaimBusiness>
}

const pillarfilters = widget('pillarfilters', class PillarFilters extends FilterMenu<Figure> {})

/** The agent's claims and sales so far this year, beside the last. */
export class ClaimDetails extends DashboardWidget<ClaimBusinessReply> {
  override icon = barChart
  override emptyText = text.DATA_NOT_AVAIL

  pillerfiltermenubutton = zv_button({
    icon: filter,
    tooltip: words.FILTER,
    cls: 'filter',
    handler: () => this.onFilterOption(),
  })
  override tools = [this.pillerfiltermenubutton]
  /**
   * Needs choices, and calls back with the key of the one chosen.
   */
  filters = pillarfilters({ choices, onChoose: figure => this.pillerFilter(figure) })

  chart = zv_cartesian({
    title: text.CLAIM_DETAILS,
    category: 'year',
    // Reads business when a label is drawn, not when the chart is made, so it finds the month of
    // the latest reply. With a month the label gets a second line that says up to when the figures
    // go; without one the year stands alone.
    categoryLabel: year => {
      const { month } = this.business
      return month ? `${word(year)}\n ${filled(text.UP_TO, monthName(month, 'short', month))}` : word(year)
    },
    valueLabel: short,
    barGap: 50,
    hasFigures: true,
  })
  variation = zv_label({ hidden: true, cls: 'variation' })

  override items = [this.chart, this.variation]

  /**
   * Empty until the first reply, so whatever reads it must cope with missing members.
   */
  business: Partial<ClaimBusiness> = {}

  protected override fetchFigures = () =>
    agentRequest<ClaimBusinessReply>(this, configUrl.varnel.CLAIM_DETAILS + firstPage, { ownStatus: true })

  protected override fill({ agentClaimBusiness }: Partial<ClaimBusinessReply>): boolean {
    // Has to be set before pillerFilter, which draws from it.
    this.business = agentClaimBusiness ?? {}
    // Every reply brings the view back to this figure, whatever was chosen before.
    this.pillerFilter('survivalBenefitClaims')
    return this.chart.rows.length > 0
  }

  /**
   * Draws a single series, with the same title for the series and for the axis of values. Missing
   * graph data goes through rowsOf like any other, and fill then judges by the rows of the chart.
   */
  createGraph(field: Figure): void {
    const { axis } = choices[field]
    const series = [{ field, title: axis, color: ['#e3a008', '#6fa8d6'] }]
    this.chart.set({ rows: rowsOf(this.business.graphData), series, valueTitle: axis })
  }

  onFilterOption(): void {
    this.filters.showBy(this.pillerfiltermenubutton)
  }

  pillerFilter(figure: Figure): void {
    this.createGraph(figure)
    // Typed as Choice because not all entries have the last two members; the empty defaults stand
    // in for them and hide the label.
    const { title, variation = '', lastFullYear = '' }: Choice = choices[figure]
    // A figure of 0 is shown as 0; the dashes stand for one that the reply leaves out.
    const value = (member: string) => `\u00a0\u00a0${this.business[member] ?? '---'}`
    this.variation.set({
      hidden: !variation,
      text: html`<h3>${title}</h3>
        ${figures([
          [pillars.PERFORMANCE_MGMT_ON_FOUR_PILLARS_VARIATION, value(variation)],
          [pillars.PERFORMANCE_MGMT_ON_FOUR_PILLARS_LAST_FULL_YEAR, value(lastFullYear)],
        ])}`,
    })
  }
}

export const claimdetails = widget('claimdetails', ClaimDetails)
