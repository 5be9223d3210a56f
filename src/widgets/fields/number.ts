import './fields.css'
import './number.css'
import { currencyFormatWithoutCurrSym } from '#core/formats/amounts'
import { NumberField } from '#framework/NumberField'
import { Spinner } from '#framework/Spinner'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'

class Numeric extends NumberField {
  /** For amounts of money: 1025000 reads 10,25,000 until someone types in it. The value is the same. */
  grouped = false

  protected override get resting(): string {
    return this.grouped && this.value ? currencyFormatWithoutCurrSym(this.value) : super.resting
  }
}
export const zv_number = widget('zv_number', Numeric)
export const zv_spinner = widget('zv_spinner', class extends Spinner {})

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

/** A number with a few decimal places. What was typed too many goes, as does all but digits and points. */
class NumberWithDecimal extends TextField {
  override inputType: TextField['inputType'] = 'tel'
  allowDecimalVal = true
  /** The most decimal places. */
  decimalValLength = 2

  protected override filter(typed: string): string {
    const text = typed.replace(/[^\d.]/g, '')
    const isTooLong = this.maxLength > 0 && text.length > this.maxLength
    const [whole, places] = text.split('.')
    if (places === undefined) return isTooLong ? text.slice(0, -1) : text
    if (!this.allowDecimalVal) return whole
    if (!whole) return ''
    if (!places) return text
    if (isTooLong) return text.slice(0, -1)
    return places.length > this.decimalValLength ? `${whole}.${places.slice(0, -1)}` : text
  }
}
export const zv_numberWithDecimal = widget('zv_numberWithDecimal', NumberWithDecimal)
