/*
 * Plays whole sessions against unfinishedWork: records are written through kept, a session ends or
 * its page is closed, and somebody signs in and looks at what is there. sessionStorage stands for
 * one tab and localStorage for the device, so clearing the first alone is a closed page, and
 * swapping its contents is a change of tabs. Both stores and the router are shared, and so reset
 * before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { router } from '#framework/router'
import { endSession } from './endSession'
import { kept } from './kept'
import { namesUntil } from './keptRecords'
import { unfinishedWork } from './unfinishedWork'
import { visits } from './visits'

/**
 * The three records must be there before claim, which asks who is here and whether that is an
 * agent. Gives claim's route, or undefined when no work waits at one.
 */
const enter = (userId: string, userRole = 'Agent') => {
  kept.set('securityInfo', 'token')
  kept.set('userRole', userRole)
  kept.set('userId', userId)
  return unfinishedWork.claim()
}
const end = (signedOut: boolean) => {
  // Comes first, as release still has to find out whose session ends; the records removed below
  // last only as long as the visit.
  unfinishedWork.release({ signedOut })
  kept.remove(...namesUntil('visitEnds'))
}
/** Leaves the tab. What this gives comes back to it. */
const leave = () => {
  const session = { ...sessionStorage }
  sessionStorage.clear()
  return () => {
    sessionStorage.clear()
    Object.assign(sessionStorage, session)
  }
}
const onDevice = () => JSON.stringify({ ...localStorage })
const ends: Record<string, () => void> = {
  expired: () => end(false),
  'signed out': () => end(true),
  // Another tab, or a phone that closed the page: only the device remembers.
  closed: () => sessionStorage.clear(),
}

beforeEach(() => {
  sessionStorage.clear()
  localStorage.clear()
  // A route that counts as a place of work. At one that doesn't, the copies would note no place
  // and claim would give no route.
  router.current = 'zoz/quote'
})
afterEach(() => void vi.useRealTimers())

// 'ag1 ' must count as AG1, so neither small letters nor a space at the end make another user. AG2
// is an agent too, whose sign-in drops the copies of others.
test.each([
  ['expired', 'AG1', 'quote', 'zoz/quote'],
  ['expired', 'ag1 ', 'quote', 'zoz/quote'],
  ['expired', 'AG2', '', undefined],
  ['closed', 'AG1', 'quote', 'zoz/quote'],
  ['closed', 'AG2', '', undefined],
  ['signed out', 'AG1', '', undefined],
])('a quote whose page or session was %s is what %s finds: %s', (how, next, found, at) => {
  enter('AG1')
  kept.set('QNIQUOTE', 'quote')
  kept.set('AgentDetails', 'contact')
  ends[how]()
  expect(kept.get('QNIQUOTE')).toBe('')
  if (how !== 'closed') expect(localStorage.getItem('AgentDetails')).toBeNull()
  expect(enter(next)).toBe(at)
  expect(kept.get('QNIQUOTE')).toBe(found)
  if (!found) expect(onDevice()).not.toContain('quote')
})

test('an agent who had gone home from a quote is not led back to it', () => {
  unfinishedWork.start()
  enter('AG1')
  kept.set('QNIQUOTE', 'quote')
  router.current = 'AgentWidgets'
  // The listener that start added sees a route without work and writes the copy anew with an empty
  // place. The quote still waits, but claim has no route to give.
  dispatchEvent(new Event('hashchange'))
  ends.closed()
  expect(enter('AG1')).toBeUndefined()
})

// After expiry the work stays in the tab with AG1 as its owner while nobody is signed in, hence
// true. Without a user id release removes it at once, and a closed tab holds nothing.
test.each([
  ['AG1', 'expired', true],
  ['AG1', 'closed', false],
  // Nobody could tell who has no user id from the next one.
  ['', 'expired', false],
])('nobody else works in the tab of %s whose quote was %s: %s', (userId, how, isOthers) => {
  enter(userId)
  kept.set('QNIQUOTE', 'quote')
  expect(unfinishedWork.isOthers()).toBe(false)
  ends[how]()
  expect(unfinishedWork.isOthers()).toBe(isOthers)
  enter(userId)
  expect(unfinishedWork.isOthers()).toBe(false)
})

test.each([
  ['a customer', 'CU1', 'Customer'],
  ['a customer of a social service', '', 'Customer'],
  ['a branch manager', 'manager', 'CLASS_1_OFFICER'],
])('%s neither ends nor sees what waits for an agent, and gets what is handed over', (_, userId, role) => {
  enter('AG1')
  kept.set('QNIQUOTE', 'the agent’s')
  kept.set('ZozIntegration', 'the agent’s')
  ends.closed()
  expect(enter(userId, role)).toBeUndefined()
  expect(JSON.stringify(sessionStorage)).not.toContain('the agent’s')
  // Other applications read and write the device's records as they are.
  expect([kept.get('QNIQUOTE'), localStorage.getItem('ZozIntegration')]).toEqual(['', null])
  localStorage.setItem('ZozIntegration', 'recommended')
  expect(kept.get('ZozIntegration')).toBe('recommended')
  kept.set('EAPP_ZOZ', 'bought')
  kept.set('QNIQUOTE', 'another')
  // Signing out drops the copies of this user alone, so the agent's must outlast it.
  end(true)
  expect([localStorage.getItem('ZozIntegration'), localStorage.getItem('EAPP_ZOZ')]).toEqual([null, null])
  expect([enter('AG1'), kept.get('QNIQUOTE')]).toEqual(['zoz/quote', 'the agent’s'])
})

test('an agent gets what is handed over also after a customer was signed in beside her', () => {
  enter('AG1')
  kept.set('QNIQUOTE', 'quote')
  const comeBack = leave()
  enter('CU1', 'Customer')
  end(true)
  comeBack()
  localStorage.setItem('ZozIntegration', 'recommended')
  unfinishedWork.start()
  expect(kept.get('ZozIntegration')).toBe('recommended')
})

test('a recommendation is for the agent who comes with it, while a customer is signed in beside her', () => {
  enter('AG1')
  const comeBack = leave()
  enter('CU1', 'Customer')
  kept.set('EAPP_ZOZ', 'the customer’s')
  comeBack()
  localStorage.setItem('ZozIntegration', '{"planName":"recommended"}')
  unfinishedWork.start()
  expect(kept.get('EAPP_ZOZ')).toBe('')
  expect(kept.takeRecord('ZozIntegration')).toEqual({ planName: 'recommended' })
  expect(onDevice()).not.toContain('recommended')
})

test('whom another application has let in works where somebody else’s quote was left, and that waits', () => {
  enter('AG1')
  kept.set('QNIQUOTE', 'quote')
  ends.expired()
  // Written past claim, as another application would do it. start alone must notice that the work
  // here is AG1's and clear the tab, while the copy on the device stays.
  Object.assign(sessionStorage, { securityInfo: 'token', userId: 'CU1', userRole: 'Customer' })
  unfinishedWork.start()
  expect(unfinishedWork.isOthers()).toBe(false)
  kept.set('QNIQUOTE', 'another')
  ends.closed()
  expect([enter('AG1'), kept.get('QNIQUOTE')]).toEqual(['zoz/quote', 'quote'])
})

test('a visitor takes an own quote along into the sign-in, and leaves none on the device before', () => {
  kept.set('QNIQUOTE', 'the visitor’s')
  expect(onDevice()).not.toContain('the visitor’s')
  enter('AG2')
  expect([kept.get('QNIQUOTE'), onDevice()]).toEqual([
    'the visitor’s',
    expect.stringContaining('the visitor’s'),
  ])
})

test('a visitor’s quote doesn’t take the place of one that waits for the agent who signs in', () => {
  enter('AG1')
  kept.set('QNIQUOTE', 'the agent’s')
  ends.closed()
  // In the customers' application, others may see prices meanwhile.
  kept.set('QNIQUOTE', 'the visitor’s')
  // claim looks for what waits before it copies the visitor's quote, so the older one is taken up
  // and the visitor's becomes a copy of its own.
  expect([enter('AG1'), kept.get('QNIQUOTE')]).toEqual(['zoz/quote', 'the agent’s'])
})

test.each([
  ['zoz/quote', 'second', 'first'],
  ['AgentWidgets', 'first', 'second'],
])(
  'of two quotes in two tabs, the last one left at %s, the %s comes back first, whole',
  (route, ...order) => {
    enter('AG1')
    kept.set('QNIQUOTE', 'first')
    kept.set('QUOTEREQ', 'first')
    ends.closed()
    Object.assign(sessionStorage, { securityInfo: 'token', userId: 'AG1' })
    // One millisecond gives the second copy the later time, so at zoz/quote it comes first. At
    // AgentWidgets it has no place of work, and a copy with a place goes before a newer one
    // without.
    vi.useFakeTimers({ now: Date.now() + 1 })
    router.current = route
    kept.set('QNIQUOTE', 'second')
    ends.closed()
    for (const quote of order) {
      enter('AG1')
      expect([kept.get('QNIQUOTE'), kept.get('QUOTEREQ')]).toEqual([quote, quote === 'first' ? 'first' : ''])
      // Removing the last record of work removes its copy too, so the next round finds the other
      // quote.
      kept.remove('QNIQUOTE', 'QUOTEREQ')
      ends.closed()
    }
    expect(onDevice()).not.toMatch(/first|second/)
  },
)

test('an agent who goes on in her tab after another one was here finds the work again once that is closed', () => {
  enter('AG1')
  kept.set('QNIQUOTE', 'quote')
  ends.expired()
  const comeBack = leave()
  // As an agent, AG2 drops AG1's copy from the device, so only the tab put aside still has the
  // quote. AG1's claim there must copy it again, which the second round proves from an empty tab.
  enter('AG2')
  comeBack()
  for (const _ of ['there', 'in a new tab']) {
    expect([enter('AG1'), kept.get('QNIQUOTE')]).toEqual(['zoz/quote', 'quote'])
    ends.closed()
  }
})

test.each([
  ['loaded anew', 'went on with it', ['newer'], ['newer']],
  ['loaded anew', 'began another one', ['', 'another'], ['quote', 'another']],
  ['woken up', 'went on with it', ['newer'], ['quote', 'newer']],
])('a tab that is %s at a quote after its agent %s elsewhere takes none away', (how, _, changes, found) => {
  vi.useFakeTimers()
  enter('AG1')
  kept.set('QNIQUOTE', 'quote')
  const comeBack = leave()
  expect([enter('AG1'), kept.get('QNIQUOTE')]).toEqual(['zoz/quote', 'quote'])
  // The copy's time tells whether another tab has gone on with it. Without this step both times
  // would be equal, and the woken tab would write over 'newer'.
  vi.advanceTimersByTime(1)
  for (const quote of changes) quote ? kept.set('QNIQUOTE', quote) : kept.remove('QNIQUOTE')
  comeBack()
  // start takes up the newer copy, or keeps the tab's own quote if the copy is gone. A woken tab
  // skips this, and its next change must make its quote a separate piece.
  if (how === 'loaded anew') unfinishedWork.start()
  vi.advanceTimersByTime(1)
  kept.set('QUOTEREQ', 'answers')
  ends.closed()
  for (const quote of found) {
    expect([enter('AG1'), kept.get('QNIQUOTE')]).toEqual(['zoz/quote', quote])
    kept.remove('QNIQUOTE', 'QUOTEREQ')
    ends.closed()
  }
  expect(onDevice()).not.toContain('copyOfWork')
})

test('a tab whose session was signed out elsewhere ends nothing that its agent has begun since', () => {
  enter('AG1')
  visits.begin()
  kept.set('QNIQUOTE', 'quote')
  const comeBack = leave()
  comeBack()
  endSession({ signedOut: true })
  enter('AG1')
  visits.begin()
  kept.set('QNIQUOTE', 'another')
  kept.set('EAPP_ZOZ', 'bought')
  // The same stored session serves twice: first as the tab that signs out, now as its twin that
  // hasn't heard of it. Only the twin's own piece may go.
  comeBack()
  endSession()
  expect(JSON.stringify({ ...sessionStorage })).not.toContain('quote')
  expect(onDevice()).toContain('another')
  expect(onDevice()).toContain('bought')
})

test('work that the device has no room for takes none away that waits there', () => {
  enter('AG1')
  kept.set('QNIQUOTE', 'waits')
  ends.closed()
  Object.assign(sessionStorage, { securityInfo: 'token', userId: 'AG1' })
  const { setItem } = Storage.prototype
  // A function rather than an arrow, since `this` tells the two storages apart: only the device
  // refuses the large value.
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(function (
    this: Storage,
    name,
    value,
  ) {
    if (value.includes('large') && this === localStorage) throw new Error('There is no room')
    setItem.call(this, name, value)
  })
  kept.set('QNIQUOTE', 'large')
  expect(onDevice()).toContain('waits')
  full.mockRestore()
  end(true)
})

test('work that waits since an earlier version is found again', () => {
  // The time must be recent, or start would drop the copy as too old right after splitting the
  // common record.
  const copy = { pieceOfWork: '1', unfinishedWorkOf: 'AG1', unfinishedWorkOn: Date.now(), QNIQUOTE: 'quote' }
  localStorage.setItem('copiesOfWork', JSON.stringify({ 1: copy }))
  unfinishedWork.start()
  enter('AG1')
  expect(kept.get('QNIQUOTE')).toBe('quote')
  end(true)
  expect(onDevice()).not.toContain('quote')
})

test('work that nobody goes on with is gone after some days', () => {
  vi.useFakeTimers()
  enter('AG1')
  kept.set('QNIQUOTE', 'quote')
  localStorage.setItem('ZozIntegration', 'quote')
  ends.closed()
  for (const [days, isThere] of [
    [5, true],
    [5, false],
  ] as const) {
    // The days add up: the work is there after 5 and gone after 10. The fake clock runs from
    // before the work began, so both times come from one clock.
    vi.advanceTimersByTime(days * 86_400_000)
    unfinishedWork.start()
    expect(onDevice().includes('quote')).toBe(isThere)
  }
})
