import { Component, type Settings } from '#framework/Component'
import { type Content, html, icon, render } from '#framework/markup'
import { widget } from '#framework/widget'
import './trees.css'

export interface TreeEntry {
  text: string
  /** Style classes of the page's icon font, or the text of an icon's file. */
  iconCls?: string
  itemId?: string
  children?: readonly this[]
}

let count = 0

/** Entries that may hold further ones. Of those side by side, one at a time is open. */
export class TreeList<Entry extends TreeEntry = TreeEntry> extends Component {
  entries?: readonly Entry[] | null
  onSelect?: (entry: Entry) => void

  #id = `tree-${++count}`

  override draw(): void {
    render(this.#list(this.entries ?? [], this.#id), this)
  }

  #list(entries: readonly Entry[], id: string): Content {
    return html`<ul role="list">${entries.map((entry, at) => html`<li>${this.#entry(entry, `${id}-${at}`)}</li>`)}</ul>`
  }

  #entry(entry: Entry, id: string): Content {
    const caption = html`${icon(entry.iconCls)}<span>${entry.text}</span>`
    const select = () => this.onSelect?.(entry)
    if (!entry.children?.length)
      return html`<button type="button" id=${entry.itemId ?? id} title=${entry.text} @click=${select}>${caption}</button>`
    return html`<details @toggle=${closeOthers}>
      <summary id=${entry.itemId ?? id} title=${entry.text} @click=${select}>${caption}</summary>
      ${this.#list(entry.children as readonly Entry[], id)}
    </details>`
  }
}

/** Phones of before 2024 don't do so by themselves. */
function closeOthers({ target }: Event) {
  const entry = target as HTMLDetailsElement
  const all = entry.closest('ul')?.querySelectorAll<HTMLDetailsElement>(':scope > li > details') ?? []
  if (entry.open) for (const each of all) each.open = each === entry
}

export const zv_treelistmodern = widget('zv_treelistmodern', TreeList) as <Entry extends TreeEntry>(
  settings?: Settings<TreeList<Entry>>,
) => TreeList<Entry>
export const zv_nestedlist = widget('zv_nestedlist', class extends TreeList {})
