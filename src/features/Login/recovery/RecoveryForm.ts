import { keepTyped } from '#core/forms/keepTyped'
import type { Model } from '#core/forms/rules'
import { validateForm } from '#core/forms/validateForm'
import { type Reply, request } from '#core/services/call'
import { locale } from '#core/texts/locale'
import { isPhoneApp } from '#platform/phone'
import { zv_button } from '#widgets/content/button'
import { type Refusals, refusalCode, ServiceForm } from '../shared/ServiceForm'
import { captcha } from './Captcha'
import { type Question, reconfirm } from './reconfirm'
import { recoveryLocale } from './recoveryLocale'

const text = locale.getConfigs(recoveryLocale)

/** The code for customers of the insurer's earlier portal whose contact data nobody has confirmed yet. */
const migrated = '30528'

interface Refused {
  errorCode: string
  message: string
}

/** A form that asks a service for help with a forgotten password or user id. */
export abstract class RecoveryForm extends ServiceForm {
  protected abstract readonly address: string
  protected abstract readonly refusals: Refusals
  /** How a customer of the earlier portal is asked whether the contact data on record are right. */
  protected readonly question?: Question

  captcha = captcha()
  submitButton = zv_button({
    text: text.ID_ResetPwd_Button_Submit_Text,
    submit: true,
    cls: 'main',
    handler: () => void this.onSubmit(),
  })

  private typed?: ReturnType<typeof keepTyped>

  override connectedCallback(): void {
    super.connectedCallback()
    // The answer to a picture that has gone is of no use.
    this.typed = keepTyped(this, [this.captcha.captchaValue.name])
  }

  protected abstract model(): Model
  protected abstract request(): { dob: string | null; userId?: string }
  /** Goes on with the service's answer. False when that is of no use. */
  protected abstract goOn(reply: object): boolean

  async onSubmit(): Promise<void> {
    this.tell('')
    if (!validateForm(this, this.model())) return
    // The phone app shows the picture, but nobody checks the answer there.
    if (!isPhoneApp() && !(await this.captcha.validateCaptcha())) {
      if (!this.isTypedIn) this.captcha.focus()
      return
    }
    const reply = await this.send()
    if (this.finish(reply)) return
    if (!isPhoneApp()) this.captcha.generateCaptcha()
    if (this.question && refusalCode(reply) === migrated) this.askMigrated(this.question, reply)
    else this.refuse(this.refusals, reply)
  }

  private send(more?: object, headers?: Record<string, string>): Promise<Reply<Refused>> {
    return request(this, this.address, { mask: true, headers, body: { ...this.request(), ...more } })
  }

  /** Goes on with a reply that is of use, and forgets what was typed. */
  private finish({ status, body }: Reply<object>): boolean {
    if (status !== 200 || !this.goOn(body)) return false
    this.typed?.forget()
    return true
  }

  private async askMigrated(question: Question, { body }: Reply<{ message: string }>): Promise<void> {
    const { dob, userId = body.message } = this.request()
    const failure = await reconfirm(this, question, { userId, dob })
    if (failure) this.showRefusals([{ text: failure }])
    else {
      const { transactionName, headers } = question
      const reply = await this.send({ transactionName, isMobileRequired: true, captcha: undefined }, headers)
      if (this.finish(reply)) return
      // The details have been found by now: who gets no reason here has lost the connection.
      this.refuse({ ...this.refusals, failed: { text: text.ID_LOGIN_GENERIC_TEXT } }, reply)
    }
    // Whatever the reason, a new attempt begins with who it is for.
    if (!this.isTypedIn) this.fields[0].focus()
  }
}
