import { localeTable } from '#core/texts/locale'
import branchManager from './branchManager/branchManagerLocale.IN_En'
import signIn from './LoginLocale.IN_En'
import others from './LoginLocaleAll.IN_En'
import mpin from './mpin/mpinLocale.IN_En'
import otp from './otp/otpLocale.IN_En'
import recovery from './recovery/recoveryLocale.IN_En'
import registration from './registration/registrationLocale.IN_En'
import roles from './roles/rolesLocale.IN_En'

/** All texts of the package in one table. The screens here read only their own parts of it. */
export const LoginLocaleAll = localeTable({
  ...signIn,
  ...mpin,
  ...otp,
  ...recovery,
  ...roles,
  ...registration,
  ...branchManager,
  ...others,
})
