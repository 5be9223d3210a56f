import { locale } from '#core/texts/locale'
import { session } from '#platform/session'
import { sessionSignal } from './endSession'
import { expireSession } from './expireSession'
import { SessionMonitor } from './SessionMonitor'
import { askToGoOn, checkToken } from './sessionGuard'

/**
 * The quote screens' own watch over the session, which the services end when nobody calls them for long. Call
 * `restartTimer` after every reply of a quote service.
 */

/** A session that was confirmed this long ago is checked again at the next reply. */
const confirmationLasts = TREVIN_UI_SESSION_TIMEOUT - 30_000
/** How long it may then be quiet before the user is asked. */
const quietTime = 180_000
const graceTime = 45_000

const question = locale.getConfigs({
  IN_En: 'Session is going to timeout. Do you want to continue?',
  IN_Hi: 'सत्र समाप्त होने वाला है। क्या आप जारी रखना चाहते हैं?',
})

let confirmed: number | undefined
let timer: ReturnType<typeof setTimeout> | undefined

export function restartTimer(): void {
  killTimer()
  confirmed ??= Date.now()
  if (Date.now() - confirmed >= confirmationLasts && session.get('securityInfo')) watch()
}

export const killTimer = (): void => clearTimeout(timer)

async function watch(): Promise<void> {
  killTimer()
  timer = setTimeout(offerToGoOn, quietTime)
  sessionSignal().addEventListener('abort', killTimer)
  const stands = await checkToken()
  if (stands) confirmed = Date.now()
  // A service that doesn't answer says nothing about the session.
  else if (stands === false) expireSession()
}

async function offerToGoOn(): Promise<void> {
  // Whoever fills in a long form calls no service, but is there. The check keeps the session alive meanwhile.
  if (Date.now() - SessionMonitor.lastActive < quietTime) return watch()
  if (!(await askToGoOn(question, graceTime))) return expireSession()
  confirmed = Date.now()
  watch()
}
