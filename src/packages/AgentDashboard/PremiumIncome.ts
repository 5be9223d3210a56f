import grid from '@material-design-icons/svg/filled/grid_on.svg?raw'
import { restartTimer } from '#core/session/sessionTimer'
import { locale } from '#core/texts/locale'
import type { Row } from '#framework/Row'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_cartesian } from '#widgets/content/charts'
import { zv_label } from '#widgets/content/label'
import { agentRequest, dataFile, rowsOf } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'

const text = locale.getConfigs(agentdashboardlocale)
const title = 'Premium Income - First Year'

/** What each step of the cost ratio asks for in first-year premium, and the bonus that it brings. */
export class PremiumIncome extends DashboardWidget<Row[]> {
  override title = title
  override icon = grid

  nothing = zv_label({ text: text.DATANOTAVAILABLE, cls: 'nodata', hidden: true })
  chart = zv_cartesian({
    title,
    kind: 'stacked',
    category: 'costRatio',
    categoryTurn: -45,
    valueTitle: 'SFYPI',
    series: [
      { field: 'SFYPItobedone', title: 'SFYPI to be done', color: '#00529c' },
      { field: 'expectedSFYPI', title: 'Expected SFYPI', color: '#f5a623' },
      { field: 'basicIB', title: 'Basic IB', color: '#9ed2b4' },
    ],
  })

  override items = [this.chart, this.nothing]

  protected override ask = () =>
    agentRequest<Row[]>(this, dataFile('PremiumIncome'), {
      method: 'POST',
      body: { policyNo: null },
      signedIn: false,
    })

  /** A single record counts as a row, too. */
  protected override fill(reply: Partial<Row[]>): void {
    restartTimer()
    const rows = rowsOf([reply].flat() as Row[])
    this.chart.set({ rows })
    this.nothing.hidden = rows.some(row => row.costRatio)
  }

  protected override fail(): void {
    toast('Failed.Please try again.')
  }
}

export const premiumincome = widget('premiumincome', PremiumIncome)
