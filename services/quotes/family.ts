/*
 * Keeps the members of a family inside a saved quote and prices them with the principal insured.
 * Saving and deleting change the `family` of the quote itself, so a later price for that quote
 * sees the change. A member is found by its plain `profileId`, which is made when the member is
 * first saved. Failures are told by result codes or a status, not thrown.
 */
import { randomUUID } from 'node:crypto'
import type {
  FamilyDetailsReply,
  FamilyMember,
  PremiumRow,
  QuickQuoteReply,
  QuickQuoteRequest,
} from '#features/ZOZCommon/serviceTypes'
import { admits, findPlan } from '../plans'
import { decrypt } from '../secrets'
import { result } from './access'
import { offers } from './quote'
import type { KeptQuote, QuoteBook } from './savedQuotes'

/** The health plan that insures a whole family: who belongs to a quote, and what each member costs. */

const insuredTypes: Record<string, FamilyMember['insuredType']> = {
  H: 'Spouse',
  W: 'Spouse',
  S: 'Child',
  D: 'Child',
  F: 'Parent',
  M: 'Parent',
  Y: 'Parent',
  U: 'Parent',
}

/**
 * Leaves out `id` and `insuredType`, which `saveMember` keeps with the member, and passes on the
 * other fields as they are.
 */
export const familyDetails = (quote?: KeptQuote): FamilyDetailsReply => {
  if (!quote) return result('3305')
  return { familyDetails: quote.family.map(({ id: _, insuredType: __, ...member }) => member) }
}

export function saveMember(quote: KeptQuote | undefined, body: FamilyMember) {
  const insuredType = insuredTypes[body.relationship]
  const cover = findPlan('533')?.variants?.find(variant => variant.insuredType === insuredType)
  // Without a matching variant both limits are undefined and become NaN below. No age compares
  // true with NaN, so such a member is turned down.
  const { minEntryAge, maxEntryAge } = cover ?? {}
  const fits = body.age >= Number(minEntryAge) && body.age <= Number(maxEntryAge)
  if (!quote || !body.firstName || !fits) return result('8009')

  const profileId = decrypt(body.profileId)
  const at = quote.family.findIndex(member => member.profileId === profileId)
  // An id that was sent but isn't in this quote is an error. Without this check the member would
  // be added a second time under a new id.
  if (body.profileId && at < 0) return result('8009')
  // The type and the quote number are spread after the body, so whatever the request says about
  // them is overruled.
  const member = { ...body, insuredType, quoteNo: quote.person.quoteNumber }
  // The decrypted id is stored in place of the one in the body, as the searches here compare plain
  // ids.
  if (at >= 0) quote.family[at] = { ...member, profileId }
  else quote.family.push({ ...member, profileId: `PARTY${randomUUID().slice(0, 8)}` })
  return result('8008')
}

/** Takes a member out of whichever quote of the agent holds it. */
export function deleteMember({ quotes }: QuoteBook, profileId: string): boolean {
  // The id is compared as it stands, so the caller has to decode it first.
  const quote = quotes.find(({ family }) => family.some(member => member.profileId === profileId))
  if (quote) quote.family = quote.family.filter(member => member.profileId !== profileId)
  return Boolean(quote)
}

/**
 * Both the request, which describes the principal insured, and a family member fit this type. The
 * fields that the request lacks are therefore optional.
 */
type Insured = Pick<QuickQuoteRequest, 'firstName' | 'lastName' | 'age' | 'hospitalCashBenefit'> &
  Partial<Pick<FamilyMember, 'relationship' | 'termRider' | 'abRider'>>

/** The price of a year: older members and a higher daily benefit cost more. */
function memberRow(insured: Insured, insuredType: string): PremiumRow {
  const { firstName, lastName, relationship, hospitalCashBenefit, termRider = 'No', abRider = 'No' } = insured
  const age = Number(insured.age)
  // At age 35 with a daily benefit of 1000 the factor is 0.8 + 1.4, which gives 2200. The term
  // rider would add 250 + 525 = 775.
  const basicPremium = Math.round(Number(hospitalCashBenefit) * (0.8 + age / 25))
  const termRiderPremium = termRider === 'Yes' ? 250 + age * 15 : 0
  // This rider is priced only together with the term rider; alone it costs nothing.
  const abRiderPremium = termRider === 'Yes' && abRider === 'Yes' ? 150 : 0
  const riderPremium = termRiderPremium + abRiderPremium
  const serviceTaxAmount = Math.round((basicPremium + riderPremium) * 0.18)
  return {
    insuredType,
    relationship,
    firstName,
    lastName,
    age,
    termRider,
    abRider,
    paymentFrequency: 'Yearly',
    basicPremium,
    termRiderPremium,
    abRiderPremium,
    riderPremium,
    serviceTaxAmount,
    totalPremium: basicPremium + riderPremium + serviceTaxAmount,
  }
}

/** Prices the principal insured, and the family with it when there are several lives. */
export function familyQuote(request: QuickQuoteRequest, family: FamilyMember[]): QuickQuoteReply {
  const plan = findPlan('533')
  const { age, policyTerm, hospitalCashBenefit, noOfLives } = request
  const members = noOfLives === 'Multi Life' ? family : []
  // Age and term are checked for the principal insured. A single member without a daily benefit
  // leaves the whole quote without a price.
  const offered = plan && admits(plan, age) && offers(plan, { age, term: Number(policyTerm) })
  if (!offered || !hospitalCashBenefit || members.some(member => !member.hospitalCashBenefit))
    return { status: '3409' }

  const numbers: Record<string, number> = {}
  const quickCalculationList = [
    memberRow(request, 'PrincipalInsured'),
    ...members.map(member => {
      // Members are counted by type, so two children become child1 and child2, and a husband or
      // wife becomes spouse1.
      const type = String(insuredTypes[member.relationship]).toLowerCase()
      numbers[type] = (numbers[type] ?? 0) + 1
      return memberRow(member, `${type}${numbers[type]}`)
    }),
  ]
  // The rows already contain tax. Half-yearly payment adds 2 % before halving: 10000 a year
  // becomes 5100 each time.
  const totalPremiumAnnual = quickCalculationList.reduce((sum, { totalPremium }) => sum + totalPremium, 0)
  return {
    planName: plan.name,
    policyTerm: String(policyTerm),
    noOfLives,
    quickCalculationList,
    totalPremiumAnnual,
    totalPremiumHalfYearly: Math.round((totalPremiumAnnual * 1.02) / 2),
  }
}
