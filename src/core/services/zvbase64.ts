import { Base64Encode, bytesOf, toText } from './Base64Encode'
import { Qevsecureutil } from './Qevsecureutil'

type Id = string | null | undefined

/** Ids of applications, parties, needs analyses and quotes. Others travel as they are. */
const isRecordId = (id: Id): id is string => /^(APP|PARTY|FNA|ZOZ)/.test(id ?? '')

/** Record ids as they stand in routes and in the addresses of services. */
export const zvbase64 = {
  encode: Base64Encode.encode,

  /** May end in zero characters: pass the id through `removeHiddenCharacters` before you use it. */
  decode: (text: string): string => toText(bytesOf(text)),

  checkAndEncode: (id: Id): string => (isRecordId(id) ? zvbase64.encode(id) : (id ?? '')),
  checkAndDecode: (id: Id): string => (isRecordId(id) ? id : zvbase64.decode(id ?? '')),
  checkAndEncrypt: (id: Id): string => (isRecordId(id) ? Qevsecureutil.makeDatahide(id) : (id ?? '')),

  /** Takes out what has no shape, and all beyond 16 bits. */
  removeHiddenCharacters: (text: Id): string => (text ?? '').replace(/[\p{C}\u{10000}-\u{10ffff}]/gu, ''),
}
