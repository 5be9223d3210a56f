import { type Model, presence, type Rule } from '#core/forms/rules'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { pastDate, yesterday } from '../shared/pastDate'
import { recoveryLocale } from './recoveryLocale'

/** What the forms of a forgotten password or user id check, by field name. */

const text = locale.getConfigs(recoveryLocale)
const { Common, Global } = locale.getConfigs(constants)

/** What a policy's number looks like. */
export const policyNumber: Rule[] = [
  { type: 'length', min: 7, max: 9, bothMessage: text.ID_Register_Policy_MINLENGTH },
  { type: 'format', matcher: Common.Regex_policynumber, message: Global.Regex_policynumber_text },
]

/** The first step of a forgotten password. Agents are known by a code, everybody else by an id. */
export const ResetPassword = (isAgent = false): Model => ({
  userId: [presence(isAgent ? text.ID_Login_Error_AgentCode : text.ID_Login_Error_UserID)],
  dateOfBirth: pastDate(text.ID_Login_Invalid_dob, yesterday()),
})

/** A forgotten user id. */
export const ResetUser = (): Model => ({
  policyNumber: [presence(text.ID_Login_Policy_Number), ...policyNumber],
  premium: [presence(text.ID_Login_Premium_Amount)],
  dob: pastDate(text.ID_Login_Invalid_dob, yesterday()),
})

/** The same in a group scheme. */
export const ResetGroupUser = (): Model => ({
  policyNo: [presence(text.ID_Login_Policy_Number)],
  qevId: [presence(text.PLEASE_ENTER_QEV_CODE)],
  annuityNo: [presence(text.PLEASE_ENTER_ANNUITY_NUMBER)],
  dob: pastDate(text.ID_Login_Invalid_dob, yesterday()),
  gender: [presence(text.ID_MYQEV_CSPM_MYPROFILE_SELECT_GENDER_MSG)],
})

/** A password that is set with a one-time password. */
export const ResetPasswordOTP = (): Model => ({
  otppassword: [presence(text.ID_Register_Otp_blank_text)],
  newpassword: [presence(text.ID_Register_enterPWD_blank_text)],
  confirmpassword: [presence(text.ID_Register_confirmpwd_blank_text)],
})
