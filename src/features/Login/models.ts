import { type Model, presence } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { otpLocale } from './otp/otpLocale'

/** What the later steps of a sign-in check, by field name. */

const text = locale.getConfigs(otpLocale)
/**
 * Texts that the tables have in one language only. They must be there in both: a rule without a text lets everything
 * pass.
 */
export const more = locale.getConfigs({
  IN_En: {
    mpinMissing: 'Please enter MPIN',
    mpinLength: 'MPIN should be 4 digit number',
    passportMissing: 'Passport number is mandatory',
  },
  IN_Hi: {
    mpinMissing: 'कृपया एमपीआईएन दर्ज करें',
    mpinLength: 'एमपीआईएन 4 अंकों का होना चाहिए',
    passportMissing: 'पासपोर्ट नंबर अनिवार्य है',
  },
})
export const Otp = (): Model => ({
  otppassword: [
    presence(text.ID_Register_Otp_blank_text),
    { type: 'length', min: 4, minOnlyMessage: text.ID_invalid_msg_otp },
  ],
})

export const MpinLogin = (): Model => ({
  mpin: [presence(more.mpinMissing), { type: 'length', min: 4, max: 4, bothMessage: more.mpinLength }],
})
