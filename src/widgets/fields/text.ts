import './fields.css'
import { mobileNumber } from '#core/formats/mobileNumber'
import type { Settings } from '#framework/Component'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'

export const zv_text = widget('zv_text', class extends TextField {})

/** A text of a certain form. What code sets is held to it as well. */
class FormedText extends TextField {
  override set(settings: Settings<this>): this {
    const { value } = settings as Settings<TextField>
    return super.set(
      value === undefined ? settings : { ...settings, value: this.filter(String(value ?? '')) },
    )
  }
}

/** A mobile number: its ten digits, in whatever form they were typed, pasted or filled in by the phone. */
class Mobile extends FormedText {
  override inputType: TextField['inputType'] = 'tel'

  /** An input that stopped at ten characters would cut it. */
  protected override get limit(): number {
    return 0
  }

  protected override filter(text: string): string {
    return mobileNumber(text)
  }
}
export const zv_mobile = widget('zv_mobile', Mobile)

/** A code of digits, such as a one-time password. Its text ends before the first character that is no digit. */
class TextNumber extends FormedText {
  override isWhole = true

  /** Codes are sent in groups, "123 456": an input that stopped at six characters would cut off a digit. */
  protected override get limit(): number {
    return 0
  }

  protected override filter(text: string): string {
    const digits = /^\d*/.exec(text.replace(/\s/g, ''))?.[0] ?? ''
    return digits.slice(0, this.maxLength || undefined)
  }
}
export const zv_textnumber = widget('zv_textnumber', TextNumber)

class Email extends TextField {
  override inputType: TextField['inputType'] = 'email'
  override autocomplete = 'email'
}
export const zv_email = widget('zv_email', Email)

/** Shows what is typed in capitals. The value keeps the letters as they were typed. */
export const zv_textupper = widget('zv_textupper', class extends TextField {})

class Search extends TextField {
  override inputType: TextField['inputType'] = 'search'
}
export const zv_search = widget('zv_search', Search)
