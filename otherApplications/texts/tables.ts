/*
 * Joins English tables from the portal's own modules with further texts kept for other
 * applications, and hands each result to `localeTable`. Where a key stands in both halves, the
 * later spread wins, so the further text replaces the portal's.
 */
import header from '#core/header/HeaderLocale.IN_En'
import common from '#core/texts/constants.IN_En'
import { localeTable } from '#core/texts/locale'
import marketing from '#features/MarketingPosters/marketinglocale.IN_En'
import quotes from '#features/ZOZCommon/qnicommonLocale.IN_En'
import dashboard from '#packages/AgentDashboard/agentdashboardlocale.IN_En'
import widgets from '#widgets/ostrelLocale.IN_En'
import rest from '../../reference/constantsUnread.IN_En'
import others from './unreadTexts.IN_En'

/** Whole tables of texts: what the portal reads of each, and what only other applications do. */
export const ostrelLocale = localeTable({ ...widgets, ...others.ostrelLocale })
export const HeaderLocale = localeTable({ ...header, ...others.HeaderLocale })
export const marketinglocale = localeTable({ ...marketing, ...others.marketinglocale })
export const qnicommonLocale = localeTable({ ...quotes, ...others.qnicommonLocale })
export const agentdashboardlocale = localeTable({ ...dashboard, ...others.agentdashboardlocale })
/**
 * The groups are joined one by one. Spreading `common` and `rest` as wholes would let
 * `rest.Common` replace `common.Common` instead of adding to it.
 */
export const constants = localeTable({
  Common: { ...common.Common, ...rest.Common },
  Global: { ...common.Global, ...rest.Global },
  CommonForApps: { ...common.CommonForApps, ...rest.CommonForApps },
  EnableApp: rest.EnableApp,
  ConsoleFlag: rest.ConsoleFlag,
})
