/*
 * Gathers the quote services in one table from path to endpoint and exports it under the common
 * prefix. The wrappers `forAll` and `forAgents` find the account of the token, and the account
 * leads to the agent's book of quotes in the state. `toEapp` and `deleteFamilyMember` look up the
 * token themselves and answer 404 when anything is missing. Ids arrive in two forms: encoded at
 * the end of the address, read by `idOf`, or encrypted in the body.
 */
import { bytesOf, toText } from '#core/services/Base64Encode'
import type {
  ApplicationSearchRequest,
  BasicDetailsSaveRequest,
  BenefitIllustrationPdfRequest,
  FamilyMember,
  ProductListReply,
  ProductListRequest,
  QuickQuoteRequest,
  QuoteSaveRequest,
} from '#features/ZOZCommon/serviceTypes'
import { admits, findPlan, plansFor } from '../plans'
import { decrypt } from '../secrets'
import { type Call, type Endpoint, Refused } from '../server'
import type { Account } from '../state'
import { forAgents, forAll, result } from './access'
import { coverageOf } from './coverage'
import { biillustrationDetails, illustrationPDF, illustrationPDFkey } from './documents'
import { deleteMember, familyDetails, familyQuote, saveMember } from './family'
import { illustration, quoteCompare } from './illustration'
import { premiumToCoverage, quote, variation } from './quote'
import { basicDetails, list, saveBasicDetails, saveQuote, search } from './savedQuotes'

/** The quote services: from the life to be insured to a price, its illustration and the saved quote. */

function productList({ age, gender }: ProductListRequest): ProductListReply {
  const products = plansFor(Number(age), gender === 'Female').map(({ number, name, type }) => ({
    productCode: number,
    productName: name,
    planType: type,
  }))
  // The list is sent even when it is empty, together with the status that says so.
  return products.length ? { products } : { status: '3400', products }
}

function coverageInfo({ productCode, age }: { productCode: string; age?: number }) {
  // Both an unknown plan and an age that the plan doesn't admit end in the same '3401'.
  const plan = findPlan(productCode)
  // Comparisons don't tell the age.
  const fits = plan && (age === undefined || admits(plan, Number(age)))
  return fits ? coverageOf(plan) : { status: '3401', coverageDetail: [] }
}

/** The id at the end of an address, as the screens encode it there. Decoding may leave zeros at its end. */
const idOf = ({ rest }: Call) => toText(bytesOf(rest)).replaceAll('\0', '')

const bookOf = ({ state }: Call, account: Account) => state.quotesOf(account)
/**
 * Gives undefined when the agent's book has no such quote, so each user of it has to allow for
 * that.
 */
const quoteOf = (call: Call, account: Account) => bookOf(call, account).find(idOf(call))

const price = forAll((body: QuickQuoteRequest, call, account) => {
  // Only a signed-in agent has a book to search. A quote number from a visitor therefore finds
  // nothing and is answered with '3409' below.
  const kept = account && bookOf(call, account).find(decrypt(body.quoteNumber))
  if (body.quoteNumber && !kept) return { status: '3409' }
  // Without an account the sale counts as direct, which is what the second argument tells `quote`.
  if (body.productCode !== '533') return quote(body, !account)
  // The family saved with the quote goes before the one in the request. An empty saved family
  // counts too, as `??` passes over only null and undefined.
  return familyQuote(body, kept?.family ?? body.familyDetailsqni ?? [])
})

const toEapp: Endpoint = call => {
  const account = call.state.tokens.get(String(call.headers.authorization))
  const person = account && quoteOf(call, account)?.person
  // One test covers an unknown token, an unknown quote and one that isn't complete. The percentage
  // is compared as a string.
  if (person?.percentageCompleted !== '100') return new Refused(404)
  // The application keeps the number of its quote under another prefix: ZOZ12 becomes APP12.
  return { status: 200, applicationNumber: person.quoteNumber.replace('ZOZ', 'APP') }
}

const deleteFamilyMember: Endpoint = call => {
  const account = call.state.tokens.get(String(call.headers.authorization))
  // False when no quote of the agent holds the member, undefined without an account; both lead to
  // 404, and success sends an empty text.
  const done = account && deleteMember(bookOf(call, account), idOf(call))
  return done ? '' : new Refused(404)
}

/**
 * An id such as PARTY1a2b becomes the confirmation APP1a2b. An unknown plan or an id that decrypts
 * to nothing gives '5009'.
 */
const planDetails = (body: { planName: string; insuredId: string }) =>
  findPlan(body.planName) && decrypt(body.insuredId)
    ? { confirmationId: decrypt(body.insuredId).replace('PARTY', 'APP') }
    : result('5009')

/**
 * The key `zoz/basicdetails/` serves two purposes: with an id after the slash it reads the
 * details, without one it saves the body.
 */
const sales: Record<string, Endpoint> = {
  'zoz/dashboard/quotes': forAgents((_, call, account) => list(bookOf(call, account))),
  'zoz/applicationSearch': forAgents((body: ApplicationSearchRequest, call, account) =>
    search(bookOf(call, account), body),
  ),
  'zoz/toEapp/': toEapp,
  'zoz/basicdetails/': forAgents((body: BasicDetailsSaveRequest, call, account) =>
    call.rest
      ? basicDetails(bookOf(call, account), idOf(call))
      : saveBasicDetails(bookOf(call, account), body),
  ),
  'zoz/quoteSave': forAgents((body: QuoteSaveRequest, call, account) =>
    saveQuote(bookOf(call, account), body),
  ),
  'zoz/productList': forAll(productList),
  'zoz/coverageInfo': forAll(coverageInfo),
  'zoz/premiumToCoverage': forAll(premiumToCoverage),
  'zoz/quote': price,
  'zoz/quoteCalculate': forAll((body: QuickQuoteRequest, _, account) => variation(body, !account)),
  'zoz/quoteCompare': forAll(quoteCompare),
  'zoz/familyDetails/inquiry/': forAgents((_, call, account) => familyDetails(quoteOf(call, account))),
  'zoz/familyDetails/': forAgents((body: FamilyMember, call, account) =>
    saveMember(quoteOf(call, account), body),
  ),
  'fna/family/': deleteFamilyMember,
  'quickquote/illustrationDetails': forAll(illustration),
  'quickquote/illustrationPDFkey': forAll(illustrationPDFkey),
  'quickquote/illustrationPDF/document.pdf': illustrationPDF,
  'quickquote/biillustrationDetails': forAll((body: BenefitIllustrationPdfRequest, _, account) =>
    biillustrationDetails(body, !account),
  ),
  'application/plandetails': forAgents(planDetails),
}

/**
 * The keys above leave out the prefix, so a new service is entered without it too.
 */
export const quoteEndpoints = Object.fromEntries(
  Object.entries(sales).map(([path, endpoint]) => [`TrevinBFFService/${path}`, endpoint]),
)
