/*
 * Lets a person confirm an existing account by role, user name and password. `show` puts the
 * reply's users, user data and roles into the session, from which `offerRoles` fills the choice
 * and `duplicateFormSubmit` builds its request. After a confirmation the person is either signed
 * in with the token received or sent to the landing page.
 */
import { validateForm } from '#core/forms/validateForm'
import { referenceTables } from '#core/reference/referenceTables'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { requestOnce } from '#core/services/requestOnce'
import type { Person } from '#core/session/beginSession'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_select } from '#widgets/fields/choice'
import { zv_password } from '#widgets/fields/password'
import { zv_text } from '#widgets/fields/text'
import { Container, zv_form } from '#widgets/layout/containers'
import { Login } from '../roles/common'
import { roleRows } from '../roles/roleRows'
import { reasonOf, resultOf } from '../shared/results'
import { branchManagerLocale } from './branchManagerLocale'
import { type ConfirmReply, letIn, type NewEmployee, welcome } from './employee'
import { say } from './service'

const text = locale.getConfigs(branchManagerLocale)

/** What is wrong, by the code with which the services refuse. */
const refusals: Record<string, string> = {
  BM00005: text.ID_INVALID_USERIID_TEXT,
  BM00021: text.ID_INVALID_PWD_TEXT,
  '-20051': text.EMAIL_OF_CUSTOMER,
}

/** Somebody who has an account of the portal already confirms it with its password. */
export class DuplicateCustomerForm extends Container {
  /** Whose record it was that led here, if any. */
  person?: Person
  welcomeMsg = zv_label()
  duplicateRecordMsg = zv_label()
  userRole = zv_select({ name: 'userRole', label: text.SELECT_EXISTING_ROLE, required: true })
  userId = zv_text({ name: 'userId', label: text.USER_ID, required: true, autocomplete: 'username' })
  password = zv_password({ name: 'password', label: text.PWD, required: true })

  override items = [
    zv_form({
      cls: 'card',
      items: [
        this.welcomeMsg,
        this.duplicateRecordMsg,
        this.userRole,
        this.userId,
        this.password,
        zv_button({
          text: text.SUBMIT,
          submit: true,
          cls: 'main',
          handler: () => void this.duplicateFormSubmit(),
        }),
      ],
    }),
  ]

  /**
   * Without an employee there is nobody to greet, so the welcome line is hidden and `person` stays
   * undefined.
   */
  show({ validUsers, userData, roles }: Partial<ConfirmReply>, employee?: NewEmployee): void {
    this.person = employee?.person
    kept.set('validUsers', validUsers)
    kept.set('userData', userData)
    // Has to be stored before `offerRoles` runs, which reads the roles from the session and not
    // from the reply.
    kept.set('roles', roles)
    this.welcomeMsg.set({ text: employee && html`<h2>${welcome(employee.record)}</h2>`, hidden: !employee })
    this.offerRoles()
  }

  /** Offers the roles that the person has, as the session knows them. A mailed link doesn't tell them. */
  protected offerRoles(): void {
    const { ModernUserRoles, UserRoles } = referenceTables
    // Upper case on both sides makes the comparison ignore case: 'abc,Def' becomes 'ABC' and
    // 'DEF', and a role with the id 'def' matches.
    const ids = kept.get('roles').toUpperCase().split(',')
    const own = UserRoles.data.filter(({ roleId }) => ids.includes(roleId.toUpperCase()))
    // If no role matches, the general table is offered instead, and the message below then names
    // no roles.
    const rows = roleRows(own.length ? own : ModernUserRoles.data)
    const names = rows.map(row => row.text).join('/')
    const { DUPLICATE_CUSTOMER_RECORD, DUPLICATE_CUSTOMER_RECORD_1, DUPLICATE_CUSTOMER_RECORD_2 } = text
    // The joined names follow each of the three parts: with the roles A and B, every part is
    // followed by 'A/B'.
    const parts = [DUPLICATE_CUSTOMER_RECORD, DUPLICATE_CUSTOMER_RECORD_1, DUPLICATE_CUSTOMER_RECORD_2]
    this.duplicateRecordMsg.set({
      text: own.length ? parts.map(part => part + names).join('') : text.VALID_DETAILS_TO_CONFIRM,
    })
    // Preselects the first role, or clears the choice when there are no rows.
    this.userRole.set({ rows, value: rows[0]?.value ?? '' })
  }

  async duplicateFormSubmit(): Promise<void> {
    if (!validateForm(this, Login())) return
    // Only the encrypted password goes into the request. The variable's name is also the key in
    // the body, so renaming it would change what the services receive.
    const exitingpassword = await Qevsecureutil.hideSecret(this, this.password.value)
    // Stops before the request when encryption gave nothing, and leaves the input in place.
    if (!exitingpassword) return void say(text.ID_LOGIN_GENERIC_TEXT)
    // Used twice: in the request, and as the role with which the person is signed in. The fixed
    // value applies when no person led here or the person has no type.
    const usertype = String(this.person?.usertype || 'CLASS_1_OFFICER')
    const { ok, body } = await requestOnce<ConfirmReply>(
      this,
      configUrl.branchManager.BRANCH_MANAGER_CONFIRM,
      {
        mask: true,
        body: {
          userRole: this.userRole.value,
          exitinguserid: this.userId.value,
          exitingpassword,
          validUsers: kept.get('validUsers'),
          usertype,
          userData: kept.get('userData'),
        },
      },
    )
    const result = resultOf(body)
    const code = result?.resultCode ?? ''
    // Anything but a successful call with BM00019 ends here. Codes listed in `refusals` have their
    // own text; the others get the general reason.
    if (!ok || code !== 'BM00019') return void say(refusals[code] ?? reasonOf(result))
    // The order of the spread matters: the empty `userId` gives way to the person's own, while
    // `userRole` comes last and replaces the person's. Spreading an undefined person adds nothing.
    if (body.accesstoken) return letIn(body.accesstoken, { userId: '', ...this.person, userRole: usertype })
    // Reached when the account is confirmed but no token came. The message is awaited, because
    // setting `location.href` leaves the page and would take the message with it.
    kept.remove('validUsers')
    await say(text.CREDENTIALS_VALIDATED)
    location.href = configUrl.common.Landing
  }
}

export const duplicateCustomerForm = widget('duplicateCustomerForm', DuplicateCustomerForm)
