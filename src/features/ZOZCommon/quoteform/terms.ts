import type { QuoteReq } from '../records'
import type { Coverage } from '../serviceTypes'

/** The terms that a plan offers: for how long a policy runs, and for how long its premium is paid. */

export type TermKind = 'policy' | 'premium'

/** What a formula may count with. */
export interface Known {
  /** The age that the plan goes by. */
  quoteAge: number
  policyTerm?: unknown
}

/** A coverage describes both kinds of terms in the same way, under names of their own. */
const describedTerms = (coverage: Partial<Coverage>, kind: TermKind) =>
  kind === 'policy'
    ? {
        type: coverage.policyTermType,
        least: coverage.minPolicyTerm,
        most: coverage.maxPolicyTerm,
        fixed: coverage.policyTermFixed,
        custom: coverage.policyTermCustom,
        formula: coverage.policyTermFormula,
      }
    : {
        type: coverage.premiumPayingTermType,
        least: coverage.minPremiumPayingTerm,
        most: coverage.maxPremiumPayingTerm,
        fixed: coverage.premiumPayingTermFixed,
        custom: coverage.premiumPayingTermCustom,
        formula: coverage.premiumPayingTermFormula,
      }

/** The services write the types of terms in small and in capital letters. */
export const typeIn = (type: unknown): string => String(type).toLowerCase()

/** The terms of a coverage in their order, before the rules about ages. None where the coverage doesn't say. */
export function termList(coverage: Partial<Coverage>, kind: TermKind, known: Known): string[] {
  const { type, least, most, fixed, custom, formula } = describedTerms(coverage, kind)
  const terms: Record<string, () => unknown[]> = {
    range: () => (least && most ? from(Number(least), Number(most)) : []),
    fixed: () => [fixed],
    custom: () => [custom ?? []].flat(),
    formula: () => [termFormula(formula, known)],
  }
  const listed = terms[typeIn(type)]?.() ?? []
  return listed.filter(term => term !== undefined && term !== null).map(String)
}

export const from = (first: number, last: number): number[] =>
  Array.from({ length: Math.max(0, last - first + 1) }, (_, at) => first + at)

/**
 * Reads "70-age" or "policyTerm-5": a number, plus or minus, and what it is counted with. The number stands first
 * wherever it is written, and the result has no sign.
 */
export function termFormula(
  formula: string | null | undefined,
  { quoteAge, policyTerm }: Known,
): number | undefined {
  const text = String(formula ?? '')
  const word = text.replace(/[^a-z/]/gi, '')
  const other = word === 'age' ? quoteAge : word.toLowerCase() === 'policyterm' ? policyTerm : ''
  const number = text.replace(/\D/g, '')
  const sign = text.replace(/[^+-]/g, '')
  if (!`${other ?? ''}` || !number || sign.length !== 1) return undefined
  return Math.abs(Number(number) + Number(`${sign}1`) * Number(other))
}

/** For how long the premium is paid where the user isn't asked. Most coverages say nothing about it. */
export function premiumPayingTerm(
  coverage: Partial<Coverage>,
  known: Known,
  otherwise: QuoteReq['policyTerm'],
): QuoteReq['premiumPayingTerm'] {
  const type = typeIn(coverage.premiumPayingTermType)
  if (type === 'formula') return termFormula(coverage.premiumPayingTermFormula, known)
  return type === 'fixed' ? coverage.premiumPayingTermFixed : otherwise
}

/** Whether the insured is of the right age when the policy ends. A bound that is missing counts as 0. */
export const isValidPolicyTerm = (
  age: number,
  term: unknown,
  { minAgeAtMaturity, maxAgeAtMaturity }: Partial<Coverage>,
): boolean => isWithin(age + Number(term), Number(minAgeAtMaturity), Number(maxAgeAtMaturity))

/** Some plans let the last premium be paid only between 30 and 70. */
export const isValidPPT = (age: number, term: unknown): boolean => isWithin(age + Number(term), 30, 70)

const isWithin = (age: number, least: number, most: number) => age >= (least || 0) && age <= (most || 0)
