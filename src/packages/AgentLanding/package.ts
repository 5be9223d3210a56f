import { AgentHelpView } from './AgentHelpView'
import { AgentWidgets } from './AgentWidgets'
import { Landing } from './Landing'
import { ZiviVeAgentLanding } from './ZiviVeAgentLanding'

export { routes } from './routes'

export const views = {
  'AgentLanding.view.agenthelpview.AgentHelpView': AgentHelpView,
  'AgentLanding.view.landing.Landing': Landing,
  'AgentLanding.view.landing.widgetView.AgentWidgets': AgentWidgets,
  'AgentLanding.view.ziviveagentlanding.ZiviVeAgentLanding': ZiviVeAgentLanding,
}
