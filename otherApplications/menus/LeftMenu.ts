import document from '@material-design-icons/svg/filled/description.svg?raw'
import user from '@material-design-icons/svg/filled/person.svg?raw'
import signOut from '@material-design-icons/svg/filled/power_settings_new.svg?raw'
import { getFeedbackHelp } from '#core/content/helpPages'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_container } from '#widgets/layout/containers'
import { Sheet } from '#widgets/layout/overlays'
import type { TreeEntry } from '../content/trees'
import { zv_treelistmodern } from '../content/trees'
import { EntitlementsUtil, type MenuNode } from '../EntitlementsUtil'
import { ostrelLocale } from '../texts/tables'
import './LeftMenu.css'

/** An entry leads to `routeId`, else to `viewType`, or only holds others. */
export interface LeftMenuEntry extends TreeEntry, MenuNode {}

/** For screens that have no entries of their own. */
export const defaultChildrens: readonly LeftMenuEntry[] = [
  {
    itemId: 'leftmenu_products',
    text: locale.getConfigs(ostrelLocale).MYAPPS,
    iconCls: document,
    routeId: 'DashBoard',
  },
]

/** The menu of the signed-in screens. Make a new one each time: `leftmenutreelist({ childrens }).show()`. */
export class LeftMenu extends Sheet {
  childrens: readonly LeftMenuEntry[] = []
  override side = 'left' as const
  override title = words.MENU

  navtreelist = zv_treelistmodern<LeftMenuEntry>({
    onSelect: entry => EntitlementsUtil.onNavigationTreeSelectionChange(entry),
  })
  override items = [
    zv_container({
      itemId: 'leftmenu_topContainer',
      items: [
        zv_button({
          itemId: 'leftmenu_usericon',
          icon: user,
          cls: 'line',
          text: `${words.WELCOME}\u00a0${kept.get('profileUserName')}`,
          handler: () => this.onCustomerProfile(),
        }),
        zv_button({
          itemId: 'leftmenu_signout',
          icon: signOut,
          tooltip: words.SIGN_OUT,
          handler: () => this.onsignOutTap(),
        }),
      ],
    }),
    this.navtreelist,
  ]

  override draw(): void {
    this.navtreelist.set({ entries: this.childrens })
    super.draw()
  }

  onCustomerProfile(): void {
    this.close()
    router.redirectTo('ProfileManagement')
  }

  onsignOutTap(): void {
    this.close()
    router.redirectTo('signout')
  }

  onHomeTap(): void {
    router.redirectTo('DashBoard')
  }

  getFeedbackHelp = getFeedbackHelp

  getKeyByValue = EntitlementsUtil.getKeyByValue

  /** Leaves in the administration's menu what is granted there. */
  enableEntitlements(menu: LeftMenu = this): void {
    menu.set({ childrens: EntitlementsUtil.enableEntitlements(menu.childrens, 'resourceName') })
  }

  /** Pages for wide screens lead to a locator from here. In these, the menu's entries do. */
  onLocatorChange(): void {}

  /** Shows the icons alone. */
  layoutChange(): void {
    this.navtreelist.classList.toggle('narrow')
  }
}

export const leftmenutreelist = widget('leftmenutreelist', LeftMenu)
