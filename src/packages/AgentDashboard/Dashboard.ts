/*
 * Puts together the agent's dashboard: a title bar with buttons to other screens, and a carousel
 * of widgets. The carousel is empty when the screen is made; it is filled once the screen is
 * attached to the page, with the widgets that the agent's entitlements allow. The preferences are
 * loaded a second later, so that they don't hold up what is seen first.
 */
import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import summary from '@material-design-icons/svg/filled/show_chart.svg?raw'
import costRatio from '@material-design-icons/svg/filled/storage.svg?raw'
import { EntitlementsUtil } from '#core/session/EntitlementsUtil'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { after } from '#framework/Component'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { Container } from '#widgets/layout/containers'
import { zv_carousel } from '#widgets/layout/panels'
import { zv_titlebar } from '#widgets/layout/titlebar'
import { agentdashboardlocale } from './agentdashboardlocale'
import { loadPreferences } from './preferences'
import { showWidgets, widgets } from './widgets'
import './Dashboard.css'

const text = locale.getConfigs(agentdashboardlocale)

/** The agent's business at a glance: the widgets that the agent is entitled to, on a phone one at a time. */
export class Dashboard extends Container {
  override itemId = 'dashboard_modern'
  /** The widget shown first, by its place among those that are there. */
  activeItemObject = 0
  /**
   * Declared before items, which places it below the title bar.
   */
  dashboard_container = zv_carousel({ title: text.LEFT_MENU_DASHBOARD, named: true })

  override items = [
    zv_titlebar({
      title: text.LEFT_MENU_DASHBOARD,
      items: [
        zv_button({ icon: back, tooltip: words.BACK, handler: () => this.onBack() }),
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
    this.dashboard_container,
  ]

  /**
   * Runs whenever the screen is attached, so the entitlements are asked at that time and not when
   * the class is made.
   */
  override connectedCallback(): void {
    super.connectedCallback()
    // Filtering comes before the choice of the first widget, as activeItemObject counts within the
    // filtered list. If the second of three widgets isn't allowed, place 1 means the third.
    const entitled = widgets.filter(({ featureId }) => EntitlementsUtil.isEnabled(featureId))
    showWidgets(this.dashboard_container, entitled, this.activeItemObject)
    kept.set('dashboard', 'agentdashboard')
    // Nothing here goes by them: they come after what the agent has opened.
    after(1000, this, () => loadPreferences(this))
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
