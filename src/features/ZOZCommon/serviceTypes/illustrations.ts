/*
 * Describes what is sent and answered when plans are compared, illustrated year by year and put
 * into a document. The exported types are inferred from the schemas, so a change to a schema
 * reaches the code that uses its type. Requests are strict and refuse a member they don't know,
 * while the replies, except the yearly amounts, accept unknown ones and may come without their
 * content. Members for riders come from `perRider` and those of the document request from
 * `allAnswers`, so changes there count here, too.
 */
import { z } from 'zod'
import { date, digits, filled, yesNo } from '#core/services/memberForms'
import { perRider } from '../riders'
import { envelope, term } from './envelope'
import { allAnswers, hasAdditions } from './prices'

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
  ...perRider('member', () => yesNo),
  tobacoStatus: yesNo,
})
export type CompareProductEntry = z.infer<typeof compared>

/**
 * One plan alone is refused, and so is a fourth. The frequency is given once and holds for the
 * whole list.
 */
export const comparison = z.strictObject({
  quoteDetailsList: z.array(compared).min(2).max(3),
  paymentFrequency: filled,
})
export type CompareQuoteRequest = z.infer<typeof comparison>

const comparedRow = z.object({
  productCode: digits,
  planType: filled,
  planName: filled,
  /** Of a whole year. */
  premium: digits,
  totalPremium: z.number(),
  sumAssured: digits,
  policyTerm: digits,
  fourMaturity: z.string(),
  eightMaturity: z.string(),
  fourDeathBenifit: z.string(),
  eightDeathBenifit: z.string(),
})
export type CompareQuoteRow = z.infer<typeof comparedRow>

export const comparisonReply = z.object({
  ...envelope,
  quoteCompareIllustrationRS: z.array(comparedRow).optional(),
})
export type CompareQuoteReply = z.infer<typeof comparisonReply>

/**
 * The riders travel as a list of exactly one object, so an empty list fails as well as a second
 * object.
 */
export const illustrationRequest = z
  .strictObject({
    age: z.int(),
    policyTerm: term,
    fundsOptedFor: filled.optional(),
    sumAssured: digits.optional(),
    annulisedPremium: term,
    modeOfPremiumPayment: filled,
    premiumTerm: term,
    productName: planName,
    option: digits.optional(),
    illustrationRiders: z
      .tuple([
        z.strictObject({
          ...{ abRider: yesNo, linkedADBRider: yesNo, pwbRider: yesNo, termRider: yesNo },
          ...perRider('illustrated', () => yesNo),
        }),
      ])
      .optional(),
  })
  .refine(({ fundsOptedFor, sumAssured, option, illustrationRiders }) => {
    // With funds, any one of these three is refused; without funds all three are needed. A sum and
    // an option without riders therefore fail. The text "0" counts as given, since only an empty
    // text is falsy.
    const others = [sumAssured, option, illustrationRiders]
    return fundsOptedFor ? !others.some(Boolean) : others.every(Boolean)
  }, 'Expected funds, or else a sum, an option and riders')
export type IllustrationRequest = z.infer<typeof illustrationRequest>

/** The amounts at 4 % and at 8 % a year. */
const year = z.strictObject({ endOfYear: z.int(), totalScenario1: z.number(), totalScenario2: z.number() })
export type IllustrationYearRow = z.infer<typeof year>

/** Also the body of the request for its document, which wants it as it came. */
export const illustrated = z.strictObject({
  status: z.literal(200),
  maturity: z.array(year),
  surrender: z.array(year),
  death: z.array(year),
  survival: z.array(year),
  age: z.int(),
  policyTerm: digits,
  sumAssured: z.number(),
  sumOfTotalPremiums: z.number(),
})
/**
 * The schema demands each member, but the type makes them optional, so whoever reads a reply has
 * to handle an absent list or sum.
 */
export type IllustrationReply = Partial<z.infer<typeof illustrated>>

export const documentKey = z.object({ ...envelope, fileKey: filled.optional() })
export type IllustrationPdfKeyReply = z.infer<typeof documentKey>

/**
 * A strict object refuses `dob` unless it is named, hence the new object. A shape carries no
 * refinements, so the rule on additions is stated here: they pass with product code 624 and fail
 * with 614.
 */
export const documentRequest = z.strictObject({ ...allAnswers.shape, dob: date }).refine(hasAdditions)
export type BenefitIllustrationPdfRequest = z.infer<typeof documentRequest>

export const document = z.object({ ...envelope, base64Str: z.base64().optional() })
export type BenefitIllustrationPdfReply = z.infer<typeof document>
