/*
 * Draws a row of tab buttons and a page for each, with all pages hidden but the active one. Clicks
 * and arrow keys share one path: a key focuses and clicks the neighbouring button, and the click
 * sets `active`, redraws, and only then tells `onChange`.
 */
import { Component } from './Component'
import { html, render } from './markup'

export interface Tab {
  text: string
  /** What shows while the tab is chosen. A tab may stand for something else than a page. */
  page?: Node
  hidden?: boolean
}

let count = 0

/** Pages of which one shows, with a tab for each above them. */
export class TabPanel<Kind extends Tab = Tab> extends Component {
  tabs: readonly Kind[] = []
  /** The chosen tab, counted from 0. */
  active = 0
  onChange?: (tab: Kind) => void

  /**
   * The count keeps the ids that link tabs and pages apart when several of these stand in one
   * document.
   */
  #id = `tabs-${++count}`

  override draw(): void {
    render(
      html`<div role="tablist" @keydown=${(event: KeyboardEvent) => this.#press(event)}>
          ${this.tabs.map(
            ({ text, hidden = false }, at) => html`<button
              type="button"
              role="tab"
              id="${this.#id}-${at}"
              aria-controls="${this.#id}-page-${at}"
              aria-selected=${at === this.active}
              tabindex=${at === this.active ? 0 : -1}
              ?hidden=${hidden}
              @click=${() => this.#choose(at)}
            >${text}</button>`,
          )}
        </div>
        ${this.tabs.map(
          ({ page }, at) => html`<div
            role="tabpanel"
            id="${this.#id}-page-${at}"
            aria-labelledby="${this.#id}-${at}"
            ?hidden=${at !== this.active || !page}
          >${page}</div>`,
        )}`,
      this,
    )
  }

  #choose(active: number) {
    if (active === this.active) return
    this.active = active
    this.draw()
    this.onChange?.(this.tabs[active])
  }

  #press({ key, target }: KeyboardEvent) {
    // Hidden tabs are left out, so the arrow keys pass over them.
    const tabs = [...this.querySelectorAll<HTMLElement>('[role=tab]:not([hidden])')]
    const step = { ArrowRight: 1, ArrowLeft: -1 }[key]
    if (!step) return
    // Adding the length keeps the index from falling below 0: from the first of 3 tabs, ArrowLeft
    // gives (0 - 1 + 3) % 3 = 2, the last.
    const next = tabs[(tabs.indexOf(target as HTMLElement) + step + tabs.length) % tabs.length]
    next.focus()
    next.click()
  }
}
