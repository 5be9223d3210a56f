import { z } from 'zod'
import { type Contract, date, filled, json, signedIn } from '../contract'

/** The agent's own figures: how they are asked for, and in which forms they come. */

const agent = { ...signedIn, ...json }
const noCode = { usercode: z.undefined().optional() }
const noType = { usertype: z.undefined().optional() }
/** The agent is the one who is signed in. */
const self = { ...agent, ...noType, ...noCode }
/** The agent is named. */
const named = { ...agent, usertype: filled, usercode: filled }

/** A list that comes page by page. */
const paged = { page: z.literal('1'), start: z.literal('0'), limit: z.literal('25') }

// The forms of the replies. Where a member is a text, its figure comes as one.

const all = <Form extends z.ZodType>(form: Form, names: string) =>
  Object.fromEntries(names.split(' ').map(name => [name, form]))
const texts = (names: string) => all(z.string(), names)
const numbers = (names: string) => all(z.number(), names)
const wholes = (names: string) => all(z.int(), names)
const dates = (names: string) => all(date, names)
const listOf = (name: string, row: z.ZodRawShape) => z.object({ [name]: z.array(z.object(row)) })

const month = z.enum(['JAN', 'FEB', 'MAR', 'APR', 'MAY', 'JUN', 'JUL', 'AUG', 'SEP', 'OCT', 'NOV', 'DEC'])
const numberOrText = z.union([z.number(), z.string()])
const flags = z.record(z.string(), z.enum(['Y', 'N'])).nullish()
const income = z.object(
  texts(
    'totalIncome directCommission overridingCommission activationAllowance productivityAllowance trainingMentorshipAllowance supervisorAgentMDRTMember brigadeAllowance clubMemberAllowance',
  ),
)
const oneYear = (year: string) => ({
  [`${year}Growth`]: z.string().optional(),
  ...all(
    numberOrText.optional(),
    `${year}CommulativeGrowth ${year}RenewalGrowth ${year}FypGrowth ${year}FpGrowth ${year}BonusGrowth`,
  ),
})

const commissions = listOf('commissionGrowthDetails', {
  ...wholes('policyNo planNumber sumAssured'),
  ...numbers('instalmentPremium'),
  ...dates('doc month'),
  ...texts(
    'planName paymentDesc mobileNumber renewalCommission bonusCommission fypCommission fpCommission netCommission PolicyTerm',
  ),
})

const dashboard: Record<string, Contract> = {
  getAgentPreferences: {
    method: 'GET',
    headers: self,
    reply: z.object({
      agentPreferences: z
        .object(all(flags, 'reminders notifications agentLandingPreferences agentDashboardPreferences'))
        .nullish(),
    }),
  },
  agentTargetDetails: {
    method: 'GET',
    headers: self,
    reply: z.object({
      agentTargetDetails: z.object(
        all(
          z.int().nullable(),
          'targetedPolicies targetSa targetPreAmt targetFirstYearComm targetedAchievedPolicies targetAchievedFirstYearPrem targetAchievedFirstYearComm',
        ),
      ),
    }),
  },
  'agentPolicyDetails/': {
    method: 'GET',
    headers: self,
    reply: listOf('portfolioDetails', {
      ...texts('policyNumber planType policyTerm mobileNumber'),
      ...dates('doc'),
      ...numbers('sumAssured premium firstYearCommission'),
    }),
  },
  targetSet: {
    headers: self,
    body: z.strictObject({
      ...all(z.string().regex(/^\d+(\.\d+)?$/), 'targetPolicies targetPreAmt targetFirstYearComm'),
      financialYear: z.string().regex(/^\d{4}-\d{4}$/),
    }),
  },
  'agents/claims/claimscount': {
    method: 'GET',
    headers: self,
    query: paged,
    reply: listOf(
      'claimsCount',
      texts('claimType currentYearSumAssured previousYearSumAssured currentYear previousYear'),
    ),
  },
  'agents/claims': {
    method: 'GET',
    headers: self,
    query: paged,
    reply: listOf('claims', {
      ...numbers('policyNumber sumAssured'),
      ...texts('planName claimType commencementDate policyTerm'),
    }),
  },
  commissionGrowth: {
    method: 'GET',
    headers: self,
    reply: listOf('agentCommissionGrowth', {
      monthNo: month,
      ...oneYear('currentyear'),
      ...oneYear('previousyear'),
    }),
  },
  'commissionGrowthDetails/': { method: 'GET', headers: self, reply: commissions },
  // The agent is named when the list opens with all years, and not again when a year, or all of them, is chosen.
  'commissionGrowthDetails/fullyear': { method: 'GET', headers: agent, reply: commissions },
  agentPolicyPersistency: {
    method: 'GET',
    headers: named,
    reply: z.object({
      ...texts('totalPoliciesPercentage activePoliciesPercentage lapsedPoliciesPercentage'),
      ...numbers('totalPolicies activePolicies lapsedPolicies'),
    }),
  },
  policyPersistency: {
    method: 'GET',
    headers: named,
    reply: listOf('policyPersistency', {
      ...numbers('policyNo planNumber instalmentPremium'),
      ...dates('dateOfCommencement firstUnpaidPremiumDate'),
      ...texts('planName paymentMode policyTerm sumAssured status mobileNumber agencyCode'),
    }),
  },
  agentPortfolio: {
    method: 'GET',
    headers: named,
    query: paged,
    reply: listOf('portfolio', {
      ...texts('planType currentYear previousYear agencyCode'),
      ...wholes('currentYearPolicies currentYearPremium currentYearSumAssured'),
      ...wholes('previousYearPolicies previousYearPremium previousYearSumAssured'),
    }),
  },
  'agentPortfolioDetails/': {
    method: 'GET',
    headers: { ...agent, usertype: filled, ...noCode },
    reply: listOf('portfolioDetails', {
      ...texts('planType policyNumber policyStatus mobileNumber agencyCode'),
      ...dates('doc fup'),
      ...wholes('sumAssured premium planNumber'),
    }),
  },
}

const others: Record<string, Contract> = {
  'agents/claim/alerts': {
    method: 'GET',
    headers: named,
    reply: listOf('agentAlerts', texts('policyNumber premium sumAssured claimType emailId mobileNumber')),
  },
  'agents/claim/details': {
    method: 'GET',
    headers: named,
    query: paged,
    reply: z.object({
      agentClaimBusiness: z.object({
        month: z.string(),
        graphData: z.array(
          z.object({
            year: z.string(),
            ...numbers('survivalBenefitClaims nop singleFPI nonsingleFPI totalFPI'),
          }),
        ),
      }),
    }),
  },
  'vuza/overridingcommissiongraph': {
    method: 'GET',
    headers: named,
    reply: z.object({
      overRidingCommissionList: z.array(z.object({ month, ...all(numberOrText, 'year1 year2') })),
      ...numbers('currentYearSupervisoryAgents previousYearSupervisoryAgents'),
    }),
  },
  'vuza/incomebreakup': {
    headers: named,
    body: z.strictObject({ policyNo: z.null() }),
    reply: z.object({ monthlyInfo: income, yearlyInfo: income }),
  },
  'vuza/teamranking': {
    headers: named,
    body: z.strictObject({ policyNo: z.null() }),
    reply: listOf('vuzaAgentsList', {
      rank: numberOrText,
      ...texts('agencyCode clubCode agentName agentType mbg numberOfLives trailingTFYPI'),
    }),
  },
}

/** Ordinary web servers take no POST for a file. They are asked for it as it is. */
const posted = (row: Contract): Contract[] => [row, { method: 'GET', headers: row.headers }]

/** Figures that have the address of a file beside the dashboard. */
const files: Record<string, Contract | Contract[]> = {
  PremiumIncome: posted({ headers: named, body: z.strictObject({ policyNo: z.null() }) }),
  ibandcostratio: posted({
    headers: self,
    body: z.strictObject({ context: z.literal('view') }),
    reply: z.object(
      texts(
        'scheduledPremium qualifyingPremium projectedSalary otherExpences estimatedCostRatio estimatedBasicIB',
      ),
    ),
  }),
  performancesummary: {
    method: 'GET',
    headers: self,
    query: paged,
    reply: z.object(
      texts(
        'lastYearPremiumIncome lastYearCostRatio lastYearIB currentYearSYYPI currentYearGradedPremium currentYearQFYPI currentYearCostRatio currentYearBasicIB projectedSalary otherExpenses currentYearAgentsInforce lastYearAgentsInforce currentYearAgentsNetAddition premiumUnderSpecialPlans lapsationNumber lapsationPremium basicIBLoss numberOfRuralAgents numberOfNewActiveAgents',
      ),
    ),
  },
}

const under = <Row>(before: string, rows: Record<string, Row>, after = ''): Record<string, Row> =>
  Object.fromEntries(Object.entries(rows).map(([name, row]) => [`${before}${name}${after}`, row]))

export const agentContracts: Record<string, Contract | Contract[]> = {
  ...under('AgentBFFService/agentDashboard/', dashboard),
  ...under('AgentBFFService/', others),
  ...under('Varnel/modern/resources/AgentDashboard/data/', files, '.json'),
}
