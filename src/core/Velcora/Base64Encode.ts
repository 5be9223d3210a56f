/**
 * The form in which bodies travel to the services and back. Its alphabet has 62 characters: the 6-bit values
 * 62 and 63 and the padding write nothing, so a text that produces them does not decode to itself.
 */
const alphabet = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'

export const Base64Encode = {
  encode(text: string): string {
    const bytes = toBytes(text.replaceAll('\r\n', '\n'))
    let encoded = ''
    for (let at = 0; at < bytes.length; at += 3) {
      const [b0, b1 = 0, b2 = 0] = bytes.slice(at, at + 3)
      const values = [b0 >> 2, ((b0 & 3) << 4) | (b1 >> 4), ((b1 & 15) << 2) | (b2 >> 6), b2 & 63]
      // A short last group writes only the values that hold some of its bits.
      for (const value of values.slice(0, bytes.length - at + 1)) encoded += alphabet[value] ?? ''
    }
    return encoded
  },

  decode: (text: string): string => toText(bytesOf(text).filter(byte => byte > 0)),

  reverseString: (text: string): string => text.split('').reverse().join(''),

  encodeRequest: (text: string): string =>
    Base64Encode.encode(Base64Encode.reverseString(Base64Encode.encode(text))),

  decodeResponse: (text: string): string =>
    Base64Encode.decode(Base64Encode.reverseString(Base64Encode.decode(text))),
}

/** Encodes JSON so that it always arrives: characters that the alphabet may lose are written as escapes. */
export function encodeJson(json: string): string {
  const encoded = Base64Encode.encodeRequest(json)
  if (Base64Encode.decodeResponse(encoded) === json) return encoded
  const escaped = (character: string) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`
  return Base64Encode.encodeRequest(json.replace(/[?>~\u007f-\uffff]/g, escaped))
}

/** The bytes behind an encoded text, with zeros for what its last group lacks. */
export function bytesOf(text: string): number[] {
  const characters = text.replace(/[^A-Za-z0-9+/=]/g, '')
  const value = (at: number) => (at < characters.length ? alphabet.indexOf(characters[at]) : 0)
  const bytes: number[] = []
  for (let at = 0; at < characters.length; at += 4) {
    const [c0, c1, c2, c3] = [value(at), value(at + 1), value(at + 2), value(at + 3)]
    bytes.push((c0 << 2) | (c1 >> 4), ((c1 & 15) << 4) | (c2 >> 2), ((c2 & 3) << 6) | c3)
  }
  return bytes
}

/** UTF-8 of each 16-bit unit on its own: the halves of a surrogate pair take three bytes each. */
export function toBytes(text: string): number[] {
  return text.split('').flatMap(character => {
    const unit = character.charCodeAt(0)
    if (unit < 0x80) return [unit]
    if (unit < 0x800) return [0xc0 | (unit >> 6), 0x80 | (unit & 0x3f)]
    return [0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 0x3f), 0x80 | (unit & 0x3f)]
  })
}

export function toText(bytes: number[]): string {
  let text = ''
  for (let at = 0; at < bytes.length; ) {
    const [first, second = 0, third = 0] = bytes.slice(at, at + 3)
    const size = first < 0x80 ? 1 : first >= 0xc0 && first < 0xe0 ? 2 : 3
    const rest = size === 2 ? second & 0x3f : ((second & 0x3f) << 6) | (third & 0x3f)
    text += String.fromCharCode(
      size === 1 ? first : ((first & (size === 2 ? 0x1f : 0x0f)) << (6 * (size - 1))) | rest,
    )
    at += size
  }
  return text
}
