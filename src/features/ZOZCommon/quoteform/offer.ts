import { UserInfoFactory } from '#core/session/UserInfoFactory'
import type { Plan } from '../plans'
import type { Coverage, CoverageConfiguration } from '../serviceTypes'

/** What a plan offers to the life to be insured: all that a form's lists and limits follow from. */
export interface Offer {
  plan: Plan
  configuration: Partial<CoverageConfiguration>
  /** The base coverage that counts. */
  coverage: Partial<Coverage>
  /** The completed age, and the age that the plan's formulas go by. */
  age: number
  quoteAge: number
  /** What the user has chosen so far. */
  policyTerm?: string
}

/** What a base coverage must say to count, where a plan has several. */
const wanted = {
  channelType: () => UserInfoFactory.getChannel(),
  tobaccoUsage: (smokes: boolean) => (smokes ? 'yes' : 'no'),
  // The services spell it so.
  insuredType: () => 'prinicipalinsured',
}

/** The last base coverage, among those that hold for this user. */
export function baseCoverage(
  { coverageBy }: Plan,
  coverages: readonly Coverage[],
  smokes = false,
): Coverage | undefined {
  const holds = (coverage: Coverage) =>
    !coverageBy || String(coverage[coverageBy]).toLowerCase() === wanted[coverageBy](smokes)
  return coverages.findLast(coverage => coverage.coverageType === 'Base' && holds(coverage))
}

/** Whether a rider can be added. It is for grown-ups. */
export const hasRider = ({ coverageBy }: Plan, coverages: readonly Coverage[], age: number): boolean =>
  age >= 18 &&
  coverages.some(
    ({ coverageType, channelType }) =>
      coverageType === 'Rider' && (coverageBy !== 'channelType' || channelType === wanted.channelType()),
  )
