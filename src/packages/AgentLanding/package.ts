/*
 * Lists the agent's pages under their full view names, each with the function that makes it, and
 * passes on the routes of the dashboard.
 */
import { agenthelpview } from './AgentHelpView'
import { agentWidgets } from './AgentWidgets'
import { landing } from './Landing'
import { ziviveagentmainlandingpage } from './ZiviVeAgentLanding'

export { routes } from './routes'

export const views = {
  'AgentLanding.view.agenthelpview.AgentHelpView': agenthelpview,
  'AgentLanding.view.landing.Landing': landing,
  'AgentLanding.view.landing.widgetView.AgentWidgets': agentWidgets,
  'AgentLanding.view.ziviveagentlanding.ZiviVeAgentLanding': ziviveagentmainlandingpage,
}
