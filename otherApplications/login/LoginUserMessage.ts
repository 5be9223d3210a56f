import { locale } from '#core/texts/locale'
import type { Settings } from '#framework/Component'
import { html, markup } from '#framework/markup'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { composite } from '#widgets/layout/composite'
import type { Container } from '#widgets/layout/containers'
import { LoginLocaleAll } from '../texts/LoginLocaleAll'

const text = locale.getConfigs(LoginLocaleAll)

/** Welcomes customers before they sign in. The screen that holds it shows its sign-in in `goToLoginPage`. */
export const loginusermessage = (settings: Settings<Container> = {}): Container =>
  composite(
    'loginusermessage',
    [
      zv_label({ text: html`<h2>${text.ID_Login_Welcome_To_Lable} ${text.ID_Login_QEVMobile_Lable}</h2>` }),
      zv_label({ text: html`<p>${markup(text.QEV_WELCOME_CONTENT)}</p>` }),
      zv_button({ text: text.ID_Register_Label_Proceed_Button, cls: 'main', handler: 'goToLoginPage' }),
    ],
    { itemId: 'loginusermessage', ...settings },
  )
