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
import { frequencyNamed } from './premiums'
import { choiceFrom, quote } from './quote'

/** The documents that a customer takes home. */

const rupees = (amount: unknown) => `\u20b9 ${Number(amount).toLocaleString('en-IN')}`

/** What a document names before anything else. */
interface Quoted {
  plan: string
  customer: string
  premium: unknown
  frequency: unknown
}

/** The quote, what the policy pays on the way, and what it could be worth each year. */
function write(reply: IllustrationReply, quoted?: Quoted): Promise<Blob> {
  const { maturity = [], surrender = [], death = [], survival = [] } = reply
  const amounts = (rows: IllustrationYearRow[], year: number) => {
    const row = rows.find(({ endOfYear }) => endOfYear === year)
    return [row?.totalScenario1, row?.totalScenario2].map(amount => (amount ? rupees(amount) : '-'))
  }
  const facts = [
    ...(quoted
      ? [
          ['Name', quoted.customer],
          [`Premium (${quoted.frequency}, tax included)`, rupees(quoted.premium)],
        ]
      : []),
    ['Total premium', rupees(reply.sumOfTotalPremiums)],
    ['Insurance age', String(reply.age)],
    ['Policy term', `${reply.policyTerm} years`],
    ['Sum assured', rupees(reply.sumAssured)],
  ]
  // The last payment of a plan that pays on the way is the maturity, too.
  for (const { endOfYear, totalScenario1 } of survival.slice(0, -1))
    facts.push([`Paid out after ${endOfYear} years`, rupees(totalScenario1)])
  if (maturity.length)
    facts.push(['Maturity at 4 % and at 8 %', amounts(maturity, death.length).join(' and ')])
  const years = death.map(({ endOfYear: year }) => [
    String(year),
    ...amounts(surrender, year),
    ...amounts(death, year),
  ])
  return pdf({
    title: quoted?.plan ?? 'Illustration',
    tables: [facts, [['Year', 'Surrender, 4 %', 'Surrender, 8 %', 'Death, 4 %', 'Death, 8 %'], ...years]],
    paragraphs: ['The gains of 4 % and 8 % a year are assumed. They are not promised.'],
  })
}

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
  if (!choice || !frequency || !price) return { status: '3409' }
  const quoted = {
    plan: `${plan.name} (Plan ${plan.number})`,
    customer: [request.firstName, request.lastName].filter(Boolean).join(' '),
    premium: price.totalPremium,
    frequency,
  }
  const document = await write(illustrate(plan, choice, frequency), quoted)
  return { base64Str: Buffer.from(await document.arrayBuffer()).toString('base64') }
}

const documents = new Map<string, Blob>()

/** It names neither the customer nor the plan, since the request doesn't: an agent may have several quotes open. */
export async function illustrationPDFkey(reply: IllustrationReply): Promise<IllustrationPdfKeyReply> {
  if (!reply.death?.length) return { status: '3409' }
  const key = `illustration/${randomUUID()}`
  documents.set(key, await write(reply))
  // It is ready to stand in an address.
  return { fileKey: encodeURIComponent(key) }
}

export const illustrationPDF: Endpoint = ({ query }) =>
  documents.get(String(query.get('filekey'))) ?? new Refused(404, 'There is no such document.')
