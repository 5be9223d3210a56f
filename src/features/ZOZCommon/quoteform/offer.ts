import { UserInfoFactory } from '#core/session/UserInfoFactory'
import type { Plan } from '../plans'
import { type RiderName, riderNames, riderOf } from '../riders'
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

/** For whom a coverage is, in the same words; the empty text for everybody. */
const audience = (coverageBy: Plan['coverageBy'], coverage: Coverage): string =>
  String((coverageBy && coverage[coverageBy]) ?? '').toLowerCase()

/** The last base coverage, of those for this user if there are any. */
export function baseCoverage(
  { coverageBy }: Plan,
  coverages: readonly Coverage[],
  smokes = false,
): Coverage | undefined {
  const last = (whom: string) =>
    coverages.findLast(each => each.coverageType === 'Base' && audience(coverageBy, each) === whom)
  return last(coverageBy ? wanted[coverageBy](smokes) : '') ?? last('')
}

/** The riders that the services sell with a plan. They are for grown-ups. */
export function ridersIn({ coverageBy }: Plan, coverages: readonly Coverage[], age: number): RiderName[] {
  if (age < 18) return []
  const sold = coverages
    .filter(({ coverageType }) => coverageType === 'Rider')
    .filter(
      rider =>
        coverageBy !== 'channelType' || ['', wanted.channelType()].includes(audience(coverageBy, rider)),
    )
    .map(({ coverageName }) => riderOf(coverageName))
  return riderNames.filter(name => sold.includes(name))
}
