import type { Result } from '#core/services/results'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { LoginLocale } from '../LoginLocale'

/** The services around the sign-in tell by a code, and sometimes in words, what became of a request. */

const text = locale.getConfigs(LoginLocale)

export const networkError = words.NETWORK_ERROR

/** The text of a result code; the generic text for a code that the page's language has none for. */
export const resultText = (code: unknown): string =>
  (text as Record<string, string>)[`QEV_ROLE_LOGIN_${code}`] || text.ID_LOGIN_GENERIC_TEXT

/** The service's own words for a refusal; the generic text when it gives none. */
export const reasonOf = (result?: Result): string => result?.resultDesc || text.ID_LOGIN_GENERIC_TEXT

export { codeText, type Result, resultOf } from '#core/services/results'
