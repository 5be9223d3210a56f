import calendar from '@material-design-icons/svg/filled/calendar_today.svg?raw'
import { osName } from '#platform/device'
import type { Settings } from './Component'
import { type Content, html, icon } from './markup'
import { TextField } from './TextField'

/**
 * A date, day first: 20/04/2017. It can be typed, or chosen in the browser's own calendar. While what is typed is no
 * date, the value is empty, and nobody hears of it.
 */
export class DatePicker extends TextField {
  override placeholder = 'dd/mm/yyyy'
  override keypad: TextField['keypad'] = 'numeric'
  /** The years that the calendar offers. */
  yearFrom = new Date().getFullYear() - 100
  yearTo = new Date().getFullYear()
  /** While nothing is chosen, the calendar opens in July of so many years ago. Without any, it opens at today. */
  yearsBack = 0
  /** What is said of a text that is no date. */
  noDate = 'Not a valid date'

  /** What the user typed, until it is left as a date. */
  #typed?: string
  /** The date that the screen knows of. */
  #known = ''
  #isTaking = false
  /** Something was chosen since the calendar opened. */
  #hasSteps = false

  override set(settings: Settings<this>): this {
    const { value } = settings as Settings<TextField>
    if (value === undefined || this.#isTaking) return super.set(settings)
    // A text that is no date yet was typed before the page was loaded again.
    const isHalf = !!value && !dateIn(value)
    this.#settle(isHalf ? '' : value)
    if (isHalf) this.#typed = value
    return super.set({ ...settings, value: this.#known } as Settings<this>)
  }

  override reset(): void {
    this.#settle('')
    super.reset()
    this.#known = this.value
  }

  override get flaw(): string {
    return this.#typed && !this.value ? this.noDate : ''
  }

  override get typedValue(): string {
    return this.value || this.text
  }

  protected override get text(): string {
    return this.#typed ?? this.value
  }

  protected override typed(input: HTMLInputElement): void {
    // Who types at the end gets the slashes. Who corrects something further ahead finds the rest as it was.
    if (input.selectionStart === input.value.length) {
      // With the year first, a 1 at the end may be on its way to 15.
      const isWhole = !/\D\d$/.test(input.value)
      const text = (isWhole && dateIn(input.value)) || withSlashes(input.value)
      if (text !== input.value) input.value = text
    }
    this.#typed = input.value
    const date = dateIn(input.value)
    this.#isTaking = true
    this.change(date)
    this.#isTaking = false
    if (date && this.message === this.noDate) this.set({ message: '' } as Settings<this>)
    // A month that is on its way from 04 to 12 is a 1 for a moment.
    if (date === input.value) this.#tell()
  }

  protected override left(): void {
    if (this.value) {
      this.#typed = undefined
      this.#tell()
    }
    if (this.flaw) this.message = this.flaw
    this.draw()
    super.left()
  }

  protected override input(): Content {
    // The calendar opens from the icon, over which the browser's date input lies unseen. Who types needs neither.
    return html`<div class="withpicker">
      ${super.input()}
      <span class="picker">
        ${icon(calendar)}
        <input
          type="date"
          tabindex="-1"
          aria-hidden="true"
          .value=${this.#day}
          min="${this.yearFrom}-01-01"
          max="${this.yearTo}-12-31"
          ?disabled=${this.disabled || this.readOnly}
          @touchstart=${() => this.#turnBack()}
          @click=${() => this.#open()}
          @input=${() => requestAnimationFrame(() => this.#forget())}
          @change=${() => this.#pick()}
          @blur=${() => (this.#hasSteps = false)}
        />
      </span>
    </div>`
  }

  get #calendar(): HTMLInputElement {
    return this.querySelector('[type=date]') as HTMLInputElement
  }

  /** The date as the calendar has it. */
  get #day(): string {
    return dateIn(this.value).split('/').reverse().join('-')
  }

  /**
   * A calendar opens at the date in its input. An iPhone looks there before the click. Safari on a desk sends no click if
   * the date changes while the mouse is pressed.
   */
  #turnBack() {
    if (this.yearsBack && !this.value)
      this.#calendar.value = `${new Date().getFullYear() - this.yearsBack}-07-15`
  }

  #open() {
    this.#turnBack()
    try {
      // Some browsers open it only from a spot in the middle of their input.
      this.#calendar.showPicker()
    } catch {
      // This one opens it by itself.
    }
    this.#forget()
  }

  /**
   * Where the calendar opened, and what was passed on the way through it, is no choice yet. Of a choice Chromium tells with
   * the next frame, before that is drawn.
   */
  #forget() {
    this.#calendar.value = this.#day
  }

  #pick() {
    const date = dateIn(this.#calendar.value)
    const isFirst = !this.#hasSteps
    this.#hasSteps = true
    // An iPhone opens its calendar at today, and says so at once, before anything is chosen.
    if (isFirst && !this.value && date === today() && osName() === 'iOS') return this.#forget()
    this.#typed = undefined
    this.change(date)
    if (this.message === this.noDate) this.message = ''
    this.#tell()
    this.draw()
  }

  #settle(value: string) {
    this.#typed = undefined
    this.#known = value
  }

  #tell() {
    if (this.value === this.#known) return
    this.#known = this.value
    // What was wrong with the one before is no longer said.
    if (this.message) this.set({ message: '' } as Settings<this>)
    this.onChange?.(this.value, this)
  }
}

const today = () => new Date().toLocaleDateString('en-GB')

/** The date that a text stands for, day first; empty when it is none, or not on the calendar. */
function dateIn(text: unknown): string {
  const parts = String(text ?? '')
    .trim()
    .split(/[-/. ]/)
  const [day, month, year] = parts[0].length === 4 ? parts.reverse() : parts
  if (parts.length !== 3 || !/^\d\d?-\d\d?-\d{4}$/.test(`${day}-${month}-${year}`)) return ''
  const date = new Date(0)
  date.setUTCFullYear(Number(year), Number(month) - 1, Number(day))
  const isReal = date.getUTCMonth() === Number(month) - 1 && date.getUTCDate() === Number(day)
  return isReal ? `${day.padStart(2, '0')}/${month.padStart(2, '0')}/${year}` : ''
}

/** A phone's keypad of digits has no slash. Four digits before another mark are a year, which comes first. */
function withSlashes(typed: string): string {
  const text = typed.replace(/^(\d\d)\/(\d\d)(?=[-. ])/, '$1$2')
  if (/^\d{4}[-. ]/.test(text)) return text
  return text.replace(/^(\d\d)(\d)/, '$1/$2').replace(/^(\d\d?\/\d\d)(\d)/, '$1/$2')
}
