/*
 * Puts a form of two questions through `isValidForUWQues` and reads back its verdict together with
 * the message on each field.
 */
import { expect, test } from 'vitest'
import type { Model, Rule } from '#core/forms/rules'
import { zv_text } from '#widgets/fields/text'
import { zv_form } from '#widgets/layout/containers'
import { isValidForUWQues } from './isValidForUWQues'

test('a questionnaire asks only for what must be answered, and says the last thing that is wrong', () => {
  const shown = zv_form({ items: [zv_text({ name: 'q1' }), zv_text({ name: 'q2' })] })
  document.body.append(shown)
  // The message is worded from the two limits, so 'unused' must not turn up.
  const years: Rule = { type: 'range', min: 18, max: 60, message: 'unused' }
  const model: Model = {
    q1: [
      { type: 'presence', message: 'Answer!' },
      years,
      { type: 'format', matcher: /^\d+$/, message: 'Digits!' },
    ],
    q2: [years],
  }
  const ask = (q1: unknown, q2: unknown = '') => [
    isValidForUWQues(shown, model, { q1, q2 }),
    ...shown.fields.map(({ message }) => message),
  ]
  const outside = 'The field value should be between 18 and 60'
  expect(ask('18')).toEqual([true, '', ''])
  // An empty array becomes an empty text, for which the presence rule alone is run.
  expect(ask([])).toEqual([false, 'Answer!', ''])
  expect(ask('0', '61')).toEqual([false, outside, outside])
  // The format rule stands last, so its message is the one kept.
  expect(ask('17 years')).toEqual([false, 'Digits!', ''])
})
