/*
 * Checks how the records of a quote follow the answer of the services when a page takes the quote
 * up again. Before each test a priced quote is put into the records and `http.send` is replaced by
 * an answer built from `saved`. A test then changes what the services have, what the page has, or
 * both, calls `takeUp` and looks at the records.
 */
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
/**
 * Both are read when the answer is built, not when `http.send` is set, so a test can still change
 * them before it calls `takeUp`.
 */
let saved: Partial<QuoteDetails>
let percentageCompleted: string

/** A quote that was priced on this page for five lakh, and saved. */
beforeEach(() => {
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
  // The request is given just the quote's number, so the records have to be filled before this
  // line.
  const price = saveRequest('ZOZ1') as QuoteDetails
  // This is the last price known to the page. `takeUp` compares the answer with it to tell whether
  // the services have another one.
  records.zoz_QuoteDetails = savedAnswers(price, records.QUOTEREQ)
  saved = { ...price }
  percentageCompleted = '100'
  // `JSON.stringify` drops a member that is undefined, so the number of the quote is missing from
  // the answer, while the null name arrives as null. The plan's code arrives as 614 instead of
  // "614".
  http.send = async () => ({
    status: 200,
    text: JSON.stringify({
      // The number of the quote or a name may be missing, and that of its plan be no text.
      basicDetailsInquiry: {
        ...person,
        quoteNumber: undefined,
        lastName: null,
        profileId: null,
        age: '20',
        email: 'new@b.in',
        percentageCompleted,
      },
      zoz_QuoteDetails: { ...saved, planCode: Number(saved.planCode) },
    }),
  })
})

const screen = { signal: new AbortController().signal, quoteNumber: 'ZOZ1' }

test('the person is as the services know it now, in this session', async () => {
  // What was taken up last is kept by the module and outlives a test, so this holds only while no
  // earlier test has taken up this quote in the same session.
  expect(isTakenUp('ZOZ1')).toBe(false)
  await takeUp(screen)
  // The null last name leaves "Rao" in place, and the age follows from the date of birth, not from
  // the "20" in the answer.
  expect(records.QNIQUOTE?.userInfo).toMatchObject({
    quoteNumber: 'ZOZ1',
    lastName: 'Rao',
    age: calAge(person.dob),
    email: 'new@b.in',
    percentageCompleted: '100',
  })
  expect([isTakenUp('ZOZ1'), isTakenUp('ZOZ2')]).toEqual([true, false])
  // The services take a person without this one, and not with an empty one.
  expect(records.QNIQUOTE?.userInfo).not.toHaveProperty('profileId')
  // The number still matches after this, but the session in which the quote was taken up is over.
  endWaiting()
  expect(isTakenUp('ZOZ1')).toBe(false)
})

const typed = { sumAssured: '700000' }
// Each row gives a title, what the services have changed, what this page has changed, and what the
// answers must hold afterwards. Something typed here keeps its own plan: with plan 562 saved
// elsewhere, `takeSaved` returns before it replaces the answers. In the last row the page's 700000
// is no longer the saved 500000, so the 2500000 doesn't overwrite it.
test.each<[string, Partial<QuoteDetails>, Partial<QuoteReq>, Partial<QuoteReq>]>([
  ['the same price', {}, {}, { sumAssured: '500000', policyTerm: '20' }],
  [
    'another price',
    { sumAssured: '2500000', policyTerm: '25' },
    { quoteTypeValidation: 'Coverage', recommended: [400_000, 600_000] },
    {
      sumAssured: '2500000',
      policyTerm: '25',
      minSumAssured: '100000',
      noOfLives: 'Single Life',
      quoteTypeValidation: undefined,
      recommended: undefined,
    },
  ],
  ['the price of another plan', { planCode: '562' }, {}, { productCode: '562', premiumPayingTerm: '0' }],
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
  expect(records.QUOTEREQ).toMatchObject(expected)
  // The saved price is replaced before `takeSaved` can return early, so it follows the services
  // even in rows where the answers stay.
  expect(records.zoz_QuoteDetails).toMatchObject(change)
})

test.each([
  ['624', { defermentPeriod: '10', annuityType: 'deffered' }],
  ['533', { noOfLives: 'Multi Life' }],
])(
  'what the services don’t keep of plan %s is asked again once it has another price',
  async (productCode, unsaved) => {
    // The price saved before each test is that of plan 614, so answers, price and saved details
    // are made again in this order for the plan at hand.
    Object.assign(records.QUOTEREQ as QuoteReq, { productCode, ...unsaved })
    const price = saveRequest('ZOZ1') as QuoteDetails
    records.zoz_QuoteDetails = savedAnswers(price, records.QUOTEREQ as QuoteReq)
    saved = { ...price, sumAssured: '2500000' }
    await takeUp(screen)
    // For plan 624 the pattern is "defermentPeriod|annuityType", so a single key left over with
    // either name fails the test.
    expect(Object.keys(records.QUOTEREQ ?? {})).not.toEqual(
      expect.arrayContaining([expect.stringMatching(Object.keys(unsaved).join('|'))]),
    )
    expect(records.QUOTEREQ).toMatchObject({ productCode })
    // This is set only after the early returns of `takeSaved`, which shows that the answers were
    // really begun again.
    expect(records.QNIQUOTE?.quoteDetailsFromId).toBe(true)
  },
)

test('what was chosen from a comparison goes when the quote has another price, and the comparison stays', async () => {
  const { QNIQUOTE, QUOTEREQ } = records
  Object.assign(QNIQUOTE as QniQuote, { quoteActivity: 'compareQuote' })
  const compareProductList = [{ productCode: '614' }]
  Object.assign(QUOTEREQ as QuoteReq, { compareProductList, gridCQIndex: 0 })
  // The services may have another name for the way to pay.
  saved = { ...saved, modeOfPremiumPayment: 'Annual' }
  await takeUp(screen)
  expect(records.QUOTEREQ).toMatchObject({ productCode: '614', gridCQIndex: 0 })
  // Now the amount differs, too: 2600 in place of 30000. The choice is cleared, but by assigning
  // two members of the same answers, so the list of compared plans survives.
  saved = { ...saved, modeOfPremiumPayment: 'Monthly', premiumAmount: 2600 }
  await takeUp(screen)
  expect(records.QUOTEREQ).toMatchObject({ productCode: '', gridCQIndex: undefined, compareProductList })
})

test('answers that have had no price here yet stay, whatever the services have', async () => {
  // Without an earlier price there is nothing that the answers could be equal to, so they count as
  // not saved and plan 562 doesn't replace them.
  records.zoz_QuoteDetails = undefined
  saved = { ...saved, planCode: '562' }
  await takeUp(screen)
  expect(records.QUOTEREQ?.productCode).toBe('614')
})
