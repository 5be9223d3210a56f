/*
 * Plays the services behind `http.send` to see what becomes of a chosen price when replies are
 * late, lost or refused. Reads are answered by themselves from `service` and `family`, while a
 * save waits in `sent` until the test answers it, so that the order of events is in the test's
 * hands. `choose` starts a save, `tap` presses a button of the dialog and `told` reads the dialogs
 * that are open. Ending the session before a test drops what the one before left waiting.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { lastIsSaved } from '#core/services/saves'
import { endSession, session } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { pricedFamily } from './insured'
import { takePlan } from './products/choice'
import { withoutPrice } from './progress'
import { type QniQuote, type QuoteReq, records } from './records'
import { saveQuote } from './saveQuote'
import type { FamilyMember, QuoteDetails, QuoteSaveRequest } from './serviceTypes'

/**
 * The records and the service's replies both start from this life, so a price holds for it unless
 * a test changes one side.
 */
const life = { dob: '1990-08-14', gender: '2' }
/** What the service keeps of the quote; nothing while nobody reaches it. */
let service: { percentageCompleted: string; dob?: string; answers?: Partial<QuoteDetails> } | undefined
let family: FamilyMember[]
const member = { profileId: 'PARTY2', relationship: 'S', hospitalCashBenefit: '2000' } as FamilyMember
/** The saves that have reached it, each to be answered with an HTTP status and a text. */
const sent: { mode: string | null; answer: (status: number, text?: string) => Promise<unknown> }[] = []
/**
 * A null in this list is a save without a way to pay, as when a price is taken back.
 */
const modes = () => sent.map(({ mode }) => mode)
const turn = () => new Promise(done => setTimeout(done))
const turns = async () => {
  for (let at = 0; at < 5; at++) await turn()
}

/** The prices in sight. They are told when the services haven't got what was chosen. */
const screen = Object.assign(document.createElement('div'), {
  className: 'pricescreen',
  quoteNumber: 'ZOZ1',
  showChosen: vi.fn(),
  follow: vi.fn(),
})

/** Chooses a way to pay. Gives whether the services have it in the end, once that is known. */
const choose = async (mode: string) => {
  Object.assign(records.QUOTEREQ ?? {}, { modeOfPayment: mode })
  // An object and not the promise, so that a test can look at a choice that is still open: isSaved
  // is then undefined.
  const result: { isSaved?: boolean } = {}
  screen.showChosen.mockClear()
  // saveQuote resolves however it ends, and calls showChosen where the price wasn't saved. A
  // choice that another has replaced ends without that call and so counts as saved here, too.
  saveQuote('ZOZ1').then(() => Object.assign(result, { isSaved: !screen.showChosen.mock.calls.length }))
  await turns()
  return result
}
const told = () => [...document.querySelectorAll('dialog .text')].map(({ textContent }) => textContent)
const tap = async (answer: string) => {
  document.querySelector<HTMLElement>(`dialog [value=${answer}]`)?.click()
  await turns()
}

beforeEach(() => {
  endSession()
  document.body.replaceChildren(screen)
  sent.length = 0
  service = { percentageCompleted: '25' }
  family = []
  kept.set('securityInfo', 'token')
  vi.spyOn(Qevsecureutil.qevpkfe, 'ready', 'get').mockReturnValue(true)
  records.QNIQUOTE = {
    userInfo: { ...life, firstName: 'Asha', lastName: 'Rao', quoteNumber: 'ZOZ1' },
  } as QniQuote
  records.QUOTEREQ = { productCode: '614', sumAssured: 700_000 } as QuoteReq
  records.zoz_QuoteDetails = undefined
  http.send = ({ method, body }) =>
    new Promise(done => {
      if (method === 'GET') {
        const { answers, ...person } = service ?? {}
        const basicDetailsInquiry = { ...life, ...person }
        const reply = { basicDetailsInquiry, zoz_QuoteDetails: answers, familyDetails: family }
        const answer = service ? { status: 200, text: JSON.stringify(reply) } : { status: 0, text: '' }
        return setTimeout(done, 0, answer)
      }
      const { modeOfPremiumPayment } = body as QuoteSaveRequest
      const answer = (status: number, text = '') => {
        done({ status, text })
        // Whoever awaits the answer goes on after the code under test has dealt with it, including
        // a further read.
        return turns()
      }
      sent.push({ mode: modeOfPremiumPayment, answer })
    })
})

test('one save waits for the one before, and only the last choice is sent after it', async () => {
  const choices = [await choose('Yearly'), await choose('Quarterly'), await choose('Monthly')]
  expect(modes()).toEqual(['Yearly'])
  // What became of an earlier choice is nobody's concern.
  await sent[0].answer(503)
  // Quarterly got its turn after Yearly, but was no longer the last choice by then, so send left
  // it out.
  expect(modes()).toEqual(['Yearly', 'Monthly'])
  expect(records.QNIQUOTE?.userInfo.percentageCompleted).toBe('25')
  choices.push(await choose('Half Yearly'))
  await sent[1].answer(200)
  expect([choices.map(({ isSaved }) => isSaved), told()]).toEqual([[true, true, true, undefined], []])
  // Should the last one fail, the quote has what the services have.
  service = { percentageCompleted: '100', answers: { modeOfPremiumPayment: 'Monthly' } }
  await sent[2].answer(503)
  await tap('cancel')
  expect(choices[3].isSaved).toBe(false)
  // After the 503 the quote is read again: it holds Monthly and not Half Yearly, so note writes
  // the service's own 100 and Monthly.
  expect(records.QNIQUOTE?.userInfo.percentageCompleted).toBe('100')
  expect(records.zoz_QuoteDetails?.modeOfPremiumPayment).toBe('Monthly')
})

const notSaved = 'The price that you chose last was not saved.'
const notKnown = expect.stringContaining('It is not known whether')
// Without an answer, or with a 504, the save may still have arrived, so the outcome is 'unknown'.
// A 503 or a refusal in the body of a 200 makes it 'failed', as the read afterwards succeeds and
// doesn't show the price.
test.each([
  ['no answer', 0, '', notKnown],
  ['a gateway that has waited too long', 504, '', notKnown],
  ['a service that is down', 503, '', notSaved],
  ['a refusal', 200, '{"status":500}', notSaved],
])(
  '%s: the agent is told at once, and nothing is sent again without a tap',
  async (_, status, text, says) => {
    const choice = await choose('Yearly')
    await sent[0].answer(status, text)
    expect(told()).toEqual([says])
    // The dialog is still open here: a save's turn ends with its outcome and doesn't wait for the
    // agent.
    expect(await lastIsSaved(session())).toBe(true)
    expect([sent.length, choice.isSaved]).toEqual([1, undefined])
    // By now she may be with the next customer.
    expect(document.querySelector('dialog h2')?.textContent).toBe('Asha Rao')
    await tap('again')
    await sent[1].answer(status, text)
    await tap('cancel')
    expect([modes(), choice.isSaved, told()]).toEqual([['Yearly', 'Yearly'], false, []])
    expect(records.zoz_QuoteDetails).toBeUndefined()
  },
)

test('a price whose reply was lost is saved', async () => {
  const choice = await choose('Yearly')
  service = {
    percentageCompleted: '100',
    answers: { planCode: '614', sumAssured: '', modeOfPremiumPayment: 'Yearly' },
  }
  // The read after the lost reply finds the same quote as the one requested, so it counts as saved
  // without a dialog.
  await sent[0].answer(0)
  expect([choice.isSaved, told()]).toEqual([true, []])

  // Nobody can tell: then no price is shown as chosen.
  const other = await choose('Monthly')
  service = undefined
  await sent[1].answer(0)
  expect(told()).toEqual([notKnown])
  // Nor does anybody know more when the next attempt isn't even sent.
  await tap('again')
  expect([sent.length, told()]).toEqual([2, [notKnown]])
  await tap('cancel')
  expect([other.isSaved, told()]).toEqual([false, []])
  // The first save had set 100. With nobody to ask, note falls back to 25.
  expect(records.QNIQUOTE?.userInfo.percentageCompleted).not.toBe('100')
})

test('the prices in sight follow one that had no answer, though another was saved meanwhile', async () => {
  // Time also runs on by itself, or the turns that choose and answer wait for would never come.
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true })
  screen.follow.mockClear()
  await choose('Yearly')
  const other = await choose('Monthly')
  await sent[0].answer(0)
  await sent[1].answer(200)
  expect([other.isSaved, told()]).toEqual([true, []])
  vi.advanceTimersByTime(60_000)
  // Yearly ended as 'unknown' and set four looks, at 3, 10, 30 and 60 seconds, although Monthly
  // had replaced it. Monthly was saved and adds none.
  expect(screen.follow).toHaveBeenCalledTimes(4)
  vi.useRealTimers()
})

const refused = async () => {
  const choice = await choose('Yearly')
  expect([sent.length, choice.isSaved]).toEqual([0, false])
  expect(told()).toEqual([expect.stringContaining('details were changed')])
  await tap('ok')
}

test('a price for another life or another family is not saved, also after the page was left and came back', async () => {
  service = { percentageCompleted: '25', dob: '1980-08-14' }
  await refused()
  // A page that is being left sends without waiting for the check. Once it is back, the check has
  // to count again, or the price for the other life would go out.
  dispatchEvent(new Event('pagehide'))
  dispatchEvent(new Event('pageshow'))
  await refused()

  // What isn't known is no difference.
  service = { percentageCompleted: '25', dob: '' }
  // The life agrees now, so this refusal comes from the family alone: the price has one member,
  // the service none.
  Object.assign(records.QUOTEREQ ?? {}, { pricedFamily: pricedFamily([member]) })
  await refused()
  family = [member]
  await choose('Yearly')
  expect(modes()).toEqual(['Yearly'])
})

test('whom a quote insures changes only once its price is taken back', async () => {
  await choose('Yearly')
  const change = vi.fn(async () => true)
  const screen = { signal: new AbortController().signal, quoteNumber: 'ZOZ1' }
  const changing = withoutPrice(screen, change)
  await sent[0].answer(200)
  // The taking back waits for Yearly's answer, and the change in turn for that of the taking back.
  // As that one fails, the change never runs.
  expect(modes()).toEqual(['Yearly', null])
  expect(change).not.toHaveBeenCalled()
  await sent[1].answer(503)
  expect([await changing, change.mock.calls.length]).toEqual([false, 0])

  // Another family takes back the price of its own plan alone.
  const plan = { planType: 'Health', productName: 'Family', productCode: '533' }
  service = { percentageCompleted: '100', answers: { planCode: '614', modeOfPremiumPayment: 'Yearly' } }
  // The service holds a price for 614 and the plan is 533, so there is nothing to take back: the
  // count stays at 2.
  expect([await withoutPrice(screen, change, plan), modes().length]).toEqual([true, 2])
  expect(records.QNIQUOTE?.userInfo.percentageCompleted).toBe('100')
  service.answers = { planCode: '533' }
  // Not awaited, since nobody answers this third save.
  void withoutPrice(screen, change, plan)
  await turns()
  expect(modes().length).toBe(3)
})

test('an exception in one save, and the end of a session, stop no later one', async () => {
  const { send } = http
  // Nothing goes out, so the outcome stays at the 'failed' that saveQuote starts with.
  http.send = async () => Promise.reject(new Error('Anything'))
  await choose('Yearly')
  expect(told()).toEqual(['The price that you chose last was not saved.'])
  await tap('cancel')

  http.send = send
  await choose('Quarterly')
  endSession({ signedOut: true })
  await turns()
  expect(told()).toEqual([expect.stringContaining('not known whether')])
  kept.set('securityInfo', 'token')
  expect(await lastIsSaved(session())).toBe(true)
  // Quarterly never gets its answer, yet the new session's save doesn't queue behind it.
  const choice = await choose('Monthly')
  await sent[1].answer(200)
  expect([modes(), choice.isSaved]).toEqual([['Quarterly', 'Monthly'], true])
})

test('who is out before she can try again still reads that the price was not saved, and nobody reads whose', async () => {
  const choice = await choose('Yearly')
  await sent[0].answer(503)
  endSession({ signedOut: true })
  await turns()
  // The end of the session settles the open question as a no. A second dialog then tells the same
  // with an OK button and a neutral title.
  expect([choice.isSaved, told()]).toEqual([false, ['The price that you chose last was not saved.']])
  expect(document.querySelector('dialog')?.textContent).not.toMatch(/Rao|Try Again/)
})

test('a page that is closed sends what still waits for something else', async () => {
  service = undefined
  await choose('Yearly')
  const { send } = http
  http.send = request => (request.method === 'GET' ? new Promise(() => {}) : send(request))
  await tap('cancel')
  await choose('Quarterly')
  // Quarterly hangs in its check and Monthly waits behind it. Leaving ends both waits: Quarterly
  // is skipped as replaced, and Monthly is sent.
  await choose('Monthly')
  expect(sent).toEqual([])
  dispatchEvent(new Event('pagehide'))
  // Promise turns alone, without a timer: a page that is closing may not live to see one.
  for (let at = 0; at < 50; at++) await Promise.resolve()
  expect(modes()).toEqual(['Monthly'])
})

const look = async (productCode: string) => {
  takePlan(records.QNIQUOTE as QniQuote, { planType: 'Endowment', productName: 'A plan', productCode })
  await turns()
  // A look may send nothing. The last save is then an older one, and answering it twice has no
  // effect.
  await sent.at(-1)?.answer(200)
  return records.QNIQUOTE?.quoteDetailsFromId
}

test('a look at another plan leaves a priced quote as it is, and its answers are there for its own plan', async () => {
  expect(await look('647')).toBe(false)
  // The services don't keep this one.
  Object.assign(records.QUOTEREQ ?? {}, { defermentPeriod: '5' })
  await choose('Yearly')
  await sent[1].answer(200)
  expect([await look('614'), await look('647')]).toEqual([false, true])
  // The null comes from the first look, before there was a price. The two looks after Yearly send
  // nothing.
  expect(sent.map(({ mode }) => mode)).toEqual([null, 'Yearly'])
  expect(records.zoz_QuoteDetails).toMatchObject({
    planCode: '647',
    modeOfPremiumPayment: 'Yearly',
    defermentPeriod: '5',
  })
})

test('a quote that was finished in another tab stays finished', async () => {
  service = { percentageCompleted: '100', answers: { planCode: '562', modeOfPremiumPayment: 'Yearly' } }
  await look('647')
  // The records here don't know of the 100 yet: it is read from the service first, and then keeps
  // the look from being saved.
  expect(sent).toEqual([])
  expect(records.QNIQUOTE?.userInfo.percentageCompleted).toBe('100')
  expect(records.zoz_QuoteDetails?.planCode).toBe('562')
})

test('a quote of which nobody knows whether it is finished stays as it is', async () => {
  service = undefined
  await look('647')
  // The read fails, and a save of mere progress could undo a finished quote, so none is sent.
  expect(sent).toEqual([])
})
