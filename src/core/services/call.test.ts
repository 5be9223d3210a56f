/*
 * Plays replies of a service through `request` and observes what the user would see: a redirect, a
 * box, a mask, or a caller that goes on. The faked `http.send` tells the service under test from
 * the token service by the address. The later tests cover timing: refusals that come together,
 * slow replies, and questions that are asked again before the first answer is here.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { type Call, request } from './call'
import { serverError } from './offLineAccess'

/**
 * Nothing navigates; `outcome` reads the names of the routes from the recorded calls.
 */
const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})

beforeEach(() => {
  redirectTo.mockClear()
  document.body.replaceChildren()
})

/** What comes of a signed-in request that is answered so. The session stands, unless something else is said. */
async function outcome(
  status: number,
  body: unknown,
  { screen = new AbortController(), stands = true, ownStatus = false } = {},
) {
  kept.set('securityInfo', 'token')
  // Any address but the service's own gets the token service's answer, so `stands` decides whether
  // the session is still valid.
  http.send = async ({ address }) =>
    address === 'service'
      ? { status, text: typeof body === 'string' ? body : JSON.stringify(body) }
      : { status: 200, text: JSON.stringify({ status: stands }) }
  const goOn = vi.fn()
  const options = { mask: true, signedIn: true, ownStatus }
  // A request that gives no reply at all runs neither branch. That is how a session that was left,
  // or a screen that has gone, shows as a list without "goes on" and without an error from here.
  request(screen, 'service', options).then(({ ok }) => (ok ? goOn() : serverError()))
  // A timer runs after the pending promise callbacks, so the whole chain of faked replies is
  // through by then.
  await new Promise(done => setTimeout(done))
  expect(document.querySelector('.mask')).toBeNull()
  const found = [...redirectTo.mock.calls.flat(), document.querySelector('dialog h2')?.textContent]
  return [...found.filter(Boolean), ...(goOn.mock.calls.length ? ['goes on'] : [])]
}

// A `status` in the body outweighs the HTTP status: 403 with '401' inside leaves for the sign-in,
// while 401 with 200 inside is a plain failure. With '404' inside an HTTP 200 the box is shown on
// the way, yet the reply stays usable, so both appear.
test.each([
  [200, { status: 200 }, ['goes on']],
  [200, {}, ['goes on']],
  [200, { status: null }, ['goes on']],
  [200, { status: '404' }, ['Server error', 'goes on']],
  [200, { status: 401 }, ['offlineAccess']],
  [200, { status: '403', text: 'No' }, ['offlineAccess']],
  [200, { status: false }, ['offlineAccess']],
  [200, { status: '0' }, ['offlineAccess']],
  [401, '', ['Server error']],
  [403, '<html>', ['Server error']],
  [403, { status: '401' }, ['offlineAccess']],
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
  expect(await outcome(200, { status: 401 }, { screen })).toEqual([])
  expect(await outcome(503, '', { screen })).toEqual([])
})

/** The title of the box that says so. */
const expired = 'Alert'

test('a refusal without a word of the session ends it only when the token service says so', async () => {
  // 500 is no refusal, so the token service isn't even asked. 401 without a record is one, and its
  // answer then ends the session.
  expect(await outcome(500, '', { stands: false })).toEqual(['Server error'])
  document.body.replaceChildren()
  expect(await outcome(401, '', { stands: false })).toEqual([expired])
})

test('a service whose status is about its own matters never ends a session that stands', async () => {
  // The empty text, 0 and false all become the number 0, which is neither 401 nor 403, so nothing
  // is refused.
  for (const status of ['', 0, false, '404'])
    expect(await outcome(200, { status }, { ownStatus: true })).toEqual(['goes on'])
  // Refused, but the token service confirms the session: the caller gets `ok` as false and shows
  // the error itself.
  expect(await outcome(200, { status: 401 }, { ownStatus: true })).toEqual(['Server error'])
  document.body.replaceChildren()
  expect(await outcome(200, { status: 401 }, { ownStatus: true, stands: false })).toEqual([expired])
})

test('calls that are refused together ask the token service once', async () => {
  const asked = vi.fn()
  kept.set('securityInfo', 'token')
  http.send = async ({ address }) => {
    if (address === 'service') return { status: 403, text: '' }
    if (address.endsWith('validateToken')) asked()
    return { status: 200, text: '{"status":true}' }
  }
  // Five different askers, so no request replaces another; what they share is the check of the
  // token.
  for (let widget = 0; widget < 5; widget++) request(new AbortController(), 'service', { signedIn: true })
  await new Promise(done => setTimeout(done))
  expect(asked).toHaveBeenCalledOnce()
})

test.each([
  ['who reads has the page back after half a minute', true],
  ['who saves waits', false],
])('a reply after 36 seconds counts, and %s', async (_, reads) => {
  vi.useFakeTimers()
  http.send = () => new Promise(done => setTimeout(() => done({ status: 200, text: '{"found":1}' }), 36_000))
  // The method is POST by default, so `reads` has to be said for the lighter mask to come.
  const reply = request(new AbortController(), 'service', { mask: true, reads })
  await vi.advanceTimersByTimeAsync(35_000)
  expect(document.querySelector('.mask')?.classList.contains('light')).toBe(reads)
  await vi.advanceTimersByTimeAsync(1000)
  expect([(await reply).body, document.querySelector('.mask')]).toEqual([{ found: 1 }, null])
  vi.useRealTimers()
})

test('of several answers to one question, a screen gets the one that it asked for last', async () => {
  const answers = new Map<string, (text: string) => void>()
  http.send = ({ address, signal }) =>
    new Promise(done => {
      answers.set(address, text => done({ status: 200, text }))
      // An aborted call answers with status 0, as one without a connection does; `request` must
      // drop it and not report a failure.
      signal?.addEventListener('abort', () => done({ status: 0, text: '' }))
    })
  const got: unknown[] = []
  const screen = new AbortController()
  const ask = (address: string, options: Call = {}, asker: { signal: AbortSignal } = screen) =>
    void request(asker, address, { reads: true, mask: true, ...options }).then(({ body }) => got.push(body))
  const answer = async (...addresses: string[]) => {
    // Answers arrive in the order given here, which may differ from the order of asking. `splice`
    // empties the list, so each round sees its own replies.
    for (const address of addresses) answers.get(address)?.(JSON.stringify({ address }))
    await new Promise(done => setTimeout(done))
    return got.splice(0).map(body => (body as { address?: string }).address)
  }

  ask('list?search=one', { question: 'list' })
  ask('list?search=two', { question: 'list' })
  await new Promise(done => setTimeout(done))
  // The page stays covered for the one that counts.
  expect(document.querySelector('.mask')).not.toBeNull()
  // The newer answer comes first and the older one late: the late one must not overwrite it.
  expect(await answer('list?search=two', 'list?search=one')).toEqual(['list?search=two'])
  expect(document.querySelector('.mask')).toBeNull()

  // The whole address is a question, as a rule: two years can be asked for side by side.
  ask('list?year=2025')
  ask('list?year=2026')
  expect(await answer('list?year=2026', 'list?year=2025')).toEqual(['list?year=2026', 'list?year=2025'])

  // Two services may answer the same question, another screen asks for itself, and whoever saves is always told.
  ask('all', { question: 'quotes' })
  ask('some', { question: 'quotes' })
  // The signal is the same but the asker is another object, so this question replaces none of the
  // screen's.
  ask('some?other', { question: 'quotes' }, { signal: screen.signal })
  // Calls that save are not replaced, since the service may have acted on each of them.
  ask('save?one', { reads: false })
  ask('save?two', { reads: false })
  expect(await answer('all', 'some', 'some?other', 'save?two', 'save?one')).toEqual([
    'some',
    'some?other',
    'save?two',
    'save?one',
  ])
})
