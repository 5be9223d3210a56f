/*
 * Registers the widgets of the first screens, each under the name by which it is also exported.
 * `widgetNamed` relies on that match when it looks a type up in this module. Most add nothing to
 * their framework class; the password and digit fields change how typing is treated.
 */
import './basics.css'
import { Button as PlainButton } from '#framework/Button'
import { Checkbox } from '#framework/Checkbox'
import type { Settings } from '#framework/Component'
import { Container as Box } from '#framework/Container'
import { Form } from '#framework/Form'
import { Img } from '#framework/Img'
import { Label } from '#framework/Label'
import { Select } from '#framework/Select'
import { TextField } from '#framework/TextField'
import { TitleBar as Bar } from '#framework/TitleBar'
import { widget } from '#framework/widget'

/** What most screens are built on. */
export class Container extends Box {}
export class TitleBar extends Bar {}
/**
 * Has a name, unlike the classes made in place below, because `ToggleButton` extends it.
 */
export class Button extends PlainButton {}

export const zv_container = widget('zv_container', Container)
export const zv_label = widget('zv_label', class extends Label {})
export const zv_button = widget('zv_button', Button)
export const zv_img = widget('zv_img', class extends Img {})
export const zv_titlebar = widget('zv_titlebar', TitleBar)
export const zv_form = widget('zv_form', class extends Form {})
export const zv_text = widget('zv_text', class extends TextField {})
export const zv_select = widget('zv_select', class extends Select {})
export const zv_checkbox = widget('zv_checkbox', class extends Checkbox {})

class Password extends TextField {
  override inputType: TextField['inputType'] = 'password'
  override autocomplete: AutoFill = 'current-password'
}
export const zv_password = widget('zv_password', Password)

/** A code of digits, such as a one-time password. Its text ends before the first character that is no digit. */
class TextNumber extends TextField {
  protected override filter(text: string): string {
    // "12a4" gives "12", and "a12" gives the empty text, since the match must start at the first
    // character.
    return /^\d*/.exec(text)?.[0] ?? ''
  }

  /** What code sets is held to the same. */
  override set(settings: Settings<this>): this {
    const { value } = settings as Settings<TextField>
    // Settings without a value pass unchanged. Otherwise `String(undefined)`, which starts with no
    // digit, would be filtered to the empty text and wipe what the field holds. A number is taken
    // by its text: 12.5 becomes "12".
    return super.set(value === undefined ? settings : { ...settings, value: this.filter(String(value)) })
  }
}
export const zv_textnumber = widget('zv_textnumber', TextNumber)
