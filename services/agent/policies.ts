/*
 * Answers the dashboard's questions on targets and sold policies. The reports return plain
 * objects, to which the report wrapper adds the status. Targets live on the account: targetSet
 * writes them and agentTargetDetails reads them back, while the other reports count afresh from
 * the business at each call.
 */
import type { Policy } from './business'
import { day, pageOf, policyRow, type Report, sum, unique } from './report'

/** Targets, and the policies that the agent has sold. */

const agentTargetDetails: Report = (business, _, { targets }) => {
  // Achievements cover business.year alone. The three targets are null until targetSet has stored
  // some, and the keys are there either way.
  const sold = business.sold(business.year)
  return {
    agentTargetDetails: {
      ...(targets ?? { targetedPolicies: null, targetPreAmt: null, targetFirstYearComm: null }),
      targetSa: null,
      targetedAchievedPolicies: sold.length,
      targetAchievedFirstYearPrem: sum(sold, policy => policy.instalment),
      targetAchievedFirstYearComm: sum(sold, policy => policy.firstYearCommission),
    },
  }
}

/**
 * Replaces all three targets at once, so a request can't change one and keep the others. Number
 * turns the body's text into figures.
 */
const targetSet: Report = (_, { body }, account) => {
  account.targets = {
    targetedPolicies: Number(body.targetPolicies),
    targetPreAmt: Number(body.targetPreAmt),
    targetFirstYearComm: Number(body.targetFirstYearComm),
  }
  return {}
}

/**
 * The rest of the path goes to sold as it stands and decides which policies are listed.
 */
const agentPolicyDetails: Report = (business, { rest }) => ({
  portfolioDetails: business.sold(rest).map(policy => ({
    ...policyRow({ policy }),
    policyNumber: String(policy.number),
    doc: day(policy.commencement),
    premium: policy.instalment,
    firstYearCommission: policy.firstYearCommission,
  })),
})

/** What has been sold of each type of plan in this calendar year and the last, as the portal's legend names them. */
const agentPortfolio: Report = ({ policies, today }, call, { userId }) => {
  // These years start in January, unlike business.year, which is a financial year. A policy of
  // February 2024 counts here for 2024, but its financial year began in April 2023.
  const thisYear = today.getFullYear()
  const soldIn = (year: number) => policies.filter(({ commencement }) => commencement.getFullYear() === year)
  const [current, previous] = [soldIn(thisYear), soldIn(thisYear - 1)]
  // Gives count, premium and sum assured in this order, which the destructuring below relies on. A
  // type without sales in a year gets three zeros.
  const figures = (sold: Policy[], type: string) => {
    const ofType = sold.filter(({ planType }) => planType === type)
    return [ofType.length, sum(ofType, each => each.instalment), sum(ofType, each => each.sumAssured)]
  }
  // A Set keeps the order of first appearance, so this year's types come before those sold only
  // last year. The page is cut from this list before any figures are counted: start 5 and limit 5
  // give the sixth to the tenth type.
  const types = unique([...current, ...previous].map(({ planType }) => planType))
  return {
    portfolio: pageOf(types, call).map(planType => {
      const [currentYearPolicies, currentYearPremium, currentYearSumAssured] = figures(current, planType)
      const [previousYearPolicies, previousYearPremium, previousYearSumAssured] = figures(previous, planType)
      return {
        planType,
        agencyCode: userId,
        currentYear: String(thisYear),
        previousYear: String(thisYear - 1),
        currentYearPolicies,
        currentYearPremium,
        currentYearSumAssured,
        previousYearPolicies,
        previousYearPremium,
        previousYearSumAssured,
      }
    }),
  }
}

const agentPortfolioDetails: Report = (business, { rest }, { userId }) => ({
  portfolioDetails: business.sold(rest).map(policy => ({
    ...policyRow({ policy }),
    policyNumber: String(policy.number),
    policyStatus: policy.lapsed ? 'lapsed' : 'inforce',
    doc: day(policy.commencement),
    fup: day(policy.firstUnpaid),
    premium: policy.instalment,
    agencyCode: userId,
  })),
})

const agentPolicyPersistency: Report = ({ policies }) => {
  const lapsedPolicies = policies.filter(({ lapsed }) => lapsed).length
  // Rounds to one decimal by way of thousandths: 1 of 3 is 333.3, rounded to 333, and gives
  // '33.3'. Without policies the answer is '0' instead of a division by zero. As each share is
  // rounded alone, 1 and 15 of 16 give '6.3' and '93.8'.
  const percentage = (count: number) =>
    policies.length ? String(Math.round((count / policies.length) * 1000) / 10) : '0'
  return {
    totalPolicies: policies.length,
    activePolicies: policies.length - lapsedPolicies,
    lapsedPolicies,
    totalPoliciesPercentage: percentage(policies.length),
    activePoliciesPercentage: percentage(policies.length - lapsedPolicies),
    lapsedPoliciesPercentage: percentage(lapsedPolicies),
  }
}

/**
 * The spread must come first, because sumAssured is set again below as text over the number from
 * policyRow.
 */
const policyPersistency: Report = ({ policies }, _, { userId }) => ({
  policyPersistency: policies.map(policy => ({
    ...policyRow({ policy }),
    policyNo: policy.number,
    paymentMode: policy.mode,
    dateOfCommencement: day(policy.commencement),
    sumAssured: String(policy.sumAssured),
    instalmentPremium: policy.instalment,
    firstUnpaidPremiumDate: day(policy.firstUnpaid),
    status: policy.lapsed ? 'Lapsed' : 'Active',
    agencyCode: userId,
  })),
})

/**
 * Keys that end in a slash belong to the reports that read the rest of the path.
 */
export const policyReports: Record<string, Report> = {
  'agentDashboard/agentTargetDetails': agentTargetDetails,
  'agentDashboard/targetSet': targetSet,
  'agentDashboard/agentPolicyDetails/': agentPolicyDetails,
  'agentDashboard/agentPortfolio': agentPortfolio,
  'agentDashboard/agentPortfolioDetails/': agentPortfolioDetails,
  'agentDashboard/agentPolicyPersistency': agentPolicyPersistency,
  'agentDashboard/policyPersistency': policyPersistency,
}
