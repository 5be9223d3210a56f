import './fields.css'
import { FieldSet } from '#framework/FieldSet'
import { NumberField } from '#framework/NumberField'
import { Radio } from '#framework/Radio'
import { TextArea } from '#framework/TextArea'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'

/** The fields of most forms, beyond those that every first screen needs. */

export const zv_fieldset = widget('zv_fieldset', class extends FieldSet {})
export const zv_radio = widget('zv_radio', class extends Radio {})
export const zv_number = widget('zv_number', class extends NumberField {})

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

class Email extends TextField {
  override inputType: TextField['inputType'] = 'email'
  override autocomplete: AutoFill = 'email'
}
export const zv_email = widget('zv_email', Email)

export const zv_textarea = widget('zv_textarea', class extends TextArea {})

/** Shows what is typed in capitals. The value keeps the letters as they were typed. */
export const zv_textupper = widget('zv_textupper', class extends TextField {})
export const zv_textareaupper = widget(
  'zv_textareaupper',
  class extends TextArea {
    override capitals = true
  },
)
