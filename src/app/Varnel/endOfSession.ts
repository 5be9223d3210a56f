import { endSession } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { mpinData } from '#core/session/mpinData'
import { signOut } from '#core/session/signOut'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { LoginLocale } from '#features/Login/LoginLocale'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import { isPhoneApp } from '#platform/phone'

const text = locale.getConfigs(LoginLocale)

/** Signs out, and asks how the portal was. The menus say `onLogOut`: the platform then hears of the device too. */
export async function callLogout(mode?: 'onLogOut'): Promise<void> {
  if (!kept.get('securityInfo')) {
    endSession()
    void mpinData.forget()
    return router.replace('Login')
  }
  const tellOfLoss = kept.get('unsavedPrices') ? await savePrices() : undefined
  void signOut(mode === 'onLogOut' && isPhoneApp())
  const isRead = alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, text.ID_SESSION_LOGGED_OUT_MSG)
  router.replace('Feedback')
  if (tellOfLoss) isRead.then(tellOfLoss)
}

/** Nothing of a customer stays on the device: prices that still wait to be saved go first. */
async function savePrices(): Promise<() => void> {
  void mpinData.forget()
  try {
    const { saveLast } = await import('#features/ZOZCommon/saveQuote')
    return saveLast()
  } catch {
    return () => void alert(words.ALERT, words.NETWORK_ERROR)
  }
}
