import { Container } from './Container'
import { render } from './markup'

/**
 * A part of the page that slides in from an edge, above all else, and covers the rest until it is closed.
 *
 * Among the items of a screen it belongs to the screen, and can be shown again and again. One that stands
 * nowhere comes onto the page when it is shown, and is over once it has slid out.
 */
export class Sheet extends Container {
  side: 'left' | 'right' | 'bottom' = 'bottom'
  /** Whether a tap beside it closes it. */
  hideOnMaskTap = true
  /** What it is called by a screen reader. */
  override title = ''
  onClose?: () => void

  #dialog = document.createElement('dialog')
  #body = document.createElement('div')

  override get body(): HTMLElement {
    return this.#body
  }

  override draw(): void {
    this.#body.className = 'body'
    this.#dialog.className = this.side
    this.#dialog.ariaLabel = this.title
    this.#dialog.onclose = () => this.#closed()
    // The body fills the dialog: what is hit outside the body is the mask.
    this.#dialog.onclick = event => event.target === this.#dialog && this.hideOnMaskTap && this.close()
    render(this.#body, this.#dialog)
    render(this.#dialog, this)
  }

  show(): this {
    this.#isVisitor = !this.isConnected
    if (this.#isVisitor) document.body.append(this)
    this.#dialog.showModal()
    return this
  }

  #isVisitor = false

  close(): void {
    this.#dialog.close()
  }

  async #closed() {
    this.onClose?.()
    await Promise.allSettled(this.#dialog.getAnimations().map(animation => animation.finished))
    if (this.#isVisitor) this.remove()
  }
}
