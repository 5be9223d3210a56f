import { valuesOf } from '#framework/Form'
import { checks, type Model, type Rule, type Values } from './rules'
import { type Messages, showMessages } from './validateForm'

/**
 * Checks a record by all of its rules, also those of fields that are hidden or not in the form, and shows what is
 * wrong at the fields. Where the user simply fills a form in, `validateForm` does more.
 */
export const isValid = (form: Element, model: Model, record: Values = valuesOf(form)): boolean =>
  check(form, model, (name, rules) =>
    rules.map(rule => checks[rule.type]?.(record[name], rule, record)).find(Boolean),
  )

/** The same for a questionnaire, where only what must be answered may not be left out, and the last message counts. */
export const isValidForUWQues = (form: Element, model: Model, answers: Values = valuesOf(form)): boolean =>
  check(form, model, (name, rules) => {
    const answer = String(answers[name] ?? '')
    return rules
      .filter(({ type }) => answer || type === 'presence')
      .map(rule => checks[rule.type]?.(answer, withRangeText(rule), answers))
      .findLast(Boolean)
  })

const withRangeText = (rule: Rule): Rule => ({
  ...rule,
  bothMessage: `The field value should be between ${rule.min} and ${rule.max}`,
})

function check(
  form: Element,
  model: Model,
  messageOf: (name: string, rules: readonly Rule[]) => string | undefined,
): boolean {
  const messages: Messages = {}
  for (const [name, rules] of Object.entries(model)) messages[name] = messageOf(name, rules)
  showMessages(form, messages)
  return !Object.values(messages).some(Boolean)
}
