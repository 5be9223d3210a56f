import { z } from 'zod'
import { type Contract, digits, filled, json, secretOrEmpty } from '../contract'

/** What a plan offers, and what it costs. Visitors ask for it, too, and have no token. */

export const yesNo = z.enum(['Yes', 'No'])
/** A text where something else was typed, and an empty one where it stands for another. */
export const typed = z.union([digits, z.literal('')])
/** A term that follows from a formula is a number. */
export const term = z.union([digits, z.int()])

/** What every price follows from. Members without a value are left out. */
const answers = {
  quoteActivity: z.enum(['quickQuote', 'compareQuote']),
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
  typeOfSelection: z.enum(['sumassured', 'singlepremium', 'monthlypension']).optional(),
  gender: z.enum(['1', '2', '3']),
  firstName: filled,
  lastName: filled,
  additions: z.unknown().optional(),
  annuityType: z.enum(['immediate', 'deffered']).optional(),
  defermentPeriod: typed.optional(),
  quoteNumber: secretOrEmpty,
}

/** The same with all that a form can ask besides. */
export const allAnswers = {
  ...answers,
  sumAssured: typed.optional(),
  riderEnable: z.enum(['YES', 'NO']),
  premiumAmount: z.union([z.number(), z.string()]).optional(),
  hospitalCashBenefit: digits.optional(),
  abRider: yesNo.optional(),
  termRider: yesNo.optional(),
  noOfLives: z.string(),
}

/** Only the annuities have additions. */
export const hasAdditions = ({ productCode, additions }: { productCode: string; additions?: unknown }) =>
  additions === undefined || ['362', '624'].includes(productCode)

const price = z.object({ paymentFrequency: filled, totalPremium: z.number() })

export const priceContracts: Record<string, Contract> = {
  'TrevinBFFService/zoz/coverageInfo': {
    headers: json,
    // A comparison asks for all ages.
    body: z.strictObject({ productCode: digits, age: z.int().optional() }),
    reply: z.object({ coverageDetail: z.array(z.object({ coverageType: z.enum(['Base', 'Rider']) })) }),
  },
  'TrevinBFFService/zoz/premiumToCoverage': {
    headers: json,
    body: z.strictObject({
      planCode: digits,
      age: z.int(),
      premiumAmount: digits,
      policyTerm: term,
      premiumPayingTerm: term,
      modeOfPremiumPayment: filled,
      survivalBenefitOption: digits,
      noOfLives: z.string(),
      baseCoverage: z.literal('base'),
      multiplicationSumValue: digits,
      tobacoStatus: z.enum(['Smoker', 'Non-smoker']).optional(),
    }),
    reply: z.union([
      z.object({ minSumAssured: digits, maxSumAssured: digits }),
      z.object({ status: filled }),
    ]),
  },
  'TrevinBFFService/zoz/quote': {
    headers: json,
    body: z
      .strictObject({
        ...allAnswers,
        jointAnnuitantDetails: z.strictObject({
          name: filled.optional(),
          age: z.int().optional(),
          relationship: filled.optional(),
        }),
        insuredType: z.literal('PrincipalInsured').optional(),
        familyDetailsqni: z.array(z.object({ firstName: filled })).optional(),
      })
      .refine(hasAdditions),
    reply: z.object({ quickCalculationList: z.array(price).optional() }),
  },
  'TrevinBFFService/zoz/quoteCalculate': {
    headers: json,
    body: z
      .strictObject({ ...answers, sumAssured: z.number(), riderEnable: z.enum(['YES', 'No']) })
      .refine(hasAdditions),
    reply: z.union([price, z.object({ status: filled })]),
  },
}
