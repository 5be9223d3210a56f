/*
 * Lets an agent set a password with a one-time password, or shows only a message in place of the
 * form. Submitting checks the input on the page first, then sends it along with the two references
 * that the session holds from earlier. The result code decides what follows: on to the sign-in,
 * another round with an emptied form, or a message that explains the refusal. Faults found on the
 * page and answers of the service have separate ways to the user.
 */
import './Login.css'
import { validateForm } from '#core/forms/validateForm'
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { html, markup } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { session } from '#platform/session'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_resendotpbutton } from '#widgets/content/ResendOTPButton'
import { zv_password } from '#widgets/fields/password'
import { zv_textnumber } from '#widgets/fields/text'
import { Container, zv_container, zv_form } from '#widgets/layout/containers'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { LoginLocale } from './LoginLocale'
import * as model from './models'
import { onResendOTP, tell } from './otpSteps'
import { networkError, type Result, reasonOf, resultOf } from './signIn'

const text = locale.getConfigs(LoginLocale)

/** The page on which an agent sets the first password, opened from the link of an e-mail. */
export class OtpAndPassword extends Container {
  override itemId = 'otpandpassword'

  lblOTPMesg = zv_label({ cls: 'C_success', hidden: true, announced: true })
  /**
   * Holds what the page itself objects to, such as two passwords that differ; it is written
   * through refuse().
   */
  forgotPwdSubmitfailerror = zv_label({ cls: 'smallRedText', hidden: true, announced: true })
  otppassword = zv_textnumber({
    name: 'otppassword',
    label: text.ENTER_OTP,
    required: true,
    inputType: 'tel',
    autocomplete: 'one-time-code',
  })
  newpassword = zv_password({
    name: 'newpassword',
    label: text.ID_Login_Label_PWD,
    required: true,
    autocomplete: 'new-password',
  })
  confirmpassword = zv_password({
    name: 'confirmpassword',
    // The first of the two has no Hindi form.
    label: text.ID_Registration_AccessInfo_CPWD_EmptyText || text.ID_Register_ConfirmPwd_Label,
    required: true,
    autocomplete: 'new-password',
  })
  /**
   * Both message labels sit inside the form, so hiding the form hides them as well.
   */
  otpForm = zv_form({
    items: [
      this.lblOTPMesg,
      this.forgotPwdSubmitfailerror,
      this.otppassword,
      zv_resendotpbutton({ btnLabel: text.ID_ResetPWD_Label_resend_Otp, viewName: 'otpandpassword' }),
      this.newpassword,
      this.confirmpassword,
      zv_button({
        text: text.ID_Register_Label_Proceed_Button,
        submit: true,
        handler: () => this.onSubmitOTPPassword(),
        cls: 'main',
      }),
      zv_label({
        cls: 'center',
        text: html`${text.ID_Register_Label_Already_Account} <a href="#Login">${text.ID_Login_Button_Signin}</a>`,
      }),
    ],
  })
  errorMessage = zv_label({ cls: 'SmallBlackText', announced: true })
  /**
   * Stands outside the form, because it has to be visible just when the form is hidden.
   */
  errorMsg = zv_container({ hidden: true, items: [this.errorMessage] })

  override items = [
    moderngenericheader({ title: text.ID_Register_classic_Header_Otp }),
    zv_container({
      cls: 'region',
      items: [
        this.otpForm,
        this.errorMsg,
        zv_label({
          cls: 'information',
          text: html`<b>${text.OTP_INFORMATION_TITLE}</b><p>${text.OTP_INFORMATION}</p>`,
        }),
      ],
    }),
  ]

  /** Shows only what became of the link that opened the page. */
  showLinkResult(message: string): void {
    this.otpForm.hidden = true
    this.errorMsg.hidden = false
    this.errorMessage.set({ text: message })
  }

  /**
   * Inside the method the bare name means the imported function, so this doesn't call itself.
   */
  onResendOTP(): void {
    onResendOTP(this)
  }

  async onSubmitOTPPassword(): Promise<void> {
    tell(this, '')
    // An empty message hides the label, so a refusal from the last attempt is gone before the
    // checks run again.
    this.refuse('')
    if (!validateForm(this.otpForm, model.ResetPasswordOTP())) return
    const { value } = this.newpassword
    // The format is tested before the comparison, so a badly formed password is reported as such
    // even if the confirmation differs too.
    if (!locale.getConfigs(constants).Common.Qev_Regex_Input_PWD.test(value))
      return this.refuse(text.ID_Register_Error_Pwd_Format)
    if (this.confirmpassword.value !== value) return this.refuse(text.ID_Register_PWD_mismatch)

    const password = await Qevsecureutil.hideSecret(value)
    if (!password) return tell(this, networkError)
    const { ok, body } = await request<{ resultInfoList: Result[]; idamId: string }>(
      this,
      configUrl.branchManager.AGENT_OTP_PASSWORD,
      {
        body: {
          idamId: session.get('agentIdamId'),
          mobileOtp: this.otppassword.value,
          mobileOtpRef: session.get('agentOtpRef'),
          password,
          confirmpassword: Qevsecureutil.makeDatahide(value),
        },
      },
    )
    const result = resultOf(body)
    // A successful HTTP reply without a result entry says nothing about the password, so it is
    // treated like a failed call.
    if (!ok || !result) return tell(this, networkError)
    // Made a string so that a numeric 4272 also matches the comparison below.
    const code = String(result.resultCode)
    if (code === 'BM00015') {
      tell(this, result.resultDesc, 'C_success')
      router.redirectTo('Login')
    } else if (code === 'BM00016') {
      // The page stays open for another try, and what was typed is cleared for it.
      this.otpForm.reset()
      // The next submit reads the id from the session again, so a new one has to be stored here.
      // If the reply brings none, the old one stays in use.
      if (body.idamId) session.set('agentIdamId', body.idamId)
      tell(this, result.resultDesc, 'C_success')
    } else tell(this, code === '4272' ? text.ID_ROLEDISABLED_LOGIN : reasonOf(result))
  }

  /**
   * One argument governs both text and visibility: '' hides the label, anything else shows it. The
   * message is read as markup; the callers pass the page's own texts, while the service's
   * descriptions go through tell().
   */
  private refuse(message: string): void {
    this.forgotPwdSubmitfailerror.set({ text: markup(message), hidden: !message })
  }
}

export const otpandpassword = widget('otpandpassword', OtpAndPassword)
