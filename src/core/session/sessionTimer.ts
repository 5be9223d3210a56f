import { router } from '#framework/router'
import { isPhoneApp } from '#platform/phone'
import { session } from '#platform/session'
import { SessionMonitor } from './SessionMonitor'
import { askToGoOn, checkToken, sayExpired } from './sessionGuard'

/**
 * The quote screens' own watch over the session, which the services end when nobody calls them for long. Call
 * `restartTimer` after every reply of a quote service.
 */

/** A session that was confirmed this long ago is checked again at the next reply. */
const confirmationLasts = TREVIN_UI_SESSION_TIMEOUT - 30_000
/** How long it may then be quiet before the user is asked. */
const quietTime = 180_000
const graceTime = 45_000

const isSignedIn = () => !!session.get('securityInfo')

let confirmed: number | undefined
let timer: ReturnType<typeof setTimeout> | undefined

export function restartTimer(): void {
  killTimer()
  confirmed ??= Date.now()
  if (Date.now() - confirmed >= confirmationLasts && isSignedIn()) watch()
}

export const killTimer = (): void => clearTimeout(timer)

async function watch(): Promise<void> {
  killTimer()
  timer = setTimeout(offerToGoOn, quietTime)
  const stands = await checkToken()
  if (stands) confirmed = Date.now()
  // A service that doesn't answer says nothing about the session.
  else if (stands === false) expire()
}

async function offerToGoOn(): Promise<void> {
  if (!isSignedIn()) return
  if (!(await askToGoOn('Session is going to timeout. Do you want to continue?', graceTime))) return expire()
  confirmed = Date.now()
  watch()
}

async function expire(): Promise<void> {
  killTimer()
  // Who has signed out meanwhile knows.
  if (!isSignedIn()) return
  SessionMonitor.stop()
  confirmed = 0
  await sayExpired()
  if (isPhoneApp()) router.redirectTo('Login')
  else location.href = `${location.origin}/Pelvo/#Login`
}
