import { locale, localeTable } from '#core/texts/locale'
import branchManager from '#features/Login/branchManager/branchManagerLocale.IN_En'
import signIn from '#features/Login/LoginLocale.IN_En'
import mpin from '#features/Login/mpin/mpinLocale.IN_En'
import otp from '#features/Login/otp/otpLocale.IN_En'
import recovery from '#features/Login/recovery/recoveryLocale.IN_En'
import registration from '#features/Login/registration/registrationLocale.IN_En'
import roles from '#features/Login/roles/rolesLocale.IN_En'
import { signInHelpLocale } from '#features/Login/signInHelpLocale'
import others from './LoginLocaleAll.IN_En'

/** All texts of the package in one table. The screens here read only their own parts of it. */
export const LoginLocaleAll = localeTable({
  ...signIn,
  ...mpin,
  ...otp,
  ...recovery,
  ...roles,
  ...registration,
  ...branchManager,
  ...locale.getConfigs(signInHelpLocale),
  ...others,
})

/** By this name the other applications know it, as they do the other tables. */
export { LoginLocaleAll as LoginLocale }
