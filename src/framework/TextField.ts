import { live } from 'lit-html/directives/live.js'
import { Field } from './Field'
import { type Content, html, nothing } from './markup'

/** A line of text. */
export class TextField extends Field<string> {
  value = ''
  placeholder = ''
  /** The longest text that can be typed; 0 for no limit. */
  maxLength = 0
  inputType: 'text' | 'password' | 'tel' | 'email' | 'search' | 'url' = 'text'
  /** The keypad that a phone opens, where it isn't the type's own. */
  keypad: 'numeric' | 'decimal' | '' = ''
  /** What the browser may fill in by itself, such as "username". */
  autocomplete: AutoFill = 'off'
  onBlur?: (field: this) => void

  protected override input(): Content {
    return html`<input
      id=${this.inputId}
      name=${this.name || nothing}
      type=${this.inputType}
      .value=${live(this.value)}
      placeholder=${this.placeholder || nothing}
      maxlength=${this.maxLength || nothing}
      inputmode=${this.keypad || nothing}
      autocomplete=${this.autocomplete}
      autocapitalize="off"
      spellcheck="false"
      ?required=${this.required}
      ?disabled=${this.disabled}
      ?readonly=${this.readOnly}
      aria-invalid=${this.message ? 'true' : 'false'}
      aria-describedby="${this.inputId}-message"
      @input=${(event: Event) => this.typed(event.target as HTMLInputElement)}
      @blur=${() => this.onBlur?.(this)}
    />`
  }

  /** What the user typed becomes the value, as far as the field lets it. */
  protected typed(input: HTMLInputElement): void {
    const value = this.filter(input.value)
    if (value !== input.value) input.value = value
    this.take(value)
  }

  /** What a field accepts of a text; the plain text field takes all. */
  protected filter(text: string): string {
    return text
  }
}
