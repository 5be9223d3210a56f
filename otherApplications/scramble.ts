import { Base64Encode } from '#core/services/Base64Encode'

/**
 * Texts and records that are to be hard to read at a glance. Anybody can turn them back: what must stay secret is
 * encrypted.
 */

const filler = 'qZ7kPx2mVt9Ls'
const reversed = (text: string) => [...text].reverse().join('')

/** Encodes a value, writes it backwards, and puts a letter of the filler after each of its first characters. */
export function easyEncode(value: unknown): string {
  if (!value) return ''
  const letters = reversed(filler)
  return [...reversed(Base64Encode.encode(String(value)))]
    .map((character, at) => character + (letters[at] ?? ''))
    .join('')
}

export function easyDecode(text: string): string {
  const mixed = 2 * filler.length
  const own = [...text].filter((_, at) => at >= mixed || at % 2 === 0)
  return Base64Encode.decode(reversed(own.join('')))
}

const swapBraces = (text: string) => text.replace(/[{}]/g, brace => (brace === '{' ? '}' : '{'))

export const encriptObject = (value: unknown, prefix: string): string =>
  encodeURIComponent(prefix + swapBraces(JSON.stringify(value)))

export function decriptObject(text: string, prefix: string): unknown {
  const decoded = decodeURIComponent(text)
  if (!decoded.startsWith(prefix)) throw new Error('object cannot be decripted')
  return JSON.parse(swapBraces(decoded.slice(prefix.length)))
}
