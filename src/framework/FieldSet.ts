import { Container } from './Container'
import { errorNote } from './Field'
import { type Content, html, render } from './markup'

/** A group of fields under one title, with a message of its own below them. */
export class FieldSet extends Container {
  label: Content = ''
  message = ''
  /** Disables every field in it. */
  disabled = false

  #body = document.createElement('div')

  override get body(): HTMLElement {
    return this.#body
  }

  override draw(): void {
    this.#body.className = 'body'
    this.classList.toggle('invalidField', !!this.message)
    render(
      html`<fieldset ?disabled=${this.disabled}>
        ${this.label ? html`<legend>${this.label}</legend>` : ''}${this.#body}${errorNote(this.message)}
      </fieldset>`,
      this,
    )
  }
}
