import { locale, localeTable } from '#core/QEVcommon/locale'
import type English from './LoginLocale.IN_En'

/** The texts that signing in and out reads. `LoginLocaleAll` adds those of the package's other screens. */
export const LoginLocale = await localeTable<typeof English>({
  IN_En: () => import('./LoginLocale.IN_En'),
  IN_Hi: () => import('./LoginLocale.IN_Hi'),
})

/** What a service's result code says to the user: its own text, or the generic one where it has none. */
export function resultText(code: string | number, family = 'QEV_ROLE_LOGIN_'): string {
  const texts: Record<string, string> = locale.getConfigs(LoginLocale)
  return texts[family + code] ?? texts.ID_LOGIN_GENERIC_TEXT
}
