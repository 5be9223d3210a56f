/*
 * Checks which addresses `isUpload` counts as uploads on the portal's own host, seen from a
 * browser page and from the phone app's `file:` page. Each row puts its page in place of
 * `location` before the module is imported.
 */
import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => void vi.unstubAllGlobals())

const [inBrowser, inPhoneApp] = ['https://qev.example/agents/Varnel/', 'file:///app/Varnel/index.html']

test.each([
  [inBrowser, '/uploads/offer.html', true],
  [inBrowser, 'https://qev.example/agents/Varnel/offer.html', true],
  [inBrowser, 'https://qev.example/agents/Pelvo/#widgets', false],
  [inBrowser, 'https://elsewhere.example/offer.html', false],
  [inBrowser, 'mailto:help@qev.example', false],
  // The phone app's page has no host, as such a link has none.
  [inPhoneApp, 'mailto:help@qev.example', false],
  [inPhoneApp, 'tel:1800', false],
  [inPhoneApp, 'https://qev.example/offer.html', false],
])('seen from %s, %s is an upload beside the portal: %s', async (page, address, isOne) => {
  vi.stubGlobal('location', new URL(page))
  // Without this, later rows would get the module instance that the first row's import loaded.
  vi.resetModules()
  const { isUpload } = await import('./uploads')
  expect(isUpload(address)).toBe(isOne)
})
