import { beforeEach, expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { call } from './call'

const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})

beforeEach(() => {
  redirectTo.mockClear()
  document.body.replaceChildren()
})

/** What comes of a signed-in call that is answered so. */
async function outcome(status: number, body: unknown, screen?: AbortController) {
  http.send = async () => ({ status, text: typeof body === 'string' ? body : JSON.stringify(body) })
  const goOn = vi.fn()
  call(screen, 'service', { mask: true, signedIn: true }).then(goOn)
  await new Promise(done => setTimeout(done))
  expect(document.querySelector('.mask')).toBeNull()
  const found = [...redirectTo.mock.calls.flat(), document.querySelector('dialog h2')?.textContent]
  return [...found.filter(Boolean), ...(goOn.mock.calls.length ? ['goes on'] : [])]
}

test.each([
  [200, { status: 200 }, ['goes on']],
  [200, {}, ['goes on']],
  [200, { status: null }, ['goes on']],
  [200, { status: '404' }, ['Server error', 'goes on']],
  [200, { status: 401 }, ['offlineAccess']],
  [200, { status: '403', text: 'No' }, ['offlineAccess']],
  [200, { status: false }, ['offlineAccess']],
  [200, { status: '0' }, ['offlineAccess']],
  [401, '', ['offlineAccess']],
  [403, '<html>', ['offlineAccess']],
  [401, { status: 200 }, ['Server error']],
  [400, { errorCode: '1' }, ['Server error']],
  [200, 'null', ['Server error']],
  [200, '<html>', ['Server error']],
  [503, '', ['Server error']],
  [0, '', ['Server error']],
])('HTTP status %i with %j: %j', async (status, body, expected) => {
  expect(await outcome(status, body)).toEqual(expected)
})

test('a reply for a screen that has gone changes nothing', async () => {
  const screen = new AbortController()
  screen.abort()
  expect(await outcome(200, { status: 401 }, screen)).toEqual([])
  expect(await outcome(503, '', screen)).toEqual([])
})
