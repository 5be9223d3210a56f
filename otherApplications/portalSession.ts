import { applicationAt } from '#core/session/currentApp'
import { expireSession } from '#core/session/expireSession'
import { kept } from '#core/session/kept'
import { SessionMonitor } from '#core/session/SessionMonitor'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { type Route, router } from '#framework/router'
import { portalFile } from './portalFile'

/** The portal's session lasts while somebody works in another application, and ends in the portal. */

const token = UserInfoFactory.getWebToken()
/** Where the user has signed in. */
const home = kept.get('fromLogedInUser')
const portal = applicationAt(home) ? home : portalFile('index.html')

const hasEnded = () => UserInfoFactory.getWebToken() !== token

const opensPortal = (path: string, there = path): Route => ({
  path,
  action() {
    // On a slow line the page stays for a while.
    document.body.hidden = hasEnded()
    location.replace(`${portal}#${there}`)
    // The way back may bring it as it was, and the same route may be wanted again. By then all have heard of this one: to
    // open it twice would break the first attempt off.
    setTimeout(() => {
      router.current = router.shown.route
    })
  },
})

/** Routes that lead to the portal, unless the application declares them itself. */
const portalRoutes: Route[] = [
  opensPortal('alogOut'),
  opensPortal('signout'),
  opensPortal('Login'),
  // Whoever was signed in reads there that the session is over.
  opensPortal('MLogin', token ? 'offlineAccess' : 'MLogin'),
  opensPortal('AgentLanding'),
  // A reply has said that the session is over.
  { path: 'offlineAccess', action: () => void expireSession() },
]

export function followPortalSession(): void {
  router.spare = portalRoutes
  // Not every application starts the router.
  addEventListener('hashchange', () => {
    if (portalRoutes.some(({ path }) => path === router.hash)) router.follow()
  })
  // The way back may bring the page as it was left, when its user has signed out meanwhile.
  addEventListener('pageshow', ({ persisted }) => persisted && hasEnded() && location.reload())
  if (token) SessionMonitor.resume()
}
