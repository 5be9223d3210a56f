import { formatDateWithSlash, toDate } from '#core/formats/dates'
import { mobilePattern } from '#core/formats/mobileNumber'
import { filled, ruleTexts } from './ruleTexts'

/** One thing that a field's value must fulfil, and what to say when it doesn't. */
export interface Rule {
  type: string
  message?: string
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

/** What each type of rule means. A screen may add types of its own. */
export const checks: Record<string, Check> = {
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

const inOrder = ['presence', 'format', 'length', 'range']

/**
 * What is wrong with what stands in a form's field: the text to show, empty when it passes. A rule without a text
 * passes too. Zero and an unticked box count as empty, and an empty field breaks only a rule of presence.
 */
export function messageFor(value: unknown, rules: readonly Rule[], record: Values): string {
  const given = value || ''
  for (const rule of rules) {
    const { type } = rule
    const isEmptyField = type === 'range' ? !Number.parseInt(String(given), 10) : !given
    if (!inOrder.includes(type) || (isEmptyField && type !== 'presence')) continue
    const failure = checks[type](given, rule, record)
    if (failure !== undefined) return failure
  }
  // The other types count only when one of them ends the list; of several that fail, the last one speaks.
  const others = rules.filter(({ type }) => !inOrder.includes(type))
  if (others.at(-1) !== rules.at(-1)) return ''
  return others.map(rule => checks[rule.type]?.(given, rule, record)).findLast(Boolean) ?? ''
}
