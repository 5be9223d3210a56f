import { closeOverlays } from '#core/pages/closeOverlays'
import type { Asker } from '#framework/asker'
import type { Container } from '#framework/Container'
import { find } from '#framework/find'
import { router } from '#framework/router'
import { kept } from './kept'
import { namesUntil, type SessionEnd } from './keptRecords'
import { emptyOstrelGlobal } from './OstrelGlobal'
import { UserInfoFactory } from './UserInfoFactory'
import { unfinishedWork } from './unfinishedWork'
import { visits } from './visits'

let life = new AbortController()

/**
 * Aborted when the next session begins, and when that ends: timers, questions, requests and whatever else waits for
 * something take this, so that they change nothing in a session that isn't their own. The reason says how it has ended.
 */
export const sessionSignal = (): AbortSignal => life.signal

/** Takes the answers that are wanted as long as the session lasts, whatever page the user turns to. */
export const session = (): Asker => ({ signal: sessionSignal() })

export function endWaiting(how: SessionEnd = 'expired'): void {
  const ended = life
  life = new AbortController()
  ended.abort(how)
  router.endWay()
}

/**
 * Ends the session on this page, before anything else happens: what was kept of the agent goes, and with it all that
 * the page shows. The caller then tells the service, if need be, and shows what comes next.
 */
export function endSession({ signedOut = false } = {}): void {
  const wasSignedIn = !!UserInfoFactory.getWebToken()
  // Another tab that shared the session may have ended it before.
  const ended = visits.ended()
  const how = signedOut ? 'signedOut' : (ended ?? 'expired')
  if (wasSignedIn) {
    // A field under the cursor reports a change as it goes: what that keeps has to be the agent's still.
    find<Container>('main')?.removeAll()
    // Whatever route comes next has a page to bring.
    router.shown = { route: '' }
    kept.remove('typedForms', 'typedFormsOf')
    unfinishedWork.release({ signedOut: how === 'signedOut', wasOver: !!ended })
    visits.end(how)
  }
  kept.remove(...namesUntil('visitEnds'))
  UserInfoFactory.value = ''
  endWaiting(how)
  // Before the sign-in is complete, the page shows nothing of an agent.
  if (!wasSignedIn) return
  emptyOstrelGlobal()
  closeOverlays()
}
