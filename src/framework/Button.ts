import { Component } from './Component'
import { callHandler, type Handler } from './handler'
import { type Content, html, icon, render } from './markup'

export class Button extends Component {
  text: Content = ''
  /** The text of an icon's file. */
  icon = ''
  /** What a button without text is called. */
  tooltip = ''
  /** What those hear who don't see where the button stands: "Download" alone doesn't say what. */
  spoken = ''
  disabled = false
  /** The button that Enter presses in a field of the same form. */
  submit = false
  handler?: Handler<[Button]>

  override draw(): void {
    render(
      html`<button
        type=${this.submit ? 'submit' : 'button'}
        ?disabled=${this.disabled}
        aria-label=${this.spoken || (this.text ? '' : this.tooltip)}
        title=${this.tooltip}
        @click=${() => callHandler(this.handler, this, this)}
      >${icon(this.icon)}${this.text}</button>`,
      this,
    )
  }

  override focus(): void {
    this.querySelector('button')?.focus()
  }
}
