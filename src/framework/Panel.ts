import { Container } from './Container'
import { html, icon, render } from './markup'

/** A container with a title. */
export class Panel extends Container {
  /** A line break in it is shown as one. */
  override title = ''
  /** The text of an icon's file. */
  icon = ''
  /** What stands at the end of the title, such as buttons. */
  tools: Node[] = []

  #body = document.createElement('div')

  override get body(): HTMLElement {
    return this.#body
  }

  override draw(): void {
    this.#body.className = 'body'
    const header = html`<div class="header"><h2>${icon(this.icon)}${this.title}</h2>${this.tools}</div>`
    render(html`${this.title ? header : ''}${this.#body}`, this)
  }
}
