/*
 * Works out an agent's income from the commissions on own policies and from a share of the team's
 * sales, and ranks the team by what it sold. Everything is added up anew from the Business at each
 * call. Some reports go by financial years, which begin in April, others by calendar years, so a
 * year passed to a filter must be of the right kind.
 */
import { currencyFormatWithoutCurrSym } from '#core/formats/amounts'
import { financialYearOf } from '#core/formats/dates'
import { type Business, type Commission, monthsAfter, type Policy } from './business'
import { day, monthName, policyRow, type Report, sameMonth, sum } from './report'

/** What the agent earns: on own sales, on the team's, and in all. */

const total = ({ fp, fyp, renewal, bonus }: Commission) => fp + fyp + renewal + bonus

/** The commissions of a year, month by month from April on, with what has come together so far. */
const commissionGrowth: Report = ({ commissions, year, today }) => {
  // Gives one month's part of a row, with the year's name before each key so that both years fit
  // into one object. A month that hasn't begun adds no keys at all.
  const figures = (name: 'currentyear' | 'previousyear', start: number, at: number) => {
    // Date carries months past December over: where at is 9, month 12 becomes January of the next
    // calendar year.
    const month = new Date(start, 3 + at)
    if (month > today) return {}
    // Runs from April to the end of this month, as the financial year bounds it from below. The
    // month alone is then cut out of it.
    const until = commissions.filter(
      each => financialYearOf(each.month) === start && each.month < monthsAfter(month, 1),
    )
    const earned = until.filter(each => each.month >= month)
    return {
      [`${name}Growth`]: String(sum(earned, total)),
      [`${name}CommulativeGrowth`]: sum(until, total),
      [`${name}RenewalGrowth`]: sum(earned, each => each.renewal),
      [`${name}FypGrowth`]: sum(earned, each => each.fyp),
      [`${name}FpGrowth`]: sum(earned, each => each.fp),
      [`${name}BonusGrowth`]: sum(earned, each => each.bonus),
    }
  }
  if (!commissions.length) return { agentCommissionGrowth: [] }
  return {
    agentCommissionGrowth: Array.from({ length: 12 }, (_, at) => ({
      monthNo: monthName(3 + at).toUpperCase(),
      ...figures('previousyear', year - 1, at),
      ...figures('currentyear', year, at),
    })),
  }
}

/** What each policy has brought in a financial year, or in the last two, with the month of the last instalment. */
const commissionGrowthDetails: Report = ({ commissions, year }, { rest }) => {
  const earned = new Map<Policy, Commission>()
  for (const each of commissions) {
    const from = financialYearOf(each.month)
    // Without a year, as where the rest is 'fullyear', Number gives NaN and the last two financial
    // years count.
    if (Number(rest) ? from !== Number(rest) : from < year - 1) continue
    const { fp, fyp, renewal, bonus } = earned.get(each.policy) ?? { fp: 0, fyp: 0, renewal: 0, bonus: 0 }
    // The spread takes the month from the latest commission, while the four sums are carried on.
    // This relies on a policy's commissions being listed by date, as Business adds them.
    earned.set(each.policy, {
      ...each,
      fp: fp + each.fp,
      fyp: fyp + each.fyp,
      renewal: renewal + each.renewal,
      bonus: bonus + each.bonus,
    })
  }
  return {
    commissionGrowthDetails: [...earned.values()].map(each => ({
      ...policyRow(each),
      PolicyTerm: String(each.policy.term),
      policyNo: each.policy.number,
      doc: day(each.policy.commencement),
      month: day(each.month),
      paymentDesc: each.policy.mode,
      instalmentPremium: each.policy.instalment,
      renewalCommission: String(each.renewal),
      bonusCommission: String(each.bonus),
      fypCommission: String(each.fyp),
      fpCommission: String(each.fp),
      netCommission: String(total(each)),
    })),
  }
}

/** What the team has sold in a time. */
export const teamPremium = ({ team }: Business, within: (month: Date) => boolean): number =>
  sum(team, ({ sales }) =>
    sum(
      sales.filter(({ month }) => within(month)),
      ({ premium }) => premium,
    ),
  )

/** What the agent earns on it. */
const overriding = (business: Business, within: (month: Date) => boolean) =>
  Math.round(teamPremium(business, within) * 0.05)

const overridingcommissiongraph: Report = business => ({
  overRidingCommissionList: Array.from({ length: 12 }, (_, at) => {
    // The year is a calendar year here, and at counts from January.
    const earned = (year: number) => overriding(business, month => sameMonth(month, new Date(year, at)))
    const thisYear = business.today.getFullYear()
    return {
      month: monthName(at).toUpperCase(),
      year1: at > business.today.getMonth() ? '' : earned(thisYear),
      year2: earned(thisYear - 1),
    }
  }),
  currentYearSupervisoryAgents: Math.ceil(business.team.length / 4),
  previousYearSupervisoryAgents: Math.floor(business.team.length / 5),
})

/**
 * Sorting works on the new array from map, so the team keeps its own order, and on numbers, before
 * they become text. On 15 August 2024 the sales counted are those of September 2023 to August
 * 2024, because each is dated on the first of its month.
 */
const teamranking: Report = ({ team, today }) => ({
  vuzaAgentsList: team
    .map(({ agencyCode, agentName, sales }) => ({
      agencyCode,
      agentName,
      trailingTFYPI: sum(
        sales.filter(({ month }) => month > monthsAfter(today, -12)),
        ({ premium }) => premium,
      ),
    }))
    .sort((one, other) => other.trailingTFYPI - one.trailingTFYPI)
    .map((agent, at) => ({
      ...agent,
      trailingTFYPI: String(agent.trailingTFYPI),
      numberOfLives: String(Math.ceil(agent.trailingTFYPI / 20_000)),
      clubCode: at < 3 ? 'DM' : '',
      agentType: 'AG',
      mbg: 'Y',
      rank: at + 1,
    })),
})

const incomebreakup: Report = business => {
  const { year, today, policies } = business
  // The months of the financial year begun so far: April is 3, so (3 + 9) % 12 + 1 gives 1, while
  // January gives 10 and March 12.
  const months = ((today.getMonth() + 9) % 12) + 1
  // Serves a month and a year alike: within picks the commissions and team sales, and months,
  // which hides the outer one, multiplies the fixed allowances.
  const income = (within: (date: Date) => boolean, months: number) => {
    // Who has sold nothing yet gets no allowances.
    const paid = policies.length ? months : 0
    const directCommission = sum(
      business.commissions.filter(({ month }) => within(month)),
      total,
    )
    const amounts = {
      directCommission,
      overridingCommission: overriding(business, within),
      productivityAllowance: Math.round(directCommission * 0.06),
      brigadeAllowance: 0,
      trainingMentorshipAllowance: 1500 * paid,
      activationAllowance: 1000 * paid,
      supervisorAgentMDRTMember: 0,
      clubMemberAllowance: 2500 * paid,
    }
    // Added up while the amounts are still numbers, as formatting turns them into text.
    const totalIncome = sum(Object.values(amounts), amount => amount)
    return Object.fromEntries(
      Object.entries({ totalIncome, ...amounts }).map(([name, amount]) => [
        name,
        currencyFormatWithoutCurrSym(amount),
      ]),
    )
  }
  return {
    monthlyInfo: income(date => sameMonth(date, today), 1),
    yearlyInfo: income(date => financialYearOf(date) === year && date <= today, months),
  }
}

export const earningReports: Record<string, Report> = {
  'agentDashboard/commissionGrowth': commissionGrowth,
  'agentDashboard/commissionGrowthDetails/': commissionGrowthDetails,
  'vuza/overridingcommissiongraph': overridingcommissiongraph,
  'vuza/teamranking': teamranking,
  'vuza/incomebreakup': incomebreakup,
}
