import { maskFor } from '#core/pages/mask'
import { isSuccess } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { resultOf } from '#core/services/results'
import { sessionSignal } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { ask } from '#framework/MessageBox'
import { isSameQuote, savedAnswers } from './answers'
import { fetchPerson, isAnotherLife, type Life } from './person'
import { callQuoteService, isHandled } from './quoteService'
import { type ChosenPlan, records, type UserInfo } from './records'
import { progressRequest, saveRequest } from './requests'
import type { QuoteDetails, QuoteSaveRequest, ReplyEnvelope } from './serviceTypes'

/**
 * Tells the services how far a quote is, while the agent goes on. What is chosen is sent at once: one save after another,
 * so that what was chosen first never arrives last, and of each quote just the last choice.
 *
 * A price is kept in `unsavedPrices` until the services have taken it, or have a newer one. It goes again after a minute,
 * when the agent leaves a quote, comes back to one or comes home, and before a sign-out. The agent is told of one that is
 * lost.
 */

const texts = locale.getConfigs({
  IN_En: {
    LOST: 'The price of the last quote was not saved. Please open the quote again, and choose the premium once more.',
    NEWER:
      'The price that was chosen here could not be saved in time. The quote has another one by now, which stays.',
  },
  IN_Hi: {
    LOST: 'पिछले कोटेशन का मूल्य सेव नहीं हुआ। कृपया कोटेशन फिर से खोलें और प्रीमियम दोबारा चुनें।',
    NEWER: 'यहाँ चुना गया मूल्य समय पर सेव नहीं हो सका। कोटेशन का अब दूसरा मूल्य है, और वही रहेगा।',
  },
})

/** A price that the services haven't taken yet. */
interface Unsaved {
  price: QuoteSaveRequest
  life: Life
  /** What they have had before, as far as this device knows. Anything else is newer. */
  before: QuoteDetails[]
}

/** By the numbers of their quotes. They outlive a reload and an expired session. */
const unsaved = () => (kept.getRecord('unsavedPrices') ?? {}) as Record<string, Unsaved | undefined>

function keep(quoteNumber: string, price: Unsaved | undefined): void {
  const all = { ...unsaved(), [quoteNumber]: price }
  if (Object.values(all).some(Boolean)) kept.setRecord('unsavedPrices', all)
  else kept.remove('unsavedPrices')
}

/** Whether a quote has a price that the services don't know. */
export const isUnsaved = (quoteNumber: string): boolean => !!unsaved()[quoteNumber]

/** A plan was chosen, or has to be chosen anew. False for a quote that has a price: it keeps that until there is another. */
export function saveProgress({ quoteNumber, percentageCompleted }: UserInfo, plan?: ChosenPlan): boolean {
  if (percentageCompleted === '100') return false
  if (quoteNumber) send(quoteNumber, () => sendProgress(quoteNumber, plan))
  return true
}

/** There is another life to insure. Done before that is saved, else the price would be taken for its own. */
export async function takeBackPrice(screen: { signal: AbortSignal; quoteNumber: string }): Promise<boolean> {
  const { quoteNumber } = screen
  const uncover = maskFor(screen)
  let isTakenBack = false
  keep(quoteNumber, undefined)
  taken.delete(quoteNumber)
  send(quoteNumber, async () => {
    isTakenBack = (await post(quoteNumber, progressRequest(quoteNumber))).isTaken
  })
  await underWay
  uncover()
  return isTakenBack
}

/** The agent has chosen a price: it is saved with all answers. */
export function saveQuote(quoteNumber: string): void {
  const { QNIQUOTE, QUOTEREQ, zoz_QuoteDetails: last } = records
  if (!quoteNumber || !QNIQUOTE || !QUOTEREQ) return
  const price = saveRequest(quoteNumber)
  const before = [...(unsaved()[quoteNumber]?.before ?? []), ...(last ? [last] : [])]
  const { dob, gender } = QNIQUOTE.userInfo
  keep(quoteNumber, { price, life: { dob, gender }, before })
  QNIQUOTE.userInfo.percentageCompleted = '100'
  records.zoz_QuoteDetails = savedAnswers(price, QUOTEREQ)
  records.save('QNIQUOTE', 'zoz_QuoteDetails')
  send(quoteNumber, () => sendPrice(quoteNumber))
}

/** Prices that the services haven't taken are sent again. Done when nothing is on its way any more. */
export async function finishSaving(): Promise<void> {
  for (const quoteNumber of Object.keys(unsaved()))
    if (!queue.has(quoteNumber)) send(quoteNumber, () => sendPrice(quoteNumber, true))
  await underWay
}

/** What is to be sent next, by the numbers of the quotes. */
const queue = new Map<string, () => Promise<void>>()
let underWay: Promise<void> | undefined

function send(quoteNumber: string, save: () => Promise<void>): void {
  queue.set(quoteNumber, save)
  sessionSignal().addEventListener('abort', forget)
  underWay ??= sendAll(sessionSignal())
}

/** No reply comes after the end of a session. */
function forget(): void {
  queue.clear()
  underWay = undefined
}

async function sendAll(session: AbortSignal): Promise<void> {
  for (const [quoteNumber, save] of queue) {
    queue.delete(quoteNumber)
    await save()
    if (session.aborted) return
  }
  underWay = undefined
}

/** A quote that has got its price in another tab, or on another device, isn't less than finished for a look at a plan. */
async function sendProgress(quoteNumber: string, plan?: ChosenPlan): Promise<void> {
  const { ok, person, answers } = await fetchPerson({ signal: sessionSignal(), quoteNumber }, false)
  if (!ok) return
  if (person?.percentageCompleted !== '100')
    return void (await post(quoteNumber, progressRequest(quoteNumber, plan)))
  const { QNIQUOTE } = records
  if (QNIQUOTE?.userInfo.quoteNumber !== quoteNumber) return
  QNIQUOTE.userInfo.percentageCompleted = '100'
  records.zoz_QuoteDetails = answers
  records.save('QNIQUOTE', 'zoz_QuoteDetails')
}

/**
 * Another device may have changed the life to be insured, for which the price doesn't hold. And where a price `hasWaited`,
 * the quote may have a newer one.
 */
async function sendPrice(quoteNumber: string, hasWaited = false): Promise<void> {
  const waiting = unsaved()[quoteNumber]
  if (!waiting) return
  const { price, life, before } = waiting
  const isLast = () => isSameQuote(unsaved()[quoteNumber]?.price, price)
  const end = (loss?: string) => {
    keep(quoteNumber, undefined)
    if (loss) tell(loss)
  }
  const endWell = () => {
    end()
    lookAgain(quoteNumber, waiting)
  }

  const { ok, person, answers } = await fetchPerson({ signal: sessionSignal(), quoteNumber }, false)
  if (!isLast()) return
  if (person && isAnotherLife(person, life)) return end(texts.LOST)
  if (hasWaited) {
    if (!ok) return tryLater()
    if (isSameQuote(answers, price)) return endWell()
    const isFirst = person?.percentageCompleted !== '100' || before.some(each => isSameQuote(each, answers))
    if (!isFirst) return end(texts.NEWER)
  }
  // What they have as a price is chosen is older, whoever has saved it.
  else if (answers) keep(quoteNumber, { ...waiting, before: [...before, answers] })

  const { isTaken, isRefused } = await post(quoteNumber, price)
  if (!isLast()) return
  if (isTaken) endWell()
  else if (isRefused && hasWaited) end(texts.LOST)
  else tryLater()
}

/** The last prices that the services have taken, by the numbers of their quotes. */
const taken = new Map<string, Unsaved>()

/**
 * Whoever chooses a plan on another device in the same moment finds the quote without a price still, and the progress
 * that is sent then undoes the price. So the services are asked once more after a while.
 */
function lookAgain(quoteNumber: string, price: Unsaved): void {
  const session = sessionSignal()
  const isLast = () => !session.aborted && taken.get(quoteNumber) === price && !isUnsaved(quoteNumber)
  taken.set(quoteNumber, price)
  setTimeout(async () => {
    if (!isLast()) return
    const { person } = await fetchPerson({ signal: session, quoteNumber }, false)
    if (!isLast() || !person || person.percentageCompleted === '100' || isAnotherLife(person, price.life))
      return
    keep(quoteNumber, price)
    finishSaving()
  }, pause)
}

async function post(quoteNumber: string, body: QuoteSaveRequest) {
  const { status, body: reply } = await callQuoteService<ReplyEnvelope>(
    undefined,
    configUrl.zoz.QNICOMMON_QUICKQUOTE_QUOTE_SAVE,
    // The key may be another one than when the price was chosen.
    { body: { ...body, quoteNumber: Qevsecureutil.makeDatahide(quoteNumber) } },
  )
  const isTaken = isSuccess(status) && isHandled(reply) && resultOf(reply)?.resultCode !== noSuchQuote
  return { isTaken, isRefused: !isTaken && status >= 200 && status < 500 }
}
const noSuchQuote = '3303'

/** How long a service that didn't answer is left alone. */
const pause = 60_000
let nextTry: ReturnType<typeof setTimeout> | undefined
function tryLater(): void {
  clearTimeout(nextTry)
  nextTry = setTimeout(finishSaving, pause)
}

/** Wherever the agent is by now, and goes on to. */
const tell = (text: string) =>
  void ask({ title: words.ALERT, text, buttons: { ok: words.OK }, leave: 'ok', cls: 'alert lasting' })

/** Whose prices this tab saves; nobody's without a session. */
const agent = () => kept.get('securityInfo') && kept.get('unfinishedWorkOf')

/** The device may have a copy of another tab's work by now: a tab that is closed hands its prices to those that stay. */
const otherTabs = new BroadcastChannel('unsavedPrices')
addEventListener('pagehide', () => {
  if (kept.get('unsavedPrices')) otherTabs.postMessage({ of: agent(), prices: unsaved() })
})
otherTabs.onmessage = ({ data: { of, prices } }) => {
  if (!of || of !== agent()) return
  for (const [quoteNumber, price] of Object.entries<Unsaved>(prices))
    if (!isUnsaved(quoteNumber)) keep(quoteNumber, price)
  finishSaving()
}

/** How long anybody waits for a save that is still on its way. */
const patience = 10_000

/** Done when the services have what was saved last: whoever asks for saved quotes before that gets an old answer. */
export async function lastIsSaved(screen?: { signal: AbortSignal }): Promise<void> {
  if (!underWay && !kept.get('unsavedPrices')) return
  const uncover = maskFor(screen, { reads: true })
  await Promise.race([finishSaving(), new Promise(late => setTimeout(late, patience))])
  uncover()
}

/**
 * The session is about to end, and nothing of a customer stays on the device after that. Gives what tells the agent of a
 * price that is lost, once that can be read.
 */
export async function saveLast(): Promise<() => void> {
  await lastIsSaved()
  return kept.get('unsavedPrices') ? () => tell(texts.LOST) : () => {}
}
