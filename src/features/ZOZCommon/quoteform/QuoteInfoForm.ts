import type { Model } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { html } from '#framework/markup'
import { zv_label } from '#widgets/content/label'
import { zv_segmentedbutton } from '#widgets/fields/radio'
import { zv_form } from '#widgets/layout/containers'
import { type FieldSet, zv_fieldset } from '#widgets/layout/fieldset'
import { told } from '../answers'
import { qnicommonLocale } from '../qnicommonLocale'
import { isYes, type QuoteReq } from '../records'
import { isRider } from '../riders'
import type { CoverageConfiguration } from '../serviceTypes'
import { amountField, amountRange, amountRules, typedAmount } from './amountRules'
import { type Basis, bases } from './bases'
import { type EarlierAnswer, EntryForm } from './EntryForm'
import { factList } from './facts'
import { type FieldName, rulesOf, yesNoFields } from './fields'
import { baseCoverage } from './offer'
import { premiumToCoverage, recommendation } from './premiumToCoverage'
import {
  answerOf,
  followPolicyTerm,
  giveAnswer,
  offerTo,
  type QuoteField,
  quoteField,
  rulesFor,
} from './quoteField'
import { isValidPPT, premiumPayingTerm } from './terms'

const text = locale.getConfigs(qnicommonLocale)

/**
 * The entry form of nearly every plan: an amount, what it stands for, and whatever the plan's row in `plans.ts` asks
 * besides. `fields.ts` says what the fields offer and where their answers go.
 */
export class QuoteInfoForm extends EntryForm {
  protected basis: Basis = this.plan.bases[0]

  facts = zv_label({ cls: 'facts' })
  quoteVal = zv_segmentedbutton({
    name: 'quote',
    label: bases[this.basis].typeOfSelection ? text.PENSION_CORPUS_TYPE : text.CALCULATION_BASIS,
    hidden: this.plan.bases.length < 2,
    cls: 'halfdesk',
    onChange: basis => this.onQuoteChange(basis as Basis),
  })
  coverageamount = amountField({ name: 'coverageamount' })
  riderCheckBox = zv_fieldset({ label: text.ADDITIONAL_COVERAGES, cls: 'halfdesk' })
  premiuminfotext = zv_label({ text: text.PREMIUM_INFO_TEXT, cls: 'note' })
  form = zv_form()
  override items = [this.form]

  /** The sums that the premium buys from which the user began. */
  private recommended: QuoteReq['recommended']
  /** The fields of the questions besides the amount. */
  private asked: QuoteField[] = []

  override load(configuration: Partial<CoverageConfiguration>): void {
    super.load(configuration)
    this.form.add(
      this.facts,
      zv_label({ text: html`<h2>${text.COVERAGES_INFO}</h2>` }),
      this.quoteVal,
      ...this.questions(),
      ...this.askedElsewhere(),
      ...this.asked
        .flatMap(field => rulesFor(field).notes ?? [])
        .map(note => zv_label({ text: note, cls: 'note' })),
      this.premiuminfotext,
    )
    this.show()
  }

  /** The amount and the other questions, in their order. */
  protected questions(): Node[] {
    return [this.coverageamount, ...this.plan.asks.map(name => this.ask(name))]
  }

  /**
   * A comparison or another form may have asked for more than this one. What the quote has from there stays in it, in
   * sight, until the agent takes it out.
   */
  private askedElsewhere(): Node[] {
    const { lastAnswers } = this
    // What was just taken out can be put back. What was never there is undefined, or a "No" of the services.
    const has = (answer: unknown) => isYes(answer) || answer === false
    return yesNoFields
      .filter(name => !this.field(name) && has(lastAnswers[rulesOf(name).kept]))
      .map(name => this.ask(name))
  }

  protected ask(name: FieldName): QuoteField | FieldSet {
    const field = quoteField(name, { onChange: () => this.onAnswer(name) })
    this.asked.push(field)
    if (!isRider(name)) return field
    this.riderCheckBox.add(field)
    return this.riderCheckBox
  }

  protected get canStartFromPremium(): boolean {
    return !this.plan.fromCoverageOnly
  }

  /** Fits labels, lists and what is in sight to the plan's offer and to the basis. */
  protected show(): void {
    const { plan, offer, basis } = this
    const { label, showsRange } = bases[basis]
    const { coverageName, minSumAssured, maxSumAssured } = offer.coverage
    const range = showsRange && minSumAssured ? amountRange(minSumAssured, maxSumAssured) : ''
    const hint = this.recommended ? recommendation(this.recommended) : range
    this.facts.set({
      text: factList([
        [text.BASE_COVERAGE_OPTIONS, word(coverageName)],
        [text.NUMBER_OF_LIVES, text.INDVIDUAL],
        ...(plan.bases.length < 2 ? [[text.CALCULATION_BASIS, bases[basis].text] as const] : []),
      ]),
    })
    this.quoteVal.set({
      value: basis,
      rows: plan.bases.map(value => ({
        value,
        text: bases[value].text,
        disabled: value === 'premium' && !this.canStartFromPremium,
      })),
    })
    this.coverageamount.set({ label: `${label} (₹)`, hint })
    const { soldRiders = [] } = this.answers
    for (const field of this.asked) {
      const isSold = !isRider(field.name) || soldRiders.includes(field.name)
      field.hidden = rulesFor(field).notOn === basis || !isSold
      offerTo(field, offer)
    }
    this.riderCheckBox.hidden = !this.asked.some(({ name, hidden }) => isRider(name) && !hidden)
    this.premiuminfotext.hidden = basis !== 'premium' || plan.bases.length < 2
  }

  protected field = (name: FieldName): QuoteField | undefined => this.asked.find(field => field.name === name)

  protected override fill(earlier: EarlierAnswer): void {
    const wasChosen = (basis: Basis) => {
      // The same quote may have begun in a form that offers more.
      if (basis === 'premium' && this.plan.fromCoverageOnly) return false
      const { typeOfSelection, quoteTypeValidation } = bases[basis]
      if (typeOfSelection) return typeOfSelection === earlier('typeOfSelection')
      const before = earlier('quoteTypeValidation')
      // Of a saved quote it is known how often the premium is paid.
      return before || basis !== 'regular'
        ? quoteTypeValidation === before
        : Number(earlier('premiumPayingTerm')) > 1
    }
    const tobacco = this.field('tobacco')
    if (tobacco) giveAnswer(tobacco, earlier('tobacco'))
    this.onTobaccoChange()
    this.basis = this.plan.bases.find(wasChosen) ?? this.basis
    this.recommend(earlier('recommended') as QuoteReq['recommended'])
    this.coverageamount.set({ value: Math.trunc(Number(earlier(bases[this.basis].kept))) || null })
    for (const field of this.asked) giveAnswer(field, earlier(rulesFor(field).kept))
    this.onPolicyTypeChangeQQ()
  }

  /** The user has answered one of the questions. What was recommended, was so for the answers before. */
  protected onAnswer(name: FieldName): void {
    if (name === 'policyterm') this.onPolicyTypeChangeQQ()
    if (!isRider(name)) this.recommend()
    if (name === 'tobacco') this.onTobaccoChange()
  }

  protected get smokes(): boolean {
    const tobacco = this.field('tobacco')
    return !!tobacco && answerOf(tobacco) === true
  }

  /** Those who smoke may have a coverage with limits and terms of its own. */
  onTobaccoChange(): void {
    const coverages = this.offer.configuration.coverageDetail ?? []
    const coverage = baseCoverage(this.plan, coverages, this.smokes)
    // What was wrong with the amount, was so by the other limits.
    if (coverage !== this.offer.coverage) this.coverageamount.set({ message: '' })
    this.takeLimits(coverage)
    this.show()
  }

  private onPolicyTypeChangeQQ() {
    followPolicyTerm(this.offer, this.field('policyterm'), this.field('premiumterm'))
  }

  /** The amount stands for something else now. All other answers are as true as before. */
  onQuoteChange(basis: Basis): void {
    const given = this.answersGiven()
    this.basis = basis
    this.coverageamount.set({ value: null, message: '' })
    this.recommend()
    // One answer may stand in another field now.
    for (const field of this.asked) {
      const { kept } = rulesFor(field)
      if (kept in given) giveAnswer(field, given[kept])
    }
  }

  private recommend(sums?: QuoteReq['recommended']) {
    this.recommended = sums
    this.show()
  }

  protected override goOn(route?: string): void {
    if (this.basis === 'premium' && this.plan.bases.includes('coverage')) return void this.askForCoverage()
    this.quote.modeOfPayment = this.frequency
    super.goOn(route)
  }

  protected get frequency(): string {
    return String(this.field('paymentFrequency')?.value ?? '')
  }

  protected override rules(): Model {
    const { kind, bounds } = bases[this.basis]
    const { coverage, configuration } = this.offer
    const modes = configuration.modeList ?? []
    const mode = this.field('paymentFrequency') ? modes.find(each => each.mode === this.frequency) : modes[0]
    const [least, most, multiple] = bounds(coverage, mode ?? {})
    const model: Model = { coverageamount: amountRules(kind, least, most, multiple) }
    for (const field of this.asked) {
      const { missing } = rulesFor(field)
      if (missing) model[field.name] = [{ type: 'presence', message: missing }]
    }
    return model
  }

  protected override answersGiven(): Partial<QuoteReq> {
    const { plan, offer } = this
    const { kept, quoteTypeValidation, typeOfSelection } = bases[this.basis]
    const given: Partial<QuoteReq> = { quoteTypeValidation }
    if (typeOfSelection) given.typeOfSelection = typeOfSelection
    for (const other of plan.bases) given[bases[other].kept] = ''
    given[kept] = typedAmount(this.coverageamount)
    given.recommended = this.recommended
    for (const field of this.asked)
      if (!field.closest('[hidden]')) Object.assign(given, { [rulesFor(field).kept]: answerOf(field) })

    const mustFollow = this.field('policyterm') && !this.field('premiumterm')
    if (mustFollow) {
      const term = this.premiumTermFor(given.policyTerm)
      given.premiumPayingTerm = plan.paysFrom30To70 && !isValidPPT(offer.age, term) ? '0' : term
    }
    return given
  }

  /** For how long the premium is paid, where the form asks for the policy term alone. */
  private premiumTermFor(policyTerm: QuoteReq['policyTerm']): QuoteReq['premiumPayingTerm'] {
    const { basis, offer } = this
    if (basis === 'regular') return policyTerm
    const otherwise = basis === 'single' ? '1' : policyTerm
    return premiumPayingTerm(offer.coverage, { ...offer, policyTerm }, otherwise)
  }

  /** From a premium, the user goes on with the sum assured that it buys. */
  private async askForCoverage() {
    const answers = { ...this.answers, tobacco: undefined, ...this.answersGiven() }
    const recommended = await premiumToCoverage(
      this,
      {
        age: this.offer.quoteAge,
        baseCoverage: 'base',
        multiplicationSumValue: this.offer.coverage.sumMultiple ?? '',
        ...told('cover', answers),
      },
      this.offer.coverage,
    )
    if (recommended) {
      this.onQuoteChange('coverage')
      this.recommend(recommended)
    }
    this.keepTyped()
    this.coverageamount.focus()
  }
}
