import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { zv_container } from '#widgets/layout/containers'
import { qnicommonLocale } from '../qnicommonLocale'
import { backTo, say } from '../quoteService'
import { records } from '../records'
import { variedPlanDetails } from '../requests'
import { PriceScreen, VIEW_VARIATION } from './PriceScreen'
import { type VariationView, variationview } from './VariationView'
import { varyChosen } from './variedSums'
import './ViewVariation.css'

const text = locale.getConfigs(qnicommonLocale)

/** The price of a little less and of a little more than the sum assured of the quote, for one payment frequency. */
export class ViewVariation extends PriceScreen {
  override caption = VIEW_VARIATION
  override next = 'zoz/quote'
  protected override planDetails = variedPlanDetails

  cards = (['sumAssuredFirst', 'sumAssuredMinusTen', 'sumAssuredPlusTen'] as const).map(kept =>
    variationview({
      kept,
      canBeChosen: this.ways.illustration || this.ways.buy,
      onSelect: card => this.onSelectMode(card),
      onChange: card => this.onPriceChange(card),
    }),
  )
  override content = [
    zv_label({
      text: html`<h2>${this.answers.productName} (${word(this.answers.planType)})</h2>
        ${this.ways.hint ? html`<p class="note">${text.QUOTE_SELECT_MODE}</p>` : ''}`,
    }),
    zv_container({ cls: 'variations', items: this.cards }),
  ]

  constructor() {
    super()
    // They stay on the way back, unless another device has chosen meanwhile.
    if (!this.answers.sumAssuredFirst) varyChosen(this.answers)
  }

  /** Asks for one price after another. Those that came stay, whatever becomes of the others. */
  override async load(): Promise<void> {
    super.load()
    const failures: string[] = []
    for (const card of this.cards) failures.push(await card.set({ quoteNumber: this.quoteNumber }).load())
    if (failures.every(failure => failure)) {
      await say(failures[0])
      return this.onPageBack()
    }
    this.showChosen()
  }

  override showChosen(): void {
    const saved = this.cards.find(
      card => card.price && card.isPriced && card.canBeChosen && this.wasChosen(priceOf(card.price)),
    )
    for (const card of this.cards) card.set({ chosen: card === saved })
    if (saved?.price) this.standOn(priceOf(saved.price))
    else this.allow(false)
  }

  onSelectMode(chosen: VariationView): void {
    for (const card of this.cards) card.set({ chosen: card === chosen })
    this.onPriceChange(chosen)
  }

  /** Only a sum that has a price can be taken. A reload keeps the sums and the choice. */
  private onPriceChange(changed: VariationView) {
    const { answers } = this
    for (const { kept, price } of this.cards) if (price) answers[kept] = price.sumAssured
    records.save('QUOTEREQ')
    // Whoever tries another sum has not chosen anything anew.
    if (!changed.chosen) return
    if (!changed.price || !changed.isPriced) return this.allow(false)
    answers.annualisedPremium = changed.price.basicPremium
    // Another sum no longer follows from what was to be paid.
    if (answers.singlePremium && changed.kept !== 'sumAssuredFirst')
      Object.assign(answers, { typeOfSelection: 'sumassured', singlePremium: '' })
    this.takePrice(priceOf(changed.price))
  }

  onPageBack(): void {
    backTo('zoz/quote', this.quoteNumber)
  }
}

const priceOf = ({ sumAssured, totalPremium, paymentFrequency }: NonNullable<VariationView['price']>) => ({
  sumAssured,
  totalPremium,
  modeOfPayment: paymentFrequency,
})

export const viewvariation = widget('viewvariation', ViewVariation)
