import { inTurn, leaving } from '#core/services/saves'
import { sessionSignal } from '#core/session/endSession'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { findType } from '#framework/find'
import { ask } from '#framework/MessageBox'
import { isSameQuote, type SavedAnswers, savedAnswers } from './answers'
import { isStillFor } from './insured'
import { fetchPerson } from './person'
import { note, post } from './progress'
import type { PriceScreen } from './quotepage/PriceScreen'
import { type QniQuote, type QuoteReq, records } from './records'
import { saveRequest } from './requests'

/**
 * A price is sent when it is chosen, while the agent goes on, and never later by itself: one that isn't taken is told at
 * once, and the agent can try again. What counts in the end is what the services have.
 */

const texts = locale.getConfigs({
  IN_En: {
    failed: 'The price that you chose last was not saved.',
    changed:
      'The customer’s details were changed meanwhile, so the price was not saved. Please open the quote again.',
    unknown:
      'It is not known whether the price that was chosen last was saved. The quote shows it once it is known.',
  },
  IN_Hi: {
    failed: 'आपने जो मूल्य अभी चुना, वह सहेजा नहीं गया।',
    changed: 'इस बीच ग्राहक का विवरण बदल गया, इसलिए मूल्य सहेजा नहीं गया। कृपया कोटेशन फिर से खोलें।',
    unknown: 'यह पता नहीं चला कि पिछला चुना हुआ मूल्य सहेजा गया या नहीं। पता चलते ही यह कोटेशन में दिखेगा।',
  },
})

/** A price as it was chosen. By the time it is saved, or isn't, the next customer may be on the screen. */
function chosenPrice(quoteNumber: string, { userInfo }: QniQuote, answers: QuoteReq) {
  const { dob, gender, firstName, lastName } = userInfo
  const request = saveRequest(quoteNumber)
  return {
    quoteNumber,
    request,
    answers: savedAnswers(request, answers),
    insured: { dob, gender, family: answers.pricedFamily },
    customer: `${firstName} ${lastName}`,
    /** The services take it for as long as this lasts, and nobody hears of it afterwards. */
    signal: sessionSignal(),
  }
}
type Price = ReturnType<typeof chosenPrice>
type Outcome = 'saved' | 'failed' | 'changed' | 'unknown'

/** Prices that are on their way, by the numbers of their quotes: of each the one that was chosen last. */
const chosen = new Map<string, Price>()
const isLast = (price: Price) => chosen.get(price.quoteNumber) === price

/** What a quote will have been saved with, unless the agent hears otherwise. */
export const onItsWay = (quoteNumber: string): SavedAnswers | undefined => chosen.get(quoteNumber)?.answers

/** The agent has chosen a price: it is saved with all answers. */
export async function saveQuote(quoteNumber: string): Promise<void> {
  const { QNIQUOTE, QUOTEREQ } = records
  if (!quoteNumber || !QNIQUOTE || !QUOTEREQ) return
  const price = chosenPrice(quoteNumber, QNIQUOTE, QUOTEREQ)
  chosen.set(quoteNumber, price)

  let outcome: Outcome = 'failed'
  do outcome = (await outcomeOf(price)) ?? outcome
  while (isLast(price) && (await wantsAgain(price, outcome)))

  // Another choice has taken its place.
  if (!isLast(price)) return
  chosen.delete(quoteNumber)
  if (outcome === 'saved') return
  // Nor does the price before hold for whoever is insured now.
  if (outcome === 'changed') note(quoteNumber, '25')
  if (outcome === 'changed' || price.signal.aborted) void tell(price, texts[outcome], { ok: words.OK })
  pricesInSight(quoteNumber)?.showChosen()
}

/** The agent may have gone on to other prices of the quote than those that she has chosen from. */
function pricesInSight(quoteNumber: string): PriceScreen | undefined {
  const screen = findType<PriceScreen>('pricescreen')
  return screen?.quoteNumber === quoteNumber ? screen : undefined
}

/** The services may take a price after nobody waits for their answer any more: the prices in sight follow them. */
export function lookAgain(quoteNumber: string): void {
  for (const wait of [3000, 10_000, 30_000, 60_000])
    setTimeout(() => void pricesInSight(quoteNumber)?.follow(), wait)
}

/** What becomes of a price; nothing when it wasn't sent. */
async function outcomeOf(price: Price): Promise<Outcome | undefined> {
  const outcome = await Promise.race([
    inTurn(() => send(price)).catch(() => undefined),
    over(price).then(() => 'unknown' as const),
  ])
  if (outcome === 'unknown') lookAgain(price.quoteNumber)
  return outcome
}

async function send(price: Price): Promise<Outcome | undefined> {
  const { quoteNumber, request, answers, insured } = price
  const holds = await Promise.race([isStillFor(price, insured), leaving().then(() => true)])
  if (holds === false) return 'changed'
  if (!holds || !isLast(price)) return undefined
  const isTaken = await post(quoteNumber, request)
  if (!isTaken) {
    // It may have been the reply that was lost.
    const { ok, person, answers: kept } = await fetchPerson(price, false)
    if (!isSameQuote(kept, request)) {
      note(quoteNumber, person?.percentageCompleted ?? '25', kept)
      return ok && isTaken === false ? 'failed' : 'unknown'
    }
  }
  note(quoteNumber, '100', answers)
  return 'saved'
}

async function wantsAgain(price: Price, outcome: Outcome): Promise<boolean> {
  if (outcome === 'saved' || outcome === 'changed' || price.signal.aborted) return false
  const answer = tell(price, texts[outcome], { cancel: words.CANCEL, again: words.TRY_AGAIN })
  return (await Promise.race([answer, over(price)])) === 'again'
}

const over = ({ signal }: Price) => new Promise(end => signal.addEventListener('abort', end))

/** The agent hears of it wherever she is by now, and goes on to. After the session, nobody else reads whose price it was. */
const tell = <Answer extends string>(
  { customer, signal }: Price,
  text: string,
  buttons: { [answer in Answer]: string },
) => ask({ title: signal.aborted ? words.ALERT : customer, cls: 'alert lasting', text, buttons })
