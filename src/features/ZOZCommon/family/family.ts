import type { Reply } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { rowsOf } from '#core/services/rowsOf'
import { router } from '#framework/router'
import type { QuoteScreen } from '../QuoteScreen'
import { addressPart, backTo, callQuoteService, isSignedIn, quoteRoute } from '../quoteService'
import { records } from '../records'
import { quoteRecords } from '../requests'
import type { FamilyDetailsReply, FamilyMember } from '../serviceTypes'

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

/** The members of the family. `ok` is false when the services don't tell them. */
export async function fetchFamily(screen: QuoteScreen): Promise<{ ok: boolean; family: FamilyMember[] }> {
  if (!isSignedIn()) return { ok: true, family: records.QUOTEREQ?.familyDetails ?? [] }
  if (!screen.quoteNumber) return { ok: false, family: [] }
  const { ok, body }: Reply<FamilyDetailsReply> = await callQuoteService(
    screen,
    configUrl.zoz.QNICOMMON_QUOTE_FAMILY_DETAILS + addressPart(screen.quoteNumber),
    { method: 'GET', mask: true },
  )
  return { ok, family: rowsOf(body.familyDetails) }
}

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
