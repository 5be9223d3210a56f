/*
 * Runs one full set of answers through the requests and checks the name and form under which each
 * answer arrives. The fixtures fill the shared records before each test; most request builders
 * read them from there, while the cover and comparison cases hand the answers to `told` directly.
 * The expected messages are put together from shared pieces, so a changed piece shows in several
 * cases. The later tests take a saved quote back into the record's names and check how tobacco is
 * saved.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest'
import { answerNames, reopened, savedAnswers, told } from './answers'
import { type QniQuote, type QuoteReq, records } from './records'
import {
  documentRequest,
  illustrationRequest,
  planDetails,
  quoteRequest,
  saveRequest,
  variationRequest,
} from './requests'
import { perRider } from './riders'

/** Riders come and go with their rows. The names of the accident benefit stay. */
const inCapitals = { ...perRider('member', () => 'YES'), riderEnable: 'YES' }
/**
 * The comparison and the saved quote spell a rider this way, while prices and the application form
 * take it in capitals.
 */
const inWords = { ...perRider('member', () => 'Yes'), riderEnable: 'Yes' }

/** Every answer that there is. No plan asks for them all, but none has the value of another. */
const answers = {
  productName: 'A Plan',
  planType: 'Pension',
  productCode: '362',
  policyTerm: '21',
  premiumPayingTerm: '16',
  sumAssured: '500000',
  survivalBenefitOption: '3',
  ...perRider('kept', () => true),
  isChecked: true,
  tobacco: true,
  fundsOptedFor: 'Bond Fund',
  hcbvalue: '4000',
  termRider: 'Yes',
  abRider: 'No',
  typeOfSelection: 'singlepremium',
  singlePremium: 600_000,
  monthlyPension: 7000,
  typeOfAnnuity: '9',
  annuityType: 'deffered',
  defermentPeriod: '5',
  jointAnnuitantDetails: { name: 'Ravi', age: 40, relationship: 'H' },
  noOfLives: 'Joint Life',
  additions: 2,
  modeOfPaymentUlip: 'Quarterly',
  modeOfPayment: 'Monthly',
  totalPremium: 1234,
} satisfies Partial<QuoteReq>

/** What the chosen price has settled. */
const chosen = { finalSumAssured: 550_000, annualisedPremium: 1000 }
/**
 * The price of another sum takes its frequency from here: it expects Yearly, although the answers
 * hold Monthly and Quarterly.
 */
const varied = { isQuotePF: 'Yearly' }

const person = { firstName: 'Asha', lastName: 'Rao', gender: '2' }
const quote = {
  quoteActivity: 'quickQuote',
  userInfo: {
    ...person,
    middleName: 'Devi',
    dob: '1990-08-14',
    email: 'a@b.in',
    phonenumber: '9876543210',
    profileId: 'PARTY1',
  },
  // The quote is older than the last birthday.
  age: 35,
} as QniQuote

// Only `Date` is faked, so timers run as usual. Month 0 is January: somebody born on 1990-08-14 is
// 36 on this day, and the requests must say 36 although the quote still holds 35.
vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 0, 1) })
afterAll(() => vi.useRealTimers())

beforeEach(() => {
  records.QNIQUOTE = quote
  // A new object for each test, as the last one puts another record here. The asked sum of 500000
  // and the chosen 550000 stand side by side, so a request that takes the wrong one fails.
  records.QUOTEREQ = { ...answers, ...chosen, ...varied }
})

/** What the price of another sum follows from, too. */
const pricedBy = {
  ...person,
  quoteActivity: 'quickQuote',
  age: 36,
  planName: 'A Plan',
  planType: 'Pension',
  productCode: '362',
  policyTerm: '21',
  premiumPayingTerm: '16',
  survivalBenefitOption: '3',
  tobacoStatus: 'Yes',
  typeOfSelection: 'singlepremium',
  typeOfAnnuity: '9',
  additions: 2,
}
/**
 * The rows marked `onceSet`: they go along with another sum, but not once the agent has set one.
 * Amounts typed as numbers become texts, 600_000 being sent as '600000'.
 */
const outweighing = {
  singlePremium: '600000',
  monthlyPension: '7000',
  annuityType: 'deffered',
  defermentPeriod: '5',
}
/**
 * A price is asked for with the sum that was typed, 500000, and not with the settled 550000. The
 * premium stays a number, because its row converts nothing.
 */
const price = {
  ...pricedBy,
  ...outweighing,
  sumAssured: '500000',
  ...inCapitals,
  hospitalCashBenefit: '4000',
  termRider: 'Yes',
  abRider: 'No',
  noOfLives: 'Joint Life',
  modeOfPremiumPayment: 'Monthly',
  premiumAmount: 1234,
}
/**
 * The sum is the number passed to the request, not a text from the answers. Rows marked `always`,
 * such as the hospital cash benefit and the premium, must be missing here.
 */
const variation = { sumAssured: 450_000, ...inCapitals, modeOfPremiumPayment: 'Yearly', quoteNumber: '' }
/**
 * What both illustrations share. They differ in `annulisedPremium`: 1000 a month makes 12_000 for
 * one, while the unit-linked one carries the settled sum as '550000'.
 */
const illustration = {
  age: 36,
  productName: 'APLAN',
  policyTerm: '21',
  premiumTerm: '16',
  modeOfPremiumPayment: 'Monthly',
}

// Each request is a function because this table is built before `beforeEach` has filled the
// records.
test.each([
  [
    'a price',
    () => quoteRequest(''),
    { ...price, jointAnnuitantDetails: answers.jointAnnuitantDetails, quoteNumber: '' },
  ],
  ['the document of a price', documentRequest, { ...price, dob: '1990-08-14' }],
  [
    'the price of another sum',
    () => variationRequest('', 450_000),
    { ...pricedBy, ...outweighing, ...variation },
  ],
  [
    'the price of a sum that was set',
    () => variationRequest('', 450_000, true),
    { ...pricedBy, ...variation },
  ],
  [
    'what a premium buys',
    () => told('cover', answers),
    {
      planCode: '362',
      policyTerm: '21',
      premiumPayingTerm: '16',
      premiumAmount: '500000',
      survivalBenefitOption: '3',
      tobacoStatus: 'Smoker',
      noOfLives: 'Joint Life',
      modeOfPremiumPayment: 'Quarterly',
    },
  ],
  [
    'a comparison',
    () => told('comparison', answers),
    {
      planName: 'APLAN',
      planType: 'Pension',
      productCode: '362',
      policyTerm: '21',
      premiumPayingTerm: '16',
      survivalBenefitOption: '3',
      ...inWords,
      tobacoStatus: 'Yes',
    },
  ],
  [
    'an illustration',
    () => illustrationRequest(false),
    {
      ...illustration,
      sumAssured: '550000',
      // Of a whole year.
      annulisedPremium: 12_000,
      option: '3',
      illustrationRiders: [
        {
          ...{ linkedADBRider: 'No', pwbRider: 'No', termRider: 'No' },
          ...perRider('illustrated', () => 'Yes'),
          abRider: 'Yes',
        },
      ],
    },
  ],
  [
    'the illustration of a unit-linked plan',
    () => illustrationRequest(true),
    { ...illustration, annulisedPremium: '550000', fundsOptedFor: 'Bond Fund' },
  ],
  [
    'the saved quote',
    () => saveRequest(''),
    {
      quoteNumber: '',
      quoteActivity: 'quickQuote',
      planName: 'A Plan',
      planType: 'Pension',
      planCode: '362',
      policyTerm: '21',
      premiumPayingTerm: '16',
      sumAssured: '550000',
      servivalBenefitOption: '3',
      ...inWords,
      tobacoStatus: 'Yes',
      fundsOptedFor: 'Bond Fund',
      hospitalCashBenefit: '4000',
      termRider: 'Yes',
      abRider: 'No',
      typeOfSelection: 'singlepremium',
      singlePremium: '600000',
      monthlyPension: '7000',
      typeOfAnnuity: '9',
      modeOfPremiumPayment: 'Monthly',
      premiumAmount: 1234,
      plan: null,
      percentageCompleted: '100',
    },
  ],
  [
    'the application form',
    planDetails,
    {
      ...person,
      middleName: 'Devi',
      age: 36,
      insuredDOB: '1990-08-14',
      emailID: 'a@b.in',
      mobileNumber: '9876543210',
      insuredId: 'PARTY1',
      payWithNach: '  ',
      planNameDesc: 'A Plan',
      planType: 'P',
      planName: '362',
      policyTerm: '21',
      premiumTerm: '16',
      sumAssured: '550000',
      survivalBenefitOption: '3',
      ...inCapitals,
      tobacoStatus: 'Yes',
      fundsOptedFor: 'Bond Fund',
      typeOfSelection: 'singlepremium',
      singlepremium: '600000',
      annuityoption: '9',
      mode: 'Monthly',
      premiumAmount: 1234,
    },
  ],
])('every answer arrives where it counts: %s', (_, request, expected) => {
  // `toEqual` passes over members that are undefined, but an unexpected member with a value fails.
  expect(request()).toEqual(expected)
})

test('every answer comes back when the quote is opened again', () => {
  // A new row in the table fails here until the fixture has an answer for it. The names are copied
  // first, since `sort` would reorder the exported array itself.
  expect(Object.keys(answers).sort()).toEqual([...answerNames].sort())
  // The additions have no name in the saved quote and aren't kept here either, so they can't come
  // back.
  const { additions: _, ...kept } = answers
  const saved = savedAnswers(saveRequest(''), records.QUOTEREQ as QuoteReq)
  // Both frequencies are saved as `modeOfPremiumPayment`, filled from the chosen one. Reopening
  // reads that member twice, so Quarterly comes back as Monthly.
  expect(reopened(saved)).toEqual({
    ...kept,
    ...perRider('kept', () => 'Yes'),
    isChecked: 'Yes',
    tobacco: 'Yes',
    singlePremium: '600000',
    monthlyPension: '7000',
    // As the price was chosen.
    sumAssured: '550000',
    modeOfPaymentUlip: 'Monthly',
  })
})

test.each([
  [true, 'Yes'],
  ['Yes', 'Yes'],
  [false, 'No'],
  ['No', 'No'],
  [null, 'No'],
] as const)('%s to tobacco, as a form or a comparison keeps it, is saved as %s', (tobacco, saved) => {
  // Replaces the whole record, so tobacco is the only answer in it.
  records.QUOTEREQ = { tobacco } as QuoteReq
  // A partial match, because the saved quote also has members that don't come from the answers,
  // such as `percentageCompleted`.
  expect(saveRequest('')).toMatchObject({ tobacoStatus: saved })
})
