/*
 * Holds groupDigits to what toLocaleString gives for zero, tiny, negative, long and NaN values:
 * with up to three decimals, with exactly two, and with none in groups of three.
 */
import { expect, test } from 'vitest'
import { groupDigits, threes } from './groupDigits'

test.each([
  0,
  7,
  999,
  1000,
  99999.5,
  1234567.891,
  0.0456,
  1.005,
  0.9999,
  1e-7,
  -1234.5,
  99999999999,
  Number.NaN,
])('%s is written as the browser writes it', value => {
  const two = { minimumFractionDigits: 2, maximumFractionDigits: 2 }
  expect(groupDigits(value)).toBe(value.toLocaleString('en-IN'))
  expect(groupDigits(value, 2)).toBe(value.toLocaleString('en-IN', two))
  expect(groupDigits(value, 0, 0, threes)).toBe(value.toLocaleString('en-US', { maximumFractionDigits: 0 }))
})
