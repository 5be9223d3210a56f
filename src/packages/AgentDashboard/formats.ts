import call from '@material-design-icons/svg/filled/phone.svg?raw'
import { currencyFormat, currencyFormatWithoutCurrSym } from '#core/formats/amounts'
import { hasValue } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { groupDigits, threes } from '#framework/groupDigits'
import { type Content, html, icon } from '#framework/markup'
import { agentdashboardlocale } from './agentdashboardlocale'

const text = locale.getConfigs(agentdashboardlocale)

/** How the dashboard shows what a service sent, whatever that is. */

const isNumber = (value: unknown) => hasValue(value) && !Number.isNaN(Number(value))

/** An amount in one of the portal's formats, mostly ₹12,34,567. What is no amount reads "---". */
export const amount = (value: unknown, format: (amount: unknown) => string = currencyFormat): string =>
  isNumber(value) ? format(value) : '---'

/** An amount as the lists of policies and claims show it: ₹ 1,234,567 */
export const wholeAmount = (value: unknown): string =>
  amount(value, rupees => `₹ ${groupDigits(Number(rupees), 0, 0, threes)}`)

/** A value in crores, lakhs or thousands: "2.5 L". */
export function short(value: number): string {
  const units = { [text.CRORE]: 10_000_000, [text.LAKH]: 100_000, [text.THOUSAND]: 1000 }
  const [unit, size] = Object.entries(units).find(([, size]) => value >= size) ?? []
  return size ? `${value / size} ${unit}` : currencyFormatWithoutCurrSym(value)
}

/** A number that the phone can dial. Ten digits are an Indian number without its country code. */
export function dialled(mobileNumber: unknown): string {
  const digits = String(mobileNumber ?? '').replace(/\D/g, '')
  if (!digits) return ''
  return digits.length > 10 && digits.startsWith('91') ? `+${digits}` : `+91${digits}`
}

export const phoneLink = (mobileNumber: unknown): Content => {
  const number = dialled(mobileNumber)
  return number && html`<a href="tel:${number}">${icon(call)}<span>${number}</span></a>`
}

/** Whether a policy is in force, as a mark. */
export const state = (status: unknown): Content =>
  status
    ? html`<span class="mark ${/lapse/i.test(String(status)) ? 'lapsed' : ''}">${word(status)}</span>`
    : ''

/** A policy's term, as a number of years. */
export const term = (years: unknown): number | '' => (isNumber(years) ? Number(years) : '')

/** The same with its unit. */
export const years = (policyTerm: unknown): string => `${term(policyTerm)} ${text.YEARS}`

/** A whole number: a fraction is cut off, nothing counts as 0. */
export const whole = (value: unknown): number => Math.trunc(Number(value ?? 0))

/** A plan type as people write it: "WHOLE LIFE PLANS" becomes "Whole life". */
export const planTypeName = (planType: unknown): string =>
  capital(
    word(
      String(planType ?? '')
        .toLowerCase()
        .split('plans')[0]
        .trim(),
    ),
  )

export const capital = (text: unknown): string => {
  const [first = '', ...rest] = String(text ?? '')
  return first.toUpperCase() + rest.join('')
}
