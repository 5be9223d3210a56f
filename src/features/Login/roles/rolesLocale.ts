import { localeTable } from '#core/texts/locale'
import signIn from '../LoginLocale.IN_En'
import recovery from '../recovery/recoveryLocale.IN_En'
import roles from './rolesLocale.IN_En'

/** The texts of the sign-ins of customers, staff and group schemes. */
export const rolesLocale = localeTable({ ...signIn, ...recovery, ...roles })
