/*
 * Holds the operations of the menus as plain objects of functions, ready to be named as handlers.
 * Small makers such as `goTo`, `open`, `visit` and `swap` return the function to run at the click.
 * Shared operations are spread into the agents' and customers' menus, where a later key replaces
 * an earlier one of the same name. Where a click leads often depends on the session: the token,
 * the role, the open package and the application's name.
 */
import { onMustReadUserClick } from '#core/content/helpPages'
import { autoConvertDateFormat } from '#core/formats/dates'
import { logout } from '#core/header/headerCommands'
import { startAt } from '#core/pages/pages'
import { referenceTables } from '#core/reference/referenceTables'
import { configUrl } from '#core/services/config'
import { openExternal } from '#core/services/openExternal'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import type { KeptName } from '#core/session/keptRecords'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { disableMPIN } from '#features/Login/mpin/disableMPIN'
import type { Button } from '#framework/Button'
import { after, type Component } from '#framework/Component'
import { find } from '#framework/find'
import { alert, ask } from '#framework/MessageBox'
import { markup } from '#framework/markup'
import { router } from '#framework/router'
import type { TextField } from '#framework/TextField'
import { LoginLocaleAll } from '../texts/LoginLocaleAll'
import { HeaderLocale } from '../texts/tables'

const text = locale.getConfigs(HeaderLocale)
const signIn = locale.getConfigs(LoginLocaleAll)

/** What the items of the suite's menus do, by the name of the operation: `handler: agentMenu.Locator`. */

const goTo = (route: string) => () => router.redirectTo(route)

const open = (page: keyof typeof OUTSIDE_PAGES) => () =>
  void openExternal(configUrl.pelvo[page], '_blank', 'location=no')

/** Goes to a page that also serves visitors. It finds the way back under the session's `previousPage`. */
const visit = (route: string, previousPage: 'login' | 'products') => () => {
  // Both marks are set before the redirect, so they are in place when the page opens.
  currentApp.globals.preLogin = true
  kept.set('previousPage', previousPage)
  router.redirectTo(route)
}

/** Only customers and members of group schemes have a profile page. */
function navigateToProfilePage(): void {
  // The first entry whose `acceptedRoles` holds the user's role gives the route. Without a match,
  // or without a web token, the click does nothing.
  const page = referenceTables.roles.find(({ acceptedRoles }) => acceptedRoles.includes(kept.get('userRole')))
  if (page && UserInfoFactory.getWebToken()) router.redirectTo(page.route)
}

/** What a header names in its text belongs to an area. To leave for the area's first page ends what is under way. */
const areas: { named: RegExp; route: string; work: KeptName[] }[] = [
  {
    named: /Quote/,
    route: 'Home/zoz/landing',
    work: ['QUOTEREQ', 'QUOTEREQ_PRODUCTS', 'QNIQUOTE', 'EAPP_ZOZ'],
  },
  { named: /eProposal/, route: 'eapp/landing', work: ['EAPP_QUOTE_DATA'] },
  { named: /Needs|आवश्यकता/, route: 'fna/landing', work: [] },
]

async function onHeaderTextClick({ text: name }: Button): Promise<void> {
  const answer = await ask({
    title: text.CONFIRM,
    text: markup(text.ALERT_BOX_TEXT),
    buttons: { yes: words.YES, no: words.NO },
  })
  if (answer === 'no') return
  // A text can name several areas, and each match is handled in the order of the list. 'Quote and
  // Needs' removes the four records of the first area and redirects to 'Home/zoz/landing', then
  // redirects to 'fna/landing', which has no records to remove.
  for (const { route, work } of areas.filter(each => each.named.test(String(name)))) {
    kept.remove(...work)
    router.redirectTo(route)
  }
}

/** The signed-in user's own header. */
export const headerMenu = {
  onHeaderTextClick,
  onMustReadUserClick,
  onFAQ: onMustReadUserClick,
  navigateToProfilePage,
  // A button hands itself over, which is no title.
  logout: () => logout(),
  agentLogout: () => logout(),
  disableMpin: disableMPIN,
  onHome: goTo('Home'),
  onVarnel: () => startAt('AgentLanding', 'Varnel'),
}

const everyMenu = {
  Locator: goTo('Locator'),
  knowYourProducts: visit('Products', 'products'),
  onPayDirect: goTo('DirectPay'),
  financialNeedsAnalysis: goTo('FNA'),
}

/**
 * Keys are values of the kept `activePkg`. A package that isn't listed leads `navigateBack` to
 * 'Login'.
 */
const packageRoutes: Record<string, string> = {
  AgentDashboard: 'agent/dashboard',
  AgentLanding: 'AgentLanding',
}

export const agentMenu = {
  ...everyMenu,
  navigateToDashBoard: goTo('Landing'),
  // Wrapped in a function so that `activePkg` is read at the click. Read while this object is
  // built, it would stay at whatever was kept then.
  navigateBack: () => router.redirectTo(packageRoutes[kept.get('activePkg')] ?? 'Login'),
  premuimCalculator: visit('ZOZLite', 'login'),
  onGrievanceRedressalPolicy: open('LOGIN_GRIVANCE_POLICY_QEV_EXISTING_PORTAL_URL'),
  onDownloadForms: open('LOGIN_DOWNLOAD_FORMS_QEV_EXISTING_PORTAL_URL'),
}

/** Where the members of group schemes begin, and everybody else without a page of his or her own. */
function toStart(): void {
  // Both conditions are needed: in Hestmere without a token, or with a token in another
  // application, the route is 'Login'.
  const isHome = currentApp.name === 'Hestmere' && UserInfoFactory.getWebToken()
  router.redirectTo(isHome ? 'HestmereLanding' : 'Login')
}

/** Shows one part of a page in place of another. */
const swap = (shownId: string, hiddenId: string) => () => {
  // Either part may be absent from the page. The other one is still switched.
  const [shown, hidden] = [find(shownId), find(hiddenId)]
  if (shown) shown.hidden = false
  if (hidden) hidden.hidden = true
}

/**
 * Sets the full address instead of asking the router, so it also works from a page that isn't
 * under the Pelvo address.
 */
const toPelvo = (route: string) => {
  location.href = `${configUrl.common.Pelvo}#${route}`
}

/**
 * The common base of the two customer menus below. A change here reaches both, except for keys
 * that they define again after the spread.
 */
const customerMenu = {
  ...everyMenu,
  // Focuses the menu a second after it has rendered. `void` keeps the timer's result from being
  // returned to the caller.
  afterrender: (menu: Component) => void after(1000, menu, () => menu.focus()),
  onClickToVerify: swap('signinContainer', 'welcomeContainer'),
  goToLoginPage: swap('loginsection', 'loginusermessage'),
  // Passes the click on to the date input inside the field. If the field or its input isn't there,
  // nothing happens.
  openDatepicker: () => find('datefield')?.querySelector<HTMLElement>('[type=date]')?.click(),
  changeDateFormat: (field: TextField) => void field.set({ value: autoConvertDateFormat(field.value) }),
  onLblOpenReq: () => void alert(signIn.QEV_COMPATABLEBROWSERS, markup(signIn.QEV_COMPATABLE)),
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
  // The order of the checks decides. In Pelvo, the 'Login' page leads to the landing address even
  // with a token. Elsewhere a token leads to the dashboard, and the role counts only without one:
  // 'CLASS_1_OFFICER' goes to 'BranchManager', others to 'Login'.
  navigateToDashBoard(): void {
    if (currentApp.name !== 'Pelvo') return toStart()
    if (router.current === 'Login') location.href = configUrl.common.Landing
    else if (UserInfoFactory.getWebToken()) toPelvo('DashBoard')
    else if (kept.get('userRole') === 'CLASS_1_OFFICER') toPelvo('BranchManager')
    else router.redirectTo('Login')
  },
  onVAVCPIPPForms: open('LOGIN_VAV_CP_IPP_QEV_EXISTING_PORTAL_URL'),
  onFNA: visit('fna/personal', 'login'),
}

export const customerPostLoginMenu = {
  ...customerMenu,
  // From here on there is a token and the application is Pelvo. A 'Customer' on 'Start' goes to
  // 'DashBoard', but one who is already on 'DashBoard' or 'widgets' goes to 'widgets', as do the
  // remaining roles. 'GROUP_POLICY_MASTER' leaves through the full address instead.
  navigateToDashBoard(): void {
    if (currentApp.name !== 'Pelvo' || !UserInfoFactory.getWebToken()) return toStart()
    const role = kept.get('userRole')
    const isThere = ['DashBoard', 'widgets'].includes(router.current ?? '')
    if (role === 'GROUP_POLICY_MASTER') toPelvo('GroupMasterSchemeDetails')
    else router.redirectTo(role === 'Customer' && !isThere ? 'DashBoard' : 'widgets')
  },
  // Drops the kept plan number first, so the calculator doesn't open with an earlier plan. It then
  // calls the version in `customerMenu`, since calling its own name would never end.
  premuimCalculator() {
    kept.remove('productPlanNumber')
    customerMenu.premuimCalculator()
  },
}
