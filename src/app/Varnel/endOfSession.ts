import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { currentApp } from '#core/session/currentApp'
import { endSession } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { mpinData } from '#core/session/mpinData'
import { signOut } from '#core/session/signOut'
import { locale } from '#core/texts/locale'
import { LoginLocale } from '#features/Login/LoginLocale'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import { isPhoneApp, phone } from '#platform/phone'

const text = locale.getConfigs(LoginLocale)

/** Signs out, and asks how the portal was. The menus say `onLogOut`: the platform then hears of the device too. */
export async function callLogout(mode?: 'onLogOut'): Promise<void> {
  if (!kept.get('securityInfo')) {
    endSession()
    return router.replace('Login')
  }
  const { makeDatahide } = Qevsecureutil
  const device = { appId: makeDatahide(currentApp.name), deviceId: makeDatahide(phone().device?.uuid) }
  const accepted = signOut(mode === 'onLogOut' && isPhoneApp() ? device : {})
  alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, text.ID_SESSION_LOGGED_OUT_MSG)
  router.redirectTo('Feedback')
  if (await accepted) forgetMpin()
}

/** The device no longer signs in by itself. */
async function forgetMpin(): Promise<void> {
  const record = await mpinData.read()
  if (record) mpinData.write({ ...record, rememberme: false })
}
