import type { Coverage } from '#features/ZOZCommon/serviceTypes'

/**
 * The terms on offer, as the table of plans writes them: "12..35" for every number of years between, "20" for one,
 * "16, 21, 25" for some, and "100 - age" or "policyTerm - 5" where they follow from another answer.
 */

type Known = { age: number; policyTerm?: number }

export function termsOf(text: string, { age, policyTerm = 0 }: Known): number[] {
  const numbers = (text.match(/\d+/g) ?? []).map(Number)
  if (text.includes('age')) return [numbers[0] - age]
  if (text.includes('policyTerm')) return [policyTerm - numbers[0]]
  if (!text.includes('..')) return numbers
  const [first, last] = numbers
  return Array.from({ length: last - first + 1 }, (_, at) => first + at)
}

/** The same for the reply, whose fields are named after what the term is of. */
export function termFields(name: 'PolicyTerm' | 'PremiumPayingTerm', text = ''): Partial<Coverage> {
  const field = name[0].toLowerCase() + name.slice(1)
  const numbers = text.match(/\d+/g) ?? []
  if (!text) return {}
  if (/[a-z]/.test(text))
    return { [`${field}Type`]: 'Formula', [`${field}Formula`]: text.replaceAll(' ', '') }
  if (text.includes('..'))
    return { [`${field}Type`]: 'Range', [`min${name}`]: numbers[0], [`max${name}`]: numbers[1] }
  if (numbers.length > 1) return { [`${field}Type`]: 'Custom', [`${field}Custom`]: [...numbers] }
  return { [`${field}Type`]: 'Fixed', [`${field}Fixed`]: text }
}
