import { frequencyOf } from '#core/texts/serviceWords'
import { isYes, type QuoteReq } from './records'
import { perRider } from './riders'
import type {
  CompareProductEntry,
  IllustrationRequest,
  PlanDetails,
  PremiumToCoverageRequest,
  QuoteAnswers,
  QuoteDetails,
} from './serviceTypes'

/**
 * What a quote is answered, and what each answer is called wherever it goes. A new answer is a new row here: the
 * requests, the saved quote, the form that is opened again and the hand-over to the application form follow the table.
 */

/** Where answers go. */
interface Messages {
  /** Every request for a price, and the one for its document. */
  price: QuoteAnswers
  /** The question which sums assured a premium buys. */
  cover: PremiumToCoverageRequest
  /** A plan beside others. */
  comparison: CompareProductEntry
  illustration: IllustrationRequest
  /** The saved quote, from which the answers come back. */
  save: QuoteDetails
  /** What the application form begins with. */
  handOver: PlanDetails
}
type Way = keyof Messages

/** The name on each way. Where there is none, the answer doesn't go there. */
type Row = { [Each in Way]?: keyof Messages[Each] } & {
  /** How it travels, where it doesn't go as it is. */
  as?: (answer: unknown, way: Way) => unknown
  /** Where a chosen price keeps it. */
  chosen?: keyof QuoteReq
  /** Other sums assured are priced without it: always, or once the agent has set one, which it would outweigh. */
  leftOut?: 'always' | 'onceSet'
  /** The services don't save it. It stays here, for as long as the quote does. */
  staysHere?: true
}

export const yesNo = (answer: unknown): 'Yes' | 'No' => (isYes(answer) ? 'Yes' : 'No')

/** Where the price that was chosen counts, and not what was asked for. */
const settled: Way[] = ['illustration', 'save', 'handOver']

/** An amount that can be typed is a text for the services, also where a price has given another one. */
const typed: Row['as'] = answer => answer?.toString()

const inCapitals: Way[] = ['price', 'handOver']
const rider: Row['as'] = (answer, way) =>
  inCapitals.includes(way) ? yesNo(answer).toUpperCase() : yesNo(answer)

/** What a premium buys depends on it only where the form asks for it. */
const smoking: Row['as'] = (answer, way) => {
  if (way !== 'cover') return yesNo(answer)
  return answer === undefined ? undefined : isYes(answer) ? 'Smoker' : 'Non-smoker'
}

/** Some services know a plan by its name in capitals, without spaces. */
const planName: Row['as'] = (name, way) =>
  way === 'comparison' || way === 'illustration' ? String(name).toUpperCase().replace(/\s/g, '') : name

const rows = {
  productName: {
    price: 'planName',
    comparison: 'planName',
    illustration: 'productName',
    save: 'planName',
    handOver: 'planNameDesc',
    as: planName,
  },
  planType: {
    price: 'planType',
    comparison: 'planType',
    save: 'planType',
    handOver: 'planType',
    as: (type, way) => (way === 'handOver' ? String(type).slice(0, 1) : type),
  },
  productCode: {
    price: 'productCode',
    cover: 'planCode',
    comparison: 'productCode',
    save: 'planCode',
    handOver: 'planName',
  },
  policyTerm: {
    price: 'policyTerm',
    cover: 'policyTerm',
    comparison: 'policyTerm',
    illustration: 'policyTerm',
    save: 'policyTerm',
    handOver: 'policyTerm',
  },
  premiumPayingTerm: {
    price: 'premiumPayingTerm',
    cover: 'premiumPayingTerm',
    comparison: 'premiumPayingTerm',
    illustration: 'premiumTerm',
    save: 'premiumPayingTerm',
    handOver: 'premiumTerm',
  },
  sumAssured: {
    price: 'sumAssured',
    cover: 'premiumAmount',
    illustration: 'sumAssured',
    save: 'sumAssured',
    handOver: 'sumAssured',
    as: typed,
    chosen: 'finalSumAssured',
  },
  survivalBenefitOption: {
    price: 'survivalBenefitOption',
    cover: 'survivalBenefitOption',
    comparison: 'survivalBenefitOption',
    illustration: 'option',
    save: 'servivalBenefitOption',
    handOver: 'survivalBenefitOption',
  },
  ...perRider('kept', ({ member }) => ({
    price: member,
    comparison: member,
    save: member,
    handOver: member,
    as: rider,
  })),
  tobacco: {
    price: 'tobacoStatus',
    cover: 'tobacoStatus',
    comparison: 'tobacoStatus',
    save: 'tobacoStatus',
    handOver: 'tobacoStatus',
    as: smoking,
  },
  fundsOptedFor: { illustration: 'fundsOptedFor', save: 'fundsOptedFor', handOver: 'fundsOptedFor' },
  hcbvalue: { price: 'hospitalCashBenefit', save: 'hospitalCashBenefit', leftOut: 'always' },
  termRider: { price: 'termRider', save: 'termRider', leftOut: 'always' },
  abRider: { price: 'abRider', save: 'abRider', leftOut: 'always' },

  typeOfSelection: { price: 'typeOfSelection', save: 'typeOfSelection', handOver: 'typeOfSelection' },
  singlePremium: {
    price: 'singlePremium',
    save: 'singlePremium',
    handOver: 'singlepremium',
    as: typed,
    leftOut: 'onceSet',
  },
  monthlyPension: { price: 'monthlyPension', save: 'monthlyPension', as: typed, leftOut: 'onceSet' },
  typeOfAnnuity: { price: 'typeOfAnnuity', save: 'typeOfAnnuity', handOver: 'annuityoption' },
  annuityType: { price: 'annuityType', leftOut: 'onceSet', staysHere: true },
  defermentPeriod: { price: 'defermentPeriod', leftOut: 'onceSet', staysHere: true },
  jointAnnuitantDetails: { staysHere: true },
  noOfLives: { price: 'noOfLives', cover: 'noOfLives', leftOut: 'always', staysHere: true },
  /** They come with the coverage that was chosen. */
  additions: { price: 'additions' },

  modeOfPayment: {
    price: 'modeOfPremiumPayment',
    illustration: 'modeOfPremiumPayment',
    save: 'modeOfPremiumPayment',
    handOver: 'mode',
  },
  /** The same as the form was answered, before there was a price. */
  modeOfPaymentUlip: { cover: 'modeOfPremiumPayment', save: 'modeOfPremiumPayment', chosen: 'modeOfPayment' },
  totalPremium: {
    price: 'premiumAmount',
    save: 'premiumAmount',
    handOver: 'premiumAmount',
    leftOut: 'always',
  },
} satisfies { [Name in keyof QuoteReq]?: Row }

type Rows = typeof rows
/** What goes anywhere at all. Forms keep an answer by such a name alone. */
export type Answer = keyof Rows
export const answerNames = Object.keys(rows) as Answer[]
const rowOf = (name: Answer): Row => rows[name]

/** The members of a message that are answers. */
type Told<Where extends Way> = Pick<
  Messages[Where],
  { [Name in Answer]: Rows[Name] extends Record<Where, infer Member> ? Member : never }[Answer] &
    keyof Messages[Where]
>

/** The answers as they go somewhere. One without a value doesn't travel. */
export function told<Where extends Way>(
  way: Where,
  answers: Partial<QuoteReq>,
  without: Row['leftOut'][] = [],
): Told<Where> {
  const members = answerNames.flatMap(name => {
    const { [way]: member, as, chosen, leftOut } = rowOf(name)
    const answer = answers[(settled.includes(way) && chosen) || name]
    const value = (as ? as(answer, way) : answer) ?? undefined
    return !member || value === undefined || without.includes(leftOut) ? [] : [[member, value]]
  })
  return Object.fromEntries(members)
}

/** The answers in a message, by the names that the quote's record has for them. */
export const answersIn = <Where extends Way>(
  way: Where,
  message: Partial<Messages[Where]>,
): Partial<QuoteReq> =>
  Object.fromEntries(
    answerNames.flatMap(name => {
      const member = rowOf(name)[way] as keyof Messages[Where] | undefined
      return member && member in message ? [[name, message[member]]] : []
    }),
  )

/** The answers of a saved quote: what the services keep of them, and until the quote is left also the others. */
export type SavedAnswers = QuoteDetails & Pick<QuoteReq, KeptHere>
type KeptHere = { [Name in Answer]: Rows[Name] extends { staysHere: true } ? Name : never }[Answer]

const keptHere = (answers: Pick<QuoteReq, KeptHere>): Pick<QuoteReq, KeptHere> =>
  Object.fromEntries(
    answerNames
      .filter(name => rowOf(name).staysHere && answers[name as KeptHere] !== undefined)
      .map(name => [name, answers[name as KeptHere]]),
  )

export const savedAnswers = (saved: QuoteDetails, answers: QuoteReq): SavedAnswers => ({
  ...saved,
  ...keptHere(answers),
})

/** Whether an answer is the same, though a form, a record and the services may write it in different ways. */
export function isSameAnswer(one: unknown, other: unknown): boolean {
  const plain = (answer: unknown) => {
    if (answer && typeof answer === 'object') return JSON.stringify(answer)
    return (
      Number(answer) ||
      frequencyOf(answer)
        .replace(/^(No|false)$/, '')
        .replace(/^true$/, 'Yes')
    )
  }
  return plain(one) === plain(other)
}

/** Whether two saved quotes have the same answers and the same price. A plan is known by its number. */
export function isSameQuote(one: Partial<QuoteDetails> = {}, other: Partial<QuoteDetails> = {}): boolean {
  return answerNames.every(name => {
    const member = rowOf(name).save
    return !member || /^plan(Name|Type)$/.test(member) || isSameAnswer(one[member], other[member])
  })
}

/** Whether the price that was chosen last is the saved one, with all its answers. */
export const isPriceSaved = (answers: QuoteReq, saved?: QuoteDetails): boolean =>
  isSameQuote(told('save', answers), saved)

/** Whether a quote has the answers that were saved with its last price. */
export function isAsSaved(answers: QuoteReq, saved?: QuoteDetails): boolean {
  if (!saved) return false
  const { modeOfPremiumPayment, premiumAmount } = saved
  // What a single premium or a pension comes to is no answer, and another one with each price.
  const isTyped = !answers.singlePremium && !answers.monthlyPension
  const finalSumAssured = isTyped ? answers.sumAssured : (saved.sumAssured ?? undefined)
  const now = told('save', { ...answers, finalSumAssured })
  return isSameQuote({ ...now, modeOfPremiumPayment, premiumAmount }, saved)
}

/** Whether the answers that the services don't keep are those of the last price, as far as they are known still. */
export const isSameHere = (answers: QuoteReq, saved: SavedAnswers): boolean =>
  Object.entries(keptHere(saved)).every(([name, answer]) => isSameAnswer(answer, answers[name as KeptHere]))

/** The same answers in the quote's record, when the quote is opened again. */
export const reopened = (saved: SavedAnswers): Partial<QuoteReq> => ({
  ...keptHere(saved),
  ...answersIn('save', saved),
})
