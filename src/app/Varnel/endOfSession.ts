import { lastIsSaved } from '#core/services/saves'
import { endSession, session } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { mpinData } from '#core/session/mpinData'
import { signOut } from '#core/session/signOut'
import { locale } from '#core/texts/locale'
import { LoginLocale } from '#features/Login/LoginLocale'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import { isPhoneApp } from '#platform/phone'

const text = locale.getConfigs(LoginLocale)

/** How long a sign-out waits for a save that is on its way: the services take none after it. */
const patience = 5000

/** Signs out, and asks how the portal was. The menus say `onLogOut`: the platform then hears of the device too. */
export async function callLogout(mode?: 'onLogOut'): Promise<void> {
  if (!kept.get('securityInfo')) {
    endSession()
    void mpinData.forget()
    return router.replace('Login')
  }
  // Whoever closes the page while it waits is out all the same.
  void mpinData.forget()
  await lastIsSaved(session(), patience)
  void signOut(mode === 'onLogOut' && isPhoneApp())
  void alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, text.ID_SESSION_LOGGED_OUT_MSG)
  router.replace('Feedback')
}
