import { localeTable } from '#core/texts/locale'
import signIn from '../LoginLocale.IN_En'
import otp from './otpLocale.IN_En'

/** The texts of one-time passwords. */
export const otpLocale = localeTable({ ...signIn, ...otp })
