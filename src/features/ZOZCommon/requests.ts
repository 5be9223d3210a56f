import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { frequencyOf } from '#core/texts/serviceWords'
import { told, yesNo } from './answers'
import { planOf } from './plans'
import { ageOf, familyToday, getCalculatedQuoteAge } from './quoteAge'
import { isJoint } from './quoteform/annuity'
import { isSignedIn } from './quoteService'
import { type ChosenPlan, isYes, type QniQuote, type QuoteReq, records } from './records'
import { perRider } from './riders'
import type {
  BenefitIllustrationPdfRequest,
  IllustrationRequest,
  PlanDetails,
  QuickQuoteRequest,
  QuoteSaveRequest,
  VariationQuoteRequest,
} from './serviceTypes'

/** What the services are told of a quote: its answers, as the table in `answers.ts` has them, and whose they are. */

/** The records of a quote that has been answered. */
export const quoteRecords = (): { quote: QniQuote; answers: QuoteReq } => ({
  quote: records.QNIQUOTE as QniQuote,
  answers: records.QUOTEREQ as QuoteReq,
})

/** Who is insured, in every request for a price. The quote may have been answered before the last birthday. */
function insured() {
  const { quoteActivity, userInfo } = quoteRecords().quote
  const { gender, firstName, lastName } = userInfo
  return { quoteActivity, age: getCalculatedQuoteAge(), gender, firstName, lastName }
}

/** Asks for the price, for each way to pay it. */
export function quoteRequest(quoteNumber: string): QuickQuoteRequest {
  const { answers } = quoteRecords()
  const { price, insuresFamily } = planOf(answers.productCode)
  const isForTwo = price === 'annuity' && isJoint(String(answers.typeOfAnnuity))
  const { name, relationship, seconddob: dob, age } = answers.jointAnnuitantDetails ?? {}
  return {
    ...insured(),
    ...told('price', answers),
    ...(isForTwo && { noOfLives: 'Joint Life' }),
    jointAnnuitantDetails: { name, age: dob ? ageOf({ dob, age }) : age, relationship },
    quoteNumber: Qevsecureutil.makeDatahide(quoteNumber),
    ...(insuresFamily && familyMembers(answers)),
  }
}

/** The services know an agent's quote with its family. A visitor's is told them. */
function familyMembers({ noOfLives, familyDetails }: QuoteReq): Partial<QuickQuoteRequest> {
  const insuredType = 'PrincipalInsured'
  if (isSignedIn()) return { insuredType }
  return { insuredType, familyDetailsqni: noOfLives === 'Multi Life' ? familyToday(familyDetails) : [] }
}

/** Asks for the price of another sum assured, for the way to pay that was chosen. */
export function variationRequest(
  quoteNumber: string,
  sumAssured: number,
  isAskedFor = false,
): VariationQuoteRequest {
  const { answers } = quoteRecords()
  return {
    ...insured(),
    ...told('price', answers, isAskedFor ? ['always', 'onceSet'] : ['always']),
    sumAssured,
    ...perRider('member', ({ kept }) => (isYes(answers[kept]) ? 'YES' : 'No')),
    modeOfPremiumPayment: answers.isQuotePF,
    quoteNumber: Qevsecureutil.makeDatahide(quoteNumber),
  }
}

/** Asks for the document that a customer takes home. */
export function documentRequest(): BenefitIllustrationPdfRequest {
  const { quote, answers } = quoteRecords()
  return { ...insured(), dob: quote.userInfo.dob, ...told('price', answers) }
}

/** How many premiums make a year, where it is more than one. */
const premiumsPerYear: Record<string, number | undefined> = {
  'Half Yearly': 2,
  Quarterly: 4,
  Monthly: 12,
}

/** The riders that an illustration wants to know of, be they sold or not. */
const withoutRiders = { abRider: 'No', linkedADBRider: 'No', pwbRider: 'No', termRider: 'No' } as const

/**
 * Asks what the plan could be worth. A unit-linked one starts from what is paid, the others from the sum assured and
 * the premium of a whole year.
 */
export function illustrationRequest(isLinked: boolean): IllustrationRequest {
  const { quote, answers } = quoteRecords()
  const { sumAssured, fundsOptedFor, option, ...others } = told('illustration', answers)
  const common = { age: getCalculatedQuoteAge(), ...others }
  if (isLinked) return { ...common, fundsOptedFor, annulisedPremium: sumAssured ?? '' }
  // A comparison gives the premium of a whole year, a single quote that of one payment.
  const annulisedPremium =
    quote.quoteActivity === 'quickQuote'
      ? Number(answers.annualisedPremium) * (premiumsPerYear[frequencyOf(others.modeOfPremiumPayment)] ?? 1)
      : (answers.annualisedPremium ?? '')
  return {
    ...common,
    sumAssured,
    annulisedPremium,
    option,
    illustrationRiders: [
      { ...withoutRiders, ...perRider('illustrated', ({ kept }) => yesNo(answers[kept])) },
    ],
  }
}

/** What a saved quote says of a plan without answers. */
const unanswered = {
  planType: null,
  planCode: null,
  planName: null,
  sumAssured: null,
  policyTerm: null,
  premiumPayingTerm: null,
  servivalBenefitOption: null,
  modeOfPremiumPayment: null,
  plan: null,
}

/** Saves how far a quote without a price is: a plan was chosen, or has to be chosen anew. */
export const progressRequest = (quoteNumber: string, plan?: ChosenPlan): QuoteSaveRequest => ({
  quoteNumber: Qevsecureutil.makeDatahide(quoteNumber),
  quoteActivity: 'quickQuote',
  ...unanswered,
  ...(plan && { planType: plan.planType, planCode: plan.productCode, planName: plan.productName }),
  percentageCompleted: plan ? '50' : '25',
  directSave: true,
})

/** Saves a quote that is finished. */
export const saveRequest = (quoteNumber: string): QuoteSaveRequest => ({
  quoteNumber: Qevsecureutil.makeDatahide(quoteNumber),
  quoteActivity: 'quickQuote',
  ...unanswered,
  ...told('save', quoteRecords().answers),
  percentageCompleted: '100',
})

/** Tells the application form what was quoted, and for whom. */
export function planDetails(): PlanDetails {
  const { quote, answers } = quoteRecords()
  const { firstName, lastName, gender, dob } = quote.userInfo
  const { middleName = '', email = '', phonenumber = '', profileId = '' } = quote.userInfo
  return {
    applicationNumber: records.EAPP_ZOZ?.eAppId,
    firstName,
    gender,
    age: getCalculatedQuoteAge(),
    insuredDOB: dob,
    lastName,
    middleName,
    payWithNach: '  ',
    emailID: email,
    mobileNumber: phonenumber,
    insuredId: profileId,
    ...told('handOver', answers),
  }
}

/** The same for another sum than the one that was asked for first. */
export function variedPlanDetails(): PlanDetails {
  const { annuityoption, singlepremium, sumAssured, ...others } = planDetails()
  const isPaidSum = others.typeOfSelection === 'singlepremium'
  return { ...others, ...(isPaidSum ? { sumAssured: '', singlePremium: sumAssured } : { sumAssured }) }
}
