/*
 * Shows premium and bonus for each cost ratio as stacked bars. The records come from the data file
 * PremiumIncome; fill turns them into rows for the chart and reports whether there is anything
 * worth showing.
 */
import grid from '@material-design-icons/svg/filled/grid_on.svg?raw'
import { restartTimer } from '#core/session/sessionTimer'
import { locale } from '#core/texts/locale'
import type { Row } from '#framework/Row'
import { widget } from '#framework/widget'
import { zv_cartesian } from '#widgets/content/charts'
import { postToFile, recordsOf } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import { short } from './formats'

const text = locale.getConfigs(agentdashboardlocale)

/** What each step of the cost ratio asks for in first-year premium, and the bonus that it brings. */
export class PremiumIncome extends DashboardWidget<Row[]> {
  override icon = grid
  override emptyText = text.DATANOTAVAILABLE

  chart = zv_cartesian({
    title: text.PREMIUM_INCOME,
    kind: 'stacked',
    category: 'costRatio',
    valueTitle: 'SFYPI',
    valueLabel: short,
    series: [
      { field: 'SFYPItobedone', title: text.SFYPI_TO_BE_DONE, color: '#0b4a7a' },
      { field: 'expectedSFYPI', title: text.EXPECTED_SFYPI, color: '#f1b927' },
      { field: 'basicIB', title: text.BASIC_IB, color: '#57906f' },
    ],
  })

  override items = [this.chart]

  /**
   * When the POST doesn't succeed, postToFile asks for the same file again without this body, so
   * the reply may come from either request.
   */
  protected override fetchFigures = () => postToFile<Row[]>(this, 'PremiumIncome', { policyNo: null })

  /** A single record counts as a row, too. */
  protected override fill(reply: Partial<Row[]>): boolean {
    restartTimer()
    const rows = recordsOf(reply as Row[])
    this.chart.set({ rows })
    // One row with a cost ratio is enough. An empty ratio or the number 0 doesn't count, though
    // such rows have been given to the chart all the same.
    return rows.some(row => row.costRatio)
  }
}

export const premiumincome = widget('premiumincome', PremiumIncome)
