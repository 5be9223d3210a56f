/*
 * Draws the inherited text field as a textarea, whose input goes through the inherited `typed` to
 * be filtered and taken.
 */
import { live } from 'lit-html/directives/live.js'
import { type Content, html, nothing } from './markup'
import { TextField } from './TextField'

/** A text of several lines. */
export class TextArea extends TextField {
  lines = 3
  override capitals: TextField['capitals'] = 'sentences'

  protected override input(): Content {
    // `live` compares with what the element holds now, not with what was drawn last, so a redraw
    // also replaces typed text that differs. A limit of 0 leaves out `maxlength`.
    return html`<textarea
      id=${this.inputId}
      name=${this.name || nothing}
      .value=${live(this.text)}
      rows=${this.lines}
      placeholder=${this.placeholder || nothing}
      maxlength=${this.limit || nothing}
      autocapitalize=${this.capitals}
      ?required=${this.required}
      ?disabled=${this.disabled}
      ?readonly=${this.readOnly}
      aria-invalid=${this.message ? 'true' : 'false'}
      aria-describedby="${this.inputId}-message"
      @input=${(event: Event) => this.typed(event.target as HTMLTextAreaElement)}
      @blur=${() => this.left()}
    ></textarea>`
  }
}
