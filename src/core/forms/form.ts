import { valuesOf } from '#framework/Form'
import { checks, type Model, type Rule, type Values } from './rules'
import { rangeText } from './ruleTexts'
import { type Messages, showFirst, showMessages } from './validateForm'

/**
 * Checks a record by all of its rules, also those of fields that are hidden or not in the form, and shows what is
 * wrong at the fields. Where the user simply fills a form in, `validateForm` does more.
 */
export function isValid(form: Element, model: Model, record: Values = valuesOf(form)): boolean {
  const messages = messagesOf(model, (name, rules) =>
    rules.map(rule => checks[rule.type]?.(record[name], rule, record)).find(Boolean),
  )
  const wrong = showMessages(form, messages)
  showFirst(wrong)
  return !wrong.length && !Object.values(messages).some(Boolean)
}

/**
 * The same for a questionnaire, where only what must be answered may not be left out, and the last message counts.
 * It is checked anew with every answer, so it leaves the user where the user is.
 */
export function isValidForUWQues(form: Element, model: Model, answers: Values = valuesOf(form)): boolean {
  const messages = messagesOf(model, (name, rules) => {
    const answer = String(answers[name] ?? '')
    return rules
      .filter(({ type }) => answer || type === 'presence')
      .map(rule => checks[rule.type]?.(answer, { ...rule, bothMessage: rangeText(rule) }, answers))
      .findLast(Boolean)
  })
  const wrong = showMessages(form, messages)
  return !wrong.length && !Object.values(messages).some(Boolean)
}

const messagesOf = (
  model: Model,
  messageOf: (name: string, rules: readonly Rule[]) => string | undefined,
): Messages =>
  Object.fromEntries(Object.entries(model).map(([name, rules]) => [name, messageOf(name, rules)]))
