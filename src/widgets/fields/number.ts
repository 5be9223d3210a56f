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
