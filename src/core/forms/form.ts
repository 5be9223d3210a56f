import { valuesOf } from '#framework/Form'
import { firstMessage, type Model, type Values } from './rules'
import { type Messages, showFirst, showMessages } from './validateForm'

/**
 * Checks a record by all of its rules, also those of fields that are hidden or not in the form, and shows what is
 * wrong at the fields. Where the user simply fills a form in, `validateForm` does more.
 */
export function isValid(form: Element, model: Model, record: Values = valuesOf(form)): boolean {
  const messages: Messages = {}
  for (const [name, rules] of Object.entries(model))
    messages[name] = firstMessage(record[name], rules, record)
  const wrong = showMessages(form, messages)
  showFirst(wrong)
  return !wrong.length && !Object.values(messages).some(Boolean)
}
