import { localeTable } from '#core/texts/locale'
import texts from './HeaderLocale.IN_En'

/** The texts of the header and its menus. */
export const HeaderLocale = localeTable(texts)
