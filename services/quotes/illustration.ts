/*
 * Projects savings, payouts and death cover for each policy year at two rates of gain. Requests
 * are first turned into a choice by `choiceFrom`; `project` then does the arithmetic for single
 * illustrations, comparisons and documents alike. Where plan, frequency or choice can't be found,
 * an illustration is an empty object and a comparison leaves the entry out.
 */
import { perRider } from '#features/ZOZCommon/riders'
import type {
  CompareProductEntry,
  CompareQuoteReply,
  CompareQuoteRequest,
  IllustrationReply,
  IllustrationRequest,
  IllustrationYearRow,
} from '#features/ZOZCommon/serviceTypes'
import { findPlan, type Plan, plans } from '../plans'
import {
  type Choice,
  type Frequency,
  frequencies,
  frequencyNamed,
  paidInAll,
  priceOf,
  yearlyPremium,
} from './premiums'
import { choiceFrom } from './quote'

/** What a policy could be worth, year by year, if the investments gained 4 or 8 per cent a year. */

const gains = [0.04, 0.08]

/** Of each premium, this part is invested; the rest pays for the cover and the costs. */
const invested = 0.94

/** What the funds cost in a year. */
const fundCharges: Record<string, number> = {
  'Bond Fund': 0.005,
  'Secured Fund': 0.006,
  'Balanced Fund': 0.007,
  'Growth Fund': 0.008,
}

/** What is paid out every five years, and what remains for the end, as parts of the sum assured. */
function survivalOf({ survival = 0, variants }: Plan, { option = 1, term }: Choice) {
  // Options count from 1, and only the first variant is asked for its list. The percentage found
  // is what remains for the maturity.
  const chosen = variants?.[0].survivalBenefitList?.[option - 1]?.maturityBenefitPercentage
  // Counting to `term - 1` keeps a payout off the last year, when the maturity is due. A term of
  // 20 has three payouts, so with a part of 0.2 there remains 0.4.
  if (!chosen) return { part: survival, rest: 1 - survival * Math.floor((term - 1) / 5) }
  const rest = Number(chosen) / 100
  // What isn't kept for the maturity is split into five equal parts: with 40 per cent kept, each
  // payout is 0.12 of the sum assured.
  return { part: (1 - rest) / 5, rest }
}

/** @param paid What the customer pays until the end, with all that isn't invested. */
function project(
  plan: Plan,
  choice: Choice,
  premium: number,
  paid: number,
  fund?: string,
): IllustrationReply {
  const { term, pays, amount } = choice
  const charge = fundCharges[String(fund)] ?? 0.005
  const { part, rest } = survivalOf(plan, choice)
  const payout = amount * part
  const paidOut = (year: number) => year % 5 === 0 && year < term && payout > 0

  // This floor is applied to the last year only. Unit-linked plans have none and pay what the
  // savings are worth.
  const guaranteed = plan.type === 'Unit Linked' ? 0 : amount * rest
  /** The savings at the end of each year, for one gain. */
  const savings = (gain: number) => {
    let worth = 0
    return Array.from({ length: term }, (_, at) => {
      // The premium is added before the gain, so it earns for the whole year, and a payout is
      // taken after it. With a premium of 10000, a gain of 0.04 and a charge of 0.005, the first
      // year ends at 9400 * 1.035 = 9729.
      if (at < pays) worth += premium * invested
      worth *= 1 + gain - charge
      // A payout larger than the savings leaves zero, not a debt that would grow in later years.
      if (paidOut(at + 1)) worth = Math.max(0, worth - payout)
      return at + 1 < term ? worth : Math.max(guaranteed, worth)
    })
  }
  const [low, high] = gains.map(savings)
  // Years count from 1 and the arrays from 0. `low` is cut to start at `from` but `high` isn't,
  // hence the offset in its index. Starting at `term` gives just the last year; starting beyond it
  // gives no rows.
  const rows = (from: number, amountOf: (worth: number, year: number) => number): IllustrationYearRow[] =>
    low.slice(from - 1).map((worth, at) => ({
      endOfYear: from + at,
      totalScenario1: Math.round(amountOf(worth, from + at)),
      totalScenario2: Math.round(amountOf(high[from - 1 + at], from + at)),
    }))

  const saves = plan.returns > 0
  const maturity = saves ? rows(term, worth => worth) : []
  // The surrender value rises from about half of the savings to all of them: in year 10 of 20 it
  // is 75 %. Death pays the greatest of the sum assured, 105 % of the yearly premiums paid so far
  // and, where the plan saves, the savings. The maturity rows must stay last in `survival`,
  // because `write` drops the final row there.
  return {
    maturity,
    surrender: saves ? rows(3, (worth, year) => worth * (0.5 + (0.5 * year) / term)) : [],
    death: rows(1, (worth, year) =>
      Math.max(amount, 1.05 * premium * Math.min(year, pays), saves ? worth : 0),
    ),
    survival: payout
      ? [...rows(1, () => payout).filter(({ endOfYear }) => paidOut(endOfYear)), ...maturity]
      : [],
    age: choice.age,
    policyTerm: String(term),
    sumAssured: amount,
    sumOfTotalPremiums: paid,
  }
}

/**
 * The projection grows from the bare yearly premium, while the total paid also contains riders,
 * tax and the extra for instalments.
 */
export const illustrate = (plan: Plan, choice: Choice, frequency: Frequency): IllustrationReply =>
  project(plan, choice, yearlyPremium(plan, choice), paidInAll(plan, choice, frequency))

const unspaced = (name: string) => name.replace(/\s/g, '').toUpperCase()

export function illustration(request: IllustrationRequest): IllustrationReply {
  const plan = plans.find(({ name }) => unspaced(name) === unspaced(String(request.productName)))
  const frequency = frequencyNamed(request.modeOfPremiumPayment)
  if (!plan || !frequency) return {}
  const { age, policyTerm, premiumTerm: premiumPayingTerm, fundsOptedFor: fund } = request
  const told = Number(request.annulisedPremium)
  if (plan.type === 'Unit Linked') {
    // Its form hands over what is paid each time.
    const premium = told * frequencies[frequency][0]
    // The sum assured is ten times the premium of a year: 5000 a month makes 60000 a year and
    // 600000 assured.
    const choice = choiceFrom(plan, { age, policyTerm, premiumPayingTerm, sumAssured: premium * 10 })
    return choice ? project(plan, choice, premium, premium * choice.pays, fund) : {}
  }
  const choice = choiceFrom(plan, {
    age,
    policyTerm,
    premiumPayingTerm,
    sumAssured: request.sumAssured,
    survivalBenefitOption: request.option,
    ...perRider('member', ({ illustrated }) => request.illustrationRiders?.[0][illustrated]),
  })
  // A premium that isn't this plan's belongs to other answers.
  return choice && told === yearlyPremium(plan, choice) ? illustrate(plan, choice, frequency) : {}
}

export function quoteCompare({ quoteDetailsList, paymentFrequency }: CompareQuoteRequest): CompareQuoteReply {
  const frequency = frequencyNamed(paymentFrequency)
  // An empty array makes `flatMap` skip an entry, so one unsuitable plan doesn't spoil the
  // comparison of the others.
  const row = (entry: CompareProductEntry) => {
    const plan = findPlan(entry.productCode)
    const choice = plan && choiceFrom(plan, entry)
    if (!choice || !frequency) return []
    const { maturity, death } = illustrate(plan, choice, frequency)
    // A plan that doesn't save has no maturity rows, and its figures become empty strings.
    const last = (rows?: IllustrationYearRow[]) => {
      const end = rows?.at(-1)
      return [end?.totalScenario1, end?.totalScenario2].map(amount => String(amount ?? ''))
    }
    const [fourMaturity, eightMaturity] = last(maturity)
    const [fourDeathBenifit, eightDeathBenifit] = last(death)
    return [
      {
        productCode: plan.number,
        planType: plan.type,
        planName: plan.name,
        premium: String(yearlyPremium(plan, choice)),
        totalPremium: priceOf(plan, choice, frequency).total,
        sumAssured: String(choice.amount),
        policyTerm: String(choice.term),
        fourMaturity,
        eightMaturity,
        fourDeathBenifit,
        eightDeathBenifit,
      },
    ]
  }
  return { quoteCompareIllustrationRS: quoteDetailsList.flatMap(row) }
}
