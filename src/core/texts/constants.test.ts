/*
 * Checks the shared patterns against samples that must and must not match, then compares the Hindi
 * constants with the English ones.
 */
import { expect, test } from 'vitest'
import english from './constants.IN_En'
import hindi from './constants.IN_Hi'

test.each([
  ['Regex_pan', ['ABCDE1234F', 'abcde0001f'], ['ABCDE0000F', 'ABCD1234F', 'ABCDE12345']],
  ['Regex_Passport', ['A1234567', 'A123456789'], ['A123456', 'A1234567890', 'AB1234567']],
  ['Regex_Passport_International', ['00a', 'A'.repeat(20)], ['000', '0a', 'A'.repeat(21), 'AB 12', 'AB-12']],
  ['Regex_policynumber', ['1234567', '1234567890'], ['0234567', '123456', '12345678901']],
  [
    'Qev_Regex_Input_PWD',
    ['Abc1_x', 'Abc12/', '1aB!@#$%&*()_aBc'],
    ['Ab1_x', '1aB!@#$%&*()_aBcd', '_Abc1x', 'abc1_x', 'ABC1_X', 'Abcd_x', 'Abc1xx', 'Abc1_-', 'Abc1_ x'],
  ],
] as const)('%s', (name, valid, invalid) => {
  const pattern = english.Common[name]
  // Filtering leaves only the samples that the pattern got wrong, so a failure names them.
  expect(valid.filter(text => !pattern.test(text))).toEqual([])
  expect(invalid.filter(text => pattern.test(text))).toEqual([])
})

test('a Hindi page differs in its texts, not in what it takes for right or how it writes dates', () => {
  expect(hindi.Common.Regex_pan).toEqual(english.Common.Regex_pan)
  // Three Latin letters in a row count as a text left in English. Patterns are no strings and drop
  // out; 'DD/MM/YYYY' is the one hit expected, by its year.
  const latin = Object.values(hindi)
    .flatMap(group => Object.entries(group))
    .filter(([, value]) => typeof value === 'string' && /[a-z]{3}/i.test(value))
  expect(latin.map(([key]) => key)).toEqual(['DateFormatPlaceholder'])
})
