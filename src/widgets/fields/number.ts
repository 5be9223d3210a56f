import './fields.css'
import { currencyFormatWithoutCurrSym } from '#core/formats/amounts'
import { NumberField } from '#framework/NumberField'
import { widget } from '#framework/widget'

class Numeric extends NumberField {
  /** For amounts of money: 1025000 reads 10,25,000 until someone types in it. The value is the same. */
  grouped = false

  protected override get resting(): string {
    return this.grouped && this.value ? currencyFormatWithoutCurrSym(this.value) : super.resting
  }
}
export const zv_number = widget('zv_number', Numeric)

/** A mobile number of ten digits, whatever its longest length is. */
export const zv_mobile = widget(
  'zv_mobile',
  class extends NumberField {
    override keypad = 'numeric' as const
    protected override cut(text: string): string {
      return super.cut(text, 10)
    }
  },
)
