/*
 * Checks two composed widgets in the document: which buttons the PDF and share pair shows for a
 * given page address, and that a change in the country code select reaches a method of the screen
 * around it.
 */
import { expect, test, vi } from 'vitest'
import { widget } from '#framework/widget'
import { zv_pdfsharebutton } from '#widgets/content/PdfShareButton'
import { zv_mobilewithcountrycode } from '#widgets/fields/MobileWithCountryCode'
import { Container } from './containers'

test.each([
  [true, ['PDF', 'Share']],
  [false, ['PDF']],
])('a document can be shared in the phone app alone (in it: %s)', (isPhoneApp, buttons) => {
  // The address is stubbed only while the pair is built, so the choice of buttons has to be made
  // then and not when it joins the page.
  vi.stubGlobal('location', { href: isPhoneApp ? 'file:///Varnel/index.html' : 'https://portal.example/' })
  const pair = zv_pdfsharebutton({})
  vi.unstubAllGlobals()
  document.body.append(pair)
  expect(
    [...pair.querySelectorAll('zv-button:not([hidden]) button')].map(each => (each as HTMLElement).title),
  ).toEqual(buttons)
})

const screen = widget(
  'test-registration',
  class extends Container {
    onChangeCountryCode = vi.fn()
  },
)

test('a dialling code calls the screen that holds it', () => {
  const rows = [
    { text: 'India', value: '+91' },
    { text: 'Norway', value: '+47' },
  ]
  const page = screen({ items: [zv_mobilewithcountrycode({ rows })] })
  document.body.append(page)
  const select = page.querySelector('select') as HTMLSelectElement
  // Setting the value from code fires no event, so the change is dispatched by hand.
  select.value = '+47'
  select.dispatchEvent(new Event('change'))
  expect(page.onChangeCountryCode).toHaveBeenCalledExactlyOnceWith(page.querySelector('.zv_select'), rows[1])
  expect(page.querySelector('.zv_number')?.matches('.zv_mobile')).toBe(true)
})
