/*
 * Tables of cases pin down what the quote form offers and accepts: the lists of terms, the terms
 * worked out by formula, the messages for amounts, the bounds in words, and the range of sums that
 * a premium buys. Term lists are read through the field table, as the form reads them, so the age
 * limits of a plan are tested along with the terms of its coverage. The cases call plain functions
 * and share a few constant coverages, so they may run in any order.
 */
import { expect, test } from 'vitest'
import { messageFor } from '#core/forms/rules'
import { planOf } from '../plans'
import type { Coverage } from '../serviceTypes'
import { type AmountKind, amountRange, amountRules } from './amountRules'
import { type FieldName, rulesOf } from './fields'
import type { Offer } from './offer'
import { sumAssuredRange } from './premiumToCoverage'
import { isValidPPT, termFormula } from './terms'

const years = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, at) => String(first + at))

/**
 * Has no age bounds of its own. A missing maximum age at maturity counts as 0, so this range alone
 * offers nothing.
 */
const range: Partial<Coverage> = { policyTermType: 'Range', minPolicyTerm: '10', maxPolicyTerm: '35' }
const until75: Partial<Coverage> = { maxAgeAtMaturity: '75' }
/**
 * The type is plain text here, so that a row may write it in small or capital letters; hence the
 * cast.
 */
const paying = (type: string, more: Partial<Coverage> = {}): Partial<Coverage> =>
  ({
    premiumPayingTermType: type,
    minPremiumPayingTerm: '5',
    maxPremiumPayingTerm: '30',
    ...more,
  }) as Coverage

// A row holds plan, field, coverage, expected terms and changes to the offer. At age 45, a maximum
// of 75 at maturity cuts 10–35 down to 10–30, and a minimum of 70 starts it at 25. Plan 531 stops
// paying at 70, so 5–30 becomes 5–25, while plan 556 keeps all of it.
test.each<[string, FieldName, Partial<Coverage>, string[], Partial<Offer>?]>([
  ['614', 'policyterm', { ...range, ...until75 }, years(10, 30), { age: 45 }],
  ['614', 'policyterm', { ...range, ...until75, minAgeAtMaturity: '70' }, years(25, 30), { age: 45 }],
  ['614', 'policyterm', range, []],
  ['614', 'policyterm', { ...range, policyTermType: 'RANGE' as 'Range', ...until75 }, years(10, 35)],
  ['614', 'policyterm', { policyTermType: 'Fixed', policyTermFixed: '20', ...until75 }, ['20']],
  [
    '614',
    'policyterm',
    { policyTermType: 'Custom', policyTermCustom: ['25', '16', '60'], ...until75 },
    ['25', '16'],
  ],
  [
    '614',
    'policyterm',
    { policyTermType: 'Formula', policyTermFormula: '70-age', ...until75 },
    ['39'],
    { quoteAge: 31 },
  ],
  ['614', 'policyterm', until75, []],
  ['617', 'payoutperiod', { ...range, maxPolicyTerm: '12' }, ['10', '11', '12'], { age: 90 }],

  ['556', 'premiumterm', paying('range'), years(5, 30), { age: 45 }],
  ['531', 'premiumterm', paying('Range'), years(5, 25), { age: 45 }],
  ['531', 'premiumterm', paying('Fixed', { premiumPayingTermFixed: '10' }), [], { age: 65 }],
  ['552', 'premiumterm', paying('Custom', { premiumPayingTermCustom: ['7', '10'] }), ['7', '10']],
  ['541', 'premiumterm', paying('Formula', { premiumPayingTermFormula: 'policyTerm-5' }), []],
  [
    '541',
    'premiumterm',
    paying('Formula', { premiumPayingTermFormula: 'policyTerm-5' }),
    ['15'],
    { policyTerm: '20' },
  ],
  ['541', 'premiumterm', {}, []],

  ['526', 'regularterms', paying('Fixed'), ['5', '6', '7']],
  ['526', 'regularterms', paying('Formula'), []],
])('plan %s offers as %s for %j: %j', (productCode, name, coverage, terms, offer) => {
  // The regularterms cases expect 5 to 7, which are the bounds here, and not the 5 to 30 of the
  // coverage under test.
  const regular = { channelType: 'RegularPremium', minPolicyTerm: '5', maxPolicyTerm: '7' } as Coverage
  // The row's own changes come last and win over age 30. Without one there is no policy term, so
  // "policyTerm-5" offers nothing.
  const rows = rulesOf(name).rows?.({
    plan: planOf(productCode),
    configuration: { coverageDetail: [regular] },
    coverage,
    age: 30,
    quoteAge: 30,
    ...offer,
  })
  expect(rows?.map(({ value }) => value)).toEqual(terms)
})

// Spaces and the order of writing don't matter: "age - 70" at age 40 is 70 minus 40, so 30.
test.each([
  ['70-age', 30],
  ['age - 70', 30],
  ['age+5', 45],
  ['POLICYTERM-5', 15],
  ['5', undefined],
  ['70-years', undefined],
  ['', undefined],
  [null, undefined],
])('the formula %j gives %j', (formula, term) => {
  expect(termFormula(formula, { quoteAge: 40, policyTerm: '20' })).toBe(term)
})

test('a term may follow from the age of a newborn, and not from a term that is missing', () => {
  // Age 0 is a known age, though it is falsy: 25 minus 0 is 25.
  expect(termFormula('25-age', { quoteAge: 0 })).toBe(25)
  // Taken as a number, the empty text would be 0 and give a term of 5.
  expect(termFormula('policyTerm-5', { quoteAge: 0, policyTerm: '' })).toBeUndefined()
  // Paying from age 18 has to end between 30 and 70, both included: 18+12 is 30 and 18+52 is 70.
  expect([11, 12, 52, 53].map(term => isValidPPT(18, term))).toEqual([false, true, true, false])
})

// After the kind come the least, the most and the multiple, then the amounts under the message
// they get; the empty message means accepted. 125000 is two and a half times 50000 and fails,
// while without a multiple 100001 passes.
test.each<[AmountKind, Parameters<typeof amountRules>[1][], Record<string, unknown[]>]>([
  [
    'sumAssured',
    ['100000', '500000', '50000'],
    {
      '': [100000, 500000],
      'Sum Assured is mandatory': [null, 0],
      'Please enter valid amount': [100000.5],
      'Sum Assured should be greater than or equal to 1,00,000': [99999],
      'Sum Assured should be less than or equal to 5,00,000': [500001],
      'Sum assured should be multiples of 50,000 only': [125000],
    },
  ],
  ['sumAssured', ['100000', '99999999999', null], { '': [100001, 99999999999] }],
  ['premium', [undefined, null], { '': [1, 99999999999], 'Premium Amount is mandatory': [null] }],
  [
    'premium',
    ['2400', '9000'],
    {
      'Premium Amount should be greater than or equal to 2,400': [2399],
      'Premium Amount should be less than or equal to 9,000': [9001],
    },
  ],
  [
    'singlePremium',
    ['2400', '9000'],
    {
      'Single Premium is Mandatory': [null],
      'Premium Amount should be less than or equal to 9,000': [9001],
    },
  ],
  [
    'monthlyPension',
    ['1000', '9000'],
    {
      'Monthly Pension is Mandatory': [null],
      'Monthly Pension should be greater than or equal to 1,000': [999],
      'Monthly Pension should be less than or equal to 9,000': [9001],
    },
  ],
  [
    'purchasePrice',
    ['1000', '9000'],
    {
      'Purchase price is mandatory': [null],
      'Purchase price should be greater than or equal to 1,000': [999],
      'Purchase price should be less than or equal to 9,000': [9001],
    },
  ],
])('%s within %j', (kind, [min, max, multiple], cases) => {
  const rules = amountRules(kind, min, max, multiple)
  for (const [message, amounts] of Object.entries(cases))
    expect(amounts.map(amount => messageFor(amount, rules, {}))).toEqual(amounts.map(() => message))
})

test('the bounds of an amount in words', () => {
  // The highest bound, 99999999999, reads like a missing one.
  expect(['99999999999', null, '500000'].map(most => amountRange('100000', most))).toEqual([
    '1,00,000 and above',
    '1,00,000 and above',
    '1,00,000-5,00,000',
  ])
})

// The plan's bounds narrow the range of the service: 50000–400000 begins at 100000, and
// 200000–99999999 ends at 1000000. A range that shrinks to one sum, as 50000–100000 does, counts
// as outside.
test.each([
  [
    ['50000', '400000'],
    [100000, 400000],
  ],
  [
    ['200000', '99999999'],
    [200000, 1000000],
  ],
  [['50000', '99999'], 'outside'],
  [['1000001', '2000000'], 'outside'],
  [['50000', '100000'], 'outside'],
  [['50000', undefined], undefined],
])('a premium that buys %j', ([minSumAssured, maxSumAssured], sum) => {
  const coverage = { minSumAssured: '100000', maxSumAssured: '1000000' }
  expect(sumAssuredRange({ minSumAssured, maxSumAssured }, coverage)).toEqual(sum)
})
