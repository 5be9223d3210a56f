import { Dashboard } from './Dashboard'

export { routes } from './routes'

export const views = { 'AgentDashboard.view.dashboard.Dashboard': Dashboard }
