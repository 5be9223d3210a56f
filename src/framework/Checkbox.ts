/*
 * Draws a native checkbox inside its own label and hands each tick to `take`.
 */
import { live } from 'lit-html/directives/live.js'
import { Field } from './Field'
import { type Content, html, nothing } from './markup'

/** A box to tick, with its label beside it. */
export class Checkbox extends Field<boolean> {
  value = false

  /**
   * The caption already stands beside the box, in `input`.
   */
  protected override labelled(): Content {
    return undefined
  }

  /**
   * `live` compares with the box as it stands on the page, which the user's click changes without
   * a render.
   */
  protected override input(): Content {
    return html`<label class="choice"><input
      type="checkbox"
      name=${this.name || nothing}
      .checked=${live(this.value)}
      ?required=${this.required}
      ?disabled=${this.disabled}
      aria-describedby="${this.inputId}-message"
      @change=${(event: Event) => this.take((event.target as HTMLInputElement).checked)}
    /><span>${this.caption()}</span></label>`
  }
}
