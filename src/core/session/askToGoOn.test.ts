/*
 * Checks that the question about going on depends on neither the services nor the phone: calls to
 * both are replaced by promises that never settle.
 */
import { expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { kept } from './kept'
import { SessionMonitor } from './SessionMonitor'
import { visits } from './visits'

test('who goes on with a session does so in all its tabs at once, however long the services take', async () => {
  http.send = () => new Promise(() => {})
  kept.set('securityInfo', 'token')
  visits.begin()
  const before = visits.lastActive
  SessionMonitor.handleLogout()
  // Lets the clock move past `before`, or the later comparison could meet an equal time. Asking
  // alone must not count as activity.
  await new Promise(done => setTimeout(done, 20))
  expect(visits.lastActive).toBe(before)
  document.querySelector<HTMLElement>('dialog [value=yes]')?.click()
  await vi.waitFor(() => expect(visits.lastActive).toBeGreaterThan(before))
  SessionMonitor.stop()
})

test('a phone that doesn’t say whether it has an MPIN takes its time from the question, not from the services', async () => {
  vi.useFakeTimers()
  // With no answer ever coming from this store, only the fake clock can bring the question up.
  window.phoneBridge = { secureStore: { get: () => new Promise(() => {}), set: async () => {} } }
  SessionMonitor.beforeHandleLogout()
  await vi.advanceTimersByTimeAsync(15_000)
  expect(document.querySelector('dialog')?.textContent).toContain('expire in 35 seconds')
  vi.useRealTimers()
})
