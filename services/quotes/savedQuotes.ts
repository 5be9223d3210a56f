/*
 * Keeps saved quotes in memory and answers the requests about them. A QuoteBook holds the list,
 * filled with samples if asked; the functions below read or change the book they are given. A
 * quote begins with saveBasicDetails, which gives it a number and 25 per cent, and saveQuote needs
 * that number to add the plan and its answers. Refusals come back as result codes.
 */
import { calAge, calNearestAge, formatDateYmd } from '#core/formats/dates'
import { perRider } from '#features/ZOZCommon/riders'
import type {
  ApplicationSearchRequest,
  BasicDetails,
  BasicDetailsSaveReply,
  BasicDetailsSaveRequest,
  FamilyMember,
  QuoteDetails,
  QuoteSaveRequest,
  SavedQuote,
  SavedQuotesReply,
} from '#features/ZOZCommon/serviceTypes'
import { savedAnswers } from '#features/ZOZCommon/serviceTypes/savedQuotes'
import { Chance } from '../agent/chance'
import { someone } from '../agent/people'
import { findPlan, plansFor } from '../plans'
import { decrypt } from '../secrets'
import { result } from './access'
import { priceOf, usualChoice } from './premiums'

/** The quotes that an agent has saved, each with its answers and the family that it insures. */

export interface KeptQuote {
  person: BasicDetails & { profileId: string }
  /**
   * Missing until a plan has been chosen, so readers have to allow for that.
   */
  choices?: QuoteDetails
  family: FamilyMember[]
}

/**
 * Shared by all books, so no two quotes get the same number while the program runs. It is raised
 * before use: the first is 100401.
 */
let lastNumber = 100_400
const nextNumber = () => String(++lastNumber)

export class QuoteBook {
  quotes: KeptQuote[] = []

  /** @param samples How many quotes the agent has saved before today's first. */
  constructor(samples = 0) {
    // One Chance serves all samples in turn, so another draw within sample also shifts what the
    // later ones get.
    const chance = new Chance(20_210_401)
    for (let at = 0; at < samples; at++) this.quotes.push(sample(chance, at))
  }

  /**
   * An empty number finds nothing, even if a quote had an empty one.
   */
  find = (number: string): KeptQuote | undefined =>
    this.quotes.find(({ person }) => number && person.quoteNumber === number)
}

const day = 86_400_000

/** One of the last months, the more the nearer: at 25, 50 and 100 per cent in turn. */
function sample(chance: Chance, at: number): KeptQuote {
  const { firstName, lastName, woman, mobile, email } = someone(chance)
  // The gaps widen with the position: 0 is from today or shortly before, 10 is about 20 days old
  // and 20 about 60. Up to 300 minutes more keep the times uneven.
  const created = new Date(Date.now() - (at ** 1.6 / 2) * day - chance.between(1, 300) * 60_000)
  const dob = formatDateYmd(new Date(Date.now() - chance.between(20 * 365, 50 * 365) * day))
  const number = nextNumber()
  const age = calAge(dob)
  const percentageCompleted = ['25', '50', '100'][at % 3]
  // Every fifth sample has no email, which basicDetails then gives as null.
  const person = {
    firstName,
    middleName: '',
    lastName,
    gender: woman ? '2' : '1',
    phonenumber: mobile,
    dob,
    email: at % 5 ? email : '',
    paymentFrequency: '',
    countrycode: '91',
    quoteNumber: `ZOZ${number}`,
    age,
    percentageCompleted,
    createdDate: created.toISOString(),
    profileId: `PARTY${number}`,
  }
  if (percentageCompleted === '25') return { person, family: [] }

  const plan = chance.pick(plansFor(age, woman).filter(({ type }) => /^(Endowment|Money Back)$/.test(type)))
  // The answers are null rather than absent: the plan is known, but nothing has been filled in for
  // it.
  const chosen = {
    planType: plan.type,
    planCode: plan.number,
    planName: plan.name,
    sumAssured: null,
    policyTerm: null,
    premiumPayingTerm: null,
    servivalBenefitOption: null,
    modeOfPremiumPayment: null,
  }
  if (percentageCompleted === '50') return { person, choices: chosen, family: [] }
  // As these plans count it.
  const choice = usualChoice(plan, calNearestAge(dob))
  // Has to come before the choices are built, so that the saved sum and the premium belong
  // together.
  choice.amount *= chance.between(1, 10)
  const choices: QuoteDetails = {
    ...chosen,
    sumAssured: String(choice.amount),
    policyTerm: String(choice.term),
    premiumPayingTerm: String(choice.pays),
    servivalBenefitOption: '0',
    modeOfPremiumPayment: 'Yearly',
    ...perRider('member', () => 'No' as const),
    tobacoStatus: 'No',
    premiumAmount: priceOf(plan, choice, 'Yearly').total,
  }
  return { person, choices, family: [] }
}

const row = ({ person, choices }: KeptQuote): SavedQuote => ({
  quoteNumber: person.quoteNumber,
  firstName: person.firstName,
  middleName: person.middleName,
  lastName: person.lastName,
  phonenumber: person.phonenumber,
  email: person.email,
  createdDate: person.createdDate,
  percentageCompleted: person.percentageCompleted,
  planCode: choices?.planCode ?? null,
})

export const list = ({ quotes }: QuoteBook): SavedQuotesReply => ({ basicDetails: quotes.map(row) })

export function search(
  { quotes }: QuoteBook,
  { criteria, criteriaValue, fromDate, toDate }: ApplicationSearchRequest,
): SavedQuotesReply {
  // Ignores case and outer spaces, and finds parts: "rao " is in "Asha Rao". An empty part is in
  // every text.
  const holds = (text: string, part: string) => text.toLowerCase().includes(part.trim().toLowerCase())
  // Only the test for the given criterion is run, so criteriaValue is decrypted for a quote number
  // alone. An unknown criterion has no test and finds nothing.
  const matches = {
    ZOZApplicationID: ({ quoteNumber }: BasicDetails) =>
      quoteNumber.toLowerCase() === decrypt(criteriaValue).trim().toLowerCase(),
    // Leaving out an empty middle name avoids a double space, which would keep "asha rao" from
    // matching.
    ZOZApplicantName: ({ firstName, middleName, lastName }: BasicDetails) =>
      holds([firstName, middleName, lastName].filter(Boolean).join(' '), criteriaValue),
    // Both ends count. A missing date becomes an invalid one, which fails every comparison, so
    // nothing is found.
    Date: ({ createdDate }: BasicDetails) => {
      const created = new Date(createdDate)
      return created >= new Date(String(fromDate)) && created <= new Date(String(toDate))
    },
  }[criteria]
  const found = matches ? quotes.filter(({ person }) => matches(person)) : []
  return found.length ? { ...result('2201'), basicDetails: found.map(row) } : result('2202')
}

/** What is known of a quote. The services send numbers and texts as they have them, and null for what is empty. */
export function basicDetails(book: QuoteBook, number: string) {
  const quote = book.find(number)
  if (!quote) return result('3305')
  const { person, choices } = quote
  const members = Object.entries(person).map(([name, value]) => [name, value === '' ? null : value])
  // Gender and age come after the saved fields to replace them; the age is counted anew from the
  // date of birth, as it may have changed since.
  return {
    basicDetailsInquiry: {
      ...Object.fromEntries(members),
      gender: Number(person.gender),
      age: String(calAge(person.dob)),
    },
    ...(choices?.planCode && { zoz_QuoteDetails: choices }),
  }
}

/**
 * With a quote number it changes that quote, without one it adds a quote. All checks come before
 * the first change, so a refusal leaves the book as it was.
 */
export function saveBasicDetails(book: QuoteBook, body: BasicDetailsSaveRequest): BasicDetailsSaveReply {
  const { zozType: _, ...fields } = body
  // Empty fields pass, for a new quote has no number yet. One that is filled but decrypts to
  // nothing is refused.
  const hidden = [body.email, body.phonenumber, body.quoteNumber, body.profileId]
  const complete = [body.firstName, body.lastName, body.gender, body.dob].every(Boolean)
  // What travels hidden is refused when it comes as it is.
  if (!complete || hidden.some(field => field && !decrypt(field))) return result('3304')

  const person = {
    ...fields,
    email: decrypt(body.email),
    phonenumber: decrypt(body.phonenumber),
    quoteNumber: decrypt(body.quoteNumber),
  }
  if (body.quoteNumber) {
    const quote = book.find(person.quoteNumber)
    if (!quote) return result('3303')
    // These three stay as the book has them, whatever the request says. The choices and the family
    // are not touched.
    const { createdDate, profileId, percentageCompleted } = quote.person
    quote.person = { ...person, createdDate, profileId, percentageCompleted }
    return { ...result('3302'), quoteNumber: person.quoteNumber, profileId }
  }

  // The same person sent twice gets the earlier number back instead of a second quote. All seven
  // fields must agree, in their decrypted form; another email is enough for a new quote.
  const same = ['firstName', 'middleName', 'lastName', 'gender', 'dob', 'phonenumber', 'email'] as const
  const earlier = book.quotes.find(quote => same.every(field => quote.person[field] === person[field]))
  if (earlier) return { ...result('8040'), quoteNumber: earlier.person.quoteNumber }

  const number = nextNumber()
  const [quoteNumber, profileId] = [`ZOZ${number}`, `PARTY${number}`]
  const createdDate = new Date().toISOString()
  // The new values follow the spread, or the empty quote number and the profile id of the request
  // would replace them.
  book.quotes.push({
    person: { ...person, quoteNumber, profileId, createdDate, percentageCompleted: '25' },
    family: [],
  })
  return { ...result('3301'), quoteNumber, profileId }
}

export function saveQuote(book: QuoteBook, body: QuoteSaveRequest) {
  const { quoteNumber, percentageCompleted } = body
  const quote = book.find(decrypt(quoteNumber))
  // Parsed before anything is changed, so a body that does not fit throws and leaves the quote
  // alone.
  const choices = savedAnswers.parse(body)
  // No plan code is allowed, but one that belongs to no plan is refused with the same code as an
  // unknown quote.
  if (!quote || (choices.planCode && !findPlan(choices.planCode))) return result('3303')
  quote.person.percentageCompleted = percentageCompleted
  // Replaces the earlier choices as a whole; an answer that is not sent again is gone.
  quote.choices = choices
  return result('3302')
}
