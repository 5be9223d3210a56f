import { loadVarnelPackage } from '#core/pages/pages'
import { EntitlementsUtil } from '#core/session/EntitlementsUtil'
import { kept } from '#core/session/kept'
import { startPages } from '#core/session/startPages'
import { withSession } from '#core/session/withSession'

/**
 * The dashboard's first widgets, in their order: those whose detail screens lead back to them. The agent sees them by
 * entitlement, on the VUZA dashboard by preference.
 */
const widgets = [
  { featureId: 'AGENT_SELF_TARGETS', reference: 'businessPerformance' },
  { featureId: 'portfolio', reference: 'portfolio' },
  { featureId: 'policy_persistency', reference: 'policyPersistency' },
  { featureId: 'direct_commission_earned', reference: 'commissionGrowth' },
]

/** Shows the dashboard that the agent came from, at a widget. Those before it that are not there don't count. */
function openDashboard(place = '0'): void {
  const isVuza = kept.get('dashboard') === 'ziviveagentdashboard'
  const flags = kept.getRecord('settingsObject')
  const isShown = ({ featureId, reference }: (typeof widgets)[number]) =>
    isVuza ? !flags || flags[reference] === 'N' : EntitlementsUtil.isEnabled(featureId)
  loadVarnelPackage({
    packageName: 'AgentDashboard',
    mainViewClass: isVuza
      ? 'AgentDashboard.view.ziviveagentdashboard.ZiviVeAgentDashboard'
      : 'AgentDashboard.view.dashboard.Dashboard',
    firstItemIndex: widgets.slice(0, Number(place)).filter(isShown).length,
  })
}

/** The ways back from the dashboard's screens. */
export const routes = withSession(
  [
    { path: 'agent/dashboard', action: () => openDashboard() },
    { path: 'agent/dashboard/:place', parts: { place: '\\d+' }, action: openDashboard },
  ],
  startPages.agents,
)
