import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { frequencyOf } from '#core/texts/serviceWords'
import { planOf } from './plans'
import { isJoint } from './quoteform/annuity'
import { isSignedIn } from './quoteService'
import { isYes, type QniQuote, type QuoteReq, records } from './records'
import type {
  BenefitIllustrationPdfRequest,
  IllustrationRequest,
  PlanDetails,
  QuickQuoteRequest,
  QuoteAnswers,
  QuoteSaveRequest,
  VariationQuoteRequest,
} from './serviceTypes'

/**
 * What the services are told of a quote. Every request for a price has the same answers, with what it adds and
 * leaves out. Members without a value don't travel.
 */

/** The records of a quote that has been answered. */
export const quoteRecords = (): { quote: QniQuote; answers: QuoteReq } => ({
  quote: records.QNIQUOTE as QniQuote,
  answers: records.QUOTEREQ as QuoteReq,
})

export const yesNo = (answer: unknown) => (isYes(answer) ? 'Yes' : 'No')

/** An amount that can be typed is a text for the services, also where a price has given another one. */
const typed = (amount: QuoteReq['sumAssured']) => amount?.toString()

function quoteAnswers(): QuoteAnswers {
  const { quote, answers } = quoteRecords()
  const { gender, firstName, lastName } = quote.userInfo
  return {
    quoteActivity: quote.quoteActivity,
    planName: answers.productName,
    planType: answers.planType,
    productCode: answers.productCode,
    age: Number(quote.age),
    policyTerm: answers.policyTerm,
    premiumPayingTerm: answers.premiumPayingTerm,
    sumAssured: typed(answers.sumAssured),
    survivalBenefitOption: answers.survivalBenefitOption,
    riderEnable: isYes(answers.isChecked) ? 'YES' : 'NO',
    tobacoStatus: yesNo(answers.tobacco),
    modeOfPremiumPayment: answers.modeOfPayment,
    premiumAmount: answers.totalPremium,
    singlePremium: typed(answers.singlePremium),
    typeOfAnnuity: answers.typeOfAnnuity,
    hospitalCashBenefit: answers.hcbvalue,
    monthlyPension: typed(answers.monthlyPension),
    typeOfSelection: answers.typeOfSelection,
    gender,
    abRider: answers.abRider,
    termRider: answers.termRider,
    firstName,
    lastName,
    noOfLives: answers.noOfLives,
    additions: answers.additions,
    annuityType: answers.annuityType,
    defermentPeriod: answers.defermentPeriod,
  }
}

/** Asks for the price, for each way to pay it. */
export function quoteRequest(quoteNumber: string): QuickQuoteRequest {
  const { answers } = quoteRecords()
  const { price, insuresFamily } = planOf(answers.productCode)
  const isForTwo = price === 'annuity' && isJoint(String(answers.typeOfAnnuity))
  const { name, age, relationship } = answers.jointAnnuitantDetails ?? {}
  return {
    ...quoteAnswers(),
    ...(isForTwo && { noOfLives: 'Joint Life' }),
    jointAnnuitantDetails: { name, age, relationship },
    quoteNumber: Qevsecureutil.makeDatahide(quoteNumber),
    ...(insuresFamily && familyMembers(answers)),
  }
}

/** The services know an agent's quote with its family. A visitor's is told them. */
function familyMembers({ noOfLives, familyDetails = [] }: QuoteReq): Partial<QuickQuoteRequest> {
  const insuredType = 'PrincipalInsured'
  if (isSignedIn()) return { insuredType }
  return { insuredType, familyDetailsqni: noOfLives === 'Multi Life' ? familyDetails : [] }
}

/** What another sum assured is priced by, in the order of the services. */
const variationMembers = [
  'productCode',
  'planName',
  'planType',
  'age',
  'policyTerm',
  'premiumPayingTerm',
  'sumAssured',
  'tobacoStatus',
  'survivalBenefitOption',
  'riderEnable',
  'quoteActivity',
  'typeOfSelection',
  'typeOfAnnuity',
  'singlePremium',
  'monthlyPension',
  'firstName',
  'lastName',
  'gender',
  'additions',
  'modeOfPremiumPayment',
  'annuityType',
  'defermentPeriod',
] as const

/** A service that gets one of these prices by it, whatever the sum is. Who sets another sum leaves them out. */
const outweighingSum = ['singlePremium', 'monthlyPension', 'annuityType', 'defermentPeriod']

/** Asks for the price of another sum assured, for the way to pay that was chosen. */
export function variationRequest(
  quoteNumber: string,
  sumAssured: number,
  isAskedFor = false,
): VariationQuoteRequest {
  const { isQuoteRiderChecked: riderEnable, isQuotePF: modeOfPremiumPayment } = quoteRecords().answers
  const all = { ...quoteAnswers(), sumAssured, riderEnable, modeOfPremiumPayment }
  const members = variationMembers.filter(name => !isAskedFor || !outweighingSum.includes(name))
  return {
    ...(Object.fromEntries(members.map(name => [name, all[name]])) as typeof all),
    quoteNumber: Qevsecureutil.makeDatahide(quoteNumber),
  }
}

/** Asks for the document that a customer takes home. */
export function documentRequest(): BenefitIllustrationPdfRequest {
  const { quoteActivity, planName, planType, ...others } = quoteAnswers()
  return { quoteActivity, planName, planType, dob: quoteRecords().quote.userInfo.dob, ...others }
}

/** How many premiums make a year, where it is more than one. */
const premiumsPerYear: Record<string, number | undefined> = {
  'Half Yearly': 2,
  Quarterly: 4,
  Monthly: 12,
}

/**
 * Asks what the plan could be worth. A unit-linked one starts from what is paid, the others from the sum assured and
 * the premium of a whole year.
 */
export function illustrationRequest(isLinked: boolean): IllustrationRequest {
  const { quote, answers } = quoteRecords()
  // A comparison gives the premium of a whole year, a single quote that of one payment.
  const annulisedPremium =
    quote.quoteActivity === 'quickQuote'
      ? Number(answers.annualisedPremium) * (premiumsPerYear[frequencyOf(quote.modeOfPayment)] ?? 1)
      : answers.annualisedPremium
  const amounts = isLinked
    ? { fundsOptedFor: answers.fundsOptedFor, annulisedPremium: answers.sumAssured }
    : { sumAssured: answers.finalSumAssured, annulisedPremium }
  return {
    age: Number(quote.age),
    policyTerm: answers.policyTerm,
    ...amounts,
    modeOfPremiumPayment: quote.modeOfPayment,
    premiumTerm: answers.premiumPayingTerm,
    productName: String(answers.productName).toUpperCase().replace(/\s/g, ''),
    ...(!isLinked && {
      option: answers.survivalBenefitOption,
      illustrationRiders: [
        { abRider: yesNo(answers.isChecked), linkedADBRider: 'No', pwbRider: 'No', termRider: 'No' },
      ],
    }),
  }
}

/** Saves a quote that is finished. */
export function saveRequest(quoteNumber: string): QuoteSaveRequest {
  const { quote, answers } = quoteRecords()
  return {
    quoteNumber: Qevsecureutil.makeDatahide(quoteNumber),
    quoteActivity: 'quickQuote',
    planType: answers.planType,
    planCode: answers.productCode,
    planName: answers.productName,
    sumAssured: typed(answers.finalSumAssured) ?? null,
    policyTerm: answers.policyTerm ?? null,
    premiumPayingTerm: answers.premiumPayingTerm ?? null,
    servivalBenefitOption: answers.survivalBenefitOption ?? null,
    modeOfPremiumPayment: quote.modeOfPayment,
    riderEnable: yesNo(answers.isChecked),
    fundsOptedFor: answers.fundsOptedFor,
    tobacoStatus: yesNo(answers.tobacco),
    plan: null,
    percentageCompleted: '100',
    premiumAmount: answers.totalPremium,
    singlePremium: typed(answers.singlePremium),
    typeOfAnnuity: answers.typeOfAnnuity,
    hospitalCashBenefit: answers.hcbvalue,
    monthlyPension: typed(answers.monthlyPension),
    typeOfSelection: answers.typeOfSelection,
    abRider: answers.abRider,
    termRider: answers.termRider,
  }
}

/** Tells the application form what was quoted, and for whom. */
export function planDetails(): PlanDetails {
  const { quote, answers } = quoteRecords()
  const { userInfo } = quote
  return {
    applicationNumber: records.EAPP_ZOZ?.eAppId,
    firstName: userInfo.firstName,
    gender: userInfo.gender,
    age: Number(quote.age),
    insuredDOB: userInfo.dob,
    lastName: userInfo.lastName,
    middleName: userInfo.middleName,
    mode: answers.modeOfPayment,
    payWithNach: '  ',
    planNameDesc: answers.productName,
    planName: answers.productCode,
    planType: answers.planType.slice(0, 1),
    policyTerm: answers.policyTerm,
    premiumAmount: answers.totalPremium,
    sumAssured: typed(answers.finalSumAssured),
    premiumTerm: answers.premiumPayingTerm,
    emailID: userInfo.email,
    mobileNumber: userInfo.phonenumber,
    insuredId: userInfo.profileId,
    survivalBenefitOption: answers.survivalBenefitOption,
    typeOfSelection: answers.typeOfSelection,
    tobacoStatus: yesNo(answers.tobacco),
    riderEnable: isYes(answers.isChecked) ? 'YES' : 'NO',
    fundsOptedFor: answers.fundsOptedFor,
    annuityoption: answers.typeOfAnnuity,
    singlepremium: typed(answers.singlePremium),
  }
}

/** The same for another sum than the one that was asked for first. */
export function variedPlanDetails(): PlanDetails {
  const { annuityoption, singlepremium, sumAssured, ...others } = planDetails()
  const isPaidSum = others.typeOfSelection === 'singlepremium'
  return { ...others, ...(isPaidSum ? { sumAssured: '', singlePremium: sumAssured } : { sumAssured }) }
}
