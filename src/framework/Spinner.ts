/*
 * Puts a button on either side of the inherited number input; a press changes the value through
 * the inherited `take`, then redraws.
 */
import { type Content, html } from './markup'
import { NumberField } from './NumberField'

/** A number with a button to either side that makes it smaller or larger. */
export class Spinner extends NumberField {
  minValue = Number.NEGATIVE_INFINITY
  maxValue = Number.POSITIVE_INFINITY
  increment = 1

  protected override input(): Content {
    const step = (sign: string, by: number) =>
      html`<button type="button" aria-label=${sign} ?disabled=${this.disabled || this.readOnly} @click=${() => this.#step(by)}>${sign}</button>`
    return html`<div class="spinner">${step('−', -this.increment)}${super.input()}${step('+', this.increment)}</div>`
  }

  #step(by: number) {
    // An empty field counts as 0: with a `minValue` of 5 and an increment of 1, plus gives 5.
    this.take(Math.min(this.maxValue, Math.max(this.minValue, (this.value ?? 0) + by)))
    this.draw()
  }
}
