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
import { fetchPerson, isAnotherLife, type Life } from './person'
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
    FAILED: 'The price that you chose last was not saved.',
    CHANGED:
      'The customer’s details were changed meanwhile, so the price was not saved. Please open the quote again.',
    UNKNOWN: 'It is not known whether the price that was chosen last was saved. Please open the quote again.',
  },
  IN_Hi: {
    FAILED: 'आपने जो मूल्य अभी चुना, वह सहेजा नहीं गया।',
    CHANGED: 'इस बीच ग्राहक का विवरण बदल गया, इसलिए मूल्य सहेजा नहीं गया। कृपया कोटेशन फिर से खोलें।',
    UNKNOWN: 'यह पता नहीं चला कि पिछला चुना हुआ मूल्य सहेजा गया या नहीं। कृपया कोटेशन फिर से खोलें।',
  },
})

/** Prices that are on their way, by the numbers of their quotes: of each the one that was chosen last. */
const chosen = new Map<string, QuoteSaveRequest>()

/** The agent has chosen a price: it is saved with all answers. False when the services haven't got it in the end. */
export async function saveQuote(quoteNumber: string): Promise<boolean> {
  const { QNIQUOTE, QUOTEREQ } = records
  if (!quoteNumber || !QNIQUOTE || !QUOTEREQ) return true
  const price = saveRequest(quoteNumber)
  const answers = savedAnswers(price, QUOTEREQ)
  const { dob, gender } = QNIQUOTE.userInfo
  const isLast = () => chosen.get(quoteNumber) === price
  const end = () => isLast() && chosen.delete(quoteNumber)
  chosen.set(quoteNumber, price)
  sessionOver().then(() => end() && tell(texts.UNKNOWN))

  const send = () => sendPrice(quoteNumber, price, { dob, gender })
  let outcome: Outcome
  do outcome = await inTurn(send).catch(() => 'failed' as const)
  while (outcome === 'failed' && isLast() && (await triesAgain()))
  // Another choice has taken its place.
  if (!end()) return true
  if (outcome === 'saved') note(quoteNumber, '100', answers)
  if (outcome === 'anotherLife') {
    // Nor is the one before a price for whoever is insured now.
    note(quoteNumber, '25', records.zoz_QuoteDetails)
    tell(texts.CHANGED)
  }
  return outcome === 'saved'
}

type Outcome = 'saved' | 'failed' | 'anotherLife'

/** Another device may have changed the life to be insured, for which the price doesn't hold. */
async function sendPrice(quoteNumber: string, price: QuoteSaveRequest, life: Life): Promise<Outcome> {
  const ask = () => fetchPerson({ signal: sessionSignal(), quoteNumber }, false)
  const known = await Promise.race([ask(), leaving()])
  if (known?.person && isAnotherLife(known.person, life)) return 'anotherLife'
  if (known?.ok === false || chosen.get(quoteNumber) !== price) return 'failed'
  if (await post(quoteNumber, price)) return 'saved'
  // It may have been the reply that was lost.
  return isSameQuote((await ask()).answers, price) ? 'saved' : 'failed'
}

/** A plan was chosen, or has to be chosen anew. False for a quote that has a price: it keeps that until there is another. */
export function saveProgress(
  { quoteNumber = '', percentageCompleted }: UserInfo,
  plan?: ChosenPlan,
): boolean {
  if (percentageCompleted === '100' || chosen.has(quoteNumber)) return false
  if (quoteNumber) inTurn(() => sendProgress(quoteNumber, plan)).catch(() => {})
  return true
}

/** A quote that has got its price in another tab, or on another device, isn't less than finished for a look at a plan. */
async function sendProgress(quoteNumber: string, plan?: ChosenPlan): Promise<void> {
  const { ok, person, answers } = await fetchPerson({ signal: sessionSignal(), quoteNumber }, false)
  if (person?.percentageCompleted === '100') note(quoteNumber, '100', answers)
  else if (ok) await post(quoteNumber, progressRequest(quoteNumber, plan))
}

/**
 * Changes whom a quote insures. Its price is taken back before, else it would pass for the new one. False when that
 * can't be done: then nothing has changed.
 */
export async function withoutPrice<Result>(
  { quoteNumber, signal }: { signal: AbortSignal; quoteNumber: string },
  change: () => Promise<Result>,
  plan?: ChosenPlan,
): Promise<Result | false> {
  chosen.delete(quoteNumber)
  const uncover = maskFor({ signal })
  const result = await inTurn(async () => {
    if (!(await post(quoteNumber, progressRequest(quoteNumber, plan)))) return false
    note(quoteNumber, plan ? '50' : '25')
    return change()
  }).finally(uncover)
  return signal.aborted ? new Promise(() => {}) : result
}

/** What the services have of a quote by now, where it is still the one under way. */
function note(quoteNumber: string, percentageCompleted: string, answers?: SavedAnswers): void {
  const { QNIQUOTE } = records
  if (QNIQUOTE?.userInfo.quoteNumber !== quoteNumber) return
  QNIQUOTE.userInfo.percentageCompleted = percentageCompleted
  records.zoz_QuoteDetails = answers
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
const noSuchQuote = '3303'

/** The agent hears of it wherever she is by now, and goes on to. */
const lasting = { title: words.ALERT, cls: 'alert lasting' }

const tell = (text: string) => void ask({ ...lasting, text, buttons: { ok: words.OK } })

const triesAgain = async (): Promise<boolean> =>
  'again' ===
  (await ask({
    ...lasting,
    text: texts.FAILED,
    buttons: { cancel: words.CANCEL, again: words.TRY_AGAIN },
  }))

const sessionOver = () => new Promise(over => sessionSignal().addEventListener('abort', over))
