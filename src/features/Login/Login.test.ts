/*
 * Checks which role the sign-in screen asks for on return, depending on the address, the app and
 * what session storage holds.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { currentApp } from '#core/session/currentApp'
import { signInRole } from '#core/session/startPages'
import { login } from './Login'
import { offerRoles } from './roles/offerRoles'

// Vitest hoists this above the imports, so the screen's dynamic import receives the mock too.
vi.mock('./roles/offerRoles', () => ({ offerRoles: vi.fn() }))

afterEach(() => vi.unstubAllGlobals())

test.each([
  ['https://qev.example/Pelvo/', 'GROUP_SCHEME_MEMBER', 1],
  ['file:///www/Pelvo/index.html', 'Customer', 0],
])('a member of a group scheme who comes back to %s begins as %s', async (href, role, choices) => {
  vi.stubGlobal('location', { href })
  vi.mocked(offerRoles).mockClear()
  Object.assign(currentApp, { name: 'Pelvo', startRole: 'Customer' })
  sessionStorage.setItem('userRole', 'GROUP_SCHEME_MEMBER')
  const screen = login()
  // The constructor loads the offer of roles through a dynamic import, so its calls can be counted
  // only after that has settled.
  await vi.dynamicImportSettled()
  expect(screen.wanted).toBe(role)
  expect(offerRoles).toHaveBeenCalledTimes(choices)
})

test('an employee who has signed out and given feedback finds the sign-in of employees', () => {
  Object.assign(currentApp, { name: 'Admin', startRole: 'ADMIN' })
  sessionStorage.clear()
  expect(signInRole()).toBe('ADMIN')
  sessionStorage.setItem('isEmployeePortal', 'true')
  expect(signInRole()).toBe('EMPLOYEE')
})
