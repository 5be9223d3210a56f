import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { askToGoOn } from './askToGoOn'
import { checkToken } from './checkToken'
import { endSession, session, sessionSignal } from './endSession'
import { expireSession } from './expireSession'
import { kept } from './kept'
import { mpinData } from './mpinData'
import { UserInfoFactory } from './UserInfoFactory'
import { visits } from './visits'

/** Screen readers send clicks and move the focus, and nothing else. */
const activity = ['mousemove', 'keydown', 'touchstart', 'click', 'focusin']
const graceTime = 50_000

/** What stands before and after the seconds that are left. */
const question = locale.getConfigs({
  IN_En: ['Your session will expire in', 'seconds. Do you want to extend the session?'],
  IN_Hi: ['आपका सत्र', 'सेकंड में समाप्त हो जाएगा। क्या आप इसे जारी रखना चाहते हैं?'],
})

/**
 * Ends the session of a user who has gone away, after asking whether it shall go on. `sessionTimer` looks after the
 * other side: the services, which forget a user who is here but calls none of them.
 */
export const SessionMonitor = {
  interval: 1000 * UI_SESSION_TIMEOUT_RUNNER_INTERVAL_IN_SECONDS,
  /** This application acts a minute before the services do. */
  maxInactive: 60_000 * (UI_SESSION_TIMEOUT_TIME_IN_MINUTES - 1),
  lastActive: 0,
  timer: undefined as ReturnType<typeof setInterval> | undefined,

  captureActivity(): void {
    const { lastActive, maxInactive, interval } = SessionMonitor
    // A device that slept hasn't looked yet. Whoever wakes it is asked first.
    if (Date.now() - lastActive > maxInactive + interval) SessionMonitor.monitorUI()
    SessionMonitor.lastActive = Date.now()
  },

  start(): void {
    SessionMonitor.lastActive = Date.now()
    SessionMonitor.resume()
  },

  /** A page that is loaded again, or restored a day later, goes on from when somebody was active last. */
  resume(): void {
    SessionMonitor.stop()
    SessionMonitor.lastActive ||= visits.lastActive || Date.now()
    for (const event of activity) document.body.addEventListener(event, SessionMonitor.captureActivity)
    SessionMonitor.timer = setInterval(SessionMonitor.monitorUI, SessionMonitor.interval)
    const signal = sessionSignal()
    signal.addEventListener('abort', SessionMonitor.stop)
    // Also while the user is asked whether to go on.
    addEventListener('storage', SessionMonitor.followOthers, { signal })
    SessionMonitor.monitorUI()
  },

  stop(): void {
    clearInterval(SessionMonitor.timer)
    for (const event of activity) document.body.removeEventListener(event, SessionMonitor.captureActivity)
  },

  monitorUI(): void {
    if (SessionMonitor.followOthers()) return
    visits.lastActive = SessionMonitor.lastActive
    if (Date.now() - visits.lastActive < SessionMonitor.maxInactive) return
    SessionMonitor.stop()
    SessionMonitor.beforeHandleLogout()
  },

  /** The tabs that share a session leave it together. Says whether it is over. */
  followOthers(): boolean {
    const ended = visits.ended()
    if (ended === 'expired') expireSession()
    else if (ended) {
      endSession()
      router.replace('Login')
    }
    return !!ended
  },

  /** A device that remembers the MPIN signs its agent in again without a question, and nobody else. */
  async beforeHandleLogout(): Promise<void> {
    const deadline = Date.now() + graceTime
    const record = await mpinData.read(session())
    const paying = ['DirectPay', 'OnlinePayments'].includes(kept.get('activePkg'))
    const isAgents = record?.rememberme && record.mpin && record.mobileNum && mpinData.isOwn(record)
    // The services don't wait for a slow phone.
    if (!isAgents || paying) return SessionMonitor.handleLogout(deadline - Date.now())
    mpinData.returning = UserInfoFactory.getUserCode()
    endSession()
    // The page gets its place in the history back from there.
    router.replace('Login')
  },

  async handleLogout(timeLeft = graceTime): Promise<void> {
    const text = html`${question[0]} ${countDown(timeLeft)} ${question[1]}`
    if (await askToGoOn(text, timeLeft)) SessionMonitor.extendServiceSession()
  },

  /** The answer counts in all tabs at once, before the services have said whether they accept the session still. */
  extendServiceSession(): void {
    SessionMonitor.start()
    void checkToken()
  },
}

/** The seconds left, for as long as they are shown. */
function countDown(milliseconds: number): HTMLElement {
  const end = Date.now() + milliseconds
  const seconds = document.createElement('b')
  seconds.textContent = String(Math.round(milliseconds / 1000))
  const timer = setInterval(() => {
    seconds.textContent = String(Math.max(0, Math.floor((end - Date.now()) / 1000)))
    if (!seconds.isConnected) clearInterval(timer)
  }, 1000)
  return seconds
}
