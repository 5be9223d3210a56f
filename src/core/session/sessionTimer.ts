import { locale } from '#core/texts/locale'
import { askToGoOn } from './askToGoOn'
import { checkToken } from './checkToken'
import { sessionSignal } from './endSession'
import { kept } from './kept'
import { visits } from './visits'

/**
 * Keeps the services' session alive for the quote screens and a few of the dashboard's, which call `restartTimer` after
 * a reply. The services end a session that nobody calls for long, also when the agent is busy with a form. Whether the
 * agent is there at all is for `SessionMonitor` to find out.
 *
 * 1. For some minutes after the session was confirmed, nothing needs to be done.
 * 2. The first reply after that has the session checked.
 * 3. When no further reply comes for a while, the session is checked again for an agent who is busy; anybody else is
 *    asked whether to go on.
 */

/** How long a confirmation is good for. */
const confirmationLasts = TREVIN_UI_SESSION_TIMEOUT - 30_000
/** How long no reply may come after a check. */
const quietTime = 180_000
/** How long the user has to answer. */
const graceTime = 45_000

const question = locale.getConfigs({
  IN_En: 'Session is going to timeout. Do you want to continue?',
  IN_Hi: 'सत्र समाप्त होने वाला है। क्या आप जारी रखना चाहते हैं?',
})

let confirmedAt: number | undefined
let timer: ReturnType<typeof setTimeout> | undefined

export function restartTimer(): void {
  killTimer()
  confirmedAt ??= Date.now()
  if (Date.now() - confirmedAt >= confirmationLasts && kept.get('securityInfo')) checkSession()
}

export const killTimer = (): void => clearTimeout(timer)

async function checkSession(): Promise<void> {
  killTimer()
  timer = setTimeout(onQuiet, quietTime)
  sessionSignal().addEventListener('abort', killTimer)
  if (await checkToken()) confirmedAt = Date.now()
}

async function onQuiet(): Promise<void> {
  // Maybe in another tab.
  const isBusy = Date.now() - visits.lastActive < quietTime
  if (isBusy) return checkSession()
  if (!(await askToGoOn(question, graceTime))) return
  confirmedAt = Date.now()
  checkSession()
}
