/*
 * Asks the service to send a user id to a member of a group scheme or to somebody who draws an
 * annuity. The sign-in role, read once when the form is created, decides both which fields are
 * shown and which of their values are sent. Submitting is inherited; here a status of 200 is not
 * enough, because `goOn` also looks for a success code in the body.
 */
import { dobFormatToServer } from '#core/formats/dates'
import { configUrl } from '#core/services/config'
import { signInRole } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_segmentedbutton } from '#widgets/fields/radio'
import { zv_text } from '#widgets/fields/text'
import { dateOfBirth } from '../shared/dateOfBirth'
import { resultOf } from '../shared/results'
import type { UserReply } from '../signIn'
import * as model from './models'
import { RecoveryForm } from './RecoveryForm'
import { recoveryLocale } from './recoveryLocale'

const text = locale.getConfigs(recoveryLocale)

/**
 * A member of a group scheme names the policy, and is sent the user id. A member who draws an annuity gives the number
 * of the annuity instead.
 */
export class VAVForgotUserIdForm extends RecoveryForm {
  /**
   * These two stand before the fields because initialisers run in order and the `hidden` flags
   * below need them.
   */
  private userRole = signInRole()
  private drawsAnnuity = this.userRole === 'GROUP_ANNUITY_MEMBER'

  policyNo = zv_text({
    name: 'policyNo',
    label: text.ID_Register_Label_Group_Policy_Number,
    required: true,
    hidden: this.drawsAnnuity,
  })
  qevId = zv_text({
    name: 'qevId',
    label: text.ID_Register_Label_QevCode,
    required: true,
    hidden: this.drawsAnnuity,
  })
  annuityNo = zv_text({
    name: 'annuityNo',
    label: text.ID_VAV_REGISTRATION_ANNUITY_NUMBER,
    required: true,
    hidden: !this.drawsAnnuity,
  })
  dob = dateOfBirth()
  gender = zv_segmentedbutton({
    name: 'gender',
    label: text.ID_MYQEV_CSPM_MYPROFILE_RIGHTMENU_PERSONAL_INFO_GENDER,
    required: true,
    rows: [
      { value: 'M', text: text.ID_REGISTER_COMPLAINT_MALE },
      { value: 'F', text: text.ID_REGISTER_COMPLAINT_FEMALE },
    ],
  })

  override items = [
    this.policyNo,
    this.qevId,
    this.annuityNo,
    this.dob,
    this.gender,
    this.captcha,
    this.submitButton,
  ]

  protected override address = configUrl.common.VAV_FORGOT_USER_ID
  protected override refusals = {
    VAV1013: { text: text.FORGOT_USERID_GROUP_SCHEME_INVALID_DETAILS },
    VAV1014: { text: text.FORGOT_USERID_GROUP_ANNUITY_INVALID_DETAILS },
    VAV1015: { text: text.INVALID_GENDER, focus: 'gender' },
    other: { text: text.ID_ResetPWD_User_not_exist },
    failed: { text: text.ID_ResetPWD_User_id_reset_failed },
  }

  /**
   * Called at each submit, so the latest birth date allowed is worked out from the current day,
   * even on a page left open overnight.
   */
  protected override model = model.ResetGroupUser

  /**
   * Properties that are undefined vanish in JSON, so a body holds either `policyNo` or
   * `annuityNo`, never both.
   */
  protected override request = () => ({
    userRole: this.userRole,
    policyNo: this.drawsAnnuity ? undefined : this.policyNo.value,
    qevId: this.qevId.value,
    annuityNo: this.drawsAnnuity ? this.annuityNo.value : undefined,
    dob: dobFormatToServer(this.dob.value),
    gender: this.gender.value,
  })

  protected override goOn(reply: Partial<UserReply>): boolean {
    // The service may refuse under a 200, for example with VAV1013. False sends the inherited
    // submit on to a new captcha and the text from `refusals`.
    if (resultOf(reply)?.resultCode !== 'SUCCESS') return false
    router.redirectTo('ForgotUserIdMessagevav')
    return true
  }
}

export const vavforgotUserIdForm = widget('vavforgotUserIdForm', VAVForgotUserIdForm)
