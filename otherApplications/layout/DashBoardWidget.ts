/*
 * Builds the tile of one application from a label, an optional carousel and three buttons. The
 * buttons are created in any case, and the flags merely decide which are hidden, once, when the
 * tile is made.
 */
import type { Settings } from '#framework/Component'
import type { Handler } from '#framework/handler'
import { type Button, zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { composite } from '#widgets/layout/composite'
import type { Container } from '#widgets/layout/containers'
import { zv_carousel } from '#widgets/layout/panels'
import './DashBoardWidget.css'

interface DashBoardWidget extends Settings<Container> {
  packageName?: string
  /**
   * A CSS colour. Left empty, it sets no inline colour and the stylesheet decides.
   */
  backColor?: string
  /** What the application offers, shown one after the other. */
  modules?: Node[]
  /**
   * Unless this is set, `modules` are not shown at all.
   */
  needCarousel?: boolean
  /**
   * Swaps SUBSCRIBE + for PROCEED APP. It has no effect on UNSUBSCRIBE.
   */
  isSubScribe?: boolean
  /** Whether the subscription can be ended here. */
  hideSubScribe?: boolean
  /**
   * If left out, the handler is the name 'onSubScribeClick'.
   */
  subScribeClick?: Handler<[Button]>
  unSubScribeClick?: Handler<[Button]>
  proceedClick?: Handler<[Button]>
}

/** The tile of an application that can be subscribed to. */
export function zv_dashboardwidget({
  packageName = '',
  backColor = '',
  modules = [],
  needCarousel = false,
  isSubScribe = false,
  hideSubScribe = false,
  subScribeClick = 'onSubScribeClick',
  unSubScribeClick = 'unSubScribeClick',
  proceedClick = 'onProceedClick',
  ...settings
}: DashBoardWidget = {}): Container {
  const tile = composite(
    'zv_dashboardwidget',
    [
      zv_label({ text: packageName, cls: 'name' }),
      ...(needCarousel ? [zv_carousel({ title: packageName, items: modules, delay: 2000 })] : []),
      zv_button({ text: 'SUBSCRIBE +', handler: subScribeClick, hidden: isSubScribe }),
      zv_button({ text: 'UNSUBSCRIBE', handler: unSubScribeClick, hidden: !hideSubScribe }),
      zv_button({ text: 'PROCEED APP', handler: proceedClick, hidden: !isSubScribe, cls: 'main' }),
    ],
    settings,
  )
  // Set on the finished element, since `composite` is given no colour.
  tile.style.backgroundColor = backColor
  return tile
}
