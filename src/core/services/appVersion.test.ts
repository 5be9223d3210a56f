/*
 * Runs the version check against a faked phone that has 6.6.0 installed and a faked version
 * service, and reads the result from the box's buttons, the opened addresses and the calls of
 * `goOn`. What the service said is remembered for the session, so clearing `sessionStorage` within
 * a test stands for a new session.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { checkAppUpdate, doAppVersionCompare } from './appVersion'

// Parts are compared as numbers: 10 is more than 9, and 06 equals 6. A part that is no number,
// such as x, decides nothing.
test.each([
  ['6.6', '6.6.0.0.0', 0],
  ['6.10', '6.9', 1],
  ['6.06', '6.6', 0],
  ['6.6.0.0.0', '6.6.0.0.1', -1],
  ['6.x', '6.7', 0],
])('version %s against %s', (a, b, difference) => {
  expect(doAppVersionCompare(a, b)).toBe(difference)
})

const opened: string[] = []
const goOn = vi.fn()

beforeEach(() => {
  sessionStorage.clear()
  document.body.innerHTML = ''
  opened.length = 0
  goOn.mockClear()
  const records = new Map<string, string>()
  window.phoneBridge = {
    device: { uuid: '1', platform: 'Android' },
    app: { version: async () => '6.6.0', packageName: async () => 'com.qev.agents', exit: () => {} },
    store: { get: async key => records.get(key) ?? '', set: async (key, value) => records.set(key, value) },
    browser: {
      open(address) {
        opened.push(address)
        return { onLoad: () => {}, close: () => {} }
      },
    },
  }
})

/** Runs the check against this answer of the service, and gives the captions of the box that asks for an upgrade. */
async function check(answer: object, status = 200, page = new AbortController()): Promise<string[]> {
  http.send = vi.fn(async () => ({ status, text: JSON.stringify(answer) }))
  // Not awaited: with a box open, the check settles only when a button is pressed.
  checkAppUpdate(page, 'AG', goOn)
  await new Promise(done => setTimeout(done, 10))
  return [...document.querySelectorAll('dialog button')].map(button => button.textContent ?? '')
}

const press = async (caption: string) => {
  const buttons = [...document.querySelectorAll<HTMLButtonElement>('dialog button')]
  buttons.find(button => button.textContent === caption)?.click()
  await new Promise(done => setTimeout(done, 10))
}

test('an old application may go on unless it must be upgraded, also when it is asked again', async () => {
  expect(await check({ appId: 'AG', appversion: '6.6.1', mandatoryUpdate: 'N' })).toEqual([
    'Upgrade',
    'Cancel',
  ])
  await press('Cancel')
  expect(goOn).toHaveBeenCalledOnce()

  sessionStorage.clear()
  expect(await check({ appId: 'AG', appversion: '6.7', mandatoryUpdate: 'Y' })).toEqual(['Upgrade'])
  await press('Upgrade')
  expect(opened).toEqual([`${ANDROID_STORE_URL}com.qev.agents`])
  // The session was not cleared, so the record that the phone stored answers, and the empty reply
  // is never fetched. `check` sets a new mock, so the next line counts this run alone.
  expect(await check({})).toEqual(['Upgrade'])
  expect(http.send).not.toHaveBeenCalled()
  expect(goOn).toHaveBeenCalledOnce()
})

test('whoever was signed in while the box was there stays where that led', async () => {
  const page = new AbortController()
  await check({ appId: 'AG', appversion: '6.7', mandatoryUpdate: 'N' }, 200, page)
  page.abort()
  await press('Cancel')
  expect(goOn).not.toHaveBeenCalled()
  sessionStorage.clear()
})

test('whoever is up to date, or can not be checked, goes on', async () => {
  // 6.6.0 equals 6.6, so even a mandatory update asks nothing. The other two runs fail by their
  // status and by the missing version.
  await check({ appId: 'AG', appversion: '6.6', mandatoryUpdate: 'Y' })
  sessionStorage.clear()
  await check({}, 503)
  await check({ appId: 'AG' })
  expect(goOn).toHaveBeenCalledTimes(3)
})
