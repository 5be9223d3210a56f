import './navigationview.css'
import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import { words } from '#core/texts/words'
import { beginAt } from '#framework/focus'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { Container } from '#widgets/layout/containers'

/** Shows the last of its items, with a way back to the one before. `add` goes a step further. */
export class NavigationView extends Container {
  #back = zv_button({ icon: back, tooltip: words.BACK, handler: () => this.pop() })

  override connectedCallback(): void {
    if (!this.#back.parentNode) this.prepend(this.#back)
    super.connectedCallback()
  }

  override add(...items: Node[]): void {
    super.add(...items)
    this.#begin()
  }

  pop(): void {
    if (this.children.length <= 2) return
    this.lastElementChild?.remove()
    this.#begin()
  }

  /** What had the focus can't be seen any more. */
  #begin() {
    if (this.isConnected) beginAt(this.lastElementChild as HTMLElement)
  }
}
export const zv_navigationview = widget('zv_navigationview', NavigationView)
