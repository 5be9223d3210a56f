import { live } from 'lit-html/directives/live.js'
import { Field } from './Field'
import { type Content, html, nothing } from './markup'

/** A number between two bounds, set by dragging. `onChange` follows while the user drags. */
export class Slider extends Field<number> {
  value = 0
  minValue = 0
  maxValue = 100
  increment = 1
  /** What the number stands for, as a screen reader says it in its place. */
  spoken = ''

  protected override input(): Content {
    return html`<input
      type="range"
      id=${this.inputId}
      name=${this.name || nothing}
      min=${this.minValue}
      max=${this.maxValue}
      step=${this.increment}
      .value=${live(String(this.value))}
      ?disabled=${this.disabled || this.readOnly}
      aria-valuetext=${this.spoken || nothing}
      aria-describedby="${this.inputId}-message"
      @input=${(event: Event) => this.take((event.target as HTMLInputElement).valueAsNumber)}
    />`
  }
}
