import { lastIsSaved } from '#core/services/saves'
import { sessionSignal } from '#core/session/endSession'
import type { Asker } from '#framework/asker'
import { isAsSaved, isPriceSaved, isSameQuote, reopened } from './answers'
import { fetchPerson } from './person'
import { planOf } from './plans'
import { type QniQuote, records, unanswered } from './records'
import type { BasicDetails, QuoteDetails } from './serviceTypes'

/**
 * What the services keep of a quote is theirs. A page that takes one up again, after a reload, a sign-in or a change on
 * another device, asks for it anew. Over the answer lies just what was typed here and not saved.
 */

/** The quote that this page has asked for last, and the session in which it did. */
let last: { quoteNumber: string; session: AbortSignal } | undefined

/** Whether the records are more than what another page or session has left of a quote. */
export const isTakenUp = (quoteNumber: string): boolean =>
  last?.quoteNumber === quoteNumber && !last.session.aborted

/** From now on, in this session, the records are all that is known of a quote. */
export const takeAsItIs = (quoteNumber: string): void => {
  last = { quoteNumber, session: sessionSignal() }
}

/** Asks for a quote, once what was saved here has arrived. The records follow the answer. */
export async function takeUp(screen: Asker & { quoteNumber: string }): ReturnType<typeof fetchPerson> {
  const { quoteNumber } = screen
  await lastIsSaved(screen)
  const answer = await fetchPerson(screen)
  const { ok, person, answers } = answer
  if (ok) takeAsItIs(quoteNumber)
  const isUnderWay = records.QNIQUOTE?.userInfo.quoteNumber === quoteNumber
  if (person && isUnderWay) follow(person, answers)
  return answer
}

function follow(person: BasicDetails, saved?: QuoteDetails): void {
  const quote = records.QNIQUOTE as QniQuote
  Object.assign(quote.userInfo, person)
  records.EAPP_AGE_DATA = person.dob
  if (!isSameQuote(records.zoz_QuoteDetails, saved)) takeSaved(quote, saved)
  records.save('QNIQUOTE', 'QUOTEREQ', 'zoz_QuoteDetails', 'EAPP_AGE_DATA')
}

/** There is another price than the last one of this page. What was typed since stays, with its plan. */
function takeSaved(quote: QniQuote, saved?: QuoteDetails): void {
  const { QUOTEREQ: answers, zoz_QuoteDetails: before } = records
  records.zoz_QuoteDetails = saved
  if (!answers || !saved?.planCode || !saved.modeOfPremiumPayment) return
  if (quote.quoteActivity === 'compareQuote') {
    // The comparison stays. What was chosen from it is no longer what the quote is.
    return void (
      isPriceSaved(answers, saved) || Object.assign(answers, { productCode: '', gridCQIndex: undefined })
    )
  }
  if (!isAsSaved(answers, before)) return
  const { planCode: productCode, planName, planType } = saved
  const isSamePlan = productCode === answers.productCode
  if (!isSamePlan && answers.typed) return
  quote.quoteDetailsFromId = true
  quote.modeOfPayment = saved.modeOfPremiumPayment
  const { price, insuresFamily } = planOf(productCode)
  const isKeptWhole = price !== 'annuity' && !insuresFamily
  if (isSamePlan && isKeptWhole) {
    // The plan's limits stay. What the amount stood for, and prices of other sums, belong to the answers before.
    const gone = { quoteTypeValidation: undefined, recommended: undefined, sumAssuredFirst: undefined }
    records.QUOTEREQ = { ...answers, ...reopened(saved), ...gone }
  } else {
    // The form begins with what the services keep, and asks for the rest again.
    const plan = { productCode, productName: planName ?? '', planType: planType ?? '' }
    records.QUOTEREQ = { ...unanswered(plan), typed: answers.typed }
  }
}
