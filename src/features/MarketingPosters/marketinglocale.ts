import { localeTable } from '#core/texts/locale'
import texts from './marketinglocale.IN_En'

/** The texts of the marketing screens. */
export const marketinglocale = localeTable(texts)
