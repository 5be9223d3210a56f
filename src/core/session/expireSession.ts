import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import { isPhoneApp } from '#platform/phone'
import { endSession } from './endSession'
import { mpinData } from './mpinData'
import { UserInfoFactory } from './UserInfoFactory'

const text = locale.getConfigs({
  IN_En: { expired: 'Your session has expired, please login again.', ok: 'ok' },
  IN_Hi: {
    expired: 'आपका सत्र समाप्त हो गया है, कृपया दोबारा लॉगिन करें।',
    ok: 'ठीक है',
  },
})

/** Leaves a session that is over, whoever has noticed it, for the sign-in. */
export async function expireSession(): Promise<void> {
  const agent = UserInfoFactory.getUserCode()
  endSession()
  // The way back must not lead to the page that is gone.
  router.replace('MLogin')
  await alert(words.ALERT, text.expired, text.ok)
  if (!isPhoneApp()) return
  mpinData.returning = agent
  router.redirectTo('Login')
}
