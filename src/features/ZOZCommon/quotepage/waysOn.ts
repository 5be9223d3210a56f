import { currentApp } from '#core/session/currentApp'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { router } from '#framework/router'
import type { Plan } from '../plans'
import { isSignedIn } from '../quoteService'

/** Where a price can lead, by the plan and the running application. */
export interface WaysOn {
  illustration: boolean
  /** The hint that a price has to be chosen for the illustration. */
  hint: boolean
  buy: boolean
  exit: boolean
  /** "Exit" works before a price has been chosen. */
  exitAtOnce: boolean
}

/** Whether the user may only look at prices, and not go on with them. */
export const isGuest = (): boolean =>
  currentApp.name !== 'ZOZ' && (currentApp.name === 'Pelvo' || !isSignedIn())

export function waysOn({ illustration = false, exitOnly = false }: Plan): WaysOn {
  const exitAtOnce = isGuest() || (currentApp.name === 'Varnel' && !illustration)
  return {
    illustration,
    hint: illustration && !isGuest(),
    buy: !illustration && !exitOnly && !exitAtOnce && isSignedIn(),
    exit: exitOnly || exitAtOnce,
    exitAtOnce,
  }
}

/** Leaves the quote for where the running application begins. */
export function leaveQuote(): void {
  const isOfficer = UserInfoFactory.getUserRole() === 'class_1_officer'
  const homes: Record<string, string | undefined> = {
    Varnel: 'AgentLanding',
    Pelvo: isOfficer ? 'CreateAgent' : 'DashBoard',
    Admin: 'AdminLanding',
    ZOZ: 'Home',
  }
  const home = isSignedIn() ? homes[currentApp.name] : 'Login'
  router.redirectTo(home ?? 'Home/zoz/landing')
}
