import refresh from '@material-design-icons/svg/filled/refresh.svg?raw'
import './Captcha.css'
import { isSuccess, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_img, zv_label } from '#widgets/content/label'
import { zv_text } from '#widgets/fields/text'
import { Container, zv_container } from '#widgets/layout/containers'
import { recoveryLocale } from './recoveryLocale'

const text = locale.getConfigs(recoveryLocale)
const words = locale.getConfigs({
  IN_En: { picture: 'Letters and digits to type below', other: 'Another picture' },
  IN_Hi: { picture: 'नीचे लिखने के लिए अक्षर और अंक', other: 'दूसरा चित्र' },
})

/** A picture of a few characters, drawn by a service, and the field to type them into. */
export class Captcha extends Container {
  usercaptcha = zv_img({ alt: words.picture, hidden: true })
  failure = zv_label({ cls: 'failure', announced: true })
  captchaValue = zv_text({
    name: 'captchaValue',
    label: text.ID_RESETPWD_CAPTCHA_LABEL,
    required: true,
    maxLength: 6,
    isWhole: true,
  })

  override items = [
    zv_container({
      cls: 'picture',
      items: [
        this.usercaptcha,
        this.failure,
        zv_button({
          icon: refresh,
          tooltip: words.other,
          cls: 'second',
          handler: () => this.generateCaptcha(),
        }),
      ],
    }),
    this.captchaValue,
  ]

  /** Stands for the picture in sight. */
  private captchaStr = ''

  override connectedCallback(): void {
    super.connectedCallback()
    this.generateCaptcha()
  }

  /** Shows another picture. Where none can be had, the old one stays. */
  async generateCaptcha(): Promise<void> {
    const { ok, body } = await request<{ outputStream: string; captchaStr: string }>(
      this,
      configUrl.pelvo.QEV_GENERATE_CAPTCHA_IMAGE_URL,
      { body: {}, reads: true },
    )
    const isThere = ok && !!body.outputStream
    this.failure.set({ text: isThere ? '' : text.ID_LOGIN_GENERIC_TEXT })
    if (!isThere) return
    this.captchaStr = body.captchaStr ?? ''
    this.usercaptcha.set({ src: `data:image/png;base64,${body.outputStream}`, hidden: false })
  }

  /** Asks the service whether the answer is right, and marks a wrong one. */
  async validateCaptcha(): Promise<boolean> {
    const { status } = await request(this, configUrl.pelvo.QEV_VALIDATE_CAPTCHA_URL, {
      mask: true,
      body: { captchaStr: this.captchaStr, captchaValue: this.captchaValue.value },
    })
    if (isSuccess(status)) return true
    // Without a picture there was nothing to answer.
    const isWrong = status && this.captchaStr
    this.captchaValue.set({
      message: isWrong ? text.ID_RESETPWD_INVALID_CAPTCHA : text.ID_LOGIN_GENERIC_TEXT,
    })
    this.generateCaptcha()
    return false
  }

  override focus(): void {
    this.captchaValue.focus()
  }
}

export const captcha = widget('captcha', Captcha)
