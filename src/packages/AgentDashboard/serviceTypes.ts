/*
 * Builds zod schemas for what the dashboard's services send and receive, and derives TypeScript
 * types from them with `z.infer`, so that a change to a schema changes its type as well. The
 * helper `all` gives one form to a list of member names, and its results are spread into the
 * larger objects. A plain `z.object` accepts members that it doesn't name, a strict one rejects
 * them and a loose one keeps them. Code that needs only a type should import it as a type, which
 * leaves no trace of zod at run time.
 */
import { z } from 'zod'
import { date } from '#core/services/memberForms'

/**
 * What the services of the dashboard take and give, with the names as they spell them. The types follow from this one
 * description, by which the stand-in checks each call. The page takes nothing but types from here.
 */

const all = <Form extends z.ZodType, Name extends string>(form: Form, ...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, form])) as Record<Name, Form>

/** Where a member is a text, its figure comes as one. */
const text = z.string()
/**
 * Code that reads such a member must cope with both 1500 and '1500' before it calculates. An empty
 * text passes, too.
 */
const figure = z.union([z.number(), z.string()])
/**
 * The match is exact: 'APR' passes, 'Apr' and 'APRIL' fail.
 */
const month = z.enum(['JAN', 'FEB', 'MAR', 'APR', 'MAY', 'JUN', 'JUL', 'AUG', 'SEP', 'OCT', 'NOV', 'DEC'])

/**
 * A group may be null or missing. `loadPreferences` merges the groups with `Object.assign`, which
 * skips both, so such a group adds no flags.
 */
const flags = z.record(z.string(), z.enum(['Y', 'N'])).nullish()
/**
 * When `agentPreferences` itself is null or missing, `loadPreferences` falls back to its defaults,
 * where each flag is 'N'.
 */
export const preferences = z.object({
  agentPreferences: z
    .object(all(flags, 'reminders', 'notifications', 'agentLandingPreferences', 'agentDashboardPreferences'))
    .nullish(),
})
export type AgentPreferencesReply = z.infer<typeof preferences>

// Targets

const target = z.object(
  all(
    z.int().nullable(),
    'targetedPolicies',
    'targetSa',
    'targetPreAmt',
    'targetFirstYearComm',
    'targetedAchievedPolicies',
    'targetAchievedFirstYearPrem',
    'targetAchievedFirstYearComm',
  ),
)
/**
 * Each member is a whole number or null, but its key has to be there: null passes, a missing
 * member fails.
 */
export type Targets = z.infer<typeof target>
export const targets = z.object({ agentTargetDetails: target })
export type TargetsReply = z.infer<typeof targets>

/**
 * This one is sent, not received, so a member with an unknown name is an error. Amounts travel as
 * plain digits: '1200' and '1200.50' pass, while '1,200', '-5', '.5' and an empty text fail. The
 * year needs four digits on both sides, as in '2024-2025'; '2024-25' fails.
 */
export const targetSet = z.strictObject({
  ...all(z.string().regex(/^\d+(\.\d+)?$/), 'targetPolicies', 'targetPreAmt', 'targetFirstYearComm'),
  financialYear: z.string().regex(/^\d{4}-\d{4}$/),
})
export type TargetSetRequest = z.infer<typeof targetSet>

export const targetPolicy = z.object({
  ...all(text, 'policyNumber', 'planType', 'policyTerm', 'mobileNumber'),
  doc: date,
  ...all(z.number(), 'sumAssured', 'premium', 'firstYearCommission'),
})
export type TargetPolicy = z.infer<typeof targetPolicy>

// Policies

export const planTypeRow = z.object({
  ...all(text, 'planType', 'currentYear', 'previousYear', 'agencyCode'),
  ...all(z.int(), 'currentYearPolicies', 'currentYearPremium', 'currentYearSumAssured'),
  ...all(z.int(), 'previousYearPolicies', 'previousYearPremium', 'previousYearSumAssured'),
})
export type PlanTypeRow = z.infer<typeof planTypeRow>

/**
 * `policyNumber` is text here, whereas `persistentPolicy` has a number in `policyNo`. Convert one
 * of them before comparing policies from the two lists.
 */
export const portfolioPolicy = z.object({
  ...all(text, 'planType', 'policyNumber', 'policyStatus', 'mobileNumber', 'agencyCode'),
  ...all(date, 'doc', 'fup'),
  ...all(z.int(), 'sumAssured', 'premium', 'planNumber'),
})
export type PortfolioPolicy = z.infer<typeof portfolioPolicy>

/** How many policies there are, and their part of all. The percentages are shown as they were sent. */
export const persistency = z.object({
  ...all(text, 'totalPoliciesPercentage', 'activePoliciesPercentage', 'lapsedPoliciesPercentage'),
  ...all(z.number(), 'totalPolicies', 'activePolicies', 'lapsedPolicies'),
})
export type PersistencyReply = z.infer<typeof persistency>

/**
 * `sumAssured` is text in this row and a whole number in `portfolioPolicy`, so a formatter or sort
 * written for one list may not suit the other.
 */
export const persistentPolicy = z.object({
  ...all(z.number(), 'policyNo', 'planNumber', 'instalmentPremium'),
  ...all(date, 'dateOfCommencement', 'firstUnpaidPremiumDate'),
  ...all(text, 'planName', 'paymentMode', 'policyTerm', 'sumAssured', 'status', 'mobileNumber', 'agencyCode'),
})
export type PersistentPolicy = z.infer<typeof persistentPolicy>

// Earnings

/** A month's commissions in both years; the cumulative ones have come together since April. */
export const commissionGrowth = z.object({
  monthNo: month,
  ...all(text.optional(), 'currentyearGrowth', 'previousyearGrowth'),
  ...all(figure.optional(), 'currentyearCommulativeGrowth', 'previousyearCommulativeGrowth'),
  ...all(figure.optional(), 'currentyearRenewalGrowth', 'previousyearRenewalGrowth'),
  ...all(figure.optional(), 'currentyearFypGrowth', 'previousyearFypGrowth'),
  ...all(figure.optional(), 'currentyearFpGrowth', 'previousyearFpGrowth'),
  ...all(figure.optional(), 'currentyearBonusGrowth', 'previousyearBonusGrowth'),
})
/**
 * An optional member may be missing but not null, so `{ monthNo: 'APR' }` alone is a valid row.
 * Code that reads a row has to expect undefined for any of the amounts.
 */
export type CommissionGrowth = z.infer<typeof commissionGrowth>

/**
 * `month` takes the `date` form here, not the three-letter code of the constant `month`.
 * `PolicyTerm` has a capital P, unlike `policyTerm` in the other rows, and reading it by the other
 * spelling gives undefined.
 */
export const policyCommission = z.object({
  ...all(z.int(), 'policyNo', 'planNumber', 'sumAssured'),
  instalmentPremium: z.number(),
  ...all(date, 'doc', 'month'),
  ...all(text, 'planName', 'paymentDesc', 'mobileNumber', 'PolicyTerm'),
  ...all(text, 'renewalCommission', 'bonusCommission', 'fypCommission', 'fpCommission', 'netCommission'),
})
export type PolicyWiseCommissionGrowth = z.infer<typeof policyCommission>

/** What was earned in a month of this calendar year and in the same month of the last. */
const overridingMonth = z.object({ month, ...all(figure, 'year1', 'year2') })
export const overriding = z.object({
  overRidingCommissionList: z.array(overridingMonth),
  ...all(z.number(), 'currentYearSupervisoryAgents', 'previousYearSupervisoryAgents'),
})
export type OverridingReply = z.infer<typeof overriding>

/** Amounts in rupees, with or without commas. */
const income = z.object(
  all(
    text,
    'totalIncome',
    'directCommission',
    'overridingCommission',
    'activationAllowance',
    'productivityAllowance',
    'trainingMentorshipAllowance',
    'supervisorAgentMDRTMember',
    'brigadeAllowance',
    'clubMemberAllowance',
  ),
)
/**
 * The schema asks for all nine members, but `Partial` makes the page treat each as possibly
 * missing. The income widget shows '---' for one that is.
 */
export type Income = Partial<z.infer<typeof income>>
/**
 * Both periods come in one reply, which lets the widget switch between them without a second call.
 */
export const incomes = z.object({ monthlyInfo: income, yearlyInfo: income })
export type IncomeReply = z.infer<typeof incomes>

export const rankedAgent = z.object({
  rank: figure,
  ...all(text, 'agencyCode', 'clubCode', 'agentName', 'agentType', 'mbg', 'numberOfLives', 'trailingTFYPI'),
})
export type RankedAgent = z.infer<typeof rankedAgent>

// Claims

export const claimCount = z.object(
  all(text, 'claimType', 'currentYearSumAssured', 'previousYearSumAssured', 'currentYear', 'previousYear'),
)
export type ClaimCount = z.infer<typeof claimCount>

/**
 * `commencementDate` is checked as text only, not by the `date` form, so don't count on its
 * format.
 */
export const claim = z.object({
  ...all(z.number(), 'policyNumber', 'sumAssured'),
  ...all(text, 'planName', 'claimType', 'commencementDate', 'policyTerm'),
})
export type ClaimsDetails = z.infer<typeof claim>

export const claimAlert = z.object(
  all(text, 'policyNumber', 'premium', 'sumAssured', 'claimType', 'emailId', 'mobileNumber'),
)
export type ClaimAlert = z.infer<typeof claimAlert>

/** The figures of each year up to the same month. Beside them stands the last year in full. */
const claimBusiness = z.looseObject({
  month: text,
  graphData: z.array(
    z.looseObject({
      year: text,
      ...all(z.number(), 'survivalBenefitClaims', 'nop', 'singleFPI', 'nonsingleFPI', 'totalFPI'),
    }),
  ),
})
/**
 * Since the objects are loose, the type lets any other member be read as `unknown`. A misspelt
 * name therefore isn't caught as a missing property by the compiler.
 */
export type ClaimBusiness = z.infer<typeof claimBusiness>
export const claimDetails = z.object({ agentClaimBusiness: claimBusiness })

// Incentives

export const costRatio = z.object(
  all(
    text,
    'scheduledPremium',
    'qualifyingPremium',
    'projectedSalary',
    'otherExpences',
    'estimatedCostRatio',
    'estimatedBasicIB',
  ),
)
/**
 * The member is spelt `otherExpences` here and `otherExpenses` in `performance`. Both spellings
 * are part of the data, so correcting one would break the match.
 */
export type CostRatio = Partial<z.infer<typeof costRatio>>

export const performance = z.object(
  all(
    text,
    'lastYearPremiumIncome',
    'lastYearCostRatio',
    'lastYearIB',
    'currentYearSYYPI',
    'currentYearGradedPremium',
    'currentYearQFYPI',
    'currentYearCostRatio',
    'currentYearBasicIB',
    'projectedSalary',
    'otherExpenses',
    'currentYearAgentsInforce',
    'lastYearAgentsInforce',
    'currentYearAgentsNetAddition',
    'premiumUnderSpecialPlans',
    'lapsationNumber',
    'lapsationPremium',
    'basicIBLoss',
    'numberOfRuralAgents',
    'numberOfNewActiveAgents',
  ),
)
export type Performance = Partial<z.infer<typeof performance>>
