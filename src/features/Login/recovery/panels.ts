/*
 * Builds the pages around the recovery forms: one where the user picks a role and what is
 * forgotten, and two that show a single form. On the first, the role tabs and the radio together
 * decide which form stands in the `form` container, and each change puts a newly created one
 * there. The forms do their own submitting; these panels only choose and frame them.
 */
import { keepTyped } from '#core/forms/keepTyped'
import { signInRole } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import type { Form } from '#framework/Form'
import { markup } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { zv_radio } from '#widgets/fields/radio'
import { Container, zv_container } from '#widgets/layout/containers'
import { backToLogin } from '../shared/backToLogin'
import { roletabs } from '../shared/RoleTabs'
import { forgotPasswordForm, isAgentRole } from './ForgotPasswordForm'
import { forgotUserIdForm } from './ForgotUserIdForm'
import { recoveryLocale } from './recoveryLocale'
import { vavforgotUserIdForm } from './VAVForgotUserIdForm'

const text = locale.getConfigs(recoveryLocale)

/** Whom to ask, with a link that writes to them. */
const support = () =>
  markup(
    text.ID_Login_Label_SupportMail.replace(
      PORTAL_SUPPORT_MAIL,
      mail => `<a href="mailto:${mail}">${mail}</a>`,
    ),
  )

/** What stands around every form of a forgotten password or user id. */
const around = (form: Node): Node[] => [
  zv_label({ cls: 'zek_mandatorymessage', text: text.MANDATORYERRORMESSAGE }),
  form,
  backToLogin(),
  zv_label({ cls: 'information', text: text.ID_Login_Label_MPIN }),
  zv_label({ cls: 'information', text: support() }),
]

/** Where everybody begins who can't sign in: as which role, and what is forgotten. Agents know their user code. */
class ForgotDtlsSelectPanel extends Container {
  menutabpanel = roletabs()
  forgotten = zv_radio({
    name: 'forgotten',
    value: 'password',
    hidden: isAgentRole(),
    rows: [
      { value: 'password', text: text.ID_ResetPWD_Label_PWD },
      { value: 'userId', text: text.ID_Resetpwd_Label_User_ID },
    ],
    onChange: () => this.showForm(),
  })
  /**
   * A container of its own lets `keepTyped` cover the choice alone, without the fields of the form
   * below.
   */
  choice = zv_container({ items: [this.forgotten] })
  form = zv_container({ items: [forgotPasswordForm()] })

  override items = [this.menutabpanel, this.choice, ...around(this.form)]

  override async connectedCallback(): Promise<void> {
    super.connectedCallback()
    // Comes back with what was typed into the form that it led to.
    keepTyped(this.choice)
    // The panel starts with the password form, so only a restored choice of 'userId' calls for
    // another one.
    if (this.forgotten.value === 'userId') this.showForm()
    await this.menutabpanel.load()
    // Asked again because loading the tabs can change the role: in the app Varnel the tests start
    // with 'Agent1' and end with 'Agent'.
    this.forgotten.hidden = isAgentRole()
  }

  private showForm(): void {
    this.form.removeAll()
    // The group form reads the role when it is created, so a new instance is needed to follow a
    // role chosen since.
    this.form.add(this.forgotten.value === 'userId' ? this.userIdForm() : forgotPasswordForm())
  }

  /**
   * Each role other than 'Customer' gets the group form, which then tells annuity members apart by
   * itself.
   */
  private userIdForm = (): Form => (signInRole() === 'Customer' ? forgotUserIdForm() : vavforgotUserIdForm())
}
export const forgotdtlsselectpanel = widget('forgotdtlsselectpanel', ForgotDtlsSelectPanel)

export const forgotPasswordPanel = widget(
  'forgotPasswordPanel',
  class extends Container {
    override items = around(forgotPasswordForm())
  },
)

export const forgotUserIdPanel = widget(
  'ForgotUserIdPanel',
  class extends Container {
    override itemId = 'forgotuseridpanelItemId'
    override items = around(forgotUserIdForm())
  },
)
