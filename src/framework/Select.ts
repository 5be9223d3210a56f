import { ChoiceField } from './ChoiceField'
import { type Content, html, nothing } from './markup'

/** A choice from a list that opens. */
export class Select extends ChoiceField {
  placeholder = ''
  /** As wide as the chosen text. Browsers alone make a select as wide as its longest one. */
  fitting = false

  override draw(): void {
    super.draw()
    // Only now do the options stand that the value belongs to.
    const select = this.querySelector('select') as HTMLSelectElement
    select.value = this.row ? String(this.value) : ''
  }

  protected override input(): Content {
    const select = html`<select
      id=${this.inputId}
      name=${this.name || nothing}
      ?required=${this.required}
      ?disabled=${this.disabled || this.readOnly}
      aria-invalid=${this.message ? 'true' : 'false'}
      aria-describedby="${this.inputId}-message"
      @change=${(event: Event) => this.choose((event.target as HTMLSelectElement).value)}
    >
      ${this.row ? '' : html`<option value="" disabled hidden>${this.placeholder}</option>`}
      ${this.choices.map(({ value, text }) => html`<option value=${value}>${text}</option>`)}
    </select>`
    if (!this.fitting) return select
    const chosen = this.row?.[this.displayField] ?? this.placeholder
    return html`<div class="fitting"><span aria-hidden="true">${chosen}</span>${select}</div>`
  }
}
