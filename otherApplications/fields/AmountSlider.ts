import { formatNumber } from '#core/formats/amounts'
import { widget } from '#framework/widget'
import { Button, zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_checkbox } from '#widgets/fields/choice'
import { zv_number } from '#widgets/fields/number'
import { zv_slider } from '#widgets/fields/slider'
import { Container, zv_container } from '#widgets/layout/containers'
import './AmountSlider.css'

/** An amount that is dragged between two bounds, or typed. Both forms always show the same amount. */
export class AmountSlider extends Container {
  minValue = 0
  maxValue = 0
  increment = 1
  minValueLabel = '10 Lakh'
  maxValueLabel = '5 Crores'
  sliderLabel = ''
  /** The name of the amount in a form. */
  name = ''
  /** Holds typed amounts to eleven digits when it isn't empty. */
  sliderType = ''
  /** A button that every change disables, so that the amount is saved anew: its name in the screen, and the screen's type. */
  savebuttonReference = ''
  mainViewXtype = ''

  #value?: number | null

  checkbox = zv_checkbox({ name: 'showHideCheckBox', onChange: () => this.draw() })
  number = zv_number({ cls: 'nolabel', onChange: value => this.change(value) })
  sliderDisplayLabel = zv_label({ cls: 'center' })
  slider = zv_slider({ cls: 'nolabel slidercomponent', onChange: value => this.change(value) })
  sliderminlabel = zv_label()
  slidermaxlabel = zv_label()
  block = zv_container({
    items: [
      this.sliderDisplayLabel,
      zv_container({
        cls: 'bounds',
        items: [
          zv_button({ text: '−', cls: 'round', handler: () => this.step(-this.increment) }),
          this.slider,
          zv_button({ text: '+', cls: 'round', handler: () => this.step(this.increment) }),
          this.sliderminlabel,
          this.slidermaxlabel,
        ],
      }),
    ],
  })
  override items = [this.checkbox, this.number, this.block]

  /** The amount, a whole number; null while nothing is typed. */
  get value(): number | null {
    return this.#value === undefined ? this.minValue : this.#value
  }

  set value(value: unknown) {
    this.#value = whole(value)
  }

  override draw(): void {
    const { value, minValue, maxValue, increment } = this
    const amount = value ?? 0
    // Only the typed form can show an amount outside the bounds.
    const isOutside = amount < minValue || amount > maxValue
    const isTyped = isOutside || this.checkbox.value
    this.checkbox.set({ label: this.sliderLabel, value: isTyped, disabled: isOutside })
    this.number.set({
      name: this.name,
      label: this.sliderLabel,
      // What the user types after a point doesn't count, but it stays: without the point, it would.
      value: whole(this.number.value) === value ? this.number.value : value,
      maxLength: this.sliderType ? 11 : 0,
      hidden: !isTyped,
    })
    this.block.hidden = isTyped
    this.slider.set({ label: this.sliderLabel, value: amount, minValue, maxValue, increment })
    this.sliderDisplayLabel.set({ text: formatNumber(amount) })
    this.sliderminlabel.set({ text: this.minValueLabel })
    this.slidermaxlabel.set({ text: this.maxValueLabel })
  }

  private step(by: number): void {
    const amount = Math.min(this.maxValue, Math.max(this.minValue, (this.value ?? 0) + by))
    if (amount !== this.value) this.change(amount)
  }

  private change(value: number | null): void {
    this.value = value
    this.draw()
    const screen = this.mainViewXtype && this.closest(`.${this.mainViewXtype}`)
    const button: unknown = Reflect.get(screen || {}, this.savebuttonReference)
    if (button instanceof Button) button.set({ disabled: true })
  }
}

function whole(value: unknown): number | null {
  const number = Number.parseInt(String(value), 10)
  return Number.isNaN(number) ? null : number
}

export const zv_amountslider = widget('zv_amountslider', AmountSlider)
