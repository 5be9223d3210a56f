import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import costRatio from '@material-design-icons/svg/filled/calculate.svg?raw'
import summary from '@material-design-icons/svg/filled/show_chart.svg?raw'
import { locale } from '#core/QEVcommon/locale'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { session } from '#platform/session'
import { Container, zv_button, zv_container, zv_titlebar } from '#widgets/Ostrel/basics'
import { agentdashboardlocale } from './agentdashboardlocale'
import { loadPreferences } from './preferences'
import { widgets } from './widgets'
import './Dashboard.css'

const text = locale.getConfigs(agentdashboardlocale)

/** The agent's business at a glance: a carousel of the widgets that the agent is entitled to. */
export class Dashboard extends Container {
  override itemId = 'dashboard_modern'
  /** The widget shown first, by its place among those that are there. */
  activeItemObject = 0

  override connectedCallback(): void {
    this.items = [
      zv_titlebar({
        title: text.LEFT_MENU_DASHBOARD,
        items: [
          zv_button({ icon: back, tooltip: 'Back', handler: () => this.onBack() }),
          zv_button({
            icon: costRatio,
            tooltip: text.PLAN_COST_RATIO,
            cls: 'end',
            handler: () => this.onIBCostRatio(),
          }),
          zv_button({
            icon: summary,
            tooltip: text.PERFORMANCE_SUMMARY,
            cls: 'end',
            handler: () => this.onPerformanceSum(),
          }),
        ],
      }),
      zv_container({
        cls: 'pages',
        items: widgets.flatMap(({ featureId, widget }) =>
          widget && dashboardEntitlementFilter(featureId) ? [widget()] : [],
        ),
      }),
    ]
    super.connectedCallback()
    loadPreferences(this, false)
  }

  onBack(): void {
    router.redirectTo('AgentLanding')
  }

  onIBCostRatio(): void {
    router.redirectTo('PlanYourCostRatio')
  }

  onPerformanceSum(): void {
    router.redirectTo('PerformanceSummary')
  }
}

export const agentdashboard = widget('agentdashboard', Dashboard)

/** Whether the agent's entitlements hold a feature. An entry that grants it counts more than one that does not. */
export function dashboardEntitlementFilter(featureId: string): boolean {
  const list = session.getRecord<{ featuredId?: string; enabled?: unknown }[]>('entitlementstoreData')
  return Array.isArray(list) && list.some(entry => entry?.featuredId === featureId && entry.enabled === true)
}
