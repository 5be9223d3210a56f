/*
 * Holds one plan of a comparison together with the form of questions that this plan alone brings.
 * updateRecord turns the service's reply into an offer and a list of fields, and the getters,
 * isValid, entry and saved read from these two. Until it has succeeded they find an offer without
 * content and no questions. planDetails must be set before it runs, because the plan is looked up
 * by its product code. The fields enter the form when the element is connected.
 */
import type { Model, Values } from '#core/forms/rules'
import { validateForm } from '#core/forms/validateForm'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { Container, zv_form } from '#widgets/layout/containers'
import { told } from '../answers'
import { offerIn } from '../planServices'
import { planOf } from '../plans'
import { qnicommonLocale } from '../qnicommonLocale'
import { ageCalculationOf, completedAge, getCalculatedQuoteAge } from '../quoteAge'
import type { FieldName } from '../quoteform/fields'
import { baseCoverage, type Offer, ridersIn } from '../quoteform/offer'
import {
  answerOf,
  followPolicyTerm,
  giveAnswer,
  offerTo,
  type QuoteField,
  quoteField,
  rulesFor,
} from '../quoteform/quoteField'
import { premiumPayingTerm } from '../quoteform/terms'
import type { ChosenPlan, QuoteReq } from '../records'
import type { CompareProductEntry, Coverage, CoverageConfiguration } from '../serviceTypes'
import { openPlanPage } from './ProductDescriptionContainer'
import { pageOf } from './planNames'

const text = locale.getConfigs(qnicommonLocale)

/** What a plan is asked by itself. The amount and the payment frequency are common to all. */
const asked: readonly FieldName[] = [
  'policyterm',
  'premiumterm',
  'survivalbenefit',
  'fundsOptedFor',
  'tobacco',
]

type SavedAnswers = NonNullable<QuoteReq['quoteFormsDataVM']>[number]

/** One of the plans that are compared, with the questions that it brings. */
export class CompareQuoteDataItem extends Container {
  planDetails: ChosenPlan = { planType: '', productName: '', productCode: '' }
  comparequoteform = zv_form()

  /**
   * Stands in until updateRecord has succeeded, so that the getters can be read earlier; modes is
   * then an empty list.
   */
  private offer: Offer = { plan: planOf(''), configuration: {}, coverage: {}, age: 0, quoteAge: 0 }
  private fields: QuoteField[] = []

  /** Takes what the plan offers, and what was answered before. False when it offers nothing. */
  updateRecord(reply: Partial<CoverageConfiguration>, before: Values = {}): boolean {
    const plan = planOf(this.planDetails.productCode)
    const configuration = offerIn(reply)
    const { coverageDetail } = configuration
    const coverage = baseCoverage(plan, coverageDetail)
    // Nothing has been assigned up to here, so a reply without a base coverage leaves the former
    // offer and fields as they were.
    if (!coverage) return false
    const age = completedAge()
    // Counted the way this coverage prescribes, so it can differ from the completed age. Riders
    // are picked by the completed age, while entry and saved pass on this one.
    const quoteAge = getCalculatedQuoteAge(ageCalculationOf(coverage))
    this.offer = { plan, configuration, coverage, age, quoteAge }

    // The plan's own order of questions is kept, names that aren't in the list above drop out, and
    // the riders come last.
    const asks = [...plan.asks.filter(name => asked.includes(name)), ...ridersIn(plan, coverageDetail, age)]
    this.fields = asks.map(name => {
      // Both terms are narrowed only if the plan asks for a premium term; a policy term without
      // one gets no class.
      const isShort = asks.includes('premiumterm') && ['policyterm', 'premiumterm'].includes(name)
      const onChange = name === 'policyterm' ? () => this.onPolicyTypeChangeCQ() : undefined
      return quoteField(name, { about: this.planDetails.productName, cls: isShort ? 'half' : '', onChange })
    })
    // Each field learns what the plan offers before it gets its earlier answer. A question that
    // wasn't answered before gets undefined.
    for (const field of this.fields) {
      offerTo(field, this.offer)
      giveAnswer(field, before[field.name])
    }
    // Runs once after the loop, because it looks up both terms in this.fields; within the loop one
    // of them could still lack its answer.
    this.onPolicyTypeChangeCQ()
    this.draw()
    return true
  }

  override connectedCallback(): void {
    this.comparequoteform.add(...this.fields)
    this.items = [this.planName(), this.comparequoteform, this.benefits()]
    super.connectedCallback()
  }

  private planName() {
    const { productName, productCode, planType } = this.planDetails
    return zv_label({
      cls: 'planname',
      text: html`<img src="modern/resources/ZOZCommon/images/newproducts/${productCode}.png" width="42" height="42" alt="" />
        <h2 title=${productName}>${productName} <small>(${text.PLAN}-${productCode})</small></h2>
        <p>(${word(planType)}) · ${text.INDVIDUAL}</p>`,
    })
  }

  private benefits() {
    const { productCode, productName } = this.planDetails
    // Undefined for a plan without a page, such as 629. The label is hidden then, and the handler
    // checks the address once more, which also narrows its type for openPlanPage.
    const address = pageOf(productCode)
    return zv_label({
      cls: 'benefits',
      hidden: !address,
      text: html`${text.COMPARE_QUOTE_EDIT}
        <button type="button" @click=${() => address && openPlanPage(address)}>${text.CLICK_HERE}<span class="unseen"> ${productName}</span></button>`,
    })
  }

  private onPolicyTypeChangeCQ() {
    // A term that the plan doesn't ask for is passed on as undefined.
    followPolicyTerm(this.offer, this.field('policyterm'), this.field('premiumterm'))
  }

  private field = (name: FieldName) => this.fields.find(field => field.name === name)
  private answer = (name: FieldName) => {
    const field = this.field(name)
    return field && answerOf(field)
  }

  get modes(): string[] {
    return (this.offer.configuration.modeList ?? []).map(({ mode }) => mode)
  }

  /** The limits of the sum assured. Those of smokers may be others. */
  get limits(): ChosenPlan & Partial<Coverage> {
    const { plan, configuration, coverage } = this.offer
    // Only a plain true counts. A plan without the tobacco question answers undefined here and
    // gets the limits for those who don't smoke.
    const smokes = this.answer('tobacco') === true
    // If no coverage is found for this case, the one from updateRecord holds. planDetails is
    // spread last, so its product code and names win over fields of the same name in the coverage.
    return {
      ...(baseCoverage(plan, configuration.coverageDetail ?? [], smokes) ?? coverage),
      ...this.planDetails,
    }
  }

  /**
   * The model is built anew on each call from the fields at hand. A field whose rules have no
   * message for a missing answer gets no presence rule.
   */
  isValid(): boolean {
    const model: Model = {}
    for (const field of this.fields) {
      const { missing } = rulesFor(field)
      if (missing) model[field.name] = [{ type: 'presence', message: missing }]
    }
    return !!validateForm(this.comparequoteform, model)
  }

  /** The answers as the comparison takes them. */
  entry(sumAssured: number): CompareProductEntry {
    const { offer } = this
    // Keyed by the name under which an answer is kept in a quote request, not by the field's name,
    // so that policyTerm can be read from it below.
    const given: Partial<QuoteReq> = Object.fromEntries(
      this.fields.map(field => [rulesFor(field).kept, answerOf(field)]),
    )
    const { policyTerm, survivalBenefitOption } = given
    const premiumTerm = premiumPayingTerm(offer.coverage, { ...offer, policyTerm }, policyTerm)
    // Later spreads win: an answer kept as premiumPayingTerm replaces the one worked out above.
    // The survival benefit comes last, so that an empty or absent answer becomes '0'.
    return {
      age: offer.quoteAge,
      sumAssured,
      ...told('comparison', {
        premiumPayingTerm: premiumTerm,
        ...this.planDetails,
        ...given,
        survivalBenefitOption: survivalBenefitOption || '0',
      }),
    }
  }

  /** The answers as they fill this form again. */
  saved(coverageamount: number | null): SavedAnswers {
    // Keyed by field name, unlike in entry, because updateRecord looks up earlier answers by that
    // name.
    const answers = this.fields.map(field => [field.name, answerOf(field)])
    return {
      formValues: { ...Object.fromEntries(answers), coverageamount },
      planDetails: this.planDetails,
      nearestAge: this.offer.quoteAge,
      ageCalculation: ageCalculationOf(this.offer.coverage),
    }
  }
}

export const comparequotedataitem = widget('comparequotedataitem', CompareQuoteDataItem)
