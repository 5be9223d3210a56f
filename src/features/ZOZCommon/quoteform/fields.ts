import { rowsOf } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import type { Row } from '#framework/Row'
import type { Answer } from '../answers'
import { qnicommonLocale } from '../qnicommonLocale'
import { records } from '../records'
import { type RiderName, riderNames, riders } from '../riders'
import type { Coverage } from '../serviceTypes'
import type { Basis } from './bases'
import type { Offer } from './offer'
import { isValidPolicyTerm, isValidPPT, termList, typeIn } from './terms'

const text = locale.getConfigs(qnicommonLocale)

/** What a quote asks besides the amount. */
export interface FieldRules {
  label: string
  /** The question's name where a data file describes the form. */
  id?: string
  /** What is said when the answer is missing. */
  missing?: string
  /** What can be chosen from a list. */
  rows?: (offer: Offer) => Row[]
  /** Without a list: a box to tick, or two buttons. */
  yesNo?: 'box' | 'buttons'
  /** Where the quote keeps the answer, which has a row in `answers.ts`. */
  kept: Answer
  /** The choices are whole sentences. */
  inWords?: boolean
  /** What the choices mean. */
  notes?: readonly string[]
  /** Not asked while the amount stands for this. */
  notOn?: Basis
}

const choices = (values: readonly unknown[]): Row[] => values.map(value => ({ value, text: value }))
/** The services name an option in words; its digits are what they take. */
export const optionRow = (option: unknown, label: unknown): Row => ({
  value: String(option).replace(/\D/g, ''),
  text: word(label),
})

/** A policy term that counts with a policy term means the one that was kept last. */
const policyTerms = ({ coverage, quoteAge }: Offer) =>
  termList(coverage, 'policy', { quoteAge, policyTerm: records.QUOTEREQ?.policyTerm })

/** A term that follows from the policy term is there once that one is chosen. */
function premiumTerms({ plan, coverage, age, quoteAge, policyTerm }: Offer): string[] {
  if (typeIn(coverage.premiumPayingTermType) === 'formula' && !policyTerm) return []
  const terms = termList(coverage, 'premium', { quoteAge, policyTerm })
  return plan.paysFrom30To70 ? terms.filter(term => isValidPPT(age, term)) : terms
}

function regularTerms({ coverage, configuration }: Offer): string[] {
  const regular = configuration.coverageDetail?.find(({ channelType }) => channelType === 'RegularPremium')
  if (!regular || typeIn(coverage.premiumPayingTermType) !== 'fixed') return []
  return termList({ ...regular, policyTermType: 'Range' }, 'policy', { quoteAge: 0 })
}

const benefits = ({ survivalBenefitList }: Partial<Coverage>) => rowsOf(survivalBenefitList)

const maturityTexts: Record<string, string | undefined> = {
  100: text.MATURITY_DESC_100,
  75: text.MATURITY_DESC_75,
  50: text.MATURITY_DESC_50,
  25: text.MATURITY_DESC_25,
}

const fields = {
  policyterm: {
    label: text.POLICY_TERM,
    id: 'policyTermField',
    missing: text.POLICY_TERM_MANDATORY,
    rows: offer =>
      choices(policyTerms(offer).filter(term => isValidPolicyTerm(offer.age, term, offer.coverage))),
    kept: 'policyTerm',
    notOn: 'regular',
  },
  /** The terms of a plan whose premium can be paid at once, where it is paid over the years. */
  regularterms: {
    label: text.POLICY_TERM,
    missing: text.POLICY_TERM_MANDATORY,
    rows: offer => choices(regularTerms(offer)),
    kept: 'policyTerm',
    notOn: 'single',
  },
  premiumterm: {
    label: text.PREMIUM_PAYING_TERM,
    id: 'premiumPayingTermField',
    missing: text.PREMIUM_TERM_MANDATORY,
    rows: offer => choices(premiumTerms(offer)),
    kept: 'premiumPayingTerm',
  },
  /** For how long a pension is paid. The age at its end doesn't matter. */
  payoutperiod: {
    label: text.PAY_OUT_PERIOD,
    missing: text.PAY_OUT_PERIOD_MANDATORY,
    rows: offer => choices(policyTerms(offer)),
    kept: 'policyTerm',
  },
  survivalbenefit: {
    label: text.SURVIVAL_BENEFIT,
    id: 'survivalBenefitTermField',
    missing: text.SURVIVAL_BENEFIT_MANDATORY,
    inWords: true,
    rows: ({ coverage }) =>
      benefits(coverage).map(({ option, maturityBenefitPercentage = '' }) =>
        optionRow(option, maturityTexts[maturityBenefitPercentage]),
      ),
    kept: 'survivalBenefitOption',
  },
  benefitoption: {
    label: text.BENEFIT,
    id: 'benefitOptionTermField',
    missing: text.BENEFIT_OPTION,
    inWords: true,
    notes: [text.BENEFIT_OPTION_TEXT1, text.BENEFIT_OPTION_TEXT2],
    rows: ({ coverage }) =>
      benefits(coverage).map(({ option, benefitBasis }) => optionRow(option, benefitBasis)),
    kept: 'survivalBenefitOption',
  },
  fundsOptedFor: {
    label: text.FUNDS_OPTED_FOR,
    id: 'fundsOptedForTermField',
    missing: text.FUNDS_OPTED_FOR_ERROR_MSG_1,
    rows: () => [
      { value: 'Bond Fund', text: text.BOND_FUND },
      { value: 'Secured Fund', text: text.SECURED_FUND },
      { value: 'Balanced Fund', text: text.BALANCED_FUND },
      { value: 'Growth Fund', text: text.GROWTH_FUND },
    ],
    kept: 'fundsOptedFor',
  },
  paymentFrequency: {
    label: text.PAYMENT_FREQUENCY,
    id: 'paymentFrequencyTermField',
    missing: text.PAYMENT_FREQUENCY_ERROR_MSG_1,
    rows: ({ configuration }) =>
      (configuration.modeList ?? []).map(({ mode }) => ({ value: mode, text: word(mode) })),
    kept: 'modeOfPaymentUlip',
    notOn: 'coverage',
  },
  annuityoption: {
    label: text.ANNUITY_OPTION,
    missing: text.ANNUITY_OPTION_MANDATORY,
    inWords: true,
    rows: ({ configuration, age }) =>
      (configuration.annuityList ?? [])
        .map(({ annuityOption, annuityPercentage }) => optionRow(annuityOption, annuityPercentage))
        // The very old are offered one.
        .filter(({ value }) => age < 86 || age > 100 || value === '6'),
    kept: 'typeOfAnnuity',
  },
  hospitalCashBenefit: {
    label: text.HOSPITAL_CASH_BENEFIT,
    missing: text.HOSPITAL_CASH_BENEFIT_MANDATORY,
    rows: ({ coverage }) => choices([coverage.hospitalCashBenefit ?? []].flat()),
    kept: 'hcbvalue',
  },
  tobacco: {
    label: text.TOBACCO_USAGE,
    id: 'tobaccoTermField',
    yesNo: 'buttons',
    kept: 'tobacco',
  },
  ...riderFields(),
} satisfies Record<string, FieldRules>

/** Each rider is a box to tick. */
function riderFields() {
  const fieldOf = (name: RiderName): FieldRules => ({
    label: locale.getConfigs<string>(riders[name].label),
    id: `${name}Field`,
    yesNo: 'box',
    kept: riders[name].kept,
    notOn: 'premium',
  })
  return Object.fromEntries(riderNames.map(name => [name, fieldOf(name)])) as Record<RiderName, FieldRules>
}

export type FieldName = keyof typeof fields
export const rulesOf = (name: FieldName): FieldRules => fields[name]
const fieldNames = Object.keys(fields) as FieldName[]

/** What a quote has or hasn't, such as a rider. */
export const yesNoFields = fieldNames.filter(name => rulesOf(name).yesNo)

/** The question that a data file means; nothing for one that the quote doesn't know. */
export const fieldFor = (id: string): FieldName | undefined =>
  fieldNames.find(name => rulesOf(name).id === id)
