import { currencyFormat } from '#core/formats/amounts'
import { calAge, calNearestAge } from '#core/formats/dates'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { qnicommonLocale } from './qnicommonLocale'
import { type QuoteReq, records } from './records'
import type { Coverage, FamilyMember } from './serviceTypes'

const text = locale.getConfigs(qnicommonLocale)
const nearestAge = locale.getConfigs({ IN_En: 'Age (nearest birthday)', IN_Hi: 'आयु (निकटतम जन्मदिन पर)' })
const newPrice = locale.getConfigs({
  IN_En: {
    CHOOSE_AGAIN:
      'The price has changed since it was chosen, as it does after a birthday. Please choose again.',
    BEFORE: 'Before',
    NOW: 'Now',
  },
  IN_Hi: {
    CHOOSE_AGAIN: 'चुने जाने के बाद मूल्य बदल गया है, जैसा जन्मदिन के बाद होता है। कृपया फिर से चुनें।',
    BEFORE: 'पहले',
    NOW: 'अब',
  },
})
const noPriceAt = locale.getConfigs({
  IN_En: (age: number) => `The age for this quote is ${age} by now, and the plan has no price for it.`,
  IN_Hi: (age: number) => `इस कोटेशन के लिए आयु अब ${age} वर्ष है, और इस आयु पर योजना का कोई मूल्य नहीं है।`,
})

/** The age at the last birthday. One that was counted on another day, or by somebody else, may be a year off. */
export function ageOf({ dob, age }: { dob?: string; age?: unknown }): number {
  const today = calAge(dob)
  return Number.isNaN(today) ? Math.trunc(Number(age)) || 0 : today
}

/** A family as old as it is today. */
export const familyToday = (family: readonly FamilyMember[] = []): FamilyMember[] =>
  family.map(member => ({ ...member, age: ageOf({ dob: member.dateOfBirth, age: member.age }) }))

/** The same for the life to be insured. A price leaves the age that it counted with in the quote's session. */
export function completedAge(): number {
  const { age, userInfo } = records.QNIQUOTE ?? {}
  return ageOf({ age, ...userInfo })
}

/** By which birthday a plan counts. One that doesn't say goes by the last. */
export const ageCalculationOf = (coverage?: Partial<Coverage>): Coverage['ageCalculation'] =>
  coverage?.ageCalculation === 'Nearest Birthday' ? 'Nearest Birthday' : 'Last Birthday'

/** The age that prices and formulas count with: some plans go by the nearest birthday, the others by the last. */
export function getCalculatedQuoteAge(
  ageCalculation: string | undefined = records.QUOTEREQ?.ageCalculation,
): number {
  const birth = records.EAPP_AGE_DATA ?? records.QNIQUOTE?.userInfo.dob
  return ageCalculation === 'Nearest Birthday' && birth ? calNearestAge(birth) : completedAge()
}

/** The customer has had a birthday, by the plan's count, since the quote had its last price or answers. */
export const hasAged = (): boolean => records.QNIQUOTE?.age !== getCalculatedQuoteAge()

/** Why a plan has no price. The customer may have passed its limit since the quote was answered. */
export const noPriceText = (): string =>
  hasAged() ? noPriceAt(getCalculatedQuoteAge()) : text.GRID_EMPTY_TEXT

/** Why a price that was chosen has to be chosen again. Where both are known, it says what it was and is. */
export function newPriceText(before?: Partial<QuoteReq>, now?: Partial<QuoteReq>): string {
  const { CHOOSE_AGAIN, BEFORE, NOW } = newPrice
  if (!before || !now) return CHOOSE_AGAIN
  // A pension of the same amount may cost another sum.
  const isSum = Number(before.totalPremium) === Number(now.totalPremium)
  const [caption, amount] = isSum
    ? ([text.SUM_ASSURED, 'sumAssured'] as const)
    : ([word(now.modeOfPayment), 'totalPremium'] as const)
  const amounts = `${BEFORE}: ${currencyFormat(before[amount])}<br>${NOW}: ${currencyFormat(now[amount])}`
  return `${CHOOSE_AGAIN}<br><br><b>${caption}</b><br>${amounts}`
}

/** The name of an age that a price counted with. Where it isn't the one that was typed, it says why. */
export const ageCaption = (age: unknown): string => (Number(age) === completedAge() ? text.AGE : nearestAge)
