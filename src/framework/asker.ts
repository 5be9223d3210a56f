/**
 * For whom something is awaited: a screen, the way to a page (`router.way`), or a session (`session()`). Once that has
 * ended, nobody goes on in its place. Whoever asks the same again gives up the answer before: so `session()` and
 * `anybody()` are a new asker each time, and callers don't disturb one another.
 */
export interface Asker {
  readonly signal: AbortSignal
}

const page = new AbortController()

/** Takes the answers that count whoever is here by then: a link that was mailed, a sign-out, the catalogue of plans. */
export const anybody = (): Asker => ({ signal: page.signal })

/** Nobody goes on after awaiting this. There is a new one each time, since a promise keeps whatever waits for it. */
export const never = () => new Promise<never>(() => {})

/**
 * Gives an answer, or a failure, to whoever has asked, and to nobody who has gone. `end` takes away what shows that
 * somebody waits, as soon as nobody does.
 */
export function answerFor<Answer>(
  { signal }: Asker,
  answer: Promise<Answer>,
  end = () => {},
): Promise<Answer> {
  if (signal.aborted) end()
  else signal.addEventListener('abort', end, { once: true })
  return answer.finally(() => {
    if (signal.aborted) return never()
    signal.removeEventListener('abort', end)
    end()
  })
}
