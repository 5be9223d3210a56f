import { Component } from './Component'
import { Container } from './Container'
import { type Content, html, render } from './markup'

/** Rows that nobody has given yet. */
const unknown: readonly never[] = []
/** The browser skips blocks that are out of sight. Rows in two, three or four columns fill a block of sixty. */
const block = 60

/** Shows one item per row, drawn by a template or by a component of its own. Give it new rows, and it follows. */
export class Dataview<Row = unknown> extends Component {
  rows: readonly Row[] = unknown
  /** What a row looks like. */
  template?: (row: Row, index: number) => Content
  /** Makes the component that shows a row, where markup isn't enough: `itemType: claimalertsdataitem`. */
  itemType?: () => DataItem<Row>
  /** Shown once the rows are known and there are none. */
  emptyText: Content = ''
  /** The heading under which a row stands. Rows of one group must follow one another. */
  groupBy?: (row: Row) => string
  /** The user has tapped a row. `target` is the element in it that was hit. */
  onItemTap?: (row: Row, target: Element, index: number) => void

  #items = new Map<Row, DataItem<Row>>()

  override draw(): void {
    if (this.rows === unknown) return
    // A reply may lack its list.
    const rows: readonly Row[] = Array.isArray(this.rows) ? this.rows : []
    const before = this.#items
    this.#items = new Map()
    const items = rows.map((row, index) => {
      const heading = this.groupBy?.(row)
      const isFirst = heading && (!index || heading !== this.groupBy?.(rows[index - 1]))
      const content = this.itemType ? this.#itemOf(row, before) : this.template?.(row, index)
      return html`${isFirst ? html`<div class="group" role="listitem">${heading}</div>` : ''}${this.#item(content, row, index)}`
    })
    const blocks = Array.from({ length: Math.ceil(items.length / block) }, (_, at) =>
      items.slice(at * block, (at + 1) * block),
    )
    render(
      rows.length
        ? html`<div role="list" @keydown=${press}>${blocks.map(each => html`<div class="block">${each}</div>`)}</div>`
        : html`<p class="empty">${this.emptyText}</p>`,
      this,
    )
  }

  #item(content: Content, row: Row, index: number) {
    if (!this.onItemTap) return html`<div class="item" role="listitem">${content}</div>`
    const tap = (event: Event) => this.onItemTap?.(row, event.target as Element, index)
    return html`<div class="item" role="listitem" tabindex="0" @click=${tap}>${content}</div>`
  }

  /** A row that stays keeps its component, with all that the user did in it. */
  #itemOf(row: Row, before: Map<Row, DataItem<Row>>) {
    const item = before.get(row) ?? this.itemType?.()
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

function press(event: KeyboardEvent) {
  const item = event.target as HTMLElement
  if (event.key === 'Enter' && item.matches('.item')) item.click()
}
