import calculate from '@material-design-icons/svg/filled/calculate.svg?raw'
import calendar_month from '@material-design-icons/svg/filled/calendar_month.svg?raw'
import arrow from '@material-design-icons/svg/filled/chevron_right.svg?raw'
import description from '@material-design-icons/svg/filled/description.svg?raw'
import lock from '@material-design-icons/svg/filled/lock.svg?raw'
import payments from '@material-design-icons/svg/filled/payments.svg?raw'
import person from '@material-design-icons/svg/filled/person.svg?raw'
import place from '@material-design-icons/svg/filled/place.svg?raw'
import policy from '@material-design-icons/svg/filled/policy.svg?raw'
import receipt_long from '@material-design-icons/svg/filled/receipt_long.svg?raw'
import support_agent from '@material-design-icons/svg/filled/support_agent.svg?raw'
import { plainHeaders, request } from '#core/services/call'
import { rowsOf } from '#core/services/rowsOf'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { alert } from '#framework/MessageBox'
import { html, icon } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { List } from '#widgets/content/lists'
import { info } from '../EntitlementsUtil'
import { dataFile } from '../portalFile'
import './AppMenuView.css'
import { closedFeature } from './closedFeature'

/** What a package offers, as the module catalogue has it. */
interface AppModule {
  moduleName: string
  /** One of the icons below, or a style class of the page's own. */
  moduleIconCls: string
  moduleRouteId?: string
  /** Opens the route even when the page is there already. */
  forceRoute?: boolean
}

interface Catalogue {
  apps: { pkgName: string; appModules?: AppModule[] }[]
}

const icons: Record<string, string> = {
  calculate,
  calendar_month,
  description,
  lock,
  payments,
  person,
  place,
  policy,
  receipt_long,
  support_agent,
}

/** By this class the customers' application gives its rows a look of their own. */
const itemCls = currentApp.name === 'Pelvo' ? 'menu_item_cls' : ''

/** The menu of the package that is open now: a row for each of its screens. */
export class AppMenuView extends List<AppModule> {
  override template = ({ moduleIconCls, moduleName }: AppModule) =>
    html`<span class="module ${itemCls}">${icon(icons[moduleIconCls] ?? moduleIconCls)}<span>${moduleName}</span>${icon(arrow)}</span>`
  override onItemTap = (module: AppModule) => this.moveTOModule(module)

  override connectedCallback(): void {
    super.connectedCallback()
    if (UserInfoFactory.getWebToken()) this.prepareModules()
    else router.redirectTo('offlineAccess')
  }

  async prepareModules(): Promise<void> {
    await this.loadAppModules()
    const apps = rowsOf((kept.getRecord('AppModules') as Catalogue | undefined)?.apps)
    const open = apps.findLast(({ pkgName, appModules }) => appModules && pkgName === kept.get('activePkg'))
    if (!open?.appModules) return
    this.rows = open.appModules
    this.draw()
  }

  /** Fetches the catalogue once per session of the browser, in the language of that moment. */
  async loadAppModules(): Promise<void> {
    if (kept.get('AppModules')) return
    const inHindi = UserInfoFactory.getUserLocale() === 'IN_Hi'
    const { ok, text } = await request<Catalogue>(this, dataFile(inHindi ? 'AppModules_Hi' : 'AppModules'), {
      method: 'GET',
      mask: true,
      signedIn: true,
      headers: { ...plainHeaders(), USER_ID: UserInfoFactory.getUserId() ?? '', APP_ID: 'TUZ' },
    })
    if (!ok) return
    kept.set('AppModules', text)
    // A customer's first stop.
    router.redirectTo('MyProfileDigitalKYC')
  }

  /** Only the customers' services are switched on and off one by one. */
  moveTOModule({ moduleRouteId, forceRoute }: AppModule): void {
    if (!moduleRouteId) return
    const isGated = currentApp.name === 'Pelvo' && moduleRouteId !== 'DashBoard'
    const refusal = isGated && closedFeature(moduleRouteId)
    if (refusal) alert(info, refusal)
    else router.redirectTo(moduleRouteId, forceRoute)
  }
}

export const zv_appmenuview = widget('zv_appmenuview', AppMenuView)
