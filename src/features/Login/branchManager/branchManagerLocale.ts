import { localeTable } from '#core/texts/locale'
import signIn from '../LoginLocale.IN_En'
import otp from '../otp/otpLocale.IN_En'
import recovery from '../recovery/recoveryLocale.IN_En'
import roles from '../roles/rolesLocale.IN_En'
import branchManager from './branchManagerLocale.IN_En'

/** The texts of a branch manager's screens. */
export const branchManagerLocale = localeTable({
  ...signIn,
  ...otp,
  ...recovery,
  ...roles,
  ...branchManager,
})
