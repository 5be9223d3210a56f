import { formatDateWithSlash, toDate } from '#core/formats/dates'
import { mobilePattern } from '#core/formats/mobileNumber'
import { filled, ruleTexts } from './ruleTexts'

/** One thing that a field's value must fulfil, and what to say when it doesn't. */
export interface Rule {
  type: keyof Checks
  message?: string
  /** What a rule of the type "own" checks, which no other screen has. */
  check?: Check
  /** A whole-value pattern. */
  matcher?: RegExp
  /** Bounds of a text's length or of a whole number. */
  min?: number
  max?: number
  bothMessage?: string
  minOnlyMessage?: string
  maxOnlyMessage?: string
  startDate?: Date
  endDate?: Date
  cuntryCodeField?: string
  minLength?: number
  indiaMobileNumLength?: number
  nriMobileNumLength?: number
}

/** The rules of a form by field name, in the order in which they are checked. */
export type Model = Record<string, readonly Rule[]>
export type Values = Record<string, unknown>

export const presence = (message: string): Rule => ({ type: 'presence', message })

/** Gives what is wrong with a value, or nothing. */
export type Check = (value: unknown, rule: Rule, record: Values) => string | undefined

type Types =
  | 'presence'
  | 'format'
  | 'length'
  | 'range'
  | 'email'
  | 'dateformat'
  | 'daterange'
  | 'mobilelength'
  | 'nameregexcheck'
  | 'own'

/** The types of rules. Other applications have more. */
export interface Checks extends Record<Types, Check> {}

/** What each type means. */
export const checks: Checks = {
  presence: (value, { message = '' }) => (isEmpty(value) ? message : undefined),

  format: (value, { matcher, message = '' }) =>
    !matcher || matcher.test(String(value ?? '')) ? undefined : message,

  length: (value, rule) => outside(lengthOf(String(value ?? '')), rule),

  /** An empty whole number is 0. */
  range: (value, rule) => outside(Number.parseInt(String(isEmpty(value) ? 0 : value), 10), rule),

  email: (value, { message = '' }) =>
    isEmpty(value) || /^[^\s@"<>(),;:\\[\]]+@([a-z\d-]+\.)+[a-z]{2,}$/i.test(String(value))
      ? undefined
      : message,

  dateformat(value, { message = ruleTexts.date }) {
    const text = String(value ?? '')
      .replace(/^((?:19|20)\d\d)([- /.])(\d\d)\2(\d\d)$/, '$4/$3/$1')
      .replace(/^(\d\d)[/-](\d\d)[/-](\d{4})$/, '$1/$2/$3')
    // A day that no month has is read as one of the next month.
    return text && formatDateWithSlash(toDate(text)) === text ? undefined : message
  },

  daterange(value, { startDate, endDate, message }) {
    const text = String(value ?? '')
    const readable = /^(\d\d\/\d\d\/\d{4}|\d{4}-\d\d-\d\d)$/.test(text)
    if (text.length === 10 && !readable) return ruleTexts.date
    if (!startDate || !endDate) return 'Please give proper startDate and endDate for daterange validator'
    const date = toDate(text)
    if (readable && date >= startDate && date <= endDate) return undefined
    return message || filled(ruleTexts.dateBetween, ...[startDate, endDate].map(formatDateWithSlash))
  },

  mobilelength(value, rule, record) {
    const { message = ruleTexts.mobileLength, minLength = 10 } = rule
    const indian = value && record[rule.cuntryCodeField ?? ''] === '+91'
    const most = (indian ? rule.indiaMobileNumLength : rule.nriMobileNumLength) ?? 10
    const number = String(value ?? '')
    // Who lives abroad may type the country's code once more.
    const digits = /^\+?(\d+)$/.exec(number)?.[1].length ?? 0
    const fits = indian ? mobilePattern.test(number) : digits >= minLength && digits <= most
    return fits ? undefined : filled(message, most)
  },

  nameregexcheck: (value, { message = ruleTexts.present }) =>
    isEmpty(value) || /^[A-Za-z .\-_]+$/.test(String(value)) ? undefined : message,

  own: (value, rule, record) => rule.check?.(value, rule, record),
}

const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

/** How many characters a reader counts: a Hindi one with its vowel sign is one, though it is kept as several. */
const lengthOf = (text: string) =>
  /^[\0-\x7f]*$/.test(text) ? text.length : [...new Intl.Segmenter().segment(text)].length

/** A bound that is not given bounds nothing. */
function outside(size: number, { min = -Infinity, max = Infinity, ...say }: Rule): string | undefined {
  const { bothMessage = '', minOnlyMessage, maxOnlyMessage } = say
  if (size >= min && size <= max) return undefined
  return (size > max ? maxOnlyMessage : minOnlyMessage) || bothMessage
}

/** The first text that a broken rule has; empty when the value passes them all. */
export const firstMessage = (value: unknown, rules: readonly Rule[], record: Values): string =>
  rules.map(rule => checks[rule.type]?.(value, rule, record)).find(Boolean) ?? ''

/**
 * What is wrong with what stands in a form's field: the text to show, empty when it passes. Zero and an unticked box count
 * as empty, and what is empty has no form, length or range that could be wrong.
 */
export function messageFor(value: unknown, rules: readonly Rule[], record: Values): string {
  const given = value || ''
  const isOpen = ({ type }: Rule) =>
    type === 'range' ? !Number.parseInt(String(given), 10) : !given && ['format', 'length'].includes(type)
  return firstMessage(
    given,
    rules.filter(rule => !isOpen(rule)),
    record,
  )
}
