/*
 * Checks how identity numbers are masked for the screen and how the check digit of an Aadhaar
 * number is verified.
 */
import { expect, test } from 'vitest'
import { checkAadhaarFormat, getMaskedText } from './identityNumbers'

test('only the ends of a number are shown', () => {
  expect(['ABCDE1234F', 'ABCDE', 'ABCD', 'AB', ''].map(getMaskedText)).toEqual([
    'ABXXXXXX4F',
    'ABXDE',
    'ABCD',
    'AB',
    '',
  ])
})

test('the last digit of an Aadhaar number must fit the others', () => {
  // Texts without digits pass too, as their sum stays 0.
  expect(
    ['2363', '123451', '8473643095483728456789 2', '', 'none', undefined].filter(checkAadhaarFormat),
  ).toEqual(['2363', '123451', '8473643095483728456789 2', '', 'none', undefined])
  // A wrong digit and two digits in the wrong order are always found.
  const number = '2345 6789 0124'.replace(/.$/, '')
  // With the other digits fixed, exactly one of the ten last digits brings the sum to 0.
  const valid = [...'0123456789'].map(digit => number + digit).filter(checkAadhaarFormat)
  expect(valid).toHaveLength(1)
  // First two neighbouring digits swapped, then one digit changed.
  for (const wrong of [valid[0].replace('234', '243'), valid[0].replace('5', '6')])
    expect(checkAadhaarFormat(wrong)).toBe(false)
})
