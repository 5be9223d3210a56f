import { expect, test, vi } from 'vitest'
import { widget } from '#framework/widget'
import { zv_pdfsharebutton } from '#widgets/content/PdfShareButton'
import { zv_mobilewithcountrycode } from '#widgets/fields/MobileWithCountryCode'
import { zv_consentcontainer, zv_disclaimercontainer } from './Consent'
import { Container } from './containers'
import { zv_dashboardwidget } from './DashBoardWidget'

const texts = (within: Element, selector: string) =>
  [...within.querySelectorAll<HTMLElement>(selector)]
    .filter(part => !part.closest('[hidden]'))
    .map(part => part.textContent?.trim())

test.each([
  [{}, ['SUBSCRIBE +']],
  [{ isSubScribe: true }, ['PROCEED APP']],
  [{ isSubScribe: true, hideSubScribe: true }, ['UNSUBSCRIBE', 'PROCEED APP']],
])('an application with %o offers %o', (settings, buttons) => {
  const tile = zv_dashboardwidget(settings)
  document.body.append(tile)
  expect(texts(tile, 'button')).toEqual(buttons)
})

test('a disclaimer shows the points of its first element only', () => {
  const list = zv_disclaimercontainer({
    disclaimerData: [{ text: 'A', subTextList: [{ data: [{ text: 'A1' }] }, { data: [{ text: 'A2' }] }] }],
  })
  document.body.append(list)
  expect(texts(list, 'p, li')).toEqual(['A', 'A1'])
})

test.each([
  [true, ['PDF', 'Share']],
  [false, ['PDF']],
])('a document can be shared in the phone app alone (in it: %s)', (isPhoneApp, buttons) => {
  vi.stubGlobal('location', { href: isPhoneApp ? 'file:///Varnel/index.html' : 'https://portal.example/' })
  const pair = zv_pdfsharebutton({})
  vi.unstubAllGlobals()
  document.body.append(pair)
  expect(
    [...pair.querySelectorAll('zv-button:not([hidden]) button')].map(each => (each as HTMLElement).title),
  ).toEqual(buttons)
})

class Screen extends Container {
  onCheckconsent = vi.fn()
  onUncheckconsent = vi.fn()
  onChangeCountryCode = vi.fn()
}
const screen = widget('test-registration', Screen)

test('consents and dialling codes call the screen that holds them', () => {
  const rows = [
    { text: 'India', value: '+91' },
    { text: 'Norway', value: '+47' },
  ]
  const page = screen({
    items: [zv_consentcontainer({ consentData: [{ text: 'I agree' }] }), zv_mobilewithcountrycode({ rows })],
  })
  document.body.append(page)
  const box = page.querySelector<HTMLInputElement>('[name=agreebox]')
  box?.click()
  expect([page.onCheckconsent.mock.calls.length, page.onUncheckconsent.mock.calls.length]).toEqual([1, 0])
  box?.click()
  expect([page.onCheckconsent.mock.calls.length, page.onUncheckconsent.mock.calls.length]).toEqual([1, 1])

  const select = page.querySelector('select') as HTMLSelectElement
  select.value = '+47'
  select.dispatchEvent(new Event('change'))
  expect(page.onChangeCountryCode).toHaveBeenCalledExactlyOnceWith(page.querySelector('.zv_select'), rows[1])
})
