import grid from '@material-design-icons/svg/filled/grid_on.svg?raw'
import { restartTimer } from '#core/Util/sessionTimer'
import type { Row } from '#framework/Select'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_cartesian } from '#widgets/Ostrel/charts'
import { agentRequest, dataFile } from './agentData'
import { DashboardWidget } from './DashboardWidget'
import './PremiumIncome.css'

/** What each step of the cost ratio asks for in first-year premium, and the bonus that it brings. */
export class PremiumIncome extends DashboardWidget<Row[]> {
  override title = 'Premium Income - First Year'
  override icon = grid

  chart = zv_cartesian({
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

  override items = [this.chart]

  protected override ask = () =>
    agentRequest<Row[]>(this, dataFile('PremiumIncome'), {
      method: 'POST',
      body: { policyNo: null },
      signedIn: false,
    })

  protected override fill(rows: Partial<Row[]>): void {
    restartTimer()
    this.chart.set({ rows: [rows].flat() as Row[] })
  }

  protected override fail(): void {
    toast('Failed.Please try again.')
  }
}

export const premiumincome = widget('premiumincome', PremiumIncome)
