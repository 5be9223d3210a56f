import { covered } from '#core/pages/mask'
import { hasNoAnswer, isSuccess } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { resultOf } from '#core/services/results'
import { inTurn } from '#core/services/saves'
import { session } from '#core/session/endSession'
import type { Asker } from '#framework/asker'
import { isSameQuote, type SavedAnswers } from './answers'
import { fetchPerson } from './person'
import { callQuoteService, inBackground, isHandled } from './quoteService'
import { type ChosenPlan, records, type UserInfo } from './records'
import { progressRequest } from './requests'
import type { QuoteSaveRequest, ReplyEnvelope } from './serviceTypes'

/** How far a quote is. The services are told while the agent goes on, and the records follow them. */

const noSuchQuote = '3303'

/** A plan was chosen, or has to be chosen anew. False for a quote that has a price: it keeps that until there is another. */
export function saveProgress(
  { quoteNumber = '', percentageCompleted }: UserInfo,
  plan?: ChosenPlan,
): boolean {
  if (percentageCompleted === '100') return false
  if (quoteNumber) inTurn(() => withdraw(quoteNumber, plan, () => false)).catch(() => {})
  return true
}

/**
 * Changes whom a quote insures. Its price is taken back before, else it would pass for the new one. Where the family of a
 * plan changes, that is the price of this plan alone. False when it can't be done: then nothing has changed.
 */
export async function withoutPrice<Result>(
  screen: Asker & { quoteNumber: string },
  change: () => Promise<Result>,
  plan?: ChosenPlan,
): Promise<Result | false> {
  const goes = (planCode: unknown) => !plan || planCode === plan.productCode
  const changed = inTurn(async () => (await withdraw(screen.quoteNumber, plan, goes)) && change())
  return covered(screen, changed)
}

/** Puts a quote back to the choice of a plan, unless it has a price that stays. That may be from another device. */
async function withdraw(
  quoteNumber: string,
  plan: ChosenPlan | undefined,
  goes: (planCode: unknown) => boolean,
): Promise<boolean> {
  const { ok, person, answers } = await fetchPerson({ ...session(), quoteNumber }, false)
  if (!ok) return false
  if (person?.percentageCompleted === '100' && !goes(answers?.planCode)) note(quoteNumber, '100', answers)
  else if (await post(quoteNumber, progressRequest(quoteNumber, plan))) note(quoteNumber, plan ? '50' : '25')
  else return false
  return true
}

/** Keeps what the services have of a quote by now, where it is still the one under way. */
export function note(quoteNumber: string, percentageCompleted: string, answers?: SavedAnswers): void {
  const { QNIQUOTE } = records
  if (QNIQUOTE?.userInfo.quoteNumber !== quoteNumber) return
  QNIQUOTE.userInfo.percentageCompleted = percentageCompleted
  const { zoz_QuoteDetails: before } = records
  // What the services don't keep stays with its price.
  if (answers) records.zoz_QuoteDetails = isSameQuote(before, answers) ? { ...before, ...answers } : answers
  records.save('QNIQUOTE', 'zoz_QuoteDetails')
}

/** Says whether the services have taken it; nothing when no answer came. They may take it all the same. */
export async function post(quoteNumber: string, body: QuoteSaveRequest): Promise<boolean | undefined> {
  const reply = await callQuoteService<ReplyEnvelope>(
    session(),
    configUrl.zoz.QNICOMMON_QUICKQUOTE_QUOTE_SAVE,
    {
      // The key may be another one than when the price was chosen.
      body: { ...body, quoteNumber: Qevsecureutil.makeDatahide(quoteNumber) },
      keepalive: true,
      timeout: inBackground,
    },
  )
  if (hasNoAnswer(reply)) return undefined
  return isSuccess(reply.status) && isHandled(reply.body) && resultOf(reply.body)?.resultCode !== noSuchQuote
}
