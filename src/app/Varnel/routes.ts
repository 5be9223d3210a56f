/*
 * Answers the shell's paths, either by loading a package with a named main view, by fetching a
 * single screen, or by handing over to the session code. Login and MLogin are wrapped by
 * withoutSession, while ServiceRegistration and the agents' pages are wrapped by withSession; the
 * routes before them stand in the list bare. Handlers that wait read router.way before their first
 * await and pass it on. The path to the agent's first page also depends on flags in kept, which
 * one visit leaves for the next.
 */
import { goToFeedback } from '#core/pages/goToFeedback'
import { covered } from '#core/pages/mask'
import { changeView, loadPackage, loadVarnelPackage, stay, withScreen } from '#core/pages/pages'
import { request } from '#core/services/call'
import { openExternal } from '#core/services/openExternal'
import { expireSession } from '#core/session/expireSession'
import { kept } from '#core/session/kept'
import { mpinData } from '#core/session/mpinData'
import { OstrelGlobal } from '#core/session/OstrelGlobal'
import { startPages } from '#core/session/startPages'
import { withoutSession, withSession } from '#core/session/withSession'
import { answerFor } from '#framework/asker'
import { findType } from '#framework/find'
import { type Route, router } from '#framework/router'
import { phone } from '#platform/phone'
import { callLogout } from './endOfSession'
import { fetchAhead } from './fetchAhead'
import { onLogin, onMLogin } from './startScreens'

/**
 * loadAgentWidgets and onLoadHelpPage spread this too and put their own main view over the one
 * given here.
 */
const AgentLanding = { packageName: 'AgentLanding', mainViewClass: 'AgentLanding.view.landing.Landing' }
const MpinSetUp = { packageName: 'GenerateOTP', mainViewClass: 'GenerateOTP.view.main.MpinLandingPage' }
const PortalFeedback = { packageName: 'PortalFeedback', mainViewClass: 'PortalFeedback.view.main.Landing' }

/**
 * As the before step of the two portalFeedback routes this receives resume and passes it to
 * loadPackage. The plain PortalFeedback route calls it without one.
 */
const loadPortalFeedback = (resume?: () => void) => void loadPackage({ ...PortalFeedback, resume })

/** Opens the package that its main view's name begins with. */
const open = (mainViewClass: string) => () =>
  void loadPackage({ packageName: mainViewClass.split('.')[0], mainViewClass })

/**
 * Differs from open only in going through loadVarnelPackage. The text before the first dot is the
 * package: 'AgentDashboard.view.dashboard.Dashboard' loads 'AgentDashboard'.
 */
const openVarnel = (mainViewClass: string) => () =>
  loadVarnelPackage({ packageName: mainViewClass.split('.')[0], mainViewClass })

/** The shell's routes: the session's begin and end, and a route per package under the package's own name. */
export const routes: Route[] = [
  { path: 'RateUs', action: onLoadRateUs },
  { path: 'offlineAccess', action: () => void expireSession() },
  { path: 'AgentGrievance', action: openVarnel('AgentGrievance.view.agentcomplaint.AgentViewStatus') },
  { path: 'alogOut', action: () => void callLogout() },
  { path: 'Locator', action: open('Locator.view.doctorlocator.DoctorLocatorLandingPage') },
  { path: 'Products', action: onProducts },
  { path: 'ZOZLite', action: open('ZOZLite.view.common.QIMainView') },
  { path: 'signout', action: () => void callLogout('onLogOut') },
  { path: 'Feedback', action: onLoadFeedback },
  { path: 'PortalFeedback', action: () => loadPortalFeedback() },
  {
    path: 'portalFeedback/register',
    before: loadPortalFeedback,
    action: () => goToFeedback('feedbackRegister', 'feedbackRegister'),
  },
  {
    path: 'portalFeedback/track',
    before: loadPortalFeedback,
    action: () => goToFeedback('trackFeedback', 'trackFeedback'),
  },
  { path: 'QEVBasicServices', action: open('QEVBasicServices.view.main.QEVBasicServicesLandingPage') },
  { path: 'Help', action: onLoadHelpPage },
  { path: 'MerchantLanding', action: open('MerchantLanding.view.main.MerchantLandingPage') },
  // The application form that a finished quote is handed over to.
  { path: 'eapp/plandetailsend/:id', action: open('EAPP.view.main.EAPPLandingPage') },
  { path: 'Collections', action: open('Collections.view.main.CollectionsLandingPage') },
  {
    path: 'paymentResultView/:statusCode/:transNo/:txnDate/:txntime/:txnType',
    // Parameters arrive in the order of the path, so the second is transNo:
    // 'paymentResultView/0/T42/…' hands over 'T42'. The others are not used.
    action: (_, transNo) =>
      void withScreen(
        () => import('./PaymentReturn'),
        ({ paymentreturn }) => changeView(paymentreturn({ transNo })),
        false,
      ),
  },

  ...withoutSession([
    { path: 'Login', action: onLogin },
    { path: 'MLogin', action: onMLogin },
  ]),
  ...withSession([
    {
      path: 'ServiceRegistration',
      action: open('ServiceRegistration.view.main.ServiceRegistrationLandingPage'),
    },
  ]),
  ...withSession(
    [
      { path: 'AgentWidgets', action: loadAgentWidgets },
      { path: 'AgentLanding', action: onAgentLanding },
      { path: 'AgentDashboard', action: openVarnel('AgentDashboard.view.dashboard.Dashboard') },
      {
        path: 'ZiviveAgentDashboard',
        action: openVarnel('AgentDashboard.view.ziviveagentdashboard.ZiviVeAgentDashboard'),
      },
      { path: 'GenerateOTP', action: () => void loadPackage(MPIN_REGISTER_URL ? MpinSetUp : AgentLanding) },
    ],
    startPages.agents,
  ),
]

/**
 * The wait keeps fetchAhead behind the page that the agent asked for; if loading rejects, nothing
 * is fetched ahead.
 */
async function loadAgentWidgets(): Promise<void> {
  await loadPackage({ ...AgentLanding, mainViewClass: 'AgentLanding.view.landing.widgetView.AgentWidgets' })
  fetchAhead()
}

function onProducts(): void {
  // Emptied before the package opens, so that its landing page doesn't find a product chosen
  // earlier.
  OstrelGlobal.selectedProductURL = ''
  // open only builds the action, so the second pair of brackets runs it.
  open('Products.view.main.ProductsLandingPage')()
}

/** On a phone that holds no MPIN yet, or whose agent has forgotten it, the agent is asked to set one up first. */
async function onAgentLanding(): Promise<void> {
  kept.set('agencyCode', '')
  // This flag works once: it is passed on as getForgotMPIN and removed, so the next visit goes by
  // the stored record again.
  const forgotten = kept.get('ForgotMPIN') === 'true'
  if (forgotten) {
    kept.set('getForgotMPIN', true)
    kept.remove('ForgotMPIN')
  }
  let setUp = forgotten
  // The record is read only if it can matter: not after a forgotten MPIN, not where mpinData is
  // unavailable, and not once mpinSetUpLater is set.
  if (!forgotten && mpinData.available() && kept.get('mpinSetUpLater') !== 'true') {
    const { way } = router
    // Only null counts as having no MPIN. A record, or undefined, makes setUp false and leads to
    // the landing page.
    setUp = (await covered(way, mpinData.read(way))) === null
    // A slow phone holds up one way home in a session, and no other.
    if (!setUp) kept.set('mpinSetUpLater', true)
  }
  // Without MPIN_REGISTER_URL there is nowhere to register, so even an agent without an MPIN goes
  // to the landing page. The load isn't awaited: activeRoute is removed while it may still be
  // running.
  loadPackage(setUp && MPIN_REGISTER_URL ? MpinSetUp : AgentLanding)
  kept.remove('activeRoute')
}

/** Without a connection nobody is asked: an agent who has signed out arrives at the sign-in. */
async function onLoadFeedback(): Promise<void> {
  // The import starts before answerFor is called, and a failed one becomes undefined instead of an
  // unhandled rejection.
  const code = import('./FeedbackContainer').catch(() => undefined)
  const screen = await answerFor(router.way, code)
  if (!screen) return router.replace('Login')
  changeView(screen.feedbackcontainer())
}

/** The help takes the place of the agent's first page, and shows only there. */
function onLoadHelpPage(): void {
  // The widgets' type is found only while that page is there; otherwise the current page stays.
  if (findType('AgentWidgets'))
    loadPackage({ ...AgentLanding, mainViewClass: 'AgentLanding.view.agenthelpview.AgentHelpView' })
  else stay()
}

/** Opens the application's page in the phone's store. */
async function onLoadRateUs(): Promise<void> {
  // This route has no page of its own, so the current one stays while the store ids are fetched.
  stay()
  const { body } = await request<{ appIdAndroid: string; appIdIos: string }>(
    router.way,
    'resources/rateus/rateus.json',
    { method: 'GET', mask: true },
  )
  // Where the phone reports no device, platform is undefined and neither store opens. An empty id
  // opens nothing either.
  const platform = phone().device?.platform
  if (platform === 'Android' && body.appIdAndroid)
    openExternal(ANDROID_STORE_URL + encodeURIComponent(body.appIdAndroid), '_system')
  if (platform === 'iOS' && body.appIdIos)
    openExternal(IOS_STORE_URL + encodeURIComponent(body.appIdIos), '_system')
}
