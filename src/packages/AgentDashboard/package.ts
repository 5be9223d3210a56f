import { agentclaims } from './Claims'
import { agentdashboard } from './Dashboard'
import { ziviveagentdashboard } from './ZiviVeAgentDashboard'

export { routes } from './routes'

export const views = {
  'AgentDashboard.view.dashboard.Dashboard': agentdashboard,
  'AgentDashboard.view.ziviveagentdashboard.ZiviVeAgentDashboard': ziviveagentdashboard,
  // In no carousel here: it is there for the pages of other packages.
  'AgentDashboard.view.claims.Claims': agentclaims,
}
