/*
 * Asks to which user id the policies shall move, checks it against the ids offered, and sends the
 * choice. Whoever opens the form hands in validUsers, which goes back to the service unchanged.
 * After a successful reply the form replaces itself with a page that lists the policies moved and
 * those left, turning error numbers into sentences. A refusal leaves the form in place, so the
 * customer can try again.
 */
import { validateForm } from '#core/forms/validateForm'
import { configUrl } from '#core/services/config'
import { requestOnce } from '#core/services/requestOnce'
import { rowsOf } from '#core/services/rowsOf'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_text } from '#widgets/fields/text'
import { Container } from '#widgets/layout/containers'
import { backToLogin } from '../shared/backToLogin'
import { type Refusals, ServiceForm } from '../shared/ServiceForm'
import { VerifiyUserModel } from './models'
import { registrationLocale } from './registrationLocale'
import type { SignUpReply } from './SignUpForm'

const text = locale.getConfigs(registrationLocale)
/**
 * Stands in for either list of policies when it is empty.
 */
const { noData } = locale.getConfigs({ IN_En: { noData: 'No Data' }, IN_Hi: { noData: 'कोई नहीं' } })

interface TransferReply {
  successPolicies: { policyNo: string | number }[]
  /**
   * The errorMessage is a number, perhaps sent as text, and serves as an index into failures.
   */
  failurePolicies: { policyNo: string | number; errorMessage: string | number }[]
}

/**
 * The service's refusal reads the same as the check made before sending, and points to the same
 * field.
 */
const refusals: Refusals = { 30505: { text: text.ID_Register_Invalid_Userid_label, focus: 'validUserId' } }

/** Why a policy stayed where it was. */
const failures = [
  '',
  text.ID_MULTIPLE_ACCOUNT_ERROR_1,
  text.ID_MULTIPLE_ACCOUNT_ERROR_2,
  text.ID_MULTIPLE_ACCOUNT_ERROR_3,
  text.ID_MULTIPLE_ACCOUNT_ERROR_4,
  text.ID_MULTIPLE_ACCOUNT_ERROR_5,
  text.ID_MULTIPLE_ACCOUNT_ERROR_6,
  text.ID_MULTIPLE_ACCOUNT_ERROR_7,
  text.ID_MULTIPLE_ACCOUNT_ERROR_8,
]

/** The form comes back empty. It may have stood under this very address. */
function beginAnew(): void {
  // Removed before the redirect, so that the page that opens finds nothing under typedForms.
  kept.remove('typedForms')
  // RegistrationView puts this form in place of the sign-up without changing the route, so the
  // address may already be Register and the link alone would change nothing.
  router.redirectTo('Register', true)
}

/** Moves the policies of the accounts that a customer had in the earlier portal to the one that is verified. */
export class VerifiyUser extends ServiceForm {
  /** The user ids among which that one must be: a list, or one text. They go back as they came. */
  validUsers: SignUpReply['validUsers'] = ''

  validUserId = zv_text({
    name: 'validUserId',
    label: text.ID_Register_Verified_User_Id_label,
    spoken: text.ID_LOGIN_WCAG_SIGNIN_USERID_ETC_TEXTFIELD,
    required: true,
    maxLength: 50,
  })

  override items = [
    zv_label({ text: html`<h2>${text.ID_Register_multiple_accounts_label}</h2>` }),
    zv_label({ cls: 'information', text: text.ID_Register_Verified_User_label }),
    this.validUserId,
    zv_button({
      text: text.ID_ResetPwd_Button_Submit_Text,
      submit: true,
      cls: 'main',
      handler: () => void this.onClickMigratedPolicies(),
    }),
    zv_label({
      cls: 'center',
      text: html`${text.ID_Login_Label_BackTo}
        <a href="#Register" @click=${beginAnew}>${text.ID_Registration_Title_Text}</a>`,
    }),
  ]

  async onClickMigratedPolicies(): Promise<void> {
    // Clears the answer to the last try before anything is checked.
    this.tell('')
    if (!validateForm(this, VerifiyUserModel())) return
    const validUserId = this.validUserId.value
    // Ids may come as numbers while the field gives text, so both are compared as text: [101, 102]
    // becomes ['101', '102'], and a typed '102' is found.
    const accounts = Array.isArray(this.validUsers) ? this.validUsers.map(String) : String(this.validUsers)
    if (!accounts.includes(validUserId))
      return this.showRefusals([{ text: text.ID_Register_Invalid_Userid_label, focus: 'validUserId' }])
    // The body carries validUsers in its first form, not the converted accounts.
    const reply = await requestOnce<TransferReply>(
      this,
      configUrl.pelvo.REGISTER_MIGRATE_DUPLICATE_USER_URL,
      {
        mask: true,
        body: { validUserId, validUsers: this.validUsers, loginId: kept.get('userId') },
      },
    )
    // Success means that the request was carried out; single policies may still be listed as
    // failures, with their reasons.
    if (reply.ok) this.replaceWith(verifiyusermessage({ validUserId, ...reply.body }))
    else this.refuse(refusals, reply)
  }
}

export const verifiyuser = widget('verifiyuser', VerifiyUser)

/** Which policies have moved, and which have not. */
export class VerifiyUserMessage extends Container {
  /**
   * These three values are handed in by VerifiyUser: the id from its field, the lists from the
   * body of the reply.
   */
  validUserId = ''
  successPolicies?: TransferReply['successPolicies']
  failurePolicies?: TransferReply['failurePolicies']

  result = zv_label({ announced: true })
  override items = [this.result, backToLogin()]

  override draw(): void {
    const moved = rowsOf(this.successPolicies).map(({ policyNo }) => policyNo)
    // The number picks the sentence: '3' or 3 gives the third one, as the empty first entry takes
    // up index 0. A number beyond the list, or text that isn't a number, leaves the reason blank
    // and still names the policy.
    const left = rowsOf(this.failurePolicies).map(
      ({ policyNo, errorMessage }) =>
        html`<li>${policyNo} - ${failures[Number.parseInt(String(errorMessage), 10)] ?? ''}</li>`,
    )
    // Policies 11 and 12 read "11,12;". An empty list shows noData, so neither heading stands
    // without an answer.
    this.result.set({
      text: html`<p>${text.ID_Register_Verified_User_Policies_Success_label} <b>${this.validUserId}</b></p>
        <p>${moved.length ? `${moved.join(',')};` : noData}</p>
        <p>${text.ID_Register_Verified_User_Policies_Failure_label}</p>
        ${left.length ? html`<ul>${left}</ul>` : html`<p>${noData}</p>`}`,
    })
  }
}

export const verifiyusermessage = widget('verifiyusermessage', VerifiyUserMessage)
