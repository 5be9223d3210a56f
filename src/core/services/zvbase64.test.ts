/*
 * Checks that record ids survive the way into an address and back, that other ids stay as they
 * are, and which characters the cleaning takes out.
 */
import { expect, test } from 'vitest'
import { zvbase64 } from './zvbase64'

test.each([
  ['ZOZ1234567', 'Wk9aMTIzNDU2Nw'],
  ['ZOZ12345678', 'Wk9aMTIzNDU2Nzg'],
  ['APP1', 'QVBQMQ'],
  ['PARTY1', 'UEFSVFkx'],
  ['FNA12', 'Rk5BMTI'],
])('%s travels as %s', (id, encoded) => {
  expect(zvbase64.checkAndEncode(id)).toBe(encoded)
  expect(zvbase64.removeHiddenCharacters(zvbase64.decode(encoded))).toBe(id)
  // Decoded text may end in zero characters, so it is cut to the length of the id here. An id that
  // is already plain comes back unchanged.
  expect([zvbase64.checkAndDecode(encoded).slice(0, id.length), zvbase64.checkAndDecode(id)]).toEqual([
    id,
    id,
  ])
})

test('ids of other kinds travel as they are', () => {
  // The prefixes count in capitals only, so "zoz123" is no record id.
  expect(['12345', 'zoz123', '', undefined].map(zvbase64.checkAndEncode)).toEqual(['12345', 'zoz123', '', ''])
})

test('decoding passes over strange characters and leaves zeros where the padding was', () => {
  // Without the space, the hyphen and the line break "YWI" is left: two bytes and a zero. "YWJj"
  // fills its group of four, so no zero follows.
  expect([zvbase64.decode('Y W-I\n'), zvbase64.decode('YWJj')]).toEqual(['ab\0', 'abc'])
})

test.each([
  ['controls', '\0\t\n\r\x1f\x7f\x9f', ''],
  ['marks without a shape', '\u00ad\u200b\u200f\u202a\u2060\ufeff', ''],
  ['private use, and characters beyond 16 bits', '\ue000\uf8ff😀', ''],
  ['what stands for nothing', '\u0378\uffff\ud83d', ''],
  ['visible text', 'A b\u00a0₹ हिन्दी\u2028\u2029中', 'A b\u00a0₹ हिन्दी\u2028\u2029中'],
])('cleaning an id of %s', (_what, text, clean) => {
  expect(zvbase64.removeHiddenCharacters(`ZOZ1${text}`)).toBe(`ZOZ1${clean}`)
})
