/*
 * Puts together the registration page around one of two forms, chosen by the role from the
 * sign-in. Above the form stand role tabs, a heading or nothing; below it a way back and help.
 * When the page reverifies, the records are loaded into the form, and a failure with a retry takes
 * its place if that doesn't succeed. If the service finds several accounts, the form's callback
 * swaps the whole content for the transfer of policies.
 */
import './RegistrationView.css'
import { signInRole } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import { html, markup } from '#framework/markup'
import { widget } from '#framework/widget'
import { isPhoneApp } from '#platform/phone'
import { zv_button } from '#widgets/content/button'
import { failure } from '#widgets/content/failure'
import { zv_label } from '#widgets/content/label'
import { Container, zv_container } from '#widgets/layout/containers'
import { backToLogin } from '../shared/backToLogin'
import { roletabs } from '../shared/RoleTabs'
import { groupRoles, groupregistrationform } from './GroupRegistrationForm'
import { verifiyuser } from './PolicyTransfer'
import { type RegistrationForm, registrationform } from './RegistrationForm'
import { registrationLocale } from './registrationLocale'
import type { SignUpForm } from './SignUpForm'
import { loadSignUpDetails } from './signUpDetails'

const text = locale.getConfigs(registrationLocale)

/**
 * Takes the form because each kind opens its own help: GroupRegistrationForm overrides
 * onMustReadUserClick.
 */
const help = (form: SignUpForm) => [
  zv_container({
    cls: 'row information',
    items: [
      zv_label({ text: text.Having_Trouble }),
      zv_button({
        text: text.TroubleShoot_Help_Blue,
        cls: 'link',
        handler: () => form.onMustReadUserClick(),
      }),
    ],
  }),
  zv_label({
    cls: 'information',
    text: html`${text.ID_Login_Label_SupportMail2}
      <a href="mailto:${text.portal_support}">${text.portal_support}</a>`,
  }),
  zv_label({ cls: 'information', text: markup(text.DISCLAIMER_Label_Modern) }),
]

/** Registers customers, and those who belong to a group scheme. */
class RegistrationView extends Container {
  /** A signed-in customer of the earlier portal looks over the contact data that came along from there. */
  reverifies = false

  /**
   * Both parts are kept as members because load switches between them after the page is built.
   */
  private unread = zv_label({ cls: 'center', hidden: true })
  private fields = zv_container()

  override connectedCallback(): void {
    // Built on connection, not construction, so that reverifies can be set first. The check for
    // children keeps a form, with what was typed, when the element is connected again.
    if (!this.childElementCount) this.items = this.parts()
    super.connectedCallback()
  }

  /** The form is of no use without what is on record. */
  private async load(form: RegistrationForm): Promise<void> {
    const isRead = await loadSignUpDetails(form)
    // After each attempt just one of the two is visible. The retry runs load again with the same
    // form.
    this.fields.hidden = !isRead
    this.unread.set({ hidden: isRead, text: failure(text.ID_LOGIN_GENERIC_TEXT, () => this.load(form)) })
  }

  /** What stands above the form. */
  private opening(isGroup: boolean): Node[] {
    if (this.reverifies)
      return [zv_label({ text: html`<h2>${text.ID_SIGNUP_HEADING_MIGRATED_USER}</h2>` }), this.unread]
    // Whoever belongs to a group scheme has said so at the sign-in.
    if (isGroup || isPhoneApp()) return []
    const menutabpanel = roletabs()
    menutabpanel.load()
    return [menutabpanel]
  }

  private parts(): Node[] {
    // Reverifying outweighs a group role, so load is only ever given a RegistrationForm and the
    // cast below holds.
    const isGroup = groupRoles.includes(signInRole()) && !this.reverifies
    const form: SignUpForm = isGroup ? groupregistrationform() : registrationform()
    // A customer who registers anew gets no callback, so SignUpForm treats several accounts as an
    // ordinary refusal.
    if (this.reverifies || isGroup)
      form.onSeveralAccounts = validUsers => {
        // Everything goes, help and way back included; the transfer form brings its own link to
        // start again.
        this.removeAll()
        this.add(verifiyuser({ validUsers }))
      }
    // Not awaited: the parts are returned at once, and load shows or hides the fields when the
    // answer arrives.
    if (this.reverifies) this.load(form as RegistrationForm)
    return [
      ...this.opening(isGroup),
      this.fields.set({
        items: [zv_label({ cls: 'zek_mandatorymessage', text: text.MANDATORYERRORMESSAGE }), form],
      }),
      backToLogin(),
      ...help(form),
    ]
  }
}

export const registrationView = widget('registrationView', RegistrationView)
