import { maskFor } from '#core/pages/mask'
import { isSuccess } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { resultOf } from '#core/services/results'
import { inTurn, leaving } from '#core/services/saves'
import { sessionSignal } from '#core/session/endSession'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { ask } from '#framework/MessageBox'
import { isSameQuote, type SavedAnswers, savedAnswers } from './answers'
import { isStillFor } from './insured'
import { fetchPerson } from './person'
import { callQuoteService, isHandled } from './quoteService'
import { type ChosenPlan, records, type UserInfo } from './records'
import { progressRequest, saveRequest } from './requests'
import type { QuoteSaveRequest, ReplyEnvelope } from './serviceTypes'

/**
 * Tells the services how far a quote is, while the agent goes on. A price is sent when it is chosen, and never later by
 * itself: one that isn't taken is told at once, and the agent can try again.
 */

const texts = locale.getConfigs({
  IN_En: {
    failed: 'The price that you chose last was not saved.',
    changed:
      'The customer’s details were changed meanwhile, so the price was not saved. Please open the quote again.',
    unknown: 'It is not known whether the price that was chosen last was saved. Please open the quote again.',
  },
  IN_Hi: {
    failed: 'आपने जो मूल्य अभी चुना, वह सहेजा नहीं गया।',
    changed: 'इस बीच ग्राहक का विवरण बदल गया, इसलिए मूल्य सहेजा नहीं गया। कृपया कोटेशन फिर से खोलें।',
    unknown: 'यह पता नहीं चला कि पिछला चुना हुआ मूल्य सहेजा गया या नहीं। कृपया कोटेशन फिर से खोलें।',
  },
})

const noSuchQuote = '3303'

/** Prices that are on their way, by the numbers of their quotes: of each the one that was chosen last. */
const chosen = new Map<string, object>()

/** The agent has chosen a price: it is saved with all answers. False when the services haven't got it in the end. */
export async function saveQuote(quoteNumber: string): Promise<boolean> {
  const { QNIQUOTE, QUOTEREQ } = records
  if (!quoteNumber || !QNIQUOTE || !QUOTEREQ) return true
  const price = saveRequest(quoteNumber)
  const answers = savedAnswers(price, QUOTEREQ)
  const { dob, gender } = QNIQUOTE.userInfo
  const insured = { dob, gender, family: QUOTEREQ.pricedFamily }
  const isLast = () => chosen.get(quoteNumber) === price
  chosen.set(quoteNumber, price)

  const send = async (): Promise<Outcome> => {
    const holds = await Promise.race([isStillFor(placeOf(quoteNumber), insured), leaving().then(() => true)])
    if (holds === false) {
      // Nor does the price before.
      note(quoteNumber, '25')
      return 'changed'
    }
    if (!holds || !isLast()) return 'failed'
    if (!(await post(quoteNumber, price))) {
      // It may have been the reply that was lost.
      const { ok, person, answers } = await fetchPerson(placeOf(quoteNumber), false)
      if (!isSameQuote(answers, price)) {
        note(quoteNumber, person?.percentageCompleted ?? '25', answers)
        return ok ? 'failed' : 'unknown'
      }
    }
    note(quoteNumber, '100', answers)
    return 'saved'
  }
  // Nobody hears what becomes of it once the session has ended.
  const over = new Promise<'unknown'>(end => sessionSignal().addEventListener('abort', () => end('unknown')))
  const triesAgain = () => tell(texts.failed, { cancel: words.CANCEL, again: words.TRY_AGAIN })
  let outcome: Outcome
  do outcome = await Promise.race([inTurn(send).catch(() => 'failed' as const), over])
  while (outcome === 'failed' && isLast() && (await Promise.race([triesAgain(), over])) === 'again')
  // Another choice has taken its place.
  if (!isLast()) return true
  chosen.delete(quoteNumber)
  if (outcome === 'changed' || outcome === 'unknown') void tell(texts[outcome], { ok: words.OK })
  return outcome === 'saved'
}

type Outcome = 'saved' | 'failed' | 'changed' | 'unknown'

/** A plan was chosen, or has to be chosen anew. False for a quote that has a price: it keeps that until there is another. */
export function saveProgress(
  { quoteNumber = '', percentageCompleted }: UserInfo,
  plan?: ChosenPlan,
): boolean {
  if (percentageCompleted === '100' || chosen.has(quoteNumber)) return false
  if (quoteNumber) inTurn(() => withdraw(quoteNumber, plan, () => false)).catch(() => {})
  return true
}

/**
 * Changes whom a quote insures. Its price is taken back before, else it would pass for the new one. Where the family of a
 * plan changes, that is the price of this plan alone. False when it can't be done: then nothing has changed.
 */
export async function withoutPrice<Result>(
  { quoteNumber, signal }: { signal: AbortSignal; quoteNumber: string },
  change: () => Promise<Result>,
  plan?: ChosenPlan,
): Promise<Result | false> {
  const uncover = maskFor({ signal })
  const goes = (planCode: unknown) => !plan || planCode === plan.productCode
  const result = await inTurn(async () => (await withdraw(quoteNumber, plan, goes)) && change()).finally(
    uncover,
  )
  return signal.aborted ? new Promise(() => {}) : result
}

/** Puts a quote back to the choice of a plan, unless it has a price that stays. That may be from another device. */
async function withdraw(
  quoteNumber: string,
  plan: ChosenPlan | undefined,
  goes: (planCode: unknown) => boolean,
): Promise<boolean> {
  const { ok, person, answers } = await fetchPerson(placeOf(quoteNumber), false)
  if (!ok) return false
  if (person?.percentageCompleted === '100' && !goes(answers?.planCode)) note(quoteNumber, '100', answers)
  else if (await post(quoteNumber, progressRequest(quoteNumber, plan))) note(quoteNumber, plan ? '50' : '25')
  else return false
  return true
}

/** What the services have of a quote by now, where it is still the one under way. */
function note(quoteNumber: string, percentageCompleted: string, answers?: SavedAnswers): void {
  const { QNIQUOTE } = records
  if (QNIQUOTE?.userInfo.quoteNumber !== quoteNumber) return
  QNIQUOTE.userInfo.percentageCompleted = percentageCompleted
  const { zoz_QuoteDetails: before } = records
  // What the services don't keep stays with its price.
  if (answers) records.zoz_QuoteDetails = isSameQuote(before, answers) ? { ...before, ...answers } : answers
  records.save('QNIQUOTE', 'zoz_QuoteDetails')
}

/** Says whether the services have taken it. */
async function post(quoteNumber: string, body: QuoteSaveRequest): Promise<boolean> {
  const { status, body: reply } = await callQuoteService<ReplyEnvelope>(
    undefined,
    configUrl.zoz.QNICOMMON_QUICKQUOTE_QUOTE_SAVE,
    {
      // The key may be another one than when the price was chosen.
      body: { ...body, quoteNumber: Qevsecureutil.makeDatahide(quoteNumber) },
      keepalive: true,
      timeout: 10_000,
    },
  )
  return isSuccess(status) && isHandled(reply) && resultOf(reply)?.resultCode !== noSuchQuote
}

/** The agent hears of it wherever she is by now, and goes on to. */
const tell = <Answer extends string>(text: string, buttons: { [answer in Answer]: string }) =>
  ask({ title: words.ALERT, cls: 'alert lasting', text, buttons })

const placeOf = (quoteNumber: string) => ({ signal: sessionSignal(), quoteNumber })
