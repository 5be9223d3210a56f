/*
 * Checks that typed, pasted or sent forms of a mobile number are cut down to its ten digits, and
 * that other texts never match `mobilePattern`.
 */
import { expect, test } from 'vitest'
import { mobileNumber, mobilePattern } from './mobileNumber'

test.each([
  ['9811112233', '9811112233'],
  ['919811112233', '9811112233'],
  ['+91 98111-12233', '9811112233'],
  ['\u202a098111\u00a012233\u202c', '9811112233'],
  ['९८१११ १२२३३', '9811112233'],
  [919811112233, '9811112233'],
  // These begin as the country does, and are whole.
  ['9198111122', '9198111122'],
  ['', ''],
  [null, ''],
])('%j is the mobile number %j', (text, number) => {
  expect(mobileNumber(text)).toBe(number)
})

// After +91 the first has only eight digits, so nothing is taken off it.
test.each([
  '+9198111122',
  '0984001234',
  '98111122334',
  '9811112233 home',
  '9811112233/34',
  '+44 7700 900123',
])('%j is no mobile number', text => expect(mobileNumber(text)).not.toMatch(mobilePattern))
