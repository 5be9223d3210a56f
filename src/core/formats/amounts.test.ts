/*
 * Checks amounts as texts in Indian grouping, from plain numbers through field formatting and back
 * to the bare number that `filterAmount` leaves.
 */
import { expect, test } from 'vitest'
import * as amounts from './amounts'

test.each([
  [999, '999', '₹999.00'],
  [1000, '1,000', '₹1,000.00'],
  ['100000', '1,00,000', '₹1,00,000.00'],
  [1234567, '12,34,567', '₹12,34,567.00'],
  [2500.5, '2,500.5', '₹2,500.50'],
  [1234.5678, '1,234.568', '₹1,234.57'],
  [-1234.5, '-1,234.5', '-₹1,234.50'],
  ['', '0', '₹0.00'],
  [undefined, '0', '₹0.00'],
  ['abc', 'NaN', '₹NaN'],
])('%s in Indian grouping', (amount, plain, withDecimals) => {
  expect(amounts.currencyFormatWithoutCurrSym(amount)).toBe(plain)
  expect(amounts.currencyFormat(amount)).toBe(`₹${plain}`)
  expect(amounts.currencyFormatModern(amount)).toBe(withDecimals)
  // The two differ only in the place of the minus: '-₹1,234.50' here becomes '₹-1,234.50'. For
  // other amounts nothing is replaced.
  expect(amounts.currencyFormatWithoutDecimal(amount)).toBe(withDecimals.replace('-₹', '₹-'))
})

test.each([
  [1500, '₹ 1,500.00'],
  ['12,34,567', '₹ 12,34,567.00'],
  [99999999999, '₹ 99,99,99,99,999.00'],
  [-1234.5, '₹ -1,234.50'],
  ['abc', '₹ 0.00'],
  [0, '₹ 0.00'],
  ['', ''],
  [undefined, ''],
])('a field with %s', (value, shown) => {
  // Empty values return early, while 'abc' becomes NaN and then 0, so it shows as '₹ 0.00'.
  expect(amounts.formatNumber(value, '2', '₹')).toBe(shown)
})

test('entering a field gives the bare number back', () => {
  // The space after the prefix stays even where the prefix is empty.
  expect(amounts.formatNumber(5)).toBe(' 5.00')
  expect(amounts.formatNumber(12.345, 1, '', '%')).toBe(' 12.3%')
  expect(amounts.formatNumber(1234567, 2, '', '', ' ')).toBe(' 12 34 567.00')
  // Just the first ₹ is taken out, so '₹₹5' keeps one.
  expect(['₹ 12,34,567.00', ' 12.3%', 1500, '₹₹5', ''].map(amounts.filterAmount)).toEqual([
    '1234567.00',
    '12.3',
    '1500',
    '₹5',
    '',
  ])
})
