/*
 * Turns the agent's business into the dashboard's answers on targets, portfolio and persistency.
 * What differs between requests is the rest of the path, which picks the policies of the two
 * detail reports, and the account, which holds the targets between calls. Year figures follow
 * business.year and the year before it.
 */
import { day, policyRow, type Report, sum, unique } from './report'

/** Targets, and the policies that the agent has sold. */

const agentTargetDetails: Report = (business, _, { targets }) => {
  // Only sales of the current business year count towards the targets. Before any target is
  // stored, the fallback keeps the three keys present as null.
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
 * Changes the account in place, and agentTargetDetails reads the same property later.
 */
const targetSet: Report = (_, { body }, account) => {
  account.targets = {
    targetedPolicies: Number(body.targetPolicies),
    targetPreAmt: Number(body.targetPreAmt),
    targetFirstYearComm: Number(body.targetFirstYearComm),
  }
  // Nothing to report back: the new targets show when the details are asked for again.
  return {}
}

const agentPolicyDetails: Report = (business, { rest }) => ({
  portfolioDetails: business.sold(rest).map(policy => ({
    ...policyRow({ policy }),
    policyNumber: String(policy.number),
    doc: day(policy.commencement),
    premium: policy.instalment,
    firstYearCommission: policy.firstYearCommission,
  })),
})

/**
 * Compares two business years for each type of plan, one row a type.
 */
const agentPortfolio: Report = business => {
  // The types come from sold without a year, so they don't depend on the two years compared. A
  // type with no sales in one of them still gets its row, with zeros.
  const types = unique(business.sold().map(({ planType }) => planType))
  const figures = (year: number, type: string) => {
    const sold = business.sold(year).filter(({ planType }) => planType === type)
    // The order is count, premium, sum assured. Both destructurings below take the values by
    // position, so a change here must be made there too.
    return [sold.length, sum(sold, each => each.instalment), sum(sold, each => each.sumAssured)]
  }
  return {
    portfolio: types.map(planType => {
      const [currentYearPolicies, currentYearPremium, currentYearSumAssured] = figures(
        business.year,
        planType,
      )
      const [previousYearPolicies, previousYearPremium, previousYearSumAssured] = figures(
        business.year - 1,
        planType,
      )
      return {
        planType,
        currentYear: String(business.year),
        previousYear: String(business.year - 1),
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

/**
 * Here sumAssured stays the number that policyRow gives, while policyPersistency turns it into
 * text.
 */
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
  // One decimal at most, as text: 2 of 3 is 666.7, rounded to 667, and gives '66.7', while a whole
  // share gives '100' without a decimal. An empty list gives '0', where a division would give NaN.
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
 * Lists all policies of the business, whatever their year. The status words differ from those of
 * agentPortfolioDetails: 'Lapsed' and 'Active' here, 'lapsed' and 'inforce' there.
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
 * The two keys with a closing slash are the ones whose reports use the rest of the path to choose
 * policies.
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
