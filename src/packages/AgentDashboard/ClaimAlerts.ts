/*
 * Asks for the alerts on claims and hands their rows to a list, which draws an item for each. The
 * request and the reply go through the two methods that the widget overrides, fetchFigures and
 * fill.
 */
import flag from '@material-design-icons/svg/filled/flag.svg?raw'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { agentRequest, rowsOf } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { claimalertsdataview } from './ClaimAlertsDataView'
import { DashboardWidget } from './DashboardWidget'
import type { ClaimAlert } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)

interface AlertsReply {
  agentAlerts: ClaimAlert[]
}

/** The claims that fall due on the agent's policies. */
export class ClaimAlerts extends DashboardWidget<AlertsReply> {
  override icon = flag
  override emptyText = text.GRID_EMPTY_TEXT
  list = claimalertsdataview()
  override items = [this.list]

  protected override fetchFigures = () => agentRequest<AlertsReply>(this, configUrl.varnel.CLAIM_ALERTS)

  /**
   * The list is set even when there are no rows, so that none of an earlier reply stay. The result
   * tells whether there is anything to show.
   */
  protected override fill({ agentAlerts }: Partial<AlertsReply>): boolean {
    const rows = rowsOf(agentAlerts)
    this.list.set({ rows })
    return rows.length > 0
  }
}

export const claimalerts = widget('claimalerts', ClaimAlerts)
