import { z } from 'zod'
import { type Contract, date, digits, filled, json } from '../contract'
import { allAnswers, hasAdditions, term, yesNo } from './priceContracts'

/** What plans are worth beside each other and year by year, and the documents of it. Visitors ask for it, too. */

/** In capitals, and without spaces. */
const planName = z.string().regex(/^[^a-z\s]+$/, 'Expected capitals without spaces')

const compared = z.strictObject({
  planName,
  planType: filled,
  productCode: digits,
  age: z.int(),
  policyTerm: digits,
  premiumPayingTerm: term,
  sumAssured: z.int(),
  survivalBenefitOption: digits,
  riderEnable: yesNo,
  tobacoStatus: yesNo,
})

const illustrated = {
  age: z.int(),
  policyTerm: term,
  modeOfPremiumPayment: filled,
  premiumTerm: term,
  productName: planName,
}

const years = z.array(
  z.strictObject({ endOfYear: z.int(), totalScenario1: z.number(), totalScenario2: z.number() }),
)
const illustration = {
  status: z.literal(200),
  maturity: years,
  surrender: years,
  death: years,
  survival: years,
  age: z.int(),
  policyTerm: digits,
  sumAssured: z.number(),
  sumOfTotalPremiums: z.number(),
}

const { quoteNumber: _, ...quoted } = allAnswers

export const illustrationContracts: Record<string, Contract> = {
  'TrevinBFFService/zoz/quoteCompare': {
    headers: json,
    body: z.strictObject({ quoteDetailsList: z.array(compared).min(2).max(3), paymentFrequency: filled }),
    reply: z.object({
      quoteCompareIllustrationRS: z.array(
        z.object({ productCode: digits, premium: digits, totalPremium: z.number(), sumAssured: digits }),
      ),
    }),
  },
  'TrevinBFFService/quickquote/illustrationDetails': {
    headers: json,
    body: z.union([
      z.strictObject({ ...illustrated, fundsOptedFor: filled, annulisedPremium: digits }),
      z.strictObject({
        ...illustrated,
        sumAssured: digits,
        annulisedPremium: term,
        option: digits,
        illustrationRiders: z.tuple([
          z.strictObject({ abRider: yesNo, linkedADBRider: yesNo, pwbRider: yesNo, termRider: yesNo }),
        ]),
      }),
    ]),
    reply: z.object(illustration).partial(),
  },
  'TrevinBFFService/quickquote/illustrationPDFkey': {
    headers: json,
    // The illustration as it came.
    body: z.strictObject(illustration),
    reply: z.object({ fileKey: filled }),
  },
  'TrevinBFFService/quickquote/biillustrationDetails': {
    headers: json,
    body: z.strictObject({ ...quoted, dob: date }).refine(hasAdditions),
    reply: z.object({ base64Str: z.base64() }),
  },
}
