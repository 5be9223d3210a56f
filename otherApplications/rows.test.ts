/*
 * Pins down that the lookup compares strictly, and that new rows go into the caller's own array.
 */
import { expect, test } from 'vitest'
import { convertArrayToComboValues, findObjectByKey } from './rows'

test('a record is found by just its value, and texts become rows', () => {
  const rows = [{ id: 1 }, { id: 2 }]
  expect(findObjectByKey(rows, 'id', 2)).toBe(rows[1])
  // The type argument widens the member to unknown; otherwise the compiler would refuse a text
  // here.
  expect(findObjectByKey<{ id: unknown }, 'id'>(rows, 'id', '2')).toBeNull()

  const offered = [{ displayName: 'All', displayValue: '' }]
  expect(convertArrayToComboValues(['Term'], offered)).toBe(offered)
  expect(offered[1]).toEqual({ displayName: 'Term', displayValue: 'Term' })
  expect(convertArrayToComboValues(['Term'], undefined)).toBeUndefined()
})
