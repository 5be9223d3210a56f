/*
 * Checks the age rules of annuities by calling their functions directly, with tables of cases that
 * sit on either side of each limit. No form is built here.
 */
import { expect, test } from 'vitest'
import { annuityOptions, defermentPeriods, secondAgeMessage } from './annuity'

const list = Array.from({ length: 12 }, (_, at) => ({
  annuityOption: `Option ${at + 1}`,
  annuityPercentage: `${at + 1} %`,
}))

test.each([
  [85, ['1', '2', '3', '4', '5', '6', '7', '8', '9', '10'], ['11', '12']],
  [86, ['6'], []],
  [100, ['6'], []],
])('at the age of %i there are these annuities at once and later', (age, atOnce, later) => {
  const values = (type: 'immediate' | 'deffered') => annuityOptions(list, type, age).map(({ value }) => value)
  expect([values('immediate'), values('deffered')]).toEqual([atOnce, later])
})

// The older life decides: 55 and 65 give 80 - 65 = 15 years. A second age of 0 changes nothing, as
// 55 stays the older.
test.each([
  [[60], 20],
  [[61], 19],
  [[79], 1],
  [[55, 65], 15],
  [[55, 0], 20],
])('lives aged %j can wait up to %i years', (ages, longest) => {
  expect(defermentPeriods(...ages).at(-1)).toBe(longest)
})

const [tooYoung, tooOld, olderThan79] = [
  'Age should be greater than 30',
  'Age should be less than or equal to 85',
  'Age should be less than or equal to 79',
]
// Option 11 isn't for two lives, so no age of a second one gets a message.
test.each([
  ['8', { 29: tooYoung, 30: '', 85: '', 86: tooOld }],
  ['12', { 29: tooYoung, 30: '', 79: '', 80: olderThan79 }],
  ['11', { 29: '', 99: '' }],
])('with option %s a second life can be %j', (option, ages) => {
  const messages = Object.keys(ages).map(age => [age, secondAgeMessage(option, Number(age))])
  expect(Object.fromEntries(messages)).toEqual(ages)
})
