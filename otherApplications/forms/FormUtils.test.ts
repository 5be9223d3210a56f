/*
 * Tries the form helpers on real fields: the length of a mobile number, the focus on a wrong
 * field, the labels and mandatory checks of an address, and the choice of states by locale.
 */
import { expect, test } from 'vitest'
import { validateForm } from '#core/forms/validateForm'
import { kept } from '#core/session/kept'
import { zv_number } from '#widgets/fields/number'
import { zv_text } from '#widgets/fields/text'
import { zv_form } from '#widgets/layout/containers'
import { FormUtils } from './FormUtils'

test('a mobile number follows its country, and the first field that is wrong gets the focus', () => {
  const [code, mobile] = [zv_number({ name: 'code' }), zv_number({ name: 'mobile', value: 98 })]
  const form = zv_form({ items: [code, mobile] })
  document.body.append(form)
  FormUtils.changeMobileFormat(mobile, { countryCode: '+47' })
  expect([mobile.maxLength, mobile.value]).toEqual([12, 98])
  FormUtils.changeMobileFormat(mobile, { countryCode: '+91' }, true)
  // Only the third argument empties the field; the change to +47 above left 98 in place.
  expect([mobile.maxLength, mobile.value]).toEqual([10, null])

  // A message alone makes a field count as wrong. The code field has none, so the search passes
  // over it.
  mobile.set({ message: 'Wrong' })
  FormUtils.focusFirstInvalidField(form)
  expect(document.activeElement?.getAttribute('name')).toBe('mobile')
})

test('an address is asked for as its country has it', () => {
  const [state, zip] = [zv_text({ name: 'state', label: 'State' }), zv_text({ name: 'zip' })]
  const form = zv_form({ items: [state, zip] })
  document.body.append(form)
  const asked = (country: string | null) => {
    FormUtils.changeStateAndZipFieldLabels({ value: country }, state, zip)
    // The rules are empty, so the form can only fail through the flaw that the helper defines on
    // the fields.
    expect(validateForm(form, {})).toBe(false)
    return [state, zip].map(({ label, required, message }) => [label, required, message])
  }
  expect(asked('UK')).toEqual([
    ['State', false, ''],
    ['Postal Code', true, 'Postal Code is mandatory'],
  ])
  expect(asked(null)).toEqual([
    ['State', true, 'State is mandatory'],
    ['Pin code', true, 'Pin code is mandatory'],
  ])
  state.set({ value: 'Kerala' })
  zip.set({ value: '682001' })
  expect(validateForm(form, {})).toBe(true)

  const states = ['USA', 'CANADA', 'India'].map(countryId => ({ countryId }))
  // Has to come before the locale is kept below, which narrows the list from then on. "CANADA"
  // then matches "Canada" because the comparison ignores case.
  expect(FormUtils.filterStatesBasedOnLocale(states)).toEqual(states)
  kept.set('yuqLocaleValue', 'CA_Fr')
  expect(FormUtils.filterStatesBasedOnLocale(states)).toEqual([states[1]])
})
