import './moreWidgets.css'
import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import off from '@material-design-icons/svg/filled/toggle_off.svg?raw'
import on from '@material-design-icons/svg/filled/toggle_on.svg?raw'
import { Component } from '#framework/Component'
import { Img } from '#framework/Img'
import { Label } from '#framework/Label'
import { alert } from '#framework/MessageBox'
import { type Content, html, render } from '#framework/markup'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { Button, Container, zv_button } from './basics'
import { Sheet } from './overlays'

/** Widgets that few screens need, or none yet. */

/** A button that stays pressed until the next press. */
export class ToggleButton extends Button {
  pressed = false

  constructor() {
    super()
    // Before the handler hears of the press.
    this.addEventListener('click', () => this.#toggle(), { capture: true })
  }

  #toggle() {
    this.pressed = !this.pressed
    this.draw()
  }

  override draw(): void {
    this.icon = this.pressed ? on : off
    super.draw()
    this.querySelector('button')?.setAttribute('aria-pressed', String(this.pressed))
  }
}
export const zv_togglebtn = widget('zv_togglebtn', ToggleButton)

export const zv_image = widget('zv_image', class extends Img {})
export const zv_component = widget('zv_component', class extends Label {})
export const zv_toolbar = widget('zv_toolbar', class extends Container {})

/** A sheet of buttons from the left edge. */
export const zv_menu = widget(
  'zv_menu',
  class extends Sheet {
    override side = 'left' as const
  },
)

/** Shows the last of its items, with a way back to the one before. `add` goes a step further. */
export class NavigationView extends Container {
  #back = zv_button({ icon: back, tooltip: 'Back', handler: () => this.pop() })

  override connectedCallback(): void {
    if (!this.#back.parentNode) this.prepend(this.#back)
    super.connectedCallback()
  }

  pop(): void {
    if (this.children.length > 2) this.lastElementChild?.remove()
  }
}
export const zv_navigationview = widget('zv_navigationview', NavigationView)

/** A strip of letters beside a list. Each leads to the first row that begins with it. */
export const zv_indexbar = widget(
  'zv_indexbar',
  class extends Component {
    letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ'
    list?: Element

    override draw(): void {
      render(
        [...this.letters].map(
          letter => html`<button type="button" @click=${() => this.#lead(letter)}>${letter}</button>`,
        ),
        this,
      )
    }

    #lead(letter: string) {
      const rows = [...(this.list?.querySelectorAll('.item') ?? [])]
      rows
        .find(row => row.textContent?.trim().toUpperCase().startsWith(letter))
        ?.scrollIntoView({ block: 'start' })
    }
  },
)

/** A message that waits to be shown. Code that has something to say at once calls `alert` or `toast` itself. */
class Message extends Component {
  override title = ''
  text: Content = ''
}
export const zv_messagebox = widget(
  'zv_messagebox',
  class extends Message {
    show = () => alert(this.title, this.text)
  },
)
export const zv_toast = widget(
  'zv_toast',
  class extends Message {
    show = () => toast(this.text)
  },
)
