import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { getFeedbackHelp, onMustReadUserClick } from '#core/content/helpPages'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { logout } from './headerCommands'

const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})

beforeEach(() => sessionStorage.clear())
// mockClear forgets the recorded calls but keeps the empty implementation, so no test reads a
// route from the one before.
afterEach(() => {
  vi.unstubAllGlobals()
  redirectTo.mockClear()
})

const here = 'https://qev.example/Varnel/#AgentLanding'

test.each([
  // Prices that wait to be saved go first there.
  ['Yes', '/Varnel/', 'route alogOut'],
  ['Yes', '/Pelvo/', 'https://qev.example/Pelvo/#alogOut'],
  ['Yes', '', 'route alogOut'],
  ['No', '/Pelvo/', here],
])('a logout answered with %s after a sign-in at "%s"', async (answer, start, end) => {
  // On a plain object, setting href only stores a string, which can be read afterwards.
  vi.stubGlobal('location', { href: here, origin: 'https://qev.example' })
  kept.set('fromLogedInUser', start)
  // Not awaited yet, because logout waits for an answer that the click below gives.
  const done = logout()
  expect(document.querySelector('dialog .text')?.textContent).toBe('Do you wish to log out ?')
  for (const button of document.querySelectorAll('button')) if (button.textContent === answer) button.click()
  await done
  // Without a redirect there is no first call, so route stays undefined and the address is
  // compared instead.
  const [[route] = []] = redirectTo.mock.calls
  expect(route ? `route ${route}` : location.href).toBe(end)
})

// A language other than these two falls back to English. There the first English entry has an
// address that must not be opened, and the window is closed without trying the second.
test.each([
  ['IN_En', 'https://qev.example/en.html'],
  ['IN_Hi', 'https://qev.example/hi.html'],
  ['other', undefined],
])('help pages open in the user’s language %s, wherever it stands in their list', async (language, page) => {
  kept.set('yuqLocaleValue', language)
  const data = [
    { langCode: 'Hindi', htmlFile: 'https://qev.example/hi.html' },
    {
      langCode: 'English',
      htmlFile: language === 'other' ? 'javascript:alert(1)' : 'https://qev.example/en.html',
    },
    { langCode: 'English', htmlFile: 'https://qev.example/second.html' },
  ]
  vi.spyOn(http, 'send').mockResolvedValue({ status: 200, text: JSON.stringify({ items: { data } }) })
  for (const openPage of [onMustReadUserClick, getFeedbackHelp]) {
    const opened = {
      document: document.implementation.createHTMLDocument(),
      location: { replace: vi.fn() },
      close: vi.fn(),
    }
    const open = vi.spyOn(window, 'open').mockReturnValue(opened as unknown as Window)
    const done = openPage()
    // A browser allows it in the tap alone.
    expect(open).toHaveBeenCalledOnce()
    await done
    expect(opened.location.replace.mock.calls).toEqual(page ? [[page]] : [])
    expect(opened.close).toHaveBeenCalledTimes(page ? 0 : 1)
    // Restored so that the next round counts its own call to open.
    open.mockRestore()
  }
  expect(document.querySelector('.mask')).toBeNull()
})
