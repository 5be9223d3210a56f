import { widget } from '#framework/widget'
import { Landing } from './Landing'

/** The home page as the sign-in opens it. */
export class AgentWidgets extends Landing {}

export const agentWidgets = widget('AgentWidgets', AgentWidgets)
