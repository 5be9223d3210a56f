import type { Values } from '#core/forms/rules'
import { kept } from '#core/session/kept'
import type { KeptName } from '#core/session/keptRecords'
import type { SavedAnswers } from './answers'
import type { perRider, RiderName } from './riders'
import type {
  BasicDetails,
  CompareProductEntry,
  Coverage,
  FamilyMember,
  PaymentMode,
  QuoteActivity,
} from './serviceTypes'

/**
 * The quote that is under way: who is insured, the chosen plan, and the answers given for it. This is its one place.
 * Screens ask here each time, change the records here and save them, which outlives a reload; none keeps one in a field.
 */

type Text = string
type Amount = string | number | null

/** The life to be insured, as it was typed. */
export interface UserInfo {
  /** The number under which the services keep the quote. A visitor's quote has none. */
  quoteNumber?: Text
  firstName: Text
  middleName?: Text
  lastName: Text
  /** 1 male, 2 female, 3 third gender. */
  gender: Text
  phonenumber?: Text
  /** yyyy-mm-dd */
  dob: Text
  email?: Text
  age: number
  profileId?: Text
  /** "100" once the quote has a price. */
  percentageCompleted?: Text
}

/** The quote's session: what kind it is, and for whom. */
export interface QniQuote {
  quoteActivity: QuoteActivity
  userInfo: UserInfo
  /** The age that the last price was for, or the last answers. Requests work it out anew. */
  age?: number
  /** "No" once plans were chosen. */
  isProductFirst: '' | 'No'
  /** The plan, or the set of plans, is the one that `QUOTEREQ` has answers for. */
  isSameProduct: boolean | ''
  modeOfPayment: Text
  /** A saved quote was reopened: `zoz_QuoteDetails` has its answers. */
  quoteDetailsFromId: boolean
  /** The saved quote was found when a new one began. The agent has another plan in mind, as a rule. */
  wasDuplicate?: boolean
  /** A quote that has a price is open for change. */
  onEditQuote?: boolean
  /** "1" for a quote that began in the needs analysis, and returns there. */
  fromFNAApp?: '1'
}

export interface ChosenPlan {
  planType: Text
  productName: Text
  productCode: Text
}

/** Which riders are chosen. */
type ChosenRiders = Partial<ReturnType<typeof perRider<'kept', boolean | 'Yes' | 'No'>>>

/** The chosen plan, its limits, and the answers. */
export interface QuoteReq extends ChosenPlan, ChosenRiders {
  /** The plans of a comparison. */
  products?: ChosenPlan[]

  // The plan's limits.
  minSumAssured?: Amount
  maxSumAssured?: Amount
  minSAProductCode?: Text
  maxSAProductCode?: Text
  multiplicationSumValue?: Amount
  containsRider?: boolean
  /** Which riders those are. */
  soldRiders?: readonly RiderName[]
  premiumPayingTermType?: Text | null
  premiumPayingTermFixed?: Text | null
  premiumPayingTermFormula?: Text | null
  ageCalculation?: Coverage['ageCalculation']
  noOfLives?: Text
  paymentModeList?: PaymentMode[]
  hcbList?: Text[]
  insuredTypeMinMaxAgeData?: Pick<Coverage, 'insuredType' | 'minEntryAge' | 'maxEntryAge'>[]
  additions?: unknown

  // The answers.
  policyTerm?: Amount
  sumAssured?: Amount
  premiumPayingTerm?: Amount
  survivalBenefitOption?: Amount
  tobacco?: boolean | 'Yes' | 'No' | null
  quoteTypeValidation?: 'Coverage' | 'Premium'
  fundsOptedFor?: Text
  modeOfPaymentUlip?: Text
  /** The least and the most that the premium buys with which the user began. */
  recommended?: [number, number]
  hcbvalue?: Text
  termRider?: 'Yes' | 'No'
  abRider?: 'Yes' | 'No'
  /** The family of a visitor, whose quote the services don't keep. */
  familyDetails?: FamilyMember[]
  /** The family that an agent's price is for. */
  pricedFamily?: Text
  /** What stands in a member's form and isn't saved. A new member has no `partyId`. */
  typedMember?: Partial<FamilyMember> & { partyId: string }
  typeOfSelection?: 'sumassured' | 'singlepremium' | 'monthlypension'
  singlePremium?: Amount
  monthlyPension?: Amount
  typeOfAnnuity?: Text
  annuityType?: Text
  defermentPeriod?: Amount
  /** What stands in the form and has no price yet. */
  typed?: Partial<QuoteReq>
  /** The second life of a joint annuity. */
  jointAnnuitantDetails?: { name?: Text; age?: number; relationship?: Text; seconddob?: Text }

  // The price that was chosen.
  modeOfPayment?: Text
  totalPremium?: Amount
  finalSumAssured?: Amount
  annualisedPremium?: Amount
  sumAssuredFirst?: number
  sumAssuredMinusTen?: number
  sumAssuredPlusTen?: number
  isQuotePF?: Text
  /** The accident benefit in that price. Other applications may read it. */
  isQuoteRiderChecked?: 'YES' | 'No'

  // The comparison.
  compareProductList?: CompareProductEntry[]
  /** What was answered for each plan, to fill the forms again. */
  quoteFormsDataVM?: {
    formValues: Values
    planDetails: ChosenPlan
    nearestAge: number
    ageCalculation?: Coverage['ageCalculation']
  }[]
  /** The place of the plan that was chosen from the comparison. */
  gridCQIndex?: number

  fnaId?: Text
}

export interface TypedPerson extends BasicDetails {
  /** The same person as the services knew it then. What differs was typed. */
  known?: BasicDetails
  /** The form's place in the browser's history. */
  typedAt?: Text
  /** What the form has and no service takes: the country's code, and a date that isn't whole yet. */
  inForm?: { countryCode: unknown; dob?: Text }
}

/** A plan that was chosen, before its form is answered. */
export const unanswered = (plan: ChosenPlan): QuoteReq => ({
  ...plan,
  tobacco: null,
  premiumPayingTerm: '0',
  survivalBenefitOption: '0',
  modeOfPayment: '',
})

interface Records {
  QNIQUOTE?: QniQuote
  QUOTEREQ?: QuoteReq
  QUOTEREQ_PRODUCTS?: ChosenPlan[]
  /** The answers of a saved quote, as the services keep them; of one that was priced here, also what they don't keep. */
  zoz_QuoteDetails?: SavedAnswers
  /** The date of birth, by which some plans count the age at the nearest birthday: yyyy-mm-dd. */
  EAPP_AGE_DATA?: Text
  /** Tells the application form where its quote came from. */
  EAPP_ZOZ?: { backURL: Text; fromZOZ: boolean; eAppId?: Text }
  /** A person whose data stand in the form, and in no service yet. */
  typedPerson?: TypedPerson
}
type Name = keyof Records

/**
 * The records of a quote. They hold a customer's data, so they go with the agent's session. A person who is typed belongs
 * to the form, and to its place in the browser's history.
 */
export const recordNames: Name[] = [
  'QNIQUOTE',
  'QUOTEREQ',
  'QUOTEREQ_PRODUCTS',
  'zoz_QuoteDetails',
  'EAPP_AGE_DATA',
  'EAPP_ZOZ',
]

/** What the records were last read from, or saved as. */
const texts: Partial<Record<Name, string | null>> = {}

export const records: Records & {
  restore(): void
  save(...names: Name[]): void
  clear(...names: Name[]): void
} = {
  /** Reads what another page or another session has left. What this page saved stays the same objects. */
  restore() {
    for (const name of [...recordNames, 'typedPerson'] as const) {
      const text = kept.get(name) || null
      if (text === (texts[name] ?? null)) continue
      texts[name] = text
      Object.assign(records, { [name]: stored(name) })
    }
    if (records.QUOTEREQ && records.QUOTEREQ_PRODUCTS) records.QUOTEREQ.products = records.QUOTEREQ_PRODUCTS
  },

  save(...names) {
    for (const name of names) {
      const text = textOf(records[name])
      texts[name] = text
      if (text === null) kept.remove(name)
      else kept.set(name, text)
    }
  },

  clear(...names) {
    for (const name of names) delete records[name]
    records.save(...names)
  },
}

/** Other applications read a date as it is, and everything else as JSON. */
const textOf = (record: unknown) => (typeof record === 'string' ? record : (JSON.stringify(record) ?? null))

/** An answer is kept as true, or as the services write it. */
export const isYes = (answer: unknown): boolean => answer === true || /^yes$/i.test(String(answer))

/** A record as it was saved last; nothing when it can't be read. */
function stored(name: KeptName): unknown {
  const text = kept.get(name) || 'null'
  if (/^\d{4}-\d\d-\d\d$/.test(text)) return text
  try {
    return JSON.parse(text) ?? undefined
  } catch {
    return undefined
  }
}

/** The records of the quote that is under way. They go when the agent leaves it, or begins another one. */
export const quoteInProgress: Name[] = ['QUOTEREQ', 'QUOTEREQ_PRODUCTS', 'QNIQUOTE']
