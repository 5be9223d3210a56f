import { locale } from '#core/texts/locale'
import { isSameFrequency } from '#core/texts/serviceWords'
import { answerFor } from '#framework/asker'
import { router } from '#framework/router'
import { zv_button } from '#widgets/content/button'
import { isAsSaved, isSameAnswer, isSameHere, isSameQuote, reopened } from '../answers'
import { fetchPerson } from '../person'
import { planOf } from '../plans'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import { type QuoteReq, records } from '../records'
import { planDetails } from '../requests'
import { lookAgain, onItsWay, saveQuote } from '../saveQuote'
import { buyPolicy } from './buyPolicy'
import { openBenefitIllustration } from './openBenefitIllustration'
import { RestingChoice } from './RestingChoice'
import { leaveQuote, waysOn } from './waysOn'

const text = locale.getConfigs(qnicommonLocale)
/** The way from the price to the prices of other sums. */
export const { VIEW_VARIATION } = locale.getConfigs({
  IN_En: { VIEW_VARIATION: 'View Variation' },
  IN_Hi: { VIEW_VARIATION: 'अन्य राशियां देखें' },
})

type ChosenPrice = Pick<QuoteReq, 'sumAssured' | 'totalPremium' | 'modeOfPayment'>

/** A screen of prices. The one that is chosen leads to its illustration, to the application form, or out. */
export abstract class PriceScreen extends QuoteScreen {
  override step = 'quote' as const

  protected plan = planOf(this.answers.productCode)
  protected ways = waysOn(this.plan)
  private choice = new RestingChoice(this)

  quoteNextBtn = zv_button({
    text: text.GET_ILLUSTRATION,
    cls: 'main',
    disabled: true,
    hidden: !this.ways.illustration,
    handler: () => void openBenefitIllustration(this),
  })
  buyButton = zv_button({
    text: text.BUY_POLICY,
    cls: 'main',
    disabled: true,
    hidden: !this.ways.buy,
    handler: () => void buyPolicy(this, this.planDetails()),
  })
  exitButton = zv_button({
    text: text.EXIT,
    cls: 'second',
    disabled: !this.ways.exitAtOnce,
    hidden: !this.ways.exit,
    handler: leaveQuote,
  })
  override buttons = [
    zv_button({ text: text.BACK, cls: 'second', handler: () => this.onPageBack() }),
    this.exitButton,
    this.buyButton,
    this.quoteNextBtn,
  ]

  constructor() {
    super()
    this.classList.add('pricescreen')
  }

  override load(): void {
    this.commontab.set({ illustrates: !!this.plan.illustration })
    // The page may have been loaded anew in the middle of a save.
    if (!router.previous && this.quoteNumber) lookAgain(this.quoteNumber)
  }

  /** Begins anew when the services have another price by now, or none. */
  async follow(): Promise<void> {
    // Whoever is on the way elsewhere isn't called back.
    const { person, answers } = await answerFor(router.way, fetchPerson(this, false))
    const { percentageCompleted } = this.quote.userInfo
    const isSame =
      person?.percentageCompleted === percentageCompleted && isSameQuote(records.zoz_QuoteDetails, answers)
    if (person && !isSame) router.redirectTo(router.hash, true)
  }

  /** A price has been chosen, or the chosen one has gone. */
  protected allow(hasPrice: boolean): void {
    for (const button of [this.quoteNextBtn, this.buyButton]) button.set({ disabled: !hasPrice })
    this.exitButton.set({ disabled: !hasPrice && !this.ways.exitAtOnce })
  }

  /**
   * The agent has chosen a price: the quote stands on it from here on, and is saved with it. So it is when she taps what
   * is marked already: another device may have chosen since.
   */
  protected takePrice(price: ChosenPrice): void {
    this.standOn(price)
    this.choice.take(() => void saveQuote(this.quoteNumber))
  }

  /** Shows as chosen what the services have, or are getting, and nothing else. */
  abstract showChosen(): void

  /** A price that was chosen before is there again. */
  protected standOn(price: ChosenPrice): void {
    const { sumAssured: finalSumAssured, modeOfPayment: isQuotePF } = price
    // The way forward may lead to variations that were priced before.
    Object.assign(this.answers, price, { finalSumAssured, isQuotePF })
    this.quote.modeOfPayment = price.modeOfPayment ?? ''
    records.save('QNIQUOTE', 'QUOTEREQ')
    this.allow(true)
  }

  /** Whether this is the price of the saved quote. Another one has to be chosen anew: nothing sells itself. */
  protected wasChosen(price: ChosenPrice): boolean {
    // A visitor's quote is saved nowhere.
    const last = this.quoteNumber ? this.savedFor(price) : this.answers
    return (
      Number(price.totalPremium) === Number(last?.totalPremium) &&
      isSameAnswer(price.sumAssured, last?.sumAssured) &&
      isSameFrequency(price.modeOfPayment, last?.modeOfPayment)
    )
  }

  /** What the quote was saved with, if the same was asked for then. It may have had another price. */
  protected savedFor({ sumAssured, modeOfPayment }: ChosenPrice): Partial<QuoteReq> | undefined {
    const { answers, quoteNumber, isFinished } = this
    const saved = onItsWay(quoteNumber) ?? (isFinished ? records.zoz_QuoteDetails : undefined)
    if (!saved || !isSameFrequency(modeOfPayment, saved.modeOfPremiumPayment)) return undefined
    const isSame = isAsSaved({ ...answers, sumAssured }, saved) && isSameHere(answers, saved)
    return isSame ? reopened(saved) : undefined
  }

  /** Whoever leaves with a price has chosen it. */
  override disconnectedCallback(): void {
    super.disconnectedCallback()
    this.choice.settle()
  }

  /** What the application form begins with. */
  protected planDetails = planDetails

  protected abstract onPageBack(): void
}
