import { groupDigits } from '#framework/groupDigits'
import { latinDigits } from '#framework/latinDigits'

/**
 * Amounts as texts, grouped the Indian way: the last three digits, then pairs (₹12,34,567).
 * An amount is a number or a numeric text. Nothing counts as 0; a text that is no number reads "NaN".
 */

/** 2,500.5 */
export const currencyFormatWithoutCurrSym = (amount: unknown): string => groupDigits(Number(amount ?? 0))
/** ₹2,500.5 */
export const currencyFormat = (amount: unknown): string => `₹${currencyFormatWithoutCurrSym(amount)}`
/** ₹2,500.50, and ₹-2,500.50 */
export const currencyFormatWithoutDecimal = (amount: unknown): string =>
  `₹${groupDigits(Number(amount ?? 0), 2)}`
/** ₹2,500.50, and -₹2,500.50 */
export const currencyFormatModern = (amount: unknown): string =>
  currencyFormatWithoutDecimal(amount).replace('₹-', '-₹')

/** What an amount field shows once it is left: "₹ 12,34,567.00" with the prefix "₹". Nothing stays nothing. */
export function formatNumber(
  value: unknown,
  decimals: number | string = 2,
  prefix = '',
  suffix = '',
  separator = ',',
): string {
  if (value === undefined || value === null || value === '') return ''
  const amount = Number(latinDigits(String(value)).replaceAll(',', '')) || 0
  const digits = Number(decimals)
  const text = groupDigits(Math.abs(amount), digits, digits).replaceAll(',', separator)
  return `${prefix} ${amount < 0 ? '-' : ''}${text}${suffix}`
}

/** The same: a value that is grouped already may be formatted again. */
export const formatNumbers = formatNumber

/** What the field shows while it is typed in, and what is sent: the bare number of such a text. */
export const filterAmount = (text: unknown): string =>
  latinDigits(String(text ?? ''))
    .replace(/[,%]/g, '')
    .replace('₹', '')
    .trim()
