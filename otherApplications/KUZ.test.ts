/*
 * Checks what the second family adds to the fields of the first, using real elements in the page:
 * text trimmed on leaving, and a label that follows the focus. The events come from the inner
 * input or select, so they have to bubble up to the field, where the listeners are.
 */
import { expect, test } from 'vitest'
import { memberOf, state } from '#framework/state'
import { zv_container } from '#widgets/layout/containers'
import { KUZlabel, KUZselectfield, KUZtextfield } from './KUZ'

test.each([
  ['  Asha Verma ', 'Asha Verma'],
  ['   ', ''],
  [null, ''],
])('a field left with "%s" holds "%s"', (typed, value) => {
  // Of the last one, the record knows nothing, and nobody types.
  const record = state({ name: typed === null ? null : '' })
  // Bound to a record, so that the field, its input and the record can be compared after leaving.
  // With null, all three end as "".
  const field = KUZtextfield({ inputType: 'password', bind: { value: memberOf(record, 'name') } })
  document.body.append(field)
  const input = field.querySelector('input') as HTMLInputElement
  input.focus()
  if (typed !== null) {
    input.value = typed
    input.dispatchEvent(new Event('input'))
  }
  input.blur()
  expect([field.value, input.value, record.name]).toEqual([value, value, value])
})

test('a label beside a field stands out while the user is in the field', () => {
  const label = KUZlabel({ itemId: 'city_Label' })
  const field = KUZselectfield({ itemId: 'city' })
  document.body.append(zv_container({ items: [label, KUZlabel({ itemId: 'name_Label' }), field] }))
  const looks = ['focusin', 'focusout'].map(event => {
    field.querySelector('select')?.dispatchEvent(new Event(event, { bubbles: true }))
    return label.className.match(/qev-\S+/g)
  })
  // Leaving adds the second class and keeps the first.
  const [active, inactive] = ['qev-modern-material-form-label', 'qev-modern-material-form-inactive-label']
  expect(looks).toEqual([[active], [active, inactive]])
})
