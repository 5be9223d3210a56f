import type { Model } from '#core/forms/rules'
import { rowsOf } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import type { Row } from '#framework/Row'
import { widget } from '#framework/widget'
import { type FormFieldDefinition, formcomponent, rulesOf as rulesIn } from '#widgets/forms/formcomponent'
import type { Plan } from '../plans'
import type { QuoteReq } from '../records'
import { type FieldName, fieldFor, rulesOf } from './fields'
import { QuoteInfoForm } from './QuoteInfoForm'

/** The amount's name in a data file. How it reads follows from what it stands for. */
const amountId = 'sumAssuredField'

/** Data files are written in English. A Hindi page has words of its own for the questions that it knows. */
const speaksEnglish = locale.getConfigs({ IN_En: true, IN_Hi: false })

/**
 * The form that a data file describes, whatever the plan: its questions with their order, words and first answers. One
 * that the quote doesn't know is asked all the same, and the answer goes nowhere.
 */
export class DescribedForm extends QuoteInfoForm {
  protected override ownPlan(): Plan {
    return { ...super.ownPlan(), bases: ['coverage', 'premium'], fromCoverageOnly: false }
  }

  private get described(): FormFieldDefinition[] {
    return rowsOf(this.offer.configuration.formFields)
  }

  protected override questions(): Node[] {
    return this.described.flatMap(definition => {
      if (definition.id === amountId) return this.coverageamount
      const name = fieldFor(definition.id)
      if (name && this.hasNothingFor(name)) return []
      return (name ? this.askAs(name, definition) : formcomponent.createFormComponentConfig(definition)) ?? []
    })
  }

  /** One file may serve all plans: nobody is asked to choose from an empty list that belongs to another one. */
  private hasNothingFor(name: FieldName): boolean {
    return !this.plan.asks.includes(name) && rulesOf(name).rows?.(this.offer).length === 0
  }

  /** Asks a question in the words of the file. */
  private askAs(name: FieldName, { questionText, possibleValues }: FormFieldDefinition): Node {
    const shown = this.ask(name)
    if (!speaksEnglish) return shown
    if (questionText) shown.set({ label: questionText })
    const choices = rowsOf(possibleValues as Row[])
    const { yesNo } = rulesOf(name)
    if (choices.length && yesNo === 'box') this.field(name)?.set({ label: String(choices[0].label) })
    if (choices.length && yesNo === 'buttons') {
      const rows = choices.map(({ boxLabel, inputValue }) => ({
        value: [boxLabel, inputValue].some(each => /^(yes|true)$/i.test(String(each))) ? 'Yes' : 'No',
        text: String(boxLabel),
      }))
      this.field(name)?.set({ rows })
    }
    return shown
  }

  protected override show(): void {
    super.show()
    for (const { id, hidden } of this.described) {
      const name = fieldFor(id)
      if (name && hidden === 'true') this.field(name)?.set({ hidden: true })
    }
  }

  /** The file's answers count until there are others. A new quote has "0" for some that it doesn't know. */
  protected override get lastAnswers(): Partial<QuoteReq> {
    const last: Record<string, unknown> = { ...super.lastAnswers }
    for (const { id, answer } of this.described) {
      const name = fieldFor(id)
      const kept = name ? rulesOf(name).kept : id === amountId && 'sumAssured'
      if (kept && (last[kept] ?? '0') === '0') last[kept] = answer ?? last[kept]
    }
    return last
  }

  protected override rules(): Model {
    const unknown = this.described.filter(({ id }) => id !== amountId && !fieldFor(id))
    return { ...super.rules(), ...Object.fromEntries(unknown.map(each => [each.id, rulesIn(each)])) }
  }
}

export const describedform = widget('describedform', DescribedForm)
