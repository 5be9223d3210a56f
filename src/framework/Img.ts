import { Component } from './Component'
import { html, render } from './markup'

export class Img extends Component {
  src = ''
  /** What the picture says; empty for one that only decorates. */
  alt = ''

  override draw(): void {
    render(html`<img src=${this.src} alt=${this.alt} />`, this)
  }
}
