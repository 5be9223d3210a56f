import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { hideMask, showMask } from '#framework/Mask'

/** Covers the page. One `unmask` takes the mask away, however often this was called. */
export const mask = (text = locale.getConfigs(constants).Global.MASK_TEXT_PLEASEWAIT): void => showMask(text)

export const unmask = hideMask
