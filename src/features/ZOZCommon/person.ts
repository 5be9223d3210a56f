import { configUrl } from '#core/services/config'
import { hasValue, recordsOf } from '#core/services/rowsOf'
import { textsOf } from '#core/services/textsOf'
import type { Asker } from '#framework/asker'
import { ageOf } from './quoteAge'
import { addressPart, callQuoteService, inBackground } from './quoteService'
import { records, type UserInfo } from './records'
import type { BasicDetails, BasicDetailsReply, QuoteDetails } from './serviceTypes'

/** The life to be insured before anything is known. The services take the members in this order. */
export const nobody: BasicDetails = {
  firstName: '',
  middleName: '',
  lastName: '',
  gender: '',
  phonenumber: '',
  dob: '',
  email: '',
  paymentFrequency: '',
  countrycode: '',
  quoteNumber: '',
  age: 0,
  percentageCompleted: '',
  createdDate: '',
}

/**
 * What the services sent, in the types in which they take it back. Members that no screen knows ride along if they have a
 * value.
 */
export function personOf(sent: object): BasicDetails {
  const members = Object.entries({ ...nobody, ...sent })
  const typed = members
    .filter(([name, value]) => name in nobody || hasValue(value))
    .map(([name, value]) => [name, name in nobody ? String(value ?? '') : value])
  return { ...Object.fromEntries(typed), age: ageOf(sent) }
}

/** No price can be had without these. */
const inEveryPrice = ['firstName', 'lastName', 'gender', 'dob'] as const

/** What a reply lacks of them, and this page knows. */
function lackedBy(sent: { [member: string]: unknown }, quoteNumber: string): Partial<UserInfo> {
  const { userInfo } = records.QNIQUOTE ?? {}
  if (userInfo?.quoteNumber !== quoteNumber) return {}
  return textsOf(
    userInfo,
    inEveryPrice.filter(name => !hasValue(sent[name])),
  )
}

/** Asks whose life a quote insures, and for the answers that were saved with it. `ok` says whether the service answered. */
export async function fetchPerson(
  screen: Asker & { quoteNumber: string },
  mask = true,
): Promise<{ ok: boolean; person?: BasicDetails; answers?: QuoteDetails }> {
  const address = configUrl.zoz.QNICOMMON_BASICDETAILS + addressPart(screen.quoteNumber)
  const { ok, body } = await callQuoteService<BasicDetailsReply>(screen, address, {
    method: 'GET',
    mask,
    timeout: mask ? undefined : inBackground,
  })
  const [sent] = recordsOf(body.basicDetailsInquiry)
  const { quoteNumber } = screen
  const [saved] = recordsOf(body.zoz_QuoteDetails)
  return {
    ok,
    // The address knows the number, also where the reply lacks it.
    person: ok && sent ? personOf({ ...sent, ...lackedBy(sent, quoteNumber), quoteNumber }) : undefined,
    answers: saved && { ...saved, planCode: saved.planCode && String(saved.planCode) },
  }
}

/** A price stands on the date of birth and the gender. */
export type Life = Pick<UserInfo, 'dob' | 'gender'>
/** What isn't known is no difference. */
export const isAnotherLife = (one: Life, other: Life): boolean =>
  isOther(dayOf(one), dayOf(other)) || isOther(one.gender, other.gender)
const isOther = (one: string, other: string) => !!one && !!other && one !== other

/** Some write it without zeros. */
const dayOf = ({ dob }: Life) => (dob ? dob.split(/\D/, 3).map(Number).join() : '')
