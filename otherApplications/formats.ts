import { currencyFormat, currencyFormatWithoutDecimal } from '#core/formats/amounts'
import {
  calNearestAge,
  convertDateToUTCFormat,
  type DateLike,
  formatDateWithSlash,
  formatDateYmd,
  toDate,
} from '#core/formats/dates'
import { locale } from '#core/texts/locale'
import { constants } from './texts/tables'

/** Dates, amounts and numbers in forms that the portal itself doesn't show. */

/** dd-mm-yyyy */
export const formatDate = (date: DateLike): string => formatDateWithSlash(date).replaceAll('/', '-')
/** dd/mm/yyyy: every date may be given as a text. */
export const formatDateWithString = formatDateWithSlash
/** mm/dd/yyyy */
export const unformatDate = (date: DateLike): string =>
  formatDateWithSlash(date).replace(/^(\d+)\/(\d+)/, '$2/$1')
/** dd-mm-yyyy, of a date that was typed with slashes. */
export const dobFormatToServer1 = (date: string | null | undefined): string | null =>
  date?.replaceAll('/', '-') || null
/** yyyy-mm-ddThh:mm:ss, as it is in UTC. */
export const convertDateToUtc = (time: number): string => new Date(time).toISOString().slice(0, 19)
/** dd/mm/yyyy, of the day whose midnight it is here or in UTC. Nothing stays nothing. */
export const formatDateUTC = <Value extends DateLike>(value: Value): Value | string =>
  value && convertDateToUTCFormat(value)
/** The end of a day, as searches want it: yyyy/mm/dd 23:59:59. */
export const formatDateinFirefox = (date: DateLike): string => {
  const day = formatDateYmd(date).replaceAll('-', '/')
  return day && `${day} 23:59:59`
}
/** The age at the birthday that is nearest to the day on which a policy begins. */
export const calNearestAgeFromPolicyDate = (birth: DateLike, policyDate: DateLike): number =>
  calNearestAge(birth, toDate(policyDate))

/** As much of an amount as its field takes. A number stays one, and nothing stays nothing. */
export function restrictingLength<Value>(value: Value, limit = 11): Value {
  const text = String(value ?? '')
  if (text.length <= limit) return value
  return (
    typeof value === 'number' ? Number.parseInt(text.slice(0, limit), 10) : text.slice(0, limit)
  ) as Value
}
/** The same for an amount that stands in a record. */
export const restrictingLengthInViewModel = restrictingLength
/** ₹ 2,500.5, in one line */
export const currencyFormatWithSpace = (amount: unknown): string => spaced(currencyFormat(amount))
/** ₹ 2,500.50, in one line */
export const currencyFormatWithSpaceDecimal = (amount: unknown): string =>
  spaced(currencyFormatWithoutDecimal(amount))
const spaced = (amount: string) => amount.replace('₹', '₹\u00a0')
/** An amount for the services, which know no decimal sign but the point. */
export const filterAmountBeforeServerCall = (amount: unknown): string =>
  String(amount ?? '').replace(locale.getConfigs(constants).Global.DecimalSeperator, '.')

/** The end of a number, with an X for each character before it. */
export const getStartMaskedText = (number: string | null | undefined): string =>
  String(number ?? '').replace(/.(?=.{4})/g, 'X')

/** The number itself. Screens mask what they show, and keep it whole. */
export const getUnMaskedText = <Text>(number: Text): Text => number

/** Cuts a text into groups of these sizes, such as "334". What is left over goes. */
const inGroups = (text: string, sizes: string): string => {
  const groups = new RegExp([...sizes].map(size => `(.{0,${Number(size)}})`).join(''))
  return (groups.exec(text)?.slice(1) ?? []).filter(Boolean).join('-')
}
const withoutHyphens = (text: unknown) => String(text ?? '').replaceAll('-', '')

/** 987-654-3210. What is no whole number stays. A British number, "244", may begin with a 0 that its sizes don't count. */
export const formatPhoneNumber = (number: unknown, sizes = '334'): string => {
  const digits = withoutHyphens(number)
  const hasZero = sizes === '244' && digits.startsWith('0')
  if (digits.length < (hasZero ? 11 : 10)) return String(number ?? '')
  return inGroups(digits, hasZero ? '344' : sizes)
}
export const unformatPhoneNumber = withoutHyphens
/** (987) 654-3210. What hasn't ten digits stays. */
export const phoneNumber = (text: string): string =>
  text.replace(/\D/g, '').length === 10 ? text.replace(/\D/g, '').replace(/^(...)(...)/, '($1) $2-') : text
/** 12-34-56 with the sizes "222". */
export const formatSortCode = (code: unknown, sizes: string): string =>
  withoutHyphens(code).length < 6 ? '' : inGroups(withoutHyphens(code), sizes)
/**
 * 12201-7050 with the sizes "54". A single size is that of the last group: 12-201705 with "6". A code that fits into the
 * first size has one group.
 */
export const formatZip = (code: unknown, sizes = '6'): string => {
  const digits = withoutHyphens(code)
  const first = Number(sizes[0])
  if (digits.length <= first) return digits
  return sizes.length > 1 ? inGroups(digits, sizes) : `${digits.slice(0, -first)}-${digits.slice(-first)}`
}
export const UnformatZip = withoutHyphens
