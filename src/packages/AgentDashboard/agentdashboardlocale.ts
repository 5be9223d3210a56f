import { localeTable } from '#core/texts/locale'
import texts from './agentdashboardlocale.IN_En'

/** The texts and colours of the dashboard. */
export const agentdashboardlocale = localeTable(texts)
