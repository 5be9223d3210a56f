/*
 * Checks how prices are requested, marked, varied and handed on, from the request builders up to
 * whole screens on a page. The tests share state through records, kept and currentApp, which the
 * setup fills before each of them. A test then changes single answers with Object.assign and,
 * where a service is involved, puts its own function in place of http.send. Screens load without a
 * promise to wait for in places, so those tests poll for the result.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { calAge } from '#core/formats/dates'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { illustration } from '../illustration/Illustration'
import { illustrationTabs } from '../illustration/illustrationTabs'
import { planOf } from '../plans'
import { records } from '../records'
import {
  illustrationRequest,
  planDetails,
  quoteRequest,
  variationRequest,
  variedPlanDetails,
} from '../requests'
import { saveQuote } from '../saveQuote'
import { buyPolicy } from './buyPolicy'
import { qniquote } from './Quote'
import { changedBy, changeOf, soldSum, sumBounds, within } from './variedSums'
import { waysOn } from './waysOn'

// Both records are replaced whole, so answers that one test adds are gone before the next.
beforeEach(() => {
  vi.spyOn(Qevsecureutil.qevpkfe, 'ready', 'get').mockReturnValue(true)
  currentApp.name = 'Varnel'
  // A value here stands for somebody who has signed in; the table of ways removes it for the other
  // case.
  kept.set('securityInfo', 'token')
  const userInfo = {
    firstName: 'Asha',
    lastName: 'Rao',
    gender: '2',
    dob: '1990-08-14',
    age: 35,
    email: 'a@b.in',
  }
  records.QNIQUOTE = {
    quoteActivity: 'quickQuote',
    userInfo,
    age: 35,
    isProductFirst: 'No',
    isSameProduct: '',
    modeOfPayment: '',
    quoteDetailsFromId: false,
  }
  // The tests with percentages count from this sum unless they name another: 25 per cent more is
  // 125,000.
  records.QUOTEREQ = { planType: 'Pension', productName: 'A Plan', productCode: '624', sumAssured: 100_000 }
})

test.each([
  // By application, and whether somebody has signed in.
  [
    'Varnel',
    true,
    { 614: 'exit now', 562: 'illustration hint', 517: 'exit now', 567: 'illustration hint exit' },
  ],
  [
    'Pelvo',
    true,
    { 614: 'exit now', 562: 'illustration exit now', 517: 'exit now', 567: 'illustration exit now' },
  ],
  ['Varnel', false, { 614: 'exit now', 562: 'illustration exit now', 517: 'exit now' }],
  ['ZOZ', false, { 614: '', 562: 'illustration hint', 517: 'exit', 567: 'illustration hint exit' }],
  ['Morrant', true, { 614: 'buy', 562: 'illustration hint', 517: 'exit', 567: 'illustration hint exit' }],
])('where prices lead in %s, signed in: %s', (name, isSignedIn, expected) => {
  currentApp.name = name
  if (!isSignedIn) kept.remove('securityInfo')
  // Names the open ways in the order of the object below, so exit together with exitAtOnce reads
  // "exit now", and no open way gives an empty text.
  const told = (plan: string) => {
    const { illustration, hint, buy, exit, exitAtOnce } = waysOn(planOf(plan))
    const ways = { illustration, hint, buy, exit, now: exitAtOnce }
    return Object.entries(ways).flatMap(([way, open]) => (open ? way : []))
  }
  // Only plans that the row lists are looked up, so a row without 567 makes no statement about
  // that plan.
  const found = Object.keys(expected).map(plan => [plan, told(plan).join(' ')])
  expect(Object.fromEntries(found)).toEqual(expected)
})

test('sums change by whole per cent, and stay within the bounds of the plan or of the way to pay', () => {
  // The comparison is exact, so a floating-point remainder in 55 less 7 per cent would fail
  // against 51.15.
  expect([changedBy(55, -7), changedBy(1_002_500, 10)]).toEqual([51.15, 1_102_750])
  Object.assign(records.QUOTEREQ ?? {}, {
    minSumAssured: '75000',
    maxSumAssured: '110000',
    isQuotePF: 'Monthly',
    paymentModeList: [{ mode: 'Monthly', minSumAssured: '90000', maxSumAssured: null }],
  })
  // 125,000 is cut to the plan's maximum of 110,000, which is 10 per cent more than the first sum.
  expect(changeOf(within(sumBounds(), changedBy(100_000, 25)), 100_000)).toBe(10)
  // 50,000 is raised to the plan's 75,000, hence -25. The monthly minimum of 90,000 would have
  // given -10.
  expect(changeOf(within(sumBounds(), changedBy(100_000, -50)), 100_000)).toBe(-25)
  // For this product the bounds come from the monthly entry instead, and its null maximum means no
  // upper limit.
  Object.assign(records.QUOTEREQ ?? {}, { productCode: '617' })
  expect(sumBounds()).toEqual([90_000, Number.POSITIVE_INFINITY])
})

test('other sums are priced as the plan sells them, and none by what the first one followed from', () => {
  Object.assign(records.QUOTEREQ ?? {}, {
    minSumAssured: '100000',
    maxSumAssured: '149999',
    multiplicationSumValue: '5000',
    monthlyPension: '5000',
    typeOfSelection: 'monthlypension',
    isChecked: true,
  })
  // Sums land on steps of 5,000: 112,500 becomes 115,000 and 137,500 becomes 140,000. Beyond the
  // bounds, 62,500 rises to 100,000, while 187,500 ends at 145,000, the last whole step below
  // 149,999.
  expect([-10, 10, -50, 50].map(percent => soldSum(changedBy(125_000, percent)))).toEqual([
    115_000, 140_000, 100_000, 145_000,
  ])
  expect(variationRequest('', 115_000)).toMatchObject({
    sumAssured: 115_000,
    monthlyPension: '5000',
    riderEnable: 'YES',
  })
  // The third argument marks a price the agent asked for, as the Apply button does. The pension
  // must then be absent as a key, since even an undefined one would be listed in others.
  const { sumAssured, typeOfSelection, ...others } = variationRequest('', 140_000, true)
  expect([sumAssured, typeOfSelection]).toEqual([140_000, 'monthlypension'])
  expect(Object.keys(others)).not.toContain('monthlyPension')
})

test('a joint annuity is priced with its second life, whatever form is on the page', () => {
  const second = { name: 'Ravi', age: 40, relationship: 'H' }
  // The annuity type decides here: the stored Single Life is contradicted by the request.
  Object.assign(records.QUOTEREQ ?? {}, {
    typeOfAnnuity: '9',
    noOfLives: 'Single Life',
    jointAnnuitantDetails: { ...second, seconddob: '1985-01-01' },
  })
  // The expected age is worked out from the birth date at run time, so the stored 40 does not
  // count and the test holds in later years.
  expect(quoteRequest('')).toMatchObject({
    noOfLives: 'Joint Life',
    // Who is older by now is priced so.
    jointAnnuitantDetails: { ...second, age: calAge('1985-01-01') },
    quoteNumber: '',
  })
})

test('a price that doesn’t say for how many lives it is was for those that were asked for', async () => {
  // The reply below names no lives and the stored answer says Single Life, so Joint Life on the
  // screen can only stem from the request.
  Object.assign(records.QUOTEREQ ?? {}, { typeOfAnnuity: '9', noOfLives: 'Single Life' })
  const quickCalculationList = [{ paymentFrequency: 'Yearly', totalPremium: 12_000 }]
  http.send = async () => ({ status: 200, text: JSON.stringify({ quickCalculationList }) })
  const screen = qniquote()
  document.body.append(screen)
  screen.load()
  await vi.waitFor(() => expect(screen.summary.textContent).toContain('Joint Life'))
  // The same price is asked for again when the page is loaded anew.
  expect(records.QUOTEREQ?.noOfLives).toBe('Joint Life')
})

test('prices that are opened while one is on its way to the services have that one marked', async () => {
  const price = {
    sumAssured: '100000',
    finalSumAssured: '100000',
    modeOfPayment: 'Monthly',
    totalPremium: 900,
  }
  Object.assign(records.QUOTEREQ ?? {}, { productCode: '562', ...price })
  const rows = [
    { paymentFrequency: 'Yearly', totalPremium: 10_000 },
    { paymentFrequency: 'Monthly', totalPremium: 900 },
  ]
  // The services take their time to say whose life the quote insures.
  http.send = async ({ method }) =>
    method === 'GET'
      ? new Promise(() => {})
      : { status: 200, text: JSON.stringify({ quickCalculationList: rows }) }
  // Not awaited, because a GET never settles here and the saving is meant to be still under way.
  // It starts ahead of load, which empties finalSumAssured in the answers.
  void saveQuote('ZOZ1')
  const screen = qniquote({ quoteNumber: 'ZOZ1' })
  document.body.append(screen)
  screen.load()
  await vi.waitFor(() => expect(screen.modeCarousel.rows).toHaveLength(2))
  // Only the monthly row has both the mode and the premium of 900 from above. If no row matched,
  // showChosen would leave the value empty and the choice not allowed.
  expect([screen.modeCarousel.value, screen.quoteNextBtn.disabled]).toEqual(['Monthly', false])
  screen.remove()
})

// The stored premium is multiplied by the payments in a year: 1000 paid quarterly makes 4000.
test('an illustration takes what a year costs, which a comparison has found already', () => {
  Object.assign(records.QUOTEREQ ?? {}, { annualisedPremium: 1000, isChecked: 'Yes' })
  for (const [modeOfPayment, annulisedPremium] of [
    ['Yearly', 1000],
    ['Half Yearly', 2000],
    ['Quarterly', 4000],
    ['Monthly', 12_000],
  ]) {
    Object.assign(records.QUOTEREQ ?? {}, { modeOfPayment })
    expect(illustrationRequest(false)).toMatchObject({ annulisedPremium, productName: 'APLAN' })
  }
  // The mode is still Monthly from the last round of the loop, so 1000 in place of 12,000 shows
  // that a compared quote's premium is not multiplied again.
  Object.assign(records.QNIQUOTE ?? {}, { quoteActivity: 'compareQuote' })
  expect(illustrationRequest(false)).toMatchObject({
    annulisedPremium: 1000,
    illustrationRiders: [{ abRider: 'Yes' }],
  })
})

const row = [{ endOfYear: 1, totalScenario1: 1, totalScenario2: 2 }]
// Maturity amounts alone don't settle the tab: with surrender it is tab 0, with death but no
// surrender tab 2.
test.each([
  ['maturity surrender death survival', 0],
  ['surrender death', 1],
  ['maturity death', 2],
  ['maturity surrender', 0],
])('with amounts for %s, tab %i opens', (has, expected) => {
  // A plain substring search is enough, as none of the four names is contained in another.
  const rows = (name: string) => (has.includes(name) ? row : [])
  const [maturity, surrender, death, survival] = ['maturity', 'surrender', 'death', 'survival'].map(rows)
  expect(illustrationTabs({ maturity, surrender, death, survival }).active).toBe(expected)
})

test('a quote is handed over to the application form, which takes contact data in secret alone', async () => {
  // The mock keeps the test on its page and records the route.
  const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})
  const sent: Record<string, unknown>[] = []
  http.send = async ({ body }) => {
    sent.push(body as Record<string, unknown>)
    return { status: 200, text: JSON.stringify({ confirmationId: 'APP1' }) }
  }
  Object.assign(records.QUOTEREQ ?? {}, { modeOfPayment: 'Half-Yearly' })
  await buyPolicy({ signal: new AbortController().signal, quoteNumber: '' }, planDetails())
  // A list of exactly one also proves that a single request was sent. The stored Half-Yearly has
  // to arrive as Half Yearly.
  expect(sent).toEqual([expect.objectContaining({ mode: 'Half Yearly', planType: 'P' })])
  // The whole request is searched as text, so the email address would be found in any field.
  expect(JSON.stringify(sent)).not.toContain('a@b.in')
  expect(redirectTo).toHaveBeenCalledWith('eapp/plandetailsend/APP1')
})

test('an illustration is kept for other applications, and its quote handed over by an id in code', async () => {
  const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})
  const reply = { confirmationId: 'APP1', death: row }
  // One reply serves both calls: the death rows are for the illustration, the confirmation id for
  // the hand-over.
  http.send = async () => ({ status: 200, text: JSON.stringify(reply) })
  currentApp.name = 'Morrant'
  const screen = illustration().set({ prevPage: 'ulip' })
  document.body.append(screen)
  await screen.load()
  expect(JSON.parse(kept.get('ILLUSTRATIONWINDOW'))).toEqual(reply)
  // If the button is absent, nothing is clicked and the wait below runs out.
  screen.querySelector<HTMLElement>('.dock .main button')?.click()
  // The route carries the id in another form than the APP1 of the reply, unlike the hand-over with
  // the default inRoute.
  await vi.waitFor(() => expect(redirectTo).toHaveBeenCalledWith('eapp/plandetailsend/QVBQMQ'))
  screen.remove()
})

test('another price goes to the application form as the sum that is insured or paid', () => {
  const answers = { finalSumAssured: 648_000, singlePremium: '600000', typeOfAnnuity: '1' }
  const bought = (typeOfSelection: string) => {
    Object.assign(records.QUOTEREQ ?? {}, { ...answers, typeOfSelection })
    // singlePremium and singlepremium are two separate fields that differ only in case.
    const { sumAssured, singlePremium, singlepremium, annuityoption } = variedPlanDetails()
    return [sumAssured, singlePremium, singlepremium, annuityoption]
  }
  // The type of selection decides where the 648,000 goes, always as text: to the sum assured or to
  // the single premium. The earlier 600,000 appears in neither case.
  expect(bought('sumassured')).toEqual(['648000', undefined, undefined, undefined])
  expect(bought('singlepremium')).toEqual(['', '648000', undefined, undefined])
})

test('each figure of an illustration stands with the gain that it assumes', () => {
  const { tabs } = illustrationTabs({ maturity: row, surrender: [], death: [], survival: [] })
  document.body.append(tabs[0].page as Node)
  // The query covers the whole document, so a screen left there by an earlier test could add its
  // own scenarios.
  const figures = [...document.querySelectorAll('.scenarios > div')].map(each => each.textContent)
  // The space after each amount keeps ₹1 from matching ₹10, and swapped scenarios would fail.
  expect(figures).toEqual([expect.stringMatching(/4%.*₹1 /), expect.stringMatching(/8%.*₹2 /)])
})
