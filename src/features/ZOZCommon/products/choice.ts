import { planOf } from '../plans'
import { saveProgress } from '../progress'
import { type ChosenPlan, type QniQuote, type QuoteReq, records, unanswered } from '../records'
import type { Product } from '../serviceTypes'

/** What the choice of plans means for the quote's records. */

const planIn = ({ planType, productName, productCode }: Product): ChosenPlan => ({
  planType,
  productName,
  productCode,
})

/**
 * One plan. The answers that were given for it before stay, those for another plan go. What the services keep of a
 * priced quote outlives a look at another plan, and is there again for its own.
 */
export function takePlan(quote: QniQuote, product: Product): void {
  const plan = planIn(product)
  const { zoz_QuoteDetails: saved, QUOTEREQ: before } = records
  if ((saved?.planCode ?? before?.productCode) !== plan.productCode && saveProgress(quote.userInfo, plan))
    records.clear('zoz_QuoteDetails')
  const isSameProduct = before?.productCode === plan.productCode
  if (!isSameProduct) {
    quote.quoteDetailsFromId = records.zoz_QuoteDetails?.planCode === plan.productCode
    records.QUOTEREQ = unanswered(plan)
  }
  records.QNIQUOTE = { ...quote, isProductFirst: 'No', isSameProduct: isSameProduct || '' }
  records.save('QUOTEREQ', 'QNIQUOTE')
}

/** Several plans, for a comparison. False when they can't be compared. */
export function takePlans(quote: QniQuote, products: readonly Product[]): boolean {
  const plans = products.map(planIn)
  const before = records.QUOTEREQ?.products ?? []
  const isSameProduct =
    plans.length === before.length &&
    plans.every(({ productCode }) => before.some(plan => plan.productCode === productCode))
  records.QUOTEREQ = { ...((isSameProduct && records.QUOTEREQ) as QuoteReq), products: plans }
  records.QUOTEREQ_PRODUCTS = plans
  records.QNIQUOTE = { ...quote, isProductFirst: 'No', isSameProduct }
  records.save('QUOTEREQ', 'QUOTEREQ_PRODUCTS', 'QNIQUOTE')
  return plans.every(({ productCode }) => planOf(productCode).compares)
}
