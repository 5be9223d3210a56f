import { reverseFormatDate } from '#core/formats/dates'
import { validateForm } from '#core/forms/validateForm'
import { covered } from '#core/pages/mask'
import { startAt } from '#core/pages/pages'
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { beginSession, type Person } from '#core/session/beginSession'
import { kept } from '#core/session/kept'
import { mpinData } from '#core/session/mpinData'
import { startPages } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { alert } from '#framework/MessageBox'
import { html } from '#framework/markup'
import { packages } from '#framework/packages'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_resendotpbutton } from '#widgets/content/ResendOTPButton'
import { zv_textnumber } from '#widgets/fields/text'
import { Container, zv_form } from '#widgets/layout/containers'
import { networkError, type Result, reasonOf, resultOf, resultText } from '../shared/results'
import * as model from './models'
import { otpLocale } from './otpLocale'
import { onResendOTP, tell } from './otpSteps'

const text = locale.getConfigs(otpLocale)

/** The second step of an agent's sign-in: the one-time password that came by e-mail. */
export class Otp extends Container {
  override itemId = 'otp'
  /** Who is in once it is right, whatever else the user turns to meanwhile. */
  person!: Person

  lblOTPMesg = zv_label({ cls: 'C_success', hidden: true, announced: true })
  otp = zv_textnumber({
    name: 'otppassword',
    label: text.ENTER_OTP,
    required: true,
    inputType: 'tel',
    autocomplete: 'one-time-code',
  })
  otpForm = zv_form({
    items: [
      this.otp,
      zv_resendotpbutton({ btnLabel: text.ID_ResetPWD_Label_resend_Otp, viewName: 'otp' }),
      zv_button({ text: text.SUBMIT, submit: true, handler: () => this.onSubmitOTP(), cls: 'main' }),
    ],
  })

  override items = [
    this.lblOTPMesg,
    this.otpForm,
    zv_label({
      cls: 'information',
      text: html`<b>${text.OTP_INFORMATION_TITLE}</b>
        <p class="warning">${text.OTP_INFORMATION_2}</p>
        <p>${text.OTP_INFORMATION}</p>`,
    }),
  ]

  override connectedCallback(): void {
    super.connectedCallback()
    // Fetches the home page while the agent looks for the password in the mail. A failure is told when it is opened.
    packages.load('AgentLanding').catch(() => {})
  }

  onResendOTP(): void {
    onResendOTP(this)
  }

  async onSubmitOTP(): Promise<void> {
    tell(this, '')
    if (!validateForm(this.otpForm, model.Otp())) return tell(this, text.OTP_MISSING)
    const { ok, status, body } = await request<{
      resultInfoList: Result[]
      accesstoken: string
      lastAccessTime: string
    }>(this, configUrl.agent.AGENT_SIGN_IN_OTP_VALIDATION, {
      mask: true,
      body: {
        idamId: kept.get('agentIdamId'),
        otp: this.otp.value,
        otpReference: kept.get('agentOtpRef'),
      },
    })
    const result = resultOf(body)
    if (!ok && status !== 200) {
      // It may have been the one successful attempt: the services would refuse the same password now.
      tell(this, text.OTP_MAY_BE_USED)
      return void alert(words.ALERT, networkError)
    }
    if (result?.resultCode === 'BM00019' && body.accesstoken)
      return this.enter(body.accesstoken, reverseFormatDate(body.lastAccessTime, 'year'))
    tell(this, result?.resultCode === 'BM00016' ? resultText('BM00016') : reasonOf(result))
    this.otp.focus()
  }

  /** The agent is in, and goes on with what was left, or begins at home. */
  private async enter(accesstoken: string, lastAccessTime: string): Promise<void> {
    const forgotten = kept.get('ForgotMPIN') === 'true' && !(await this.isOthersMpin())
    const left = beginSession(accesstoken, {
      ...this.person,
      lastAccessTime,
      ForgotMPIN: forgotten,
      getForgotMPIN: forgotten,
    })
    // The route `AgentLanding` first asks for a new MPIN. Where work waits, home has a button for it.
    const start = left ?? (forgotten ? 'AgentLanding' : startPages.agents)
    // Agents can sign in at the customers' portal too, and go on in their own.
    startAt(start, 'Varnel')
  }

  /** Whether the MPIN that has been forgotten is another agent's. */
  private async isOthersMpin(): Promise<boolean> {
    const record = await covered(this, mpinData.read(this))
    return !!record && !mpinData.isOwn(record, this.person.userId)
  }
}

export const otp = widget('otp', Otp)
