import { applicationAt, currentApp, neighbour } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { unfinishedWork } from '#core/session/unfinishedWork'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { ask } from '#framework/MessageBox'
import { router } from '#framework/router'
import { isPhoneApp } from '#platform/phone'
import { HeaderLocale } from './HeaderLocale'

const text = locale.getConfigs(HeaderLocale)

/** Signs out, if the user agrees. In a browser the application in which the user signed in ends the session. */
export async function logout(title = text.LOGOUTTITLE): Promise<void> {
  const answer = await ask({
    title,
    text: text.LOGOUTMESSAGE,
    buttons: { no: words.NO, yes: words.YES },
  })
  if (answer === 'no') return
  const start = applicationAt(kept.get('fromLogedInUser')) ?? ''
  const endsThere = ['Pelvo', 'Varnel', 'Morrant'].includes(start) && start !== currentApp.name
  if (isPhoneApp() || !endsThere) return router.redirectTo('alogOut')
  // Another application knows nothing of what this one has kept.
  unfinishedWork.release({ signedOut: true })
  location.href = neighbour(start, 'alogOut')
}
