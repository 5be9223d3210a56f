import { financialYearOf } from '#core/formats/dates'
import type { Business } from './business'
import { teamPremium } from './earnings'
import { type Report, sum } from './report'

/**
 * The incentive bonus for the first-year premium of the agent and the team: the less of it the agent's pay and expenses
 * take, which is the cost ratio, the more bonus it brings.
 */

const lastYearsRatio = 4

const bonus = (premium: number, ratio: number) => Math.max(0, premium * (0.08 - ratio / 100))

const texts = (figures: Record<string, number>) =>
  Object.fromEntries(Object.entries(figures).map(([name, figure]) => [name, figure.toFixed()]))

function figuresOf(business: Business) {
  const { year, policies, team } = business
  const premiumOf = (year: number) =>
    sum(business.sold(year), ({ instalment }) => instalment) +
    teamPremium(business, month => financialYearOf(month) === year)
  const [last, current] = [premiumOf(year - 1), premiumOf(year)]
  const costs = (last * lastYearsRatio) / 100
  const sold = business.sold(year)
  const lapsed = policies.filter(each => each.lapsed && financialYearOf(each.commencement) >= year - 1)
  return {
    last,
    current,
    /** What is paid year after year. */
    qualifying: current - sum(sold, ({ plan, instalment }) => (plan.single ? instalment : 0)),
    special: sum(sold, ({ plan, instalment }) => (plan.type === 'Endowment' ? 0 : instalment)),
    salary: costs * 0.9,
    expenses: costs * 0.1,
    ratio: current ? (costs / current) * 100 : 0,
    lapsed,
    lostPremium: sum(lapsed, ({ instalment }) => instalment),
    agents: team.length,
    newAgents: Math.floor(team.length / 6),
  }
}

/** What each step of the cost ratio asks for in premium, and the bonus that it brings. */
export function premiumIncome(business: Business) {
  const { last, current } = figuresOf(business)
  return [3, 3.5, 4, 4.5].map(ratio => {
    const expected = (last * lastYearsRatio) / ratio
    return {
      ...texts({
        SFYPI: current,
        SFYPItobedone: Math.max(0, expected - current),
        expectedSFYPI: expected,
        basicIB: bonus(expected, ratio),
      }),
      costRatio: ratio.toFixed(1),
    }
  })
}

const performanceSummary: Report = business => {
  const { last, current, qualifying, ratio, agents, newAgents, ...more } = figuresOf(business)
  return {
    ...texts({
      lastYearPremiumIncome: last,
      lastYearIB: bonus(last, lastYearsRatio),
      currentYearSYYPI: current,
      currentYearGradedPremium: (current + qualifying) / 2,
      currentYearQFYPI: qualifying,
      currentYearBasicIB: bonus(qualifying, ratio),
      projectedSalary: more.salary,
      otherExpenses: more.expenses,
      currentYearAgentsInforce: agents,
      lastYearAgentsInforce: agents - newAgents,
      currentYearAgentsNetAddition: newAgents,
      premiumUnderSpecialPlans: more.special,
      lapsationNumber: more.lapsed.length,
      lapsationPremium: more.lostPremium,
      basicIBLoss: bonus(more.lostPremium, ratio),
      numberOfRuralAgents: agents / 3,
      numberOfNewActiveAgents: newAgents,
    }),
    lastYearCostRatio: last ? lastYearsRatio.toFixed(2) : '0',
    currentYearCostRatio: ratio.toFixed(2),
  }
}

const costRatio: Report = business => {
  const { current, qualifying, salary, expenses, ratio } = figuresOf(business)
  return {
    ...texts({
      scheduledPremium: current,
      qualifyingPremium: qualifying,
      projectedSalary: salary,
      otherExpences: expenses,
      estimatedBasicIB: bonus(qualifying, ratio),
    }),
    ...Object.fromEntries(
      ['scheduledPremium', 'qualifyingPremium', 'projectedSalary', 'otherExpences'].map(name => [
        `${name}Estimate`,
        '',
      ]),
    ),
    context: 'view',
    estimatedCostRatio: ratio.toFixed(2),
  }
}

/** What has the address of a file has its form, too: figures alone, without a word on how the request went. */
const asFile =
  (count: Report): Report =>
  (...asked) => ({ ...count(...asked), status: undefined })

export const incentiveReports: Record<string, Report> = {
  performancesummary: asFile(performanceSummary),
  ibandcostratio: asFile(costRatio),
}
