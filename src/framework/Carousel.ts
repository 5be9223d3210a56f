import { after } from './Component'
import { Container } from './Container'
import { beginAt } from './focus'
import { html, nothing, render } from './markup'

/** Shows one of its items at a time, and lets the user swipe to the others. All of them are there from the start. */
export class Carousel extends Container {
  /** The item in view, counted from 0. One that isn't there gives way to the first. */
  active = 0
  /** Names the items below them, by their titles, where dots would only count them. */
  named = false
  /** What it is called by a screen reader. */
  override title = ''
  /** Another item has come into view. */
  onMove?: (active: number) => void

  #pages = document.createElement('div')
  #dots = document.createElement('div')
  #resting?: () => void
  /** The item whose name was brought into view last. */
  #named = 0

  constructor() {
    super()
    this.#pages.className = 'pages'
    this.#dots.className = 'dots'
    this.#pages.tabIndex = 0
    this.#pages.role = 'group'
    this.#pages.addEventListener('scroll', () => {
      this.#resting?.()
      this.#resting = after(100, this, () => this.#follow())
    })
    // Whatever changes the width, such as a turned phone, leaves the same item in view. The height may follow the items,
    // also while somebody swipes.
    let width = 0
    new ResizeObserver(() => {
      if (width !== this.#pages.clientWidth) this.#scroll('instant')
      width = this.#pages.clientWidth
    }).observe(this.#pages)
  }

  override get body(): HTMLElement {
    return this.#pages
  }

  override connectedCallback(): void {
    if (!this.#pages.parentNode) this.append(this.#pages, this.#dots)
    super.connectedCallback()
  }

  override add(...items: Node[]): void {
    super.add(...items)
    this.draw()
  }

  override removeAll(): void {
    super.removeAll()
    this.active = 0
    this.draw()
  }

  /** Slides to an item. */
  show(active: number): void {
    // What came to rest a moment ago no longer counts.
    this.#resting?.()
    this.active = active
    this.#scroll('auto')
    this.draw()
  }

  /** Who chooses an item by its name goes on there. Dots only turn the pages. */
  #choose(at: number) {
    this.show(at)
    if (this.named) beginAt(this.#pages.children[at] as HTMLElement)
  }

  override draw(): void {
    const { length } = this.#pages.children
    if (length && !(this.active in this.#pages.children)) this.active = 0
    this.#pages.ariaLabel = this.title
    this.#dots.hidden = length < 2
    this.#dots.className = this.named ? 'names' : 'dots'
    render(
      Array.from(this.#pages.children as Iterable<HTMLElement>).map(
        ({ title }, at) => html`<button
          type="button"
          aria-label=${this.named ? nothing : `${at + 1} / ${length}`}
          aria-current=${at === this.active ? 'true' : nothing}
          @click=${() => this.#choose(at)}
        >${this.named ? title : ''}</button>`,
      ),
      this.#dots,
    )
    const name = this.#dots.children[this.active] as HTMLElement | undefined
    // To ask where a name stands costs a layout of the whole page, so only a change is worth it.
    if (!name || this.active === this.#named) return
    this.#named = this.active
    this.onMove?.(this.active)
    // The name of the item in view stands in the middle of those that fit.
    this.#dots.scrollLeft = name.offsetLeft + (name.offsetWidth - this.#dots.clientWidth) / 2
  }

  /** Brings the item to the upper left corner. A style sheet may show several items at once, in rows. */
  #scroll(behavior: ScrollBehavior) {
    const pages = this.#pages.children as HTMLCollectionOf<HTMLElement>
    const [first, page] = [pages[0], pages[this.active]]
    if (page)
      this.#pages.scrollTo({
        left: page.offsetLeft - first.offsetLeft,
        top: page.offsetTop - first.offsetTop,
        behavior,
      })
  }

  /** Takes the item at which a swipe came to rest. */
  #follow() {
    // Out of sight, every item lies at the same place.
    if (!this.#pages.clientWidth) return
    const corner = this.#pages.getBoundingClientRect()
    const distances = [...this.#pages.children].map(page => {
      const { left, top } = page.getBoundingClientRect()
      return Math.hypot(left - corner.left, top - corner.top)
    })
    const active = distances.indexOf(Math.min(...distances))
    if (active === this.active) return
    this.active = active
    this.draw()
  }
}
