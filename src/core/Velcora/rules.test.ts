/*
 * Runs `messageFor` over tables of values and the texts expected for them, where an empty text
 * means that the value passes. The first table applies one rule at a time with an empty record.
 * The second puts a country code into the record, since that check also reads another field. The
 * last test joins several rules, where their order and the type at the end decide which message
 * comes out.
 */
import { expect, test } from 'vitest'
import { messageFor, type Rule } from './rules'

/**
 * `range` takes the whole number at the start of a text, so "250 rupees" counts as 250. What gives
 * 0 or no number, such as "x", skips the bounds and passes.
 */
const bounds = { min: 100, max: 500, bothMessage: 'both', minOnlyMessage: 'low', maxOnlyMessage: 'high' }
const digits = { min: 12, max: 12, minOnlyMessage: 'short', maxOnlyMessage: 'long' }
/**
 * Months count from 0 here, so 11 is December. Both end days belong to the period.
 */
const period = { startDate: new Date(2000, 0, 1), endDate: new Date(2020, 11, 31) }
const mobile = { cuntryCodeField: 'code', indiaMobileNumLength: 10, nriMobileNumLength: 12 }
/**
 * In `daterange` this message needs a text of ten characters: "01-01-2010" gets it, while the
 * shorter "1/1/2010" ends with the one about the period.
 */
const badDate = 'Not a valid date. It must be in the format DD/MM/YYYY'
const outOfPeriod = 'Please enter date between 01/01/2000 and 31/12/2020'

test.each<[Rule, [value: unknown, message: string][]]>([
  [
    { type: 'presence', message: 'needed' },
    [
      ['a', ''],
      [true, ''],
      ['', 'needed'],
      [0, 'needed'],
      [false, 'needed'],
    ],
  ],
  [
    { type: 'format', matcher: /^\d+$/, message: 'digits' },
    [
      ['12', ''],
      [12, ''],
      ['', ''],
      ['1a', 'digits'],
    ],
  ],
  [
    { type: 'length', ...digits },
    [
      ['123456789012', ''],
      ['', ''],
      ['12345678901', 'short'],
      ['1234567890123', 'long'],
    ],
  ],
  [
    { type: 'length', min: 4, bothMessage: 'four' },
    [
      ['1234', ''],
      ['123', 'four'],
    ],
  ],
  [
    { type: 'length', min: 2, max: 3, bothMessage: 'both' },
    [
      ['1', 'both'],
      ['1234', 'both'],
    ],
  ],
  [
    { type: 'range', ...bounds },
    [
      ['100', ''],
      [500, ''],
      [0, ''],
      ['', ''],
      ['x', ''],
      ['250 rupees', ''],
      ['99', 'low'],
      ['501', 'high'],
    ],
  ],
  [
    { type: 'email', message: 'mail' },
    [
      ['a.b@qev.example', ''],
      ['', ''],
      ['a@b', 'mail'],
      ['a b@qev.example', 'mail'],
      ['a@qev..example', 'mail'],
    ],
  ],
  [
    { type: 'dateformat' },
    [
      ...['29/02/2020', '29/02/2000', '2020-02-29', '2020.02.29', '01-12-1990'].map(
        (date): [string, string] => [date, ''],
      ),
      ...[
        '29/02/2021',
        '29/02/1900',
        '31/04/2020',
        '2021-02-29',
        '2020-02/29',
        '1/2/1990',
        '01/13/1990',
        'soon',
        '',
      ].map((date): [string, string] => [date, badDate]),
    ],
  ],
  [
    { type: 'daterange', ...period },
    [
      ['01/01/2000', ''],
      ['2020-12-31', ''],
      ['01/01/2021', outOfPeriod],
      ['1/1/2010', outOfPeriod],
      ['01-01-2010', badDate],
    ],
  ],
  [{ type: 'daterange', ...period, message: 'when' }, [['01/01/2021', 'when']]],
  [
    { type: 'daterange', startDate: period.startDate },
    [['01/01/2010', 'Please give proper startDate and endDate for daterange validator']],
  ],
  [
    { type: 'nameregexcheck', message: 'name' },
    [
      ['Asha K. Verma-Rao', ''],
      ['', ''],
      ['Asha 2', 'name'],
    ],
  ],
])('%o', (rule, cases) => {
  expect(cases.map(([value]) => [value, messageFor(value, [rule], {})])).toEqual(cases)
})

// With "+91" the limit is 10, so 11 digits fail; another code, or none, makes it 12. An empty
// number isn't counted as Indian, hence the 12 in its message.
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

test('the first broken rule speaks, and rules of other types only at the end of the list', () => {
  const needed = { type: 'presence', message: 'needed' }
  const short = { type: 'length', min: 6, max: 50, bothMessage: 'short' }
  const mail = { type: 'email', message: 'mail' }
  const date = { type: 'dateformat', message: 'date' }
  const messages = (rules: Rule[]) => ['', 'a@b', 'someone'].map(value => messageFor(value, rules, {}))
  expect(messages([needed, short, mail])).toEqual(['needed', 'short', 'mail'])
  // The list ends with `presence`, so the mail rule isn't consulted and "a@b" passes.
  expect(messages([mail, needed])).toEqual(['needed', '', ''])
  expect(messages([needed, mail, date])).toEqual(['needed', 'date', 'date'])
  // Without a message a rule still fails, with an empty text, and that stops the check of ''
  // before `short` is reached.
  expect(messages([{ type: 'presence' }, short])).toEqual(['', 'short', ''])
  expect(messages([])).toEqual(['', '', ''])
})
