import { localeTable } from '#core/QEVcommon/locale'
import type English from './LoginLocale.IN_En'

/** The texts that signing in and out reads. `LoginLocaleAll` adds those of the package's other screens. */
export const LoginLocale = await localeTable<typeof English>({
  IN_En: () => import('./LoginLocale.IN_En'),
  IN_Hi: () => import('./LoginLocale.IN_Hi'),
})
