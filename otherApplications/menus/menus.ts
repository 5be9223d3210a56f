import { onMustReadUserClick } from '#core/content/helpPages'
import { logout } from '#core/header/headerCommands'
import { startAt } from '#core/pages/pages'
import { referenceTables } from '#core/reference/referenceTables'
import { configUrl } from '#core/services/config'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { router } from '#framework/router'
import { openExternal } from '#platform/openExternal'

/** What the items of the suite's menus do, by the name of the operation: `handler: agentMenu.Locator`. */

const goTo = (route: string) => () => router.redirectTo(route)

const open = (page: keyof typeof OUTSIDE_PAGES) => () =>
  void openExternal(configUrl.pelvo[page], '_blank', 'location=no')

/** Goes to a page that also serves visitors. It finds the way back under the session's `previousPage`. */
const visit = (route: string, previousPage: 'login' | 'products') => () => {
  currentApp.globals.preLogin = true
  kept.set('previousPage', previousPage)
  router.redirectTo(route)
}

/** Only customers and members of group schemes have a profile page. */
function navigateToProfilePage(): void {
  const page = referenceTables.roles.find(({ acceptedRoles }) => acceptedRoles.includes(kept.get('userRole')))
  if (page && UserInfoFactory.getWebToken()) router.redirectTo(page.route)
}

/** The signed-in user's own header. */
export const headerMenu = {
  onMustReadUserClick,
  navigateToProfilePage,
  logout,
  disableMpin: goTo('DisableMPIN'),
  onHome: goTo('Home'),
  onVarnel: () => startAt('AgentLanding'),
}

const everyMenu = {
  Locator: goTo('Locator'),
  knowYourProducts: visit('Products', 'products'),
  onPayDirect: goTo('DirectPay'),
  financialNeedsAnalysis: goTo('FNA'),
}

const packageRoutes: Record<string, string> = {
  AgentDashboard: 'agent/dashboard',
  AgentLanding: 'AgentLanding',
}

export const agentMenu = {
  ...everyMenu,
  navigateToDashBoard: goTo('Landing'),
  navigateBack: () => router.redirectTo(packageRoutes[kept.get('activePkg')] ?? 'Login'),
  premuimCalculator: visit('ZOZLite', 'login'),
  onGrievanceRedressalPolicy: open('LOGIN_GRIVANCE_POLICY_QEV_EXISTING_PORTAL_URL'),
  onDownloadForms: open('LOGIN_DOWNLOAD_FORMS_QEV_EXISTING_PORTAL_URL'),
}

const customerMenu = {
  ...everyMenu,
  navigateToDashBoard: goTo('Login'),
  backToHome: goTo('Login'),
  register: goTo('Register'),
  onMIS: goTo('AnalyticsReports'),
  onClaims: goTo('Claims'),
  onClickPrivacyPolicy: goTo('privacyPolicy'),
  onGrievanceRedressalPolicy: goTo('MarketingPosters/grievanceredressal'),
  onDownloadForms: goTo('MarketingPosters/forms'),
  productdetails: open('ID_URL_FOR_PLAN_INDEX'),
  benefitIllustrator: open('BENEFITILLUSTRATOR'),
  premuimCalculator: visit('zoz/basicinfo', 'login'),
}

export const customerPreLoginMenu = {
  ...customerMenu,
  onVAVCPIPPForms: open('LOGIN_VAV_CP_IPP_QEV_EXISTING_PORTAL_URL'),
  onFNA: visit('fna/personal', 'login'),
}

export const customerPostLoginMenu = {
  ...customerMenu,
  premuimCalculator() {
    kept.remove('productPlanNumber')
    customerMenu.premuimCalculator()
  },
}
