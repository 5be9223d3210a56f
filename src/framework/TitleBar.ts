import { Container } from './Container'
import { html, render } from './markup'

/** The bar above a page: buttons at its ends and the page's title between them. */
export class TitleBar extends Container {
  override title = ''
  /** What the screen is called by a screen reader, behind a title that several screens have in common. */
  screen = ''
  #heading = document.createElement('h1')

  override draw(): void {
    const screen = this.screen && html` <span class="unseen">${this.screen}</span>`
    render(html`${this.title}${screen}`, this.#heading)
    if (!this.#heading.parentNode) this.append(this.#heading)
  }
}
