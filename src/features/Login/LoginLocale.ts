import { localeTable } from '#core/texts/locale'
import texts from './LoginLocale.IN_En'

/** The texts that signing in and out reads. `LoginLocaleAll` adds those of the package's other screens. */
export const LoginLocale = localeTable(texts)
