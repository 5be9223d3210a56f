import { live } from 'lit-html/directives/live.js'
import { ChoiceField } from './ChoiceField'
import { type Content, html, nothing } from './markup'

/** A choice from a list that opens. */
export class Select extends ChoiceField {
  placeholder = ''

  protected override input(): Content {
    return html`<select
      id=${this.inputId}
      name=${this.name || nothing}
      .value=${live(this.value)}
      ?required=${this.required}
      ?disabled=${this.disabled || this.readOnly}
      aria-invalid=${this.message ? 'true' : 'false'}
      aria-describedby="${this.inputId}-message"
      @change=${(event: Event) => this.choose((event.target as HTMLSelectElement).value)}
    >
      ${this.row ? '' : html`<option value=${this.value} selected disabled hidden>${this.placeholder}</option>`}
      ${this.choices.map(({ value, text }) => html`<option value=${value} ?selected=${value === String(this.value)}>${text}</option>`)}
    </select>`
  }
}
