/*
 * Turns the choices about an annuity into the answers of a quote, through a chain in which each
 * choice limits the next. The annuity type decides which options are listed, the option decides
 * whether a second life is asked for, and the ages decide which deferment periods are listed and
 * whether the quote button is enabled. Changes to the type or the birth date enter this chain
 * further up and run down to checkAges. Restoring a quote must follow the same order, because the
 * upper steps clear or rebuild the fields below them.
 */
import { calAge } from '#core/formats/dates'
import type { Model } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { zv_select } from '#widgets/fields/choice'
import { zv_datepicker } from '#widgets/fields/date'
import { zv_number } from '#widgets/fields/number'
import { zv_segmentedbutton } from '#widgets/fields/radio'
import { zv_textupper } from '#widgets/fields/text'
import { zv_form } from '#widgets/layout/containers'
import { personRules } from '../personRules'
import { qnicommonLocale } from '../qnicommonLocale'
import type { QuoteReq } from '../records'
import type { CoverageConfiguration } from '../serviceTypes'
import { amountField, amountRange, amountRules, typedAmount } from './amountRules'
import * as annuity from './annuity'
import { type EarlierAnswer, EntryForm } from './EntryForm'
import { factList } from './facts'
import { choose } from './quoteField'

const text = locale.getConfigs(qnicommonLocale)

/**
 * The keys are field names, so name stands for the field that the class holds as secondName. Its
 * upper limit of 25 agrees with the maxLength there. The rule for the amount is added in rules,
 * since its bounds come from the offer.
 */
const model: Model = {
  annuityoption: [{ type: 'presence', message: text.ANNUITY_OPTION_MANDATORY }],
  name: [
    { type: 'presence', message: text.NAME_MANDATORY },
    { type: 'format', matcher: /^[A-Za-z .]+$/, message: text.NAME_ALPHABETIC_MSG },
    { type: 'length', min: 1, max: 25, bothMessage: text.NAME_ERROR_MSG },
  ],
  relationship: [{ type: 'presence', message: text.RELATIONSHIP_MANDATORY }],
  seconddob: personRules.dateOfBirth,
  defermentPeriod: [{ type: 'presence', message: text.DEFERMENT_PERIOD_MANDATORY }],
}

/** The form of the annuity that is paid at once or later, for one life or two. Its amount is the purchase price. */
export class QuoteInfoFormCorbelin extends EntryForm {
  facts = zv_label({ cls: 'facts' })
  /**
   * It has no rows until load, because whether the deferred one can be chosen depends on the age
   * in the offer.
   */
  annuityType = zv_segmentedbutton({
    name: 'annuityType',
    label: text.ANNUITY_MODE,
    value: 'immediate',
    cls: 'halfdesk',
    onChange: () => this.onRadioChangeYes(),
  })
  coverageamount = amountField({ name: 'coverageamount' })
  annuityoption = zv_select({
    name: 'annuityoption',
    label: text.ANNUITY_OPTION,
    required: true,
    onChange: () => this.onAnnuityOptionChange(),
  })
  secondName = zv_textupper({
    name: 'name',
    label: text.NAME,
    required: true,
    maxLength: 25,
    cls: 'halfdesk',
  })
  relationship = zv_select({
    name: 'relationship',
    label: text.RELATIONSHIP,
    required: true,
    rows: [...text.Family_Relationship_Field, ...text.Corbelin_Relationship_Field],
    displayField: 'displayvalue',
    cls: 'halfdesk',
  })
  seconddob = zv_datepicker({
    name: 'seconddob',
    label: text.DATE_OF_BIRTH,
    required: true,
    cls: 'long halfdesk',
    onChange: () => this.calculateAgeMobile(),
  })
  /**
   * Filled by calculateAgeMobile from the birth date. It also carries the message of checkAges
   * when the option does not admit this age.
   */
  age = zv_number({ name: 'age', label: text.AGE, readOnly: true, cls: 'figure short onedesk' })
  defermentPeriod = zv_select({
    name: 'defermentPeriod',
    label: text.DEFERMENT_PERIOD,
    required: true,
    cls: 'large halfdesk',
  })

  /** The fields about the person for whom the annuity goes on. */
  private secondLife = [this.secondName, this.relationship, this.seconddob, this.age]
  form = zv_form({
    items: [
      this.facts,
      zv_label({ text: html`<h2>${text.COVERAGES_INFO}</h2>` }),
      this.annuityType,
      this.coverageamount,
      this.annuityoption,
      ...this.secondLife,
      this.defermentPeriod,
    ],
  })
  override items = [this.form]

  override load(configuration: Partial<CoverageConfiguration>): void {
    // Comes first: the price range and the choice of types below are read from the offer after the
    // base class has loaded.
    super.load(configuration)
    const { minSumAssured, maxSumAssured } = this.mode
    // Without a lower bound, or with one of 0, there is no hint.
    const range = minSumAssured ? amountRange(minSumAssured, maxSumAssured) : ''
    this.facts.set({
      text: factList([
        [text.BASE_COVERAGE_OPTIONS, text.PENSION],
        [text.CALCULATION_BASIS, text.PURCHASE_PRICE],
      ]),
    })
    this.coverageamount.set({ label: `${text.PURCHASE_PRICE} (₹)`, hint: range })
    // The limit itself still counts: at exactly oldestToWait the deferred type can be chosen, and
    // one year above it cannot. The value 'deffered' has to stay the same here, in fill and in the
    // annuity type, as they are matched by it.
    this.annuityType.set({
      rows: [
        { value: 'immediate', text: text.IMMEDIATE },
        { value: 'deffered', text: text.DEFERRED, disabled: this.offer.age > annuity.oldestToWait },
      ],
    })
  }

  /** The bounds of the price. */
  private get mode() {
    // The first mode alone counts. Without one both bounds are null, which leaves the hint empty
    // and passes null bounds on to amountRules.
    return this.offer.configuration.modeList?.[0] ?? { minSumAssured: null, maxSumAssured: null }
  }

  protected override fill(earlier: EarlierAnswer): void {
    const second = earlier('jointAnnuitantDetails') as QuoteReq['jointAnnuitantDetails']
    // Cents are cut off, and whatever gives no number or 0 leaves the field empty: '250000.75'
    // becomes 250000, while a missing sum becomes NaN and then null.
    this.coverageamount.set({ value: Math.trunc(Number(earlier('sumAssured'))) || null })
    const option = earlier('typeOfAnnuity')
    // A quote may come without its annuity type. It is then told from the option: if that is among
    // the deferred ones for this age, the type is deferred, otherwise immediate.
    const isLater = this.optionsOf('deffered').some(({ value }) => value === String(option))
    choose(this.annuityType, earlier('annuityType') ?? (isLater ? 'deffered' : 'immediate'))
    // This clears the option and the deferment period and lists the options of the type, so it has
    // to run before either is chosen below.
    this.onRadioChangeYes()
    this.secondName.set({ value: second?.name ?? '' })
    choose(this.relationship, second?.relationship)
    this.seconddob.set({ value: second?.seconddob ?? '' })
    choose(this.annuityoption, option)
    // Needs the option and the birth date set above. It works out the age and then lists the
    // periods, from which the last line chooses; chosen earlier, the period would have no list
    // that fits.
    this.calculateAgeMobile()
    choose(this.defermentPeriod, earlier('defermentPeriod'))
  }

  private optionsOf(type: annuity.AnnuityType) {
    return annuity.annuityOptions(this.offer.configuration.annuityList ?? [], type, this.offer.age)
  }

  /** At once or later: each has options of its own, and only the later one has to wait. */
  onRadioChangeYes(): void {
    const type = this.annuityType.value as annuity.AnnuityType
    // The value is emptied along with the new list, so an option of the other type does not
    // linger.
    this.annuityoption.set({ value: '', rows: this.optionsOf(type) })
    this.defermentPeriod.set({ value: '', hidden: type === 'immediate' })
    // The cleared option changes what is asked about the second life and which periods fit, so the
    // rest of the chain runs again.
    this.onAnnuityOptionChange()
  }

  onAnnuityOptionChange(): void {
    // The fields are hidden but not emptied. Who changes from two lives to one and back finds the
    // name and the birth date as they were.
    for (const field of this.secondLife) field.hidden = !annuity.isJoint(this.annuityoption.value)
    this.checkAges()
  }

  calculateAgeMobile(): void {
    // A date that is still being typed, say with 7 characters, gives NaN and so an empty age.
    // calAge sees complete texts of 10 characters.
    const age = this.seconddob.value.length === 10 ? calAge(this.seconddob.value) : Number.NaN
    this.age.set({ value: Number.isNaN(age) ? null : age })
    this.onAnnuityOptionChange()
  }

  /** The option limits the age of the second life, and both ages limit how long an annuity can wait. */
  private checkAges() {
    const { value: option } = this.annuityoption
    // A hidden age may still hold a number from before. For a single life it is set aside here, so
    // it can neither block the quote nor shorten the wait.
    const secondAge = annuity.isJoint(option) ? this.age.value : null
    const message = annuity.secondAgeMessage(option, secondAge)
    this.age.set({ message })
    // This runs after each change of type, option or birth date, so the button is enabled again as
    // soon as the message is gone.
    this.quoteButton.set({ disabled: !!message })
    // A second life that is absent, or whose age is not known yet, goes in as 0.
    const periods = annuity.defermentPeriods(this.offer.age, secondAge ?? 0)
    this.defermentPeriod.set({ rows: periods.map(value => ({ value, text: value })) })
  }

  protected override rules(): Model {
    const { minSumAssured, maxSumAssured } = this.mode
    // Built at each call from the current bounds. The constant rules are spread last but have no
    // key for the amount, so they leave its rule in place.
    return { coverageamount: amountRules('purchasePrice', minSumAssured, maxSumAssured), ...model }
  }

  /**
   * fill reads the price, option, type, period and second life back under these same keys, so a
   * key changed here has to change there. The price goes into sumAssured and singlePremium is
   * emptied. For one life the joint details are undefined, even if the hidden fields still hold
   * something.
   */
  protected override answersGiven(): Partial<QuoteReq> {
    const option = this.annuityoption.value
    return {
      quoteTypeValidation: 'Coverage',
      typeOfSelection: 'sumassured',
      sumAssured: typedAmount(this.coverageamount),
      singlePremium: '',
      typeOfAnnuity: option,
      annuityType: this.annuityType.value,
      defermentPeriod: this.defermentPeriod.value,
      jointAnnuitantDetails: annuity.isJoint(option)
        ? {
            name: this.secondName.value,
            age: this.age.value ?? undefined,
            relationship: this.relationship.value,
            seconddob: this.seconddob.value,
          }
        : undefined,
    }
  }
}

export const quoteinfoformcorbelin = widget('quoteinfoformcorbelin', QuoteInfoFormCorbelin)
