import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { router } from '#framework/router'
import { kept } from './kept'
import { namesUntil } from './keptRecords'
import { unfinishedWork } from './unfinishedWork'

const enter = (userId: string, userRole = 'Agent') => {
  kept.set('securityInfo', 'token')
  kept.set('userRole', userRole)
  kept.set('userId', userId)
  return unfinishedWork.claim()
}
const end = (signedOut: boolean) => {
  unfinishedWork.release({ signedOut })
  kept.remove(...namesUntil('visitEnds'))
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
  router.current = 'zoz/quote'
})
afterEach(() => void vi.useRealTimers())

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
  dispatchEvent(new Event('hashchange'))
  ends.closed()
  expect(enter('AG1')).toBeUndefined()
})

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
  end(true)
  expect([localStorage.getItem('ZozIntegration'), localStorage.getItem('EAPP_ZOZ')]).toEqual([null, null])
  expect([enter('AG1'), kept.get('QNIQUOTE')]).toEqual(['zoz/quote', 'the agent’s'])
})

test('an agent gets what is handed over also after a customer was signed in beside her', () => {
  enter('AG1')
  kept.set('QNIQUOTE', 'quote')
  const agents = { ...sessionStorage }
  ends.closed()
  enter('CU1', 'Customer')
  end(true)
  Object.assign(sessionStorage, agents)
  localStorage.setItem('ZozIntegration', 'recommended')
  unfinishedWork.start()
  expect(kept.get('ZozIntegration')).toBe('recommended')
})

test('whom another application has let in works where somebody else’s quote was left, and that waits', () => {
  enter('AG1')
  kept.set('QNIQUOTE', 'quote')
  ends.expired()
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
    vi.useFakeTimers({ now: Date.now() + 1 })
    router.current = route
    kept.set('QNIQUOTE', 'second')
    ends.closed()
    for (const quote of order) {
      enter('AG1')
      expect([kept.get('QNIQUOTE'), kept.get('QUOTEREQ')]).toEqual([quote, quote === 'first' ? 'first' : ''])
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
  const hers = { ...sessionStorage }
  sessionStorage.clear()
  enter('AG2')
  sessionStorage.clear()
  Object.assign(sessionStorage, hers)
  for (const _ of ['there', 'in a new tab']) {
    expect([enter('AG1'), kept.get('QNIQUOTE')]).toEqual(['zoz/quote', 'quote'])
    ends.closed()
  }
})

test('work that nobody goes on with is gone after some days', () => {
  vi.useFakeTimers()
  enter('AG1')
  kept.set('QNIQUOTE', 'quote')
  for (const [days, isThere] of [
    [5, true],
    [5, false],
  ] as const) {
    vi.advanceTimersByTime(days * 86_400_000)
    unfinishedWork.start()
    expect(onDevice().includes('quote')).toBe(isThere)
  }
})
