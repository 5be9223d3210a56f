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
import { fetchPerson } from './person'
import { callQuoteService, isHandled } from './quoteService'
import { type ChosenPlan, records, type UserInfo } from './records'
import { progressRequest, saveRequest } from './requests'
import type { QuoteDetails, QuoteSaveRequest, ReplyEnvelope } from './serviceTypes'

/**
 * Tells the services how far a quote is. The agent goes on meanwhile. One save waits for the one before: what was chosen
 * first must not arrive last. A price is kept until the services have taken it.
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
  /** What they have had before, as far as this device knows. Anything else is newer. */
  before: QuoteDetails[]
  isRefused?: boolean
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

/**
 * A plan was chosen, or has to be chosen anew. False for a quote that has a price: it keeps that until there is another
 * one, or another life to insure.
 */
export function saveProgress(person: UserInfo, plan?: ChosenPlan, isAnotherLife = false): boolean {
  const { quoteNumber = '', percentageCompleted } = person
  if (percentageCompleted === '100' && !isAnotherLife) return false
  if (quoteNumber) send({ quoteNumber, body: progressRequest(quoteNumber, plan), isAnotherLife })
  return true
}

/** The quote has a price: it is saved with all its answers. */
export function saveQuote(quoteNumber: string): void {
  const { QNIQUOTE, QUOTEREQ, zoz_QuoteDetails: last } = records
  if (!quoteNumber || !QNIQUOTE || !QUOTEREQ) return
  const price = saveRequest(quoteNumber)
  keep(quoteNumber, { price, before: [...(unsaved()[quoteNumber]?.before ?? []), ...(last ? [last] : [])] })
  QNIQUOTE.userInfo.percentageCompleted = '100'
  records.zoz_QuoteDetails = savedAnswers(price, QUOTEREQ)
  records.save('QNIQUOTE', 'zoz_QuoteDetails')
  send({ quoteNumber, body: price })
}

interface Save {
  quoteNumber: string
  body: QuoteSaveRequest
  isAnotherLife?: boolean
}

/** What is to be sent next. Of each quote, only the last choice is. */
const queue = new Map<string, Save>()
let underWay: Promise<void> | undefined

function send(save: Save): Promise<void> {
  queue.set(save.quoteNumber, save)
  sessionSignal().addEventListener('abort', forget)
  underWay ??= sendAll()
  return underWay
}

/** No reply comes after the end of a session. */
function forget(): void {
  queue.clear()
  underWay = undefined
  finishing = undefined
}

async function sendAll(): Promise<void> {
  for (const [quoteNumber, save] of queue) {
    queue.delete(quoteNumber)
    if (save.body.percentageCompleted === '100') await sendPrice(save)
    else if (save.isAnotherLife || !(await isFinished(quoteNumber))) await post(save)
  }
  underWay = undefined
}

async function post({ quoteNumber, body }: Save) {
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

async function sendPrice(save: Save): Promise<void> {
  const { isTaken, isRefused } = await post(save)
  if (!isTaken) tryLater()
  const last = unsaved()[save.quoteNumber]
  if (last && isLast(save.quoteNumber, save.body))
    keep(save.quoteNumber, isTaken ? undefined : { ...last, isRefused })
}

/** Another price may have been chosen while one was on its way. */
const isLast = (quoteNumber: string, price: QuoteSaveRequest): boolean =>
  isUnsaved(quoteNumber) && isSameQuote(unsaved()[quoteNumber]?.price, price)

/** How long a service that didn't answer is left alone. */
const pause = 60_000
let nextTry: ReturnType<typeof setTimeout> | undefined
function tryLater(): void {
  clearTimeout(nextTry)
  nextTry = setTimeout(finishSaving, pause)
}

/** A quote may have got its price in another tab, or on another device. It isn't less than finished for a look at a plan. */
async function isFinished(quoteNumber: string): Promise<boolean> {
  const { person, answers } = await fetchPerson({ signal: sessionSignal(), quoteNumber }, false)
  if (person?.percentageCompleted !== '100') return false
  const { QNIQUOTE } = records
  if (QNIQUOTE?.userInfo.quoteNumber === quoteNumber) {
    QNIQUOTE.userInfo.percentageCompleted = '100'
    records.zoz_QuoteDetails = answers
    records.save('QNIQUOTE', 'zoz_QuoteDetails')
  }
  return true
}

let finishing: Promise<void> | undefined

/** The agent has left a quote, or comes back: prices that the services haven't taken are sent again. */
export function finishSaving(): Promise<void> {
  finishing ??= finish()
  return finishing
}

async function finish(): Promise<void> {
  for (const quoteNumber of Object.keys(unsaved())) {
    await underWay
    const price = unsaved()[quoteNumber]
    if (price) await sendAgain(quoteNumber, price)
  }
  await underWay
  finishing = undefined
}

/** A price that waited isn't the last one for sure. Without an answer it waits on. */
async function sendAgain(quoteNumber: string, { price, before }: Unsaved): Promise<void> {
  const { ok, person, answers } = await fetchPerson({ signal: sessionSignal(), quoteNumber }, false)
  if (!ok) return tryLater()
  await underWay
  if (!isLast(quoteNumber, price)) return
  const hasArrived = isSameQuote(answers, price)
  const isNewer = person?.percentageCompleted === '100' && !before.some(each => isSameQuote(each, answers))
  if (hasArrived || isNewer) {
    keep(quoteNumber, undefined)
    if (!hasArrived) tell(texts.NEWER)
    return
  }
  await send({ quoteNumber, body: price })
  if (!isLast(quoteNumber, price) || !unsaved()[quoteNumber]?.isRefused) return
  keep(quoteNumber, undefined)
  tell(texts.LOST)
}

/** Wherever the agent is by now, and goes on to. */
const tell = (text: string) =>
  void ask({ title: words.ALERT, text, buttons: { ok: words.OK }, leave: 'ok', cls: 'alert lasting' })

/** How long anybody waits for a save that is still on its way. */
const patience = 10_000

/** Done when the services have what was saved last: whoever asks for saved quotes before that gets an old answer. */
export async function lastIsSaved(screen?: { signal: AbortSignal }): Promise<void> {
  if (!underWay && !finishing && !kept.get('unsavedPrices')) return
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
