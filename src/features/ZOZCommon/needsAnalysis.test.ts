/*
 * Checks how a recommendation of the needs analysis becomes the records of a quote, and what the
 * requests make of them. Both kept records are written afresh before each test, because
 * `beginFromNeedsAnalysis` takes them away as it reads them.
 */
import { beforeEach, expect, test } from 'vitest'
import { kept } from '#core/session/kept'
import { beginFromNeedsAnalysis } from './needsAnalysis'
import { records } from './records'
import { quoteRequest, saveRequest } from './requests'

beforeEach(() => {
  const person = { firstName: 'Asha', lastName: 'Rao', gender: 2, age: 35, email: null }
  const plan = { planName: 'Galdric', planType: 'Endowment', productCode: 614, policyTerm: null }
  kept.set('ZozBasicDetails', JSON.stringify(person))
  kept.set('ZozIntegration', JSON.stringify({ ...plan, recommendedGoalAmount: 500_000, fnaId: 'FNA7' }))
})

test('a person without a date of birth is priced by the age, and never by somebody else’s birthday', () => {
  // Left from an earlier quote. The recommended person has no date to replace it, so it has to be
  // cleared.
  records.EAPP_AGE_DATA = '1960-01-01'
  beginFromNeedsAnalysis('ZOZ1')
  expect(records.QNIQUOTE?.userInfo).toMatchObject({ quoteNumber: 'ZOZ1', dob: '', gender: '2', email: '' })
  expect(records.EAPP_AGE_DATA).toBeUndefined()
  expect(quoteRequest('ZOZ1')).toMatchObject({ productCode: '614', age: 35 })
  // What has no value doesn't travel.
  expect(quoteRequest('ZOZ1')).not.toHaveProperty('policyTerm')
  expect(saveRequest('ZOZ1').policyTerm).toBeNull()
})

test('a recommendation begins a quote once, which then goes on', () => {
  beginFromNeedsAnalysis('ZOZ1')
  // An answer changed after the start. The second call finds no recommendation and returns before
  // it clears anything; otherwise the sum would be 500,000 again.
  Object.assign(records.QUOTEREQ ?? {}, { sumAssured: 700_000 })
  beginFromNeedsAnalysis('ZOZ1')
  expect(records.QUOTEREQ).toMatchObject({ productCode: '614', sumAssured: 700_000 })
})
