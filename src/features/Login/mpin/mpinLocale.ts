import { localeTable } from '#core/texts/locale'
import signIn from '../LoginLocale.IN_En'
import mpin from './mpinLocale.IN_En'

/** The texts of signing in with an MPIN. */
export const mpinLocale = localeTable({ ...signIn, ...mpin })
