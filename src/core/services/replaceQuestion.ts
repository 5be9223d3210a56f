import type { Asker } from '#framework/asker'

/** The questions that somebody has asked, each with what gives it up. */
const asked = new WeakMap<Asker, Map<string, AbortController>>()

/**
 * Of several answers to the same question, the one that was asked for last counts. This gives up the one before, and
 * gives the life of the new one: it ends with its asker, or as soon as the same is asked again.
 */
export function replaceQuestion(asker: Asker, question: string): AbortSignal {
  const questions = asked.get(asker) ?? new Map<string, AbortController>()
  asked.set(asker, questions)
  questions.get(question)?.abort()
  const life = new AbortController()
  questions.set(question, life)
  if (asker.signal.aborted) life.abort()
  asker.signal.addEventListener('abort', () => life.abort(), { signal: life.signal })
  return life.signal
}
