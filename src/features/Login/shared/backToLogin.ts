import { signOut } from '#core/session/signOut'
import { startPage, startPages } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { zv_label } from '#widgets/content/label'
import { recoveryLocale } from '../recovery/recoveryLocale'

const text = locale.getConfigs(recoveryLocale)

function leave(): void {
  // There is no other way out for a customer who won't confirm the contact data.
  if (startPage() === startPages.verification) signOut()
}

/** The way back to the sign-in, at the end of every screen of recovery and registration. */
export const backToLogin = () =>
  zv_label({
    cls: 'center',
    text: html`${text.ID_Login_Label_BackTo}
      <a href="#MLogin" @click=${leave}>${text.ID_Login_Label_Login}</a>`,
  })
