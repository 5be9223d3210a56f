/*
 * Shows and hides the waiting mask, looking up its text at each call.
 */
import { constants } from '#core/QEVcommon/constants'
import { locale } from '#core/QEVcommon/locale'
import { hideMask, showMask } from '#framework/Mask'

export const mask = (): void => showMask(locale.getConfigs(constants).Global.MASK_TEXT_PLEASEWAIT)

export const unmask = hideMask
