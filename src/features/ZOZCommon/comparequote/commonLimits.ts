import { frequencyOf } from '#core/texts/serviceWords'
import type { ChosenPlan, QuoteReq } from '../records'
import type { Coverage } from '../serviceTypes'

/** What plans must have in common to be compared: how often a premium is paid, and a sum assured for all. */

/** The payment frequencies that every plan offers, in the order of the shortest list. */
export const commonModes = (lists: readonly string[][]): string[] =>
  lists.reduce((common, modes) => {
    const [shorter, longer] = modes.length < common.length ? [modes, common] : [common, modes]
    const others = longer.map(frequencyOf)
    return [...new Set(shorter.filter(mode => others.includes(frequencyOf(mode))))]
  })

type Limits = Pick<QuoteReq, 'minSumAssured' | 'maxSumAssured' | 'minSAProductCode' | 'maxSAProductCode'>

/** The sums assured that every plan accepts, with the plans that set the limits. */
export function commonRange(plans: readonly (Pick<ChosenPlan, 'productCode'> & Partial<Coverage>)[]): Limits {
  const [first, ...others] = plans
  let [least, most] = [first, first]
  // A limit that a service doesn't tell is none.
  const minimum = (plan: Partial<Coverage>) => Number(plan.minSumAssured || 0)
  const maximum = (plan: Partial<Coverage>) => Number(plan.maxSumAssured || Number.POSITIVE_INFINITY)
  for (const plan of others) {
    if (minimum(plan) > minimum(least)) least = plan
    if (maximum(plan) < maximum(most)) most = plan
  }
  return {
    minSumAssured: least.minSumAssured,
    maxSumAssured: most.maxSumAssured,
    minSAProductCode: least.productCode,
    maxSAProductCode: most.productCode,
  }
}

const greatestDivisor = (one: number, other: number): number =>
  other ? greatestDivisor(other, one % other) : Math.abs(one)

/** What the sum assured must be a multiple of to suit every plan. Most plans don't mind. */
export const commonMultiple = (multiples: readonly unknown[]): number =>
  multiples
    .map(multiple => Number(multiple) || 1)
    .reduce((common, multiple) => Math.abs(common * multiple) / greatestDivisor(common, multiple), 1)
