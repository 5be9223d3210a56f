/*
 * Makes a password input with a button that switches between hidden and readable text. `inputType`
 * is the only state: each drawing derives the caption from it, and a click changes it and draws
 * again.
 */
import { locale } from '#core/texts/locale'
import { type Content, html } from '#framework/markup'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'
import './fields.css'
import './password.css'

const text = locale.getConfigs({
  IN_En: { SHOW: 'Show', HIDE: 'Hide' },
  IN_Hi: { SHOW: 'दिखाएं', HIDE: 'छिपाएं' },
})

/** A password. Its button shows it, as a thumb often types something else. */
class Password extends TextField {
  override inputType: TextField['inputType'] = 'password'
  override autocomplete = 'current-password'
  override isWhole = true

  protected override input(): Content {
    const hidden = this.inputType === 'password'
    const toggle = () => {
      // `hidden` is fixed when the button is drawn, so the redraw has to give the button a new
      // `toggle`.
      this.inputType = hidden ? 'text' : 'password'
      this.draw()
    }
    return html`<span class="withbutton">
      ${super.input()}
      <button type="button" aria-controls=${this.inputId} @click=${toggle}>${hidden ? text.SHOW : text.HIDE}</button>
    </span>`
  }
}

export const zv_password = widget('zv_password', Password)
