import { locale } from '#core/texts/locale'
import { isSameFrequency } from '#core/texts/serviceWords'
import { Checkbox } from '#framework/Checkbox'
import { html } from '#framework/markup'
import type { Radio } from '#framework/Radio'
import type { Select } from '#framework/Select'
import { zv_checkbox, zv_select } from '#widgets/fields/choice'
import { zv_segmentedbutton } from '#widgets/fields/radio'
import { qnicommonLocale } from '../qnicommonLocale'
import { isYes } from '../records'
import { type FieldName, rulesOf } from './fields'
import type { Offer } from './offer'
import { termList, typeIn } from './terms'

const text = locale.getConfigs(qnicommonLocale)

export type QuoteField = Select | Radio | Checkbox

/**
 * Makes the field for a question. It has no choices until `offerTo` gives it some. Where several plans are asked the
 * same, the field's name says which plan it is `about`, to those who don't see where it stands.
 */
export function quoteField(
  name: FieldName,
  { about, ...settings }: { about?: string; cls?: string; onChange?: () => void } = {},
): QuoteField {
  const { label: question, missing, yesNo, inWords } = rulesOf(name)
  const label = about ? html`${question}<span class="unseen"> ${about}</span>` : question
  const cls = inWords ? '' : yesNo ? 'halfdesk' : 'large halfdesk'
  const common = { name, label, required: !!missing, cls, ...settings }
  if (yesNo === 'box') return zv_checkbox(common)
  if (!yesNo) return zv_select(common)
  const rows = [
    { value: 'Yes', text: text.YES },
    { value: 'No', text: text.NO },
  ]
  return zv_segmentedbutton({ ...common, rows, value: 'No' })
}

/** What the table says of a field. */
export const rulesFor = (field: QuoteField) => rulesOf(field.name as FieldName)

/** Fills the list of a field with what a plan offers. A choice that is still there stays. */
export function offerTo(field: QuoteField, offer: Offer): void {
  const rows = rulesFor(field).rows?.(offer)
  if (rows && !(field instanceof Checkbox)) field.set({ rows })
}

/** The answer as a quote keeps it: what was chosen, or whether it was yes. */
export const answerOf = (field: QuoteField): string | boolean =>
  rulesFor(field).yesNo ? isYes(field.value) : String(field.value)

/** Puts an answer back that was given before; none empties the field. */
export function giveAnswer(field: QuoteField, answer?: unknown): void {
  const { yesNo } = rulesFor(field)
  if (field instanceof Checkbox) field.set({ value: isYes(answer), message: '' })
  else choose(field, yesNo ? (isYes(answer) ? 'Yes' : 'No') : answer)
}

/** Chooses from a list. What isn't offered any more is no choice. A way to pay may be offered by another name now. */
export function choose(field: Select | Radio, value: unknown): void {
  const row = field.rows.find(row => isSameFrequency(row.value, value))
  field.set({ value: String(row?.value ?? ''), message: '' })
}

/** The policy term is another one. Where the premium-paying term follows from it, it does so now. */
export function followPolicyTerm(offer: Offer, policyTerm?: QuoteField, premiumTerm?: QuoteField): void {
  const [policy, premium] = [policyTerm, premiumTerm] as [Select?, Select?]
  const { plan, coverage } = offer
  const follows = plan.pairsTerms || typeIn(coverage.premiumPayingTermType) === 'formula'
  offer.policyTerm = policy?.value
  premium?.set({ readOnly: follows })
  if (!policy || !premium || !follows) return
  offerTo(premium, offer)
  // The person's age may have taken the first terms out of the list.
  const place = plan.pairsTerms ? termList(coverage, 'policy', offer).indexOf(policy.value) : 0
  choose(premium, premium.rows[place]?.value)
}
