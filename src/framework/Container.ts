import { Component } from './Component'

/** A component that holds others, one below the other unless a style class says otherwise. */
export class Container extends Component {
  /** What it holds from the start. Later changes go through `add`, `removeAll` or the page itself. */
  items: Node[] = []

  /** The element that the items stand in. */
  get body(): HTMLElement {
    return this
  }

  add(...items: Node[]): void {
    this.#fill()
    this.body.append(...items)
  }

  removeAll(): void {
    this.items = []
    // Browsers go on fetching pictures that nobody sees any more, and what comes next would wait for them.
    for (const picture of this.body.querySelectorAll('img'))
      if (!picture.complete) picture.removeAttribute('src')
    this.body.replaceChildren()
  }

  override connectedCallback(): void {
    this.#fill()
    super.connectedCallback()
  }

  #fill() {
    this.body.append(...this.items)
    this.items = []
  }
}
