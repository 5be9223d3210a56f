import { maskFor } from '#core/pages/mask'
import { isSuccess } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { sessionSignal } from '#core/session/endSession'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { ask } from '#framework/MessageBox'
import { savedAnswers } from './answers'
import { callQuoteService, isHandled } from './quoteService'
import { type ChosenPlan, records, type UserInfo } from './records'
import { progressRequest, saveRequest } from './requests'
import type { QuoteSaveRequest, ReplyEnvelope } from './serviceTypes'

/**
 * Tells the services how far a quote is. The agent goes on meanwhile. One save waits for the one before: what was chosen
 * first must not arrive last.
 */

const notSaved = locale.getConfigs({
  IN_En:
    'The price of the last quote was not saved. Please open the quote again, and choose the premium once more.',
  IN_Hi: 'पिछले कोटेशन का मूल्य सेव नहीं हुआ। कृपया कोटेशन फिर से खोलें और प्रीमियम दोबारा चुनें।',
})

interface Save {
  quoteNumber: string
  body: QuoteSaveRequest
  isTaken?: boolean
}
let last: Save | undefined
let underWay: Promise<void> | undefined

const isLastOf = (quoteNumber: string): boolean => last?.quoteNumber === quoteNumber

/**
 * A plan was chosen, or has to be chosen anew. False for a quote that has a price: it keeps that until there is another
 * one.
 */
export function saveProgress(person: UserInfo, plan?: ChosenPlan): boolean {
  const { quoteNumber = '', percentageCompleted } = person
  if (percentageCompleted === '100') return false
  if (!quoteNumber) return true
  save(quoteNumber, progressRequest(quoteNumber, plan))
  return true
}

/** The quote has a price: it is saved with all its answers. */
export function saveQuote(quoteNumber: string): void {
  const { QNIQUOTE, QUOTEREQ } = records
  if (!quoteNumber || !QNIQUOTE || !QUOTEREQ) return
  const request = saveRequest(quoteNumber)
  QNIQUOTE.userInfo.percentageCompleted = '100'
  records.zoz_QuoteDetails = savedAnswers(request, QUOTEREQ)
  records.save('QNIQUOTE', 'zoz_QuoteDetails')
  save(quoteNumber, request)
}

/** Says whether the services have taken it, or somebody else sees to this quote now. */
async function save(quoteNumber: string, body: QuoteSaveRequest): Promise<boolean> {
  const next: Save = { quoteNumber, body }
  last = next
  sessionSignal().addEventListener('abort', forget)
  const sending = send(next, underWay)
  underWay = sending
  await sending
  if (underWay === sending) underWay = undefined
  return next.isTaken || (last !== next && (!last || isLastOf(quoteNumber)))
}

async function send(save: Save, before?: Promise<void>): Promise<void> {
  if (before) await before
  const isOutdated = last !== save && isLastOf(save.quoteNumber)
  if (isOutdated) return
  const address = configUrl.zoz.QNICOMMON_QUICKQUOTE_QUOTE_SAVE
  const { status, body } = await callQuoteService<ReplyEnvelope>(undefined, address, { body: save.body })
  save.isTaken = isSuccess(status) && isHandled(body)
}

/** How long saved quotes wait for one that is still on its way. */
const patience = 10_000

/** Done when the services have what was saved last: whoever asks for saved quotes before that gets an old answer. */
export async function lastIsSaved(screen: { signal: AbortSignal }): Promise<void> {
  if (!underWay) return
  const uncover = maskFor(screen, { reads: true })
  const tooLate = new Promise<true>(late => setTimeout(late, patience, true))
  // One that fails is followed by another try.
  while (underWay) if (await Promise.race([underWay, tooLate])) break
  uncover()
}

/** No reply comes after the end of a session. */
function forget(): void {
  last = undefined
  underWay = undefined
}

/** The agent has left the quote. A price that the services didn't take is sent again, and told if that fails too. */
export async function finishSaving(): Promise<void> {
  const left = last
  last = undefined
  if (underWay) await underWay
  if (!left || left.isTaken || left.body.percentageCompleted !== '100') return
  if (await save(left.quoteNumber, left.body)) return
  if (isLastOf(left.quoteNumber)) last = undefined
  // Wherever the agent is by now, and goes on to.
  ask({ title: words.ALERT, text: notSaved, buttons: { ok: words.OK }, leave: 'ok', cls: 'alert lasting' })
}
