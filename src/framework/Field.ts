import errorIcon from '@material-design-icons/svg/filled/error.svg?raw'
import { Component, type Settings, type TwoWay } from './Component'
import { type Content, html, icon, nothing, render } from './markup'

let count = 0

/**
 * A field of a form: its label above, its message below, and between them the input that a subclass draws.
 * `onChange` tells of changes that the user made; code that sets a value calls the rule that it wants by name.
 * `bind: { value: memberOf(record, 'age') }` keeps the value in the screen's state.
 */
export abstract class Field<Value = unknown> extends Component {
  name = ''
  label: Content = ''
  /** What the value may be, beside the label: it stays in sight while the user types. */
  hint: Content = ''
  required = false
  disabled = false
  readOnly = false
  /** What is wrong with the value. */
  message = ''
  abstract value: Value
  onChange?: (value: Value, field: this) => void

  /** What makes the field wrong by itself, whatever its form asks for: a text that stands for no value. */
  get flaw(): string {
    return ''
  }

  /** What comes back with its page: the value, or what was typed of one so far. */
  get typedValue(): unknown {
    return this.value
  }

  protected readonly inputId = `field-${++count}`
  #first?: { value: Value }
  #kept?: TwoWay

  constructor() {
    super()
    this.classList.add('field')
  }

  protected abstract input(): Content

  override set(settings: Settings<this>): this {
    const binding = (settings as Settings<Component>).bind?.value
    if (typeof binding === 'object') this.#kept = binding
    return super.set(settings)
  }

  override connectedCallback(): void {
    this.#first ??= { value: this.value }
    super.connectedCallback()
  }

  override draw(): void {
    this.classList.toggle('invalidField', !!this.message)
    render(html`${this.labelled()}${this.input()}${this.note()}`, this)
  }

  protected labelled(): Content {
    if (!this.label) return undefined
    const hint = this.hint ? html`<span class="hint">${this.hint}</span>` : ''
    return html`<label for=${this.inputId}>${this.caption()}${hint}</label>`
  }

  protected caption(): Content {
    return html`${this.label}${this.required ? html`<span class="star" aria-hidden="true">*</span>` : ''}`
  }

  protected note(): Content {
    return errorNote(this.message, `${this.inputId}-message`)
  }

  /** Takes a value that the user gave. What was wrong with the one before is no longer said. */
  protected take(value: Value): void {
    this.change(value)
    if (this.message) this.set({ message: '' } as Settings<this>)
    this.onChange?.(this.value, this)
  }

  /** Changes the value here and in the state that it is kept in, which may have its own idea of it. */
  protected change(value: Value): void {
    this.value = value
    if (!this.#kept) return
    this.#kept.set(value)
    const kept = this.#kept.get() as Value
    if (kept !== value) this.set({ value: kept } as Settings<this>)
  }

  reset(): void {
    this.message = ''
    if (this.#first) this.change(this.#first.value)
    if (this.isConnected) this.draw()
  }

  override focus(): void {
    this.querySelector<HTMLElement>('input, select, textarea')?.focus()
  }
}

/** What is wrong with a field or a group of fields, read out as soon as it appears. */
export const errorNote = (message: string, id = ''): Content =>
  html`<p class="errormsg" id=${id || nothing} role="alert" ?hidden=${!message}>${icon(errorIcon)}${message}</p>`
