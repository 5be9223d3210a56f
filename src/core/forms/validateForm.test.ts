/*
 * Builds small forms from real widgets in the page and checks what validateForm and isValid
 * return, which messages the fields then show and where the cursor stands. The fields have to be
 * in the document, because focus has no effect on detached elements. Many expectations put the
 * call first in an array and the messages and focus after it: the elements are evaluated from left
 * to right, so the later ones see what the call has done.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Checkbox } from '#framework/Checkbox'
import { Container } from '#framework/Container'
import { DatePicker } from '#framework/DatePicker'
import type { Field } from '#framework/Field'
import { Form, fieldsOf } from '#framework/Form'
import { Radio } from '#framework/Radio'
import { Select } from '#framework/Select'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'
import { isValid } from './form'
import { type Model, presence as required } from './rules'
import { validateForm } from './validateForm'

const text = widget('test-text', class extends TextField {})
const select = widget('zv_select', class extends Select {})
const radio = widget('test-radio', class extends Radio {})
const date = widget('test-date', class extends DatePicker {})
const checkbox = widget('test-checkbox', class extends Checkbox {})
const box = widget('test-box', class extends Container {})
const form = widget('test-form', class extends Form {})

const show = (...items: Node[]) => {
  const shown = form({ items })
  document.body.replaceChildren(shown)
  return shown
}
/**
 * These come in the order of the fields in the form, which may differ from the order of the model.
 */
const messages = (within: Element) => fieldsOf(within).map(({ message }: Field) => message)
/**
 * Gives null when no field has the cursor, as the body is then the active element and has no name.
 */
const focused = () => document.activeElement?.getAttribute('name')

beforeEach(() => document.body.replaceChildren())

test('every wrong field says so, and the cursor goes to the first of the model', () => {
  const [city, name] = [text({ name: 'city' }), text({ name: 'name' })]
  const shown = show(city, name)
  // The model begins with name although the form begins with city, and no field is called absent,
  // so that entry is passed over.
  const model = { name: [required('Name?')], city: [required('City?')], absent: [required('Absent?')] }
  expect(validateForm(shown, model)).toBe(false)
  expect([messages(shown), focused()]).toEqual([['City?', 'Name?'], 'name'])
  expect([city.className, city.textContent]).toEqual([
    expect.stringContaining('invalidField'),
    expect.stringContaining('City?'),
  ])

  // Without a model the function returns before it touches a field, so the messages of the last
  // check stay.
  expect([validateForm(shown, undefined), messages(shown)]).toEqual([undefined, ['City?', 'Name?']])

  // Messages are cleared from all fields before new ones are set, so the one at name goes while
  // city gets its own again.
  name.set({ value: 'Asha' })
  expect([validateForm(shown, model), messages(shown), focused()]).toEqual([false, ['City?', ''], 'city'])
  city.set({ value: 'Pune' })
  expect([validateForm(shown, model), messages(shown)]).toEqual([true, ['', '']])
})

test('a list that has no choice yet does not open by itself, but comes into view', () => {
  const mode = select({ name: 'mode' })
  const scroll = vi.spyOn(mode, 'scrollIntoView')
  const shown = show(mode, text({ name: 'name' }))
  expect(validateForm(shown, { mode: [required('Mode?')], name: [required('Name?')] })).toBe(false)
  // Only the first wrong field is considered for the cursor. As mode is a list, the cursor isn't
  // handed on to name, wrong though that is too.
  expect([messages(shown), focused()]).toEqual([['Mode?', 'Name?'], null])
  expect(scroll).toHaveBeenCalled()
})

test('a text that is no date fails by itself', () => {
  const dob = date({ name: 'dob' })
  const shown = show(dob)
  const input = dob.querySelector('input') as HTMLInputElement
  // Setting a value from code fires no event, so the input event is sent by hand to let the field
  // read the text. The message is read last, after both checks.
  const enter = (text: string) => {
    input.value = text
    input.dispatchEvent(new Event('input'))
    return [validateForm(shown, {}), isValid(shown, {}), !!dob.message]
  }
  // The model is empty, so this failure comes from the field's own flaw and not from a rule.
  expect(enter('31/02/1990')).toEqual([false, false, true])
  expect(enter('28/02/1990')).toEqual([true, true, false])
})

test('several radio fields of one name are one answer', () => {
  const rows = [['1'], ['2']].map(([value]) => [{ text: value, value }])
  const [first, second] = rows.map(row => radio({ name: 'plan', rows: row }))
  const shown = show(first, second)
  const model = { plan: [required('Plan?')] }
  expect([validateForm(shown, model), messages(shown)]).toEqual([false, ['Plan?', '']])
  // The message belongs to the first field of the name, but a value in the second is enough to
  // clear it.
  second.set({ value: '2' })
  expect([validateForm(shown, model), messages(shown)]).toEqual([true, ['', '']])
})

test('hidden fields pass, and a visible twin is checked in their place', () => {
  // Only the box is hidden, not the fields themselves: a field counts as hidden when it or
  // something around it is.
  const hidden = box({ hidden: true, items: [text({ name: 'policyNumber' }), text({ name: 'pan' })] })
  const shown = show(hidden, text({ name: 'policyNumber' }))
  const model = { policyNumber: [required('Policy?')], pan: [required('PAN?')] }
  expect([validateForm(shown, model), messages(shown)]).toEqual([false, ['', '', 'Policy?']])
})

test('a record is checked as a whole, whatever the form shows of it', () => {
  const shown = show(
    text({ name: 'name' }),
    checkbox({ name: 'tobacco' }),
    text({ name: 'age', hidden: true }),
  )
  const model: Model = {
    name: [required('Name?'), { type: 'length', min: 2, max: 25, bothMessage: 'Length?' }],
    tobacco: [required('Tobacco?')],
    age: [{ type: 'range', min: 0, bothMessage: 'Age?' }],
  }
  // False and 0 would count as empty in messageFor, but as values of a record they are answers and
  // pass.
  const record = { name: 'Asha', tobacco: false, age: 0 }
  expect([isValid(shown, model, record), messages(shown)]).toEqual([true, ['', '', '']])
  expect([isValid(shown, model, { ...record, name: '' }), messages(shown), focused()]).toEqual([
    false,
    ['Name?', '', ''],
    'name',
  ])
  // The age field is hidden, yet a record's age is still checked: -1 lies below the minimum of 0.
  expect(isValid(shown, model, { ...record, age: -1 })).toBe(false)
  // Neither the form nor the record has a plan, and a required value that is missing from the
  // record fails.
  expect(isValid(shown, { ...model, plan: [required('Plan?')] }, record)).toBe(false)
  expect([isValid(shown, { name: [required('Name?')] }), messages(shown)]).toEqual([false, ['Name?', '', '']])
  // A number that nobody typed is 0 in a record.
  expect(isValid(shown, model, { ...record, age: null })).toBe(true)
})
