/*
 * Checks what fields make of what users type, paste or pick, and what programs and models put into
 * them. The helpers `enter` and `correct` play the user: they change the text of the real input
 * and send the events a browser would. A test can then compare three things that may differ: the
 * text in the input, the field's value, and what `onChange` or the model was told. The later tests
 * tie fields to a `state` model or to a form, where a change has to arrive on both sides.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { memberOf, state } from '#framework/state'
import type { TextField } from '#framework/TextField'
import { zv_select } from '#widgets/fields/choice'
import { zv_datepicker } from '#widgets/fields/date'
import { zv_number } from '#widgets/fields/number'
import { zv_radio } from '#widgets/fields/radio'
import { zv_mobile, zv_text, zv_textnumber } from '#widgets/fields/text'
import { zv_form } from '#widgets/layout/containers'

beforeEach(() => document.body.replaceChildren())

/** Types into a field one character after the other, or pastes a text at once. */
function enter(field: Pick<TextField, 'value'> | object, text: string, isPasted = false) {
  // Appending a field that is in the document already only moves it to the end, so a test can call
  // this again to type on.
  document.body.append(field as Element)
  const input = (field as Element).querySelector('input') as HTMLInputElement
  // Each piece brings one `input` event: a pasted text arrives whole, a typed one grows by a
  // character, and the field may rewrite it in between.
  for (const piece of isPasted ? [text] : text) {
    input.value += piece
    input.dispatchEvent(new Event('input'))
  }
  // What the input shows after the field has rewritten it, which needn't be the field's value.
  return input.value
}

/**
 * A `maxLength` of 0 sets no limit.
 */
const number = (maxLength: number) => zv_number({ maxLength })

// Each row has the field, the keys and the text then shown. The fields are made once, with the
// table, so no two rows may share one. Typing goes character by character: in `12a3` the code
// field drops the `a` when it comes, and the 3 still follows, which gives 123. With `maxLength` 3,
// `0123` stays whole because its leading zero isn't counted.
test.each([
  ['an eleventh digit is taken back', number(10), '98765432101', '9876543210'],
  ['a leading zero does not count', number(3), '0123', '0123'],
  ['letters leave no trace', number(0), '1a2', '12'],
  ['a decimal point waits for what follows', number(0), '12.5', '12.5'],
  [
    'a mobile number with what is dialled before it',
    zv_mobile({ maxLength: 10 }),
    '+91 98111-12233',
    '9811112233',
  ],
  ['a mobile number with a digit too many', zv_mobile(), '98765432101', '98765432101'],
  ['an amount with its currency', number(11), 'Rs. 5,00,000/-', '500000'],
  ['a code ends at the first other character', zv_textnumber(), '12a3', '123'],
  ['a code has its length', zv_textnumber({ maxLength: 4 }), '12345', '1234'],
  ['a date gets its slashes', zv_datepicker(), '20042017', '20/04/2017'],
  ['a date with single digits', zv_datepicker(), '1/2/2017', '01/02/2017'],
  ['a number on a Hindi keyboard', number(0), '१२.५', '12.5'],
  ['a date on a Hindi keyboard', zv_datepicker(), '२००४२०१७', '20/04/2017'],
  ['a code on a Hindi keyboard', zv_textnumber(), '१२३४', '1234'],
  ['a text with digits of a Hindi keyboard', zv_text(), 'AG१००१ क', 'AG1001 क'],
  ['a date with the year first', zv_datepicker(), '1981-06-15', '15/06/1981'],
  ['a date with the year and single digits', zv_datepicker(), '2001-6-15', '15/06/2001'],
])('typed: %s', (_, field, typed, shown) => {
  expect(enter(field, typed)).toBe(shown)
})

// A paste is judged as a whole, so results differ from typing. `12a3` is cut at the letter and
// gives 12, not 123. A number with too many digits keeps them all, where typing takes the eleventh
// back: a shortened one would look right and be another number.
test.each([
  ['a number that is too long stays whole', number(10), '98765432101', '98765432101'],
  ['a number that is far too long stays whole', number(10), '9876543210123', '9876543210123'],
  ['an amount with its currency', number(11), ' Rs. 5,00,000.50/-', '500000.50'],
  ['a code ends at the first other character', zv_textnumber(), '12a3', '12'],
  ['a code that begins with a letter', zv_textnumber(), 'a12', ''],
  ['a code in groups', zv_textnumber({ maxLength: 6 }), '123 456', '123456'],
  ['a date with hyphens', zv_datepicker(), '20-04-2017', '20/04/2017'],
  ['a date with the year first', zv_datepicker(), '2017-04-20', '20/04/2017'],
])('pasted: %s', (_, field, text, shown) => {
  expect(enter(field, text, true)).toBe(shown)
})

// The name of the field settles this: names of people get a capital for each word, ids and codes
// get none.
test.each([
  ['firstName', 'words'],
  ['agentname', 'words'],
  ['userId', 'off'],
  ['panNumber', 'off'],
])('a phone’s keyboard begins what is typed as %s with capitals: %s', (name, capitals) => {
  const field = zv_text({ name })
  document.body.append(field)
  expect(field.querySelector('input')?.getAttribute('autocapitalize')).toBe(capitals)
})

test('a number field holds a number, or nothing', () => {
  const field = number(0)
  // While typing, the zeros stay in view though the value is 7; leaving the field writes the value
  // back as 7.
  enter(field, '007')
  expect(field.value).toBe(7)
  field.querySelector('input')?.dispatchEvent(new Event('blur'))
  expect(field.querySelector('input')?.value).toBe('7')
  const input = field.querySelector('input') as HTMLInputElement
  input.value = ''
  input.dispatchEvent(new Event('input'))
  // An emptied field holds null, which keeps it apart from a typed 0.
  expect(field.value).toBe(null)
})

/** Types over a part of what stands in a date, one character after the other. */
function correct(date: HTMLElement, part: string, typed: string) {
  const input = date.querySelector('input') as HTMLInputElement
  let at = input.value.indexOf(part)
  // The removal sends no event, so the field first hears of the change with the first new
  // character, as when a user types over a selection.
  input.value = input.value.replace(part, '')
  for (const character of typed) {
    input.value = input.value.slice(0, at) + character + input.value.slice(at)
    // The arguments are taken from left to right, so both are the new place, and the caret stands
    // behind the character.
    input.setSelectionRange(++at, at)
    input.dispatchEvent(new Event('input'))
    // The field may rewrite the text, but the caret must not jump, or the next character would
    // land in the wrong place.
    expect(input.selectionStart).toBe(at)
  }
  return input
}

// The last column is what `onChange` hears. Month 13 and 31 February are no dates, so nothing is
// told there, and the text stays for the user to correct.
test.each([
  ['04', '12', '20/12/1987', ['20/12/1987']],
  ['20', '7', '07/04/1987', ['07/04/1987']],
  ['1987', '1990', '20/04/1990', ['20/04/1990']],
  ['04', '13', '20/13/1987', []],
  ['20/04', '31/02', '31/02/1987', []],
])('a date in which %s is replaced by %s keeps the rest, and is told once', (part, typed, text, told) => {
  const heard: string[] = []
  const date = zv_datepicker({ value: '20/04/1987', onChange: value => heard.push(value) })
  document.body.append(date)
  const input = correct(date, part, typed)
  // Leaving the field completes a single digit: 7/04/1987 becomes 07/04/1987.
  input.dispatchEvent(new Event('blur'))
  expect([input.value, heard]).toEqual([text, told])
  // A wrong date leaves the value empty and sets a message; a right one has its text as the value
  // and no message.
  expect([date.value, !date.message]).toEqual(told.length ? [text, true] : ['', false])
})

test('a date that is typed is told when it is whole, and when it is emptied', () => {
  const heard: string[] = []
  const date = zv_datepicker({ onChange: value => heard.push(value) })
  enter(date, '20041987')
  // Seven of the eight digits told nothing; the last one made the date whole.
  expect(heard).toEqual(['20/04/1987'])
  const input = date.querySelector('input') as HTMLInputElement
  // Two unfinished texts and an empty one follow, and together they tell one empty value.
  for (const text of ['20/04/198', '2', '']) {
    input.value = text
    input.dispatchEvent(new Event('input'))
  }
  expect(heard).toEqual(['20/04/1987', ''])
  enter(date, '20')
  // The value is empty already, as 20 is no date, yet setting it to empty has to clear the
  // half-typed text too.
  date.set({ value: '' })
  expect(input.value).toBe('')
})

test('a date that is set half typed is no value yet, and is gone on with', () => {
  const date = zv_datepicker()
  document.body.append(date)
  enter(date, '2004')
  // `typedValue` carries the unfinished text over to another field, where `value` would give an
  // empty one.
  const again = zv_datepicker().set({ value: date.typedValue })
  document.body.append(again)
  const input = again.querySelector('input') as HTMLInputElement
  // The half date is shown, but it counts as no value and as a flaw.
  expect([input.value, again.value, again.flaw]).toEqual(['20/04', '', again.noDate])
  enter(again, '1987')
  expect([again.value, again.typedValue, again.flaw]).toEqual(['20/04/1987', '20/04/1987', ''])
})

test('a calendar that was only opened on an iPhone chooses nothing', () => {
  const agent = vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('iPhone')
  const date = zv_datepicker()
  document.body.append(date)
  const calendar = date.querySelector('[type=date]') as HTMLInputElement
  // Sets a day as the browser's calendar does, and gives the value the field then has.
  const turn = (day: string) => {
    calendar.value = day
    calendar.dispatchEvent(new Event('change'))
    return date.value
  }
  // This locale writes the year first, with hyphens, the form a date input takes.
  const today = new Date().toLocaleDateString('en-CA')
  expect(turn(today)).toBe('')
  calendar.dispatchEvent(new Event('blur'))
  // Today is what the calendar offers by itself, so it isn't taken as a choice, not even after a
  // `blur`. Another day is.
  expect([turn(today), turn('2017-04-20')]).toEqual(['', '20/04/2017'])
  // After another day has been chosen, going back to today is a real choice and counts.
  expect(turn(today)).toBe(new Date().toLocaleDateString('en-GB'))
  agent.mockRestore()
})

test('an empty date opens its calendar years back, and stays empty until a day is chosen', () => {
  // Months count from 0, so this is 1 March 2026; 47 years back gives 1979, and the calendar opens
  // in the middle of that year.
  vi.useFakeTimers({ now: new Date(2026, 2, 1) })
  const date = zv_datepicker({ yearsBack: 47 })
  document.body.append(date)
  const calendar = date.querySelector('[type=date]') as HTMLInputElement
  const opened: string[] = []
  // Notes the day at which the calendar opens.
  calendar.showPicker = () => void opened.push(calendar.value)
  // Each opening notes two days: the one after the touch and the one when the picker is shown. Two
  // openings therefore give four entries.
  const open = () => {
    calendar.dispatchEvent(new Event('touchstart'))
    // There an iPhone looks already.
    opened.push(calendar.value)
    calendar.dispatchEvent(new Event('click'))
  }
  /** Browsers tell soon of a day that is chosen, and of one on the way there only that it stands in the input. */
  const turn = (day: string, ...told: string[]) => {
    calendar.value = day
    for (const type of told) {
      calendar.dispatchEvent(new Event(type))
      // The second event comes with the next frame.
      vi.advanceTimersByTime(5)
    }
    // Lets any waiting of the field run out, so the result is final.
    vi.runAllTimers()
    return [calendar.value, date.value]
  }
  open()
  // An `input` without a `change` is a day passed on the way: when the timers have run, both the
  // calendar and the field are empty again.
  expect(turn('1979-07-16', 'input')).toEqual(['', ''])
  // With both events the day counts, even though it is the very day at which the calendar opened.
  expect(turn('1979-07-15', 'input', 'change')).toEqual(['1979-07-15', '15/07/1979'])
  // With a value the calendar opens at that day and `yearsBack` no longer matters.
  date.set({ value: '05/11/1985' })
  open()
  expect(opened).toEqual(['1979-07-15', '1979-07-15', '1985-11-05', '1985-11-05'])
  vi.useRealTimers()
})

test('an amount is grouped until someone types in it', async () => {
  const amount = zv_number({ grouped: true, value: 1025000 })
  document.body.append(amount)
  const input = amount.querySelector('input') as HTMLInputElement
  // Grouped the Indian way: three digits at the end, then pairs.
  expect(input.value).toBe('10,25,000')
  input.focus()
  // The commas may go a microtask after the focus, so the check waits for one.
  await Promise.resolve()
  expect(input.value).toBe('1025000')
  // Commas that are typed or pasted are removed at once, and the value stays a plain number.
  input.value = '12,50,000'
  input.dispatchEvent(new Event('input'))
  expect([input.value, amount.value]).toEqual(['1250000', 1250000])
  input.blur()
  expect([input.value, amount.value]).toEqual(['12,50,000', 1250000])
})

// A code is a text, so 0042 keeps its zeros. As with a paste, it ends at the first other
// character: 12.5 gives 12, not 125.
test.each([
  ['12a3', '12'],
  ['0042', '0042'],
  ['12.5', '12'],
])('a code set by a program is held to digits: %s', (set, value) => {
  expect(zv_textnumber().set({ value: set }).value).toBe(value)
})

/**
 * One value is a text and the other a number, since a select has to match both with values held as
 * text.
 */
const rows = [
  { text: 'Yearly', value: '1' },
  { text: 'Monthly', value: 12 },
]

test('a select holds what it shows, in the field and in the model: only a value without any rows waits', () => {
  const model = state({ mode: '12' })
  const select = zv_select({ bind: { value: memberOf(model, 'mode') } })
  document.body.append(select)
  const shown = () => select.querySelector('select')?.selectedOptions[0]?.textContent
  // The field, the model and the option on view have to agree after each step.
  const isNow = (value: string, text: string) =>
    expect([select.value, model.mode, shown()]).toEqual([value, value, text])
  // No rows have come yet, so the value waits and nothing is shown for it.
  isNow('12', '')
  select.set({ rows })
  isNow('12', 'Monthly')
  // New rows that still have the value keep it, with the new text.
  select.set({ rows: [{ text: 'Each month', value: 12 }] })
  isNow('12', 'Each month')
  // Now 12 is missing among the rows, so the value is emptied in the model too.
  select.set({ rows: [rows[0]] })
  isNow('', '')
  // A reset doesn't bring back the 12 with which the model began.
  select.reset()
  isNow('', '')
  select.set({ rows, value: '1' })
  expect(shown()).toBe('Yearly')
  // Rows that are taken away empty the value; it waits only where there were none before.
  select.set({ rows: [] })
  isNow('', '')
  // A value set in the model while there are no rows is dropped once rows come that don't have it.
  model.mode = '5'
  select.set({ rows })
  isNow('', '')
})

test('a field keeps its value in the model, whatever its screen does with changes', () => {
  const model = state<{ name: string; age?: number | null }>({ name: '' })
  // A binding whose setter shortens what it is given. The field has to show and tell what the
  // model kept, so typing `Asha` ends as `Ash` in all three places.
  const short = {
    ...memberOf(model, 'name'),
    set(name: unknown) {
      model.name = String(name).slice(0, 3)
    },
  }
  const heard: unknown[] = []
  const name = zv_text({ bind: { value: short }, onChange: value => heard.push(value) })
  const age = zv_number({ bind: { value: memberOf(model, 'age') } })
  expect([enter(name, 'Asha'), model.name, heard.at(-1)]).toEqual(['Ash', 'Ash', 'Ash'])
  enter(age, '35')
  expect(model.age).toBe(35)
  // The other direction: a change in the model reaches the input without a call to the field.
  model.age = 36
  expect(age.querySelector('input')?.value).toBe('36')
  // Each goes back to what its model began with: an empty name, and no age at all.
  for (const field of [name, age]) field.reset()
  expect(model).toEqual({ name: '', age: undefined })
})

test('radio fields of one name are one choice, wherever they stand in the form', () => {
  const heard: unknown[] = []
  // Each field has a single row, so the choice between rows is one between separate fields.
  const radio = (row: (typeof rows)[number], name = 'mode') =>
    zv_radio({ name, rows: [row], onSelect: ({ text }) => heard.push(text) })
  const [first, second, other] = [radio(rows[0]), radio(rows[1]), radio(rows[0], 'gender')]
  const form = zv_form({ items: [first, second, other] })
  document.body.append(form)
  // The click on `second` takes the choice from `first`, while `other` has another name and keeps
  // its own.
  for (const each of [other, first, second]) each.querySelector('input')?.click()
  expect(heard).toEqual(['Yearly', 'Yearly', 'Monthly'])
  expect([first.value, second.value, other.value]).toEqual(['', '12', '1'])
  // The form has one entry for each name, and the number 12 comes out as a text.
  expect(form.values).toEqual({ mode: '12', gender: '1' })
  // Setting a value by program moves the choice in the same way as a click.
  first.set({ value: '1' })
  expect(form.values).toEqual({ mode: '1', gender: '1' })
})
