import { after, type Component } from '#framework/Component'

/** Long enough to hear what a price is made of. */
const rest = 6000

/**
 * Decides when a choice among a screen's radio buttons is meant. A tap means it at once. The arrow keys choose on their
 * way, and whoever hears the portal reads with them: what they come to is meant once it rests, or its group or the page
 * is left.
 */
export class RestingChoice {
  #isReading = false
  #pending?: () => void
  #callOff = () => {}

  constructor(readonly screen: Component) {
    screen.addEventListener('keydown', ({ key }) => {
      this.#isReading = key.startsWith('Arrow')
    })
    screen.addEventListener('pointerdown', () => {
      this.#isReading = false
    })
    screen.addEventListener('focusout', ({ relatedTarget: next }) => {
      if (!(next instanceof Element && next.matches('[type=radio]'))) this.settle()
    })
    addEventListener('pagehide', () => this.settle(), { signal: screen.signal })
  }

  /** Something has been chosen in place of what was chosen before. */
  take(meant: () => void): void {
    this.#callOff()
    this.#pending = meant
    if (this.#isReading) this.#callOff = after(rest, this.screen, () => this.settle())
    else this.settle()
  }

  settle(): void {
    const meant = this.#pending
    this.#callOff()
    this.#pending = undefined
    meant?.()
  }
}
