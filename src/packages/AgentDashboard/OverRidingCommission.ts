/*
 * Draws the overriding commission month by month as one line for each of two years, with a label
 * for the latest figures above the chart and the counts of supervisory agents below it. The base
 * class calls `fetchFigures` and hands the body of a good reply to `fill`, which sets every part
 * before they first come onto the page. The monthly rows feed the chart and the label, while the
 * counts are read from the reply itself and stay even when there is no commission to draw.
 */
import rupee from '@material-design-icons/svg/filled/currency_rupee.svg?raw'
import { currencyFormat } from '#core/formats/amounts'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { Label } from '#framework/Label'
import type { Mark } from '#framework/MarkedDraw'
import { widget } from '#framework/widget'
import { zv_cartesian } from '#widgets/content/charts'
import { zv_label } from '#widgets/content/label'
import { agentRequest, rowsOf } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import { figures } from './figures'
import { whole } from './formats'
import type { OverridingReply } from './serviceTypes'
import { calendarYears, hasBegun, latest, lineColors, monthName, showPoint, twoYears } from './twoYears'

const text = locale.getConfigs(agentdashboardlocale)

/** A month's commission in one of the years. */
const overridingCommissionTooltip = widget('overridingCommissionTooltip', class extends Label {})

/** What the agent earns on the sales of the team, and how many of its agents supervise others. */
export class OverRidingCommission extends DashboardWidget<OverridingReply> {
  override icon = rupee

  overRidingNoData = zv_label({ text: text.NO_DATA_FOUND, cls: 'nodata', hidden: true })
  latest = zv_label()
  overRidingComissionGraph = zv_cartesian({
    title: text.OVERRIDING_COMMISSION,
    kind: 'lines',
    legend: 'none',
    category: 'month',
    categoryLabel: month => monthName(month, 'short'),
    valueTitle: text.COMMISSION_EARNED,
    // The axis counts in thousands: 45000 is labelled 45. Tooltips and mark texts go through
    // `earned` and keep the full amount.
    valueLabel: rupees => rupees / 1000,
    markText: mark =>
      `${text.Month}:\u00a0\u00a0${monthOf(mark)}\n${text.Commission_Growth_Title} : ${earned(mark)}`,
    // A tap can come without a mark, and then no tooltip opens.
    onTap: mark =>
      mark &&
      showPoint(
        overridingCommissionTooltip({
          text: figures([
            [text.Month, monthOf(mark)],
            [text.Commission_Growth_Title, earned(mark)],
          ]),
        }),
      ),
  })
  superagents = zv_label({ cls: 'superagents', text: agents({}) })

  override items = [this.overRidingNoData, this.latest, this.overRidingComissionGraph, this.superagents]

  protected override fetchFigures = () =>
    agentRequest<OverridingReply>(this, configUrl.varnel.OVERRIDING_COMMISSION)

  /**
   * It answers nothing rather than false, so the base class takes each good reply as loaded.
   * Having no commission is dealt with here, by swapping the chart for `overRidingNoData`.
   */
  protected override fill(reply: Partial<OverridingReply>): void {
    const rows = rowsOf(reply.overRidingCommissionList)
    this.superagents.set({ text: agents(reply) })
    const series = twoYears({ fields: ['year1', 'year2'], colors: lineColors, titles: calendarYears() })
    this.overRidingComissionGraph.set({ rows, series })
    // `every` is true for an empty list, hence the check of the length: only rows that are there
    // and have no whole amount in either year count as nothing.
    const nothing = rows.length > 0 && rows.every(({ year1, year2 }) => !whole(year1) && !whole(year2))
    this.overRidingNoData.hidden = !nothing
    this.overRidingComissionGraph.hidden = nothing
    this.latest.hidden = nothing
    // The chart gets all months, the label only those that `hasBegun` lets through, so that a
    // month still to come isn't taken for the latest.
    const begun = rows.filter(({ month }) => hasBegun(month, 'JAN'))
    this.latest.set({ text: latest(begun, series, ({ month }) => monthName(month)) })
  }
}

const monthOf = ({ row, series }: Mark) => `${monthName(row.month)} ${series.title}`

/**
 * A value of 0 goes past `currencyFormat` and reads as a plain 0.
 */
const earned = ({ value }: Mark) => (value ? currencyFormat(value) : String(value))

const agents = (reply: Partial<OverridingReply>) =>
  figures([
    [text.NO_OF_SUPERVISORY_AGENTS + text.SUPERVISORY_AGENTS_CY, reply.currentYearSupervisoryAgents],
    [text.NO_OF_SUPERVISORY_AGENTS + text.SUPERVISORY_AGENTS_LY, reply.previousYearSupervisoryAgents],
  ])

export const overridingcommission = widget('overridingcommission', OverRidingCommission)
