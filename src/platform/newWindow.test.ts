/*
 * Checks both outcomes of `newWindow` with a mocked `window.open`: a separate window, and the
 * page's own.
 */
import { expect, test, vi } from 'vitest'
import { newWindow } from './newWindow'

test('a new window knows nothing of the session, and a web view that has but one keeps it', () => {
  sessionStorage.setItem('securityInfo', 'token')
  const copy = { opener: window, sessionStorage: { clear: vi.fn() } } as unknown as Window
  const open = vi.spyOn(window, 'open').mockReturnValue(copy)
  expect(newWindow()).toBe(copy)
  expect(copy.opener).toBeNull()
  expect(copy.sessionStorage.clear).toHaveBeenCalledOnce()

  // Here the opened window is this one, so clearing its storage would lose the token set above.
  open.mockReturnValue(window)
  expect(newWindow()).toBeUndefined()
  expect(sessionStorage.getItem('securityInfo')).toBe('token')
})
