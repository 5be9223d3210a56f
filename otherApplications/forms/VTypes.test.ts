/*
 * Runs the rules that `VTypes` installs through `messageFor`, as a form would, and compares the
 * message that comes back, where an empty one means that the value passed. The full set goes into
 * the shared `checks` once, when the module loads. The short set is put in for single tests and
 * taken back afterwards, because both define `age`. Several rules depend on today's date, so tests
 * set the clock.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { checks, messageFor, type Rule, type Values } from '#core/forms/rules'
import { VTypes } from './VTypes'

VTypes.init()
afterEach(() => void vi.useRealTimers())

const phone = 'Please enter a valid phone number'
const usa = 'Please enter a valid zip code.Ex: 55416 or 12201-7050'
const old = 'Select a date first / Old Date-Time'
const far = 'Should be today or within 90 days (mm/dd/yyyy)'

// Some rows stand on a limit. On 3 August 2020 somebody born on 4 August 2002 is 17 for one more
// day, and 01/11/2020 is exactly 90 days away while 02/11/2020 is 91.
test.each<[Rule['type'], string, Values, string]>([
  ['age', '04/08/2002', {}, 'age can not be less than 18 years'],
  ['age', '2001-08-03', {}, ''],
  ['password', 'a', { password: 'b' }, ''],
  ['zip', '1234', { country: 'India' }, ''],
  ['zip', '1234', { country: 'USA' }, usa],
  ['phone', '9876543210', { code: '+91' }, ''],
  ['phone', '0876543210', { code: '+91' }, phone],
  ['phone', '12', { code: '+971' }, ''],
  ['oldDateTime', 'x', { day: '03/08/2020', lead_Time: '11:56' }, ''],
  ['oldDateTime', 'x', { day: '03/08/2020', lead_Time: '11:54' }, old],
  ['oldDateTime', 'x', { day: '03/08/2020', lead_Time: '' }, old],
  ['oldDateTime', 'x', { day: '', lead_Time: '11:56' }, old],
  ['dateValidation', 'x', { lead_Date: '03/08/2020' }, ''],
  ['dateValidation', 'x', { lead_Date: '01/11/2020' }, ''],
  ['dateValidation', 'x', { lead_Date: '02/11/2020' }, far],
  ['dateValidation', 'x', { lead_Date: '02/08/2020' }, far],
  ['numeric', '12a', {}, 'Please enter only numeric characters'],
  ['numeric', '', {}, ''],
  ['phonenumbercheck', '9876543210', {}, phone],
  ['phonenumbercheck', '19876543210', {}, ''],
  ['phonenumbercheck', '12.987654321', {}, phone],
  ['phonenumbercheck', '1[2]987654321', {}, ''],
])('%s of %j in a form with %j', (type, value, record, message) => {
  // Months count from 0, so this is 3 August, 12:00:30. The odd seconds matter to `oldDateTime`,
  // which rounds them away.
  vi.setSystemTime(new Date(2020, 7, 3, 12, 0, 30))
  // The names come in by a spread, since `Rule` itself doesn't declare them and a plain literal
  // would be refused.
  expect(messageFor(value, [{ type, ...{ countryCode: 'code', dateName: 'day' } }], record)).toBe(message)
})

test('the repeated password must be the same', () => {
  const rule = { type: 'newPassword', initialPassField: true } as const
  const messages = ['new', 'old'].map(value => messageFor(value, [rule], { newPassword: 'new' }))
  expect(messages).toEqual(['', "Passwords don't match."])
})

test.each([
  ['USA', ['55416', '12201-7050'], ['1234', '554166', '12201 7050']],
  ['Canada', ['M4X 1L8', 'm4x1l8'], ['D4X 1L8', 'M4X-1L8', 'M4X 1O8']],
  [
    'UK',
    ['GL20 8NX', 'ky8 6sx', 'T5 5NX', 'SW1A 1AA', 'W1A 0AX'],
    ['GL208NX', 'QL20 8NX', 'GL20 8NC', 'SW1C 1AA'],
  ],
])('postal codes of %s', (country, valid, invalid) => {
  const passes = (code: string) => !messageFor(code, [{ type: 'zip' }], { country })
  // Comparing lists rather than counts makes a failure name the codes that were judged wrongly.
  expect([valid.filter(passes), invalid.filter(passes)]).toEqual([valid, []])
})

test.each<[Rule['type'], string, Values, boolean]>([
  ['age', '04/08/2002', {}, false],
  ['age', 'soon', {}, true],
  ['pwd', 'a', { pwd: 'b' }, true],
  ['confirmpass', 'a', { pwd: 'b' }, false],
  ['currentpwd', 'a', { oldpwd: 'a' }, false],
  ['currentpwd', 'b', { oldpwd: 'a' }, true],
])('the short type %s of %j in a form with %j: %s', (type, value, record, passes) => {
  // `initVTypes` overwrites `age` in the shared `checks`, so the entries are copied first and put
  // back at the end.
  const long = { ...checks }
  VTypes.initVTypes()
  vi.setSystemTime(new Date(2020, 7, 3))
  // The rule brings its own message because the short types have an empty one, which would look
  // like a pass.
  expect(!messageFor(value, [{ type, message: 'wrong' }], record)).toBe(passes)
  Object.assign(checks, long)
})
