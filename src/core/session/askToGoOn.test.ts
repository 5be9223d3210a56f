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
  await new Promise(done => setTimeout(done, 20))
  expect(visits.lastActive).toBe(before)
  document.querySelector<HTMLElement>('dialog [value=yes]')?.click()
  await vi.waitFor(() => expect(visits.lastActive).toBeGreaterThan(before))
  SessionMonitor.stop()
})
