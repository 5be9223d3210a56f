import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { session } from '#platform/session'
import { zv_label } from '#widgets/content/label'
import { otpData } from '../recovery/otpData'
import { recoveryLocale } from '../recovery/recoveryLocale'

const text = locale.getConfigs(recoveryLocale)

/** What was typed or sent goes: the next user of the device must not find it. */
function leave(): void {
  otpData.remove()
  session.remove('typedSignUp')
}

/** The way back to the sign-in, at the end of every screen of recovery and registration. */
export const backToLogin = () =>
  zv_label({
    cls: 'center',
    text: html`${text.ID_Login_Label_BackTo} <a href="#MLogin" @click=${leave}>${text.ID_Login_Label_Login}</a>`,
  })
