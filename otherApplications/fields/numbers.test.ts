/*
 * Feeds the decimal field one character at a time, as a keyboard does, and compares what its input
 * shows at the end.
 */
import { expect, test } from 'vitest'
import { zv_numberWithDecimal as decimal } from './numbers'

test.each([
  ['two decimal places', decimal(), '12.345', '12.34'],
  ['a point cannot come first', decimal(), '.', ''],
  ['no point where none is allowed', decimal({ allowDecimalVal: false }), '12.5', '125'],
  ['a second point stays', decimal(), '1.2.', '1.2.'],
  ['a letter is no decimal place', decimal(), '1.2a', '1.2'],
  ['no more than the longest length', decimal({ maxLength: 4 }), '12345', '1234'],
])('typed: %s', (_, field, typed, shown) => {
  document.body.append(field)
  const input = field.querySelector('input') as HTMLInputElement
  // The filter drops a single surplus character per input event: "12.345" becomes "12.34" when the
  // 5 arrives.
  for (const character of typed) {
    input.value += character
    input.dispatchEvent(new Event('input'))
  }
  expect(input.value).toBe(shown)
})
