import { z } from 'zod'
import { date, digits, filled, oneOf, secret, secretOrEmpty, yesNo } from '#core/services/memberForms'
import { perRider, riderNames, riders } from '../riders'
import { activity, envelope, premium, selection, term, typed } from './envelope'

/** The life to be insured, and the quotes that agents have saved. */

/** A person as the services take it, be it new or changed. */
export const person = z.strictObject({
  firstName: filled,
  middleName: z.string(),
  lastName: filled,
  /** 1 male, 2 female, 3 third gender. */
  gender: oneOf('123'),
  phonenumber: secretOrEmpty,
  dob: date,
  email: secretOrEmpty,
  paymentFrequency: z.string(),
  countrycode: filled,
  quoteNumber: secretOrEmpty,
  age: z.int(),
  percentageCompleted: z.string(),
  createdDate: z.string(),
  profileId: secret.optional(),
  zozType: activity,
})
export type BasicDetailsSaveRequest = z.infer<typeof person>
export type BasicDetails = Omit<BasicDetailsSaveRequest, 'zozType'>

/** 3301 and 3302: saved. 8040: `quoteNumber` is an earlier quote of the same person. 3303: no such quote. */
export const personSaved = z.object({
  ...envelope,
  quoteNumber: filled.optional(),
  profileId: filled.optional(),
})
export type BasicDetailsSaveReply = z.infer<typeof personSaved>

/** The answers that a saved quote keeps. */
const answers = {
  quoteActivity: activity.optional(),
  planType: filled.nullable(),
  planCode: digits.nullable(),
  planName: filled.nullable(),
  // The family's plan has none.
  sumAssured: digits.nullable(),
  policyTerm: term.nullable(),
  premiumPayingTerm: term.nullable(),
  servivalBenefitOption: digits.nullable(),
  modeOfPremiumPayment: filled.nullable(),
  ...perRider('member', () => yesNo.optional()),
  fundsOptedFor: filled.optional(),
  tobacoStatus: yesNo.optional(),
  premiumAmount: premium.optional(),
  singlePremium: typed.optional(),
  typeOfAnnuity: digits.optional(),
  hospitalCashBenefit: digits.optional(),
  monthlyPension: typed.optional(),
  typeOfSelection: selection.optional(),
  abRider: yesNo.optional(),
  termRider: yesNo.optional(),
}
export const savedAnswers = z.object(answers)
export type QuoteDetails = z.infer<typeof savedAnswers>

const saved = { quoteNumber: secret, quoteActivity: z.literal('quickQuote'), plan: z.null() }

/** The quote has a price. */
const priced = z
  .strictObject({ ...answers, ...saved, percentageCompleted: z.literal('100') })
  .refine(
    quote =>
      quote.planType &&
      quote.planCode &&
      quote.planName &&
      quote.modeOfPremiumPayment &&
      quote.premiumAmount &&
      riderNames.every(name => quote[riders[name].member]) &&
      quote.tobacoStatus,
    'Expected a price and its answers',
  )

/** A plan was chosen, or has to be chosen anew. */
const progress = z.strictObject({
  ...saved,
  planType: answers.planType,
  planCode: answers.planCode,
  planName: answers.planName,
  sumAssured: z.null(),
  policyTerm: z.null(),
  premiumPayingTerm: z.null(),
  servivalBenefitOption: z.null(),
  modeOfPremiumPayment: z.null(),
  percentageCompleted: z.enum(['25', '50']),
  directSave: z.literal(true),
})

export const quoteSave = z.discriminatedUnion('percentageCompleted', [progress, priced])
export type QuoteSaveRequest = z.infer<typeof quoteSave>

/** A person who is known, with the plan that was chosen and the answers given for it. What is empty is null. */
export const personKnown = z.object({
  ...envelope,
  /** Missing, with result code 3305, when there is no such quote. */
  basicDetailsInquiry: z
    .object({
      firstName: filled,
      middleName: filled.nullable(),
      lastName: filled,
      gender: z.literal([1, 2, 3]),
      phonenumber: filled.nullable(),
      dob: date,
      email: filled.nullable(),
      age: digits,
      quoteNumber: filled,
      percentageCompleted: filled,
      createdDate: filled,
      profileId: filled,
    })
    .optional(),
  zoz_QuoteDetails: savedAnswers.optional(),
})
export type BasicDetailsReply = z.infer<typeof personKnown>

/** A row of the list of saved quotes. */
const row = z.object({
  quoteNumber: filled,
  firstName: filled,
  middleName: z.string(),
  lastName: filled,
  phonenumber: z.string().optional(),
  email: z.string().optional(),
  createdDate: filled,
  percentageCompleted: z.string().regex(/^(25|50|100)$/),
  planCode: digits.nullable(),
})
export type SavedQuote = z.infer<typeof row>

export const savedQuotes = z.object({ ...envelope, basicDetails: z.array(row).optional() })
export type SavedQuotesReply = z.infer<typeof savedQuotes>

const anyTime = { fromDate: z.null(), toDate: z.null() }
const time = (clock: string) => z.string().regex(new RegExp(`^\\d{4}-\\d\\d-\\d\\dT${clock}$`))

/** Answered by saved quotes with result code 2201, or 2202 when nothing was found. */
export const quoteSearch = z.discriminatedUnion('criteria', [
  z.strictObject({ criteria: z.literal('ZOZApplicationID'), criteriaValue: secret, ...anyTime }),
  z.strictObject({ criteria: z.literal('ZOZApplicantName'), criteriaValue: filled, ...anyTime }),
  z.strictObject({
    criteria: z.literal('Date'),
    criteriaValue: z.literal(''),
    fromDate: time('00:00:00'),
    toDate: time('23:59:59'),
  }),
])
export type ApplicationSearchRequest = z.infer<typeof quoteSearch>

/** What the application form begins with. */
export const planDetails = z.strictObject({
  applicationNumber: secretOrEmpty.optional(),
  firstName: filled,
  gender: person.shape.gender,
  age: z.int(),
  insuredDOB: date,
  lastName: filled,
  middleName: z.string(),
  mode: filled,
  payWithNach: z.literal('  '),
  planNameDesc: filled,
  planName: digits,
  planType: z.string().length(1),
  policyTerm: term.optional(),
  premiumAmount: premium,
  sumAssured: typed.optional(),
  premiumTerm: term.optional(),
  emailID: secretOrEmpty,
  mobileNumber: secretOrEmpty,
  insuredId: secret,
  survivalBenefitOption: digits.optional(),
  typeOfSelection: selection.optional(),
  tobacoStatus: yesNo,
  ...perRider('member', () => z.enum(['YES', 'NO'])),
  fundsOptedFor: filled.optional(),
  annuityoption: digits.optional(),
  singlepremium: typed.optional(),
  /** In place of the sum assured, where another price of a plan was chosen that is paid at once. */
  singlePremium: digits.optional(),
})
export type PlanDetails = z.infer<typeof planDetails>

export const planDetailsSaved = z.object({ ...envelope, confirmationId: filled.optional() })
export type PlanDetailsSaveReply = z.infer<typeof planDetailsSaved>
