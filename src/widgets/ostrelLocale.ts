import { localeTable } from '#core/texts/locale'
import texts from './ostrelLocale.IN_En'

/** The texts of the widgets, and the labels of the customers' menus. */
export const ostrelLocale = localeTable(texts)
