import { beforeEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { takePlan } from './products/choice'
import { type QniQuote, type QuoteReq, records } from './records'
import { finishSaving, lastIsSaved, saveQuote } from './saveQuote'
import type { QuoteSaveRequest } from './serviceTypes'

/** The saves that have reached the service, each to be answered with an HTTP status and a text. */
const sent: { mode: string | null; answer: (status: number, text?: string) => Promise<unknown> }[] = []
const turn = () => new Promise(done => setTimeout(done))

const choose = (mode: string) => {
  Object.assign(records.QUOTEREQ ?? {}, { modeOfPayment: mode })
  saveQuote('ZOZ1')
  return turn()
}
const isTold = () => !!document.querySelector('dialog')

beforeEach(() => {
  vi.spyOn(Qevsecureutil.qevpkfe, 'ready', 'get').mockReturnValue(true)
  document.body.replaceChildren()
  sent.length = 0
  kept.set('securityInfo', 'token')
  records.QNIQUOTE = { userInfo: { quoteNumber: 'ZOZ1' } } as QniQuote
  records.QUOTEREQ = { productCode: '614', sumAssured: 700_000 } as QuoteReq
  http.send = ({ body }) =>
    new Promise(done => {
      const { modeOfPremiumPayment } = body as QuoteSaveRequest
      const answer = (status: number, text = '') => {
        done({ status, text })
        return turn()
      }
      sent.push({ mode: modeOfPremiumPayment, answer })
    })
})

test('one save waits for the one before, and only the last choice is sent after it', async () => {
  for (const mode of ['Yearly', 'Quarterly', 'Monthly']) await choose(mode)
  expect(sent.map(({ mode }) => mode)).toEqual(['Yearly'])
  await sent[0].answer(200)
  expect(sent.map(({ mode }) => mode)).toEqual(['Yearly', 'Monthly'])
  await sent[1].answer(200)
  await finishSaving()
  expect([sent.length, isTold()]).toEqual([2, false])
})

test.each([
  ['a reply without a text', [[200, '']], false],
  ['a failure, then a reply', [[0], [200, '{"status":"200"}']], false],
  ['a refusal in a reply, then a failure', [[200, '{"status":500}'], [503]], true],
] as const)('%s: the agent is told that the price was not saved: %s', async (_, answers, told) => {
  await choose('Yearly')
  const left = finishSaving()
  let isOver = false
  const over = lastIsSaved(new AbortController()).then(() => {
    isOver = true
  })
  for (const [at, [status, text]] of answers.entries()) {
    expect(isOver).toBe(false)
    await sent[at].answer(status, text)
    await turn()
  }
  await Promise.all([left, over])
  expect([sent.length, isTold()]).toEqual([answers.length, told])
})

test('a price that was lost is told although another quote has begun meanwhile', async () => {
  await choose('Yearly')
  await sent[0].answer(0)
  const left = finishSaving()
  saveQuote('ZOZ2')
  await sent[1].answer(0)
  await left
  expect([sent.length, isTold()]).toEqual([3, true])
  await sent[2].answer(200)
})

test('a look at another plan leaves a priced quote as it is, and its answers are there for its own plan', async () => {
  const look = async (productCode: string) => {
    takePlan(records.QNIQUOTE as QniQuote, { planType: 'Endowment', productName: 'A plan', productCode })
    await turn()
    await sent.at(-1)?.answer(200)
    return records.QNIQUOTE?.quoteDetailsFromId
  }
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
