import { z } from 'zod'
import { digits, filled, yesNo } from '#core/services/memberForms'
import { envelope } from './envelope'

/** Plans, and the rules by which their cover is chosen. */

export const productInquiry = z.strictObject({
  age: z.int(),
  gender: z.enum(['Male', 'Female', 'ThirdGender']),
})
export type ProductListRequest = z.infer<typeof productInquiry>

const product = z.object({ productCode: digits, productName: filled, planType: filled })
export type Product = z.infer<typeof product>

export const productList = z.object({ ...envelope, products: z.array(product).optional() })
export type ProductListReply = z.infer<typeof productList>

const paymentMode = z.object({
  mode: filled,
  minPremiumAmount: digits.nullable(),
  maxPremiumAmount: digits.nullable(),
  minSumAssured: digits.nullable(),
  maxSumAssured: digits.nullable(),
})
export type PaymentMode = z.infer<typeof paymentMode>

const annuityOption = z.object({
  /** Its digits are the option. */
  annuityOption: filled,
  /** Its label. */
  annuityPercentage: filled,
})
export type AnnuityOption = z.infer<typeof annuityOption>

const benefitOption = z.object({
  /** Its digits are the value that is chosen and sent. */
  option: filled,
  benefitBasis: filled.optional(),
  maturityBenefitPercentage: digits.optional(),
})

const termType = z.enum(['Range', 'Fixed', 'Custom', 'Formula'])

/** What a coverage doesn't have is null. */
export const coverage = z.object({
  coverageType: z.enum(['Base', 'Rider']),
  coverageName: filled,
  minSumAssured: digits,
  /** "99999999999" for no limit. */
  maxSumAssured: digits,
  sumMultiple: digits,

  policyTermType: termType.nullable(),
  minPolicyTerm: digits.nullable(),
  maxPolicyTerm: digits.nullable(),
  policyTermFixed: digits.nullable(),
  policyTermCustom: z.array(digits).nullable(),
  policyTermFormula: filled.nullable(),
  minAgeAtMaturity: digits.nullable(),
  maxAgeAtMaturity: digits.nullable(),

  /** Without a type the premium is paid for as long as the policy runs. */
  premiumPayingTermType: termType.nullable(),
  minPremiumPayingTerm: digits.nullable(),
  maxPremiumPayingTerm: digits.nullable(),
  premiumPayingTermFixed: digits.nullable(),
  premiumPayingTermCustom: z.array(digits).nullable(),
  premiumPayingTermFormula: filled.nullable(),

  noofLives: filled,
  ageCalculation: z.enum(['Nearest Birthday', 'Last Birthday']),

  minPremiumAmount: digits.nullable(),
  maxPremiumAmount: digits.nullable(),
  tobaccoUsage: yesNo.nullable(),
  survivalBenefitList: z.array(benefitOption).nullable(),
  channelType: z.enum(['direct', 'nondirect', 'RegularPremium']).nullable(),
  additions: z.unknown().nullable(),
  /** The services spell the first one so. */
  insuredType: z.enum(['PrinicipalInsured', 'Spouse', 'Child', 'Parent']).nullable(),
  minEntryAge: digits.nullable(),
  maxEntryAge: digits.nullable(),
  hospitalCashBenefit: z.array(digits).nullable(),
})
export type Coverage = z.infer<typeof coverage>

/** A comparison asks for all ages. */
export const coverageInquiry = z.strictObject({ productCode: digits, age: z.int().optional() })

export const coverageConfiguration = z.object({
  ...envelope,
  productCode: digits.optional(),
  modeList: z.array(paymentMode).optional(),
  coverageDetail: z.array(coverage),
  annuityList: z.array(annuityOption).optional(),
  /** The questions, where a data file describes the form. */
  formFields: z.array(z.object({ id: filled, fieldType: filled })).optional(),
})
export type CoverageConfiguration = z.infer<typeof coverageConfiguration>
