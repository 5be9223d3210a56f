import { checks, type Model, type Values } from '#core/forms/rules'
import { type Messages, showMessages } from '#core/forms/validateForm'
import { valuesOf } from '#framework/Form'
import { rangeText } from '#widgets/forms/rangeText'

/**
 * Checks a questionnaire, where only what must be answered may not be left out, and the last message counts. It is
 * checked anew with every answer, so it leaves the user where the user is.
 */
export function isValidForUWQues(form: Element, model: Model, answers: Values = valuesOf(form)): boolean {
  const messages: Messages = {}
  for (const [name, rules] of Object.entries(model)) {
    const answer = String(answers[name] ?? '')
    messages[name] = rules
      .filter(({ type }) => answer || type === 'presence')
      .map(rule => checks[rule.type]?.(answer, { ...rule, bothMessage: rangeText(rule) }, answers))
      .findLast(Boolean)
  }
  const wrong = showMessages(form, messages)
  return !wrong.length && !Object.values(messages).some(Boolean)
}
