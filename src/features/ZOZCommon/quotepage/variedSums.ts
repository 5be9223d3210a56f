import { isSameFrequency } from '#core/texts/serviceWords'
import { planOf } from '../plans'
import { isYes, type QuoteReq, records } from '../records'
import { quoteRecords } from '../requests'

/** The sums assured that are priced beside the chosen one. Their changes are whole per cent of it. */

/** An amount changed by so many per cent. Written like this, no fraction appears where there is none. */
export const changedBy = (amount: number, percent: number): number => (amount * (100 + percent)) / 100

/** Begins with the sum and the way to pay that were chosen, and with a tenth less and more. */
export function varyChosen(answers: QuoteReq): void {
  const amount = Math.trunc(Number(answers.sumAssured)) || 0
  Object.assign(answers, {
    isQuotePF: answers.modeOfPayment,
    isQuoteRiderChecked: isYes(answers.isChecked) ? 'YES' : 'No',
    sumAssuredFirst: amount,
    sumAssuredMinusTen: changedBy(amount, -10),
    sumAssuredPlusTen: changedBy(amount, 10),
  })
  records.save('QUOTEREQ')
}

export const changeOf = (amount: number, first: number): number =>
  Math.round(((amount - first) / first) * 100)

/** The least and the most that the plan insures. */
export function sumBounds(): [number, number] {
  const { answers } = quoteRecords()
  const { boundsByFrequency } = planOf(answers.productCode)
  const frequency = answers.paymentModeList?.findLast(({ mode }) => isSameFrequency(mode, answers.isQuotePF))
  const { minSumAssured, maxSumAssured } = (boundsByFrequency && frequency) || answers
  return [Number(minSumAssured) || 0, Number(maxSumAssured) || Number.POSITIVE_INFINITY]
}

export const within = ([least, most]: [number, number], amount: number): number =>
  Math.min(most, Math.max(least, amount))

/** The sum nearest to an amount that the plan sells. */
export function soldSum(amount: number): number {
  const multiple = Number(quoteRecords().answers.multiplicationSumValue) || 1
  const [least, most] = sumBounds()
  const bounds: [number, number] = [Math.ceil(least / multiple), Math.floor(most / multiple)]
  return within(bounds, Math.round(amount / multiple)) * multiple
}
