/*
 * Checks how `resultOf` reads the first row of a list: its code becomes text of at least two
 * digits, and without a row there is no result.
 */
import { expect, test } from 'vitest'
import { resultOf } from './results'

test('a result is the same as a number and as a text, and may be missing', () => {
  const codes = [[{ resultCode: '3301' }], [{ resultCode: 3301 }], [{ resultCode: 9 }], [], [null], undefined]
  const found = codes.map(resultInfoList => resultOf({ resultInfoList } as object)?.resultCode)
  expect(found).toEqual(['3301', '3301', '09', undefined, undefined, undefined])
})
