/*
 * Shows a one-time password field, a pair of new password fields, or both, and hands control to
 * its owner once the input holds up. The owner sets `asks`, the labels and `onSubmit`; `draw`
 * carries them into the fields, and `submit` cleans, validates and then calls back. No service is
 * called from here: the owner reads the typed values and sends them.
 */
import './OtpPasswordPanel.css'
import { validateForm } from '#core/forms/validateForm'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { html, markup } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_resendotpbutton } from '#widgets/content/ResendOTPButton'
import { zv_password } from '#widgets/fields/password'
import { zv_textnumber } from '#widgets/fields/text'
import { zv_container } from '#widgets/layout/containers'
import { ResetPasswordOTP } from '../recovery/models'
import { recoveryLocale } from '../recovery/recoveryLocale'
import { ServiceForm } from '../shared/ServiceForm'

const text = locale.getConfigs(recoveryLocale)
const { Common, Global } = locale.getConfigs(constants)

const guidelines = [
  text.ID_GUIDELINES_PWD_TEXT1,
  text.ID_GUIDELINES_PWD_TEXT2,
  text.ID_GUIDELINES_PWD_TEXT3,
  text.ID_GUIDELINES_PWD_TEXT4,
  text.ID_GUIDELINES_PWD_TEXT5,
]

/**
 * Takes the one-time password that was sent, or a new password, or both. Calls `onResendOTP` of the screen that
 * holds it when another one-time password is wanted.
 */
export class OtpPasswordPanel extends ServiceForm {
  /**
   * Decides both what `draw` hides and whether `submit` checks the passwords, so a further value
   * needs handling in both places.
   */
  asks: 'otp' | 'password' | 'both' = 'both'
  passwordLabel = text.ID_FORGOTPWD_ENTERPWD_LABEL
  confirmLabel = text.ID_FORGOTPWD_CONFIRMPWD_LABEL
  submitText = text.ID_ResetPwd_Button_Submit_Text
  /** Goes on with what was typed, once nothing is wrong with it. */
  onSubmit?: () => void

  otppassword = zv_textnumber({
    name: 'otppassword',
    label: text.ID_ResetPWD_Label_Otp,
    required: true,
    maxLength: 6,
    inputType: 'tel',
    autocomplete: 'one-time-code',
  })
  /**
   * Has no label until `draw` gives it one, as the owner may word it differently.
   */
  newpassword = zv_password({ name: 'newpassword', required: true, autocomplete: 'new-password' })
  confirmpassword = zv_password({ name: 'confirmpassword', required: true, autocomplete: 'new-password' })
  submitButton = zv_button({ submit: true, cls: 'main', handler: () => this.submit() })

  /**
   * Class fields are set from top to bottom, so the parts must stand below the fields they
   * contain, and `items` below the parts.
   */
  otpPart = zv_container({
    items: [this.otppassword, zv_resendotpbutton({ btnLabel: text.ID_ResetPWD_Label_resend_Otp })],
  })
  passwordPart = zv_container({
    cls: 'passwords',
    items: [
      zv_label({
        cls: 'guidelines',
        text: html`<h2>${Global.ID_PWD_REQUIREMENTS_LABEL}</h2>
          <ul>${guidelines.map(line => html`<li>${line}</li>`)}</ul>`,
      }),
      this.newpassword,
      this.confirmpassword,
    ],
  })

  override items = [this.otpPart, this.passwordPart, this.submitButton]

  override draw(): void {
    // Each part hides only when the other alone is asked for; with 'both' neither comparison holds
    // and both stay in sight.
    this.otpPart.hidden = this.asks === 'password'
    this.passwordPart.hidden = this.asks === 'otp'
    this.newpassword.set({ label: this.passwordLabel })
    this.confirmpassword.set({ label: this.confirmLabel })
    this.submitButton.set({ text: this.submitText })
  }

  private submit(): void {
    // An error goes. The note that says where the password was sent stays.
    if (this.answer.matches('.C_error')) this.tell('')
    // Keyboards add a blank, which nobody sees here and no password may have.
    for (const field of [this.newpassword, this.confirmpassword]) field.set({ value: field.value.trim() })
    // With 'otp' the password check is skipped, since the hidden, empty field would be judged by
    // the format rule. The trimming above comes first, so "Ab1!xy " and "Ab1!xy" count as equal.
    if (validateForm(this, ResetPasswordOTP()) && (this.asks === 'otp' || this.checkPassword()))
      this.onSubmit?.()
  }

  /**
   * Marks one fault at a time, format before equality: a malformed password typed twice alike is
   * still refused for its format.
   */
  private checkPassword(): boolean {
    const { value } = this.newpassword
    if (!Common.Qev_Regex_Input_PWD.test(value))
      return this.mark(this.newpassword, text.ID_Register_Error_Pwd_Format)
    if (this.confirmpassword.value !== value)
      return this.mark(this.confirmpassword, text.ID_Register_PWD_mismatch)
    return true
  }

  /**
   * Returns the literal `false`, so that a check can mark a field and fail in one statement.
   */
  private mark(field: typeof this.newpassword, message: string): false {
    // These texts may contain tags, and the message is to be plain, so only the text content is
    // kept.
    field.set({ message: markup(message).textContent ?? '' })
    field.focus()
    return false
  }
}

export const otppasswordpanel = widget('otppasswordpanel', OtpPasswordPanel)
