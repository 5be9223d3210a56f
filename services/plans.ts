import { type RiderName, riderNames } from '#features/ZOZCommon/riders'
import type { Coverage } from '#features/ZOZCommon/serviceTypes'

/**
 * The insurer's plans. Whatever the services tell of a plan comes from here: the catalogue, the quotes with their
 * rules and prices, and the policies that agents have sold.
 */

export interface Plan {
  number: string
  name: string
  type: keyof typeof categories
  /** The ages from which and up to which a life can be insured. */
  ages: [number, number]
  /** Sold to women alone. */
  forWomen?: boolean
  /** The policy terms on offer, written as `terms.ts` reads them. */
  terms: string
  /** The same for how long the premium is paid; as a rule, as long as the policy runs. */
  pays?: string
  /** How old the insured must and may be when the policy ends. */
  maturity: [number, number]
  /** The bounds of the sum assured, or of the price of an annuity, and what it must be a multiple of. */
  amounts: [number, number, number]
  /** The bounds of what is paid in a year, be it the premium or the pension. */
  yearly: [number, number]
  /** Paid for at once. */
  single?: boolean
  /** What is paid out at the end, with the bonuses, as a part of the sum assured. */
  returns: number
  /** The part of the sum assured that is paid out every five years. */
  survival?: number
  /** What can be added, and what it costs in a year: a part of the sum assured. */
  riders?: Partial<Record<RiderName, number>>
  /** The pension can be put off, and can go on to a second life. */
  deferrable?: boolean
  /** What the forms call the cover. */
  coverage: string
  /** The plan's base coverages, where it has several or one of its own kind. */
  variants?: Partial<Coverage>[]
  /** How often agents sell it, beside the others. */
  share?: number
  /** Where the catalogue numbers it otherwise, or leaves it out. */
  catalogue?: string
}

/** What the catalogue and the agents' reports call the types of plans. */
export const categories = {
  Endowment: 'Endowment Plans',
  Micro: 'Endowment Plans',
  'Whole Life': 'Whole Life Plans',
  Term: 'Term Plans',
  Pension: 'Pension Plans',
  'Unit Linked': 'Unit Linked Plans',
  Health: 'Health Plans',
  'Child Plan': 'Children Plans',
  'Money Back': 'Money Back Plans',
}

export const unlimited = 99_999_999_999

const accidentBenefit = { rider: 0.001 }

// Most plans follow one of a few patterns.

const endowment = {
  type: 'Endowment',
  ages: [8, 55],
  terms: '12..35',
  maturity: [18, 75],
  amounts: [100_000, unlimited, 5000],
  yearly: [2400, unlimited],
  returns: 1.5,
  riders: accidentBenefit,
  coverage: 'Death',
} satisfies Partial<Plan>

const moneyBack = {
  ...endowment,
  type: 'Money Back',
  ages: [13, 50],
  terms: '20',
  pays: '15',
  survival: 0.2,
} satisfies Partial<Plan>

const child = {
  ...endowment,
  type: 'Child Plan',
  ages: [0, 12],
  maturity: [18, 32],
  riders: {},
  coverage: 'Maturity',
} satisfies Partial<Plan>

const term = {
  type: 'Term',
  ages: [18, 60],
  terms: '10..35',
  maturity: [28, 75],
  amounts: [500_000, unlimited, 100_000],
  yearly: [1200, unlimited],
  returns: 0,
  riders: accidentBenefit,
  coverage: 'Death',
} satisfies Partial<Plan>

const micro = {
  ...endowment,
  type: 'Micro',
  ages: [18, 60],
  terms: '5..15',
  pays: '1',
  amounts: [10_000, 200_000, 5000],
  yearly: [600, unlimited],
  single: true,
  returns: 1.1,
  riders: {},
} satisfies Partial<Plan>

const annuity = {
  type: 'Pension',
  ages: [30, 100],
  terms: '',
  maturity: [0, 0],
  amounts: [150_000, unlimited, 1000],
  yearly: [150_000, unlimited],
  single: true,
  returns: 0,
  coverage: 'Annuity',
  // Who buys without an agent gets a little more.
  variants: [
    { channelType: 'direct', additions: 2 },
    { channelType: 'nondirect', additions: 0 },
  ],
} satisfies Partial<Plan>

const plan = (
  pattern: Omit<Plan, 'number' | 'name'>,
  number: string,
  name: string,
  own: Partial<Plan> = {},
): Plan => ({ ...pattern, number, name, ...own })

export const plans: Plan[] = [
  plan(endowment, '562', 'Dormintal', { share: 9 }),
  plan(endowment, '537', 'New Tamberk', { returns: 1.7, ages: [18, 50], terms: '15..35', share: 4 }),
  plan(endowment, '548', 'New Gressan', { returns: 1.4, amounts: [200_000, unlimited, 5000] }),
  plan(endowment, '523', 'Lunveric', { returns: 1.55, pays: 'policyTerm - 5' }),
  plan(endowment, '614', 'Galdric', { returns: 1.3 }),
  plan(endowment, '659', 'Garrowin', { returns: 1.6, terms: '16..25', pays: '8..15' }),
  plan(endowment, '541', 'Wintrask', { returns: 1.65, terms: '15..25', pays: 'policyTerm - 5' }),
  plan(endowment, '552', 'Ombrin', { returns: 1.75, terms: '16, 21, 25', pays: '10, 15, 16', share: 3 }),
  plan(endowment, '647', 'Hurmond', { returns: 1.35, terms: '10..20' }),
  plan(endowment, '519', 'Tessaldo', { returns: 1.45, terms: '15, 20, 25' }),
  plan(endowment, '565', 'Ruvena', { returns: 1.4, terms: '10..25' }),
  plan(endowment, '640', 'Truvesk', { returns: 1.2, terms: '10..20', amounts: [50_000, 500_000, 5000] }),
  plan(endowment, '663', 'Norvessa', { terms: '15..25', pays: '5, 10, 15', catalogue: '' }),

  plan(micro, '611', 'Ketrobe', { terms: '5', share: 4 }),
  plan(micro, '526', 'Sorvind', {
    // The last one holds where the premium is paid at once.
    variants: [{ channelType: 'RegularPremium', minPolicyTerm: '5', maxPolicyTerm: '15' }, {}],
  }),
  plan(micro, '543', 'Tillanor', { forWomen: true }),

  plan(endowment, '531', 'Dravik', {
    type: 'Whole Life',
    ages: [18, 55],
    terms: '100 - age',
    pays: '10..35',
    maturity: [98, 100],
    returns: 2.5,
    share: 5,
  }),

  plan(term, '635', 'Tobrenn II'),
  plan(term, '646', 'Pendrosk II', { share: 2 }),
  plan(term, '638', 'Quorvik', {
    amounts: [2_500_000, unlimited, 100_000],
    variants: [
      { tobaccoUsage: 'No' },
      { tobaccoUsage: 'Yes', minSumAssured: '5000000', maxPolicyTerm: '30' },
    ],
    share: 4,
  }),

  plan(endowment, '622', 'New Calviro', {
    type: 'Pension',
    ages: [20, 60],
    terms: '10..35',
    maturity: [30, 70],
    returns: 1.8,
    share: 4,
  }),
  plan(annuity, '362', 'Pomerad VI'),
  plan(annuity, '624', 'Corbelin', { amounts: [100_000, unlimited, 1000], deferrable: true }),
  plan(annuity, '617', 'Chelmoria', {
    ages: [18, 75],
    terms: '5..20',
    maturity: [0, 120],
    amounts: [50_000, 15_000_000, 1000],
    yearly: [12_000, 1_200_000],
    single: false,
    coverage: 'Pension',
    variants: [{ minPremiumAmount: '1000', maxPremiumAmount: '100000' }],
  }),

  plan(endowment, '516', 'Kesprin', {
    type: 'Unit Linked',
    terms: '10..25',
    yearly: [30_000, unlimited],
    riders: {},
    catalogue: '616',
  }),

  plan(term, '533', 'Helvista', {
    type: 'Health',
    ages: [18, 65],
    terms: '80 - age',
    maturity: [78, 80],
    amounts: [100_000, 400_000, 100_000],
    riders: {},
    coverage: 'Hospital Cash Benefit',
    variants: [
      {
        insuredType: 'PrinicipalInsured',
        minEntryAge: '18',
        maxEntryAge: '65',
        hospitalCashBenefit: ['1000', '2000', '3000', '4000'],
      },
      { insuredType: 'Spouse', minEntryAge: '18', maxEntryAge: '65' },
      { insuredType: 'Child', minEntryAge: '0', maxEntryAge: '17' },
      { insuredType: 'Parent', minEntryAge: '18', maxEntryAge: '75' },
    ],
  }),
  plan(term, '517', "QEV's Cancer Plan", {
    type: 'Health',
    ages: [20, 65],
    terms: '10..30',
    amounts: [1_000_000, 5_000_000, 100_000],
    coverage: 'Health',
    variants: [
      {
        survivalBenefitList: [
          { option: 'Option 1', benefitBasis: 'Level Sum Assured' },
          { option: 'Option 2', benefitBasis: 'Increasing Sum Assured' },
        ],
      },
    ],
    share: 3,
  }),

  plan(child, '569', 'Tavelund', { terms: '25 - age', pays: 'policyTerm - 5', share: 2 }),
  plan(child, '527', 'Quellas', {
    terms: '13..20',
    pays: '5..10',
    variants: [
      {
        survivalBenefitList: ['100', '75', '50', '25'].map((maturityBenefitPercentage, at) => ({
          option: `Option ${at + 1}`,
          maturityBenefitPercentage,
        })),
      },
    ],
    share: 2,
  }),

  plan(moneyBack, '556', 'Huxtrel-20 Years', { share: 7 }),
  plan(moneyBack, '558', 'Huxtrel-25 Years', { terms: '25', pays: '20', survival: 0.15 }),
  plan(moneyBack, '513', 'Farlosk', { terms: '12, 16, 20', pays: '10, 12' }),
  plan(moneyBack, '567', 'Ulvenor'),
]

export const findPlan = (number: unknown): Plan | undefined => plans.find(plan => plan.number === number)

/** The riders that can be added to a plan. */
export const ridersWith = ({ riders = {} }: Plan): RiderName[] => riderNames.filter(name => name in riders)

/** What can be offered to someone. */
export const plansFor = (age: number, woman: boolean): Plan[] =>
  plans.filter(({ ages, forWomen }) => age >= ages[0] && age <= ages[1] && (woman || !forWomen))

/** Whether someone of this age can be insured. It may be the age at the next birthday. */
export const admits = ({ ages }: Plan, age: number) => age >= ages[0] && age <= ages[1] + 1
