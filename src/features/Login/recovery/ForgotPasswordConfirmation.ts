/*
 * Checks a one-time password together with a new password, and shows a success message in place of
 * the form once the service has accepted both. The record in `otpData` supplies the user and the
 * reference for this; without it, both handlers redirect and call no service. A successful resend
 * overwrites that record, so the next submit carries the newest reference, and a successful reset
 * removes it.
 */
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { requestOnce } from '#core/services/requestOnce'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { markup } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { Container } from '#widgets/layout/containers'
import { otppasswordpanel } from '../otp/OtpPasswordPanel'
import { passwordRefusals } from '../otp/passwordRefusals'
import { backToLogin } from '../shared/backToLogin'
import { messageview } from '../shared/MessageView'
import type { Result } from '../shared/results'
import type { Refusals } from '../shared/ServiceForm'
import { type OtpSent, otpData } from './otpData'
import { recoveryLocale } from './recoveryLocale'

const text = locale.getConfigs(recoveryLocale)

const contactDetails = { text: text.ID_ResetPWD_contact_details_not_exist }
const contacts: Refusals = { 30528: contactDetails, 30529: contactDetails }
/**
 * A code that stands in both tables gets its text from `contacts`, which is spread last.
 */
const refusals: Refusals = { ...passwordRefusals, ...contacts }
const resendFailed = { text: text.ID_RESEND_OTP }

/** The second step of a forgotten password: the one-time password that was sent, and a new password. */
export class ForgotPasswordConfirmation extends Container {
  form = otppasswordpanel({ onSubmit: () => this.onForgotPasswordSubmit() })

  override items = [this.form, backToLogin()]

  override connectedCallback(): void {
    super.connectedCallback()
    // The text was put into `kept` by the form before, so it can be shown again when this page is
    // loaded anew.
    this.form.tell(markup(kept.get('otpSentMsg')), 'C_success')
  }

  async onForgotPasswordSubmit(): Promise<void> {
    const sent = otpData.get()
    if (!sent) return router.redirectTo('BackToMLogin')
    const reply = await requestOnce<{ status: number | string; resultInfoList: Result[] }>(
      this,
      configUrl.pelvo.FORGOTAPSSWORD_VALIDATE_OTP_URL,
      {
        mask: true,
        body: {
          userId: sent.userId,
          idamId: sent.idamId,
          otp: this.form.otppassword.value,
          newPassword: this.form.newpassword.value,
          otpReference: sent.otpRef,
          isMobileRequired: 'true',
        },
      },
    )
    // A reply can be fine as HTTP and still refuse in its body. The status there may be a number
    // or text: '400' becomes 400, and a missing one becomes NaN, so both count as refusals.
    if (!reply.ok || Number(reply.body.status) !== 200) return this.form.refuse(refusals, reply)
    // Only a finished reset gives up the record. After a refusal it stays, and the user can try
    // again or have another password sent.
    otpData.remove()
    this.removeAll()
    this.add(messageview({ text: text.ID_FORGOTPWD_PWD_RESET_SUCESS_MESSAGE }))
  }

  async onResendOTP(): Promise<void> {
    this.form.tell('')
    const sent = otpData.get()
    if (!sent) return router.redirectTo('BackToMLogin')
    const { userId, dob } = sent
    const reply = await request<OtpSent & { message: string }>(
      this,
      configUrl.pelvo.FORGOTAPSSWORD_CONFIRM_URL,
      {
        mask: true,
        body: { userId, dob, transactionName: 'Forgot_Password', isMobileRequired: true, captcha: '' },
      },
    )
    // `keep` runs only for a 200, and writes nothing when the reply has no reference. A failed
    // resend therefore leaves the earlier reference in place.
    if (reply.status !== 200 || !otpData.keep(reply.body, dob)) {
      // Without a record, it may not be the service that refuses.
      const isRefused = reply.status === 400 && Object.keys(reply.body).length
      const failed = isRefused ? resendFailed : undefined
      // The codes speak only for a service that says nothing itself.
      return this.form.refuse({ ...(!reply.body.message && contacts), other: resendFailed, failed }, reply)
    }
    this.form.reset()
    this.form.tell(text.ID_Register_Otp_resent_msg, 'C_success')
    this.form.otppassword.focus()
  }
}

export const forgotPasswordConfirmation = widget('forgotPasswordConfirmation', ForgotPasswordConfirmation)
