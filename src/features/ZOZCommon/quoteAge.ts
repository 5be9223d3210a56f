import { calNearestAge } from '#core/formats/dates'
import { locale } from '#core/texts/locale'
import { qnicommonLocale } from './qnicommonLocale'
import { records } from './records'

const text = locale.getConfigs(qnicommonLocale)
const nearestAge = locale.getConfigs({ IN_En: 'Age (nearest birthday)', IN_Hi: 'आयु (निकटतम जन्मदिन पर)' })

/** The age at the last birthday. A price leaves the one that it counted with in the quote's session. */
export function completedAge(): number {
  const { age, userInfo } = records.QNIQUOTE ?? {}
  return Number(userInfo?.age ?? age)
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
