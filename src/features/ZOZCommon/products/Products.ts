/*
 * Lists the plans that a person can have, and takes the choice of one for a price or of up to
 * three for a comparison. `load` settles the age and gender, asks for the plans and marks an
 * earlier choice. The type buttons then narrow the rows without changing what is chosen. Taps and
 * preselection both end in `onChoice`, which sets the state of the main button, and `onCompare`
 * carries the choice into the quote and opens the coverage step.
 */
import campaign from '@material-design-icons/svg/filled/campaign.svg?raw'
import info from '@material-design-icons/svg/filled/info.svg?raw'
import { chosenHere, keepChosen } from '#core/pages/place'
import { rowsOf } from '#core/services/rowsOf'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { never } from '#framework/asker'
import { after } from '#framework/Component'
import { html, icon, markup } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { coverageInfo, inquiryFor, plansIn, productList } from '../planServices'
import { isLinked } from '../plans'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import { completedAge } from '../quoteAge'
import { backTo, isSignedIn, quoteRoute, say } from '../quoteService'
import { records } from '../records'
import type { BasicDetails, Product } from '../serviceTypes'
import { takeUp } from '../takeUp'
import { takePlan, takePlans } from './choice'
import { productdataview } from './ProductsDataView'
import './Products.css'

const text = locale.getConfigs(qnicommonLocale)

/** The plan types that have a button of their own, in its order. */
const planTypes = [
  'Child Plan',
  'Endowment',
  'Health',
  'Micro',
  'Money Back',
  'Pension',
  'Term',
  'Unit Linked',
  'Whole Life',
]

/** Whoever moves through the list with the arrows is on the way to another plan. */
const pause = 300

/** The second step: one plan for a price, or up to three for a comparison. */
export class Products extends QuoteScreen {
  override caption = text.SELECT_PRODUCT
  override step = 'selectProduct' as const

  /**
   * Fields are initialised from top to bottom, and `next`, the list and the labels read this one,
   * so it has to stay above them.
   */
  private compares = this.quote.quoteActivity === 'compareQuote'
  override next = this.compares ? 'zoz/comparequotecoverage' : 'zoz/quotecoverage'
  private products: readonly Product[] = []
  /**
   * Empty at first, so that `onChoice` can call it without asking whether a question is pending.
   */
  private forget = () => {}

  lobContainer = zv_label({ cls: 'lobs' })
  autoScrollRef = zv_label({
    cls: 'news',
    hidden: true,
    text: html`${icon(campaign)}<span>${markup(text.MARQUE_TEXT)}</span>`,
  })
  productdataview = productdataview({ most: this.compares ? 3 : 1, onChoice: () => this.onTap() })
  chosen = zv_label({ cls: 'chosen', hidden: !this.compares })
  onconveragebtn = zv_button({ itemId: 'onconveragebtn', cls: 'main', handler: () => this.onCompare() })

  override content = [
    this.lobContainer,
    this.autoScrollRef,
    zv_label({
      cls: 'rule',
      hidden: !this.compares,
      text: html`${icon(info)}<span>${markup(text.COMPARE_QUOTE_PRODUCT_SELECTION_LIMIT)}</span>`,
    }),
    this.productdataview,
  ]
  override buttons = [
    this.chosen,
    zv_button({ text: text.BACK, cls: 'second', handler: () => this.onPageBack() }),
    this.onconveragebtn,
  ]

  override async load(): Promise<void> {
    // Nothing is chosen yet, so this gives the button its caption and disables it while the plans
    // are on their way.
    this.onChoice()
    const details = await this.details()
    this.quote.age = details.age
    this.quote.onEditQuote = false
    records.save('QNIQUOTE')

    const { ok, body } = await productList.answer(this, inquiryFor(details))
    this.products = plansIn(body).filter(isOffered)
    if (!ok) return this.leave(text.NETWORK_ERROR)
    // The list can also be empty because `isOffered` has dropped all its plans. Above the age of
    // 100, the message says that there are no products.
    if (String(body.status) === '3400' || !this.products.length)
      return this.leave(details.age > 100 ? text.NO_PRODUCTS_AVAILABLE : text.GRID_EMPTY_TEXT)
    this.autoScrollRef.set({ hidden: !this.products.some(({ productCode }) => productCode === '624') })
    this.preselect()
  }

  /** The life to be insured, as the services know it. What the agent has typed asks for the plans meanwhile. */
  private async details(): Promise<Pick<BasicDetails, 'age' | 'gender'>> {
    const { userInfo } = this.quote
    if (!isSignedIn()) return userInfo
    // Not awaited. If the service confirms the age and gender, `load` asks the same question and
    // shares this reply; if they differ, the plans are asked for again.
    productList.ask(inquiryFor(userInfo))
    const { ok, person } = await takeUp(this)
    if (person) return person
    return this.leave(ok ? text.GRID_EMPTY_TEXT : text.NETWORK_ERROR)
  }

  /** Says why the screen has nothing to show, and goes back. */
  private async leave(reason: string): Promise<never> {
    // The promise gives no value back, so `load` goes no further, and `details` can return it
    // where a person is expected.
    await say(reason)
    backTo('zoz/basicinfo', this.quoteNumber)
    return never()
  }

  /** A choice outlives a reload before the agent goes on with it. One for a comparison means nothing for a price. */
  private onTap() {
    keepChosen({ [this.quote.quoteActivity]: this.productdataview.chosen.map(codeOf) })
    this.onChoice()
  }

  /** Marks what was chosen before, or the plan that the agent read about in the catalogue. */
  private preselect() {
    // The first source that applies wins: a choice tapped here before a reload, then the plan of a
    // saved quote, then the plans already in the request, and last the one from the catalogue.
    const { quote, compares } = this
    const { zoz_QuoteDetails: saved, QUOTEREQ: before } = records
    const wanted = kept.get('productPlanNumber')
    const tapped = chosenHere<Record<string, string[]>>()?.[quote.quoteActivity]
    if (tapped) return this.mark(tapped)
    // A saved quote shows its own plan alone. A duplicate shows the whole list, and there the plan
    // from the catalogue goes before the saved one.
    if (quote.quoteDetailsFromId && !compares)
      return quote.wasDuplicate ? this.mark([wanted || saved?.planCode]) : this.mark([saved?.planCode], true)
    if (quote.isProductFirst)
      return this.mark(compares ? rowsOf(before?.products).map(codeOf) : [before?.productCode])
    this.mark([wanted], true)
    // The plan from the catalogue isn't among those offered to this person, so the screen is left
    // with a message.
    if (wanted && !this.productdataview.chosen.length) this.leave(text.CRITERIA_ALERT_MESSAGE)
  }

  private mark(codes: unknown[], alone = false) {
    // Codes that aren't offered, and undefined ones, match no plan and drop out.
    const chosen = this.products.filter(plan => codes.includes(codeOf(plan)))
    this.productdataview.chosen = chosen
    // With `alone`, only the first marked plan is listed, and the button for all brings back the
    // rest. If nothing was marked, the full list appears rather than an empty one.
    this.filterProducts(alone && chosen.length ? { productCode: codeOf(chosen[0]) } : {})
    this.onChoice()
  }

  /** Shows the plans that are like this. Hidden ones stay chosen. */
  private filterProducts(like: Partial<Product>) {
    const members = Object.entries(like) as [keyof Product, string][]
    // An empty filter has no members to fail, so every plan passes.
    this.productdataview.set({
      rows: this.products.filter(plan => members.every(([name, value]) => plan[name] === value)),
    })
    // The filters are compared as text, since each drawing makes new objects. While a single plan
    // is listed by its code, no button is pressed.
    const button = (caption: string, filter: Partial<Product>) => html`<button
      type="button"
      aria-pressed=${JSON.stringify(filter) === JSON.stringify(like)}
      @click=${() => this.filterProducts(filter)}
    >${caption}</button>`
    // Types outside `planTypes` get no button; their plans are found under the one for all.
    const present = planTypes.filter(type => this.products.some(({ planType }) => planType === type))
    this.lobContainer.set({
      text: html`${button(text.ALL, {})}${present.map(planType => button(word(planType), { planType }))}`,
    })
  }

  private onChoice() {
    const { chosen } = this.productdataview
    const [first, second] = chosen
    // A comparison normally needs two plans. One that was brought from the catalogue is enough, as
    // long as the quote isn't marked `isProductFirst`.
    const isHandedOver =
      first && !this.quote.isProductFirst && codeOf(first) === kept.get('productPlanNumber')
    // With two plans the caption ends in "(2)"; with one or none it has no count.
    const count = second ? `(${chosen.length})` : ''
    this.onconveragebtn.set({
      text: this.compares ? text.COMPARE + count : text.COVERAGE_SMALL,
      disabled: !(second || (first && (!this.compares || isHandedOver))),
    })
    this.chosen.set({ text: chosen.map(({ productName }) => productName).join(', ') })
    // Drops the question still pending for the plan before, so stepping quickly through the list
    // asks only for the plan on which it rests for 300 ms.
    this.forget()
    if (first && !this.compares) this.forget = after(pause, this, () => this.askAhead(first))
  }

  private askAhead({ productCode }: Product) {
    coverageInfo.ask({ productCode, age: completedAge() })
  }

  private onCompare() {
    // Puts the plans in the order of the list, not of the taps. It compares the objects
    // themselves, so the view must hold the very ones from `products`.
    const chosen = this.products.filter(plan => this.productdataview.chosen.includes(plan))
    kept.remove('productPlanNumber')
    // From here on, the quote says what is chosen.
    keepChosen(undefined)
    // A single plan goes to the price, even if the screen was opened for a comparison.
    if (chosen.length === 1) {
      takePlan(this.quote, chosen[0])
      return router.redirectTo(quoteRoute('zoz/quotecoverage'))
    }
    if (takePlans(this.quote, chosen)) router.redirectTo(quoteRoute('zoz/comparequotecoverage'))
    else say(text.ALERT_MSG)
  }

  private onPageBack() {
    router.redirectTo(quoteRoute('zoz/basicinfo'))
  }
}

/** Customers are offered what has a price. */
const isOffered = ({ productCode }: Product) => currentApp.name !== 'Pelvo' || !isLinked(productCode)

const codeOf = ({ productCode }: { productCode: string }) => productCode

export const qniproducts = widget('qniproducts', Products)
