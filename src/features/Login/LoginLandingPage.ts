import { kept } from '#core/session/kept'
import { words } from '#core/texts/words'
import './Login.css'
import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import { goBack } from '#core/pages/goBack'
import { changeView } from '#core/pages/pages'
import { begin } from '#core/pages/view'
import { currentApp } from '#core/session/currentApp'
import { locale } from '#core/texts/locale'
import type { Component } from '#framework/Component'
import { find } from '#framework/find'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { isPhoneApp } from '#platform/phone'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { Container, zv_container } from '#widgets/layout/containers'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { greeting } from './greeting'
import { login } from './Login'
import { LoginLocale } from './LoginLocale'

const text = locale.getConfigs(LoginLocale)

const welcome = locale.getConfigs(greeting)

/**
 * The page that carries every screen of sign-in, registration and recovery: a title bar over one screen. Above the
 * sign-in itself stands whose portal it is.
 */
export class LoginLandingPage extends Container {
  override itemId = 'loginlandingpage'
  brand = zv_container({
    cls: 'brand',
    items: [
      zv_button({ icon: back, tooltip: words.BACK, hidden: !isPhoneApp(), handler: 'onTapBack' }),
      zv_label({
        text: html`<img src="resources/images/qev-logo.png" alt="QEV" width="160" height="60" />
          <p class="welcome">${currentApp.startRole === 'Agent' ? welcome.WELCOME : welcome.WELCOME_ALL}</p>
          <p>${welcome.SLOGAN}</p>`,
      }),
    ],
  })
  logintitlebar = moderngenericheader({ title: text.ID_Login_Label_Login })
  centerRegion = zv_container({ cls: 'region', items: [login({ itemId: 'login' })] })

  override items = [this.brand, this.logintitlebar, this.centerRegion]

  constructor() {
    super()
    import('#widgets/menus/selects')
      .then(({ languageSelect }) => this.brand.add(languageSelect()))
      .catch(() => {})
  }

  onTapBack(): void {
    goBack()
    kept.set('ForgotMPIN', 'false')
  }
}

export const loginlandingpage = widget('loginlandingpage', LoginLandingPage)

/** Shows the sign-in shell afresh, with the agent's password form. */
export function showNewShell(): void {
  changeView(loginlandingpage())
}

/** Shows a screen in the sign-in shell, if that is on the page, under a title or without the bar. */
export function changePackageView(view: Component, showTitle: boolean, title = ''): void {
  const shell = find<LoginLandingPage>('loginlandingpage')
  if (shell) {
    shell.logintitlebar.set(showTitle ? { title, hidden: false } : { hidden: true })
    shell.centerRegion.removeAll()
    shell.centerRegion.add(view)
    begin(shell)
  }
}

/**
 * Shows a screen in the sign-in shell, and that first if need be: a phone may drop the page while its user reads an
 * e-mail.
 */
export function showInShell(makeView: () => Component, title: string): void {
  if (!find('loginlandingpage')) showNewShell()
  changePackageView(makeView(), true, title)
}
