/*
 * Checks that each decoding function undoes its partner.
 */
import { expect, test } from 'vitest'
import { decriptObject, easyDecode, easyEncode, encriptObject } from './scramble'

// The filler has 13 letters. In the longer texts they run out, and the remaining characters follow
// unmixed.
test.each(['a', 'policy 64827600', 'A text that is longer than the letters that are put into it'])(
  '"%s" comes back',
  text => {
    expect(easyEncode(text)).not.toContain(text)
    expect(easyDecode(easyEncode(text))).toBe(text)
  },
)

test('a record comes back to whoever knows its prefix', () => {
  // Braces inside the note are swapped too, and must come back.
  const record = { policy: { number: '7', note: 'a } b {' } }
  expect(decriptObject(encriptObject(record, 'QEV'), 'QEV')).toEqual(record)
  expect(() => decriptObject(encriptObject(record, 'QEV'), 'other')).toThrow('object cannot be decripted')
  expect([easyEncode(''), easyDecode('')]).toEqual(['', ''])
})
