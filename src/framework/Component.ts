import { effect, untracked } from '@preact/signals-core'
import { typesOf } from './widget'

/** What a creator may say about a component: its own fields, and the few that every element has. */
export type Settings<C> = Partial<Omit<C, keyof HTMLElement | Exclude<keyof Component, 'itemId'>>> & {
  title?: string
  hidden?: boolean
  /** Style classes beside the component's own. */
  cls?: string
  /** Settings that follow the screen's state: each function runs again when a signal it read has changed. */
  bind?: { [key: string]: (() => unknown) | TwoWay }
}

/** A member of the screen's state that a field both shows and changes. `memberOf` makes one. */
export interface TwoWay {
  get(): unknown
  set(value: unknown): void
}

/**
 * Everything that a screen is made of: an element that draws itself from its fields.
 * Change the fields with `set`, or inside a component directly, followed by `draw`.
 *
 * Taking a component off the page ends it. Whatever must not outlive it (listeners, timers, requests) takes
 * its `signal`. To keep a component for later, hide it.
 */
export class Component extends HTMLElement {
  /** The id by which other screens find it. */
  itemId = ''

  #life = new AbortController()

  constructor() {
    super()
    this.classList.add('component', ...typesOf(this))
  }

  get signal(): AbortSignal {
    return this.#life.signal
  }

  /** Shows the fields as they are now. Runs when the component comes onto the page and after every `set`. */
  draw(): void {}

  set(settings: Settings<this>): this {
    const { cls, bind, ...fields } = settings as Settings<Component>
    Object.assign(this, fields)
    if (cls) this.classList.add(...cls.split(' '))
    for (const [name, binding] of Object.entries(bind ?? {})) {
      const value = typeof binding === 'function' ? binding : binding.get
      const stop = effect(() => {
        const now = value()
        untracked(() => this.set({ [name]: now } as Settings<this>))
      })
      this.signal.addEventListener('abort', stop)
    }
    if (this.isConnected) this.draw()
    return this
  }

  connectedCallback(): void {
    if (this.itemId) this.id = this.itemId
    this.draw()
  }

  disconnectedCallback(): void {
    // An element that is only moved is back on the page by then.
    queueMicrotask(() => this.isConnected || this.#life.abort())
  }
}

/** Runs a step later, unless the component that wants it has gone. Gives a function that calls it off. */
export function after(milliseconds: number, component: Component, step: () => void): () => void {
  const timer = setTimeout(() => {
    component.signal.removeEventListener('abort', cancel)
    step()
  }, milliseconds)
  const cancel = () => clearTimeout(timer)
  component.signal.addEventListener('abort', cancel)
  return cancel
}
