import type { Field } from '#framework/Field'
import { fieldOf, fieldsOf } from '#framework/Form'
import { type Model, messageFor, type Values } from './rules'

/**
 * Checks a form's visible fields, marks each that is wrong, and puts the cursor into the first of them.
 * True when the form may be sent.
 */
export function validateForm(form: Element, model: Model): boolean {
  const record = valuesOf(form)
  for (const field of fieldsOf(form)) field.set({ message: '' })
  const wrong: Field[] = []
  for (const [name, rules] of Object.entries(model)) {
    const field = fieldOf(form, name)
    if (!field || isHidden(field)) continue
    const message = messageFor(field.value, rules, record)
    if (message) wrong.push(field.set({ message }))
  }
  if (wrong[0]?.matches(':not(.radio, .zv_select, .file)')) wrong[0].focus()
  return !wrong.length
}

const isHidden = (field: Field) => !!field.closest('[hidden]')

const valuesOf = (form: Element): Values =>
  Object.fromEntries(
    fieldsOf(form)
      .toReversed()
      .map(field => [field.name, field.value]),
  )
