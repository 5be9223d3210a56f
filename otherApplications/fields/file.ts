/*
 * Keeps the first file of a native file input as the value of a form field, or undefined once the
 * choice is emptied. A read-only field disables its input.
 */
import { Field } from '#framework/Field'
import { type Content, html, nothing } from '#framework/markup'
import { widget } from '#framework/widget'
import '../../src/widgets/fields/fields.css'
import './file.css'

/** A file from the user's device. */
class FileField extends Field<File | undefined> {
  value: File | undefined
  /** The kinds of file that are offered, such as "image/*,.pdf". */
  accept = ''

  constructor() {
    super()
    this.classList.add('file')
  }

  protected override input(): Content {
    return html`<input
      type="file"
      id=${this.inputId}
      name=${this.name || nothing}
      accept=${this.accept || nothing}
      ?required=${this.required}
      ?disabled=${this.disabled || this.readOnly}
      aria-describedby="${this.inputId}-message"
      @change=${(event: Event) => this.take((event.target as HTMLInputElement).files?.[0])}
    />`
  }

  /**
   * Emptying the value isn't enough: the browser keeps its own choice in the input, and script may
   * clear that but not set it to another path.
   */
  override reset(): void {
    super.reset()
    const input = this.querySelector('input')
    if (input) input.value = ''
  }
}

export const zv_file = widget('zv_file', FileField)
