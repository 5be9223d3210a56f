import { sessionSignal } from '#core/session/endSession'
import { isAsSaved, isSameQuote, reopened } from './answers'
import { fetchPerson } from './person'
import { type QniQuote, records } from './records'
import { isUnsaved, lastIsSaved } from './saveQuote'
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
export async function takeUp(screen: {
  signal: AbortSignal
  quoteNumber: string
}): ReturnType<typeof fetchPerson> {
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
  // A price that the services haven't taken yet is newer than what they have.
  const isAhead = isUnsaved(person.quoteNumber)
  Object.assign(quote.userInfo, person, isAhead && { percentageCompleted: '100' })
  records.EAPP_AGE_DATA = person.dob
  if (!isAhead && !isSameQuote(records.zoz_QuoteDetails, saved)) takeSaved(quote, saved)
  records.save('QNIQUOTE', 'QUOTEREQ', 'zoz_QuoteDetails', 'EAPP_AGE_DATA')
}

/** There is another price than the last one of this page. What was typed since stays, with its plan. */
function takeSaved(quote: QniQuote, saved?: QuoteDetails): void {
  const { QUOTEREQ: answers, zoz_QuoteDetails: before } = records
  records.zoz_QuoteDetails = saved
  const wasPricedHere = answers && quote.quoteActivity === 'quickQuote' && isAsSaved(answers, before)
  if (!wasPricedHere || !saved?.modeOfPremiumPayment) return
  const isSamePlan = saved.planCode === answers.productCode
  if (!isSamePlan && answers.typed) return
  // The plan's limits stay. Prices of other sums were for other answers.
  records.QUOTEREQ = isSamePlan ? { ...answers, ...reopened(saved), sumAssuredFirst: undefined } : undefined
  quote.quoteDetailsFromId = true
}
