import { currentApp } from '#core/session/currentApp'
import type { Plan } from '../plans'
import { isSignedIn } from '../quoteService'

/** Where a price can lead, by the plan and the running application. */
export interface WaysOn {
  illustration: boolean
  /** The hint that a price has to be chosen for the illustration. */
  hint: boolean
  buy: boolean
  exit: boolean
  /** Without a choice before. */
  exitAtOnce: boolean
}

export function waysOn({ illustration = false, exitOnly = false }: Plan): WaysOn {
  const { name } = currentApp
  const isGuest = name !== 'ZOZ' && (name === 'Pelvo' || !isSignedIn())
  const exitAtOnce = isGuest || (name === 'Varnel' && !illustration)
  return {
    illustration,
    hint: illustration && !isGuest,
    buy: !illustration && !exitOnly && !exitAtOnce && isSignedIn(),
    exit: exitOnly || exitAtOnce,
    exitAtOnce,
  }
}
