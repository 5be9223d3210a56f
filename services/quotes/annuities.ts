import { type Frequency, frequencies, frequenciesOf } from './premiums'

/** Plans that pay the customer: a pension for life, or for some years, bought with one payment. */

/** The options in their order, each with what it pays beside the first. */
export const annuities: { label: string; part: number; joint?: boolean; deferred?: boolean }[] = [
  { label: 'Pension for life', part: 1 },
  { label: 'Pension for 5 years certain, then for life', part: 0.99 },
  { label: 'Pension for 10 years certain, then for life', part: 0.97 },
  { label: 'Pension for 15 years certain, then for life', part: 0.95 },
  { label: 'Pension for 20 years certain, then for life', part: 0.92 },
  { label: 'Pension for life, purchase price returned on death', part: 0.8 },
  { label: 'Pension for life, rising by 3 % a year', part: 0.76 },
  { label: 'Pension for two lives, half of it for the second', part: 0.93, joint: true },
  { label: 'Pension for two lives, all of it for the second', part: 0.87, joint: true },
  { label: 'Pension for two lives, purchase price returned on the last death', part: 0.78, joint: true },
  { label: 'Deferred pension for life', part: 0.82, deferred: true },
  { label: 'Deferred pension for two lives', part: 0.78, joint: true, deferred: true },
]

/** On top of the purchase price. */
export const purchaseTax = 0.018
/** Nobody is paid less than this in a year. */
const least = 12_000

export interface Pension {
  age: number
  /** The purchase price, or the sum that is paid out over the years. */
  amount: number
  option?: number
  /** For how long the payments wait, and for how long they are made. */
  wait?: number
  years?: number
  /** Bought without an agent. */
  direct?: boolean
}

/** The part of the price that is paid in a year. */
export function pensionRate({ age, option = 1, wait = 0, years, direct }: Omit<Pension, 'amount'>): number {
  if (years) return 0.06 / (1 - 1.06 ** -years)
  const rate = 0.055 + 0.0009 * Math.max(0, age - 30)
  return rate * (annuities[option - 1]?.part ?? 1) * 1.055 ** wait * (direct ? 1.02 : 1)
}

/** What is paid each time; nothing where that would be too little to be offered. */
export function payouts(pension: Pension): { frequency: Frequency; amount?: number }[] {
  return frequenciesOf().map(frequency => {
    const [times, extra] = frequencies[frequency]
    const ofYear = (pension.amount * pensionRate(pension)) / extra
    return { frequency, amount: ofYear < least ? undefined : Math.round(ofYear / times) }
  })
}
