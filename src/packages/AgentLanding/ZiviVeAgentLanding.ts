import { widget } from '#framework/widget'
import { Landing } from './Landing'

/** The home page of VUZA agents. */
export class ZiviVeAgentLanding extends Landing {}

export const ziviveagentmainlandingpage = widget('ziviveagentmainlandingpage', ZiviVeAgentLanding)
