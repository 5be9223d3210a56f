/**
 * The form in which bodies travel to the services and back. Its alphabet has 62 characters: the 6-bit values
 * 62 and 63 and the padding write nothing, so a text that produces them does not decode to itself.
 *
 * Lists of thousands of policies arrive this way, so texts are worked on as typed arrays, and read piece by piece: an
 * object for each character, or megabytes at once, would hold up the page.
 */
const alphabet = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'

export const Base64Encode = {
  encode(text: string): string {
    const bytes = toBytes(text.replaceAll('\r\n', '\n'))
    const encoded = new Uint16Array(Math.ceil(bytes.length / 3) * 4)
    let length = 0
    const write = (value: number) => {
      if (value < alphabet.length) encoded[length++] = alphabet.charCodeAt(value)
    }
    for (let at = 0; at < bytes.length; at += 3) {
      const [b0, b1, b2] = [bytes[at], bytes[at + 1], bytes[at + 2]]
      write(b0 >> 2)
      write(((b0 & 3) << 4) | (b1 >> 4))
      // A short last group writes only the values that hold some of its bits.
      if (at + 1 < bytes.length) write(((b1 & 15) << 2) | (b2 >> 6))
      if (at + 2 < bytes.length) write(b2 & 63)
    }
    return textOf(encoded.subarray(0, length))
  },

  decode: (text: string): string => atOnce(decoding(text)),

  reverseString: (text: string): string => atOnce(reversing(text)),

  encodeRequest: (text: string): string =>
    Base64Encode.encode(Base64Encode.reverseString(Base64Encode.encode(text))),

  decodeResponse: (text: string): string => atOnce(reading(text)),
}

/** As `decodeResponse`. While it reads a long one, the page goes on answering taps. */
export const readResponse = (text: string): Promise<string> => withPauses(reading(text))

/** How many characters are read in one go. They are whole groups of four. */
const piece = 1 << 15

type Reading = Generator<void, string>

function* reading(text: string): Reading {
  return yield* decoding(yield* reversing(yield* decoding(text)))
}

function* decoding(text: string): Reading {
  const characters = text.trim()
  let bytes = ''
  let isPlain = true
  for (let at = 0; at < characters.length; at += piece) {
    const groups = characters.slice(at, at + piece)
    if (/[^A-Za-z0-9]/.test(groups)) return toText(bytesOf(text).filter(byte => byte > 0))
    // The browser's own decoder is fast from the first answer on, while loops have to warm up. It wants whole groups.
    const read = atob(groups.padEnd(Math.ceil(groups.length / 4) * 4, 'A')).replaceAll('\0', '')
    isPlain &&= !/[\x80-\xff]/.test(read)
    bytes += read
    yield
  }
  if (isPlain) return bytes
  let read = ''
  for (let at = 0, end = 0; at < bytes.length; at = end) {
    end = at + piece
    // Not within a character.
    while ((bytes.charCodeAt(end) & 0xc0) === 0x80) end++
    read += toText(codesOf(bytes.slice(at, end)))
    yield
  }
  return read
}

function* reversing(text: string): Reading {
  let reversed = ''
  for (let end = text.length; end > 0; end -= piece) {
    reversed += textOf(codesOf(text.slice(Math.max(0, end - piece), end)).reverse())
    yield
  }
  return reversed
}

function atOnce(reading: Reading): string {
  for (;;) {
    const { done, value } = reading.next()
    if (done) return value
  }
}

async function withPauses(reading: Reading): Promise<string> {
  const pause = () => new Promise(done => setTimeout(done))
  let since = performance.now()
  let isLong = false
  for (;;) {
    const { done, value } = reading.next()
    // Whoever waits for a long text has much to do with it.
    if (done && isLong) await pause()
    if (done) return value
    if (performance.now() - since < 20) continue
    isLong = true
    await pause()
    since = performance.now()
  }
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

/** The bytes behind an encoded text, with zeros for what its last group lacks, and less for what isn't in the alphabet. */
export function bytesOf(text: string): Int16Array {
  const characters = text.replace(/[^A-Za-z0-9+/=]/g, '')
  const values = new Int8Array(Math.ceil(characters.length / 4) * 4)
  for (let at = 0; at < characters.length; at++) values[at] = positions[characters.charCodeAt(at)]
  const bytes = new Int16Array((values.length / 4) * 3)
  for (let at = 0, from = 0; from < values.length; at += 3, from += 4) {
    bytes[at] = (values[from] << 2) | (values[from + 1] >> 4)
    bytes[at + 1] = ((values[from + 1] & 15) << 4) | (values[from + 2] >> 2)
    bytes[at + 2] = ((values[from + 2] & 3) << 6) | values[from + 3]
  }
  return bytes
}

/** UTF-8 of each 16-bit unit on its own: the halves of a surrogate pair take three bytes each. */
export function toBytes(text: string): Uint8Array {
  const bytes = new Uint8Array(text.length * 3)
  let length = 0
  for (let at = 0; at < text.length; at++) {
    const unit = text.charCodeAt(at)
    if (unit < 0x80) bytes[length++] = unit
    else {
      if (unit < 0x800) bytes[length++] = 0xc0 | (unit >> 6)
      else {
        bytes[length++] = 0xe0 | (unit >> 12)
        bytes[length++] = 0x80 | ((unit >> 6) & 0x3f)
      }
      bytes[length++] = 0x80 | (unit & 0x3f)
    }
  }
  return bytes.subarray(0, length)
}

export function toText(bytes: Int16Array | Uint16Array): string {
  const units = new Uint16Array(bytes.length)
  let [at, length] = [0, 0]
  const next = () => bytes[at++] & 0x3f
  while (at < bytes.length) {
    const first = bytes[at++]
    if (first < 0x80) units[length++] = first
    else if (first >= 0xc0 && first < 0xe0) units[length++] = ((first & 0x1f) << 6) | next()
    else units[length++] = ((first & 0x0f) << 12) | (next() << 6) | next()
  }
  return textOf(units.subarray(0, length))
}

function codesOf(text: string): Uint16Array {
  const codes = new Uint16Array(text.length)
  for (let at = 0; at < text.length; at++) codes[at] = text.charCodeAt(at)
  return codes
}

const textOf = (units: Uint16Array): string => new TextDecoder('utf-16le', { ignoreBOM: true }).decode(units)
