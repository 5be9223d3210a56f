import { fetchCode } from '#core/pages/fetchCode'
import { currentApp } from '#core/session/currentApp'
import { OstrelGlobal } from '#core/session/OstrelGlobal'
import { hasRoles, signInRole } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import type { Component } from '#framework/Component'
import { fieldsOf, valuesOf } from '#framework/Form'
import { type Content, html, markup } from '#framework/markup'
import { widget } from '#framework/widget'
import { isPhoneApp } from '#platform/phone'
import { zv_label } from '#widgets/content/label'
import { Container, zv_container } from '#widgets/layout/containers'
import { agentloginview } from './AgentLoginView'
import { LoginLocale } from './LoginLocale'

const text = locale.getConfigs(LoginLocale)
export const link = (route: string, caption: string): Content => html`<a href="#${route}">${caption}</a>`

/** Whom an agent can ask for help. */
export const agentSupport = (): Content => html`${text.ID_Login_Label_SupportMail_Initial_Text}<a
        href="mailto:${text.ID_AgentLogin_Label_SupportMail_Mail_ID_Text}?subject=Portal%20Support"
        >${text.ID_AgentLogin_Label_SupportMail_Mail_ID}</a
      >${markup(text.ID_Login_Label_SupportMail_Last_Text)}`

/** What the sign-in screen shows for a role. */
export interface Role {
  form: (settings: { userRole: string }) => Component
  /** For those who can't or don't want to sign in with the form. */
  links: () => Content
  /** Whom to ask. */
  support: () => Content
}

/** The way in for those who have an MPIN on this phone stands above the other links. */
export const mpinLink = (): Content =>
  isPhoneApp() && mpin_func_key
    ? html`<div class="mpinlink">${link('MPINLogin', text.MPIN_ACCESS_LABEL)}</div>`
    : ''

const agent: Role = {
  form: agentloginview,
  links: () => [mpinLink(), link('ForgotPwdOrUserId', text.ID_ResetPWD_Label_ForgotPWD)],
  support: agentSupport,
}

/** The login screen: the sign-in form of the user's role, and what goes with it. */
export class Login extends Container {
  headline = zv_container({
    cls: 'headline',
    items: [zv_label({ text: html`<h1>${text.ID_Login_Label_Login}</h1>` })],
  })
  roleBasedContainer = zv_container()
  links = zv_label({ cls: 'links' })
  support = zv_label({ cls: 'support' })

  override items = [this.headline, this.roleBasedContainer, this.links, this.support]

  /** The role whose form is there. */
  userRole = ''
  /** The role that was asked for last; its form may be on its way. */
  wanted = ''

  constructor() {
    super()
    this.onDropdown(signInRole())
    if (showFeedbackContainer)
      import('./signInHelp').then(({ signInHelp }) => this.support.replaceWith(signInHelp())).catch(() => {})
    if (hasRoles()) import('./roles/offerRoles').then(({ offerRoles }) => offerRoles(this)).catch(() => {})
  }

  /** Puts a role's form and links in place. Those of other roles than the agent's are fetched when they are chosen. */
  async onDropdown(role: string): Promise<void> {
    this.wanted = role
    if (role === 'Agent') return this.show(role, agent)
    const code = await fetchCode(this, () => import('./roles/roles'))
    // Another one may have been chosen meanwhile.
    if (code && role === this.wanted) this.show(role, code.roles[role])
  }

  /** What was typed goes on into the new form, for those who notice late that they had the wrong role. */
  private show(role: string, { form, links, support }: Role): void {
    currentApp.globals.combovalue = role
    OstrelGlobal.selectedUserRole = role
    this.userRole = role
    const typed = valuesOf(this.roleBasedContainer)
    this.roleBasedContainer.removeAll()
    this.roleBasedContainer.add(form({ userRole: role }))
    for (const field of fieldsOf(this.roleBasedContainer))
      if (typed[field.name]) field.set({ value: typed[field.name] as never })
    this.links.set({ text: links() })
    this.support.set({ text: html`<p>${markup(text.DISCLAIMER_Label_Modern)}</p><p>${support()}</p>` })
  }
}

export const login = widget('login', Login)
