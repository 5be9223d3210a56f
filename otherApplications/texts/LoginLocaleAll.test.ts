/*
 * Passes when `untranslated` finds nothing to list in the Hindi table.
 */
import { expect, test } from 'vitest'
import { untranslated } from '../../tests/untranslated'
import hindi from './LoginLocaleAll.IN_Hi'

test('the Hindi texts are Hindi', () => {
  expect(untranslated(hindi)).toEqual([])
})
