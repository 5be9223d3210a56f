import { frameOf } from '#core/content/uploads'
import { view } from '#core/pages/view'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { qnicommonheader } from '../Header'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import './ProductDescriptionContainer.css'

const text = locale.getConfigs(qnicommonLocale)

/** The page that describes a plan. It lies over the comparison, which keeps what was typed. */
export class ProductDescriptionContainer extends QuoteScreen {
  override itemId = 'productdescriptioncontainerid'
  productDesc = zv_label()
  override content = [this.productDesc]
  override buttons = [zv_button({ text: text.BACK, cls: 'main', handler: () => history.back() })]

  protected override bars(): Node[] {
    return [qnicommonheader({ screen: text.PLAN })]
  }

  /** The phone's own way back leads to the comparison, too, and not past it. */
  override connectedCallback(): void {
    super.connectedCallback()
    history.pushState(null, '')
    window.addEventListener('popstate', () => view.showHiddenView('compareQuoteZOZ', this.itemId), {
      signal: this.signal,
    })
  }
}

const productdescriptioncontainer = widget('productdescriptioncontainer', ProductDescriptionContainer)

/** The page is to be read: a script in it doesn't run, and nothing in it reaches the portal around it. */
export function openPlanPage(address: string): void {
  const page = productdescriptioncontainer()
  page.productDesc.set({ text: frameOf(address, text.PLAN) })
  view.hideAndAddViewBase('compareQuoteZOZ', page, 'zoz')
}
