/*
 * Maps role ids to what the sign-in page shows for them: a form, the links beside it and the
 * support text. Roles that differ little share one entry or spread another and replace a part, so
 * a change to customer or administrator reaches the entries built on it. The agent's entry isn't
 * among them, so a lookup by that id finds nothing here.
 */
import { onMustReadUserClick } from '#core/content/helpPages'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { agentSupport, link, mpinLink, type Role } from '../Login'
import { customerloginview } from './CustomerLoginView'
import { rolesLocale } from './rolesLocale'
import { adminloginview, branchmgrloginview, emploginview } from './staff'
import { vavloginview } from './VAVLoginView'

const text = locale.getConfigs(rolesLocale)

const supportMail = () => html`<a href="mailto:${PORTAL_SUPPORT_MAIL}">${PORTAL_SUPPORT_MAIL}</a>`

/** What customers, and members of a group scheme, can do without signing in. */
const customer: Role = {
  form: customerloginview,
  links: () => [
    mpinLink(),
    link('ForgotPwdOrUserId', text.ID_ResetPWD_Label_ForgotUserAndPWD),
    link('Register', text.ID_Login_Button_Signup),
  ],
  support: () => html`${text.Having_Trouble}
    <button type="button" @click=${onMustReadUserClick}>${text.TroubleShoot_Help_Blue}</button><br />
    ${text.ID_Login_Label_SupportMail2} ${supportMail()}`,
}
/**
 * Links and support stay those of customers; a new link there appears for the three group roles as
 * well.
 */
const group: Role = { ...customer, form: vavloginview }
/**
 * CUSTOMER_ZONE shares this form too, which tells it from the others by its userRole.
 */
const administrator: Role = { form: adminloginview, links: () => '', support: supportMail }

/** The roles beside the agent's, by their ids. */
export const roles: Record<string, Role> = {
  Customer: customer,
  GROUP_POLICY_MASTER: group,
  GROUP_SCHEME_MEMBER: group,
  GROUP_ANNUITY_MEMBER: group,
  CLASS_1_OFFICER: { ...administrator, form: branchmgrloginview, support: agentSupport },
  ADMIN: administrator,
  PORTALSUPPORT: administrator,
  MIS_ADMIN: administrator,
  CUSTOMER_ZONE: administrator,
  EMPLOYEE: { ...administrator, form: emploginview },
}
