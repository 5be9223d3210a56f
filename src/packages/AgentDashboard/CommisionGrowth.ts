/*
 * Draws the agent's commission month by month as two lines, this financial year and the one
 * before, with the latest cumulative sum above them. The reply's rows feed both the chart and that
 * sum. A single tap on a point opens a window with the parts of that month's commission, after a
 * short wait; a double tap, or the button among the tools, leads to the list by policy instead.
 */
import barChart from '@material-design-icons/svg/filled/bar_chart.svg?raw'
import list from '@material-design-icons/svg/filled/list_alt.svg?raw'
import { financialYearsAt } from '#core/formats/dates'
import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { after } from '#framework/Component'
import { Label } from '#framework/Label'
import type { Mark } from '#framework/MarkedDraw'
import { html } from '#framework/markup'
import type { Row } from '#framework/Row'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_cartesian } from '#widgets/content/charts'
import { zv_label } from '#widgets/content/label'
import { agentRequest, rowsOf } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import { figures } from './figures'
import type { CommissionGrowth } from './serviceTypes'
import { hasBegun, latest, lineColors, monthName, showPoint, twoYears } from './twoYears'

const text = locale.getConfigs(agentdashboardlocale)

interface GrowthReply {
  agentCommissionGrowth: CommissionGrowth[]
}

/** A month's commissions in one of the years. */
const commissiongrowthcontainer = widget('commissiongrowthcontainer', class extends Label {})

/** What the agent has earned since April, month by month, beside the year before. */
export class CommisionGrowth extends DashboardWidget<GrowthReply> {
  override icon = barChart
  override emptyText = text.DATANOTAVAILABLE

  override tools = [
    zv_button({
      icon: list,
      tooltip: text.Commission_Growth_DataView_Title,
      handler: () => this.commissionDataView(),
    }),
  ]

  earned = zv_label()
  cgchart = zv_cartesian({
    title: text.Commission_Growth_Title,
    kind: 'lines',
    legend: 'none',
    category: 'monthNo',
    // The rows carry codes for the months, such as APR, which are turned into short names here.
    categoryLabel: month => monthName(month, 'short'),
    valueTitle: text.Commission_Growth_Chart_Title,
    // The axis counts in thousands: 45000 rupees read as 45.
    valueLabel: rupees => rupees / 1000,
    // A tap that hits no point brings no mark, and is ignored.
    onTap: mark => mark && this.showMonth(mark),
  })

  override items = [this.earned, this.cgchart]

  /**
   * Stops the wait that the last tap has begun; undefined before the first tap.
   */
  #cancel?: () => void

  constructor() {
    super()
    this.cgchart.addEventListener('dblclick', () => this.commissionDataView())
  }

  protected override fetchFigures = () =>
    agentRequest<GrowthReply>(this, configUrl.varnel.COMMISSION_GROWTH, { headers: jsonHeader })

  protected override fill({ agentCommissionGrowth }: Partial<GrowthReply>): boolean {
    const rows = rowsOf(agentCommissionGrowth)
    // The current year comes first in the fields, as it does in the titles from
    // financialYearFormat. The beginnings of the field names matter too: showMonth tells the years
    // apart by them.
    const series = twoYears({
      fields: ['currentyearCommulativeGrowth', 'previousyearCommulativeGrowth'],
      colors: lineColors,
      titles: financialYearFormat(),
    })
    // The chart gets all the rows, also those of months still to come. The set below drops a
    // repeated month, so April stands alone, while June gives April and June with a dash between.
    this.cgchart.set({ rows, series })
    // What has come together since April.
    const sinceApril = ({ monthNo }: Row) =>
      [...new Set(['APR', monthNo])].map(month => monthName(month)).join(' – ')
    // Months that haven't begun are left out, as their figures would otherwise pass for the
    // latest.
    const begun = rows.filter(({ monthNo }) => hasBegun(monthNo, 'APR'))
    this.earned.set({ text: latest(begun, series, sinceApril) })
    return rows.length > 0
  }

  commissionDataView(): void {
    router.redirectTo('agent/commissiongrowthdetails')
  }

  /** Waits for the second tap of a double one, which a window would catch. */
  showMonth({ row, series }: Mark): void {
    // Each tap ends the wait of the one before, so two quick taps never open two windows.
    this.#cancel?.()
    this.#cancel = after(250, this, () => {
      // Names of members are put together from the year and the kind: "previousyear" and "Fp" give
      // previousyearFpGrowth. The total has no kind, so it is read from previousyearGrowth. A
      // member that is missing shows as ₹ 0.
      const year = series.field.startsWith('previousyear') ? 'previousyear' : 'currentyear'
      const earned = (figure: string) => `₹ ${row[`${year}${figure}Growth`] ?? 0}`
      showPoint(
        commissiongrowthcontainer({
          text: html`${figures([[text.Month, `${monthName(row.monthNo)} · ${series.title}`]])}
            ${figures([
              [text.Commission_Growth_DataView_RenewalCommission, earned('Renewal')],
              [text.Commission_Growth_Fp_Commission, earned('Fp')],
              [text.Commission_Growth_Fyp_Commission, earned('Fyp')],
              [text.Commission_Growth_Bonus_Commission, earned('Bonus')],
              [text.Commission_Growth_DataView_TotalCommission, earned('')],
              [text.CUMULATIVE_COMMISSION, earned('Commulative')],
            ])}`,
        }),
      )
    })
  }
}

/** What the legend says: "C.Y. 2020-21" for "FY 2020-21". */
function financialYearFormat(): string[] {
  // The earlier year comes first here but last in the result, which follows the order of the
  // fields in fill. Cutting from 3 to 10 takes "2020-21" out of "FY 2020-21".
  const [last, current] = financialYearsAt()
  return [`${text.CY} ${current.year.slice(3, 10)}`, `${text.LY} ${last.year.slice(3, 10)}`]
}

export const agentcommisiongrowth = widget('agentcommisiongrowth', CommisionGrowth)
