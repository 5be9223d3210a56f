import { inTurn, leaving } from '#core/services/saves'
import { sessionSignal } from '#core/session/endSession'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { ask } from '#framework/MessageBox'
import { isSameQuote, savedAnswers } from './answers'
import { isStillFor } from './insured'
import { fetchPerson } from './person'
import { note, post } from './progress'
import { records } from './records'
import { saveRequest } from './requests'

/**
 * A price is sent when it is chosen, while the agent goes on, and never later by itself: one that isn't taken is told at
 * once, and the agent can try again.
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
    const place = { signal: sessionSignal(), quoteNumber }
    const holds = await Promise.race([isStillFor(place, insured), leaving().then(() => true)])
    if (holds === false) return 'changed'
    if (!holds || !isLast()) return 'failed'
    if (!(await post(quoteNumber, price))) {
      // It may have been the reply that was lost.
      const { ok, person, answers } = await fetchPerson(place, false)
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
  // Nor does the price before hold for whoever is insured now.
  if (outcome === 'changed') note(quoteNumber, '25')
  if (outcome === 'changed' || outcome === 'unknown') void tell(texts[outcome], { ok: words.OK })
  return outcome === 'saved'
}

type Outcome = 'saved' | 'failed' | 'changed' | 'unknown'

/** The agent hears of it wherever she is by now, and goes on to. */
const tell = <Answer extends string>(text: string, buttons: { [answer in Answer]: string }) =>
  ask({ title: words.ALERT, cls: 'alert lasting', text, buttons })
