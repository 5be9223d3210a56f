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

type Check = (value: unknown, rule: Rule, record: Values) => string | undefined

/** The checks that run one after the other, until one fails. Each gives what is wrong, or nothing. */
const inOrder: Record<string, Check> = {
  presence: (value, { message }) => (value ? undefined : (message ?? '')),
  format: (value, { matcher, message }) =>
    !value || !matcher || matcher.test(String(value)) ? undefined : (message ?? ''),
  length: (value, rule) => (value ? outside(String(value).length, rule) : undefined),
  range(value, rule) {
    const number = Number.parseInt(String(value), 10)
    return number ? outside(number, rule) : undefined
  },
}

const badDate = 'Not a valid date. It must be in the format DD/MM/YYYY'

/** The checks that run together when all others have passed. */
export const together: Record<string, Check> = {
  email: (value, { message }) =>
    !value || /^[^\s@"<>(),;:\\[\]]+@([a-z\d-]+\.)+[a-z]{2,}$/i.test(String(value))
      ? undefined
      : (message ?? ''),

  dateformat(value, { message = badDate }) {
    const text = String(value ?? '').replace(/^((?:19|20)\d\d)([- /.])(0[1-9]|1[0-2])\2(\d\d)$/, '$4/$3/$1')
    const [, day, month, year] = /^(\d\d)[/-](\d\d)[/-](\d{4})$/.exec(text)?.map(Number) ?? []
    const date = new Date(year, month - 1, day)
    date.setFullYear(year)
    return date.getDate() === day && date.getMonth() === month - 1 ? undefined : message
  },

  daterange(value, { startDate, endDate, message }) {
    const text = String(value ?? '')
    const [, day, month, year] = /^(\d\d)\/(\d\d)\/(\d{4})$/.exec(text) ?? []
    const [, y = year, m = month, d = day] = /^(\d{4})-(\d\d)-(\d\d)$/.exec(text) ?? []
    if (text.length === 10 && !y) return badDate
    if (!startDate || !endDate) return 'Please give proper startDate and endDate for daterange validator'
    const date = new Date(Number(y), Number(m) - 1, Number(d))
    if (date >= startDate && date <= endDate) return undefined
    return message || `Please enter date between ${dayFirst(startDate)} and ${dayFirst(endDate)}`
  },

  mobilelength(value, rule, record) {
    const { message = 'Please enter maximum {0} digits mobile number', minLength = 10 } = rule
    const indian = value && record[rule.cuntryCodeField ?? ''] === '+91'
    const most = (indian ? rule.indiaMobileNumLength : rule.nriMobileNumLength) ?? 10
    const { length } = String(value ?? '')
    return length >= minLength && length <= most ? undefined : message.replace('{0}', String(most))
  },

  nameregexcheck: (value, { message = 'Must be present' }) =>
    !value || /^[A-Za-z .\-_]+$/.test(String(value)) ? undefined : message,
}

/** What is wrong with a value: the text to show, empty when it passes. */
export function messageFor(value: unknown, rules: readonly Rule[], record: Values): string {
  for (const rule of rules) {
    const failure = inOrder[rule.type]?.(value, rule, record)
    if (failure !== undefined) return failure
  }
  // These count only when one of them ends the list; of several that fail, the last one speaks.
  if (!together[rules.at(-1)?.type ?? '']) return ''
  return rules.map(rule => together[rule.type]?.(value, rule, record)).findLast(Boolean) ?? ''
}

function outside(size: number, { min, max, ...say }: Rule): string | undefined {
  const { bothMessage = '', minOnlyMessage, maxOnlyMessage } = say
  // Without one of the bounds a value is never inside, but then only the other bound has something to say.
  if (min !== undefined && max !== undefined && size >= min && size <= max) return undefined
  if (minOnlyMessage && min !== undefined && size < min) return minOnlyMessage
  if (maxOnlyMessage && max !== undefined && size > max) return maxOnlyMessage
  return bothMessage
}

const dayFirst = (date: Date): string =>
  [date.getDate(), date.getMonth() + 1, date.getFullYear()]
    .map(part => String(part).padStart(2, '0'))
    .join('/')
