import { locale } from '#core/texts/locale'
import type { Row } from '#framework/Row'
import { qnicommonLocale } from '../qnicommonLocale'
import type { AnnuityOption } from '../serviceTypes'
import { optionRow } from './fields'
import { from } from './terms'

const text = locale.getConfigs(qnicommonLocale)

/** The rules of annuities that are paid at once or later, for one life or two. */

export type AnnuityType = 'immediate' | 'deffered'

/** The oldest that can wait for an annuity. */
export const oldestToWait = 79

/** The first ten options are paid at once, the others later. The very old are offered the sixth alone. */
export function annuityOptions(list: readonly AnnuityOption[], type: AnnuityType, age: number): Row[] {
  const isVeryOld = age >= 86 && age <= 100
  const offered =
    type === 'immediate'
      ? isVeryOld
        ? list.slice(5, 6)
        : list.slice(0, 10)
      : isVeryOld
        ? []
        : list.slice(10)
  return offered.map(({ annuityOption, annuityPercentage }) => optionRow(annuityOption, annuityPercentage))
}

/** The options that go on for a second life, each with the oldest that it can be. */
const jointOptions: Record<string, number | undefined> = { 8: 85, 9: 85, 10: 85, 12: oldestToWait }

export const isJoint = (option: string): boolean => option in jointOptions

/** What is wrong with the age of the second life. */
export function secondAgeMessage(option: string, age: number | null): string {
  const oldest = jointOptions[option]
  if (!oldest || age === null) return ''
  const [tooOld, tooYoung] =
    option === '12'
      ? [text.AGE_MAX_LIMIT_DEFERRED, text.AGE_MIN_LIMIT_DEFERRED]
      : [text.AGE_MAX_LIMIT_IMMEDIATE, text.AGE_MIN_LIMIT_IMMEDIATE]
  return age > oldest ? tooOld : age < 30 ? tooYoung : ''
}

/** For how many years an annuity can wait: twenty, but not past the eightieth year of the older life. */
export function defermentPeriods(...ages: number[]): number[] {
  const older = Math.max(...ages)
  return from(1, older > 60 ? 80 - older : 20)
}
