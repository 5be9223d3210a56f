/*
 * Builds one table of messages, length limits and codes for English and Hindi pages. What the two
 * languages share is written once, in `both`: the English table spreads it in and adds its own
 * entries, while the Hindi one is that object itself. The spread is shallow, so both languages
 * hold the same `Common_Relationship` array, and a change to it through one shows in the other.
 */
import type { LocaleTable } from '#core/texts/locale'

/*
 * The insurer's common texts of sign-in, registration and password reset. No screen reads them: the sign-in
 * screens have a table of their own.
 */

/** The password refusals and the relationships stay in English on a Hindi page. */
const both = {
  ID_Login_UserName_MaxLength: 50,
  ID_Login_UserName_Enforce_MaxLength: 50,
  ID_Register_Pwd_Max_Length: 15,
  ID_RESETPWD_PWD_TOO_SIMPLE_ERROR: 'Password too simple! (CRACKABLE!!)',
  Common_Relationship: [
    { value: 'H', displayvalue: 'Husband' },
    { value: 'W', displayvalue: 'Wife' },
    { value: 'S', displayvalue: 'Son' },
    { value: 'D', displayvalue: 'Daughter' },
    { value: 'F', displayvalue: 'Father' },
    { value: 'M', displayvalue: 'Mother' },
    { value: 'Y', displayvalue: 'Father-in-law' },
    { value: 'U', displayvalue: 'Mother-in-law' },
    { value: 'B', displayvalue: 'Brother' },
    { value: 'R', displayvalue: 'Sister' },
    { value: 'X', displayvalue: 'Others' },
  ],
}

/**
 * `both` is spread first, so a key repeated below would win on English pages only. The limits are
 * numbers but the status codes are texts: '53005' is not strictly equal to 53005.
 */
const english = {
  ...both,
  ID_INVALID_LOGIN_USERID_OR_PWD_TEXT:
    'The entered userid/password does not match with our records. Please try again.',
  ID_LOGIN_LOCK_ACCOUNT_MSG:
    'Your account is locked. Kindly try again after 30 minutes. In case you do not remember your password, you can reset the same through Forgot Password option after your account is activated.',
  ID_CustomerPWDExpiry_Window_Expiry_Pwd_Duplicate:
    'This password has been used during the past 3 times, please use a new password',
  ID_SESSION_LOGGED_OUT_MSG: 'You have successfully logged out!',
  ID_Login_VAV_CP_IPP: 'Group Schemes / Corporate Portal / IPP',
  ID_Login_VAV_CP_IPP_Button_Label: 'Group Schemes / Corporate Portal / IPP',
  ID_Register_Pwd_Min_Length: 6,
  ID_Registration_PersonalInfo_FirstName_MaxLength: 25,
  ID_Registration_PersonalInfo_LastName_MaxLength: 25,
  Id_Selfregistrtaion_Email_Maxlength: 50,
  ID_Registration_AccessInfo_UserId_MaxLength: 50,
  ID_Registration_AccessInfo_UserId_Enforce_MaxLength: 50,
  ID_SelfRegistration_Pvq_Answer_Max_Length: 30,
  ID_CustomerPWDExpiry_Window_Expiry_Pwd_Min_Length: 6,
  ID_CustomerPWDExpiry_Window_Expiry_Pwd_Max_Length: 15,
  ID_CustomerPWDExpiry_Window_Expiry_Pwd_Status_Code: '53005',
  ID_CustomerPWDExpiry_Window_Expiry_Pwd_Status_Check_Code: '53007',
}

/**
 * `Partial` lets the Hindi table go without keys that only `english` has, such as
 * `ID_SESSION_LOGGED_OUT_MSG`.
 */
export const QEVCommonLocale: LocaleTable<Partial<typeof english>> = { IN_En: english, IN_Hi: both }
