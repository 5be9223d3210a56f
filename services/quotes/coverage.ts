/*
 * Builds the configuration of one plan from its row. `base` fills an empty coverage with the
 * limits of the plan, and copies of it become the variants and the riders. Payment modes and
 * annuity options are worked out beside them, and sums and ages leave as strings.
 */
import { riders } from '#features/ZOZCommon/riders'
import type {
  AnnuityOption,
  Coverage,
  CoverageConfiguration,
  PaymentMode,
} from '#features/ZOZCommon/serviceTypes'
import { coverage } from '#features/ZOZCommon/serviceTypes/plans'
import { type Plan, ridersWith, unlimited } from '../plans'
import { annuities } from './annuities'
import { frequencies, frequenciesOf } from './premiums'
import { termFields } from './terms'

/** The rules by which the cover of a plan is chosen, made from its row in the table of plans. */

export function coverageOf(plan: Plan): CoverageConfiguration {
  // A plan without variants still gets one base, made from the empty object. The fields of a
  // variant win, as they are spread last.
  const bases = (plan.variants ?? [{}]).map(variant => ({ ...base(plan), ...variant }))
  return {
    status: 200,
    productCode: plan.number,
    modeList: modes(plan),
    coverageDetail: [...bases, ...riderCoverages(plan)],
    ...(plan.coverage === 'Annuity' && { annuityList: annuityList(plan) }),
  }
}

/**
 * Each key of the schema starts as null, so a field that no rule sets is still present in the
 * reply.
 */
const members = Object.keys(coverage.shape).map(name => [name, null])
/** A coverage before anything is known of it. */
const nothing: Coverage = Object.fromEntries(members)

function base(plan: Plan): Coverage {
  const [minSumAssured, maxSumAssured, sumMultiple] = plan.amounts.map(String)
  const [minAgeAtMaturity, maxAgeAtMaturity] = plan.maturity.map(String)
  return {
    ...nothing,
    coverageType: 'Base',
    coverageName: plan.coverage,
    minSumAssured,
    maxSumAssured,
    sumMultiple,
    ...termFields('PolicyTerm', plan.terms),
    minAgeAtMaturity,
    maxAgeAtMaturity,
    ...termFields('PremiumPayingTerm', plan.pays),
    noofLives: 'Single Life',
    ageCalculation: plan.type === 'Pension' ? 'Last Birthday' : 'Nearest Birthday',
  }
}

function riderCoverages(plan: Plan): Coverage[] {
  const rider = { ...base(plan), coverageType: 'Rider' as const }
  const sold = ridersWith(plan).map(name => ({ ...rider, coverageName: riders[name].label.IN_En }))
  // Variants for other insured types add no rider. The name is set after the variant is spread, so
  // it holds whatever the variant says.
  const ofMembers = (plan.variants ?? [])
    .filter(({ insuredType }) => insuredType === 'PrinicipalInsured' || insuredType === 'Spouse')
    .map(variant => ({ ...rider, ...variant, coverageName: 'Term Rider' }))
  return [...sold, ...ofMembers]
}

function modes({ amounts, yearly, single }: Plan): PaymentMode[] {
  // Limits are for a year and are split by the number of payments: 12000 becomes 1000 when paid
  // monthly. The mark for no limit must pass undivided, or it would turn into an ordinary sum.
  const part = (amount: number, times: number) =>
    String(amount === unlimited ? unlimited : Math.round(amount / times))
  return frequenciesOf(single).map(mode => {
    const [times] = frequencies[mode]
    return {
      mode,
      minPremiumAmount: part(yearly[0], times),
      maxPremiumAmount: part(yearly[1], times),
      minSumAssured: String(amounts[0]),
      maxSumAssured: String(amounts[1]),
    }
  })
}

/**
 * Options are numbered after the filter. The numbers still match the positions that `pensionRate`
 * reads only because the deferred options stand at the end of `annuities`; keep them there.
 */
const annuityList = ({ deferrable }: Plan): AnnuityOption[] =>
  annuities
    .filter(({ deferred }) => !deferred || deferrable)
    .map(({ label }, at) => ({ annuityOption: `Option ${at + 1}`, annuityPercentage: label }))
