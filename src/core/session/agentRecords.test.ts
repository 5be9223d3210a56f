/*
 * Follows an agent's unfinished quote through the end of a session and into the next sign-in.
 * `enter` signs somebody in and returns what `claim` gives: the route to go back to, or undefined.
 * The entries of `ends` then end the session in different ways, and the tests look at what `get`
 * still finds and what is left in `localStorage`. Both storages are emptied and the route is set
 * to the quote before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { router } from '#framework/router'
import { session } from '#platform/session'
import { agentRecords } from './agentRecords'

const enter = (userId: string) => {
  session.set('securityInfo', 'token')
  session.set('userRole', 'Agent')
  session.set('userId', userId)
  return agentRecords.claim()
}
/**
 * The token and the user's id are already gone when `release` is called.
 */
const end = (signedOut: boolean) => {
  session.remove('securityInfo', 'userId')
  agentRecords.release({ signedOut })
}
const ends: Record<string, () => void> = {
  expired: () => end(false),
  'signed out': () => end(true),
  // Another tab, or a phone that closed the page: only the device remembers.
  closed: () => sessionStorage.clear(),
}

beforeEach(() => {
  sessionStorage.clear()
  localStorage.clear()
  router.current = 'zoz/quote'
})
// Done here, so that the real clock comes back even when a test with a fake one fails halfway.
afterEach(() => void vi.useRealTimers())

test.each([
  ['expired', 'AG1', 'quote', 'zoz/quote'],
  ['expired', 'ag1 ', 'quote', 'zoz/quote'],
  ['expired', 'AG2', null, undefined],
  ['closed', 'AG1', 'quote', 'zoz/quote'],
  ['closed', 'AG2', null, undefined],
  ['signed out', 'AG1', null, undefined],
])('a quote whose page or session was %s is what %s finds: %s', (how, next, found, at) => {
  // "ag1 " counts as AG1, and so finds both the quote and its route. AG2 gets neither, nor does
  // AG1 after signing out.
  enter('AG1')
  agentRecords.set('QNIQUOTE', 'quote')
  localStorage.setItem('AgentDetails', 'contact')
  ends[how]()
  expect(agentRecords.get('QNIQUOTE')).toBeNull()
  // A page that is closed gets no call of `release`, so the contact data may still be there in
  // that case.
  if (how !== 'closed') expect(localStorage.getItem('AgentDetails')).toBeNull()
  expect(enter(next)).toBe(at)
  expect(agentRecords.get('QNIQUOTE')).toBe(found)
  // Not being found isn't enough: the quote must be gone from the device, whatever key it stood
  // under.
  if (!found) expect(JSON.stringify(localStorage)).not.toContain('quote')
})

test('an agent who had gone home from a quote is not led back to it', () => {
  agentRecords.start()
  enter('AG1')
  agentRecords.set('QNIQUOTE', 'quote')
  router.current = 'AgentWidgets'
  // The route is changed before the event goes out, so whoever hears the event reads the new one.
  dispatchEvent(new Event('hashchange'))
  ends.closed()
  expect(enter('AG1')).toBeUndefined()
})

test('a visitor takes an own quote along into the sign-in, and never one with parts of an agent’s', () => {
  enter('AG1')
  agentRecords.set('QUOTEREQ', 'the agent’s')
  ends.expired()
  agentRecords.set('QNIQUOTE', 'the visitor’s')
  enter('AG2')
  // The visitor's quote goes along to AG2, while the part that the agent before had left is
  // dropped and not mixed into it.
  expect([agentRecords.get('QNIQUOTE'), agentRecords.get('QUOTEREQ')]).toEqual(['the visitor’s', null])
})

test('what a tab keeps is not touched by another one, of which the device has the last copy, whole', () => {
  enter('AG1')
  agentRecords.set('QNIQUOTE', 'first')
  agentRecords.set('QUOTEREQ', 'first')
  // A copy of the first tab's storage, put back further down to return to that tab.
  const first = { ...sessionStorage }
  ends.closed()
  Object.assign(sessionStorage, { securityInfo: 'token', userId: 'AG1' })
  agentRecords.set('QNIQUOTE', 'second')
  // The second tab has written one of the two records. The first tab's other one must not stay
  // beside it, or the device would hold a mixture of two quotes.
  expect([localStorage.getItem('QNIQUOTE'), localStorage.getItem('QUOTEREQ')]).toEqual(['second', null])
  sessionStorage.clear()
  Object.assign(sessionStorage, first)
  expect(agentRecords.get('QNIQUOTE')).toBe('first')
})

test('work that nobody goes on with is gone after some days', () => {
  vi.useFakeTimers()
  enter('AG1')
  agentRecords.set('QNIQUOTE', 'quote')
  for (const [days, isThere] of [
    [5, true],
    [5, false],
  ] as const) {
    // The steps add up: the quote is looked for after 5 days and again after 10, each time after a
    // call of `start`.
    vi.advanceTimersByTime(days * 86_400_000)
    agentRecords.start()
    expect(localStorage.getItem('QNIQUOTE') !== null).toBe(isThere)
  }
})
