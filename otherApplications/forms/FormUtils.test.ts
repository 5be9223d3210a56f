import { expect, test } from 'vitest'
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
  expect([mobile.maxLength, mobile.value]).toEqual([10, null])

  mobile.set({ message: 'Wrong' })
  FormUtils.focusFirstInvalidField(form)
  expect(document.activeElement?.getAttribute('name')).toBe('mobile')
})

test('an address is asked for as its country has it', () => {
  const [state, zip] = [zv_text({ label: 'State' }), zv_text()]
  const labels = (country: string | null) => {
    FormUtils.changeStateAndZipFieldLabels({ value: country }, state, zip)
    return [state.label, state.required, zip.label, zip.required]
  }
  expect(labels('UK')).toEqual(['State', false, 'Postal Code', true])
  expect(labels(null)).toEqual(['State', true, 'Pin code', true])

  const states = ['USA', 'CANADA', 'India'].map(countryId => ({ countryId }))
  expect(FormUtils.filterStatesBasedOnLocale(states)).toEqual(states)
  kept.set('yuqLocaleValue', 'CA_Fr')
  expect(FormUtils.filterStatesBasedOnLocale(states)).toEqual([states[1]])
})
