import { type Reply, request } from '#core/services/call'
import { requestOnce } from '#core/services/requestOnce'
import { locale } from '#core/texts/locale'
import { Container } from '#widgets/layout/containers'
import { otppasswordpanel } from '../otp/OtpPasswordPanel'
import { passwordRefusals } from '../otp/passwordRefusals'
import { backToLogin } from '../shared/backToLogin'
import { openedLinks } from './openedLinks'
import { registrationLocale } from './registrationLocale'

const text = locale.getConfigs(registrationLocale)

/** The services' answer when they have sent another one-time password. */
interface Resent {
  emailOTPReference: string
  userId: string
}

const resendFailed = { text: text.ID_RESEND_OTP }

/** Where a mailed link leads: to a one-time password, a first password, or both. */
export abstract class VerificationView extends Container {
  /** The reference of that link; empty where the page led here by itself. */
  link = ''
  /** Whose account it is. */
  userId = ''
  /** Stands for the one-time password that was sent last. */
  OTPRef?: string

  form = otppasswordpanel({ onSubmit: () => this.onClickSubmit() })
  override items = [this.form, backToLogin()]

  protected abstract readonly resendAddress: string
  protected abstract resendRequest(): object
  protected abstract readonly submitAddress: string
  protected abstract submitRequest(): object
  /** Shows what has been reached. */
  protected abstract finish(): void

  async onResendOTP(): Promise<void> {
    this.form.tell('')
    const reply = await request<Resent>(this, this.resendAddress, { mask: true, body: this.resendRequest() })
    const { emailOTPReference, userId } = reply.body
    if (reply.status !== 200 || !emailOTPReference) {
      const refused = [0, 400, 401].includes(reply.status)
      return this.form.refuse(refused ? { other: resendFailed, failed: resendFailed } : {}, reply)
    }
    this.OTPRef = emailOTPReference
    openedLinks.keep(this.link, { ...openedLinks.get(this.link), emailOTPReference })
    this.userId = userId || this.userId
    this.form.otppassword.reset()
    this.form.tell(text.ID_Register_Otp_resent_mobile_msg, 'C_success')
  }

  async onClickSubmit(): Promise<void> {
    const reply = await requestOnce(this, this.submitAddress, { mask: true, body: this.submitRequest() })
    if (!isDone(reply)) return this.form.refuse(passwordRefusals, reply)
    this.finish()
  }
}

/** The services say nothing more of a success, or that their own status is 200, too. */
const isDone = ({ ok, status, body, text: answer }: Reply<{ status?: unknown }>): boolean =>
  status === 200 && (!answer || (ok && Number(body.status ?? 200) === 200))
