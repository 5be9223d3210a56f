import { live } from 'lit-html/directives/live.js'
import { Field } from './Field'
import { latinDigits } from './latinDigits'
import { type Content, html, nothing } from './markup'

/** A field that is typed into. A subclass says what value a text stands for. */
export abstract class InputField<Value> extends Field<Value> {
  placeholder = ''
  /** What a screen reader calls the field, where the label says too little. */
  spoken = ''
  /** The longest text that can be typed; 0 for no limit. */
  maxLength = 0
  inputType: 'text' | 'password' | 'tel' | 'email' | 'search' | 'url' = 'text'
  /** The keypad that a phone opens, where it isn't the type's own. */
  keypad: 'numeric' | 'decimal' | '' = ''
  /** What the browser may fill in by itself, such as "username". */
  autocomplete = 'off'
  /** Which letters a phone's keyboard makes capitals. As a rule those that begin the parts of a name. */
  capitals?: 'words' | 'sentences' | 'characters'
  /** Codes and passwords are typed anew, not corrected: the next text takes the place of the one before. */
  isWhole = false
  onBlur?: (field: this) => void

  /** What stands in the input. */
  protected get text(): string {
    return String(this.value ?? '')
  }

  /** Where the input itself stops to take characters; 0 for nowhere. */
  protected get limit(): number {
    return this.maxLength
  }

  /** What the user typed becomes the value, as far as the field lets it. */
  protected abstract typed(input: { value: string }): void

  /** Digits are digits, on whichever keyboard they were typed. */
  #hear({ target, isComposing }: InputEvent) {
    const input = target as HTMLInputElement
    const { value, selectionStart: caret } = input
    const text = latinDigits(value)
    // A keyboard that is still putting a word together loses it when its text changes. That waits for the word's end.
    if (text !== value && isComposing) return this.typed({ value: text })
    if (text !== value) input.value = text
    if (text !== value && caret !== null) input.setSelectionRange(caret, caret)
    this.typed(input)
  }

  override focus(): void {
    super.focus()
    if (this.isWhole) this.querySelector('input')?.select()
  }

  protected entered(): void {}

  protected left(): void {
    this.onBlur?.(this)
  }

  /** Shows the text as it is typed. Who has come by the tab key still writes over all that is there. */
  protected redraw(): void {
    const input = this.querySelector('input')
    const isChosen = input?.selectionStart === 0 && input.selectionEnd === input.value.length
    this.draw()
    if (isChosen) input.select()
  }

  protected override input(): Content {
    return html`<input
      id=${this.inputId}
      name=${this.name || nothing}
      type=${this.inputType}
      .value=${live(this.text)}
      placeholder=${this.placeholder || nothing}
      aria-label=${this.spoken || nothing}
      maxlength=${this.limit || nothing}
      inputmode=${this.keypad || nothing}
      autocomplete=${this.autocomplete}
      autocapitalize=${this.capitals ?? (/name$/i.test(this.name) ? 'words' : 'off')}
      spellcheck="false"
      ?required=${this.required}
      ?disabled=${this.disabled}
      ?readonly=${this.readOnly}
      aria-invalid=${this.message ? 'true' : 'false'}
      aria-describedby="${this.inputId}-message"
      @input=${(event: InputEvent) => this.#hear(event)}
      @compositionend=${() => this.draw()}
      @focus=${() => this.entered()}
      @blur=${() => this.left()}
    />`
  }
}
