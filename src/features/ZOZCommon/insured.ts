import { configUrl } from '#core/services/config'
import { rowsOf } from '#core/services/rowsOf'
import type { Asker } from '#framework/asker'
import { fetchPerson, isAnotherLife, type Life } from './person'
import { addressPart, callQuoteService } from './quoteService'
import type { FamilyDetailsReply, FamilyMember } from './serviceTypes'

type Place = Asker & { quoteNumber: string }

/** Whom a price is for. The health plan insures a family besides. */
export interface Insured extends Life {
  family?: string
}

/** All of a family that its price depends on. */
export const pricedFamily = (family: readonly FamilyMember[]): string =>
  family
    .map(({ profileId, dateOfBirth, relationship, hospitalCashBenefit, termRider, abRider }) =>
      [profileId, dateOfBirth, relationship, hospitalCashBenefit, termRider, abRider].join(),
    )
    .sort()
    .join(' ')

/** Asks for everybody whom a quote insures besides its own life. */
export async function fetchMembers(
  place: Place,
  mask = true,
): Promise<{ ok: boolean; members: FamilyMember[] }> {
  const address = configUrl.zoz.QNICOMMON_QUOTE_FAMILY_DETAILS + addressPart(place.quoteNumber)
  const { ok, body } = await callQuoteService<FamilyDetailsReply>(place, address, { method: 'GET', mask })
  return { ok, members: rowsOf(body.familyDetails) }
}

/** Whether a quote still insures these: another device may have changed that. Nothing when nobody can tell. */
export async function isStillFor(place: Place, { family, ...life }: Insured): Promise<boolean | undefined> {
  const { ok, person } = await fetchPerson(place, false)
  if (!ok) return undefined
  if (person && isAnotherLife(person, life)) return false
  if (family === undefined) return true
  const now = await fetchMembers(place, false)
  return now.ok ? pricedFamily(now.members) === family : undefined
}
