/*
 * Builds the rules for a date field whose value must not lie in the future, counting back from the
 * moment of the call.
 */
import { presence, type Rule } from '#core/forms/rules'

export function yearsAgo(years: number): Date {
  const date = new Date()
  date.setFullYear(date.getFullYear() - years)
  return date
}

export function yesterday(): Date {
  const date = new Date()
  // On the 1st of a month this asks for day 0, which JavaScript takes as the last day of the month
  // before.
  date.setDate(date.getDate() - 1)
  return date
}

/** A day of the last 150 years, up to `endDate`. */
export const pastDate = (message: string, endDate: Date): Rule[] => [
  presence(message),
  { type: 'dateformat' },
  { type: 'daterange', startDate: yearsAgo(150), endDate },
]
