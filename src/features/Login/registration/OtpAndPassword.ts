/*
 * Takes a one-time password and a new password from an agent and sends them together. The kept
 * entries agentOtpRef and agentIdamId tell the service which one-time password is meant, and
 * agentLink holds a copy of them for a later visit. Sending a new one-time password, or a refusal
 * with BM00016, refreshes that copy; success removes all three entries and goes to the sign-in.
 * When the link itself has to be reported on, a message takes the place of the form.
 */
import { kept } from '#core/session/kept'
import '../Login.css'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { requestOnce } from '#core/services/requestOnce'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { alert } from '#framework/MessageBox'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { Container, zv_container } from '#widgets/layout/containers'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { otppasswordpanel } from '../otp/OtpPasswordPanel'
import { otpLocale } from '../otp/otpLocale'
import { onResendOTP, tell } from '../otp/otpSteps'
import { networkError, type Result, reasonOf, resultOf, resultText } from '../shared/results'

const text = locale.getConfigs(otpLocale)

/** The page on which an agent sets the first password, opened from the link of an e-mail. */
export class OtpAndPassword extends Container {
  override itemId = 'otpandpassword'

  otpForm = otppasswordpanel({
    passwordLabel: text.ID_Login_Label_PWD,
    // The first of the two has no Hindi form.
    confirmLabel: text.ID_Registration_AccessInfo_CPWD_EmptyText || text.ID_Register_ConfirmPwd_Label,
    submitText: text.ID_Register_Label_Proceed_Button,
    onSubmit: () => this.onSubmitOTPPassword(),
  })
  /**
   * This is the form's own label, not a copy, so it must be declared after otpForm.
   */
  lblOTPMesg = this.otpForm.answer
  errorMsg = zv_label({ cls: 'SmallBlackText', hidden: true, announced: true })

  override items = [
    moderngenericheader({ title: text.ID_Register_classic_Header_Otp }),
    zv_container({
      cls: 'region',
      items: [
        this.otpForm,
        this.errorMsg,
        zv_label({
          cls: 'center',
          text: html`${text.ID_Register_Label_Already_Account} <a href="#Login">${text.ID_Login_Button_Signin}</a>`,
        }),
        zv_label({
          cls: 'information',
          text: html`<b>${text.OTP_INFORMATION_TITLE}</b><p>${text.OTP_INFORMATION}</p>`,
        }),
      ],
    }),
  ]

  /** Shows only what became of the link that opened the page. */
  showLinkResult(message: string): void {
    // The message label stands beside the form, not in it, so it stays visible when the form is
    // hidden.
    this.otpForm.hidden = true
    this.errorMsg.set({ text: message, hidden: false })
  }

  async onResendOTP(): Promise<void> {
    // Without "this." the name means the imported function, so the method doesn't call itself. The
    // copy is made only after it has finished, when new references may have been kept.
    await onResendOTP(this)
    this.keepLast()
  }

  /** Whoever leaves the page and comes back goes on with what the services sent last. */
  private keepLast(): void {
    const opened = kept.getRecord('agentLink')
    const last = { agentOtpRef: kept.get('agentOtpRef'), agentIdamId: kept.get('agentIdamId') }
    // The later spread wins: an old agentOtpRef of '1' gives way to a kept '2', and the other
    // entries of the link stay. Without a kept link nothing is written.
    if (opened) kept.setRecord('agentLink', { ...opened, ...last })
  }

  async onSubmitOTPPassword(): Promise<void> {
    // Read once, before the first wait, so that password and confirmpassword come from the same
    // entry even if the agent types on meanwhile.
    const { value } = this.otpForm.newpassword
    const password = await Qevsecureutil.hideSecret(this, value)
    // Without a hidden password nothing is sent.
    if (!password) return tell(this, networkError)
    const { ok, body } = await requestOnce<{ resultInfoList: Result[]; idamId: string }>(
      this,
      configUrl.branchManager.AGENT_OTP_PASSWORD,
      {
        mask: true,
        body: {
          idamId: kept.get('agentIdamId'),
          mobileOtp: this.otpForm.otppassword.value,
          mobileOtpRef: kept.get('agentOtpRef'),
          password,
          confirmpassword: Qevsecureutil.makeDatahide(value),
        },
      },
    )
    const result = resultOf(body)
    // A reply that carries no result is treated like a failed call.
    if (!ok || !result) return tell(this, networkError)
    // BM00015 ends the task, BM00016 leaves the page ready for another try, and other codes only
    // show a reason, with 4272 having a text of its own.
    const { resultCode: code } = result
    if (code === 'BM00015') {
      // All three go together, since agentLink would otherwise still hold the used references.
      kept.remove('agentLink', 'agentOtpRef', 'agentIdamId')
      // The agent hears it at the sign-in, which is next.
      alert(words.ALERT, resultText(code))
      router.redirectTo('Login')
    } else if (code === 'BM00016') {
      // The next try reads the id from the kept entry, so it must be stored before keepLast copies
      // it.
      if (body.idamId) kept.set('agentIdamId', body.idamId)
      this.keepLast()
      // When the form reports isTypedIn, the one-time password is left as it stands.
      if (!this.otpForm.isTypedIn) {
        this.otpForm.otppassword.reset()
        this.otpForm.otppassword.focus()
      }
      tell(this, resultText(code))
    } else tell(this, code === '4272' ? text.ID_ROLEDISABLED_LOGIN : reasonOf(result))
  }
}

export const otpandpassword = widget('otpandpassword', OtpAndPassword)
