/**
 * The form in which bodies travel to the services and back. Its alphabet has 62 characters: the 6-bit values
 * 62 and 63 and the padding write nothing, so a text that produces them does not decode to itself.
 */
const alphabet = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'

export const Base64Encode = {
  encode(text: string): string {
    const bytes = toBytes(text.replaceAll('\r\n', '\n'))
    let encoded = ''
    const write = (value: number) => {
      encoded += alphabet[value] ?? ''
    }
    for (let at = 0; at < bytes.length; at += 3) {
      const [b0, b1 = 0, b2 = 0] = [bytes[at], bytes[at + 1], bytes[at + 2]]
      write(b0 >> 2)
      write(((b0 & 3) << 4) | (b1 >> 4))
      // A short last group writes only the values that hold some of its bits.
      if (at + 1 < bytes.length) write(((b1 & 15) << 2) | (b2 >> 6))
      if (at + 2 < bytes.length) write(b2 & 63)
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

/** Each character's position in the alphabet. Those that other encodings have besides count as -1. */
const positions = new Int8Array(128).fill(-1)
for (const [at, character] of [...alphabet].entries()) positions[character.charCodeAt(0)] = at

/** The bytes behind an encoded text, with zeros for what its last group lacks. */
export function bytesOf(text: string): number[] {
  // Long lists arrive this way, so nothing here makes an object per character.
  const characters = text.replace(/[^A-Za-z0-9+/=]/g, '')
  const value = (at: number) => (at < characters.length ? positions[characters.charCodeAt(at)] : 0)
  const bytes: number[] = []
  for (let at = 0; at < characters.length; at += 4) {
    const c1 = value(at + 1)
    const c2 = value(at + 2)
    bytes.push((value(at) << 2) | (c1 >> 4), ((c1 & 15) << 4) | (c2 >> 2), ((c2 & 3) << 6) | value(at + 3))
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
  const units = new Uint16Array(bytes.length)
  let [at, length] = [0, 0]
  const next = () => (bytes[at++] ?? 0) & 0x3f
  while (at < bytes.length) {
    const first = bytes[at++]
    if (first < 0x80) units[length++] = first
    else if (first >= 0xc0 && first < 0xe0) units[length++] = ((first & 0x1f) << 6) | next()
    else units[length++] = ((first & 0x0f) << 12) | (next() << 6) | next()
  }
  return new TextDecoder('utf-16le', { ignoreBOM: true }).decode(units.subarray(0, length))
}
