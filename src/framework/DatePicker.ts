import today from '@material-design-icons/svg/filled/calendar_today.svg?raw'
import { type Content, html, icon } from './markup'
import { TextField } from './TextField'

/** A date, day first: 20/04/2017. It can be typed, or chosen in the browser's own calendar. */
export class DatePicker extends TextField {
  override placeholder = 'dd/mm/yyyy'
  override maxLength = 10
  override keypad: TextField['keypad'] = 'numeric'
  /** The years that the calendar offers. */
  yearFrom = new Date().getFullYear() - 100
  yearTo = new Date().getFullYear()

  protected override input(): Content {
    // The calendar opens from the icon, over which the browser's date input lies unseen. Who types needs neither.
    return html`<div class="withpicker">
      ${super.input()}
      <span class="picker">
        ${icon(today)}
        <input
          type="date"
          tabindex="-1"
          aria-hidden="true"
          .value=${turned(this.value, '/', '-')}
          min="${this.yearFrom}-01-01"
          max="${this.yearTo}-12-31"
          ?disabled=${this.disabled || this.readOnly}
          @change=${(event: Event) => this.#pick((event.target as HTMLInputElement).value)}
        />
      </span>
    </div>`
  }

  #pick(date: string) {
    this.take(turned(date, '-', '/'))
    this.draw()
  }

  /** Puts the slashes where they belong while the digits are typed. */
  protected override filter(text: string): string {
    const digits = text
      .replace(/^(\d{4})\D(\d\d)\D(\d\d)$/, '$3$2$1')
      .replace(/^(\d)\D/, '0$1')
      .replace(/^(\d\d)\D?(\d)\D/, '$10$2')
      .replace(/\D/g, '')
    return digits
      .replace(/^(\d\d)(\d)/, '$1/$2')
      .replace(/^(\d\d\/\d\d)(\d)/, '$1/$2')
      .slice(0, 10)
  }
}

/** Turns a date from day first to year first, or back; empty for anything but a date. */
const turned = (date: string, from: string, to: string) =>
  /^(\d\d\D\d\d\D\d{4}|\d{4}\D\d\d\D\d\d)$/.test(date) ? date.split(from).reverse().join(to) : ''
