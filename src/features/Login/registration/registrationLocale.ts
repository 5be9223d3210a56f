import { localeTable } from '#core/texts/locale'
import signIn from '../LoginLocale.IN_En'
import otp from '../otp/otpLocale.IN_En'
import recovery from '../recovery/recoveryLocale.IN_En'
import roles from '../roles/rolesLocale.IN_En'
import registration from './registrationLocale.IN_En'

/** The texts of registration, and of the links that confirm contact data. */
export const registrationLocale = localeTable({ ...signIn, ...otp, ...recovery, ...roles, ...registration })
