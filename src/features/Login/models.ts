import type { Model, Rule } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { LoginLocale } from './LoginLocale'

/** What the sign-in forms check, by field name. */

const text = locale.getConfigs(LoginLocale)
export const presence = (message: string): Rule => ({ type: 'presence', message })

export const AgentLogin = (): Model => ({
  userId: [presence(text.ID_Login_Error_AgentCode)],
  password: [presence(text.ID_Login_Error_PWD)],
})

export const Otp = (): Model => ({
  otppassword: [
    presence(text.ID_Register_Otp_blank_text),
    { type: 'length', min: 4, minOnlyMessage: text.ID_invalid_msg_otp },
  ],
})

export const ResetPasswordOTP = (): Model => ({
  otppassword: [presence(text.ID_Register_Otp_blank_text)],
  newpassword: [presence(text.ID_Register_enterPWD_blank_text)],
  confirmpassword: [presence(text.ID_Register_confirmpwd_blank_text)],
})

export const MpinLogin = (): Model => ({
  mpin: [
    presence('Please enter MPIN'),
    { type: 'length', min: 4, max: 4, bothMessage: 'MPIN should be 4 digit number' },
  ],
})
