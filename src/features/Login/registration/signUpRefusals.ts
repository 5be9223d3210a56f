import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import type { Refusals } from '../shared/ServiceForm'
import { registrationLocale } from './registrationLocale'

const text = locale.getConfigs(registrationLocale)

/**
 * What any registration may be refused for. `entry` is the field where a new attempt begins, and `message` what the
 * service says besides.
 */
function common(entry: string, message = ''): Refusals {
  const failed = { text: text.ID_Register_Error_registration_fail, focus: entry }
  return {
    30000: { text: text.ID_LOGIN_GENERIC_TEXT, focus: entry },
    30523: { text: text.ID_Register_Dob_miss_match_msg, focus: entry },
    30524: { text: html`${text.ID_EMAIL_ALREADY_EXISTS}${message}`, focus: entry },
    30527: { text: text.ID_Register_Gender_miss_match_msg },
    // A customer who is known can't change the date.
    30530: { text: text.ID_SIGNUP_AGE_ERROR_MESSAGE, focus: entry === 'mobileNumber' ? entry : 'datefield' },
    30557: { text: text.ID_Register_Email_miss_match_msg, marks: 'emailId' },
    30558: { text: text.ID_Register_Mobile_miss_match_msg, marks: 'mobileNumber' },
    30559: { text: text.ID_Register_Adhaar_miss_match_msg, marks: 'adharNumber' },
    30560: { text: text.ID_Register_Pan_miss_match_msg, marks: 'panNumber' },
    30561: { text: text.ID_Register_Passport_miss_match_msg, marks: 'passportNumber' },
    30562: { text: text.ID_Register_Error_role_already },
    other: failed,
    failed,
  }
}

/** What a customer's registration is refused for. */
export const customerRefusals = (entry: string, message?: string): Refusals => ({
  ...common(entry, message),
  30522: { text: text.ID_INVLAID_POLICY_PREMIUM, focus: entry },
  30525: { text: text.ID_INVLAID_PREMIUM, focus: entry },
  4645: { text: text.ID_SIGNUP_USERNAME_NULL_MESSAGE, focus: entry },
})

/** What only somebody new is told: who verifies an account knows of it. */
export const newcomerRefusals: Refusals = {
  31009: { text: text.ID_USER_NOT_VALIDATED, inBox: true },
  '00': { text: text.ID_VAV_REGISTRATION_DUPLICATE_RECORDS, inBox: true },
}

/** The same where the service lists several reasons. */
export function customerReasons(entry: string, policyNumber: unknown): Refusals {
  const incomplete = { text: text.Registration_Failed_Error_Message, focus: entry, alone: true }
  return {
    ...customerRefusals(entry),
    16: { text: text.ID_REGISTER_ERROR_CODE_16, focus: entry },
    17: {
      text: html`${text.Policy_Number_Label} ${policyNumber} ${text.ID_REGISTER_ERROR_CODE_17}`,
      focus: entry,
    },
    18: { text: text.ID_REGISTER_ERROR_CODE_18, focus: entry },
    28: { text: text.ID_REGISTER_ERROR_CODE_28, focus: entry },
    29: incomplete,
    // What is missing in the records can't match either.
    '29,30523': incomplete,
    '29,30527': incomplete,
    '00': { text: text.ID_REGISTER_ERROR_CODE_00, focus: entry },
    '06': { text: text.ID_REGISTER_ERROR_CODE_06, focus: entry },
    '09': { text: text.ID_REGISTER_ERROR_CODE_09, focus: entry },
  }
}

/** What the registration of somebody in a group scheme is refused for. */
export function groupRefusals(policyNumber: string, userCode: string, message: string): Refusals {
  // Who draws an annuity has no policy number.
  const entry = policyNumber ? 'groupPolicyNumber' : 'userId'
  const signedUp = { text: text.ID_VAV_REGISTRATION_SIGNUP_ALREADY_DONE }
  const unfit = {
    text: html`${text.INVALID_GROUP_MASTER_POLICY_HOLDER_DETAILS_AND_GROUP_SCHEME_MEMBER}${policyNumber}${text.INVALID_GROUP_MASTER_POLICY_HOLDER_DETAILS_AND_GROUP_SCHEME_MEMBER1}`,
  }
  const full = {
    text: html`${text.MASTER_ENROL_COUNT_FAILURE_ERROR_CODE_VAV10231}${policyNumber}${text.MASTER_ENROL_COUNT_FAILURE_ERROR_CODE_VAV10232}`,
  }
  return {
    ...common(entry, message),
    '09': { text: text.ID_VAV_REGISTRATION_Validate_Previous_Role },
    19: signedUp,
    20: { text: text.ID_VAV_REGISTRATION_INVALID_GROUP_SCHEMA_DETAILS },
    21: signedUp,
    22: { text: text.ID_VAV_REGISTRATION_INVALID_GROUP_ANNUITY_DETAILS },
    23: { text: text.Id_VAV_REGISTRATION_INVALID_MULTIPLE_DEATAILS },
    24: { text: text.ID_VAV_REGISTRATION_INVALID_GROUP_MASTER_POLICY_HOLDER_DETAILS },
    25: unfit,
    26: unfit,
    27: { text: html`${text.INVALID_GROUP_ANNUITY_NUMBER}${userCode}${text.INVALID_GROUP_ANNUITY_NUMBER1}` },
    28: full,
    VAV1023: full,
    50: { text: text.ID_Register_Data_miss_match_msg },
    30522: { text: text.ID_POLICY_HOLDER_ALREADY_HAS_ACCOUNT, focus: entry },
    30525: { text: text.ID_INVLAID_POLICY_PREMIUM, focus: entry },
    30600: { text: text.ID_Register_Doc_miss_match_msg },
    '30523,30527': { text: text.ID_VAV_REGISTRATION_DOB_AND_GENDER_INVALID },
    BM00014: { text: text.ID_VAV_REGISTRATION_DUPLICATE_RECORDS, inBox: true },
  }
}
