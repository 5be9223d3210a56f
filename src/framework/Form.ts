import { Container } from './Container'
import { Field } from './Field'

/** Fields that are read and checked together. Enter in one of them presses the form's submit button. */
export class Form extends Container {
  #form = document.createElement('form')
  #isTypedIn = false

  override get body(): HTMLElement {
    return this.#form
  }

  override connectedCallback(): void {
    this.#form.noValidate = true
    this.#form.onsubmit = event => {
      event.preventDefault()
      this.#isTypedIn = false
    }
    this.#form.oninput = () => {
      this.#isTypedIn = true
    }
    if (!this.#form.parentNode) this.append(this.#form)
    super.connectedCallback()
  }

  /** Somebody has gone on typing since the form was sent. An answer that comes by now must not take the keyboard away. */
  get isTypedIn(): boolean {
    return this.#isTypedIn
  }

  get fields(): Field[] {
    return fieldsOf(this)
  }

  get values(): Record<string, unknown> {
    return valuesOf(this)
  }

  reset(): void {
    for (const field of this.fields) field.reset()
  }
}

export const fieldsOf = (within: Element): Field[] =>
  [...within.querySelectorAll('.field')].filter(each => each instanceof Field)

/** The first field of this name. */
export const fieldOf = (within: Element, name: string): Field | undefined =>
  fieldsOf(within).find(field => field.name === name)

/** Gives fields the values of their names. Those without one keep theirs. */
export function fillIn(within: Element, values: Record<string, unknown>): void {
  for (const field of fieldsOf(within)) {
    const value = values[field.name]
    if (value !== undefined && value !== null) field.set({ value })
  }
}

/** The values by field name; of two fields with one name, the first that has a value. */
export function valuesOf(within: Element): Record<string, unknown> {
  const values: Record<string, unknown> = {}
  for (const field of fieldsOf(within)) if (field.name) values[field.name] ||= field.value
  return values
}
