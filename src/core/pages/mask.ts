import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { hideMask, showMask } from '#framework/Mask'

/** How long a user waits for something to read before the page can be used again. */
const patience = 30_000

/** What the page is covered for, by what ends it. */
let waiting: (() => void) | undefined

/** Covers the page. One `unmask` takes the mask away, however often this was called. */
export const mask = (): void => cover()

function cover(
  text = locale.getConfigs(constants).Global.MASK_TEXT_PLEASEWAIT,
  end?: () => void,
  most?: number,
) {
  waiting = end
  showMask(text, most)
}

export const unmask = hideMask

interface Waiting {
  text?: string
  /** The user waits for something to read. After a while the page can be used all the same. */
  reads?: boolean
}

/** Covers the page while a screen waits, and no longer than the screen is there. Gives what ends it. */
export function maskFor(screen?: { signal: AbortSignal }, { text, reads }: Waiting = {}): () => void {
  const life = screen?.signal
  const end = () => {
    life?.removeEventListener('abort', end)
    // The next screen, or the next question, may wait for an answer of its own by now.
    if (waiting === end) unmask()
  }
  cover(text, end, reads ? patience : undefined)
  life?.addEventListener('abort', end)
  return end
}

/** Covers the page until there is an answer, and no longer than the screen is there. */
export const covered = <Answer>(
  answer: Promise<Answer>,
  screen?: { signal: AbortSignal },
  waiting?: Waiting,
): Promise<Answer> => answer.finally(maskFor(screen, waiting))
