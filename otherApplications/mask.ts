import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { cover } from '#framework/Mask'

let uncover = (): void => {}

/** Covers the page. One `unmask` takes the mask away, however often this was called, and nobody else's. */
export function mask(): void {
  uncover()
  uncover = cover(locale.getConfigs(constants).Global.MASK_TEXT_PLEASEWAIT)
}

export const unmask = (): void => uncover()
