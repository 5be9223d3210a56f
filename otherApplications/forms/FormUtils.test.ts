import { expect, test } from 'vitest'
import { zv_number } from '#widgets/fields/number'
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
