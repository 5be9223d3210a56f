/*
 * Collects the answers for a comparison of several plans on one page. Loading asks for the
 * coverage of all chosen plans at once, then adds their cards one by one and narrows the common
 * payment modes and sums with each; a plan that can't be used or doesn't fit sends the customer
 * back to the products. What is typed is kept as a draft in the records. Generating the quote
 * checks all input, turns the draft into the answers and one entry per plan, and goes on to the
 * comparison, which reads them from the records.
 */
import { isValid } from '#core/forms/form'
import { covered } from '#core/pages/mask'
import type { Reply } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_select } from '#widgets/fields/choice'
import { zv_container, zv_form } from '#widgets/layout/containers'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import { amountField, amountRange, amountRules } from '../quoteform/amountRules'
import { choose } from '../quoteform/quoteField'
import { backTo, callQuoteService, quoteRoute, say } from '../quoteService'
import { type ChosenPlan, type QuoteReq, records } from '../records'
import type { CoverageConfiguration } from '../serviceTypes'
import { type CompareQuoteDataItem, comparequotedataitem } from './CompareQuoteDataItem'
import { commonModes, commonMultiple, commonRange } from './commonLimits'
import './CompareQuoteCoverage.css'

const text = locale.getConfigs(qnicommonLocale)
const { SELECTED_PLANS } = locale.getConfigs({
  IN_En: { SELECTED_PLANS: 'Selected Plans' },
  IN_Hi: { SELECTED_PLANS: 'चुनी गई योजनाएं' },
})

/** The third step of a comparison: one sum assured for all plans, and for each plan its own questions. */
export class CompareQuoteCoverage extends QuoteScreen {
  override itemId = 'compareQuoteZOZ'
  override caption = text.COVERAGES_INFO
  override step = 'quote' as const
  override next = 'zoz/comparequote'

  sumassured = amountField({ name: 'sumAssured', label: `${text.SUM_ASSURED} (₹)` })
  paymentFrequencyCQ = zv_select({
    name: 'paymentFrequency',
    label: text.PAYMENT_FREQUENCY,
    required: true,
    cls: 'large halfdesk',
  })
  compareQuoteForm = zv_form({ cls: 'common', items: [this.sumassured, this.paymentFrequencyCQ] })
  comparequotedataview = zv_container({ cls: 'comparequotedataview' })
  override content = [this.compareQuoteForm, this.comparequotedataview]
  quoteButton = zv_button({
    text: text.QUOTE_SMALL,
    cls: 'main',
    disabled: true,
    handler: () => this.generateQuote(),
  })
  override buttons = [
    zv_button({ text: text.BACK, cls: 'second', handler: () => this.onBack() }),
    this.quoteButton,
  ]

  private cards: CompareQuoteDataItem[] = []

  constructor() {
    super()
    // Events of the fields bubble up to the screen, so one pair of listeners serves the common
    // form and all cards, including those that are added later.
    for (const change of ['input', 'change']) this.addEventListener(change, () => this.keepTyped())
  }

  override async load(): Promise<void> {
    const plans = this.answers.products ?? []
    const { modeOfPayment } = this.lastAnswers
    const asked = Promise.all(plans.map(plan => this.coverageOf(plan)))
    const offers = await covered(this, asked, { reads: true })
    // The cards are added one after the other, in the order of the plans, since each is measured
    // against those before it. The first one that fails ends the loading, and the quote button
    // stays disabled.
    for (const [at, plan] of plans.entries()) if (!(await this.addProductsToStore(plan, offers[at]))) return
    this.quoteButton.set({ disabled: false })
    // Comes after the loop because each new card replaces the rows of this field; only now are
    // they the modes that all plans share.
    choose(this.paymentFrequencyCQ, modeOfPayment)
  }

  /** What was answered last, be it compared yet or not. */
  private get lastAnswers(): Partial<QuoteReq> {
    // The draft is taken as a whole, not field by field. Once a quote is generated it is
    // undefined, and the answers themselves count again.
    return this.answers.typed ?? this.answers
  }

  /** Nothing that was typed is lost to a reload, or on a way back. */
  private keepTyped() {
    const { answers } = this
    // While cards are still missing, a draft would lack the answers for the plans to come and
    // overwrite what was kept for them.
    if (this.cards.length < (answers.products?.length ?? 0)) return
    answers.typed = this.answersGiven()
    records.save('QUOTEREQ')
  }

  private answersGiven(): Partial<QuoteReq> {
    return {
      modeOfPayment: this.paymentFrequencyCQ.value,
      quoteFormsDataVM: this.cards.map(card => card.saved(this.sumassured.value)),
    }
  }

  private coverageOf({ productCode }: ChosenPlan) {
    const address = configUrl.zoz.QNICOMMON_QUICKQUOTE_COVERAGE
    return callQuoteService<CoverageConfiguration>(this, address, { body: { productCode } })
  }

  /** Adds the card of a plan with what it offers. False when the comparison ends here. */
  private addProductsToStore(
    planDetails: ChosenPlan,
    { ok, body }: Reply<CoverageConfiguration>,
  ): boolean | Promise<boolean> {
    const saved = this.lastAnswers.quoteFormsDataVM?.find(
      each => each.planDetails.productCode === planDetails.productCode,
    )
    const card = comparequotedataitem({ planDetails })
    // A failed reply is caught first, so its body never reaches the card. The card itself returns
    // something falsy when it can't use the coverage.
    if (!ok || !card.updateRecord(body, saved?.formValues))
      return this.leave(ok ? text.GRID_EMPTY_TEXT : text.NETWORK_ERROR)

    this.cards.push(card)
    this.comparequotedataview.add(card)
    if (saved) this.sumassured.set({ value: saved.formValues.coverageamount as number | null })
    return this.findCommon()
  }

  /** What all plans so far have in common. False when that is too little for a comparison. */
  private findCommon(): boolean | Promise<boolean> {
    const modes = commonModes(this.cards.map(card => card.modes))
    if (!modes.length) return this.leave(SELECTED_PLANS + text.MSG_TEXT)
    const { minSumAssured, maxSumAssured, ...codes } = this.range
    // With a minimum of 500000 and a maximum of 300000 no sum would suit all plans, and the
    // message names the two plans that set these limits. Without a maximum there is nothing to
    // compare.
    if (maxSumAssured && Number(minSumAssured) > Number(maxSumAssured)) {
      const plans = `${codes.minSAProductCode}, ${codes.maxSAProductCode}`
      return this.leave(text.PLANS + plans + text.MSG_TEXT)
    }
    this.paymentFrequencyCQ.set({ rows: modes.map(mode => ({ value: mode, text: word(mode) })) })
    this.sumassured.set({ hint: amountRange(minSumAssured, maxSumAssured) })
    return true
  }

  private get range() {
    return commonRange(this.cards.map(card => card.limits))
  }

  /**
   * Navigates only after the message is done with, and resolves to false so that callers can
   * return it as their own result.
   */
  private async leave(reason: string): Promise<false> {
    await say(reason)
    backTo('zoz/products', this.quoteNumber)
    return false
  }

  generateQuote(): void {
    const { cards, range } = this
    const multiple = commonMultiple(cards.map(({ limits }) => limits.sumMultiple))
    // A check scrolls to what is wrong. The uppermost card is checked last, so that it is the one in view.
    const areValid = [...cards].reverse().map(card => card.isValid())
    const isCommonValid = isValid(this.compareQuoteForm, {
      sumAssured: amountRules('sumAssured', range.minSumAssured, range.maxSumAssured, multiple),
      paymentFrequency: [{ type: 'presence', message: text.PAYMENT_FREQUENCY_ERROR_MSG_1 }],
    })
    if (!isCommonValid || areValid.includes(false)) return

    const { answers, quote } = this
    const amount = Number(this.sumassured.value)
    // The comparison takes its payment frequency from the quote and not from the answers, so it
    // has to be set here as well.
    quote.modeOfPayment = this.paymentFrequencyCQ.value
    Object.assign(answers, this.answersGiven(), {
      ...range,
      survivalBenefitOption: '0',
      compareProductList: cards.map(card => card.entry(amount)),
      typed: undefined,
    })
    records.save('QUOTEREQ', 'QNIQUOTE')
    router.redirectTo(quoteRoute('zoz/comparequote', this.quoteNumber))
  }

  onBack(): void {
    router.redirectTo(quoteRoute('zoz/products', this.quoteNumber))
  }
}

export const comparequotecoverage = widget('comparequotecoverage', CompareQuoteCoverage)
