import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { zv_label } from '#widgets/content/label'
import { recoveryLocale } from '../recovery/recoveryLocale'

const text = locale.getConfigs(recoveryLocale)

/** The way back to the sign-in, at the end of every screen of recovery and registration. */
export const backToLogin = () =>
  zv_label({
    cls: 'center',
    // What is done stands under this very address.
    text: html`${text.ID_Login_Label_BackTo}
      <a href="#MLogin" @click=${() => router.redirectTo('MLogin', true)}>${text.ID_Login_Label_Login}</a>`,
  })
