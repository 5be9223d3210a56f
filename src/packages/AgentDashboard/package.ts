import { Dashboard } from './Dashboard'
import { ZiviVeAgentDashboard } from './ZiviVeAgentDashboard'

export { routes } from './routes'

export const views = {
  'AgentDashboard.view.dashboard.Dashboard': Dashboard,
  'AgentDashboard.view.ziviveagentdashboard.ZiviVeAgentDashboard': ZiviVeAgentDashboard,
}
