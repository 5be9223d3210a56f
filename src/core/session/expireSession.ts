import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import { isPhoneApp } from '#platform/phone'
import { endSession } from './endSession'

const text = locale.getConfigs({
  IN_En: { expired: 'Your session has expired, please login again.', ok: 'ok' },
  IN_Hi: {
    expired: 'आपका सत्र समाप्त हो गया है, कृपया दोबारा लॉगिन करें।',
    ok: 'ठीक है',
  },
})

/** Leaves a session that is over, whoever has noticed it, for the sign-in. */
export async function expireSession(): Promise<void> {
  endSession()
  // The way back must not lead to the page that is gone.
  router.replace('MLogin')
  await alert(words.ALERT, text.expired, text.ok)
  // A phone that remembers the MPIN signs in by itself from there.
  if (isPhoneApp()) router.redirectTo('Login')
}
