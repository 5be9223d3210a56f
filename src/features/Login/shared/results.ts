import { rowsOf } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { LoginLocale } from '../LoginLocale'

/** The services around the sign-in tell by a code, and sometimes in words, what became of a request. */

const text = locale.getConfigs(LoginLocale)

export interface Result {
  resultCode: string | number
  resultDesc?: string
}

export const networkError = words.NETWORK_ERROR

/** A code as its text. Services may send a number in its place: 9 stands for "09". */
export const codeText = (code: unknown): string =>
  typeof code === 'number' ? String(code).padStart(2, '0') : String(code ?? '')

/** The result in a reply; nothing when there is none, or when it can't be read. */
export function resultOf({
  resultInfoList,
}: {
  resultInfoList?: Result[]
}): (Result & { resultCode: string }) | undefined {
  const [result] = rowsOf(resultInfoList)
  return result && { ...result, resultCode: codeText(result.resultCode) }
}

/** The text of a result code; the generic text for a code that the page's language has none for. */
export const resultText = (code: unknown): string =>
  (text as Record<string, string>)[`QEV_ROLE_LOGIN_${code}`] || text.ID_LOGIN_GENERIC_TEXT

/** The service's own words for a refusal; the generic text when it gives none. */
export const reasonOf = (result?: Result): string => result?.resultDesc || text.ID_LOGIN_GENERIC_TEXT
