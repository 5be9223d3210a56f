/*
 * Charts the sums assured of claims by type, with this year's bars and last year's for each. The
 * reply's claimsCount gives the rows, and fill sets them together with the two series that read
 * them. A tap on the chart leads to the list of the claims.
 */
import barChart from '@material-design-icons/svg/filled/bar_chart.svg?raw'
import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_cartesian } from '#widgets/content/charts'
import { rowsOf, wholeList } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import type { ClaimCount } from './serviceTypes'
import { barColors, calendarYears, twoYears } from './twoYears'

const text = locale.getConfigs(agentdashboardlocale)

interface ClaimsReply {
  claimsCount: ClaimCount[]
}

/** The sums assured that were claimed, by the type of claim. */
export class Claims extends DashboardWidget<ClaimsReply> {
  override title = text.CLAIMS
  override icon = barChart
  override emptyText = text.DATANOTAVAILABLE

  /**
   * The width of the bars is settled once, when the widget is made: 80 where the window is at
   * least 768px wide, otherwise 35. Resizing the window later doesn't change it.
   */
  chart = zv_cartesian({
    title: text.CLAIMS,
    category: 'claimType',
    categoryLabel: word,
    categoryTurn: -45,
    valueTitle: text.CLAIMS_TITLE,
    barWidth: matchMedia('(min-width: 768px)').matches ? 80 : 35,
    editable: true,
    onTap: () => this.onClaimsInformation(),
  })

  override items = [this.chart]

  /**
   * The member named here has to be the one that fill takes from the reply.
   */
  protected override fetchFigures = () =>
    wholeList<ClaimsReply>(this, configUrl.varnel.CLAIMS, 'claimsCount', { headers: jsonHeader })

  protected override fill({ claimsCount }: Partial<ClaimsReply>): boolean {
    const rows = rowsOf(claimsCount)
    const series = twoYears({
      fields: ['currentYearSumAssured', 'previousYearSumAssured'],
      colors: barColors,
      titles: calendarYears(),
    })
    this.chart.set({ rows, series })
    return rows.length > 0
  }

  onClaimsInformation(): void {
    router.redirectTo('agent/claimsinformation')
  }
}

export const agentclaims = widget('agentclaims', Claims)
