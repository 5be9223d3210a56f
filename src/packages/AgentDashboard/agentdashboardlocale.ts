import { localeTable } from '#core/QEVcommon/locale'
import type English from './agentdashboardlocale.IN_En'

/** The texts and colours of the dashboard. */
export const agentdashboardlocale = await localeTable<typeof English>({
  IN_En: () => import('./agentdashboardlocale.IN_En'),
  IN_Hi: () => import('./agentdashboardlocale.IN_Hi'),
})
