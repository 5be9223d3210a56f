import type { Result } from '#core/services/results'

/**
 * What travels between the quote screens and their services, with the names as the services spell them. Amounts
 * and terms that a service sends as text are texts here; an answer that wasn't given is null or left out.
 */

type Digits = string
type YesNo = 'Yes' | 'No'
type Answer = string | number | null

export interface ReplyEnvelope {
  status?: string | number
  resultInfoList?: Result[]
}

export type QuoteActivity = 'quickQuote' | 'compareQuote'
export type PercentageCompleted = '25' | '50' | '100'

// The life to be insured, and saved quotes.

/** The body of the save, and under `basicDetailsInquiry` the reply of the fetch. */
export interface BasicDetails {
  firstName: string
  middleName: string
  lastName: string
  /** 1 male, 2 female, 3 third gender. */
  gender: string
  phonenumber: string
  /** yyyy-mm-dd */
  dob: string
  email: string
  paymentFrequency: string
  countrycode: string
  quoteNumber: string
  age: number
  percentageCompleted: string
  createdDate: string
  profileId?: string
  zozType?: QuoteActivity
}

export interface BasicDetailsReply extends ReplyEnvelope {
  /** Missing, with result code 3305, when there is no such quote. */
  basicDetailsInquiry?: BasicDetails
  /** The plan that was chosen, and the answers given for it. */
  zoz_QuoteDetails?: QuoteDetails
}

/** 3301 and 3302: saved. 8040: `quoteNumber` is an earlier quote of the same person. 3303: no such quote. */
export interface BasicDetailsSaveReply extends ReplyEnvelope {
  quoteNumber?: string
  profileId?: string
}

/** The answers that a saved quote keeps. */
export interface QuoteDetails {
  quoteActivity?: QuoteActivity
  planType: string | null
  planCode: string | null
  planName: string | null
  sumAssured: Answer
  policyTerm: Answer
  premiumPayingTerm: Answer
  servivalBenefitOption: Answer
  modeOfPremiumPayment: string | null
  riderEnable?: YesNo
  fundsOptedFor?: string
  tobacoStatus?: YesNo
  premiumAmount?: Answer
  singlePremium?: Answer
  typeOfAnnuity?: Answer
  hospitalCashBenefit?: Answer
  monthlyPension?: Answer
  typeOfSelection?: string
  abRider?: YesNo
  termRider?: YesNo
}

export interface QuoteSaveRequest extends QuoteDetails {
  quoteNumber: string
  plan: null
  percentageCompleted: PercentageCompleted
  /** On the saves at 25 and 50 per cent. */
  directSave?: true
}

/** A row of the list of saved quotes. */
export interface SavedQuote {
  quoteNumber: string
  firstName: string
  middleName: string
  lastName: string
  phonenumber?: string
  email?: string
  createdDate: string
  percentageCompleted: string
  planCode: string | null
}

export interface SavedQuotesReply extends ReplyEnvelope {
  basicDetails?: SavedQuote[]
}

/** Answered by a `SavedQuotesReply` with result code 2201, or 2202 when nothing was found. */
export interface ApplicationSearchRequest {
  criteria: 'ZOZApplicationID' | 'ZOZApplicantName' | 'Date'
  criteriaValue: string
  fromDate: string | null
  toDate: string | null
}

// Plans, and the rules by which their cover is chosen.

export interface ProductListRequest {
  age: number
  gender: 'Male' | 'Female' | 'ThirdGender'
}

export interface ProductListReply extends ReplyEnvelope {
  products?: Product[]
}

export interface Product {
  productCode: string
  productName: string
  planType: string
}

export interface CoverageConfiguration extends ReplyEnvelope {
  productCode: string
  modeList: PaymentMode[]
  coverageDetail: Coverage[]
  annuityList?: AnnuityOption[]
  /** The questions, where a data file describes the form. */
  formFields?: { id: string }[]
}

export interface PaymentMode {
  mode: string
  minPremiumAmount: Digits | null
  maxPremiumAmount: Digits | null
  minSumAssured: Digits | null
  maxSumAssured: Digits | null
}

export interface AnnuityOption {
  /** Its digits are the option. */
  annuityOption: string
  /** Its label. */
  annuityPercentage: string
}

export interface BenefitOption {
  /** Its digits are the value that is chosen and sent. */
  option: string
  benefitBasis?: string
  maturityBenefitPercentage?: string
}

export type TermType = 'Range' | 'Fixed' | 'Custom' | 'Formula'

export interface Coverage {
  coverageType: 'Base' | 'Rider'
  coverageName: string
  minSumAssured: Digits
  /** "99999999999" for no limit. */
  maxSumAssured: Digits
  sumMultiple: Digits

  policyTermType?: TermType
  minPolicyTerm?: Digits
  maxPolicyTerm?: Digits
  policyTermFixed?: Digits
  policyTermCustom?: Digits[]
  policyTermFormula?: string
  minAgeAtMaturity?: Digits
  maxAgeAtMaturity?: Digits

  /** Without a type the premium is paid for as long as the policy runs. */
  premiumPayingTermType?: TermType
  minPremiumPayingTerm?: Digits
  maxPremiumPayingTerm?: Digits
  premiumPayingTermFixed?: Digits
  premiumPayingTermCustom?: Digits[]
  premiumPayingTermFormula?: string

  noofLives: string
  ageCalculation: 'Nearest Birthday' | 'Last Birthday'

  minPremiumAmount?: Digits
  maxPremiumAmount?: Digits
  tobaccoUsage?: YesNo
  survivalBenefitList?: BenefitOption[]
  channelType?: 'direct' | 'nondirect' | 'RegularPremium'
  additions?: unknown
  insuredType?: 'PrinicipalInsured' | 'Spouse' | 'Child' | 'Parent'
  minEntryAge?: Digits
  maxEntryAge?: Digits
  hospitalCashBenefit?: Digits[]
}

// Prices.

export interface PremiumToCoverageRequest {
  planCode: string
  age: number
  premiumAmount: Answer
  policyTerm: Answer
  premiumPayingTerm: Answer
  /** "Annual" and "Half_yearly" in place of the names in the list of modes. */
  modeOfPremiumPayment: string
  survivalBenefitOption: Answer
  noOfLives: string
  baseCoverage: 'base'
  multiplicationSumValue: Answer
  tobacoStatus?: 'Smoker' | 'Non-smoker'
}

/** Status 3411 when the premium buys no cover. */
export interface PremiumToCoverageReply extends ReplyEnvelope {
  minSumAssured?: Digits
  maxSumAssured?: Digits
}

/** What every request for a price tells of the plan and the answers. */
export interface QuoteAnswers {
  quoteActivity?: QuoteActivity
  planName?: string
  planType?: string
  productCode: string
  age: number
  policyTerm?: Answer
  premiumPayingTerm?: Answer
  sumAssured?: Answer
  survivalBenefitOption?: Answer
  riderEnable?: 'YES' | 'NO' | YesNo
  tobacoStatus?: YesNo
  modeOfPremiumPayment?: string
  premiumAmount?: Answer
  singlePremium?: Answer
  typeOfAnnuity?: Answer
  hospitalCashBenefit?: Answer
  monthlyPension?: Answer
  typeOfSelection?: string
  gender?: string
  abRider?: YesNo
  termRider?: YesNo
  firstName?: string
  lastName?: string
  noOfLives?: string
  additions?: unknown
  annuityType?: string
  defermentPeriod?: Answer
}

export interface QuickQuoteRequest extends QuoteAnswers {
  jointAnnuitantDetails: { name?: string; age?: number; relationship?: string }
  quoteNumber: string
  insuredType?: 'PrincipalInsured'
  familyDetailsqni?: FamilyMember[]
}

/** Without rows, status 3409 says that there is no price for these answers. */
export interface QuickQuoteReply extends ReplyEnvelope {
  quickCalculationList?: PremiumRow[]
  planName?: string
  policyTerm?: string
  noOfLives?: string
  sumAssured?: number
  singlePremium?: number
  totalPremiumAnnual?: number
  totalPremiumHalfYearly?: number
}

export interface PremiumRow {
  paymentFrequency: string
  totalPremium: number
  basicPremium: number
  riderPremium: number
  serviceTaxAmount: number
  /** Set where this frequency isn't offered for these answers. */
  errorCode?: string
  /** The rest is sent for each member of a family. */
  insuredType?: string
  relationship?: string
  firstName?: string
  lastName?: string
  age?: number
  abRider?: YesNo
  termRider?: YesNo
  termRiderPremium?: number
  abRiderPremium?: number
}

export interface VariationQuoteRequest extends QuoteAnswers {
  quoteNumber: string
}

/** Without `totalPremium` there is no price. */
export interface VariationQuoteReply extends ReplyEnvelope {
  totalPremium?: number
  basePremium?: number
  riderPremium?: number
  serviceTaxAmount?: number
  paymentFrequency?: string
}

export interface CompareProductEntry {
  planName: string
  planType: string
  productCode: string
  age: number
  policyTerm: Answer
  premiumPayingTerm: Answer
  sumAssured: Answer
  survivalBenefitOption: Answer
  riderEnable: YesNo
  tobacoStatus: YesNo
}

export interface CompareQuoteRequest {
  quoteDetailsList: CompareProductEntry[]
  paymentFrequency: string
}

export interface CompareQuoteReply extends ReplyEnvelope {
  quoteCompareIllustrationRS?: CompareQuoteRow[]
}

export interface CompareQuoteRow {
  productCode: string
  planType: string
  planName: string
  premium: string
  totalPremium: number
  sumAssured: string
  policyTerm: string
  fourMaturity: string
  eightMaturity: string
  fourDeathBenifit: string
  eightDeathBenifit: string
}

/** What the application form begins with. */
export interface PlanDetails {
  applicationNumber?: string
  firstName: string
  gender: string
  age: number
  insuredDOB: string
  lastName: string
  middleName?: string
  mode?: string
  payWithNach: '  '
  planNameDesc: string
  planName: string
  planType: string
  policyTerm?: Answer
  premiumAmount?: Answer
  sumAssured?: Answer
  premiumTerm?: Answer
  emailID?: string
  mobileNumber?: string
  insuredId?: string
  survivalBenefitOption?: Answer
  typeOfSelection?: string
  tobacoStatus: YesNo
  riderEnable: 'YES' | 'NO'
  fundsOptedFor?: string
  annuityoption?: string
  singlepremium?: Answer
  /** In place of the sum assured, where another price of the plan was chosen. */
  singlePremium?: Answer
}

export interface PlanDetailsSaveReply extends ReplyEnvelope {
  confirmationId?: string
}

// Illustrations and documents.

export interface BenefitIllustrationPdfRequest extends QuoteAnswers {
  dob?: string
}

export interface BenefitIllustrationPdfReply extends ReplyEnvelope {
  base64Str?: string
}

export interface IllustrationRequest {
  age: number
  policyTerm?: Answer
  fundsOptedFor?: string
  sumAssured?: Answer
  annulisedPremium?: Answer
  modeOfPremiumPayment: string
  premiumTerm?: Answer
  /** In capitals, without spaces. */
  productName: string
  option?: Answer
  illustrationRiders?: { abRider: YesNo; linkedADBRider: YesNo; pwbRider: YesNo; termRider: YesNo }[]
}

/** Also the body of the request for its document. */
export interface IllustrationReply extends ReplyEnvelope {
  maturity?: IllustrationYearRow[]
  surrender?: IllustrationYearRow[]
  death?: IllustrationYearRow[]
  survival?: IllustrationYearRow[]
  age?: number
  policyTerm?: string
  sumAssured?: number
  sumOfTotalPremiums?: number
}

/** The amounts at 4 % and at 8 % a year. */
export interface IllustrationYearRow {
  endOfYear: number
  totalScenario1: number
  totalScenario2: number
}

export interface IllustrationPdfKeyReply extends ReplyEnvelope {
  fileKey?: string
}

// The family of the health plan.

export interface FamilyMember {
  id?: string
  firstName: string
  middleName: string
  lastName: string
  gender: string
  dateOfBirth: string
  quoteNo: string
  profileId: string
  userID: string
  userType: string
  userRole: string
  age: number
  /** H, W, S, D, F, M, Y or U. */
  relationship: string
  hospitalCashBenefit: string
  abRider: YesNo
  termRider: YesNo
  insuredType?: 'Parent' | 'Child' | 'Spouse'
}

export interface FamilyDetailsReply extends ReplyEnvelope {
  familyDetails?: FamilyMember[]
}
