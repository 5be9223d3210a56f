import { covered } from '#core/pages/mask'
import { sessionSignal } from '#core/session/endSession'
import { type Asker, never } from '#framework/asker'

/** What is on its way to the services. It goes on when its screen is left, and counts no more once the session is over. */
const underWay = new Set<Promise<unknown>>()

/** Done while the page is about to go. It may come back as it was. */
let pageHides: Promise<unknown>
const watchPage = () => {
  pageHides = new Promise(hide => addEventListener('pagehide', hide, { once: true }))
}
watchPage()
addEventListener('pageshow', watchPage)

/** The page is about to go: what waits for something else can't any longer. */
export const leaving = (): Promise<unknown> => pageHides

/** Saves one thing after another, so that what was chosen first never arrives last. One that fails holds up no other. */
export function inTurn<Result>(save: () => Promise<Result>): Promise<Result> {
  const session = sessionSignal()
  const turn = Promise.race([Promise.allSettled(underWay), leaving()])
    // What was never sent for one user isn't sent as another.
    .then(() => (session.aborted ? never() : save()))
  const end = () => void underWay.delete(turn)
  underWay.add(turn)
  turn.then(end, end)
  session.addEventListener('abort', end)
  return turn
}

/**
 * Waits for what is on its way: whoever asks the services before that gets an old answer. False when it takes too long.
 */
export async function lastIsSaved(asker: Asker, patience = 10_000): Promise<boolean> {
  if (!underWay.size) return true
  const isSaved = Promise.race([
    Promise.allSettled(underWay).then(() => true),
    new Promise<false>(late => setTimeout(late, patience, false)),
  ])
  return covered(asker, isSaved, { reads: true })
}
