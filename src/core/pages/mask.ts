import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { hideMask, showMask } from '#framework/Mask'

/** The screen that the page is covered for, by its life. */
let waiting: AbortSignal | undefined

/** Covers the page. One `unmask` takes the mask away, however often this was called. */
export function mask(
  text = locale.getConfigs(constants).Global.MASK_TEXT_PLEASEWAIT,
  life?: AbortSignal,
): void {
  waiting = life
  showMask(text)
}

export const unmask = hideMask

/** Covers the page while a screen waits, and no longer than the screen is there. Gives what ends it. */
export function maskFor(screen?: { signal: AbortSignal }, text?: string): () => void {
  const life = screen?.signal
  const end = () => {
    life?.removeEventListener('abort', end)
    // The next screen may wait for something of its own by now.
    if (waiting === life) unmask()
  }
  mask(text, life)
  life?.addEventListener('abort', end)
  return end
}
