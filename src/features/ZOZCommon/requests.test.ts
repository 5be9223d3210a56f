/*
 * Checks that `saveRequest` writes the tobacco answer as "Yes" or "No" whether the record holds a
 * boolean, text or null.
 */
import { expect, test } from 'vitest'
import { type QniQuote, type QuoteReq, records } from './records'
import { saveRequest } from './requests'

test.each([
  [true, 'Yes'],
  ['Yes', 'Yes'],
  [false, 'No'],
  ['No', 'No'],
  [null, 'No'],
] as const)('%s to tobacco, as a form or a comparison keeps it, is saved as %s', (tobacco, saved) => {
  records.QNIQUOTE = {} as QniQuote
  records.QUOTEREQ = { tobacco } as QuoteReq
  expect(saveRequest('').tobacoStatus).toBe(saved)
})
