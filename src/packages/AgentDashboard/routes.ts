import { changeView, stay } from '#core/pages/pages'
import { hasPage, putIn } from '#core/pages/view'
import { kept } from '#core/session/kept'
import { startPages } from '#core/session/startPages'
import { withSession } from '#core/session/withSession'
import type { Component } from '#framework/Component'
import type { Container } from '#framework/Container'
import { find, findType } from '#framework/find'
import { typesOf } from '#framework/widget'
import { agentclaimsInformation } from './ClaimsInformation'
import { commissiongrowthdataview } from './CommissionGrowthDataView'
import { performancesummary } from './PerformanceSummary'
import { planyourcostratio } from './PlanYourCostRatio'
import { policypersistencydetails } from './PolicyPersistencyDetails'
import { portfoliodetails } from './PortfolioDetails'
import { targetpolicies } from './TargetPolicies'
import { targetsetandmodifiedpolicies } from './TargetSetAndModifiedPolicies'

/** The package's screens: some in place of the whole page, some in place of the carousel (`changePackageView`). */
export const routes = withSession(
  [
    { path: 'agent/businessperformance', action: () => changeView(targetpolicies()) },
    { path: 'agent/targetSetAndModified', action: () => changeView(targetsetandmodifiedpolicies()) },
    { path: 'PlanYourCostRatio', action: () => changeView(planyourcostratio()) },
    { path: 'PerformanceSummary', action: () => changeView(performancesummary()) },
    { path: 'agent/claimsinformation', action: () => changePackageView(agentclaimsInformation()) },
    { path: 'agent/policypersistency', action: () => changePackageView(policypersistencydetails()) },
    { path: 'agent/portfolioinformation', action: () => changePackageView(portfoliodetails()) },
    { path: 'agent/commissiongrowthdetails', action: () => changePackageView(commissiongrowthdataview()) },
    // Menus may name these two. Here the page stays as it is.
    { path: 'dashboard', action: () => {} },
    { path: 'viewComplaintStatus', action: () => {} },
  ],
  startPages.agents,
)

/**
 * Shows a screen in place of what the dashboard holds. On another page there is no place for it; one that was loaded
 * anew holds nothing yet.
 */
export function changePackageView(view: Component): void {
  const dashboard = find<Container>('dashboard_modern') ?? findType<Container>('ziviveagentdashboard')
  if (!dashboard) return hasPage() ? stay() : changeView(view)
  putIn(dashboard, view)
  kept.set('activeView', typesOf(view)[0])
}
