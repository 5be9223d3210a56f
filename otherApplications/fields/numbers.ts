import { type Content, html } from '#framework/markup'
import { bareNumber, NumberField } from '#framework/NumberField'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'
import '../../src/widgets/fields/fields.css'
import './numbers.css'

/** A number with a button to either side that makes it smaller or larger. */
class Spinner extends NumberField {
  // Nobody can type a sign.
  minValue = 0
  maxValue = Number.POSITIVE_INFINITY
  increment = 1

  protected override input(): Content {
    const step = (sign: string, by: number) =>
      html`<button type="button" aria-label=${sign} ?disabled=${this.disabled || this.readOnly} @click=${() => this.#step(by)}>${sign}</button>`
    return html`<div class="spinner">${step('−', -this.increment)}${super.input()}${step('+', this.increment)}</div>`
  }

  #step(by: number) {
    this.take(Math.min(this.maxValue, Math.max(this.minValue, (this.value ?? 0) + by)))
    this.draw()
  }
}
export const zv_spinner = widget('zv_spinner', Spinner)

/** A number with a few decimal places. What was typed too many goes, as does all but digits and points. */
class NumberWithDecimal extends TextField {
  override inputType: TextField['inputType'] = 'tel'
  allowDecimalVal = true
  /** The most decimal places. */
  decimalValLength = 2

  protected override filter(typed: string): string {
    const text = bareNumber(typed)
    const isTooLong = this.maxLength > 0 && text.length > this.maxLength
    const [whole, places] = text.split('.')
    if (places === undefined) return isTooLong ? text.slice(0, -1) : text
    if (!this.allowDecimalVal) return whole
    if (!places) return text
    if (isTooLong) return text.slice(0, -1)
    return places.length > this.decimalValLength ? `${whole}.${places.slice(0, -1)}` : text
  }
}
export const zv_numberWithDecimal = widget('zv_numberWithDecimal', NumberWithDecimal)
