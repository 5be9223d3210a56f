import { live } from 'lit-html/directives/live.js'
import { ChoiceField } from './ChoiceField'
import { type Content, html } from './markup'

/**
 * A choice whose rows are all in sight. Fields of one name are one group, wherever they stand in the form: a
 * choice in one of them takes back the choice in the others, so a list may hold one in each of its items. A row
 * that says that it is `disabled` can be seen but not chosen.
 */
export class Radio extends ChoiceField {
  /** What its buttons are called, where that isn't the field's name. */
  buttonName = ''

  constructor() {
    super()
    this.classList.add('radio')
  }

  protected override labelled(): Content {
    return undefined
  }

  protected override input(): Content {
    return html`<fieldset role="radiogroup" aria-required=${this.required ? 'true' : 'false'} ?disabled=${this.disabled || this.readOnly} aria-describedby="${this.inputId}-message">
      ${this.label ? html`<legend>${this.caption()}</legend>` : ''}
      ${this.choices.map(
        ({ row, value, text }) => html`<label class="choice"><input
          type="radio"
          name=${this.buttonName || this.name || this.inputId}
          value=${value}
          .checked=${live(value === String(this.value))}
          ?disabled=${!!row.disabled}
          @change=${() => this.choose(value)}
        />${text}</label>`,
      )}
    </fieldset>`
  }

  protected override choose(value: string): void {
    this.value = value
    this.draw()
    super.choose(value)
  }

  override draw(): void {
    super.draw()
    if (!this.name || !this.row) return
    for (const other of (this.closest('form') ?? document).querySelectorAll('.radio'))
      if (other instanceof Radio && other !== this && other.name === this.name && other.value)
        other.set({ value: '' })
  }
}
