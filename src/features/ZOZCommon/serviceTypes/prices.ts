import { z } from 'zod'
import { digits, filled, oneOf, secretOrEmpty, yesNo } from '#core/services/memberForms'
import { perRider } from '../riders'
import { activity, envelope, selection, term, typed } from './envelope'
import { member } from './family'

/** What a plan costs. Visitors ask for it, too. */

/** What every price follows from. Members without a value are left out. */
const answers = {
  quoteActivity: activity,
  planName: filled,
  planType: filled,
  productCode: digits,
  age: z.int(),
  policyTerm: term.optional(),
  premiumPayingTerm: term.optional(),
  survivalBenefitOption: digits.optional(),
  tobacoStatus: yesNo,
  modeOfPremiumPayment: z.string().optional(),
  singlePremium: typed.optional(),
  typeOfAnnuity: digits.optional(),
  monthlyPension: typed.optional(),
  typeOfSelection: selection.optional(),
  gender: oneOf('123'),
  firstName: filled,
  lastName: filled,
  additions: z.unknown().optional(),
  annuityType: z.enum(['immediate', 'deffered']).optional(),
  defermentPeriod: typed.optional(),
}

/** The same with all that a form can ask besides. */
export const allAnswers = z.strictObject({
  ...answers,
  sumAssured: typed.optional(),
  ...perRider('member', () => z.enum(['YES', 'NO'])),
  premiumAmount: z.union([z.number(), z.string()]).optional(),
  hospitalCashBenefit: digits.optional(),
  abRider: yesNo.optional(),
  termRider: yesNo.optional(),
  noOfLives: z.string(),
})
export type QuoteAnswers = z.infer<typeof allAnswers>

/** Only the annuities have additions. */
export const hasAdditions = ({ productCode, additions }: { productCode: string; additions?: unknown }) =>
  additions === undefined || ['362', '624'].includes(productCode)

export const quoteRequest = z
  .strictObject({
    ...allAnswers.shape,
    jointAnnuitantDetails: z.strictObject({
      name: filled.optional(),
      age: z.int().optional(),
      relationship: filled.optional(),
    }),
    quoteNumber: secretOrEmpty,
    insuredType: z.literal('PrincipalInsured').optional(),
    familyDetailsqni: z.array(member).optional(),
  })
  .refine(hasAdditions)
export type QuickQuoteRequest = z.infer<typeof quoteRequest>

const premiumRow = z.object({
  paymentFrequency: filled,
  totalPremium: z.number(),
  basicPremium: z.number(),
  riderPremium: z.number(),
  serviceTaxAmount: z.number(),
  /** Set where this frequency isn't offered for these answers. */
  errorCode: filled.optional(),
  /** The rest is sent for each member of a family. */
  insuredType: filled.optional(),
  relationship: filled.optional(),
  firstName: filled.optional(),
  lastName: z.string().optional(),
  age: z.int().optional(),
  abRider: yesNo.optional(),
  termRider: yesNo.optional(),
  termRiderPremium: z.number().optional(),
  abRiderPremium: z.number().optional(),
})
export type PremiumRow = z.infer<typeof premiumRow>

/** Without rows, status 3409 says that there is no price for these answers. */
export const quoteReply = z.object({
  ...envelope,
  quickCalculationList: z.array(premiumRow).optional(),
  planName: filled.optional(),
  policyTerm: z.string().optional(),
  noOfLives: filled.optional(),
  sumAssured: z.number().optional(),
  singlePremium: z.number().optional(),
  totalPremiumAnnual: z.number().optional(),
  totalPremiumHalfYearly: z.number().optional(),
})
export type QuickQuoteReply = z.infer<typeof quoteReply>

/** The price of another sum assured, for one way to pay it. */
export const variationRequest = z
  .strictObject({
    ...answers,
    sumAssured: z.number(),
    ...perRider('member', () => z.enum(['YES', 'No'])),
    quoteNumber: secretOrEmpty,
  })
  .refine(hasAdditions)
export type VariationQuoteRequest = z.infer<typeof variationRequest>

/** Without `totalPremium` there is no price. */
export const variationReply = z.object({
  ...envelope,
  totalPremium: z.number().optional(),
  basePremium: z.number().optional(),
  riderPremium: z.number().optional(),
  serviceTaxAmount: z.number().optional(),
  paymentFrequency: filled.optional(),
})
export type VariationQuoteReply = z.infer<typeof variationReply>

/** Which sums assured a premium buys. */
export const premiumToCoverage = z.strictObject({
  planCode: digits,
  age: z.int(),
  premiumAmount: digits,
  policyTerm: term,
  premiumPayingTerm: term,
  /** "Annual" and "Half_yearly" in place of the names in the list of modes. */
  modeOfPremiumPayment: filled,
  survivalBenefitOption: digits,
  noOfLives: z.string(),
  baseCoverage: z.literal('base'),
  multiplicationSumValue: digits,
  tobacoStatus: z.enum(['Smoker', 'Non-smoker']).optional(),
})
export type PremiumToCoverageRequest = z.infer<typeof premiumToCoverage>

/** Status 3411 when the premium buys no cover. */
export const coverageBought = z.object({
  ...envelope,
  minSumAssured: digits.optional(),
  maxSumAssured: digits.optional(),
})
export type PremiumToCoverageReply = z.infer<typeof coverageBought>
