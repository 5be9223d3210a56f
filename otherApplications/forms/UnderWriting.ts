import { repeat } from 'lit-html/directives/repeat.js'
import type { Model, Values } from '#core/forms/rules'
import { request } from '#core/services/call'
import { rowsOf } from '#core/services/rowsOf'
import type { Component } from '#framework/Component'
import type { Field } from '#framework/Field'
import { render } from '#framework/markup'
import { state } from '#framework/state'
import { widget } from '#framework/widget'
import { type FormFieldDefinition, formcomponent, rulesOf } from '#widgets/forms/formcomponent'
import { Container, zv_form } from '#widgets/layout/containers'
import { dataFile } from '../portalFile'
import { isValidForUWQues } from './isValidForUWQues'
import './UnderWriting.css'

export interface UnderwritingQuestion extends FormFieldDefinition {
  /** The questions that an answer reveals, by answer. */
  reflexiveQuestions?: Record<string, UnderwritingQuestion[]>
}

/**
 * Questions about the life to be insured, some of which an answer to another reveals. A screen that shows them reads
 * the answers from `responseStructure`, and sets `submitClicked` once the user has tried to send them.
 */
export class UnderWriting extends Container {
  /** From the first attempt to send on, every change is checked. */
  submitClicked = false
  /** The questions as a tree, with the answers in it: also those of questions that are hidden again. */
  structuredRecord: UnderwritingQuestion[] = []
  dynamicForm = zv_form()
  override items = [this.dynamicForm]

  /** What the fields are bound to. It keeps their values while they are hidden. */
  #model = state<Values>({ isChecked: false })
  #fields = new Map<UnderwritingQuestion, { answer: unknown; field?: Component }>()

  override connectedCallback(): void {
    super.connectedCallback()
    this.loadQuestions()
  }

  async loadQuestions(): Promise<void> {
    const { body } = await request<{ questionList: UnderwritingQuestion[] }>(this, dataFile('Underwriting'), {
      method: 'GET',
      headers: {},
      mask: true,
    })
    this.structuredRecord = rowsOf(body.questionList)
    if (!this.structuredRecord.length) return
    this.constructForm()
  }

  /** The questions that the answers so far make visible, in their order. */
  get underwritingFlatened(): UnderwritingQuestion[] {
    return this.structuredRecord.flatMap(withRevealed)
  }

  get responseStructure(): { id: string; answer: unknown }[] {
    return this.underwritingFlatened.map(({ id, answer }) => ({ id, answer }))
  }

  /** The answers and the rules of the visible questions, by their ids. */
  get mainViewModel(): { data: Values; validators: Model } {
    const questions = this.underwritingFlatened
    return {
      data: Object.fromEntries(questions.map(({ id, answer }) => [id, answer])),
      validators: Object.fromEntries(questions.map(question => [question.id, rulesOf(question)])),
    }
  }

  onFieldBlur(field: Field): void {
    this.formChanged(field)
  }

  onCheck(field: Field): void {
    this.formChanged(field)
  }

  onDateChange(field: Field): void {
    this.formChanged(field)
  }

  /** Takes an answer, and shows the questions that belong to it. */
  formChanged(field: Field): void {
    const answer = isEmpty(field.value) ? undefined : field.value
    for (const question of this.structuredRecord.flatMap(withAll))
      if (question.id === field.name) question.answer = answer
    for (const shown of this.#fields.values()) if (shown.field === field) shown.answer = answer
    this.constructForm()
    if (this.submitClicked) this.isValid()
  }

  isValid(): boolean {
    const { data, validators } = this.mainViewModel
    return isValidForUWQues(this.dynamicForm, validators, data)
  }

  /** Fields that stay keep the focus and what is typed in them; one whose answer came from elsewhere is made anew. */
  constructForm(): void {
    const before = this.#fields
    this.#fields = new Map()
    const fields = this.underwritingFlatened.flatMap(question => {
      const { answer } = question
      let shown = before.get(question)
      if (shown?.answer !== answer || !shown)
        shown = { answer, field: formcomponent.createFormComponentConfig(question, this.#model) }
      this.#fields.set(question, shown)
      return shown.field ?? []
    })
    const itself = (field: Component) => field
    render(repeat(fields, itself, itself), this.dynamicForm.body)
  }
}

const isEmpty = (value: unknown) => value === null || value === '' || value === false

/** A question, followed by those that its answer reveals. */
function withRevealed(question: UnderwritingQuestion): UnderwritingQuestion[] {
  const { possibleValues, answer, reflexiveQuestions } = question
  const revealed = possibleValues?.includes(answer as string) ? reflexiveQuestions?.[answer as string] : []
  return [question, ...(revealed ?? []).flatMap(withRevealed)]
}

/** A question, followed by all that any answer to it may reveal. */
const withAll = (question: UnderwritingQuestion): UnderwritingQuestion[] => [
  question,
  ...Object.values(question.reflexiveQuestions ?? {})
    .flat()
    .flatMap(withAll),
]

export const underwriting = widget('underwriting', UnderWriting)
