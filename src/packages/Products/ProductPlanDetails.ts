/*
 * Shows the description of one plan, with buttons to work out its premium and to buy it. Which
 * plan it is comes from the session: productPlanNumber, planText and SelectedPlan have to be set
 * before the screen is made. The constructor fills the title and the page region, then starts
 * loading the description, which arrives later or gives way to a failure notice that can try
 * again.
 */
import calculate from '@material-design-icons/svg/filled/calculate.svg?raw'
import openInNew from '@material-design-icons/svg/filled/open_in_new.svg?raw'
import { cleanMarkup } from '#core/content/cleanMarkup'
import { showPlanPage } from '#core/content/planCatalogue'
import { configUrl } from '#core/services/config'
import { openExternal } from '#core/services/openExternal'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { showBusy } from '#framework/busy'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { failure } from '#widgets/content/failure'
import { zv_label } from '#widgets/content/label'
import { zv_dock } from '#widgets/layout/dock'
import { CatalogueScreen } from './CatalogueScreen'
import { ProductsLocale } from './ProductsLocale'
import './ProductPlanDetails.css'

const text = locale.getConfigs(ProductsLocale)

/** Plans that can't be quoted. */
const withoutCalculator = ['616']

/** Where a plan is bought, if it has a page of its own for that. */
const buyPages: Record<string, string | undefined> = {
  624: configUrl.pelvo.ID_URL_FOR_CORBELIN,
  362: configUrl.pelvo.ID_URL_FOR_POMERAD,
  517: configUrl.pelvo.ID_URL_FOR_AMBRISEL,
  638: configUrl.pelvo.ID_URL_FOR_QUORVIK,
  617: configUrl.pelvo.ID_URL_FOR_CHELMORIA,
  640: configUrl.pelvo.ID_URL_FOR_TRUVESK,
}

/** The page that describes a plan, and the ways to quote and to buy it. */
export class ProductPlanDetails extends CatalogueScreen {
  planNumber = kept.get('productPlanNumber')
  /**
   * Needs planNumber above it, and both buttons below read it. For '616' it is false: the
   * calculator is hidden and buying becomes the main button.
   */
  isQuoted = !withoutCalculator.includes(this.planNumber)

  conDynamicHtml = zv_label({ cls: 'prose qev-productplancontent' })
  premiumCalBtn = zv_button({
    text: text.ID_Login_Label_PremiumCalculator,
    icon: calculate,
    cls: 'main',
    hidden: !this.isQuoted,
    handler: onClickZOZ,
  })
  buyPlan = zv_button({
    text: text.QEV_PRODUCTS_BUYPLAN,
    icon: openInNew,
    cls: this.isQuoted ? 'second' : 'main',
    // Plan '624' goes to the page listed for it; a number that isn't in buyPages, or whose address
    // is undefined, goes to the general one.
    handler: () =>
      void openExternal(buyPages[this.planNumber] ?? configUrl.pelvo.QEV_BUYPLAN, '_blank', 'location=no'),
  })

  constructor() {
    super()
    this.qnititlebar.set({ title: kept.get('planText').replaceAll('_', ' ') })
    this.centerRegion.add(this.conDynamicHtml, zv_dock({ items: [this.buyPlan, this.premiumCalBtn] }))
    // Not awaited, so the title and the buttons are there while the description is still loading.
    this.loadURL(kept.get('SelectedPlan'))
  }

  private async loadURL(address: string) {
    // Without an address the description stays empty, and neither the busy sign nor a failure is
    // shown.
    if (!address) return
    showBusy(this.conDynamicHtml, true)
    const isThere = await showPlanPage(this.planNumber, address, page =>
      this.conDynamicHtml.set({ text: cleanMarkup(page) }),
    )
    showBusy(this.conDynamicHtml, false)
    // The retry runs this method again with the same address, so it doesn't depend on what the
    // session holds by then.
    if (!isThere) this.conDynamicHtml.set({ text: failure(text.NO_PAGE, () => void this.loadURL(address)) })
  }

  override onTapBack(): void {
    // With no previous route there is no screen of the portal to go back to, so the list of plans
    // takes this one's place.
    if (router.previous === undefined) router.replace('Products')
    else history.back()
  }
}

/** The quote's list of plans finds the number of this one in the session. */
function onClickZOZ(): void {
  kept.set('previousPage', 'products')
  router.redirectTo('zoz/basicinfo')
}

export const productplandetails = widget('productplandetails', ProductPlanDetails)
