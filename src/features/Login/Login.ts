import { onMustReadUserClick } from '#core/header/mustRead'
import { getFeedbackHelp } from '#core/pages/portalFeedback'
import { currentApp } from '#core/session/currentApp'
import { OstrelGlobal } from '#core/session/OstrelGlobal'
import { locale } from '#core/texts/locale'
import { type Content, html, markup } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { isPhoneApp } from '#platform/phone'
import { session } from '#platform/session'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_select } from '#widgets/fields/choice'
import { Container, zv_container, zv_form } from '#widgets/layout/containers'
import { agentloginview } from './AgentLoginView'
import { LoginLocale } from './LoginLocale'
import { userRoles } from './userRoles'

const text = locale.getConfigs(LoginLocale)
const link = (route: string, caption: string): Content => html`<a href="#${route}">${caption}</a>`

/** Whom an agent can ask for help. */
export const agentSupport = (): Content => html`${text.ID_Login_Label_SupportMail_Initial_Text}<a
        href="mailto:${text.ID_AgentLogin_Label_SupportMail_Mail_ID_Text}?subject=Portal%20Support"
        >${text.ID_AgentLogin_Label_SupportMail_Mail_ID}</a
      >${markup(text.ID_Login_Label_SupportMail_Last_Text)}`

/** The login screen: the sign-in form of the user's role, and the links that go with it. */
export class Login extends Container {
  loginfailerror = zv_label({ cls: 'C_error', hidden: true, announced: true })
  userRole = zv_select({
    itemId: 'userRole',
    name: 'userRole',
    label: text.ID_Login_Label_LoginAs,
    required: true,
    hidden: true,
    rows: userRoles(),
    displayField: 'roleName',
    valueField: 'roleId',
    value: text.ID_Login_UserRole_Value,
    onChange: role => this.onDropdown(role),
  })
  roleBasedContainer = zv_container()

  mpinlink = zv_label({
    text: link('MPINLogin', text.MPIN_ACCESS_LABEL),
    hidden: !isPhoneApp() || !mpin_func_key,
  })
  signuplink1 = zv_label({
    text: html`<b>${text.DONT_HAVE_AN_ACCOUNT}</b> ${link('Register', text.ID_Login_Button_Signup)}`,
  })
  forgotuseridlink = zv_label({
    text: link('ForgotPwdOrUserId', text.ID_ResetPWD_Label_ForgotPWD),
    hidden: true,
  })
  forgotuseridlink1 = zv_label({ text: link('ForgotUserId', text.ID_ResetPWD_Label_ForgotUSERID) })
  forgotpwdlink = zv_label({ text: link('ForgotPwd', text.ID_ResetPWD_Label_ForgotPWD_1) })
  signuplink = zv_label({ text: link('GoTOMRegister', text.ID_Login_Sinup_Link_Label), hidden: true })

  htmlcontentref = zv_label({ text: text.Having_Trouble })
  customertroublehelp = zv_button({
    text: text.TroubleShoot_Help_Blue,
    cls: 'link',
    handler: onMustReadUserClick,
  })
  customerlogintext = zv_label({
    text: html`${text.ID_Login_Label_SupportMail2} <a href="mailto:${text.portal_support}">${text.portal_support}</a>`,
  })
  agentlogintext = zv_label({ cls: 'center', hidden: true, text: agentSupport() })
  loginLinksContainer = zv_container({
    hidden: showFeedbackContainer,
    items: [
      zv_container({ cls: 'row', items: [this.htmlcontentref, this.customertroublehelp] }),
      this.customerlogintext,
      zv_label({ cls: 'disclaimer', text: markup(text.DISCLAIMER_Label_Modern) }),
      this.agentlogintext,
    ],
  })
  feedbackContainer = zv_container({
    hidden: !showFeedbackContainer,
    items: [
      zv_label({ text: text.Feedback_Need_Help_Title, cls: 'heading' }),
      zv_button({ text: text.Feedback_Need_Help, cls: 'line', handler: getFeedbackHelp }),
      zv_label({ text: text.Feedback_GET_IN_TOUCH, cls: 'heading' }),
      zv_button({
        text: text.Feedback_Register,
        cls: 'line',
        handler: () => router.redirectTo('portalFeedback/register'),
      }),
      zv_button({
        text: text.Feedback_Track,
        cls: 'line',
        handler: () => router.redirectTo('portalFeedback/track'),
      }),
    ],
  })

  override items = [
    zv_form({ items: [this.loginfailerror, this.userRole, this.roleBasedContainer] }),
    zv_container({
      cls: 'links',
      items: [
        this.mpinlink,
        this.signuplink1,
        this.forgotuseridlink,
        zv_container({ cls: 'row', items: [this.forgotuseridlink1, this.forgotpwdlink] }),
        this.signuplink,
      ],
    }),
    this.loginLinksContainer,
    this.feedbackContainer,
  ]

  constructor() {
    super()
    this.userRole.value = 'Agent'
    this.onDropdown('Agent')
    session.remove('productPlanNumber')
  }

  /** Puts the role's form and links in place. What was typed into the form before is gone. */
  onDropdown(role: string): void {
    const { shown = [], hidden = [] } = links[role.toUpperCase()] ?? links.CUSTOMER
    for (const name of shown) this[name].hidden = false
    for (const name of hidden) this[name].hidden = true
    currentApp.globals.combovalue = role
    OstrelGlobal.selectedUserRole = role
    session.set('userRole', role)
    this.showError('')
    const form = forms[role.toUpperCase()]
    if (!form) return
    this.roleBasedContainer.removeAll()
    this.roleBasedContainer.add(form())
  }

  /** Says above the form why the sign-in failed; the empty text takes it away. */
  showError(message: Content): void {
    this.loginfailerror.set({ text: message, hidden: !message })
  }
}

type Link =
  | 'signuplink1'
  | 'signuplink'
  | 'forgotuseridlink'
  | 'forgotuseridlink1'
  | 'forgotpwdlink'
  | 'customertroublehelp'
  | 'htmlcontentref'
  | 'customerlogintext'
  | 'agentlogintext'

const links: Record<string, { shown?: Link[]; hidden?: Link[] }> = {
  AGENT: {
    shown: ['forgotuseridlink', 'agentlogintext'],
    hidden: [
      'signuplink1',
      'signuplink',
      'customertroublehelp',
      'htmlcontentref',
      'customerlogintext',
      'forgotpwdlink',
      'forgotuseridlink1',
    ],
  },
  AGENT1: { shown: ['forgotuseridlink'], hidden: ['signuplink'] },
  CLASS_1_OFFICER: {
    shown: ['agentlogintext'],
    hidden: ['forgotuseridlink', 'signuplink', 'customertroublehelp', 'htmlcontentref', 'customerlogintext'],
  },
  CUSTOMER: {
    shown: ['signuplink', 'forgotuseridlink', 'customertroublehelp', 'htmlcontentref', 'customerlogintext'],
    hidden: ['agentlogintext'],
  },
}

/** The sign-in forms by role. */
const forms: Record<string, typeof agentloginview> = {
  AGENT: agentloginview,
  AGENT1: agentloginview,
}

export const login = widget('login', Login)
