/**
 * Dates as texts, and ages. Screens show a date as dd/mm/yyyy, services send and take yyyy-mm-dd.
 * What is no date is written as the empty text, and has no number as its age.
 */

// Services may send anything in the place of a text.
const asText = (value: unknown) => String(value ?? '')

/** A date, a time in milliseconds, or a text that names one. */
export type DateLike = Date | number | string | null | undefined

/**
 * Reads a date. Of a day alone, dd/mm/yyyy, dd-mm-yyyy or yyyy-mm-dd, it gives the start of that day here. Forms
 * that the portal doesn't use are left to the browser.
 */
export function toDate(value: DateLike): Date {
  const yearFirst = asText(value).replace(/^(\d\d?)([/-])(\d\d?)\2(\d{4})$/, '$4-$3-$1')
  const [, year, month, day] = /^(\d{4})-(\d\d?)-(\d\d?)$/.exec(yearFirst) ?? []
  if (year) return new Date(Number(year), Number(month) - 1, Number(day))
  return parseDate(asText(value)) ?? new Date(value ?? Number.NaN)
}

export const checkDateOrNot = (value: unknown): value is Date =>
  value instanceof Date && !Number.isNaN(value.getTime())

/** dd/mm/yyyy */
export const formatDateWithSlash = (date: DateLike): string => write(date, 'd/m/Y')
/** yyyy-mm-dd */
export const formatDateYmd = (date: DateLike): string => write(date, 'Y-m-d')

function write(value: DateLike, form: 'd/m/Y' | 'Y-m-d'): string {
  const date = toDate(value)
  if (!checkDateOrNot(date)) return ''
  const parts = { d: date.getDate(), m: date.getMonth() + 1, Y: date.getFullYear() }
  return form.replace(/[dmY]/g, part => String(parts[part as 'd' | 'm' | 'Y']).padStart(2, '0'))
}

const halfDay = 12 * 60 * 60 * 1000

/** The day, as dd/mm/yyyy, whose midnight the value is, be it midnight here or in UTC. */
export const convertDateToUTCFormat = (value: DateLike): string =>
  formatDateTimeToDate(toDate(value).getTime() + halfDay)

/** The day, as dd/mm/yyyy, that it is in UTC at a moment. */
export function formatDateTimeToDate(moment: DateLike): string {
  const date = new Date(moment ?? Number.NaN)
  return checkDateOrNot(date) ? dobFormatToServer2(date.toISOString().slice(0, 10)) : ''
}

/** Reads dd/mm/yyyy hh:mm:ss; nothing for a text of another form. */
export function parseDate(text: string): Date | undefined {
  const [, day, month, year, time] = /^(\d\d)\/(\d\d)\/(\d{4}) (\d\d:\d\d:\d\d)$/.exec(text) ?? []
  const date = new Date(`${year}-${month}-${day}T${time}`)
  return checkDateOrNot(date) ? date : undefined
}

/** A typed date for the services: dd/mm/yyyy becomes yyyy-mm-dd. Nothing for a text that is neither. */
export function dobFormatToServer(value: unknown): string | null {
  const text = asText(value)
  if (text.includes('/')) return text.split('/').reverse().join('-')
  return text.includes('-') ? text : null
}

/** A service's date for the screen: yyyy-mm-dd becomes dd/mm/yyyy. Other texts stay. */
export function dobFormatToServer2(value: unknown): string {
  const text = asText(value)
  return text.includes('-') ? text.split('-').reverse().join('/') : text
}

/** Completes a typed date once its field is left: ddmmyyyy, dd-mm-yyyy and yyyy-mm-dd become dd/mm/yyyy. */
export const autoConvertDateFormat = (text: unknown, separator = '/'): string =>
  asText(text)
    .replace(/^(\d\d)(-?)(\d\d)\2(\d{4})$/, ['$1', '$3', '$4'].join(separator))
    .replace(/^(\d{4})-(\d\d)-(\d\d)$/, ['$3', '$2', '$1'].join(separator))

/** A service's yyyy-mm-dd hh:mm:ss for the screen: with slashes, and with the day or the year first. */
export function reverseFormatDate(time: unknown, first: 'day' | 'year' = 'day'): string {
  const [date, ...clock] = asText(time).split(' ')
  return [first === 'day' ? dobFormatToServer2(date) : date.replaceAll('-', '/'), ...clock].join(' ')
}

/** The time between two moments in whole seconds. */
export const diff_in_secs = (one: Date | number, other: Date | number): number =>
  Math.round(Math.abs(Number(one) - Number(other)) / 1000)

/** The completed years since a date of birth. Who was born on 29 February has a birthday on 1 March in other years. */
export function calAge(birth: DateLike): number {
  const [born, today] = [toDate(birth), new Date()]
  const birthday = new Date(born)
  birthday.setFullYear(today.getFullYear())
  return today.getFullYear() - born.getFullYear() - (today < birthday ? 1 : 0)
}

const averageYear = 365.2425 * 2 * halfDay

/** The age at the nearest birthday, today or on another date, as the insurer's price lists count it. */
export const calNearestAge = (birth: DateLike, on: DateLike = Date.now()): number =>
  Math.round((toDate(on).getTime() - toDate(birth).getTime()) / averageYear)

/** The calendar year in which the financial year of a date begins: it runs from April to March. */
export const financialYearOf = (date: Date): number => date.getFullYear() - (date.getMonth() < 3 ? 1 : 0)

/** Which part of the financial year is over, from 0 to 1. */
export function yearSoFar(today = new Date()): number {
  const year = financialYearOf(today)
  const [start, end] = [year, year + 1].map(each => new Date(each, 3, 1).getTime())
  return (today.getTime() - start) / (end - start)
}

/** The last and the current financial year, each with its label and the year in which it begins. */
export function financialYearsAt(today = new Date()): { year: string; value: string }[] {
  const current = financialYearOf(today)
  return [current - 1, current].map(year => ({
    year: `FY ${year}-${String(year + 1).slice(2)}`,
    value: String(year),
  }))
}
