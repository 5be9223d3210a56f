import { localeTable } from '#core/QEVcommon/locale'
import type English from './HeaderLocale.IN_En'

/** The texts of the header and its menus. */
export const HeaderLocale = await localeTable<typeof English>({
  IN_En: () => import('./HeaderLocale.IN_En'),
  IN_Hi: () => import('./HeaderLocale.IN_Hi'),
})
