import type { Call, Reply } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { resultOf } from '#core/services/results'
import { lastIsSaved } from '#core/services/saves'
import { zvbase64 } from '#core/services/zvbase64'
import { session } from '#core/session/endSession'
import { router } from '#framework/router'
import { reopened } from '../answers'
import { fetchMembers } from '../insured'
import { withoutPrice } from '../progress'
import type { QuoteScreen } from '../QuoteScreen'
import { familyToday } from '../quoteAge'
import { addressPart, backTo, callQuoteService, isSignedIn, quoteRoute } from '../quoteService'
import { type QuoteReq, records } from '../records'
import { quoteRecords } from '../requests'
import type { FamilyMember, ReplyEnvelope } from '../serviceTypes'

/**
 * The family that a quote of the health plan insures besides the principal insured. The services keep it with the
 * quote; the family of a visitor, who has no quote there, stands in the quote's record.
 */

type InsuredType = NonNullable<FamilyMember['insuredType']>

interface Relationship {
  insuredType: InsuredType
  /** 1 male, 2 female. */
  gender: '1' | '2'
}

/** What a relationship to the principal insured says of a member. */
export const relationships: Record<string, Relationship | undefined> = {
  // Husband and wife
  H: { insuredType: 'Spouse', gender: '1' },
  W: { insuredType: 'Spouse', gender: '2' },
  // Son and daughter
  S: { insuredType: 'Child', gender: '1' },
  D: { insuredType: 'Child', gender: '2' },
  // Father and mother
  F: { insuredType: 'Parent', gender: '1' },
  M: { insuredType: 'Parent', gender: '2' },
  // Father-in-law and mother-in-law
  Y: { insuredType: 'Parent', gender: '1' },
  U: { insuredType: 'Parent', gender: '2' },
}

/** The id of a member: the services' own, or the one that a visitor's page has given. */
export const idOf = ({ id, profileId }: FamilyMember): string | undefined => (isSignedIn() ? profileId : id)

/** Whether a member is the one that was typed, who has no id yet. */
export function isSameMember(member: FamilyMember, typed?: Partial<FamilyMember>): boolean {
  const nameOf = ({ firstName, relationship }: Partial<FamilyMember> = {}) =>
    `${relationship} ${String(firstName).trim().toLowerCase()}`
  return nameOf(member) === nameOf(typed)
}

/** Whether another one is too many: each parent is there once, and children and spouses are two at most. */
export function isTooMany(relationship: string, family: readonly FamilyMember[]): boolean {
  const type = relationships[relationship]?.insuredType
  if (type === 'Parent') return family.some(member => member.relationship === relationship)
  return family.filter(member => relationships[member.relationship]?.insuredType === type).length >= 2
}

/** The ages at which the plan insures a relation; nothing where it has no limit. */
export function agesFor(relationship: string): { min?: number; max?: number } {
  const type = relationships[relationship]?.insuredType
  const limits = records.QUOTEREQ?.insuredTypeMinMaxAgeData?.find(({ insuredType }) => insuredType === type)
  const [min, max] = [limits?.minEntryAge, limits?.maxEntryAge].map(age => (age ? Number(age) : undefined))
  return { min, max }
}

/** Children grow up: who was insured as one may have passed the limit since. */
export const isTooOld = ({ age, relationship }: FamilyMember): boolean =>
  age > (agesFor(relationship).max ?? Number.POSITIVE_INFINITY)

/** Where a family is asked for or saved. */
type Place = Pick<QuoteScreen, 'signal' | 'quoteNumber'>

interface Family {
  /** False when the services don't tell who belongs to it. */
  ok: boolean
  /** Everybody as old as today. */
  family: FamilyMember[]
  /** Those whom the services take for younger. */
  aged: FamilyMember[]
}

export async function fetchFamily(place: Place, mask = true): Promise<Family> {
  if (!isSignedIn()) return { ok: true, family: familyToday(records.QUOTEREQ?.familyDetails), aged: [] }
  if (!place.quoteNumber) return { ok: false, family: [], aged: [] }
  // It would lack a member that is still being saved, or have one who is being deleted.
  if (!(await lastIsSaved(place))) return { ok: false, family: [], aged: [] }
  const { ok, members } = await fetchMembers(place, mask)
  const family = familyToday(members)
  return { ok, family, aged: family.filter(({ age }, at) => age !== Number(members[at].age)) }
}

/**
 * Adds a member to the family that the services keep, or changes one. Says whether they have taken it; nothing when no
 * answer came, after which it may have happened all the same.
 */
export async function saveMember(place: Place, member: FamilyMember): Promise<boolean | undefined> {
  if (!place.quoteNumber) return false
  const { makeDatahide } = Qevsecureutil
  const reply = await change<ReplyEnvelope>(
    place,
    configUrl.zoz.QNICOMMON_QUOTE_FAMILY_DETAILS_SAVE + addressPart(place.quoteNumber),
    {
      body: {
        id: newId(),
        ...member,
        insuredType: relationships[member.relationship]?.insuredType,
        quoteNo: makeDatahide(place.quoteNumber),
        profileId: makeDatahide(member.profileId),
      },
    },
  )
  if (!reply) return false
  return reply.ok ? resultOf(reply.body)?.resultCode === '8008' : undefined
}

/** The reply may be of any kind. Whether the member has gone, the family tells that is asked for next. */
export async function deleteMember(place: Place, { profileId }: FamilyMember): Promise<void> {
  // Without an id the address would be that of the whole family.
  if (!profileId) return
  const address = configUrl.fna.FAMILY_DELETE + encodeURIComponent(zvbase64.encode(profileId))
  await change(place, address, { method: 'DELETE' })
}

/** Another family has another price: the one that was chosen goes first. What else was answered stays. */
function change<Body extends object>(
  place: Place,
  address: string,
  options: Pick<Call, 'method' | 'body'>,
): Promise<Reply<Body> | false> {
  const { quote, answers } = quoteRecords()
  if (quote.quoteDetailsFromId && records.zoz_QuoteDetails) {
    Object.assign(answers, reopened(records.zoz_QuoteDetails))
    quote.quoteDetailsFromId = false
    records.save('QNIQUOTE', 'QUOTEREQ')
  }
  return withoutPrice(
    place,
    () => callQuoteService<Body>(session(), address, { ...options, timeout: 30_000 }),
    answers,
  )
}

/** The id of a member that the page gives. */
export const newId = (): string => `ZOZ${Math.floor(100_000 + Math.random() * 900_000)}`

/** Keeps a visitor's family in place of the one before. */
export function keepFamily(familyDetails: FamilyMember[]): void {
  Object.assign(quoteRecords().answers, { familyDetails })
  records.save('QUOTEREQ')
}

/** Keeps what is typed of a member; nothing once the member is saved, or given up. */
export function keepTypedMember(typedMember?: QuoteReq['typedMember']): void {
  Object.assign(quoteRecords().answers, { typedMember })
  records.save('QUOTEREQ')
}

/** From a member to the whole family. No way back leads to the member's form again. */
export const showFamily = (quoteNumber: string): void => backTo('zoz/familydetails', quoteNumber)

/** Back to the form of the quote, which is open for change. */
export function backToCoverage(): void {
  markAsEdited()
  router.redirectTo(quoteRoute('zoz/quotecoverage'))
}

export function markAsEdited(): void {
  if (records.QNIQUOTE) records.QNIQUOTE.onEditQuote = true
  records.save('QNIQUOTE')
}
