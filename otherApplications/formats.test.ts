import { expect, test } from 'vitest'
import { formatDate, restrictingLength } from './formats'

test('an amount is cut to its field, and a date has hyphens', () => {
  expect(restrictingLength(123456789012)).toBe('12345678901')
  expect([formatDate('2020-08-03'), formatDate('soon')]).toEqual(['03-08-2020', ''])
})
