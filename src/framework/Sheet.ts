import { Container } from './Container'
import { render } from './markup'

/**
 * A part of the page that slides in from an edge, above all else, and covers the rest until it is hidden again. A
 * tap beside it hides it.
 *
 * Among the items of a screen it belongs to the screen, and can be shown again and again. One that stands nowhere
 * comes onto the page when it is shown, and is over once it has slid out.
 */
export class Sheet extends Container {
  static observedAttributes = ['hidden']

  side: 'left' | 'right' | 'bottom' = 'bottom'
  /** What it is called by a screen reader. */
  override title = ''

  #dialog = document.createElement('dialog')
  #body = document.createElement('div')
  #isVisitor = false

  constructor() {
    super()
    this.#body.className = 'body'
    this.#dialog.onclose = () => this.#closed()
    // The body fills the dialog: what is hit outside the body is the mask.
    this.#dialog.onclick = event => {
      if (event.target === this.#dialog) this.close()
    }
    this.hidden = true
  }

  override get body(): HTMLElement {
    return this.#body
  }

  override draw(): void {
    this.#dialog.className = this.side
    this.#dialog.ariaLabel = this.title
    render(this.#body, this.#dialog)
    render(this.#dialog, this)
  }

  override connectedCallback(): void {
    super.connectedCallback()
    this.attributeChangedCallback()
  }

  /** Follows `hidden`, whoever sets it. */
  attributeChangedCallback(): void {
    if (this.hidden) this.#dialog.close()
    else if (this.isConnected && !this.#dialog.open) this.#dialog.showModal()
  }

  show(): this {
    if (!this.isConnected) {
      this.#isVisitor = true
      document.body.append(this)
    }
    this.hidden = false
    return this
  }

  close(): void {
    this.hidden = true
  }

  async #closed() {
    this.hidden = true
    await Promise.allSettled(this.#dialog.getAnimations().map(animation => animation.finished))
    if (this.#isVisitor) this.remove()
  }
}
