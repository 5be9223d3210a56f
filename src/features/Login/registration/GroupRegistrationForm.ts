/*
 * Collects and sends the sign-up of the three group roles. SignUpForm drives the steps: it checks
 * against the model, shows the confirmation, sends the request, and then moves on or calls
 * refuseSignUp. The role is read once, when the form is built, and decides which fields are
 * hidden, how the user id is labelled, which model applies and what the request leaves blank.
 * Another role therefore needs a new form.
 */
import { openUpload } from '#core/content/uploads'
import { dobFormatToServer } from '#core/formats/dates'
import type { Reply } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { signInRole } from '#core/session/startPages'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { osName } from '#platform/device'
import { zv_text } from '#widgets/fields/text'
import { refusalCode } from '../shared/ServiceForm'
import { GroupRegistrationModel } from './models'
import { registrationLocale } from './registrationLocale'
import { SignUpForm, type SignUpReply } from './SignUpForm'
import { groupRefusals } from './signUpRefusals'

const text = locale.getConfigs(registrationLocale)

/**
 * RegistrationView opens the group form for exactly these roles. A role added here counts as a
 * member, since isMember only rules out GROUP_POLICY_MASTER.
 */
export const groupRoles = ['GROUP_POLICY_MASTER', 'GROUP_SCHEME_MEMBER', 'GROUP_ANNUITY_MEMBER']

/**
 * Registers the holder of a group's policy, or a member of the group. A member who draws an annuity gives the number of
 * the annuity in place of the policy's.
 */
export class GroupRegistrationForm extends SignUpForm {
  /**
   * The role and the two flags must stand above the fields: class fields are set in order, and the
   * labels and hidden settings below read them at once.
   */
  private userRole = signInRole()
  private isMember = this.userRole !== 'GROUP_POLICY_MASTER'
  /**
   * An annuity member has both flags true, a scheme member only isMember, and the policy master
   * neither.
   */
  private drawsAnnuity = this.userRole === 'GROUP_ANNUITY_MEMBER'

  policyNumber = zv_text({
    name: 'groupPolicyNumber',
    label: text.ID_Register_Label_Group_Policy_Number,
    required: true,
    hidden: this.drawsAnnuity,
  })
  /**
   * For an annuity member this field takes the annuity number, and it still goes out as userCode.
   */
  userId = zv_text({
    name: 'userId',
    label: this.drawsAnnuity ? text.ID_VAV_REGISTRATION_ANNUITY_NUMBER : text.ID_Register_Label_QevCode,
    required: true,
  })

  /**
   * The inherited fields exist by now, because the constructor of SignUpForm has run. Gender
   * starts at '1' even when hidden, which is why the request sends '' for a policy master.
   */
  override items = [
    this.policyNumber,
    this.userId,
    this.datefield,
    this.gender.set({ hidden: !this.isMember }),
    this.mobile,
    this.emailId,
    this.adharNumber.set({ hidden: !this.isMember }),
    this.panNumber,
    this.confirmMobilenumber,
    this.proceed,
  ]

  /** A page that the insurer writes for all who use the portal. */
  override onMustReadUserClick(): void {
    // Every locale other than IN_En gets the second page.
    const { QEV_LOGIN_PORTALUSER, QEV_LOGIN_PORTALUSER_HN } = configUrl.pelvo
    const isEnglish = UserInfoFactory.getUserLocale() === 'IN_En'
    openUpload(isEnglish ? QEV_LOGIN_PORTALUSER : QEV_LOGIN_PORTALUSER_HN)
  }

  protected override address = configUrl.common.SIGNUP_URL
  // The service looks a member up in many places.
  protected override timeout = 240_000
  protected override model = () => GroupRegistrationModel(this.drawsAnnuity)

  /**
   * The phone number goes out as a number but isNRI as the text 'true' or 'false'. Number and
   * country code are read from this.values, as both belong to the one mobile field.
   */
  protected override request = () => ({
    userRole: this.userRole,
    policyNumber: this.policyNumber.value,
    mobileNo: Number(this.values.mobileNumber),
    emailId: this.emailId.value,
    aadharNo: this.adharNumber.value ?? '',
    panNo: this.panNumber.value,
    countryCode: this.values.countryCode,
    birthDate: dobFormatToServer(this.datefield.value),
    channel: osName(),
    isNRI: String(this.isNRI),
    userCode: this.userId.value,
    gender: this.isMember ? this.gender.value : '',
  })

  /**
   * The Aadhaar line is left out for a policy master, who never sees that field.
   */
  protected override confirmation(): [string, unknown][] {
    const aadhaar: [string, unknown][] = [[text.ID_Register_Label_Adhar, this.adharNumber.value ?? '']]
    return [
      [text.ID_Register_Label_Mobile_Number, this.values.mobileNumber],
      [text.ID_PAYMENTSUCCESS_EMAIL, this.emailId.value],
      ...(this.isMember ? aadhaar : []),
      [text.ID_Register_Label_Pan, this.panNumber.value.toUpperCase()],
    ]
  }

  protected override refuseSignUp(reply: Reply<SignUpReply>): void {
    // A reply without a message gives '' here, not the text "undefined".
    const message = String(reply.body.message ?? '')
    const refusals = groupRefusals(this.policyNumber.value, this.userId.value, message)
    // The code may name several reasons. For 'A,B' refuseAll looks up the whole text first, then
    // 'A' and 'B' one by one.
    this.refuseAll(refusalCode(reply), refusals, reply)
  }
}

export const groupregistrationform = widget('groupregistrationform', GroupRegistrationForm)
