import { setCountDownTimer } from '#core/pages/setCountDownTimer'
import { locale } from '#core/texts/locale'
import { callHandler } from '#framework/handler'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { Container } from '#widgets/layout/containers'
import { ostrelLocale } from '#widgets/ostrelLocale'
import { zv_button } from './button'
import { zv_label } from './label'

/** Asks the screen that holds it for a new one-time password, and can be pressed again 30 seconds later. */
export class ResendOTPButton extends Container {
  btnLabel = ''
  /** Looks like a link instead of a button. */
  asLink = false
  /** A route to open in place of asking the screen. */
  routeId = ''
  /** The widget type of the screen whose `onResendOTP` sends the password; as a rule the nearest that has one. */
  viewName = ''

  button = zv_button({ handler: () => this.resendBtnClick() })
  resendOtpLabel = zv_label({ hidden: true })
  override items = [this.button, this.resendOtpLabel]

  override draw(): void {
    this.button.set({ text: this.btnLabel, cls: this.asLink ? 'link' : 'second' })
  }

  resendBtnClick(): void {
    this.button.hidden = true
    const { resend_message } = locale.getConfigs(ostrelLocale)
    setCountDownTimer(30, this.resendOtpLabel, resend_message, () => {
      this.button.hidden = false
    })
    const screen = this.viewName ? this.closest(`.${this.viewName}`) : this
    if (this.routeId) router.redirectTo(this.routeId)
    else if (screen) callHandler('onResendOTP', screen)
  }
}

export const zv_resendotpbutton = widget('zv_resendotpbutton', ResendOTPButton)
