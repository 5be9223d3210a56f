import type { RiderName } from '#features/ZOZCommon/riders'
import type { Plan } from '../plans'
import { termsOf } from './terms'

/** What a plan costs: more for the old, for smokers and for large sums, less over a longer term, and tax on top. */

export interface Choice {
  age: number
  term: number
  /** For how many years the premium is paid. */
  pays: number
  amount: number
  smokes?: boolean
  riders?: RiderName[]
  /** The chosen benefit option, where the plan has some. */
  option?: number
}

/** How often a year each is paid, and what that adds to the premium of a year. */
export const frequencies = {
  Yearly: [1, 1],
  'Half Yearly': [2, 1.01],
  Quarterly: [4, 1.02],
  Monthly: [12, 1.04],
  Single: [1, 1],
} satisfies Record<string, [number, number]>

export type Frequency = keyof typeof frequencies

export const frequenciesOf = (single?: boolean): Frequency[] =>
  single ? ['Single'] : ['Yearly', 'Half Yearly', 'Quarterly', 'Monthly']

/** The screens send some of them under other names, such as "Annual" and "Half_yearly". */
export function frequencyNamed(name: unknown): Frequency | undefined {
  const letters = (text: string) => text.toLowerCase().replace(/[^a-z]/g, '')
  const wanted = letters(String(name))
    .replace(/^annual$/, 'yearly')
    .replace('semiannual', 'halfyearly')
  return (Object.keys(frequencies) as Frequency[]).find(each => letters(each) === wanted)
}

const interest = 1.04
/** What 1 is worth today that is paid after some years, and what 1 is that is paid at the start of each of them. */
const after = (years: number) => interest ** -years
const eachOf = (years: number) => (1 - after(years)) / (1 - after(1))

/** The chance to die within a year. */
const risk = (age: number) => 0.0005 * 1.08 ** (age - 20)

/** The premium of a year in whole rupees, before tax and riders. */
export function yearlyPremium(plan: Plan, { age, term, pays, amount, smokes, option }: Choice): number {
  const chance = risk(age) * (smokes ? 1.6 : 1) * (plan.type === 'Health' && option === 2 ? 1.2 : 1)
  const setUp = 0.01
  const worth = setUp + plan.returns * after(term) + chance * eachOf(term)
  return Math.round((amount * worth) / eachOf(pays))
}

const taxRate = (plan: Plan) => (['Term', 'Health', 'Unit Linked'].includes(plan.type) ? 0.18 : 0.045)

export interface Price {
  basic: number
  rider: number
  tax: number
  total: number
}

/** One instalment, in whole rupees. */
export function priceOf(plan: Plan, choice: Choice, frequency: Frequency): Price {
  const [times, extra] = frequencies[frequency]
  const instalment = (ofYear: number) => Math.round((ofYear * extra) / times)
  const basic = instalment(yearlyPremium(plan, choice))
  const riders = choice.riders?.map(name => instalment(choice.amount * (plan.riders?.[name] ?? 0))) ?? []
  const rider = riders.reduce((sum, each) => sum + each, 0)
  const tax = Math.round(basic * taxRate(plan) + rider * 0.18)
  return { basic, rider, tax, total: basic + rider + tax }
}

/** What the customer pays until the end, with riders and tax. */
export const paidInAll = (plan: Plan, choice: Choice, frequency: Frequency): number =>
  priceOf(plan, choice, frequency).total * frequencies[frequency][0] * choice.pays

/** The terms that the plan offers at an age. */
export const policyTerms = ({ terms, maturity }: Plan, age: number): number[] =>
  termsOf(terms, { age }).filter(term => age + term >= maturity[0] && age + term <= maturity[1])

/** What people choose: the smallest sum, a term that lies so far along the list, and the way to pay beside it. */
export function usualChoice(plan: Plan, age: number, along = 0.5): Choice {
  const terms = policyTerms(plan, age)
  const at = Math.floor(terms.length * along)
  const term = terms[at]
  const pays = plan.pays ? termsOf(plan.pays, { age, policyTerm: term }) : [term]
  return { age, term, pays: pays[at] ?? pays[0], amount: plan.amounts[0] }
}
