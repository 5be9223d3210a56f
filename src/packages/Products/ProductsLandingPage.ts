import campaign from '@material-design-icons/svg/filled/campaign.svg?raw'
import go from '@material-design-icons/svg/filled/chevron_right.svg?raw'
import { loadFeed } from '#core/content/contentFeed'
import { keepsPlans, showCatalogue } from '#core/content/planCatalogue'
import { goToStart } from '#core/pages/goBack'
import { takePlace } from '#core/pages/place'
import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { showBusy } from '#framework/busy'
import { beginAt } from '#framework/focus'
import { type Content, html, icon } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { safeAddress } from '#platform/safeAddress'
import { failure } from '#widgets/content/failure'
import { zv_dataview } from '#widgets/content/lists'
import { zv_container } from '#widgets/layout/containers'
import { CatalogueScreen } from './CatalogueScreen'
import { type Category, categoriesOf, lookOf, type Plan } from './categories'
import { ProductsLocale } from './ProductsLocale'
import './ProductsLandingPage.css'

const text = locale.getConfigs(ProductsLocale)

/** An item of the moving line, as the content service calls it. */
interface News {
  title?: string
  contentDescription?: string
  langCode?: string
}

/** The page from which the user came to the catalogue. */
let before: string | undefined

/** The news of the last visit stand there at once, so that the plans below don't move under a thumb. */
let latestNews: readonly News[] = []

/** The insurer's plans: first their categories, then the plans of the one that is tapped. */
export class ProductsLandingPage extends CatalogueScreen {
  /** Begins with the plans of all categories. */
  showsAllPlans = false
  allPlans?: Plan[]
  category?: Category

  scrolltext = zv_dataview<News>({
    cls: 'news',
    template: news => html`${icon(campaign)}<span><b>${text.NEW}</b>${news.contentDescription}</span>`,
    rows: latestNews,
    hidden: !latestNews.length,
  })
  selectproductRef = zv_dataview<Category>({
    cls: 'categories',
    emptyText: text.NO_RECORDS,
    template: category => this.categoryRow(category),
    onItemTap: category => this.filterItems(category),
  })
  productsListStoreRef = zv_dataview<Plan>({
    cls: 'plans',
    hidden: true,
    emptyText: text.NO_RECORDS,
    template: planRow,
    groupBy: plan => (this.category ? '' : plan.planType),
    onItemTap: plan => this.openPlan(plan),
  })
  productscontainer = zv_container({
    cls: 'productscontainer',
    items: [this.selectproductRef, this.productsListStoreRef],
  })

  constructor() {
    super()
    this.qnititlebar.set({ title: text.ID_DASHBOARD_LEFTMENU_KNOWYOURPRODUCTS })
    this.centerRegion.add(this.scrolltext, this.productscontainer)
    if (router.previous !== 'productplans') before = router.previous
    kept.remove('productPlanNumber')
    // A category has its own place in the history, so that the phone's back button leads to the others.
    addEventListener('popstate', () => router.hash === router.shown.route && this.show(this.inHistory()), {
      signal: this.signal,
    })
    this.onLoadScrollText()
    this.load()
  }

  /** The news stand still: a text that moves can't be read in the sun. */
  private async onLoadScrollText() {
    const items = await loadFeed<News>(this, configUrl.cms.QEV_CMS_SCROLL_URL, {
      channel: 'CustomerApp',
      signedIn: false,
    })
    if (!items) return
    latestNews = items.filter(news => news.title === 'NEW_PRODUCT' && news.contentDescription)
    this.scrolltext.set({ rows: latestNews, hidden: !latestNews.length })
  }

  private async load() {
    showBusy(this.centerRegion, true)
    const isThere = await showCatalogue(this, (types, plans) =>
      this.receive(categoriesOf(types, plans, text.HEALTH_PLANS)),
    )
    showBusy(this.centerRegion, false)
    if (!isThere) this.selectproductRef.set({ rows: [], emptyText: this.noCatalogue() })
  }

  private receive(categories: Category[]) {
    this.selectproductRef.set({ rows: categories, emptyText: text.NO_RECORDS })
    if (this.showsAllPlans) this.allPlans = categories.flatMap(({ plans }) => plans)
    const category = this.inHistory() ?? this.category
    // The page was loaded anew in a category.
    if (category && !this.category) return this.show(category)
    // Whoever is in one by now stays there.
    this.category = category
    this.selectproductRef.set({ current: category })
    const plans = category?.plans ?? this.allPlans
    if (plans) this.showPlans(plans)
  }

  /** The category that the browser's history is at. */
  private inHistory = () => this.selectproductRef.rows.find(({ name }) => name === history.state?.category)

  private noCatalogue = () => {
    const { ID_NETWORK_FAILURE_MESSAGE } = locale.getConfigs(constants).CommonForApps
    // A database that doesn't answer has them all the same.
    const message = navigator.onLine || keepsPlans() ? ID_NETWORK_FAILURE_MESSAGE : text.NO_CATALOGUE
    return failure(message, () => void this.load())
  }

  private categoryRow(category: Category): Content {
    const look = lookOf(category)
    return html`<div class="category">
      <span class="badge ${look.colour}">${icon(look.icon)}</span>
      <b>${category.name}</b>
      <small>${category.plans.map(({ planName }) => planName).join(', ')}</small>
      ${icon(go)}
    </div>`
  }

  private filterItems(category: Category) {
    if (this.category) router.note({ category: category.name })
    else history.pushState({ category: category.name }, '')
    this.show(category)
  }

  /** Shows a category's plans, or else what the page began with. */
  private show(category?: Category) {
    this.category = category
    this.qnititlebar.set({ title: category?.name ?? text.KNOW_YOUR_PRODUCTS })
    this.selectproductRef.set({ current: category })
    this.showPlans(category?.plans ?? this.allPlans)
    beginAt(this)
    takePlace(this)
  }

  private showPlans(plans?: Plan[]) {
    this.classList.toggle('showsplans', !!plans)
    this.productsListStoreRef.set({ rows: plans ?? [], hidden: !plans })
  }

  private openPlan({ planNumber, planName, planContent }: Plan) {
    kept.set('productPlanNumber', planNumber)
    kept.set('planText', planName)
    kept.set('SelectedPlan', planContent)
    // From there the way back leads to the categories.
    if (this.category) router.replace('productplans')
    else router.redirectTo('productplans')
  }

  override onTapBack(): void {
    // Whoever left a quote for the catalogue does not want to be in it again.
    if (this.category || (before && !before.includes('zoz/'))) history.back()
    else goToStart()
  }
}

function planRow({ planName, planNumber, planImg }: Plan): Content {
  const shipped = `modern/resources/ZOZCommon/images/newproducts/${planNumber}.png`
  const sayNone = ({ target }: Event) => Object.assign(target as HTMLImageElement, { alt: text.NO_IMAGE })
  return html`<div class="plan">
    <img src=${(navigator.onLine ? safeAddress(planImg) : shipped) ?? ''} alt="" aria-hidden="true" loading="lazy" @error=${sayNone} />
    <b>${planName} <span>(${planNumber})</span></b>
    ${icon(go)}
  </div>`
}

export const productslandingpage = widget('productslandingpage', ProductsLandingPage)
