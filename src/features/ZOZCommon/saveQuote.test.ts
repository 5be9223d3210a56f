import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { takePlan } from './products/choice'
import { type QniQuote, type QuoteReq, records } from './records'
import { finishSaving, lastIsSaved, saveQuote } from './saveQuote'
import type { QuoteDetails, QuoteSaveRequest } from './serviceTypes'

const life = { dob: '1990-08-14', gender: '2' }
/** What the service keeps of the quote; nothing while nobody reaches it. */
let service: { percentageCompleted: string; dob?: string; answers?: Partial<QuoteDetails> } | undefined
/** The saves that have reached it, each to be answered with an HTTP status and a text. */
const sent: { mode: string | null; answer: (status: number, text?: string) => Promise<unknown> }[] = []
const turn = () => new Promise(done => setTimeout(done))
const turns = async () => {
  for (let at = 0; at < 5; at++) await turn()
}

const choose = (mode: string) => {
  Object.assign(records.QUOTEREQ ?? {}, { modeOfPayment: mode })
  saveQuote('ZOZ1')
  return turns()
}
const told = () => document.querySelector('dialog')?.textContent ?? ''

beforeEach(() => {
  document.body.replaceChildren()
  sent.length = 0
  service = { percentageCompleted: '25' }
  kept.remove('unsavedPrices')
  kept.set('securityInfo', 'token')
  vi.spyOn(Qevsecureutil.qevpkfe, 'ready', 'get').mockReturnValue(true)
  records.QNIQUOTE = { userInfo: { ...life, quoteNumber: 'ZOZ1' } } as QniQuote
  records.QUOTEREQ = { productCode: '614', sumAssured: 700_000 } as QuoteReq
  records.zoz_QuoteDetails = undefined
  http.send = ({ method, body }) =>
    new Promise(done => {
      if (method === 'GET') {
        const { answers, ...person } = service ?? {}
        const reply = { basicDetailsInquiry: { ...life, ...person }, zoz_QuoteDetails: answers }
        const answer = service ? { status: 200, text: JSON.stringify(reply) } : { status: 0, text: '' }
        return setTimeout(done, 0, answer)
      }
      const { modeOfPremiumPayment } = body as QuoteSaveRequest
      const answer = (status: number, text = '') => {
        done({ status, text })
        return turns()
      }
      sent.push({ mode: modeOfPremiumPayment, answer })
    })
})

afterEach(() => void vi.useRealTimers())

test('one save waits for the one before, and only the last choice is sent after it', async () => {
  for (const mode of ['Yearly', 'Quarterly', 'Monthly']) await choose(mode)
  expect(sent.map(({ mode }) => mode)).toEqual(['Yearly'])
  await sent[0].answer(200)
  expect(sent.map(({ mode }) => mode)).toEqual(['Yearly', 'Monthly'])
  await sent[1].answer(200)
  await finishSaving()
  expect([sent.length, told(), kept.get('unsavedPrices')]).toEqual([2, '', ''])
})

test.each([
  ['a reply without a text', [[200, '']], '', false],
  ['a failure, then a reply', [[0], [200, '{"status":"200"}']], '', false],
  ['a service that is down', [[503], [0]], '', true],
  ['two refusals', [[200, '{"status":500}'], [400]], 'was not saved', false],
] as const)('%s: a price is saved, or waits, or the agent is told', async (_, answers, message, waits) => {
  await choose('Yearly')
  const left = finishSaving()
  let isOver = false
  const over = lastIsSaved(new AbortController()).then(() => {
    isOver = true
  })
  for (const [at, [status, text]] of answers.entries()) {
    expect(isOver).toBe(false)
    await sent[at].answer(status, text)
  }
  await Promise.all([left, over])
  expect(sent).toHaveLength(answers.length)
  expect(told()).toContain(message)
  expect(!!told()).toBe(!!message)
  expect(!!kept.get('unsavedPrices')).toBe(waits)
})

test.each([
  ['the same price, whose reply was lost', { percentageCompleted: '100' }, 'Yearly', ''],
  ['a newer price from another device', { percentageCompleted: '100' }, 'Monthly', 'has another one by now'],
  ['another life', { percentageCompleted: '25', dob: '1980-08-14' }, undefined, 'was not saved'],
])('a price that has waited leaves %s as it is', async (_, quote, modeOfPremiumPayment, message) => {
  await choose('Yearly')
  await sent[0].answer(0)
  service = {
    ...quote,
    answers: modeOfPremiumPayment ? { ...records.zoz_QuoteDetails, modeOfPremiumPayment } : undefined,
  }
  await finishSaving()
  expect([sent.length, kept.get('unsavedPrices')]).toEqual([1, ''])
  expect(told()).toContain(message)
  expect(!!told()).toBe(!!message)
})

test('a price that was chosen after one from another device is the newer one, also when it has waited', async () => {
  service = { percentageCompleted: '100', answers: { planCode: '562', modeOfPremiumPayment: 'Monthly' } }
  await choose('Yearly')
  await sent[0].answer(0)
  const left = finishSaving()
  await turns()
  await sent[1].answer(200)
  await left
  expect([sent[1].mode, told(), kept.get('unsavedPrices')]).toEqual(['Yearly', '', ''])
})

test('a price that was chosen while an earlier one waited is the last to be sent', async () => {
  await choose('Yearly')
  await sent[0].answer(0)
  const left = finishSaving()
  await Promise.resolve()
  await choose('Monthly')
  await sent[1].answer(200)
  await left
  expect(sent.map(({ mode }) => mode)).toEqual(['Yearly', 'Monthly'])
})

test.each([
  ['saved again where the progress of another device has undone it', { percentageCompleted: '50' }, 2],
  ['left alone where the quote has a newer one', { percentageCompleted: '100' }, 1],
  ['left alone where there is another life', { percentageCompleted: '25', dob: '1980-08-14' }, 1],
])('a minute after it was saved, a price is %s', async (_, quote, times) => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  await choose('Yearly')
  await sent[0].answer(200)
  service = quote
  await vi.advanceTimersByTimeAsync(60_000)
  await turns()
  await sent.at(-1)?.answer(200)
  expect([sent.length, sent.at(-1)?.mode]).toEqual([times, 'Yearly'])
  expect([told(), kept.get('unsavedPrices')]).toEqual(['', ''])
})

test('a price waits for its service, whatever quote has begun meanwhile', async () => {
  await choose('Yearly')
  service = undefined
  await sent[0].answer(0)
  await finishSaving()
  expect(sent).toHaveLength(1)
  service = { percentageCompleted: '50' }
  records.clear('QNIQUOTE', 'QUOTEREQ', 'zoz_QuoteDetails')
  const left = finishSaving()
  await turns()
  await sent[1].answer(200)
  await left
  expect([sent[1].mode, told(), kept.get('unsavedPrices')]).toEqual(['Yearly', '', ''])
})

const look = async (productCode: string) => {
  takePlan(records.QNIQUOTE as QniQuote, { planType: 'Endowment', productName: 'A plan', productCode })
  await turns()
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
  expect(sent).toEqual([])
  expect(records.QNIQUOTE?.userInfo.percentageCompleted).toBe('100')
  expect(records.zoz_QuoteDetails?.planCode).toBe('562')
})

test('a quote of which nobody knows whether it is finished stays as it is', async () => {
  service = undefined
  await look('647')
  expect(sent).toEqual([])
})
