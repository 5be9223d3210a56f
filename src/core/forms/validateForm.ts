import type { Field } from '#framework/Field'
import { fieldsOf, valuesOf } from '#framework/Form'
import { type Model, messageFor } from './rules'

/**
 * Checks a form's visible fields, marks each that is wrong, and puts the cursor into the first of them.
 * True when the form may be sent.
 */
export function validateForm(form: Element, model: Model): boolean {
  const record = valuesOf(form)
  const messages: Messages = {}
  for (const [name, rules] of Object.entries(model)) {
    const field = visibleField(form, name)
    if (field) messages[name] = messageFor(field.value, rules, record)
  }
  const [first] = showMessages(form, messages)
  if (first?.matches(':not(.radio, .zv_select, .zv_file)')) first.focus()
  return !first
}

/** What is wrong with the values of a form, by field name. */
export type Messages = Record<string, string | undefined>

/** Shows these messages in place of those before. Gives the fields that have one now, in the messages' order. */
export function showMessages(form: Element, messages: Messages): Field[] {
  for (const field of fieldsOf(form)) field.set({ message: '' })
  return Object.entries(messages).flatMap(([name, message]) => {
    const field = message ? visibleField(form, name) : undefined
    return field ? [field.set({ message })] : []
  })
}

/** The first field of this name that can be seen: a form may hold one for each of several cases. */
const visibleField = (form: Element, name: string): Field | undefined =>
  fieldsOf(form).find(field => field.name === name && !field.closest('[hidden]'))
