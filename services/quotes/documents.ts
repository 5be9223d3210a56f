import { randomUUID } from 'node:crypto'
import type {
  BenefitIllustrationPdfReply,
  BenefitIllustrationPdfRequest,
  IllustrationPdfKeyReply,
  IllustrationReply,
} from '#features/ZOZCommon/services'
import { findPlan } from '../plans'
import { type Endpoint, Refused } from '../server'
import { illustrate } from './illustration'
import { pdf } from './pdf'
import { frequencyNamed, yearlyPremium } from './premiums'
import { choiceFrom, quote } from './quote'

/** The documents that a customer takes home. */

const rupees = (amount: unknown) => Number(amount).toLocaleString('en-IN')
const line = (name: string, value: unknown) => `${name.padEnd(24)}${value ?? ''}`

function illustrationLines({
  maturity = [],
  surrender = [],
  death = [],
  ...reply
}: IllustrationReply): string[] {
  const term = Number(reply.policyTerm)
  const amounts = (rows: IllustrationReply['death'], year: number) => {
    const row = rows?.find(({ endOfYear }) => endOfYear === year)
    return [row?.totalScenario1, row?.totalScenario2]
      .map(each => (each ? rupees(each) : '-').padStart(14))
      .join('')
  }
  const every = death.length > 40 ? 5 : 1
  const shown = death
    .map(({ endOfYear }) => endOfYear)
    .filter(year => year === death.length || year % every === 0)
  return [
    line('Age', reply.age),
    line('Policy term', `${term} years`),
    line('Sum assured', `Rs. ${rupees(reply.sumAssured)}`),
    line('Sum of all premiums', `Rs. ${rupees(reply.sumOfTotalPremiums)}`),
    '',
    `Year${'Surrender 4 %'.padStart(14)}${'8 %'.padStart(14)}${'Death 4 %'.padStart(14)}${'8 %'.padStart(14)}`,
    ...shown.map(year => String(year).padStart(4) + amounts(surrender, year) + amounts(death, year)),
    ...(maturity.length ? ['', `Maturity after ${term} years: ${amounts(maturity, term).trim()}`] : []),
    '',
    'The gains of 4 % and 8 % a year are assumed. They are not promised.',
  ]
}

/** The quote and its illustration in one. */
export function biillustrationDetails(
  request: BenefitIllustrationPdfRequest,
  direct: boolean,
): BenefitIllustrationPdfReply {
  const plan = findPlan(request.productCode)
  const { quickCalculationList = [] } = quote(request, direct)
  if (!plan || !quickCalculationList.length) return { status: '3409' }
  const frequency = frequencyNamed(request.modeOfPremiumPayment)
  const price = quickCalculationList.find(({ paymentFrequency }) => paymentFrequency === frequency)
  const choice = choiceFrom(plan, request)
  const document = pdf(`${plan.name} (Plan ${plan.number})`, [
    line('Name', `${request.firstName ?? ''} ${request.lastName ?? ''}`),
    line('Premium', price && `Rs. ${rupees(price.totalPremium)} (${price.paymentFrequency}, tax included)`),
    ...(choice ? illustrationLines(illustrate(plan, choice, yearlyPremium(plan, choice))) : []),
  ])
  return { base64Str: document.toString('base64') }
}

const documents = new Map<string, Buffer>()

export function illustrationPDFkey(
  reply: IllustrationReply & { planName?: string },
): IllustrationPdfKeyReply {
  if (!reply.death?.length) return { status: '3409' }
  const fileKey = randomUUID()
  documents.set(fileKey, pdf(reply.planName ?? 'Illustration', illustrationLines(reply)))
  return { fileKey }
}

export const illustrationPDF: Endpoint = ({ query }) =>
  documents.get(String(query.get('filekey'))) ?? new Refused(404, 'There is no such document.')
