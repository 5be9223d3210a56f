import { locale } from '#core/texts/locale'
import { qnicommonLocale } from '../qnicommonLocale'
import type { QuoteReq } from '../records'
import type { Coverage, PaymentMode } from '../serviceTypes'
import type { AmountKind } from './amountRules'

const text = locale.getConfigs(qnicommonLocale)

/** What the amount of a form can stand for. */
export interface BasisRules {
  /** How the choice reads. */
  text: string
  /** How the amount's field reads. */
  label: string
  kind: AmountKind
  /** Where the amount is kept, in this quote and in a saved one. */
  kept: 'sumAssured' | 'singlePremium' | 'monthlyPension'
  /** The least and the most that it can be, and what it must be a multiple of. */
  bounds: (coverage: Partial<Coverage>, mode: Partial<PaymentMode>) => (string | null | undefined)[]
  /** The bounds are told beside the field. */
  showsRange?: boolean
  quoteTypeValidation: QuoteReq['quoteTypeValidation']
  typeOfSelection?: QuoteReq['typeOfSelection']
}

const coverage: BasisRules = {
  text: text.COVERAGE_SMALL,
  label: text.SUM_ASSURED,
  kind: 'sumAssured',
  kept: 'sumAssured',
  bounds: ({ minSumAssured, maxSumAssured, sumMultiple }) => [minSumAssured, maxSumAssured, sumMultiple],
  showsRange: true,
  quoteTypeValidation: 'Coverage',
}
const withoutMultiple: BasisRules['bounds'] = ({ minSumAssured, maxSumAssured }) => [
  minSumAssured,
  maxSumAssured,
]

const premium: BasisRules = {
  text: text.PREMIUM,
  label: text.PREMIUM_AMOUNT,
  kind: 'premium',
  kept: 'sumAssured',
  bounds: (_, { minPremiumAmount, maxPremiumAmount }) => [minPremiumAmount, maxPremiumAmount],
  quoteTypeValidation: 'Premium',
}

const table = {
  coverage,
  premium,

  // The same sum, paid for at once or over the years.
  single: { ...coverage, text: text.SINGLE_PREMIUM },
  regular: {
    ...coverage,
    text: text.REGULAR_PREMIUM,
    bounds: withoutMultiple,
    quoteTypeValidation: 'Premium',
  },

  // Pensions: the sum insured, what is paid in, or what is paid out.
  sumassured: {
    ...coverage,
    text: text.SUM_ASSURED,
    bounds: withoutMultiple,
    typeOfSelection: 'sumassured',
  },
  singlepremium: {
    ...premium,
    text: text.SINGLE_PREMIUM,
    label: text.SINGLE_PREMIUM,
    kind: 'singlePremium',
    kept: 'singlePremium',
    quoteTypeValidation: 'Coverage',
    typeOfSelection: 'singlepremium',
  },
  monthlypension: {
    text: text.MONTHLY_PENSION,
    label: text.MONTHLY_PENSION,
    kind: 'monthlyPension',
    kept: 'monthlyPension',
    bounds: ({ minPremiumAmount, maxPremiumAmount }) => [minPremiumAmount, maxPremiumAmount],
    quoteTypeValidation: 'Coverage',
    typeOfSelection: 'monthlypension',
  },
  purchaseprice: {
    ...coverage,
    text: text.PURCHASE_PRICE,
    label: text.PURCHASE_PRICE,
    kind: 'purchasePrice',
    bounds: (_, { minSumAssured, maxSumAssured }) => [minSumAssured, maxSumAssured],
    typeOfSelection: 'sumassured',
  },
} satisfies Record<string, BasisRules>

export type Basis = keyof typeof table
export const bases: Record<Basis, BasisRules> = table
