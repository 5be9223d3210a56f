import './indexbar.css'
import { Component } from '#framework/Component'
import type { Dataview } from '#framework/Dataview'
import { html, render } from '#framework/markup'
import { widget } from '#framework/widget'

/** A strip of letters beside a list. Each leads to the first row that begins with it. */
export const zv_indexbar = widget(
  'zv_indexbar',
  class extends Component {
    letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ'
    list?: Pick<Dataview, 'seek'>

    override draw(): void {
      render(
        [...this.letters].map(
          letter => html`<button type="button" @click=${() => this.#lead(letter)}>${letter}</button>`,
        ),
        this,
      )
    }

    #lead(letter: string) {
      this.list
        ?.seek(row => !!row.textContent?.trim().toUpperCase().startsWith(letter))
        ?.scrollIntoView({ block: 'start' })
    }
  },
)
