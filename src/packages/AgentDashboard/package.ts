import { writeAgentRecord } from '#core/session/agentDetails'
import { agentclaims } from './Claims'
import { agentdashboard } from './Dashboard'
import { ziviveagentdashboard } from './ZiviVeAgentDashboard'

export { routes } from './routes'

/** Keeps on record whose figures a dashboard asks for. Home does so too, but not everybody comes from there. */
const withAgent =
  <Made>(make: () => Made) =>
  (): Made => {
    writeAgentRecord()
    return make()
  }

export const views = {
  'AgentDashboard.view.dashboard.Dashboard': withAgent(agentdashboard),
  'AgentDashboard.view.ziviveagentdashboard.ZiviVeAgentDashboard': withAgent(ziviveagentdashboard),
  // In no carousel here: it is there for the pages of other packages.
  'AgentDashboard.view.claims.Claims': agentclaims,
}
