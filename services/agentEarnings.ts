/*
 * Counts the agent's earnings from two sources: the commissions on own policies, and a share of
 * 0.05 of the premiums that the team has sold. The growth reports and the income breakup go by
 * financial years from April, whereas the overriding graph goes by calendar years. Both sources
 * pass through the same sum helper, and the income breakup brings them together with the
 * allowances.
 */
import { currencyFormatWithoutCurrSym } from '#core/Util/amounts'
import { type Business, type Commission, financialYearOf, monthsAfter } from './business'
import { day, monthName, policyRow, type Report, sameMonth, sum } from './report'

/** What the agent earns: on own sales, on the team's, and in all. */

const total = ({ fp, fyp, renewal, bonus }: Commission) => fp + fyp + renewal + bonus

/** The commissions of a year, month by month from April on, with what has come together so far. */
const commissionGrowth: Report = ({ commissions, year, today }) => {
  // Builds one year's half of a row. The name becomes the prefix of the keys, so both halves fit
  // into one object without a clash.
  const figures = (name: 'currentyear' | 'previousyear', start: number, at: number) => {
    // Month 3 is April, and Date carries an overflow into the next year: at 9 gives month 12,
    // which is January of start + 1.
    const month = new Date(start, 3 + at)
    // A month that hasn't begun adds no keys, so its row keeps the month's name and last year's
    // figures.
    if (month > today) return {}
    // Everything from April to the end of this month. With 100 earned in April and 50 in May, May
    // shows a growth of 50 and a cumulative growth of 150.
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
  // Without commissions the list is empty, rather than twelve rows of zeros.
  if (!commissions.length) return { agentCommissionGrowth: [] }
  return {
    agentCommissionGrowth: Array.from({ length: 12 }, (_, at) => ({
      monthNo: monthName(3 + at).toUpperCase(),
      ...figures('previousyear', year - 1, at),
      ...figures('currentyear', year, at),
    })),
  }
}

/**
 * A year in the path selects that financial year. When the rest is no number or zero, the current
 * and the previous one are listed together. PolicyTerm comes from the plan, next to policyTerm,
 * which policyRow takes from the policy itself.
 */
const commissionGrowthDetails: Report = ({ commissions, year }, { rest }) => ({
  commissionGrowthDetails: commissions
    .filter(({ month }) =>
      Number(rest) ? financialYearOf(month) === Number(rest) : financialYearOf(month) >= year - 1,
    )
    .map(earned => ({
      ...policyRow(earned),
      PolicyTerm: String(earned.policy.plan.term),
      policyNo: earned.policy.number,
      doc: day(earned.policy.commencement),
      month: day(earned.month),
      paymentDesc: earned.policy.mode,
      instalmentPremium: earned.policy.instalment,
      renewalCommission: String(earned.renewal),
      bonusCommission: String(earned.bonus),
      fypCommission: String(earned.fyp),
      fpCommission: String(earned.fp),
      netCommission: String(total(earned)),
    })),
})

/** What the agent earns on the team's sales of a time. */
const overriding = ({ team }: Business, within: (month: Date) => boolean) =>
  Math.round(
    sum(team, ({ sales }) =>
      sum(
        sales.filter(({ month }) => within(month)),
        ({ premium }) => premium * 0.05,
      ),
    ),
  )

/**
 * Months of this year that are still to come show an empty text instead of 0. The supervisory
 * counts derive from the team's size: a team of 10 gives 3 now (2.5 rounded up) and 2 for the year
 * before.
 */
const overridingcommissiongraph: Report = business => ({
  overRidingCommissionList: Array.from({ length: 12 }, (_, at) => {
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
 * Sorting needs the premium as a number, so it becomes text only afterwards, together with the
 * rank. The first map makes a new array, which leaves the order of the team itself untouched.
 * Equal premiums get successive ranks in team order.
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
    .map((agent, at) => ({ ...agent, trailingTFYPI: String(agent.trailingTFYPI), rank: at + 1 })),
})

const incomebreakup: Report = business => {
  const { year, today, policies } = business
  // Months of the financial year so far, the current one included: April gives 12 % 12 + 1 = 1,
  // January 9 + 1 = 10, and March 11 + 1 = 12.
  const months = ((today.getMonth() + 9) % 12) + 1
  const income = (within: (date: Date) => boolean, months: number) => {
    // Who has sold nothing yet gets no allowances.
    const paid = policies.length ? months : 0
    const directCommission = sum(
      business.commissions.filter(({ month }) => within(month)),
      total,
    )
    // The fixed allowances come to 5000 a month. A direct commission of 10,000 in one month,
    // without team sales, adds 600 for productivity and makes 15,600 in all.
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
    // Added up while the amounts are still numbers, before the formatting below.
    const totalIncome = sum(Object.values(amounts), amount => amount)
    return Object.fromEntries(
      Object.entries({ totalIncome, ...amounts }).map(([name, amount]) => [
        name,
        currencyFormatWithoutCurrSym(amount),
      ]),
    )
  }
  // The number of months must fit the period that the function lets through, since the allowances
  // are multiplied by it.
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
