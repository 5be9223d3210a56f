/*
 * Runs messageFor over tables of values and compares the text it gives for each, where an empty
 * text means that the value passes. The first table takes one rule at a time, the second takes
 * mobile numbers whose country code comes from the record, and the last test combines rules to
 * show how their order picks the message. No form or field is involved, since the rules work on
 * plain values.
 */
import { expect, test } from 'vitest'
import { messageFor, type Rule } from './rules'

/**
 * Months count from 0, so this runs from 1 January 2000 to 31 December 2020, and both end days
 * still pass.
 */
const period = { startDate: new Date(2000, 0, 1), endDate: new Date(2020, 11, 31) }
const mobile = { cuntryCodeField: 'code', indiaMobileNumLength: 10, nriMobileNumLength: 12 }
const badDate = 'Not a valid date. It must be in the format DD/MM/YYYY'

const noBounds = 'Please give proper startDate and endDate for daterange validator'
/**
 * A date with the year first is turned round before the check, 2020-02-29 into 29/02/2020, but
 * only when both separators are the same, so 2020-02/29 fails. 2000 was a leap year and 1900 was
 * not.
 */
const dates = {
  good: ['29/02/2020', '29/02/2000', '2020-02-29', '2020.02.29', '01-12-1990'],
  bad: ['29/02/2021', '29/02/1900', '2021-02-29', '31/04/2020', '01/13/1990', '2020-02/29', '1/2/1990', ''],
}

/** Rules with the values that lead to each message; the empty message stands for values that pass. */
test.each<[Rule, Record<string, unknown[]>]>([
  [
    { type: 'presence', message: 'needed' },
    { '': ['a', true], needed: ['', 0, false, undefined] },
  ],
  [
    { type: 'format', matcher: /^\d+$/, message: 'digits' },
    { '': ['12', 12, ''], digits: ['1a'] },
  ],
  [
    { type: 'length', min: 12, max: 12, minOnlyMessage: 'short', maxOnlyMessage: 'long' },
    { '': ['123456789012', ''], short: ['12345678901'], long: ['1234567890123'] },
  ],
  [
    { type: 'length', min: 2, max: 3, bothMessage: 'both' },
    { '': ['12', '123', 'कीकीकी'], both: ['1', '1234'] },
  ],
  [
    { type: 'length', min: 4, bothMessage: 'four' },
    { '': ['1234', '12345'], four: ['123'] },
  ],
  [
    { type: 'range', min: 100, max: 500, bothMessage: 'both', minOnlyMessage: 'low' },
    { '': ['100', 500, '250 rupees', 0, '', 'x'], low: ['99'], both: ['501'] },
  ],
  [
    { type: 'email', message: 'mail' },
    { '': ['a.b@qev.example', ''], mail: ['a@b', 'a b@qev.example', 'a@qev..example'] },
  ],
  [{ type: 'dateformat' }, { '': dates.good, [badDate]: dates.bad }],
  [
    { type: 'daterange', ...period },
    {
      '': ['01/01/2000', '2020-12-31'],
      'Please enter date between 01/01/2000 and 31/12/2020': ['01/01/2021', '1/1/2010', ''],
      [badDate]: ['01-01-2010'],
    },
  ],
  [{ type: 'daterange', ...period, message: 'when' }, { when: ['01/01/2021'] }],
  [{ type: 'daterange', startDate: period.startDate }, { [noBounds]: ['01/01/2010'] }],
  [
    { type: 'nameregexcheck', message: 'name' },
    { '': ['Asha K. Verma-Rao', ''], name: ['Asha 2'] },
  ],
])('%o', (rule, cases) => {
  // Each value is compared together with its message, so a failure shows which value got the wrong
  // text.
  for (const [message, values] of Object.entries(cases))
    expect(values.map(value => [value, messageFor(value, [rule], {})])).toEqual(
      values.map(value => [value, message]),
    )
})

// An empty number doesn't count as Indian, even with +91, so its text is filled with 12 and not
// 10. Nine digits with +971 fail because minLength is 10 when the rule gives none.
test.each([
  ['+91', '9876543210', ''],
  ['+91', '98765432101', 'Please enter maximum 10 digits mobile number'],
  ['+971', '987654321012', ''],
  ['+971', '987654321', 'Please enter maximum 12 digits mobile number'],
  [undefined, '987654321012', ''],
  ['+91', '', 'Please enter maximum 12 digits mobile number'],
])('a mobile number with the country code %s: %s', (code, number, message) => {
  expect(messageFor(number, [{ type: 'mobilelength', ...mobile }], { code })).toBe(message)
})

test('every rule counts, and the first broken one speaks', () => {
  const needed: Rule = { type: 'presence', message: 'needed' }
  const short: Rule = { type: 'length', min: 6, max: 50, bothMessage: 'short' }
  const mail: Rule = { type: 'email', message: 'mail' }
  const date: Rule = { type: 'dateformat', message: 'date' }
  const own: Rule = { type: 'own', check: value => (value === 'someone' ? 'own' : undefined) }
  // The empty value breaks presence, a@b is too short and no email address, and the 7 characters
  // of someone are long enough but no address either.
  const messages = (rules: Rule[]) => ['', 'a@b', 'someone'].map(value => messageFor(value, rules, {}))
  expect(messages([needed, short, mail])).toEqual(['needed', 'short', 'mail'])
  expect(messages([mail, needed])).toEqual(['needed', 'mail', 'mail'])
  // The email rule passes an empty value and messageFor leaves the length rule out, so nothing is
  // wrong.
  expect(messages([mail, short])).toEqual(['', 'mail', 'mail'])
  expect(messages([needed, own, date, mail])).toEqual(['needed', 'date', 'own'])
  expect(messages([{ type: 'presence' }, short])).toEqual(['', 'short', ''])
  expect(messages([])).toEqual(['', '', ''])
})
