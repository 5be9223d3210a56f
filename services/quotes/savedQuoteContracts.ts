import { z } from 'zod'
import { type Contract, date, digits, filled, json, secret, secretOrEmpty, signedIn } from '../contract'
import { term, typed, yesNo } from './priceContracts'

/** The life to be insured, and the quotes that agents have saved. */

const headers = { ...signedIn, ...json }
const activity = z.enum(['quickQuote', 'compareQuote'])

/** A person as the services take it, be it new or changed. */
const person = z.strictObject({
  firstName: filled,
  middleName: z.string(),
  lastName: filled,
  gender: z.enum(['1', '2', '3']),
  phonenumber: secretOrEmpty,
  dob: date,
  email: secretOrEmpty,
  paymentFrequency: z.string(),
  countrycode: z.literal('91'),
  quoteNumber: secretOrEmpty,
  age: z.int(),
  percentageCompleted: z.string(),
  createdDate: z.string(),
  profileId: secret.optional(),
  zozType: activity,
})

/** What they give of a person who is known. What is empty is null. */
const known = z.object({
  firstName: filled,
  lastName: filled,
  gender: z.literal([1, 2, 3]),
  age: digits,
  dob: date,
  quoteNumber: filled,
  profileId: filled,
})

const row = z.object({
  quoteNumber: filled,
  firstName: filled,
  lastName: filled,
  createdDate: filled,
  percentageCompleted: z.enum(['25', '50', '100']),
  planCode: digits.nullable(),
})
const list = z.object({ basicDetails: z.array(row).optional() })

const search = { fromDate: z.null(), toDate: z.null() }
const time = (clock: string) => z.string().regex(new RegExp(`^\\d{4}-\\d\\d-\\d\\dT${clock}$`))

/** A plan was chosen, or has to be chosen anew. */
const progress = z.strictObject({
  quoteNumber: secret,
  quoteActivity: z.literal('quickQuote'),
  planType: filled.nullable(),
  planCode: digits.nullable(),
  planName: filled.nullable(),
  sumAssured: z.null(),
  policyTerm: z.null(),
  premiumPayingTerm: z.null(),
  servivalBenefitOption: z.null(),
  modeOfPremiumPayment: z.null(),
  plan: z.null(),
  percentageCompleted: z.enum(['25', '50']),
  directSave: z.literal(true),
})

/** The quote has a price. */
const priced = z.strictObject({
  quoteNumber: secret,
  quoteActivity: z.literal('quickQuote'),
  planType: filled,
  planCode: digits,
  planName: filled,
  // The family's plan has none.
  sumAssured: digits.nullable(),
  policyTerm: term.nullable(),
  premiumPayingTerm: term.nullable(),
  servivalBenefitOption: digits.nullable(),
  modeOfPremiumPayment: filled,
  riderEnable: yesNo,
  fundsOptedFor: filled.optional(),
  tobacoStatus: yesNo,
  plan: z.null(),
  percentageCompleted: z.literal('100'),
  // The unit-linked plan's is the amount that was typed.
  premiumAmount: z.union([z.number(), digits]),
  singlePremium: typed.optional(),
  typeOfAnnuity: digits.optional(),
  hospitalCashBenefit: digits.optional(),
  monthlyPension: typed.optional(),
  typeOfSelection: z.enum(['sumassured', 'singlepremium', 'monthlypension']).optional(),
  abRider: yesNo.optional(),
  termRider: yesNo.optional(),
})

/** What the application form begins with. */
const planDetails = z.strictObject({
  applicationNumber: secretOrEmpty,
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
  premiumAmount: priced.shape.premiumAmount,
  sumAssured: z.union([z.literal(''), digits]).optional(),
  premiumTerm: term.optional(),
  emailID: secretOrEmpty,
  mobileNumber: secretOrEmpty,
  insuredId: secret,
  survivalBenefitOption: digits.optional(),
  typeOfSelection: priced.shape.typeOfSelection,
  tobacoStatus: yesNo,
  riderEnable: z.enum(['YES', 'NO']),
  fundsOptedFor: filled.optional(),
  annuityoption: digits.optional(),
  singlepremium: typed.optional(),
  // Another price of a plan that is paid at once: the sum is what is paid.
  singlePremium: digits.optional(),
})

export const savedQuoteContracts: Record<string, Contract | Contract[]> = {
  'TrevinBFFService/zoz/dashboard/quotes': { method: 'GET', headers, reply: list },
  'TrevinBFFService/zoz/applicationSearch': {
    headers,
    body: z.discriminatedUnion('criteria', [
      z.strictObject({ criteria: z.literal('ZOZApplicationID'), criteriaValue: secret, ...search }),
      z.strictObject({ criteria: z.literal('ZOZApplicantName'), criteriaValue: filled, ...search }),
      z.strictObject({
        criteria: z.literal('Date'),
        criteriaValue: z.literal(''),
        fromDate: time('00:00:00'),
        toDate: time('23:59:59'),
      }),
    ]),
    reply: list,
  },
  'TrevinBFFService/zoz/toEapp/': {
    method: 'GET',
    headers,
    reply: z.object({ applicationNumber: filled }),
  },
  'TrevinBFFService/zoz/basicdetails/': [
    { method: 'GET', headers, reply: z.object({ basicDetailsInquiry: known.optional() }) },
    { headers, body: person, reply: z.object({ quoteNumber: filled.optional() }) },
  ],
  'TrevinBFFService/application/plandetails': { headers, body: planDetails },
  'TrevinBFFService/zoz/quoteSave': {
    headers,
    body: z.discriminatedUnion('percentageCompleted', [progress, priced]),
  },
  'TrevinBFFService/zoz/productList': {
    headers: json,
    body: z.strictObject({ age: z.int(), gender: z.enum(['Male', 'Female', 'ThirdGender']) }),
    reply: z.object({ products: z.array(z.object({ productCode: digits, planType: filled })) }),
  },
}
