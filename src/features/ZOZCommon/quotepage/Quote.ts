import edit from '@material-design-icons/svg/filled/edit.svg?raw'
import tune from '@material-design-icons/svg/filled/tune.svg?raw'
import { currencyFormat } from '#core/formats/amounts'
import { configUrl } from '#core/services/config'
import { hasValue, rowsOf } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import { isSameFrequency, word } from '#core/texts/serviceWords'
import { ask } from '#framework/MessageBox'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_container } from '#widgets/layout/containers'
import { reopened } from '../answers'
import { fetchFamily } from '../family/family'
import { pricedFamily } from '../insured'
import { backToNeedsAnalysis } from '../needsAnalysis'
import { qnicommonLocale } from '../qnicommonLocale'
import { ageCaption, getCalculatedQuoteAge, newPriceText, noPriceText } from '../quoteAge'
import { factList } from '../quoteform/facts'
import { backTo, callQuoteService, quoteRoute, say } from '../quoteService'
import { records } from '../records'
import { quoteRequest } from '../requests'
import type { PremiumRow, QuickQuoteReply } from '../serviceTypes'
import { familypremiums } from './FamilyPremiums'
import { paymentmodes } from './PaymentModes'
import { PriceScreen, VIEW_VARIATION } from './PriceScreen'
import './Quote.css'

const text = locale.getConfigs(qnicommonLocale)
const words = locale.getConfigs({
  IN_En: {
    EDIT: 'Edit',
    FAMILY_AGED: 'Somebody in the family is a year older by now. Please ask for the price again.',
  },
  IN_Hi: {
    EDIT: 'बदलें',
    FAMILY_AGED: 'परिवार में किसी की आयु अब एक वर्ष अधिक है। कृपया मूल्य फिर से पूछें।',
  },
})

/** A newborn has an age, too. */
const years = (count: unknown) => (count || count === 0 ? html`${count} <small>${text.YEARS}</small>` : '')

/** What a whole family pays. The services have names for these in place of rows. */
const familyTotals = ({ totalPremiumAnnual = 0, totalPremiumHalfYearly = 0 }: Partial<QuickQuoteReply>) =>
  [
    { paymentFrequency: 'Yearly', totalPremium: totalPremiumAnnual },
    { paymentFrequency: 'Half Yearly', totalPremium: totalPremiumHalfYearly },
  ].map(total => ({ ...total, basicPremium: 0, riderPremium: 0, serviceTaxAmount: 0 }))

/** What the service says in place of a price when it has none. */
const noData = ['3409', '204', '404']

/** The price of a quote, for each way to pay it. */
export class Quote extends PriceScreen {
  override caption = text.QUOTE_SMALL
  override next = 'zoz/viewvariation'

  summary = zv_label()
  insuredTypes = familypremiums({
    hidden: true,
    onChange: insuredType => this.modeCarousel.set({ hidden: !!insuredType }),
  })
  modeCarousel = paymentmodes({
    hasParts: this.plan.price !== 'annuity' && !this.plan.insuresFamily,
    note: this.ways.hint ? text.QUOTE_SELECT_MODE : '',
    onChange: row => this.onSelectMode(row),
  })
  viewvariationbtn = zv_button({
    text: VIEW_VARIATION,
    icon: tune,
    cls: 'variation second',
    disabled: true,
    hidden: this.plan.noVariation,
    handler: () => this.onViewVariation(),
  })
  price = zv_container({
    cls: 'price',
    hidden: true,
    items: [
      zv_container({
        cls: 'summary',
        items: [this.summary, zv_button({ icon: edit, tooltip: words.EDIT, handler: () => this.onEdit() })],
      }),
      this.insuredTypes,
      this.modeCarousel,
      this.viewvariationbtn,
      zv_label({
        cls: 'note',
        text: html`${text.GST_TAX_LABEL}${this.plan.onlineRebate ? html`<br />${text.ONLINE_PURCHASE_REBATE}` : ''}`,
      }),
    ],
  })
  override content = [this.price]

  override load(): void {
    super.load()
    this.adoptSavedPrice()
    this.callQuoteInfo()
  }

  /** A saved quote was priced before. From here on, its answers are those of this quote. */
  private adoptSavedPrice() {
    const { quote, answers } = this
    const saved = quote.quoteDetailsFromId && records.zoz_QuoteDetails
    if (saved) {
      const { modeOfPayment, totalPremium } = reopened(saved)
      Object.assign(answers, { modeOfPayment: modeOfPayment ?? '', totalPremium })
    }
    quote.quoteDetailsFromId = false
    answers.finalSumAssured = ''
    records.save('QNIQUOTE', 'QUOTEREQ')
  }

  private async callQuoteInfo() {
    this.answers.pricedFamily = undefined
    if (this.plan.insuresFamily && this.answers.noOfLives === 'Multi Life') {
      const { ok, family, aged } = await fetchFamily(this)
      if (!ok || aged.length) {
        await say(ok ? words.FAMILY_AGED : text.NETWORK_ERROR)
        return backTo('zoz/quotecoverage', this.quoteNumber)
      }
      this.answers.pricedFamily = pricedFamily(family)
    }
    const asked = quoteRequest(this.quoteNumber)
    const { ok, body } = await callQuoteService<QuickQuoteReply>(
      this,
      configUrl.zoz.QNICOMMON_QUICKQUOTE_QUOTE_DETAILS,
      { body: asked, mask: true, reads: true },
    )
    // The service may leave out what it was asked.
    body.noOfLives ||= asked.noOfLives
    const rows = rowsOf(body.quickCalculationList, ['paymentFrequency']).filter(
      row => row.errorCode || row.totalPremium > 0,
    )
    if (ok && rows.length) return this.onLoadProductMain(body, rows)
    if (ok || noData.includes(String(body.status))) return this.onNoPrice()
    await say(text.NETWORK_ERROR)
    // From the form, which has the answers still, the price can be asked for again.
    backTo('zoz/quotecoverage', this.quoteNumber)
  }

  private async onNoPrice() {
    await say(noPriceText())
    if (this.quote.fromFNAApp) this.onPageBack()
    else backTo('zoz/products', this.quoteNumber)
  }

  private onLoadProductMain(reply: Partial<QuickQuoteReply>, rows: PremiumRow[]) {
    const { answers, plan, quote } = this
    if (plan.price === 'payout')
      answers.sumAssured = Number(Number(reply.sumAssured || answers.sumAssured).toFixed(2))
    if (plan.price === 'annuity') answers.noOfLives = reply.noOfLives
    if (plan.insuresFamily) this.insuredTypes.set({ members: rows, hidden: false })
    const priced = (plan.insuresFamily ? familyTotals(reply) : rows).filter(row => this.isOffered(row))
    const paysOut = plan.price === 'payout' || plan.price === 'annuity'
    if (!priced.length) return void (paysOut ? this.askForOther(rows) : this.onNoPrice())

    quote.age = getCalculatedQuoteAge()
    this.summary.set({ text: this.facts(reply) })
    // Nobody chooses the only way to pay, and yet a quote without a price is to be saved with it.
    const only = priced.length === 1 && !this.isFinished ? priced[0] : undefined
    const before = priced.find(row => isSameFrequency(row.paymentFrequency, answers.modeOfPayment))
    this.modeCarousel.set({ rows: priced })
    this.showChosen()
    this.price.hidden = false
    // It counts as chosen anew, though it is as before: another device may have chosen since.
    const wanted = this.isAskedFor ? (before ?? only) : undefined
    if (wanted) this.chooseAnew(wanted)
    records.save('QNIQUOTE', 'QUOTEREQ')
  }

  /** What was saved with another price, for the same answers, stays so until the agent has read both and chosen. */
  private chooseAnew(row: PremiumRow) {
    const price = this.priceOf(row)
    const saved = this.savedFor(price)
    if (saved && !this.wasChosen(price)) return void say(newPriceText(saved, price))
    this.modeCarousel.set({ value: row.paymentFrequency })
    this.onSelectMode(row)
  }

  override showChosen(): void {
    const row = this.modeCarousel.rows.find(row => this.wasChosen(this.priceOf(row)))
    this.modeCarousel.set({ value: row?.paymentFrequency ?? '' })
    this.viewvariationbtn.set({ disabled: !row })
    if (row) this.standOn(this.priceOf(row))
    else this.allow(false)
  }

  private isOffered(row: PremiumRow): boolean {
    const { errorCode, totalPremium } = row
    if (errorCode || !(totalPremium > 0)) return false
    if (!this.plan.boundsByFrequency) return true
    const bounds = this.boundsOf(row)
    return !!bounds && totalPremium >= Number(bounds.minPremiumAmount) && !this.isTooMuch(row)
  }

  private boundsOf({ paymentFrequency }: PremiumRow) {
    return this.answers.paymentModeList?.find(({ mode }) => isSameFrequency(mode, paymentFrequency))
  }

  private isTooMuch(row: PremiumRow): boolean {
    return row.totalPremium > Number(this.boundsOf(row)?.maxPremiumAmount ?? Infinity)
  }

  /** What would be paid out is too little, or too much: another amount in the form changes that. */
  private async askForOther(rows: PremiumRow[]) {
    let answer = 'yes'
    if (rows.some(row => this.isTooMuch(row))) await say(text.PREMIUM_TO_COVERAGE_LIMIT)
    else {
      const buttons = { yes: text.YES, no: text.NO }
      answer = await ask({ title: text.TITLE_ALERT, text: text.PURCHASE_PRICE_Msg, buttons })
    }
    backTo(answer === 'yes' ? 'zoz/quotecoverage' : 'zoz/products', this.quoteNumber)
  }

  private facts({ planName, policyTerm, singlePremium }: Partial<QuickQuoteReply>) {
    const { answers, quote, plan } = this
    const isAnnuity = plan.price === 'annuity'
    const paidAtOnce = hasValue(singlePremium) ? currencyFormat(Number(singlePremium).toFixed(2)) : ''
    const facts = [
      [
        isAnnuity ? text.PURCHASE_PRICE : text.SUM_ASSURED,
        answers.sumAssured ? currencyFormat(answers.sumAssured) : '',
      ],
      [text.POLICY_TERM, isAnnuity ? '' : years(policyTerm)],
      [isAnnuity ? text.TOTAL_PURCHASE_PRICE : text.SINGLE_PREMIUM, plan.paidAtOnce ? paidAtOnce : ''],
      [text.DEFERMENT_PERIOD, isAnnuity ? years(answers.defermentPeriod) : ''],
      [text.NO_OF_LIVES, word(answers.noOfLives)],
      [ageCaption(quote.age), plan.insuresFamily ? '' : years(quote.age)],
    ] as const
    return html`<h2>${planName || answers.productName}</h2>${factList(facts)}`
  }

  private priceOf({ paymentFrequency, totalPremium }: PremiumRow) {
    return { sumAssured: this.answers.sumAssured, totalPremium, modeOfPayment: paymentFrequency }
  }

  /** The agent has chosen how the customer pays. A reload keeps the choice. */
  onSelectMode(row: PremiumRow): void {
    this.viewvariationbtn.set({ disabled: false })
    this.takePrice(this.priceOf(row))
  }

  onEdit(): void {
    this.quote.onEditQuote = true
    // The form begins with what was priced, and not with what was typed and left.
    this.answers.typed = undefined
    records.save('QNIQUOTE', 'QUOTEREQ')
    router.redirectTo(`${quoteRoute('zoz/quotecoverage', this.quoteNumber)}/quote`)
  }

  /** Other sums assured are priced beside this one, and not those of another time. */
  onViewVariation(): void {
    this.answers.sumAssuredFirst = undefined
    records.save('QUOTEREQ')
    router.redirectTo(quoteRoute('zoz/viewvariation', this.quoteNumber))
  }

  onPageBack(): void {
    router.redirectTo(backToNeedsAnalysis() ?? quoteRoute('zoz/products', this.quoteNumber))
  }
}

export const qniquote = widget('qniquote', Quote)
