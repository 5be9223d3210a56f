import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import { goBack } from '#core/pages/goBack'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { Container } from '#widgets/layout/containers'
import { zv_carousel } from '#widgets/layout/panels'
import { zv_titlebar } from '#widgets/layout/titlebar'
import { agentdashboardlocale } from './agentdashboardlocale'
import { defaultPreferenceFlags, loadPreferences } from './preferences'
import { showWidgets, widgets } from './widgets'
import './Dashboard.css'

const text = locale.getConfigs(agentdashboardlocale)

/** The dashboard of VUZA agents: of its first four widgets, those that the agent wants to see. */
export class ZiviVeAgentDashboard extends Container {
  /** The widget shown first, by its place among those that are there. */
  activeItemObject = 0
  dashboard_container = zv_carousel({ title: text.LEFT_MENU_DASHBOARD, named: true })

  override items = [
    zv_titlebar({
      title: text.LEFT_MENU_DASHBOARD,
      items: [zv_button({ icon: back, tooltip: words.BACK, handler: () => this.onVuzaBack() })],
    }),
    this.dashboard_container,
  ]

  override connectedCallback(): void {
    super.connectedCallback()
    // The ways back from lists and targets lead here again.
    kept.set('dashboard', 'ziviveagentdashboard')
    this.fill()
  }

  async fill(): Promise<void> {
    const known = await loadPreferences(this, true)
    if (!known) alert(text.FAILURE, text.NETWORK_ERROR)
    const flags = known ?? defaultPreferenceFlags
    const shown = widgets.slice(0, 4).filter(({ reference }) => flags[reference] === 'N')
    showWidgets(this.dashboard_container, shown, this.activeItemObject)
  }

  /** One step back, unless that is the list or form that has just led here. */
  onVuzaBack(): void {
    if (router.previous?.startsWith('agent/')) router.redirectTo('AgentLanding')
    else goBack()
  }
}

export const ziviveagentdashboard = widget('ziviveagentdashboard', ZiviVeAgentDashboard)
