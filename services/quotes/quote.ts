/*
 * Turns a form's answers into premiums, one row for each payment frequency. quote finds the plan
 * and takes one of two paths: annuities and pensions go through pensionFrom and pensionRows, the
 * rest through choiceFrom and premiumRows. The first step on each path checks and converts the
 * answers, and gives undefined where they do not fit, which ends in a status without rows.
 * variation runs quote again and keeps one row, while premiumToCoverage goes from a premium to a
 * sum.
 */
import { type RiderName, riderNames, riders } from '#features/ZOZCommon/riders'
import type {
  PremiumRow,
  PremiumToCoverageReply,
  PremiumToCoverageRequest,
  QuickQuoteReply,
  QuickQuoteRequest,
  QuoteAnswers,
  VariationQuoteReply,
} from '#features/ZOZCommon/serviceTypes'
import { admits, findPlan, type Plan } from '../plans'
import { annuities, type Pension, payouts, pensionRate, purchaseTax } from './annuities'
import { type Choice, frequenciesOf, frequencyNamed, policyTerms, priceOf } from './premiums'

/** Prices for the answers that a form has taken. What a form would not have let through gets no price. */

const noPrice = { status: '3409' }
/**
 * Takes "YES" and "Yes" alike; a missing answer becomes the text "undefined" and so counts as no.
 */
const isYes = (answer: unknown) => /^yes$/i.test(String(answer))

/** Answers as they stand in one of the requests. */
type Answers = Partial<
  Record<
    | 'age'
    | 'policyTerm'
    | 'premiumPayingTerm'
    | 'sumAssured'
    | 'tobacoStatus'
    | (typeof riders)[RiderName]['member']
    | 'survivalBenefitOption',
    unknown
  >
>

/**
 * Number makes NaN of a missing or unreadable sum or term, and NaN fails the comparisons below, so
 * such answers end as undefined without a check of their own. An option of "0" becomes undefined,
 * too.
 */
export function choiceFrom(plan: Plan, answers: Answers): Choice | undefined {
  const { age, policyTerm, premiumPayingTerm, sumAssured } = answers
  const choice = {
    age: Number(age),
    term: Number(policyTerm),
    pays: Number(premiumPayingTerm),
    amount: Math.round(Number(sumAssured)),
    smokes: isYes(answers.tobacoStatus),
    riders: riderNames.filter(name => isYes(answers[riders[name].member])),
    option: Number(answers.survivalBenefitOption) || undefined,
  }
  const [least, most] = plan.amounts
  const fits = choice.amount >= least && choice.amount <= most
  const paid = choice.pays >= 1 && choice.pays <= choice.term
  return admits(plan, choice.age) && offers(plan, choice) && fits && paid ? choice : undefined
}

/** The form may have counted the terms with the last birthday, where the request tells the next. */
export const offers = (plan: Plan, { age, term }: { age: number; term: number }) =>
  [age, age - 1].some(at => policyTerms(plan, at).includes(term))

const isPension = ({ coverage }: Plan) => coverage === 'Annuity' || coverage === 'Pension'

function pensionFrom(
  plan: Plan,
  answers: QuoteAnswers & Partial<QuickQuoteRequest>,
  direct: boolean,
): Pension | undefined {
  const { typeOfSelection, monthlyPension, singlePremium, sumAssured, typeOfAnnuity } = answers
  const [age, wait, years] = [answers.age, answers.defermentPeriod, answers.policyTerm].map(Number)
  const lifelong = plan.coverage === 'Annuity'
  const option = Number(typeOfAnnuity) || undefined
  // Options count from 1 and the table from 0: option 2 reads annuities[1], and no option reads
  // index -1, which is undefined.
  const chosen = annuities[(option ?? 0) - 1]
  const second = Number(answers.jointAnnuitantDetails?.age)
  if (!admits(plan, age)) return
  if (lifelong ? !chosen : !offers(plan, { age, term: years })) return
  const joint = plan.deferrable && chosen.joint
  if ((joint && !second) || (chosen?.deferred && !wait)) return

  // For two lives the lower age counts, so 62 and 57 are priced as 57. A waiting time is dropped
  // unless the annuity is a deferred one.
  const pension = {
    age: joint ? Math.min(age, second) : age,
    option,
    wait: chosen?.deferred ? wait : 0,
    years: lifelong ? undefined : years,
    direct,
  }
  // All three ways end in the sum before tax. A wish for 1,000 a month becomes 12,480 a year, and
  // at a rate of 0.08 needs 156,000. A single premium includes the tax, so it is divided out here
  // and quote adds it again.
  const amount =
    typeOfSelection === 'monthlypension'
      ? (Number(monthlyPension) * 12 * 1.04) / pensionRate(pension)
      : typeOfSelection === 'singlepremium'
        ? Number(singlePremium) / (1 + purchaseTax)
        : Number(sumAssured)
  return amount > 0 ? { ...pension, amount: Math.round(amount) } : undefined
}

/**
 * A payout that is missing or 0 keeps its row, with an error code by which variation refuses it.
 */
function pensionRows(pension: Pension): PremiumRow[] {
  return payouts(pension).map(({ frequency, amount = 0 }) => ({
    paymentFrequency: frequency,
    totalPremium: amount,
    basicPremium: amount,
    riderPremium: 0,
    serviceTaxAmount: 0,
    ...(!amount && { errorCode: '3412' }),
  }))
}

function premiumRows(plan: Plan, choice: Choice): PremiumRow[] {
  return frequenciesOf(choice.pays === 1).map(frequency => {
    const { basic, rider, tax, total } = priceOf(plan, choice, frequency)
    return {
      paymentFrequency: frequency,
      totalPremium: total,
      basicPremium: basic,
      riderPremium: rider,
      serviceTaxAmount: tax,
    }
  })
}

export function quote(answers: QuoteAnswers, direct: boolean): QuickQuoteReply {
  const plan = findPlan(answers.productCode)
  // The unit-linked plan starts from the premium, and has an illustration in place of a price.
  if (!plan || plan.type === 'Unit Linked') return noPrice
  const reply = { planName: plan.name, policyTerm: String(answers.policyTerm ?? '') }
  if (isPension(plan)) {
    const pension = pensionFrom(plan, answers, direct)
    if (!pension) return noPrice
    return {
      ...reply,
      noOfLives: annuities[(pension.option ?? 0) - 1]?.joint ? 'Joint Life' : 'Single Life',
      sumAssured: pension.amount,
      singlePremium: Math.round(pension.amount * (1 + purchaseTax)),
      quickCalculationList: pensionRows(pension),
    }
  }
  const choice = choiceFrom(plan, answers)
  if (!choice) return noPrice
  return {
    ...reply,
    noOfLives: 'Single Life',
    sumAssured: choice.amount,
    quickCalculationList: premiumRows(plan, choice),
  }
}

/** The price of another sum assured, for one frequency. */
export function variation(answers: QuoteAnswers, direct: boolean): VariationQuoteReply {
  // What was typed first belongs to the first sum.
  const { quickCalculationList } = quote({ ...answers, typeOfSelection: 'sumassured' }, direct)
  const wanted = frequencyNamed(answers.modeOfPremiumPayment)
  // quote leaves the list out when it refuses, so there is no row then, either.
  const row = quickCalculationList?.find(({ paymentFrequency }) => paymentFrequency === wanted)
  if (!row || row.errorCode) return noPrice
  const { paymentFrequency, totalPremium, basicPremium, riderPremium, serviceTaxAmount } = row
  return { paymentFrequency, totalPremium, basePremium: basicPremium, riderPremium, serviceTaxAmount }
}

/** The sums assured that a premium buys: a little less and a little more than it pays for to the rupee. */
export function premiumToCoverage(request: PremiumToCoverageRequest): PremiumToCoverageReply {
  const plan = findPlan(request.planCode)
  const frequency = frequencyNamed(request.modeOfPremiumPayment)
  // The request names no sum, so the plan's least one is priced in its place. "Smoker" has to
  // become "Yes", or isYes would take it for a no.
  const sample = plan && {
    ...request,
    sumAssured: plan.amounts[0],
    tobacoStatus: request.tobacoStatus === 'Smoker' ? ('Yes' as const) : ('No' as const),
  }
  const choice = sample && choiceFrom(plan, sample)
  if (!choice || !frequency || isPension(plan)) return { status: '3411' }
  // Takes the price as proportional to the sum: if 100,000 costs 5,000, a premium of 10,000 buys
  // 200,000.
  const sum = (Number(request.premiumAmount) / priceOf(plan, choice, frequency).total) * choice.amount
  const multiple = plan.amounts[2]
  // With a multiple of 5,000, 183,000 becomes 185,000, and 1,000 becomes 5,000 instead of 0.
  const nearest = (amount: number) => String(Math.max(1, Math.round(amount / multiple)) * multiple)
  // A sum of 200,000 with that multiple gives 180,000 and 225,000.
  return { minSumAssured: nearest(sum * 0.9), maxSumAssured: nearest(sum * 1.1 + multiple) }
}
