import type { Field } from '#framework/Field'
import { fieldsOf, valuesOf } from '#framework/Form'
import { Radio } from '#framework/Radio'
import { type Model, messageFor } from './rules'

/**
 * Checks a form's visible fields, marks each that is wrong, and puts the cursor into the first of them.
 * True when the form may be sent. Without a model nothing is checked, and nothing is known of that.
 */
export function validateForm(form: Element, model?: Model): boolean | undefined {
  if (!model) return undefined
  const record = valuesOf(form)
  const messages: Messages = {}
  for (const [name, rules] of Object.entries(model)) {
    const [field, ...others] = visibleFields(form, name)
    if (!field) continue
    // Radio fields of one name are one answer, and any of them may hold it.
    const answered = field instanceof Radio && [field, ...others].find(({ value }) => value)
    messages[name] = messageFor((answered || field).value, rules, record)
  }
  const wrong = showMessages(form, messages)
  showFirst(wrong)
  return !wrong.length
}

/** What is wrong with the values of a form, by field name. */
export type Messages = Record<string, string | undefined>

/**
 * Shows these messages in place of those before, and those of fields that are wrong by themselves. Gives the fields
 * that have one now, in the messages' order.
 */
export function showMessages(form: Element, messages: Messages): Field[] {
  const fields = fieldsOf(form)
  for (const field of fields) field.set({ message: '' })
  const flawed = fields.filter(field => field.flaw && !field.closest('[hidden]'))
  const wrong = Object.entries(messages).flatMap(([name, message]) => {
    const [field] = message ? visibleFields(form, name) : []
    return field ? [field.set({ message })] : []
  })
  for (const field of flawed) field.set({ message: field.flaw })
  return [...new Set([...wrong, ...flawed])]
}

/**
 * Brings the first wrong field into view, whatever its kind: a user who sees no message sees a button that does nothing.
 * The cursor goes into one that is typed in.
 */
export function showFirst([first]: Field[]): void {
  first?.scrollIntoView({ block: 'center' })
  if (first?.matches(':not(.radio, .zv_select, .zv_file)')) first.focus()
}

/** The fields of this name that can be seen: a form may hold one for each of several cases. */
const visibleFields = (form: Element, name: string): Field[] =>
  fieldsOf(form).filter(field => field.name === name && !field.closest('[hidden]'))
