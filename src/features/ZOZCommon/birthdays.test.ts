/*
 * Checks what happens when a quote is taken up again after the customer or a family member has
 * grown older: which ages go to the services, what is told, and which choices and prices stay. The
 * records and the clock are set before each test. Requests run into a replaced http.send, which
 * logs their bodies in sent and replies from answers, so a test fills answers first and reads sent
 * and the message box afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { savedAnswers } from './answers'
import { qnicomparequote } from './comparequote/CompareQuote'
import { comparequotedataitem } from './comparequote/CompareQuoteDataItem'
import { illustration } from './illustration/Illustration'
import type { QuoteScreen } from './QuoteScreen'
import { forms } from './quoteform/forms'
import { quoteformmultipleinsured } from './quoteform/QuoteFormMultipleInsured'
import { qniquote } from './quotepage/Quote'
import { viewvariation } from './quotepage/ViewVariation'
import { type QniQuote, type QuoteReq, records } from './records'
import { quoteRequest, saveRequest } from './requests'
import type { Coverage, FamilyMember, PaymentMode, QuoteDetails } from './serviceTypes'

/** The bodies that the services got, by the end of their address, and what they answer. */
let sent: [string, Record<string, unknown>][] = []
let answers: Record<string, object> = {}
const turn = () => new Promise(done => setTimeout(done))
/** What the box on the page says. It is closed. */
function told() {
  // The text is read after the click, from the element held here, and is undefined when there is
  // no box. The click matters beyond the text: a load that waits for the box goes on only then.
  const box = document.querySelector('dialog')
  box?.querySelector('button')?.click()
  return box?.textContent
}
const agesSent = () => sent.map(([, { age, quoteDetailsList }]) => quoteDetailsList ?? age)

const entry = (productCode: string, age = 40) => ({ productCode, planType: 'Endowment', age }) as never
const formOf = (productCode: string, productName: string, ageCalculation: Coverage['ageCalculation']) =>
  ({ planDetails: { productCode, productName }, ageCalculation }) as never

// Months count from zero, so the clock stands at 1 September 2027. Born on 14 February 1987, the
// customer is 40 by the last birthday and 41 by the nearest. Only Date is faked: the timers that
// turn waits for still run.
beforeEach(() => {
  // The customer was forty when the quote was answered. The nearest birthday has been the next one since August.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 8, 1) })
  document.body.replaceChildren()
  sent = []
  answers = {}
  kept.set('securityInfo', 'token')
  vi.spyOn(Qevsecureutil.qevpkfe, 'ready', 'get').mockReturnValue(true)
  vi.spyOn(router, 'replace').mockImplementation(() => {})
  vi.spyOn(router, 'redirectTo').mockImplementation(() => {})
  vi.spyOn(router, 'askFor').mockImplementation(() => {})
  http.send = async ({ address, body }) => {
    // Strips all up to the last slash that a letter follows: 'zoz/quoteSave' becomes 'quoteSave',
    // while a last part that starts with a digit stays with the word before it.
    const name = address.replace(/.*\/(?=[a-zA-Z])/, '')
    sent.push([name, body as Record<string, unknown>])
    // The first key that occurs in the address wins, in the order in which the keys were added.
    // Without one the reply is still HTTP 200, with nothing but a status in it.
    const answer = Object.entries(answers).find(([part]) => address.includes(part))?.[1]
    return { status: 200, text: JSON.stringify(answer ?? { status: '3409' }) }
  }
  const userInfo = { firstName: 'Asha', lastName: 'Rao', gender: '2', dob: '1987-02-14', age: 40 }
  records.QNIQUOTE = { quoteActivity: 'quickQuote', userInfo, age: 40 } as QniQuote
  records.QUOTEREQ = {
    planType: 'Endowment',
    productName: 'A Plan',
    productCode: '562',
    ageCalculation: 'Nearest Birthday',
    sumAssured: '500000',
    sumAssuredFirst: 500_000,
  }
})
afterEach(() => vi.useRealTimers())

async function open(screen: QuoteScreen) {
  document.body.append(screen)
  // Load is not awaited, because it may stand still at a message box until told closes it. The
  // nine turns give its requests time to settle.
  screen.load()
  for (let at = 0; at < 9; at++) await turn()
}

test.each([
  ['a price', qniquote, [41]],
  ['other sums', viewvariation, [41, 41, 41]],
])(
  '%s that is asked for again after a birthday is for the new age, and its limit is told',
  async (_, make, ages) => {
    await open(make())
    expect(agesSent()).toEqual(ages)
    expect(told()).toContain('41')
  },
)

test('who is a year older by the plan’s count alone has had no birthday', async () => {
  const form = forms.quoteinfoform()
  const coverage = { coverageType: 'Base', ageCalculation: 'Nearest Birthday' } as Coverage
  form.load({ coverageDetail: [coverage] })
  form.restoreAnswers()
  Object.assign(form, { rules: () => ({}) })
  form.generateQuote()
  await open(qniquote())
  // The form is answered on the same day on which the price page opens. So 41 is sent, but no
  // birthday lies between the two, and the message is about missing data and not about an age
  // limit.
  expect([...agesSent(), told()]).toEqual([41, expect.stringContaining('No data available')])
})

test('a comparison counts the birthdays of each plan, and says which one the customer is too old for', async () => {
  Object.assign(records.QUOTEREQ as QuoteReq, {
    compareProductList: [entry('562'), entry('663'), entry('622')],
    // They were chosen by these names. A comparison has one of its own for the first.
    quoteFormsDataVM: [
      formOf('562', 'Dormintal Gold', 'Nearest Birthday'),
      formOf('663', 'Norvessa', 'Last Birthday'),
    ],
    gridCQIndex: 0,
  })
  const rows = ['663', '622'].map(productCode => ({ productCode, totalPremium: 1 }))
  answers.quoteCompare = { quoteCompareIllustrationRS: rows }
  const screen = qnicomparequote()
  await open(screen)
  // 562 counts by the nearest birthday and gets 41, 663 by the last and stays at 40. 622 has no
  // form among the answers, so its entry keeps the age it had.
  expect(agesSent()).toEqual([[entry('562', 41), entry('663', 40), entry('622', 40)]])
  // The lookahead refuses 'Dormintal Gold', so this passes only with the name for comparisons.
  expect(told()).toMatch(/too old for: Dormintal(?! Gold)/)
  await turn()
  // What was chosen had another price.
  expect(screen.comparepolicygrid.gridIndex).toBeUndefined()
  expect(screen.quotefinal.disabled).toBe(true)
  expect(records.QUOTEREQ).toMatchObject({
    gridCQIndex: undefined,
    compareProductList: [{ age: 41 }, {}, {}],
  })
  // What the reply lacks is as it was asked for.
  expect(screen.comparepolicygrid.rows).toMatchObject([
    { productName: 'Norvessa', planType: 'Endowment', totalPremium: 1 },
    { productName: 'New Calviro' },
  ])
})

test('a plan that doesn’t say how it counts is compared by the last birthday, whatever plan was illustrated before', () => {
  const card = comparequotedataitem()
  card.updateRecord({ coverageDetail: [{ coverageType: 'Base' } as Coverage] })
  // The records still hold 'Nearest Birthday' from the plan before. Had the card taken that over,
  // the age would be 41.
  expect(card.entry(500_000).age).toBe(40)
  expect(card.saved(500_000).ageCalculation).toBe('Last Birthday')
})

test('a premium of last year is not illustrated', async () => {
  await open(illustration().set({ prevPage: 'comparequote' }))
  // The records hold an age of 40 and count by the nearest birthday, which makes it 41 by now. The
  // screen has to notice this before it asks a service for anything.
  expect(sent).toEqual([])
  expect(told()).toContain('choose again')
})

/** What a pension costs is its sum, and a price of its own. */
const pension = {
  productCode: '617',
  sumAssured: 306_841,
  finalSumAssured: '306841',
  monthlyPension: '900',
  paymentModeList: [{ mode: 'Monthly', minPremiumAmount: '1' }] as PaymentMode[],
}

// Each row gives what sets the saved quote apart, what has changed since, the monthly premium that
// the service answers now, and what is expected before a choice is made: the two prices in the
// message, and the premiums already saved. An empty list means that nothing has been saved yet.
test.each([
  [
    'has another price by now keeps the old one until the agent has read both and chosen',
    {},
    {},
    950,
    ['Before: ₹900Now: ₹950', []],
  ],
  [
    'pays the same pension for another sum keeps that one, too',
    pension,
    {},
    900,
    ['Before: ₹3,06,841Now: ₹2,86,767', []],
  ],
  [
    'began with a single premium keeps its price, too, though that buys another sum by now',
    { productCode: '362', singlePremium: '600000' },
    { sumAssured: '510000' },
    950,
    ['Before: ₹900Now: ₹950', []],
  ],
  ['the agent has changed gets its new price at once', {}, { sumAssured: '600000' }, 950, [undefined, [950]]],
  [
    'insures other lives by now, which the services don’t keep, gets it at once, too',
    {},
    { noOfLives: 'Multi Life' },
    950,
    [undefined, [950]],
  ],
] satisfies [string, Partial<QuoteReq>, Partial<QuoteReq>, number, unknown][])(
  'a saved quote that %s',
  async (_, saved, changed, totalPremium, expected) => {
    const userInfo = { ...records.QNIQUOTE?.userInfo, quoteNumber: 'ZOZ1', percentageCompleted: '100' }
    Object.assign(records.QNIQUOTE as QniQuote, { userInfo })
    const price = { finalSumAssured: '500000', modeOfPayment: 'Monthly', totalPremium: 900 }
    const before = Object.assign(records.QUOTEREQ as QuoteReq, price, { noOfLives: 'Single Life' }, saved)
    // The order matters: the saved details are made from the answers as they are now. The changes
    // go into the same records object only afterwards, so that the two can differ.
    records.zoz_QuoteDetails = savedAnswers(saveRequest('ZOZ1') as QuoteDetails, before)
    Object.assign(before, changed)
    const quickCalculationList = [
      { paymentFrequency: 'Yearly', totalPremium: 10_500 },
      { paymentFrequency: 'Monthly', totalPremium },
    ]
    answers['zoz/quote'] = { quickCalculationList, sumAssured: 286_767 }
    const screen = qniquote({ quoteNumber: 'ZOZ1', isAskedFor: true })
    await open(screen)
    const prices = () => sent.filter(([name]) => name === 'quoteSave').map(([, body]) => body.premiumAmount)
    // The match runs from 'Before' to the end of the new amount and leaves out the rest of the
    // box. Without a box it is undefined, as in the rows where the new price is saved at once.
    expect([told()?.match(/Before.*Now: [₹\d,]*/)?.[0], prices()]).toEqual(expected)
    // The agent has read it, and chooses.
    screen.querySelector<HTMLInputElement>('.paymentmode:last-child input')?.click()
    await vi.waitFor(() => expect(prices().at(-1)).toBe(totalPremium))
  },
)

const child = (firstName: string, dateOfBirth: string, age: number) =>
  ({
    firstName,
    dateOfBirth,
    age,
    relationship: 'S',
    profileId: firstName,
    hospitalCashBenefit: '1000',
  }) as FamilyMember

test('a visitor’s family, too, is priced as old as it is', () => {
  kept.remove('securityInfo')
  // Stored as 11, but born on 1 May 2015 and so 12 on the faked day, by the last birthday and the
  // nearest alike.
  const familyDetails = [child('Kiran', '2015-05-01', 11)]
  Object.assign(records.QUOTEREQ as QuoteReq, { productCode: '533', noOfLives: 'Multi Life', familyDetails })
  expect(quoteRequest('').familyDetailsqni).toMatchObject([{ firstName: 'Kiran', age: 12 }])
})

test('a family gets older: who has outgrown the plan is told, and the others are saved with their new age', async () => {
  Object.assign(records.QNIQUOTE?.userInfo ?? {}, { quoteNumber: 'ZOZ1' })
  const coverage = { coverageType: 'Base', insuredType: 'Child', maxEntryAge: '17' } as Coverage
  answers['familyDetails/inquiry'] = {
    familyDetails: [child('Aarav', '2009-05-01', 17), child('Kiran', '2015-05-01', 11)],
  }
  const openForm = async () => {
    const form = quoteformmultipleinsured()
    form.load({ coverageDetail: [coverage] })
    document.body.replaceChildren(form)
    for (let at = 0; at < 5; at++) await turn()
    return form
  }
  const form = await openForm()
  expect(told()).toContain('Aarav is 18 years old by now. Maximum Age Entry is 17')
  expect(form.quoteButton.disabled).toBe(true)

  answers['familyDetails/inquiry'] = { familyDetails: [child('Kiran', '2015-05-01', 11)] }
  answers.quoteSave = {}
  // The key for the inquiry was added earlier and keeps its place when it gets a new value, so it
  // is still tried before this one.
  answers['zoz/familyDetails/'] = { resultInfoList: [{ resultCode: '8008' }] }
  const other = await openForm()
  expect(other.quoteButton.disabled).toBe(false)
  sent = []
  other.policyterm.set({ rows: [{ value: '20', text: '20' }], value: '20' } as never)
  other.hospitalCashBenefit.set({ rows: [{ value: '1000', text: '1000' }], value: '1000' } as never)
  other.generateQuote()
  for (let at = 0; at < 9; at++) await turn()
  // The price for the younger family goes first.
  const saved = sent.map(([, body]) => body?.percentageCompleted ?? body?.age)
  // The first two bodies have neither a percentage nor an age at their top level. Then comes the
  // quote, saved at '50', and last Kiran, who was stored as 11 and is saved as 12.
  expect(saved).toEqual([undefined, undefined, '50', 12])
  expect(router.askFor).toHaveBeenLastCalledWith(expect.stringContaining('zoz/quote'))
})
