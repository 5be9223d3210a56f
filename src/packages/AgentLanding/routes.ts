import { loadVarnelPackage } from '#core/pages/pages'
import { EntitlementsUtil } from '#core/session/EntitlementsUtil'
import { withSession } from '#core/session/withSession'

/** The dashboard's first widgets, in their order: those whose detail screens lead back to them. */
const features = ['AGENT_SELF_TARGETS', 'portfolio', 'policy_persistency', 'direct_commission_earned']

/** Shows the dashboard at a widget. Those before it that the agent may not see are not counted. */
function openDashboard(place = '0'): void {
  loadVarnelPackage({
    packageName: 'AgentDashboard',
    mainViewClass: 'AgentDashboard.view.dashboard.Dashboard',
    firstItemIndex: features.slice(0, Number(place)).filter(EntitlementsUtil.isEnabled).length,
  })
}

/** The ways back from the dashboard's screens. */
export const routes = withSession([
  { path: 'agent/dashboard', action: () => openDashboard() },
  { path: 'agent/dashboard/:place', parts: { place: '\\d+' }, action: openDashboard },
])
