import { endSession } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { signOut } from '#core/session/signOut'
import { locale } from '#core/texts/locale'
import { LoginLocale } from '#features/Login/LoginLocale'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import { isPhoneApp } from '#platform/phone'

const text = locale.getConfigs(LoginLocale)

/** Signs out, and asks how the portal was. The menus say `onLogOut`: the platform then hears of the device too. */
export function callLogout(mode?: 'onLogOut'): void {
  if (!kept.get('securityInfo')) {
    endSession()
    return router.replace('Login')
  }
  void signOut(mode === 'onLogOut' && isPhoneApp())
  alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, text.ID_SESSION_LOGGED_OUT_MSG)
  router.redirectTo('Feedback')
}
