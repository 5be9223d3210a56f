import { maskFor } from '#core/pages/mask'
import type { Reply } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { resultOf } from '#core/services/results'
import { rowsOf } from '#core/services/rowsOf'
import { sessionSignal } from '#core/session/endSession'
import { router } from '#framework/router'
import type { QuoteScreen } from '../QuoteScreen'
import { familyToday } from '../quoteAge'
import { addressPart, backTo, callQuoteService, isSignedIn, quoteRoute } from '../quoteService'
import { records } from '../records'
import { quoteRecords } from '../requests'
import type { FamilyDetailsReply, FamilyMember, ReplyEnvelope } from '../serviceTypes'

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
  // It would lack a member that is still being saved. A save that hangs holds nobody up for ever.
  if (underWay.size) await savesUnderWay(place, 30_000)
  const { ok, body }: Reply<FamilyDetailsReply> = await callQuoteService(
    place,
    configUrl.zoz.QNICOMMON_QUOTE_FAMILY_DETAILS + addressPart(place.quoteNumber),
    { method: 'GET', mask },
  )
  const known = rowsOf(body.familyDetails)
  const family = familyToday(known)
  return { ok, family, aged: family.filter(({ age }, at) => age !== Number(known[at].age)) }
}

/** The saves that are under way. They go on when their screen is left. */
const underWay = new Set<Promise<unknown>>()

/** Waits for them under the busy mask, and at most for so long. */
async function savesUnderWay({ signal }: Place, most?: number): Promise<void> {
  const uncover = maskFor({ signal }, { reads: !!most })
  const tooLate = new Promise(late => most && setTimeout(late, most))
  await Promise.race([Promise.all(underWay), tooLate])
  uncover()
}

/**
 * Adds a member to the family that the services keep, or changes one. Says whether they have taken it; nothing when no
 * answer came, after which it may have happened all the same.
 */
export async function saveMember(place: Place, member: FamilyMember): Promise<boolean | undefined> {
  if (!place.quoteNumber) return false
  const { makeDatahide } = Qevsecureutil
  const saving = callQuoteService<ReplyEnvelope>(
    undefined,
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
  underWay.add(saving)
  // No reply comes after the end of a session.
  sessionSignal().addEventListener('abort', () => underWay.clear())
  await savesUnderWay(place)
  underWay.delete(saving)
  if (place.signal.aborted) return new Promise(() => {})
  const { ok, body } = await saving
  return ok ? resultOf(body)?.resultCode === '8008' : undefined
}

/** The id of a member that the page gives. */
export const newId = (): string => `ZOZ${Math.floor(100_000 + Math.random() * 900_000)}`

/** Keeps a visitor's family in place of the one before. */
export function keepFamily(familyDetails: FamilyMember[]): void {
  Object.assign(quoteRecords().answers, { familyDetails })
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
