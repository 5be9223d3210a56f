import { rowsOf } from './rowsOf'

/** What became of a request, where a service tells by a code, and sometimes in words. */
export interface Result {
  resultCode: string | number
  resultDesc?: string
}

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
