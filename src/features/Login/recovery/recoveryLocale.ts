import { localeTable } from '#core/texts/locale'
import signIn from '../LoginLocale.IN_En'
import otp from '../otp/otpLocale.IN_En'
import recovery from './recoveryLocale.IN_En'

/** The texts of forgotten passwords and user ids, and of setting a password. */
export const recoveryLocale = localeTable({ ...signIn, ...otp, ...recovery })
