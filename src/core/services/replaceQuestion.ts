/** The questions that a screen has asked, each with what gives it up. */
const asked = new WeakMap<object, Map<string, AbortController>>()

/**
 * Of several answers to the same question, the one that was asked for last counts. This gives up the one before, and
 * gives the life of the new one: it ends with its screen, or as soon as the screen asks the same again.
 */
export function replaceQuestion(screen: { signal: AbortSignal }, question: string): AbortSignal {
  const questions = asked.get(screen) ?? new Map<string, AbortController>()
  asked.set(screen, questions)
  questions.get(question)?.abort()
  const life = new AbortController()
  questions.set(question, life)
  if (screen.signal.aborted) life.abort()
  screen.signal.addEventListener('abort', () => life.abort(), { signal: life.signal })
  return life.signal
}
