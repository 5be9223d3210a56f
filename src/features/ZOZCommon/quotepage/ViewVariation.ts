import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_container } from '#widgets/layout/containers'
import { planOf } from '../plans'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import { quoteRoute, say } from '../quoteService'
import { records } from '../records'
import { quoteRecords } from '../requests'
import { openBenefitIllustration } from './openBenefitIllustration'
import { type VariationView, variationview } from './VariationView'
import './ViewVariation.css'
import { leaveQuote, waysOn } from './waysOn'

const text = locale.getConfigs(qnicommonLocale)

/** The price of a little less and of a little more than the sum assured of the quote, for one payment frequency. */
export class ViewVariation extends QuoteScreen {
  override step = 'quote' as const
  override next = 'zoz/quote'

  private quote = quoteRecords().quote
  private answers = quoteRecords().answers
  private plan = planOf(this.answers.productCode)
  private ways = waysOn(this.plan)

  cards = (['sumAssuredFirst', 'sumAssuredMinusTen', 'sumAssuredPlusTen'] as const).map(kept =>
    variationview({
      kept,
      canBeChosen: this.ways.illustration || this.ways.buy,
      onSelect: card => this.onSelectMode(card),
      onChange: () => this.onPriceChange(),
    }),
  )
  override content = [
    zv_label({
      text: html`<h2>${this.answers.productName} (${word(this.answers.planType)})</h2>
        ${this.ways.hint ? html`<p class="note">${text.QUOTE_SELECT_MODE}</p>` : ''}`,
    }),
    zv_container({ cls: 'variations', items: this.cards }),
  ]

  quoteNextBtn = zv_button({
    text: text.GET_ILLUSTRATION,
    cls: 'main',
    disabled: true,
    hidden: !this.ways.illustration,
    handler: () => this.onNextBI(),
  })
  exitViewVariationButton = zv_button({
    text: text.EXIT,
    cls: 'second',
    disabled: !this.ways.exitAtOnce,
    hidden: !this.ways.exit,
    handler: () => leaveQuote(this.quoteNumber),
  })
  override buttons = [
    zv_button({ text: text.BACK, cls: 'second', handler: () => this.onPageBackVariation() }),
    this.exitViewVariationButton,
    this.quoteNextBtn,
  ]

  private get chosen(): VariationView | undefined {
    return this.cards.find(({ chosen }) => chosen)
  }

  /** Asks for one price after another. Those that came stay, whatever becomes of the others. */
  override async load(): Promise<void> {
    this.commontab.set({ illustrates: !!this.plan.illustration })
    if (!this.answers.sumAssuredFirst) return this.onPageBackVariation()
    const failures: string[] = []
    for (const card of this.cards) failures.push(await card.set({ quoteNumber: this.quoteNumber }).load())
    if (failures.every(failure => failure)) {
      await say(failures[0])
      return this.onPageBackVariation()
    }
    const before = this.cards.find(({ sumAssured }) => sumAssured === Number(this.answers.finalSumAssured))
    if (before?.price && before.canBeChosen) this.onSelectMode(before)
  }

  onSelectMode(chosen: VariationView): void {
    for (const card of this.cards) card.set({ chosen: card === chosen })
    this.onPriceChange()
  }

  /** The illustration is for a sum that has a price. A reload keeps the sums and the choice. */
  private onPriceChange() {
    const { chosen, answers } = this
    for (const { kept, price } of this.cards) if (price) answers[kept] = price.sumAssured
    answers.finalSumAssured = chosen?.price?.sumAssured ?? ''
    records.save('QUOTEREQ')
    this.quoteNextBtn.set({ disabled: !chosen?.isPriced })
    if (chosen) this.exitViewVariationButton.set({ disabled: false })
  }

  onNextBI(): void {
    const price = this.chosen?.price
    if (!price) return
    const { sumAssured, totalPremium, basicPremium, paymentFrequency } = price
    Object.assign(this.answers, {
      sumAssured,
      totalPremium,
      annualisedPremium: basicPremium,
      modeOfPayment: paymentFrequency,
    })
    this.quote.modeOfPayment = paymentFrequency
    openBenefitIllustration(this)
  }

  onPageBackVariation(): void {
    router.redirectTo(quoteRoute('zoz/quote', this.quoteNumber))
  }
}

export const viewvariation = widget('viewvariation', ViewVariation)
