import { randomUUID } from 'node:crypto'
import type {
  BenefitIllustrationPdfReply,
  BenefitIllustrationPdfRequest,
  IllustrationPdfKeyReply,
  IllustrationReply,
  IllustrationYearRow,
} from '#features/ZOZCommon/serviceTypes'
import { pdf } from '../content/documents'
import { findPlan } from '../plans'
import { type Endpoint, Refused } from '../server'
import { illustrate } from './illustration'
import { frequencyNamed, yearlyPremium } from './premiums'
import { choiceFrom, quote } from './quote'

/** The documents that a customer takes home. */

const rupees = (amount: unknown) => `\u20b9 ${Number(amount).toLocaleString('en-IN')}`

/** What the policy is, and what it could be worth each year. */
function illustrationTables({ maturity, surrender, death = [], ...reply }: IllustrationReply): string[][][] {
  const amounts = (rows: IllustrationYearRow[] | undefined, year: number) => {
    const row = rows?.find(({ endOfYear }) => endOfYear === year)
    return [row?.totalScenario1, row?.totalScenario2].map(amount => (amount ? rupees(amount) : '-'))
  }
  return [
    [
      ['Age', String(reply.age)],
      ['Policy term', `${reply.policyTerm} years`],
      ['Sum assured', rupees(reply.sumAssured)],
      ['Sum of all premiums', rupees(reply.sumOfTotalPremiums)],
      ...(maturity?.length
        ? [['Maturity at 4 % and at 8 %', amounts(maturity, death.length).join(' and ')]]
        : []),
    ],
    [
      ['Year', 'Surrender, 4 %', 'Surrender, 8 %', 'Death, 4 %', 'Death, 8 %'],
      ...death.map(({ endOfYear: year }) => [
        String(year),
        ...amounts(surrender, year),
        ...amounts(death, year),
      ]),
    ],
  ]
}

const paragraphs = ['The gains of 4 % and 8 % a year are assumed. They are not promised.']

/** The quote and its illustration in one. */
export async function biillustrationDetails(
  request: BenefitIllustrationPdfRequest,
  direct: boolean,
): Promise<BenefitIllustrationPdfReply> {
  const plan = findPlan(request.productCode)
  const { quickCalculationList = [] } = quote(request, direct)
  const frequency = frequencyNamed(request.modeOfPremiumPayment)
  const price = quickCalculationList.find(({ paymentFrequency }) => paymentFrequency === frequency)
  const choice = plan && choiceFrom(plan, request)
  if (!choice || !price) return { status: '3409' }
  const quoted = [
    ['Name', `${request.firstName ?? ''} ${request.lastName ?? ''}`],
    [`Premium (${price.paymentFrequency}, tax included)`, rupees(price.totalPremium)],
  ]
  const document = await pdf({
    title: `${plan.name} (Plan ${plan.number})`,
    tables: [quoted, ...illustrationTables(illustrate(plan, choice, yearlyPremium(plan, choice)))],
    paragraphs,
  })
  return { base64Str: Buffer.from(await document.arrayBuffer()).toString('base64') }
}

const documents = new Map<string, Blob>()

export async function illustrationPDFkey(
  reply: IllustrationReply & { planName?: string },
): Promise<IllustrationPdfKeyReply> {
  if (!reply.death?.length) return { status: '3409' }
  const fileKey = randomUUID()
  const title = reply.planName ?? 'Illustration'
  documents.set(fileKey, await pdf({ title, tables: illustrationTables(reply), paragraphs }))
  return { fileKey }
}

export const illustrationPDF: Endpoint = ({ query }) =>
  documents.get(String(query.get('filekey'))) ?? new Refused(404, 'There is no such document.')
