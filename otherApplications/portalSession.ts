import { applicationAt } from '#core/session/currentApp'
import { expireSession } from '#core/session/expireSession'
import { kept } from '#core/session/kept'
import { SessionMonitor } from '#core/session/SessionMonitor'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { router } from '#framework/router'
import { portalFile } from './portalFile'

/** The portal's session lasts while somebody works in another application, and ends in the portal. */

const token = UserInfoFactory.getWebToken()
/** Where the user has signed in. */
const home = kept.get('fromLogedInUser')
const portal = applicationAt(home) ? home : portalFile('index.html')

/** Routes that lead to the portal, unless the application declares them itself, and what the portal opens for each. */
const portalRoutes: Record<string, string> = {
  alogOut: 'alogOut',
  signout: 'signout',
  Login: 'Login',
  // Whoever was signed in reads there that the session is over.
  MLogin: token ? 'offlineAccess' : 'MLogin',
  AgentLanding: 'AgentLanding',
}

const hasEnded = () => UserInfoFactory.getWebToken() !== token

const isOwn = (route: string) => [...router.tables.values()].flat().some(({ path }) => path === route)

function onRoute(event: Event): void {
  const route = router.hash
  if (isOwn(route)) return
  // A reply has said that the session is over.
  if (route === 'offlineAccess') return void expireSession()
  if (!Object.hasOwn(portalRoutes, route)) return
  // The application would take it for a mistake, and lead elsewhere.
  event.stopImmediatePropagation()
  // On a slow line the page stays for a while.
  document.body.hidden = hasEnded()
  location.replace(`${portal}#${portalRoutes[route]}`)
}

export function followPortalSession(): void {
  addEventListener('hashchange', onRoute)
  // The way back may bring the page as it was left, when its user has signed out meanwhile.
  addEventListener('pageshow', ({ persisted }) => persisted && hasEnded() && location.reload())
  if (token) SessionMonitor.resume()
}
