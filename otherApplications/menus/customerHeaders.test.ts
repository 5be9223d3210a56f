import { beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { Button } from '#framework/Button'
import { widget } from '#framework/widget'
import { CustomerGenericHeaderViewController, CustomerModernHeaderViewController } from './customerHeaders'

const button = widget('testbutton', Button)
const classic = widget('classicheader', class extends CustomerGenericHeaderViewController {})()
const modern = widget('modernheader', class extends CustomerModernHeaderViewController {})()

beforeEach(() => {
  sessionStorage.clear()
  location.hash = 'Start'
})

test('back leads to the page before, once', () => {
  kept.set('previousPage', 'MyProfile')
  classic.onBackClick()
  expect([location.hash, kept.get('previousPage')]).toEqual(['#MyProfile', ''])

  // A payment is left through the browser's history.
  kept.set('previousPage', 'MyProfile')
  location.hash = 'payPremium/0'
  const back = vi.spyOn(history, 'back').mockImplementation(() => {})
  classic.onBackClick()
  expect([back.mock.calls.length, kept.get('previousPage')]).toEqual([1, 'MyProfile'])
})

test('the profile needs a session, the menu leads to its three pages', () => {
  classic.navigateToProfilePage()
  expect(location.hash).toBe('#Start')
  kept.set('securityInfo', 'token')
  classic.navigateToProfilePage()
  expect(location.hash).toBe('#CustomerProfile')

  classic.menuButtonClick(button({ itemId: 'paidstatementmenuitemid' }))
  expect(location.hash).toBe('#PaidStatement')
  classic.menuButtonClick(button({ itemId: 'another' }))
  expect(location.hash).toBe('#PaidStatement')
})

test('a logout also forgets the language', () => {
  kept.set('yuqLocaleValue', 'IN_Hi')
  modern.logout()
  expect([location.hash, sessionStorage.yuqLocaleValue]).toEqual(['#signout', undefined])
})
