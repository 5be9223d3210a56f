/*
 * Requires an MPIN of exactly four characters: 123 and 12345 both break the length rule, 1234
 * meets it.
 */
import { type Model, presence } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { mpinLocale } from './mpinLocale'

const text = locale.getConfigs(mpinLocale)

/** The sign-in with an MPIN. */
export const MpinLogin = (): Model => ({
  mpin: [presence(text.MPIN_MISSING), { type: 'length', min: 4, max: 4, bothMessage: text.MPIN_LENGTH }],
})
