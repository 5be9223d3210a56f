import { closeOverlays } from '#core/pages/closeOverlays'
import { unmask } from '#core/pages/mask'
import type { Container } from '#framework/Container'
import { find } from '#framework/find'
import { agentRecords } from './agentRecords'
import { kept } from './kept'
import { namesUntil } from './keptRecords'
import { emptyOstrelGlobal } from './OstrelGlobal'
import { UserInfoFactory } from './UserInfoFactory'

let life = new AbortController()

/** Aborted when the session ends: the timers, questions and requests that must not outlive it take this. */
export const sessionSignal = (): AbortSignal => life.signal

/**
 * Ends the session on this page, before anything else happens: what was kept of the agent goes, and with it all that
 * the page shows. The caller then tells the service, if need be, and shows what comes next.
 */
export function endSession({ signedOut = false } = {}): void {
  const wasSignedIn = !!UserInfoFactory.getWebToken()
  // A field under the cursor reports a change as it goes: what that keeps has to be the agent's still.
  if (wasSignedIn) find<Container>('main')?.removeAll()
  kept.remove(...namesUntil('visitEnds'))
  UserInfoFactory.value = ''
  // Before the sign-in is complete, the page shows nothing of an agent.
  if (!wasSignedIn) return
  agentRecords.release({ signedOut })
  emptyOstrelGlobal()
  life.abort()
  life = new AbortController()
  closeOverlays()
  unmask()
}
