import { locale } from '#core/texts/locale'
import { zv_button } from '#widgets/content/button'
import { planOf } from '../plans'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import { buyPolicy } from './buyPolicy'
import { openBenefitIllustration } from './openBenefitIllustration'
import { leaveQuote, waysOn } from './waysOn'

const text = locale.getConfigs(qnicommonLocale)

/** A screen of prices. The one that is chosen leads to its illustration, to the application form, or out. */
export abstract class PriceScreen extends QuoteScreen {
  override step = 'quote' as const

  protected plan = planOf(this.answers.productCode)
  protected ways = waysOn(this.plan)

  quoteNextBtn = zv_button({
    text: text.GET_ILLUSTRATION,
    cls: 'main',
    disabled: true,
    hidden: !this.ways.illustration,
    handler: () => this.onNextBI(),
  })
  buyButton = zv_button({
    text: text.BUY_POLICY,
    cls: 'main',
    disabled: true,
    hidden: !this.ways.buy,
    handler: () => this.onExit(),
  })
  exitButton = zv_button({
    text: text.EXIT,
    cls: 'second',
    disabled: !this.ways.exitAtOnce,
    hidden: !this.ways.exit,
    handler: () => leaveQuote(this.quoteNumber),
  })
  override buttons = [
    zv_button({ text: text.BACK, cls: 'second', handler: () => this.onPageBack() }),
    this.exitButton,
    this.buyButton,
    this.quoteNextBtn,
  ]

  override load(): void {
    this.commontab.set({ illustrates: !!this.plan.illustration })
  }

  /** A price has been chosen, or the chosen one has gone. */
  protected allow(hasPrice: boolean): void {
    for (const button of [this.quoteNextBtn, this.buyButton]) button.set({ disabled: !hasPrice })
    this.exitButton.set({ disabled: !hasPrice && !this.ways.exitAtOnce })
  }

  /** Writes the chosen price into the quote's records. */
  protected abstract takePrice(): void
  protected abstract onPageBack(): void

  onNextBI(): void {
    this.takePrice()
    openBenefitIllustration(this)
  }

  onExit(): void {
    this.takePrice()
    buyPolicy(this)
  }
}
