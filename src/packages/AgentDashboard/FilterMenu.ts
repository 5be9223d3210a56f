/*
 * Turns a record of named choices into a popup of buttons that closes itself and then reports the
 * chosen name.
 */
import { zv_button } from '#widgets/content/button'
import { Popup } from '#widgets/layout/overlays'

/** Offers what a widget can show, below its filter button. */
export class FilterMenu<Name extends string> extends Popup {
  choices = {} as Record<Name, { title: string }>
  onChoose?: (name: Name) => void

  override connectedCallback(): void {
    const names = Object.keys(this.choices) as Name[]
    // Buttons are made only while the body is empty, so `choices` set after that don't show.
    if (!this.body.childElementCount)
      this.items = names.map(name =>
        zv_button({ text: this.choices[name].title, handler: () => this.choose(name) }),
      )
    super.connectedCallback()
  }

  private choose(name: Name) {
    this.close()
    this.onChoose?.(name)
  }
}
