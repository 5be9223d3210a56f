import type { Basis } from './quoteform/bases'
import type { FieldName } from './quoteform/fields'
import type { FormName } from './quoteform/forms'

/**
 * What the quote screens do differently from plan to plan. A new plan is a new row here; one without a row gets the
 * common form and none of the rest. The README says where else a plan has a row.
 */
export interface Plan {
  /** The entry form's widget type. */
  form: FormName
  /** What the form's amount can stand for. The first is chosen at the start. */
  bases: readonly Basis[]
  /** What the form asks besides the amount, in its order. */
  asks: readonly FieldName[]
  /** A price can't start from a premium here, though other plans with the same form let it. */
  fromCoverageOnly?: boolean
  /**
   * The services may describe several coverages, and the form keeps to the limits of one: the last base coverage. Here
   * it must also hold for the user in this respect.
   */
  coverageBy?: 'channelType' | 'tobaccoUsage' | 'insuredType'
  /** The insured must be between 30 and 70 when the last premium is paid. */
  paysFrom30To70?: boolean
  /** Each policy term has its own premium-paying term, at the same place of its list. */
  pairsTerms?: boolean

  /** Can be chosen for a comparison. */
  compares?: boolean
  /** The step bar of the entry form has the step "Illustration", with some plans only that of their own form. */
  illustrationStep?: true | 'ownForm'
  /** The price can be illustrated. */
  illustration?: boolean
  /** It can't be bought from here: "Exit" stands in place of "Buy Policy". */
  exitOnly?: boolean
  /** What the price is, where it isn't a premium with its tax. */
  price?: 'premium' | 'payout' | 'annuity'
  /** All is paid with one premium, which the price names. */
  paidAtOnce?: boolean
  /** The price tells of the rebate for buying online. */
  onlineRebate?: boolean
  /** Each payment frequency has bounds of its own, and is offered only for a price within them. */
  boundsByFrequency?: boolean
  /** Insures a family. Each member has a price, and the family has the total. */
  insuresFamily?: boolean
  /** Other sums assured aren't priced beside the chosen one. */
  noVariation?: boolean
  /** The price tells of a rider only where one is in it. */
  noRiderPremium?: boolean
}

// Most plans have one of a few forms.

const common: Plan = {
  form: 'quoteinfoform',
  bases: ['coverage', 'premium'],
  asks: ['policyterm', 'paymentFrequency', 'rider'],
}
const withoutRider: Plan = { ...common, asks: ['policyterm'], fromCoverageOnly: true, noRiderPremium: true }
const paying: Plan = {
  form: 'quoteinfoformpaymenttermZOZ',
  bases: ['coverage', 'premium'],
  asks: ['policyterm', 'premiumterm', 'paymentFrequency'],
}
const micro: Plan = {
  form: 'quoteinfoformmicro',
  bases: ['coverage'],
  asks: ['policyterm'],
  compares: true,
  illustrationStep: 'ownForm',
  price: 'premium',
  noVariation: true,
}
const term: Plan = {
  form: 'quoteinfoformterm',
  bases: ['coverage', 'premium'],
  asks: ['policyterm', 'paymentFrequency', 'tobacco', 'rider'],
}

const comparable = { compares: true, illustrationStep: true } as const

const plans: Record<string, Plan> = {
  362: {
    form: 'quoteinfoformsatype',
    bases: ['sumassured', 'singlepremium'],
    asks: ['annuityoption', 'rider'],
    coverageBy: 'channelType',
    price: 'payout',
    paidAtOnce: true,
    onlineRebate: true,
  },
  513: { ...paying, fromCoverageOnly: true, illustration: true },
  516: {
    form: 'quoteinfoformtermulip',
    bases: ['premium'],
    asks: ['policyterm', 'fundsOptedFor', 'paymentFrequency'],
    illustrationStep: true,
    illustration: true,
  },
  517: {
    form: 'quoteinfoformcancer',
    bases: ['coverage', 'premium'],
    asks: ['policyterm', 'paymentFrequency', 'rider', 'benefitoption'],
    exitOnly: true,
  },
  519: { ...withoutRider, illustration: true },
  523: { ...common, ...comparable, fromCoverageOnly: true, illustration: true },
  526: { ...micro, bases: ['single', 'regular'], asks: ['policyterm', 'regularterms'] },
  527: {
    form: 'quoteinfoformsurvivalbenefitZOZ',
    bases: ['coverage', 'premium'],
    asks: ['policyterm', 'premiumterm', 'survivalbenefit'],
    fromCoverageOnly: true,
    ...comparable,
    illustration: true,
  },
  531: { ...paying, fromCoverageOnly: true, paysFrom30To70: true, illustration: true, noRiderPremium: true },
  533: {
    form: 'quoteformmultipleinsured',
    bases: ['coverage'],
    asks: ['policyterm', 'hospitalCashBenefit'],
    coverageBy: 'insuredType',
    exitOnly: true,
    insuresFamily: true,
    noVariation: true,
  },
  537: { ...common, ...comparable, fromCoverageOnly: true, illustration: true },
  541: { ...paying, ...comparable, fromCoverageOnly: true, illustration: true, noRiderPremium: true },
  543: micro,
  548: { ...common, ...comparable, fromCoverageOnly: true, illustration: true },
  552: { ...paying, ...comparable, fromCoverageOnly: true, pairsTerms: true, illustration: true },
  556: { ...paying, ...comparable, fromCoverageOnly: true, illustration: true },
  558: { ...paying, ...comparable, fromCoverageOnly: true, illustration: true },
  562: { ...common, ...comparable, fromCoverageOnly: true, illustration: true },
  565: { ...withoutRider, illustration: true },
  567: { ...withoutRider, illustration: true, exitOnly: true },
  569: { ...paying, ...comparable, fromCoverageOnly: true, illustration: true },
  611: micro,
  614: { ...common, ...comparable },
  617: {
    form: 'quoteinfoformpensiontype',
    bases: ['sumassured', 'monthlypension'],
    asks: ['payoutperiod', 'rider'],
    exitOnly: true,
    price: 'payout',
    boundsByFrequency: true,
  },
  622: { ...common, ...comparable, paysFrom30To70: true },
  624: {
    form: 'quoteinfoformcorbelin',
    bases: ['purchaseprice'],
    asks: [],
    coverageBy: 'channelType',
    price: 'annuity',
    paidAtOnce: true,
    noVariation: true,
  },
  635: term,
  638: { ...term, fromCoverageOnly: true, coverageBy: 'tobaccoUsage' },
  640: { ...common, compares: true, illustrationStep: 'ownForm', noVariation: true },
  646: term,
  647: { ...common, ...comparable },
  659: { ...paying, ...comparable },
  663: { ...paying, ...comparable },
}

export const planOf = (productCode: string | undefined): Plan => plans[productCode ?? ''] ?? common

/** Whether a plan is illustrated in place of having a price. */
export const isLinked = (productCode: string | undefined): boolean =>
  planOf(productCode).form === 'quoteinfoformtermulip'
