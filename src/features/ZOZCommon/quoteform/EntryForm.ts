import './EntryForm.css'
import type { Model } from '#core/forms/rules'
import { validateForm } from '#core/forms/validateForm'
import { router } from '#framework/router'
import { zv_button } from '#widgets/content/button'
import { Container } from '#widgets/layout/containers'
import { isSameAnswer, reopened } from '../answers'
import { type Plan, planOf } from '../plans'
import { ageCalculationOf, completedAge, getCalculatedQuoteAge } from '../quoteAge'
import { quoteRoute } from '../quoteService'
import { type QniQuote, type QuoteReq, records } from '../records'
import { perRider } from '../riders'
import type { Coverage, CoverageConfiguration } from '../serviceTypes'
import { baseCoverage, type Offer, ridersIn } from './offer'

/** Gives the answer that the user gave earlier. */
export type EarlierAnswer = (name: keyof QuoteReq) => unknown

/** What a form doesn't ask, the plan doesn't offer, and the quote doesn't have. */
const notAsked: Partial<QuoteReq> = {
  ...perRider('kept', () => undefined),
  survivalBenefitOption: '0',
}

/** What the coverage screen expects of a plan's form. */
export abstract class EntryForm extends Container {
  /** What leads on. It stands below the form, so the screen brings it. */
  quoteButton = zv_button()

  protected plan = this.ownPlan()
  protected offer: Offer = { plan: this.plan, configuration: {}, coverage: {}, age: 0, quoteAge: 0 }

  constructor() {
    super()
    for (const change of ['input', 'change']) this.addEventListener(change, () => this.keepTyped())
  }

  abstract readonly form: Element

  /** What the form does for the chosen plan. */
  protected ownPlan(): Plan {
    return planOf(records.QUOTEREQ?.productCode)
  }

  /** The records that the form works on. The screen doesn't open without them. */
  protected get quote(): QniQuote {
    return records.QNIQUOTE as QniQuote
  }
  protected get answers(): QuoteReq {
    return records.QUOTEREQ as QuoteReq
  }

  /** Takes what the plan offers at this age. */
  load(configuration: Partial<CoverageConfiguration>): void {
    const coverages = configuration.coverageDetail ?? []
    this.answers.noOfLives = coverages[0]?.noofLives || ' '
    this.answers.ageCalculation = ageCalculationOf(coverages[0])

    const age = completedAge()
    this.offer = { ...this.offer, configuration, age, quoteAge: getCalculatedQuoteAge() }
    const soldRiders = ridersIn(this.plan, coverages, age)
    Object.assign(this.answers, { soldRiders, containsRider: soldRiders.length > 0 })
    this.takeLimits(baseCoverage(this.plan, coverages))
  }

  /**
   * Fills the form with the answers that were given earlier. What was typed last wins. Then come those of a saved quote
   * that was reopened and has no new price yet, else those of this quote.
   */
  restoreAnswers(): void {
    const { typed = {} } = this.answers
    const { lastAnswers } = this
    this.fill(name => (name in typed ? typed[name] : lastAnswers[name]))
  }

  /** The answers that count until others are typed. */
  protected get lastAnswers(): Partial<QuoteReq> {
    const saved = this.quote.quoteDetailsFromId && records.zoz_QuoteDetails
    return saved ? reopened(saved) : this.answers
  }

  protected abstract fill(earlier: EarlierAnswer): void

  /**
   * Nothing that was typed is lost to a reload, or on a way back; nor is what is out of sight for the moment. What is as
   * it was before isn't typed: the services may have another answer by then.
   */
  protected keepTyped(): void {
    const { answers, lastAnswers } = this
    const typed = Object.entries({ ...answers.typed, ...this.answersGiven() }).filter(
      ([name, answer]) => !isSameAnswer(answer, lastAnswers[name as keyof QuoteReq]),
    )
    answers.typed = typed.length ? Object.fromEntries(typed) : undefined
    records.save('QUOTEREQ')
  }

  /** The form keeps to the limits of this coverage from now on. Its quote does so once a price is asked for. */
  protected takeLimits(coverage: Coverage | undefined): void {
    if (coverage) this.offer.coverage = coverage
  }

  /** The limits by which the answers were given: the screens that follow keep to them, too. */
  private get limits(): Partial<QuoteReq> {
    const { plan, configuration, coverage } = this.offer
    const { minSumAssured, maxSumAssured, sumMultiple } = coverage
    const { premiumPayingTermType, premiumPayingTermFixed, premiumPayingTermFormula } = coverage
    return {
      minSumAssured,
      maxSumAssured,
      multiplicationSumValue: sumMultiple,
      // They belong to what a channel offers.
      additions: plan.coverageBy === 'channelType' ? coverage.additions : undefined,
      premiumPayingTermType,
      premiumPayingTermFixed,
      premiumPayingTermFormula,
      paymentModeList: configuration.modeList,
    }
  }

  protected abstract rules(): Model

  /** What the user has answered, as the quote's record keeps it. */
  protected abstract answersGiven(): Partial<QuoteReq>

  /** Checks the answers, and goes on with them. */
  generateQuote(): void {
    if (validateForm(this.form, this.rules())) this.goOn()
  }

  protected goOn(route = quoteRoute('zoz/quote')): void {
    this.quote.age = this.offer.quoteAge
    Object.assign(this.answers, this.limits, notAsked, this.answersGiven(), { typed: undefined })
    records.save('QNIQUOTE', 'QUOTEREQ')
    router.askFor(route)
  }
}
