import './RoleTabs.css'
import { request } from '#core/services/call'
import { rowsOf } from '#core/services/rowsOf'
import { currentApp } from '#core/session/currentApp'
import { chooseRole } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import type { Tab } from '#framework/TabPanel'
import { widget } from '#framework/widget'
import { TabPanel } from '#widgets/layout/tabs'

/** A role that somebody may choose, and the application that offers it. */
interface RoleTabRow {
  roleId: string
  roleName: string
  app: string
}

/** The file names the roles in English. */
const names = locale.getConfigs<Record<string, string>>({
  IN_En: {},
  IN_Hi: { Customer: 'व्यक्तिगत पॉलिसी धारक', Agent: 'एजेंट', Agent1: 'वूज़ा एजेंट' },
})

interface RoleTab extends Tab {
  roleId: string
}

/** The roles that this application is for, as tabs. The chosen one is the visitor's. */
export class RoleTabs extends TabPanel<RoleTab> {
  override itemId = 'menutabpanel'
  override onChange = ({ roleId }: RoleTab): void => chooseRole(roleId)

  constructor() {
    super()
    this.classList.add('switch')
  }

  /** Reads the roles. Where there is nothing to choose, the session keeps the role that the user signs in with. */
  async load(): Promise<void> {
    const { body } = await request<{ data: RoleTabRow[] }>(
      this,
      `${CDN_RESOURCES_PATH}data/MobileBrowserAppRoles.json`,
      { method: 'GET' },
    )
    const rows = rowsOf(body.data).filter(({ app }) => app === currentApp.name)
    this.tabs = rows.map(({ roleId, roleName }) => ({ roleId, text: names[roleId] ?? roleName }))
    this.hidden = rows.length < 2
    this.draw()
    if (!this.hidden) this.onChange(this.tabs[0])
  }
}

export const roletabs = widget('roletabs', RoleTabs)
