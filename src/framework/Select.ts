import { live } from 'lit-html/directives/live.js'
import { Field } from './Field'
import { type Content, html, nothing } from './markup'

export type Row = { readonly [member: string]: unknown }

/** A choice from a list of rows. Its value is one member of the chosen row. */
export class Select extends Field<string> {
  value = ''
  rows: readonly Row[] = []
  displayField = 'text'
  valueField = 'value'
  placeholder = ''
  onSelect?: (row: Row, field: this) => void

  get row(): Row | undefined {
    return this.rows.find(row => String(row[this.valueField]) === this.value)
  }

  protected override input(): Content {
    // A value whose row has not arrived yet is kept, and shown once the row is there.
    return html`<select
      id=${this.inputId}
      name=${this.name || nothing}
      .value=${live(this.value)}
      ?required=${this.required}
      ?disabled=${this.disabled || this.readOnly}
      aria-invalid=${this.message ? 'true' : 'false'}
      aria-describedby="${this.inputId}-message"
      @change=${(event: Event) => this.chosen((event.target as HTMLSelectElement).value)}
    >
      ${this.row ? '' : html`<option value=${this.value} selected disabled hidden>${this.placeholder}</option>`}
      ${this.rows.map(row => {
        const value = String(row[this.valueField])
        return html`<option value=${value} ?selected=${value === this.value}>${row[this.displayField] as string}</option>`
      })}
    </select>`
  }

  private chosen(value: string) {
    this.take(value)
    if (this.row) this.onSelect?.(this.row, this)
  }
}
