/*
 * Checks the fields that `formcomponent` makes from descriptions, and the rules that `rulesOf`
 * reads from them. Before each test a fresh screen enters the page, and `make` adds its field
 * there, so that what a user does ends up in `heard`. Some fields start from the answer in the
 * description, others are bound to a `state` model. For those, the tests change either side and
 * look at the other.
 */
import { beforeEach, expect, test } from 'vitest'
import type { Values } from '#core/forms/rules'
import { Container } from '#framework/Container'
import { fieldsOf } from '#framework/Form'
import { state } from '#framework/state'
import { typesOf, widget } from '#framework/widget'
import { type FormFieldDefinition, formcomponent, rulesOf } from './formcomponent'

/** A screen that notes what the fields tell it. */
class Screen extends Container {
  heard: unknown[] = []
  onFieldBlur = (field: { name: string; value: unknown }) =>
    this.heard.push(['blur', field.name, field.value])
  onCheck = (field: { name: string; value: unknown }) => this.heard.push(['check', field.name, field.value])
  /**
   * The rest holds the new date and then the one before it.
   */
  onDateChange = (field: { name: string }, ...values: string[]) =>
    this.heard.push(['date', field.name, ...values])
}
const newScreen = widget('formscreen', Screen)

let screen: Screen
beforeEach(() => {
  screen = newScreen()
  // This also removes the screen of the test before, so no old field stays in the page.
  document.body.replaceChildren(screen)
})

function make(definition: Partial<FormFieldDefinition> & { fieldType: string }, model?: Values) {
  const field = formcomponent.createFormComponentConfig(
    { id: 'age', questionText: 'Age', ...definition },
    model,
  )
  // An unknown kind gives `undefined`, which must not be added. The cast below hides that case
  // from the type.
  if (field) screen.add(field)
  return field as HTMLElement & { value?: unknown }
}

test.each([
  ['DROPDOWN', 'zv_select'],
  ['Text', 'zv_textupper'],
  ['number', 'zv_number'],
  ['Display Field', 'zv_label'],
  ['Radio', 'zv_radio'],
  ['Date', 'zv_datepicker'],
  ['CheckBoxField', 'zv_fieldset'],
  ['checkbox', 'zv_checkbox'],
])('%s gives a %s', (fieldType, type) => {
  // Each kind must bear `null` for its choices, and the question must come out as text, with `<b>`
  // not read as markup.
  const field = make({ fieldType, questionText: 'a <b>', possibleValues: null })
  expect(typesOf(field as never)[0]).toBe(type)
  expect(field.textContent).toContain('a <b>')
})

test('an unknown kind gives nothing', () => {
  expect(make({ fieldType: 'signature' })).toBeUndefined()
  // `String(undefined)` is "undefined", which is no known kind, so the lookup finds nothing and
  // doesn't throw.
  expect(make({ fieldType: undefined as never })).toBeUndefined()
})

test('an answer stands in the field, and a new one reaches the screen', () => {
  const enter = (field: HTMLElement, value: string, event: string) => {
    const input = field.querySelector('input') as HTMLInputElement
    input.value = value
    // `input` comes first, so that the field has its new value by the time the second event makes
    // it report.
    for (const type of ['input', event]) input.dispatchEvent(new Event(type))
  }
  const text = make({ fieldType: 'Text', answer: 'Asha' })
  const number = make({ fieldType: 'Number', answer: '30' })
  const radio = make({ fieldType: 'Radio', id: 'smoker', possibleValues: ['yes', 'no'], answer: 'no' })
  const date = make({ fieldType: 'Date', id: 'birth', answer: '01/02/1990' })
  const box = make({ fieldType: 'checkbox', id: 'agree', answer: 'true' })
  // The number field turns "30" into 30, and the checkbox takes any answer that isn't empty as
  // `true`.
  expect([text, number, radio, date, box].map(field => field.value)).toEqual([
    'Asha',
    30,
    'no',
    '01/02/1990',
    true,
  ])
  // Choices given as texts put "Id" before the field's name for their buttons. Choices given as
  // rows, further down, use the plain id.
  expect(radio.querySelector('input')?.name).toBe('Idsmoker')

  enter(text, 'ravi', 'blur')
  enter(number, '31', 'blur')
  radio.querySelector('input')?.dispatchEvent(new Event('change'))
  enter(date, '02/02/1990', 'blur')
  box.querySelector('input')?.click()
  // "ravi" arrives as typed, though this widget shows capitals. The date comes with the answer it
  // replaced, and the box reports `false` because it started out checked.
  expect(screen.heard).toEqual([
    ['blur', 'age', 'ravi'],
    ['blur', 'age', 31],
    ['check', 'smoker', 'yes'],
    ['date', 'birth', '02/02/1990', '01/02/1990'],
    ['check', 'agree', false],
  ])
})

test('choices by rows stand in the model of the screen', () => {
  const model = state<Values>({ term: undefined, tobaccoYes: true, isChecked: false })
  // The rows stand in the wrong order on purpose: the list sorts them by the member named like its
  // id, `term`, so "10 years" has to come first.
  const rows = [
    { term: 2, termDisplay: '20 years', termValue: 20 },
    { term: 1, termDisplay: '10 years', termValue: 10 },
  ]
  const list = make({ fieldType: 'Dropdown', id: 'term', possibleValues: rows, hidden: 'true' }, model)
  expect([list.hidden, list.value]).toEqual([true, ''])
  expect([...list.querySelectorAll('option')].map(option => option.textContent)).toEqual([
    '',
    '10 years',
    '20 years',
  ])
  // The model holds the number 20, while the list compares and returns texts.
  model.term = 20
  expect(list.value).toBe('20')

  const answers = [
    { boxLabel: 'Yes', inputValue: true },
    { boxLabel: 'No', inputValue: false },
  ]
  // The answer "No" has no effect here. The model decides, and its `tobaccoYes`, made of the id
  // and the `boxLabel`, is true.
  const radio = make({ fieldType: 'Radio', id: 'tobacco', possibleValues: answers, answer: 'No' }, model)
  expect([radio.value, radio.querySelector('input')?.name]).toEqual(['true', 'tobacco'])
  // Choosing "No" writes a member for every row, so the earlier choice becomes false along with
  // it.
  radio.querySelectorAll('input')[1].dispatchEvent(new Event('change'))
  expect([model.tobaccoYes, model.tobaccoNo]).toEqual([false, true])
  // With neither member true, no button is chosen and the value is empty.
  model.tobaccoNo = false
  expect(radio.value).toBe('')

  const boxes = make(
    {
      fieldType: 'CheckBoxField',
      possibleValues: [
        { label: 'A', itemName: 'a' },
        { label: 'B', itemName: 'b' },
      ],
    },
    model,
  )
  // One click checks both boxes, as they share `isChecked`.
  boxes.querySelector('input')?.click()
  expect([model.isChecked, ...fieldsOf(boxes).map(box => box.value)]).toEqual([true, true, true])
})

test('a number with an answer can be emptied', () => {
  const model = state<Values>({})
  const field = make({ fieldType: 'Number', answer: '30' }, model)
  const input = field.querySelector('input') as HTMLInputElement
  input.value = ''
  input.dispatchEvent(new Event('input'))
  // A change elsewhere in the model must not bring back 30. Emptying stored `null`, and only
  // `undefined` lets the answer of the description through.
  model.other = 1
  expect([field.value, input.value, model.age]).toEqual([null, '', null])
})

test('long accounts take the whole width', () => {
  // Both limits belong to the range, and "q480" stays out because `parseInt` gives NaN for it,
  // which fails every comparison.
  const wide = ['477', '478', '489', '490', 'q480'].filter(id =>
    make({ fieldType: 'Text', id }).matches('.wide'),
  )
  expect(wide).toEqual(['478', '489'])
})

test('the validation of a description becomes rules', () => {
  // The bounds are texts and must become numbers. Of the flags, `g` is dropped and `i` stays: with
  // `g`, the first match of "AA" would leave `lastIndex` at 2 and the second check would fail.
  const validation = {
    required: { errorMessage: 'Missing' },
    range: { minValue: '12', maxValue: '80' },
    regex: { format: '/^a+$/gi', errorMessage: 'Only a' },
  }
  const number = rulesOf({ id: 'age', fieldType: 'Number', validation })
  expect(number.map(({ type }) => type)).toEqual(['presence', 'range', 'format'])
  const bothMessage = 'The field value should be between 12 and 80'
  expect(number[1]).toMatchObject({ min: 12, max: 80, bothMessage })
  // A pattern keeps no state between two checks.
  expect([1, 2].map(() => number[2].matcher?.test('AA'))).toEqual([true, true])

  // "(" is no valid pattern. The rule stays, with its message but without a matcher.
  expect(
    rulesOf({ id: 'age', fieldType: 'Text', validation: { regex: { format: '(', errorMessage: 'Bad' } } }),
  ).toEqual([{ type: 'format', message: 'Bad', matcher: undefined }])
  expect(rulesOf({ id: 'age', fieldType: 'Number' })).toEqual([])
  // A display field takes no answer, so its validation gives no rules.
  expect(rulesOf({ id: 'age', fieldType: 'display field', validation })).toEqual([])
})
