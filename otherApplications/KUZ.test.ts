import { expect, test } from 'vitest'
import { KUZtextfield } from './KUZ'

test.each([
  ['  Asha Verma ', 'Asha Verma'],
  ['   ', ''],
])('a field left with "%s" holds "%s"', (typed, value) => {
  const field = KUZtextfield({ inputType: 'password' })
  document.body.append(field)
  const input = field.querySelector('input') as HTMLInputElement
  input.focus()
  input.value = typed
  input.dispatchEvent(new Event('input'))
  input.blur()
  expect([field.value, input.value]).toEqual([value, value])
})
