import './Login.css'
import { unmask } from '#core/pages/mask'
import { changeView } from '#core/pages/pages'
import { locale } from '#core/texts/locale'
import type { Component } from '#framework/Component'
import { find } from '#framework/find'
import { widget } from '#framework/widget'
import { session } from '#platform/session'
import { Container, zv_container } from '#widgets/layout/containers'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { login } from './Login'
import { LoginLocale } from './LoginLocale'

const text = locale.getConfigs(LoginLocale)

/** The page that carries every screen of sign-in, registration and recovery: a title bar over one screen. */
export class LoginLandingPage extends Container {
  override itemId = 'loginlandingpage'
  logintitlebar = moderngenericheader({ title: text.ID_Login_Label_Login })
  centerRegion = zv_container({ cls: 'region', items: [login({ itemId: 'login' })] })

  override items = [this.logintitlebar, this.centerRegion]

  onTapBack(): void {
    history.back()
    session.set('ForgotMPIN', 'false')
  }
}

export const loginlandingpage = widget('loginlandingpage', LoginLandingPage)

/** Shows the sign-in shell afresh, with the agent's password form. */
export function showNewShell(): void {
  changeView(loginlandingpage())
  unmask()
}

/** Shows a screen in the sign-in shell, if that is on the page, under a title or without the bar. */
export function changePackageView(view: Component, showTitle: boolean, title = ''): void {
  const shell = find<LoginLandingPage>('loginlandingpage')
  if (shell) {
    shell.logintitlebar.set(showTitle ? { title, hidden: false } : { hidden: true })
    shell.centerRegion.removeAll()
    shell.centerRegion.add(view)
  }
  const menu = session.get('userRole') === 'Customer' && find('agentMenubarId')
  if (menu) menu.hidden = true
}
