import { Component } from './Component'
import { Container } from './Container'
import { beginAt } from './focus'
import { type Content, html, nothing, render } from './markup'

/** Rows that nobody has given yet. */
const unknown: readonly never[] = []
/** The row that was tapped last, of all lists. */
let tapped: unknown
/** Rows are drawn block by block. Those in two, three or four columns fill a block of sixty. */
const size = 60

/** Shows one item per row, drawn by a template or by a component of its own. Give it new rows, and it follows. */
export class Dataview<Row = unknown> extends Component {
  rows: readonly Row[] = unknown
  /** What a row looks like. */
  template?: (row: Row, index: number) => Content
  /** Makes the component that shows a row, where markup isn't enough: `itemType: claimalertsdataitem`. */
  itemType?: () => DataItem<Row>
  /** Shown once the rows are known and there are none. */
  emptyText: Content = ''
  /** Brings further rows as soon as the end of these comes near. Without it, there are no others. */
  more?: () => void
  /** What stands below the rows, such as why no others come. */
  end: Content = ''
  /** The heading under which a row stands. Rows of one group must follow one another. */
  groupBy?: (row: Row) => string
  /** The user has tapped a row: all of it is one button. Where there are others in it, too, see `opener`. */
  onItemTap?: (row: Row) => void
  /** The row that is open now, beside the list. */
  current?: Row

  #items = new Map<Row, DataItem<Row>>()
  /** Blocks out of sight are drawn when they come near: thousands of rows appear as fast as fifty. */
  #near = new IntersectionObserver(
    entries => {
      for (const { isIntersecting, target } of entries)
        if (!isIntersecting) continue
        else if (!target.matches('.more')) this.#fill(target)
        else {
          this.#near.unobserve(target)
          this.more?.()
        }
    },
    // The one margin is for the page, the other for whatever else scrolls the list.
    { rootMargin: '100%', scrollMargin: '400px' } as IntersectionObserverInit,
  )

  override disconnectedCallback(): void {
    super.disconnectedCallback()
    this.#near.disconnect()
  }

  override draw(): void {
    if (this.rows === unknown) return
    const blocks = Array.from({ length: Math.ceil(this.#rows.length / size) })
    // Whoever has pressed a button at the end, which goes now, goes on from the last row.
    const last = [...this.querySelectorAll<HTMLElement>('.item')].at(-1)
    if (last && this.querySelector('.end')?.contains(document.activeElement)) beginAt(last)
    const isEmpty = !blocks.length && !this.more && !this.end
    const parts = [
      blocks.length &&
        html`<div role="list" @click=${tapBeside}>${blocks.map(() => html`<div class="block"></div>`)}</div>`,
      isEmpty && html`<p class="empty">${this.emptyText}</p>`,
      this.more && html`<div class="more component" aria-busy="true"></div>`,
      this.end && html`<div class="empty end">${this.end}</div>`,
    ]
    render(
      parts.map(part => part || nothing),
      this,
    )
    this.#watchEnd()
    const kept = new Set(this.#rows)
    for (const row of this.#items.keys()) if (!kept.has(row)) this.#items.delete(row)
    const [first, ...others] = this.#blocks
    if (first) this.#fill(first)
    if (!others.length) return
    // The others take the room of the first until they are drawn: who comes back far down finds the same rows there.
    const height = first.clientHeight
    if (height) this.style.setProperty('--block-height', `${height}px`)
    for (const block of others)
      if (block.childElementCount) this.#fill(block)
      else this.#near.observe(block)
  }

  /** Each time anew: it may be near still, when the rows before it were few. */
  #watchEnd() {
    const end = this.querySelector(':scope > .more')
    if (!end) return
    this.#near.unobserve(end)
    this.#near.observe(end)
  }

  /** The first item that is the right one. Those before it are drawn, if nobody has seen them yet. */
  seek(isRight: (item: Element) => boolean): Element | undefined {
    for (const block of this.#blocks) {
      if (!block.childElementCount) this.#fill(block)
      const found = [...block.querySelectorAll('.item')].find(isRight)
      if (found) return found
    }
  }

  /** A reply may lack its list. */
  get #rows(): readonly Row[] {
    return Array.isArray(this.rows) ? this.rows : []
  }

  get #blocks(): Element[] {
    return this.#rows.length ? [...(this.firstElementChild?.children ?? [])] : []
  }

  #fill(block: Element) {
    this.#near.unobserve(block)
    const start = this.#blocks.indexOf(block) * size
    const items = this.#rows.slice(start, start + size).map((row, at) => {
      const index = start + at
      const heading = this.groupBy?.(row)
      const isFirst = heading && (!index || heading !== this.groupBy?.(this.#rows[index - 1]))
      const content = this.itemType ? this.#itemOf(row) : this.template?.(row, index)
      return html`${isFirst ? html`<div class="group" role="listitem">${heading}</div>` : ''}<div class="item" role="listitem">${this.onItemTap ? this.#opener(content, row) : content}</div>`
    })
    render(items, block as HTMLElement)
  }

  #opener(content: Content, row: Row) {
    const tap = ({ detail }: MouseEvent) => {
      // Whoever taps twice does not mean the row that the first tap has brought there.
      if (detail > 1 && tapped !== row) return
      tapped = row
      this.onItemTap?.(row)
    }
    return opener(content, tap, row === this.current)
  }

  /** A row that stays keeps its component, with all that the user did in it. */
  #itemOf(row: Row) {
    const item = this.#items.get(row) ?? this.itemType?.()
    if (!item) return undefined
    this.#items.set(row, item)
    item.record = row
    item.updateRecord(row)
    return item
  }
}

/** The component that shows one row of a data view. */
export class DataItem<Row = unknown> extends Container {
  record!: Row

  /** Shows the row in the item's parts. Runs when the item is made, and whenever the view is given rows. */
  updateRecord(_record: Row): void {}
}

/** Opens a row that holds other buttons, too. A tap beside all of them is one on this. */
export const opener = (caption: Content, open: (event: MouseEvent) => void, isCurrent = false): Content =>
  html`<button type="button" class="opens" aria-current=${isCurrent ? 'true' : nothing} @click=${open}>${caption}</button>`

function tapBeside({ target }: Event) {
  const hit = target as Element
  if (!hit.closest('a, button, input, label'))
    hit.closest('.item')?.querySelector<HTMLElement>('.opens')?.click()
}
