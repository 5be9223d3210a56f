import { type LocaleTable, locale, localeTable } from '#core/QEVcommon/locale'
import { LoginLocale as signIn } from './LoginLocale'
import type SignIn from './LoginLocale.IN_En'
import type Others from './LoginLocaleAll.IN_En'

const others = await localeTable<typeof Others>({
  IN_En: () => import('./LoginLocaleAll.IN_En'),
  IN_Hi: () => import('./LoginLocaleAll.IN_Hi'),
})
Object.assign(locale.getConfigs(signIn), locale.getConfigs(others))

/** All texts of the package, for the screens of registration, recovery and the branch manager. */
export const LoginLocale = signIn as LocaleTable<typeof SignIn & typeof Others>
