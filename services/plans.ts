import type { Coverage } from '#features/ZOZCommon/services'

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
  single?: boolean
  /** What is paid out at the end, with the bonuses, as a part of the sum assured. */
  returns: number
  /** The part of the sum assured that is paid out every five years. */
  survival?: number
  /** An accident benefit can be added. */
  rider?: boolean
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

// Most plans follow one of a few patterns.

const endowment = {
  type: 'Endowment',
  ages: [8, 55],
  terms: '12..35',
  maturity: [18, 75],
  amounts: [100_000, unlimited, 5000],
  yearly: [2400, unlimited],
  returns: 1.5,
  rider: true,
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
  rider: false,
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
  rider: true,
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
  rider: false,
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

export const plans: Plan[] = [
  { ...endowment, number: '562', name: 'Dormintal', share: 9 },
  { ...endowment, number: '537', name: 'New Tamberk', ages: [18, 50], terms: '15..35', share: 4 },
  { ...endowment, number: '548', name: 'New Gressan', amounts: [200_000, unlimited, 5000] },
  { ...endowment, number: '523', name: 'Lunveric', pays: 'policyTerm - 5' },
  { ...endowment, number: '614', name: 'Galdric' },
  { ...endowment, number: '659', name: 'Garrowin', terms: '16..25', pays: '8..15' },
  { ...endowment, number: '541', name: 'Wintrask', terms: '15..25', pays: 'policyTerm - 5' },
  { ...endowment, number: '552', name: 'Ombrin', terms: '16, 21, 25', pays: '10, 15, 16', share: 3 },
  { ...endowment, number: '647', name: 'Hurmond', terms: '10..20' },
  { ...endowment, number: '519', name: 'Tessaldo', terms: '15, 20, 25' },
  { ...endowment, number: '565', name: 'Ruvena', terms: '10..25' },
  { ...endowment, number: '640', name: 'Truvesk', terms: '10..20', amounts: [50_000, 500_000, 5000] },
  { ...endowment, number: '663', name: 'Norvessa', terms: '15..25', pays: '5, 10, 15', catalogue: '' },

  { ...micro, number: '611', name: 'Ketrobe', terms: '5, 10, 15', share: 4 },
  {
    ...micro,
    number: '526',
    name: 'Sorvind',
    // The last one holds where the premium is paid at once.
    variants: [{ channelType: 'RegularPremium', minPolicyTerm: '5', maxPolicyTerm: '15' }, {}],
  },
  { ...micro, number: '543', name: 'Tillanor', forWomen: true },

  {
    ...endowment,
    number: '531',
    name: 'Dravik',
    type: 'Whole Life',
    ages: [18, 55],
    terms: '100 - age',
    pays: '10..35',
    maturity: [98, 100],
    returns: 2.5,
    share: 5,
  },

  { ...term, number: '635', name: 'Tobrenn II' },
  { ...term, number: '646', name: 'Pendrosk II', share: 2 },
  {
    ...term,
    number: '638',
    name: 'Quorvik',
    amounts: [2_500_000, unlimited, 100_000],
    variants: [
      { tobaccoUsage: 'No' },
      { tobaccoUsage: 'Yes', minSumAssured: '5000000', maxPolicyTerm: '30' },
    ],
    share: 4,
  },

  {
    ...endowment,
    number: '622',
    name: 'New Calviro',
    type: 'Pension',
    ages: [20, 60],
    terms: '10..35',
    maturity: [30, 70],
    returns: 1.8,
    share: 4,
  },
  { ...annuity, number: '362', name: 'Pomerad VI' },
  { ...annuity, number: '624', name: 'Corbelin', amounts: [100_000, unlimited, 1000] },
  {
    ...annuity,
    number: '617',
    name: 'Chelmoria',
    ages: [18, 75],
    terms: '5..20',
    maturity: [0, 120],
    amounts: [50_000, 15_000_000, 1000],
    yearly: [12_000, 1_200_000],
    single: false,
    coverage: 'Pension',
    variants: [{ minPremiumAmount: '1000', maxPremiumAmount: '100000' }],
  },

  {
    ...endowment,
    number: '516',
    name: 'Kesprin',
    type: 'Unit Linked',
    terms: '10..25',
    yearly: [30_000, unlimited],
    rider: false,
    catalogue: '616',
  },

  {
    number: '533',
    name: 'Helvista',
    type: 'Health',
    ages: [18, 65],
    terms: '80 - age',
    maturity: [78, 80],
    amounts: [100_000, 400_000, 100_000],
    yearly: [1200, unlimited],
    returns: 0,
    coverage: 'Hospital Cash Benefit',
    variants: [
      { insuredType: 'PrinicipalInsured', minEntryAge: '18', maxEntryAge: '65' },
      { insuredType: 'Spouse', minEntryAge: '18', maxEntryAge: '65' },
      { insuredType: 'Child', minEntryAge: '0', maxEntryAge: '17' },
      { insuredType: 'Parent', minEntryAge: '18', maxEntryAge: '75' },
    ],
  },
  {
    ...term,
    number: '517',
    name: "QEV's Cancer Plan",
    type: 'Health',
    ages: [20, 65],
    terms: '10..30',
    amounts: [1_000_000, 5_000_000, 100_000],
    rider: false,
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
  },

  { ...child, number: '569', name: 'Tavelund', terms: '25 - age', pays: 'policyTerm - 5', share: 2 },
  {
    ...child,
    number: '527',
    name: 'Quellas',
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
  },

  { ...moneyBack, number: '556', name: 'Huxtrel-20 Years', share: 7 },
  { ...moneyBack, number: '558', name: 'Huxtrel-25 Years', terms: '25', pays: '20', survival: 0.15 },
  { ...moneyBack, number: '513', name: 'Farlosk', terms: '12, 16, 20', pays: '10, 12' },
  { ...moneyBack, number: '567', name: 'Ulvenor' },
]

export const findPlan = (number: unknown): Plan | undefined => plans.find(plan => plan.number === number)

/** What can be offered to someone. */
export const plansFor = (age: number, woman: boolean): Plan[] =>
  plans.filter(({ ages, forWomen }) => age >= ages[0] && age <= ages[1] && (woman || !forWomen))
