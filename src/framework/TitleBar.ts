import { Container } from './Container'

/** The bar above a page: buttons at its ends and the page's title between them. */
export class TitleBar extends Container {
  override title = ''
  #heading = document.createElement('h1')

  override draw(): void {
    this.#heading.textContent = this.title
    if (!this.#heading.parentNode) this.append(this.#heading)
  }
}
