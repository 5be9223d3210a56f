import { calAge, calNearestAge } from '#core/formats/dates'
import { locale } from '#core/texts/locale'
import { qnicommonLocale } from './qnicommonLocale'
import { records } from './records'

const text = locale.getConfigs(qnicommonLocale)
const nearestAge = locale.getConfigs({ IN_En: 'Age (nearest birthday)', IN_Hi: 'आयु (निकटतम जन्मदिन पर)' })

/** The age at the last birthday. One that was counted on another day, or by somebody else, may be a year off. */
export function ageOf({ dob, age }: { dob?: string; age?: unknown }): number {
  const today = calAge(dob)
  return Number.isNaN(today) ? Math.trunc(Number(age)) || 0 : today
}

/** The same for the life to be insured. A price leaves the age that it counted with in the quote's session. */
export function completedAge(): number {
  const { age, userInfo } = records.QNIQUOTE ?? {}
  return ageOf({ age, ...userInfo })
}

/** The age that prices and formulas count with: some plans go by the nearest birthday, the others by the last. */
export function getCalculatedQuoteAge(
  ageCalculation: string | undefined = records.QUOTEREQ?.ageCalculation,
): number {
  const birth = records.EAPP_AGE_DATA ?? records.QNIQUOTE?.userInfo.dob
  return ageCalculation === 'Nearest Birthday' && birth ? calNearestAge(birth) : completedAge()
}

/** The name of an age that a price counted with. Where it isn't the one that was typed, it says why. */
export const ageCaption = (age: unknown): string => (Number(age) === completedAge() ? text.AGE : nearestAge)
