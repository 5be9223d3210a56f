import { found } from '#core/texts/found'
import { after } from '#framework/Component'
import { type Content, html } from '#framework/markup'
import { TextField } from '#framework/TextField'
import { announce } from '#framework/toast'
import { widget } from '#framework/widget'
import { type Suggestion, suggestPlaces } from '#platform/maps'
import './PlaceField.css'

/** How long somebody who types may pause between two letters, in milliseconds. */
const pause = 200

/** A field for a place. It offers some while one is typed; without the maps service it is a field like any other. */
export class PlaceField extends TextField {
  /** One of the offered places was chosen. The field has its name by then. */
  onChoose?: (place: Suggestion) => void

  override capitals: TextField['capitals'] = 'words'

  #offered: Suggestion[] = []
  #marked = -1
  #waiting = () => {}
  /** Changes with the text, so that a late answer is seen to be late. */
  #turn = 0

  constructor() {
    super()
    this.addEventListener('keydown', event => this.#press(event))
    this.addEventListener('focusout', () => this.#offer([]))
  }

  protected override typed(input: { value: string }): void {
    super.typed(input)
    this.#waiting()
    const turn = ++this.#turn
    this.#waiting = after(pause, this, async () => {
      const offered = await suggestPlaces(this.value)
      if (turn !== this.#turn) return
      this.#offer(offered)
      if (offered.length) announce(found(offered.length))
    })
  }

  #offer(offered: Suggestion[]) {
    this.#turn++
    this.#offered = offered
    this.#marked = -1
    this.draw()
  }

  #choose(place: Suggestion) {
    this.change(place.text)
    this.#offer([])
    this.#closeKeyboard()
    this.onChoose?.(place)
  }

  /**
   * The keyboard of a phone would cover what is found. The cursor stays. Whoever taps the field, or comes back to it by
   * other ways, has the keyboard again.
   */
  #closeKeyboard() {
    const input = this.querySelector('input') as HTMLInputElement
    input.inputMode = 'none'
    for (const type of ['pointerdown', 'blur'])
      input.addEventListener(type, () => input.removeAttribute('inputmode'), { once: true })
  }

  #press(event: KeyboardEvent) {
    const count = this.#offered.length
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key]
    // Without a mark, the way down leads to the first place and the way up to the last one.
    const from = step === -1 ? Math.max(0, this.#marked) : this.#marked
    if (step && count) this.#marked = (from + step + count) % count
    else if (event.key === 'Escape' && count) return this.#offer([])
    else if (event.key === 'Enter' && this.#marked >= 0) this.#choose(this.#offered[this.#marked])
    // Who searches for the text as it is needs none of them, nor those that are on their way.
    else if (event.key === 'Enter') return this.#offer([])
    else return
    event.preventDefault()
    this.draw()
  }

  override draw(): void {
    super.draw()
    const input = this.querySelector('input')
    const isOpen = this.#offered.length > 0
    for (const [name, value] of Object.entries({
      role: 'combobox',
      'aria-controls': `${this.inputId}-places`,
      'aria-expanded': String(isOpen),
      'aria-activedescendant': this.#marked < 0 ? '' : `${this.inputId}-${this.#marked}`,
    }))
      input?.setAttribute(name, value)
  }

  protected override input(): Content {
    const option = (place: Suggestion, at: number) => html`<li
      role="option"
      id="${this.inputId}-${at}"
      aria-selected=${at === this.#marked}
      @click=${() => this.#choose(place)}
    >${place.name} <small>${place.region}</small></li>`
    // The field keeps the cursor, and with it the list stays until the choice is made.
    const hold = (event: Event) => event.preventDefault()
    return html`${super.input()}
      <ul role="listbox" id="${this.inputId}-places" ?hidden=${!this.#offered.length} @mousedown=${hold}>
        ${this.#offered.map(option)}
      </ul>`
  }
}

export const placefield = widget('placefield', PlaceField)
