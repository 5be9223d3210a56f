import { localeTable } from '#core/QEVcommon/locale'
import type English from './ostrelLocale.IN_En'

/** The texts of the widgets, and the labels of the customers' menus. */
export const ostrelLocale = await localeTable<typeof English>({
  IN_En: () => import('./ostrelLocale.IN_En'),
  IN_Hi: () => import('./ostrelLocale.IN_Hi'),
})
