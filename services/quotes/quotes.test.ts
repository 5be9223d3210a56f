/*
 * Holds the table of plans against the code that prices it: plans can be chosen, prices move the
 * right way, bad answers are refused, and separate calculations agree. Most cases are drawn from
 * the table itself, so a new plan is tested as soon as it is added. They start from usualChoice at
 * the age that ageFor gives, which must be a valid choice for the plan, and then change single
 * answers.
 */
import { expect, test } from 'vitest'
import { planOf } from '#features/ZOZCommon/plans'
import { isRider, perRider } from '#features/ZOZCommon/riders'
import type {
  CompareProductEntry,
  IllustrationRequest,
  QuickQuoteRequest,
} from '#features/ZOZCommon/serviceTypes'
import { type Plan, plans, ridersWith } from '../plans'
import { coverageOf } from './coverage'
import { familyQuote } from './family'
import { illustration, quoteCompare } from './illustration'
import { type Choice, frequencies, policyTerms, priceOf, usualChoice } from './premiums'
import { premiumToCoverage, quote } from './quote'

/** An age at which the plan is sold, and for which all terms are open. */
const ageFor = ({ ages }: Plan) => Math.min(ages[1], Math.max(ages[0], 30))

/**
 * The sum is three times the usual one, so that has to stay within the plan's limits. The annuity
 * option is there for plans that need one; choiceFrom does not read it.
 */
function answersFor(plan: Plan) {
  const { age, term, pays, amount } = usualChoice(plan, ageFor(plan))
  const answers = { productCode: plan.number, age, policyTerm: term, premiumPayingTerm: pays }
  return { ...answers, sumAssured: amount * 3, typeOfAnnuity: '1' } as unknown as QuickQuoteRequest
}

// Each case is a pair, so that the number can fill the title and the plan comes along whole.
test.each(plans.map(plan => [plan.number, plan] as const))(
  'plan %s can be chosen and priced',
  (number, plan) => {
    const { coverageDetail, modeList = [], annuityList } = coverageOf(plan)
    const base = coverageDetail.filter(({ coverageType }) => coverageType === 'Base').at(-1)
    expect(modeList.length).toBeGreaterThan(0)
    // A plan offers either terms or annuities, and one of the two is enough.
    expect(base?.policyTermType ?? annuityList?.length).toBeTruthy()
    for (let age = plan.ages[0]; plan.terms && age <= plan.ages[1]; age++)
      expect(policyTerms(plan, age), `terms at ${age}`).not.toEqual([])

    // This plan is tried through its illustration, from a premium instead of a sum, and leaves
    // before the price list is asked for.
    if (number === '516') {
      const { age, term: policyTerm, pays: premiumTerm } = usualChoice(plan, 30)
      const linked = { annulisedPremium: 30_000, modeOfPremiumPayment: 'Yearly', productName: 'KESPRIN' }
      expect(illustration({ age, policyTerm, premiumTerm, ...linked }).maturity).toHaveLength(1)
      return
    }
    const answers = answersFor(plan)
    // A refused quote has no list; the empty default lets the length check report it.
    const { quickCalculationList = [] } =
      number === '533' ? familyQuote({ ...answers, hospitalCashBenefit: '1000' }, []) : quote(answers, false)
    expect(quickCalculationList.length).toBeGreaterThan(0)
    for (const { totalPremium } of quickCalculationList) expect(totalPremium).toBeGreaterThan(0)
  },
)

test.each(
  plans.filter(({ type, coverage }) => !/Annuity|Pension/.test(coverage) && !/Unit|Health/.test(type)),
)('the price of $name behaves', plan => {
  const usual = usualChoice(plan, ageFor(plan))
  // Changes only what is named and keeps the other answers, so a difference in price comes from
  // that change alone.
  const price = (change: Partial<Choice> = {}) => priceOf(plan, { ...usual, ...change }, 'Yearly').total
  expect(price({ age: usual.age + 10 })).toBeGreaterThan(price())
  expect(price({ amount: usual.amount * 2 })).toBeGreaterThan(price())
  expect(price({ smokes: true })).toBeGreaterThan(price())
  // Where premiums run for the whole term, both grow: 20 and 20 become 25 and 25. Otherwise 20 and
  // 10 become 25 and 10.
  const longer = { term: usual.term + 5, pays: usual.pays === usual.term ? usual.pays + 5 : usual.pays }
  expect(price(longer)).toBeLessThan(price())
  // Paying monthly costs more over a year, but by less than a tenth: for 12,000 yearly, the twelve
  // payments lie between 12,000 and 13,200.
  const monthly = priceOf(plan, usual, 'Monthly').total * 12
  expect(monthly).toBeGreaterThan(price())
  expect(monthly).toBeLessThan(price() * 1.1)
})

test.each(plans.filter(plan => ridersWith(plan).length))(
  'the screens ask for the riders that $name is sold with',
  plan => {
    // Sorted on both sides, as the order does not matter. A plan whose screens ask for no rider
    // passes only if "rider" is the one it is sold with.
    const asked = planOf(plan.number).asks.filter(isRider)
    // For the accident benefit, some are asked in a comparison alone.
    expect(asked.length ? asked.sort() : ['rider']).toEqual(ridersWith(plan).sort())
  },
)

test('answers that no form lets through get no price', () => {
  const good = answersFor(plans[0])
  const wrong = [
    { productCode: '999' },
    { age: 70 },
    { policyTerm: '60' },
    { premiumPayingTerm: '0' },
    { sumAssured: '50' },
    { sumAssured: 'x' },
  ]
  // The unchanged answers must get a price first, or the refusals below would not show that the
  // one change caused them.
  expect(quote(good, false).status).toBeUndefined()
  for (const change of wrong) expect(quote({ ...good, ...change }, false)).toEqual({ status: '3409' })
})

// Goes there and back: prices 500,000, then asks what that premium buys. The mode is spelt "Half
// Yearly" for priceOf and "Half_yearly" in the request, so frequencyNamed is tried as well.
test('a premium buys the sum that it is the price of', () => {
  const plan = plans[0]
  const choice = { ...usualChoice(plan, 30), amount: 500_000 }
  const { minSumAssured, maxSumAssured } = premiumToCoverage({
    planCode: plan.number,
    age: 30,
    policyTerm: choice.term,
    premiumPayingTerm: choice.pays,
    premiumAmount: String(priceOf(plan, choice, 'Half Yearly').total),
    modeOfPremiumPayment: 'Half_yearly',
    survivalBenefitOption: '0',
    noOfLives: 'Single Life',
    baseCoverage: 'base',
    multiplicationSumValue: '5000',
  })
  expect(Number(minSumAssured)).toBeLessThan(500_000)
  expect(Number(maxSumAssured)).toBeGreaterThan(500_000)
})

test.each([
  ['Quellas', 'Half Yearly'],
  ['Huxtrel-20 Years', 'Monthly'],
  ['Galdric', 'Yearly'],
  ['Ketrobe', 'Single'],
] as const)('%s costs and pays the same in its comparison and its illustration', (name, mode) => {
  const plan = plans.find(each => each.name === name) as Plan
  const { age, term, pays, amount: sumAssured } = usualChoice(plan, ageFor(plan))
  const answers = { age, policyTerm: String(term), premiumPayingTerm: pays, survivalBenefitOption: '3' }
  const entry = {
    ...answers,
    sumAssured,
    productCode: plan.number,
    ...perRider('member', () => 'Yes'),
  } as CompareProductEntry
  // The comparison has to run first, because its premium goes into the illustration request, which
  // is refused when premium and answers do not belong together.
  const { quoteCompareIllustrationRS: rows = [] } = quoteCompare({
    quoteDetailsList: [entry],
    paymentFrequency: mode,
  })
  const [{ premium, totalPremium, fourMaturity, eightDeathBenifit }] = rows
  const request: IllustrationRequest = {
    age,
    policyTerm: term,
    premiumTerm: pays,
    sumAssured: String(sumAssured),
    option: '3',
    annulisedPremium: premium,
    modeOfPremiumPayment: mode,
    productName: name.toUpperCase().replace(/\s/g, ''),
    illustrationRiders: [
      {
        ...{ linkedADBRider: 'No', pwbRider: 'No', termRider: 'No' },
        ...perRider('illustrated', () => 'Yes' as const),
      },
    ],
  }
  const { maturity = [], surrender = [], death = [], survival = [], ...reply } = illustration(request)
  // One payment, times the payments in a year, times the years of paying: 500 monthly for 20 years
  // makes 120,000.
  expect(reply.sumOfTotalPremiums).toBe(totalPremium * frequencies[mode][0] * pays)
  // The comparison gives these amounts as texts, hence String. Its death benefit is that of the
  // last row.
  expect(String(maturity[0].totalScenario1)).toBe(fourMaturity)
  expect(String(death.at(-1)?.totalScenario2)).toBe(eightDeathBenifit)
  for (const row of [...maturity, ...surrender, ...death, ...survival])
    expect(row.totalScenario2).toBeGreaterThanOrEqual(row.totalScenario1)

  // A premium that belongs to other answers.
  expect(illustration({ ...request, age: age + 1 })).toEqual({})
})
