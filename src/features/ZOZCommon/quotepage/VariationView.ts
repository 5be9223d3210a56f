import { live } from 'lit-html/directives/live.js'
import { currencyFormat } from '#core/formats/amounts'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { errorNote } from '#framework/Field'
import { type Content, html } from '#framework/markup'
import { announce } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_slider } from '#widgets/fields/slider'
import { Container, zv_container } from '#widgets/layout/containers'
import { qnicommonLocale } from '../qnicommonLocale'
import { noPriceText } from '../quoteAge'
import { callQuoteService, say } from '../quoteService'
import { quoteRecords, variationRequest } from '../requests'
import type { PremiumRow, VariationQuoteReply } from '../serviceTypes'
import { premiumParts, priceCaptions } from './PaymentModes'
import { changedBy, changeOf, soldSum, sumBounds, within } from './variedSums'

const text = locale.getConfigs(qnicommonLocale)
const sliders = locale.getConfigs({
  IN_En: { sumAssuredMinusTen: 'Lower Face Amount', sumAssuredPlusTen: 'Higher Face Amount' },
  IN_Hi: { sumAssuredMinusTen: 'कम बीमा राशि', sumAssuredPlusTen: 'अधिक बीमा राशि' },
})

/**
 * A sum assured and its price. One that is more or less than the quote's own can be moved further, and is priced anew
 * when the agent says so.
 */
export class VariationView extends Container {
  quoteNumber = ''
  /** Where the records keep the sum. The quote's own stays as it is. */
  kept: 'sumAssuredFirst' | 'sumAssuredMinusTen' | 'sumAssuredPlusTen' = 'sumAssuredFirst'
  /** It can be chosen for the illustration. */
  canBeChosen = true
  chosen = false
  onSelect?: (card: VariationView) => void
  /** There is another sum, or another price. */
  onChange?: (card: VariationView) => void

  /** What the card shows now, and what the price is for. */
  sumAssured = 0
  price?: Partial<PremiumRow> & { sumAssured: number; totalPremium: number }
  #failure = ''

  head = zv_label({ cls: 'head' })
  change = zv_label({ cls: 'change' })
  variationslider = zv_slider({
    name: 'variationslider',
    cls: 'nolabel',
    onChange: percent => this.onSliderChange(percent),
  })
  applyButton = zv_button({ text: text.APPLY, cls: 'second', handler: () => this.onApply() })
  slide = zv_container({ cls: 'slide', items: [this.variationslider, this.change, this.applyButton] })
  parts = zv_label()
  override items = [this.head, this.slide, this.parts]

  /** Whether the amount in sight has a price. */
  get isPriced(): boolean {
    return this.price?.sumAssured === this.sumAssured
  }

  private get isOwn(): boolean {
    return this.kept === 'sumAssuredFirst'
  }

  private get first(): number {
    return Number(quoteRecords().answers.sumAssuredFirst)
  }

  override connectedCallback(): void {
    const kept = Number(quoteRecords().answers[this.kept])
    this.sumAssured = this.isOwn ? kept : soldSum(kept)
    if (this.kept !== 'sumAssuredFirst') {
      const label = sliders[this.kept]
      this.variationslider.set({ label })
      this.applyButton.set({ text: html`${text.APPLY}<span class="unseen">${label}</span>` })
    }
    this.setSlider()
    super.connectedCallback()
  }

  override draw(): void {
    const percent = changeOf(this.sumAssured, this.first)
    const { isOwn } = this
    this.classList.toggle('chosen', this.chosen)
    this.head.set({ text: this.heading() })
    this.change.set({
      text: `${percent > 0 ? '+' : percent < 0 ? '−' : ''}${Math.abs(percent)}%`,
      hidden: isOwn,
    })
    this.variationslider.set({ hidden: isOwn, spoken: currencyFormat(Math.trunc(this.sumAssured)) })
    const isAsked = !this.price && !this.#failure
    this.applyButton.set({ disabled: this.isPriced || isAsked })
    this.slide.hidden = isOwn && !this.#failure
    const isInFull = this.chosen || !this.canBeChosen
    this.parts.set({ text: this.price ? premiumParts(this.price, isInFull) : errorNote(this.#failure) })
    // Those of another sum are out of sight, and hold their room: nothing moves under the thumb on the slider.
    this.parts.classList.toggle('former', !!this.price && !this.isPriced)
  }

  private heading(): Content {
    const { isQuotePF } = quoteRecords().answers
    const total = this.price && this.isPriced ? currencyFormat(this.price.totalPremium) : '–'
    const amounts = html`<dl>
      <div><dt>${text.FACE_AMOUNT}</dt><dd>${currencyFormat(Math.trunc(this.sumAssured))}</dd></div>
      <div class="total"><dt>${priceCaptions().total} (${word(isQuotePF)})</dt><dd>${total}</dd></div>
    </dl>`
    if (!this.canBeChosen) return amounts
    return html`<label><input
      type="radio"
      name="radioPremium"
      .checked=${live(this.chosen)}
      ?disabled=${!this.price}
      @click=${() => this.onSelect?.(this)}
    />${amounts}</label>`
  }

  private setSlider() {
    this.variationslider.set({ value: Math.abs(changeOf(this.sumAssured, this.first)) })
  }

  /** Asks for the price of the sum in sight. Gives what is wrong when there is none. */
  private async ask(isAskedFor = false): Promise<string> {
    const { sumAssured, quoteNumber } = this
    const { ok, body } = await callQuoteService<VariationQuoteReply>(
      this,
      configUrl.eapp.PLAN_QUOTE_CALCULATE,
      { body: variationRequest(quoteNumber, sumAssured, isAskedFor), mask: true, reads: true },
    )
    const { totalPremium = 0, basePremium, riderPremium, serviceTaxAmount } = body
    const hasPrice = ok && totalPremium > 0
    if (hasPrice) {
      const paymentFrequency = body.paymentFrequency || (quoteRecords().answers.isQuotePF ?? '')
      this.price = {
        sumAssured,
        paymentFrequency,
        totalPremium,
        basicPremium: basePremium,
        riderPremium,
        serviceTaxAmount,
      }
    }
    if (hasPrice) return ''
    if (!ok) return text.NETWORK_ERROR
    return isAskedFor ? text.PREMIUM_DATA_NOT_AVAILABLE : noPriceText()
  }

  /** The first price. Without one the card says so, and the agent can ask again. */
  async load(): Promise<string> {
    this.#failure = await this.ask()
    this.draw()
    return this.#failure
  }

  /** The slider stops where the plan does. Between the sums that are sold it moves freely. */
  onSliderChange(percent: number): void {
    const wanted = changedBy(this.first, this.kept === 'sumAssuredMinusTen' ? -percent : percent)
    this.sumAssured = soldSum(wanted)
    if (within(sumBounds(), wanted) !== wanted) this.setSlider()
    this.draw()
    this.onChange?.(this)
  }

  async onApply(): Promise<void> {
    // The button rests until there is another sum, which the slider gives.
    this.variationslider.focus()
    const failure = await this.ask(true)
    if (failure) {
      await say(failure)
      this.sumAssured = this.price?.sumAssured ?? this.sumAssured
      this.setSlider()
    } else this.#failure = ''
    this.draw()
    if (this.price) announce(`${priceCaptions().total} ${currencyFormat(this.price.totalPremium)}`)
    this.onChange?.(this)
  }
}

export const variationview = widget('variationview', VariationView)
