import { AgentWidgets } from './AgentWidgets'
import { writeBusinessYears } from './businessYears'
import { Landing } from './Landing'

// The dashboard reads them while its script loads.
writeBusinessYears()

export const views = {
  'AgentLanding.view.landing.Landing': Landing,
  'AgentLanding.view.landing.widgetView.AgentWidgets': AgentWidgets,
}
