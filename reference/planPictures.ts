import { plans } from '../services/plans'
import { Products } from './products'

/**
 * The pictures that the table of plans names, each with the number of a plan that it suits. A category has the picture
 * of its first plan.
 */
export function planPictures(): Record<string, string> {
  const pictures = Products.data.flatMap(({ ProductImage, ProductIcon, PlanNumber, PlanImage }) => {
    const numbers = PlanNumber.split(',').map(numberOf)
    const ofCategory = [ProductImage.replace(/^.*\/|\.png$/g, ''), ProductIcon].filter(Boolean)
    return [
      ...ofCategory.map(name => [name, numbers[0]]),
      ...PlanImage.split(',').map((name, at) => [name, numbers[at]]),
    ]
  })
  return Object.fromEntries(pictures)
}

/** Some numbers begin with 6 in the reference table, and with 5 everywhere else. */
function numberOf(number: string): string {
  const plan = plans.find(plan => [number, number.replace(/^6/, '5')].includes(plan.number))
  if (!plan) throw new Error(`reference/products.ts has plan ${number}, and services/plans.ts hasn't.`)
  return plan.number
}
