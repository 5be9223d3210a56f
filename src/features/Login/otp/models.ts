/*
 * A sign-in's one-time password must be present and have at least four characters; no maximum is
 * set here.
 */
import { type Model, presence } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { otpLocale } from './otpLocale'

const text = locale.getConfigs(otpLocale)

/** The one-time password of a sign-in. */
export const Otp = (): Model => ({
  otppassword: [
    presence(text.ID_Register_Otp_blank_text),
    { type: 'length', min: 4, minOnlyMessage: text.ID_invalid_msg_otp },
  ],
})
