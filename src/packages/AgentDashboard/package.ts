import { Claims } from './Claims'
import { Dashboard } from './Dashboard'
import { ZiviVeAgentDashboard } from './ZiviVeAgentDashboard'

export { routes } from './routes'

export const views = {
  'AgentDashboard.view.dashboard.Dashboard': Dashboard,
  'AgentDashboard.view.ziviveagentdashboard.ZiviVeAgentDashboard': ZiviVeAgentDashboard,
  // In no carousel here: it is there for the pages of other packages.
  'AgentDashboard.view.claims.Claims': Claims,
}
