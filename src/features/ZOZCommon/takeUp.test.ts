import { beforeEach, expect, test } from 'vitest'
import { calAge } from '#core/formats/dates'
import { endWaiting } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { savedAnswers } from './answers'
import { type QniQuote, type QuoteReq, records } from './records'
import { saveRequest } from './requests'
import type { QuoteDetails } from './serviceTypes'
import { isTakenUp, takeUp } from './takeUp'

const person = { firstName: 'Asha', lastName: 'Rao', gender: 2, dob: '1990-08-14', quoteNumber: 'ZOZ1' }
let saved: Partial<QuoteDetails>
let percentageCompleted: string

/** A quote that was priced on this page for five lakh, and saved. */
beforeEach(() => {
  kept.remove('unsavedPrices')
  kept.set('securityInfo', 'token')
  const userInfo = { ...person, gender: '2', age: 36, email: 'old@b.in', phonenumber: '98' }
  records.QNIQUOTE = { quoteActivity: 'quickQuote', userInfo } as QniQuote
  records.QUOTEREQ = {
    planType: 'Endowment',
    productName: 'Galdric',
    productCode: '614',
    policyTerm: '20',
    sumAssured: '500000',
    finalSumAssured: '500000',
    modeOfPayment: 'Yearly',
    totalPremium: 30_000,
    minSumAssured: '100000',
    noOfLives: 'Single Life',
  }
  const price = saveRequest('ZOZ1') as QuoteDetails
  records.zoz_QuoteDetails = savedAnswers(price, records.QUOTEREQ)
  saved = { ...price }
  percentageCompleted = '100'
  http.send = async () => ({
    status: 200,
    text: JSON.stringify({
      basicDetailsInquiry: { ...person, age: '20', email: 'new@b.in', percentageCompleted },
      zoz_QuoteDetails: saved,
    }),
  })
})

const screen = { signal: new AbortController().signal, quoteNumber: 'ZOZ1' }

test('the person is as the services know it now, in this session', async () => {
  expect(isTakenUp('ZOZ1')).toBe(false)
  await takeUp(screen)
  const age = calAge(person.dob)
  expect(records.QNIQUOTE?.userInfo).toMatchObject({ age, email: 'new@b.in', percentageCompleted: '100' })
  expect([isTakenUp('ZOZ1'), isTakenUp('ZOZ2')]).toEqual([true, false])
  endWaiting()
  expect(isTakenUp('ZOZ1')).toBe(false)
})

const typed = { sumAssured: '700000' }
test.each<[string, Partial<QuoteDetails>, Partial<QuoteReq>, Partial<QuoteReq> | undefined]>([
  ['the same price', {}, {}, { sumAssured: '500000', policyTerm: '20' }],
  [
    'another price',
    { sumAssured: '2500000', policyTerm: '25' },
    {},
    { sumAssured: '2500000', policyTerm: '25', minSumAssured: '100000', noOfLives: 'Single Life' },
  ],
  ['the price of another plan', { planCode: '562' }, {}, undefined],
  [
    'another price, and something typed here',
    { sumAssured: '2500000', policyTerm: '25' },
    { typed },
    { typed, policyTerm: '25' },
  ],
  ['the price of another plan, and something typed here', { planCode: '562' }, { typed }, { typed }],
  ['another price, and one asked for here', { sumAssured: '2500000' }, typed, typed],
])('a quote that has %s by now', async (_, change, here, expected) => {
  saved = { ...saved, ...change }
  Object.assign(records.QUOTEREQ as QuoteReq, here)
  await takeUp(screen)
  if (expected) expect(records.QUOTEREQ).toMatchObject(expected)
  else expect(records.QUOTEREQ).toBeUndefined()
  expect(records.zoz_QuoteDetails).toMatchObject(change)
})

test('a price that still waits to be saved is newer than what the services have', async () => {
  kept.setRecord('unsavedPrices', {
    ZOZ1: { price: saveRequest('ZOZ1'), life: { dob: person.dob, gender: '2' }, before: [] },
  })
  const answer = { status: 0, text: '' }
  const { send } = http
  http.send = request => (request.method === 'GET' ? send(request) : Promise.resolve(answer))
  saved = { modeOfPremiumPayment: null }
  percentageCompleted = '50'
  await takeUp(screen)
  expect(records.QUOTEREQ?.sumAssured).toBe('500000')
  expect(records.zoz_QuoteDetails?.modeOfPremiumPayment).toBe('Yearly')
})

test('answers that have had no price here yet stay, whatever the services have', async () => {
  records.zoz_QuoteDetails = undefined
  saved = { ...saved, planCode: '562' }
  await takeUp(screen)
  expect(records.QUOTEREQ?.productCode).toBe('614')
})
