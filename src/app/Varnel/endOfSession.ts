import { closeOverlays } from '#core/pages/closeOverlays'
import { unmask } from '#core/pages/mask'
import { channelHeader } from '#core/services/ChannelDescriptor'
import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { currentApp } from '#core/session/currentApp'
import { mpinData } from '#core/session/mpinData'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { LoginLocale } from '#features/Login/LoginLocale'
import { findAll, findType } from '#framework/find'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import { isPhoneApp, phone } from '#platform/phone'
import { session } from '#platform/session'

const text = locale.getConfigs(LoginLocale)

/** What a session leaves in the tab's memory. The role, the language and the key data stay. */
const sessionKeys =
  'fromLogedInUser agentOtpRef activePkg agentIdamId userRoles selectedDisplayValue accessToken bmCode securityInfo userId profileUserName premierServiceTag checkPercentage entitlementstoreData anotherentitlementstoreData PaymentType transactionContext SelectedPlan planText settingsObject previousPage lastAccessTime BookedBusinessYear agentCode clubType clubDetails agencyCode userType activeRoute activeView leftfeedback getForgotMPIN verified userData routeItem financialYear modernPolicySearch usertype employeeDetails length'.split(
    ' ',
  )

export function clearSessionData(): void {
  session.remove(...sessionKeys)
  UserInfoFactory.value = ''
}

/** Where the menus' sign-out items lead. */
export function signout(): void {
  for (const item of findAll('leftmenu_signout')) item.hidden = true
  callLogout('onLogOut')
}

/** Ends the session here whatever the service says: an unreachable service keeps nobody signed in. */
export async function callLogout(mode?: 'onLogOut'): Promise<void> {
  const token = UserInfoFactory.getWebToken()
  if (!token || !session.get('securityInfo')) {
    clearSessionData()
    return router.redirectTo('Login')
  }
  const { makeDatahide } = Qevsecureutil
  const device = { appId: makeDatahide(currentApp.name), deviceId: makeDatahide(phone().device?.uuid) }
  const { status } = await request(undefined, configUrl.common.LOGOUT_URL, {
    mask: true,
    headers: { ...jsonHeader, Channel: channelHeader(), Authorization: token },
    body: mode === 'onLogOut' && isPhoneApp() ? device : {},
  })
  clearSessionData()
  if (status >= 200 && status < 300) forgetMpin()
  alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, text.ID_SESSION_LOGGED_OUT_MSG)
  router.redirectTo('Feedback')
}

/** The device no longer signs in by itself. */
async function forgetMpin(): Promise<void> {
  const record = await mpinData.read()
  if (record) mpinData.write({ ...record, rememberme: false })
}

/** The session is gone on the server, or the network is. */
export async function offlineAccess(): Promise<void> {
  const menu = findType('leftmenulist')
  if (menu) menu.hidden = true
  await alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, text.ID_SESSION_EXPIRED_MSG)
  clearSessionData()
  closeOverlays()
  router.redirectTo('signout')
  unmask()
}
