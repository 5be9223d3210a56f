/*
 * Turns the English texts into the table that `locale.getConfigs` takes.
 */
import { localeTable } from '#core/texts/locale'
import texts from './qnicommonLocale.IN_En'

export const qnicommonLocale = localeTable(texts)
