import { goToStart } from '#core/pages/goBack'
import { holdPlaces } from '#core/pages/place'
import { encodeBodies } from '#core/services/encodedBodies'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { endSession, session } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { homeElsewhere } from '#core/session/startPages'
import { unfinishedWork } from '#core/session/unfinishedWork'
import { watchVisitorRecords } from '#core/session/visitorRecords'
import { visits } from '#core/session/visits'
import { words } from '#core/texts/words'
import { routes as loginRoutes } from '#features/Login/routes'
import { answerFor } from '#framework/asker'
import { holdFocus } from '#framework/focus'
import { usual } from '#framework/MessageBox'
import { packages } from '#framework/packages'
import { router } from '#framework/router'
import { dropStrayTaps } from '#framework/strayTaps'
import { isPhoneApp } from '#platform/phone'
import { openArea } from './areas'
import { app_main } from './Main'
import { packageList } from './packages'
import { routes } from './routes'
import { askAgainForStyles } from './styleSheets'

declare global {
  interface Window {
    /** The phone shell's scripts, under way since the page began to load. */
    phoneScripts?: Promise<unknown> | false
  }
}

const loadingElements = ['lodingindicator', 'lodingindicatortitle', 'divSlider', 'divContainerSlider']

/** Brings the application up: from here on the page's hash decides what is shown. */
export async function launch(): Promise<void> {
  const home = homeElsewhere()
  if (home) return location.replace(home + location.hash)
  // Another tab that shared the session has ended it meanwhile.
  if (visits.ended()) endSession()
  if (isPhoneApp()) await window.phoneScripts
  for (const id of loadingElements) document.getElementById(id)?.remove()
  dropFirstForm()
  addEventListener('hashchange', dropFirstForm)

  // The way back may bring the page as it was left, when somebody else has signed in meanwhile.
  addEventListener('pageshow', ({ persisted }) => persisted && location.reload())

  askAgainForStyles()
  encodeBodies()
  dropStrayTaps()
  holdFocus()
  holdPlaces()
  const main = app_main()
  if (isPhoneApp()) (await import('./phoneApp')).startPhoneApp(main)
  else Qevsecureutil.baseajaxcall()

  usual.ok = words.OK
  packages.list = packageList
  router.add('Varnel', routes)
  router.add('Login', loginRoutes)
  router.defaultRoute = 'Login'
  router.onUnmatchedRoute = onUnmatchedRoute
  document.body.append(main)
  watchVisitorRecords()
  router.start()
  unfinishedWork.start()
  if (kept.get('securityInfo')) watchOverSession()
}

/** Who has gone on by a link, before the application could take the form over, doesn't want to sign in. */
function dropFirstForm(): void {
  if (!/^(M?Login)?$/.test(router.hash)) document.getElementById('firstForm')?.remove()
}

/** A page that is loaded again, as for another language, must not leave its agent signed in for ever. */
async function watchOverSession(): Promise<void> {
  const monitor = import('#core/session/SessionMonitor').catch(() => undefined)
  const code = await answerFor(session(), monitor)
  if (code) return code.SessionMonitor.resume()
  await answerFor(session(), new Promise(wait => setTimeout(wait, 30_000)))
  watchOverSession()
}

/** A route that nobody knows leads to the start. */
function onUnmatchedRoute(hash: string): void {
  if (!openArea(hash)) goToStart()
}
