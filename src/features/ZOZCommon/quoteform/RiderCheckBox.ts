import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { zv_checkbox } from '#widgets/fields/choice'
import { FieldSet } from '#widgets/layout/fieldset'
import type { Answer } from '../answers'
import { qnicommonLocale } from '../qnicommonLocale'
import { isYes } from '../records'
import type { FamilyMember } from '../serviceTypes'

const text = locale.getConfigs(qnicommonLocale)

/** Each has a row in `answers.ts`, else the price wouldn't know of it. */
type Riders = Pick<FamilyMember, Extract<Answer, 'termRider' | 'abRider'>>

/** The riders of the family health plan. The accident benefit comes with the term rider alone. */
export class RiderCheckBox extends FieldSet {
  override label = text.ADDITIONAL_COVERAGES
  termRider = zv_checkbox({
    name: 'termRider',
    label: text.TERM_RIDER,
    onChange: () => this.onTermRiderCheck(),
  })
  abRider = zv_checkbox({ name: 'abRider', label: text.ACCIDENT_BENEFIT, hidden: true })
  override items = [this.termRider, this.abRider]

  onTermRiderCheck(): void {
    this.abRider.set({ value: false, hidden: !this.termRider.value })
  }

  get answers(): Riders {
    return {
      termRider: this.termRider.value ? 'Yes' : 'No',
      abRider: this.abRider.value ? 'Yes' : 'No',
    }
  }

  choose(termRider?: unknown, abRider?: unknown): void {
    this.termRider.set({ value: isYes(termRider) })
    this.onTermRiderCheck()
    this.abRider.set({ value: isYes(termRider) && isYes(abRider) })
  }
}

export const ridercheckbox = widget('ridercheckbox', RiderCheckBox)
