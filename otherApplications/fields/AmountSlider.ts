import { formatNumber } from '#core/formats/amounts'
import type { Component, Settings, TwoWay } from '#framework/Component'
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
  minValue: number | string = 0
  maxValue: number | string = 0
  increment: number | string = 1
  minValueLabel = '10 Lakh'
  maxValueLabel = '5 Crores'
  sliderLabel = ''
  /** The name of the amount in a form. `bind: { value: memberOf(record, 'sum') }` keeps it in the screen's state, too. */
  name = ''
  /** Style classes of the amount and its bounds, and of the text beside the box. */
  labelCls = ''
  sliderlabelCls = ''
  /** The id of the box that opens the typed form. */
  checkboxReference = ''
  /** Holds typed amounts to eleven digits when it isn't empty. */
  sliderType = ''
  /** A button that every change disables, so that the amount is saved anew: its name in the screen, and the screen's type. */
  savebuttonReference = ''
  mainViewXtype = ''

  #value?: number | null
  #kept?: TwoWay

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
          zv_button({ text: '−', cls: 'round', handler: () => this.step(-1) }),
          this.slider,
          zv_button({ text: '+', cls: 'round', handler: () => this.step(1) }),
          this.sliderminlabel,
          this.slidermaxlabel,
        ],
      }),
    ],
  })
  override items = [this.checkbox, this.number, this.block]

  /** The amount, a whole number; null while nothing is typed. */
  get value(): number | null {
    return this.#value === undefined ? this.scale.minValue : this.#value
  }

  set value(value: unknown) {
    this.#value = whole(value)
  }

  getValue(): number | null {
    return this.value
  }

  setValue(value: unknown): void {
    this.value = value
    this.draw()
  }

  /** The bounds and the step between them. They may be given as texts. */
  private get scale() {
    const { minValue, maxValue, increment } = this
    return { minValue: Number(minValue), maxValue: Number(maxValue), increment: Number(increment) || 1 }
  }

  override set(settings: Settings<this>): this {
    const binding = (settings as Settings<Component>).bind?.value
    if (typeof binding === 'object') this.#kept = binding
    return super.set(settings)
  }

  override draw(): void {
    const { value, scale } = this
    const amount = value ?? 0
    // Only the typed form can show an amount outside the bounds.
    const isOutside = amount < scale.minValue || amount > scale.maxValue
    const isTyped = isOutside || this.checkbox.value
    this.checkbox.id = this.checkboxReference
    this.checkbox.set({
      label: this.sliderLabel,
      cls: this.sliderlabelCls,
      value: isTyped,
      disabled: isOutside,
    })
    this.number.set({
      name: this.name,
      label: this.sliderLabel,
      // What the user types after a point doesn't count, but it stays: without the point, it would.
      value: whole(this.number.value) === value ? this.number.value : value,
      maxLength: this.sliderType ? 11 : 0,
      hidden: !isTyped,
    })
    this.block.hidden = isTyped
    this.slider.set({ label: this.sliderLabel, value: amount, ...scale, spoken: formatNumber(amount).trim() })
    this.sliderDisplayLabel.set({ text: formatNumber(amount), cls: this.labelCls })
    this.sliderminlabel.set({ text: this.minValueLabel, cls: this.labelCls })
    this.slidermaxlabel.set({ text: this.maxValueLabel, cls: this.labelCls })
  }

  private step(direction: 1 | -1): void {
    const { minValue, maxValue, increment } = this.scale
    const amount = Math.min(maxValue, Math.max(minValue, (this.value ?? 0) + direction * increment))
    if (amount !== this.value) this.change(amount)
  }

  private change(value: number | null): void {
    this.setValue(value)
    this.#kept?.set(this.value)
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
