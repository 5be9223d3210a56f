/*
 * Builds the header widgets from one table of buttons, so that an icon or tooltip is set once for
 * all of them. Each widget picks its buttons by `itemId` and adds what differs, such as a
 * handler's name or `hidden`. Two headers also copy their own fields into their parts whenever
 * they draw.
 */
import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import align from '@material-design-icons/svg/filled/format_align_left.svg?raw'
import menu from '@material-design-icons/svg/filled/menu.svg?raw'
import bell from '@material-design-icons/svg/filled/notifications.svg?raw'
import person from '@material-design-icons/svg/filled/person.svg?raw'
import power from '@material-design-icons/svg/filled/power_settings_new.svg?raw'
import search from '@material-design-icons/svg/filled/search.svg?raw'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import type { Settings } from '#framework/Component'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { type Button, zv_button } from '#widgets/content/button'
import { zv_img, zv_label } from '#widgets/content/label'
import { languageSelect } from '#widgets/menus/selects'
import { portalFile } from '../portalFile'
import { HeaderLocale, ostrelLocale } from '../texts/tables'
import { CustomerModernHeaderViewController, Header } from './customerHeaders'

/** The headers of the insurer's other applications. Their buttons call the screen that holds them, where it can. */

const { ID_NOTIFICATIONS } = locale.getConfigs(HeaderLocale)
const { ID_DASHBOARD_LEFTMENU_PROFILE, SEARCH_LANDING_APPLY_SMALL } = locale.getConfigs(ostrelLocale)

const logo = portalFile('resources/images/qev-logo.png')

/**
 * The keys become the buttons' `itemId`s, and `button` accepts no others. What stands here is the
 * default for every header, so `headersearchitemId` starts hidden and `headerleftalignitemId`
 * disabled wherever they are used.
 */
const buttons = {
  headerbarBtnItemID: { icon: menu, tooltip: words.MENU },
  headerleftarrowitemId: { icon: back, tooltip: words.BACK },
  headerlogoitemId: { text: html`<img src=${logo} alt="QEV" />`, tooltip: words.HOME },
  headerbellitemId: { icon: bell, tooltip: ID_NOTIFICATIONS },
  headercustomerimgitemId: { icon: person, tooltip: ID_DASHBOARD_LEFTMENU_PROFILE.trim() },
  headerleftalignitemId: { icon: align, tooltip: words.MENU, disabled: true },
  headersearchitemId: { icon: search, tooltip: SEARCH_LANDING_APPLY_SMALL, hidden: true },
  leftmenu_signout: { icon: power, tooltip: words.SIGN_OUT, cls: 'end' },
}

/**
 * The order of the spreads matters: `settings` comes last and wins over the table.
 * `button('headerleftarrowitemId', { hidden: true })` keeps the table's icon and tooltip and only
 * adds `hidden`.
 */
const button = (itemId: keyof typeof buttons, settings: Settings<Button> = {}) =>
  zv_button({ itemId, ...buttons[itemId], ...settings })

export const d2cgenericmodernheader = widget(
  'd2cgenericmodernheader',
  class extends Header {
    /**
     * The logo is a plain image here, while `csgenericmodernheader` shows it inside a button that
     * has a handler.
     */
    override items = [
      button('headerbarBtnItemID'),
      button('headerleftarrowitemId', { hidden: true }),
      zv_img({ src: logo, alt: 'QEV' }),
      button('headerbellitemId'),
      button('headerleftalignitemId'),
      button('headersearchitemId'),
    ]
  },
)

export const csgenericmodernheader = widget(
  'csgenericmodernheader',
  class extends CustomerModernHeaderViewController {
    /**
     * `onHeaderprofilepicClick` is a method of the class extended here, so renaming it there means
     * changing this string too.
     */
    override items = [
      button('headerbarBtnItemID'),
      button('headerleftarrowitemId', { hidden: true }),
      button('headerlogoitemId', { handler: 'onHeaderLogoClick' }),
      button('headerbellitemId'),
      button('headercustomerimgitemId', { handler: 'onHeaderprofilepicClick' }),
      button('headerleftalignitemId'),
      button('headersearchitemId'),
    ]
  },
)

class QEVCustomerGenericModernHeader extends Header {
  override itemId = 'ModernHeaderItemId'
  /** The application's first page has no menu here. */
  mainHeader = false
  /** Pages without a way back. */
  commonHeader = false

  /**
   * `menu` and `back` must stand above `items`: fields are set from top to bottom, and `items`
   * would otherwise hold undefined in their place.
   */
  menu = button('headerbarBtnItemID', { handler: 'onSliderIconTap' })
  back = button('headerleftarrowitemId', { handler: 'onHeaderBackTap' })
  override items = [
    this.menu,
    this.back,
    button('headerlogoitemId', { handler: 'onLogoTap' }),
    button('leftmenu_signout', { handler: 'onsignOutTap' }),
  ]

  /**
   * The flags say what to hide, not what to show: `mainHeader = true` hides the menu button and
   * `commonHeader = true` the back button. With both left at false, both buttons show.
   */
  override draw(): void {
    this.menu.hidden = this.mainHeader
    this.back.hidden = this.commonHeader
  }
}
export const qevgenericmodernheader = widget('qevgenericmodernheader', QEVCustomerGenericModernHeader)

/**
 * The title is a setting of the header, but the label inside shows it. `draw` carries it over, so
 * text set directly on the label is replaced at the next draw. The label must be declared before
 * `items`, which holds it.
 */
class LoginHeader extends Header {
  override title = ''
  titleId = zv_label({ itemId: 'titleId', cls: 'loginheadertext' })
  override items = [this.titleId]

  override draw(): void {
    this.titleId.set({ text: this.title })
  }
}
export const loginheader = widget('loginheader', LoginHeader)

export const qevmodernloginheader = widget(
  'qevmodernloginheader',
  class extends Header {
    override items = [zv_img({ src: logo, alt: 'QEV' }), languageSelect().set({ cls: 'end' })]
  },
)
