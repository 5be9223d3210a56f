import { type Content, html } from '#framework/markup'

/** How the dashboard's lists and figures show what a service sent. Each takes any value and never throws. */

const none = '---'
const isNone = (value: unknown) => value === undefined || value === null || value === ''

const grouped = (locale: string, maximumFractionDigits: number) => {
  const format = new Intl.NumberFormat(locale, { maximumFractionDigits })
  return (value: unknown) =>
    isNone(value) || Number.isNaN(Number(value)) ? undefined : format.format(Number(value))
}
const indian = grouped('en-IN', 3)
const threes = grouped('en-US', 0)

/** ₹12,34,567 */
export const rupees = (amount: unknown): string => {
  const digits = indian(amount)
  return digits === undefined ? none : `₹${digits}`
}

/** ₹ 1,234,567 */
export const wholeRupees = (amount: unknown): string => {
  const digits = threes(amount)
  return digits === undefined ? none : `₹ ${digits}`
}

/** dd/mm/yyyy; nothing for what is no date. */
export function date(value: unknown): string {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(String(value)) ?? []
  return day ? `${day}/${month}/${year}` : ''
}

/** A number that the phone can dial: ten digits are an Indian number without its country code. */
export function phone(mobileNumber: unknown): Content {
  const digits = String(mobileNumber ?? '').replace(/\D/g, '')
  if (!digits) return ''
  const number = digits.length > 10 && digits.startsWith('91') ? `+${digits}` : `+91${digits}`
  return html`<a href="tel:${number}">${number}</a>`
}
