/*
 * Checks what `onSubmitAccess` answers and when it opens a message box, with the hiding of the
 * password and the network replaced by spies.
 */
import { expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { http } from '#framework/http'
import { onSubmitAccess } from './secureAccess'

const refusal = (resultCode: string) => `{"status":"500","resultInfoList":[{"resultCode":"${resultCode}"}]}`

// The flags are the expected answer and whether the box appears. HTTP 200 with a status of 500 in
// the body still counts as a refusal, and a reply without text opens no box here.
test.each([
  [200, '{"status":200}', true, false],
  [200, refusal('1006'), false, false],
  [500, refusal('1005'), false, true],
  [500, refusal('1006'), false, false],
  [500, '{"status":"404"}', false, true],
  [0, '', false, false],
])('a password that is answered with %i %s', async (status, text, isTheirs, isTold) => {
  vi.spyOn(Qevsecureutil, 'hideSecret').mockResolvedValue('hidden')
  const send = vi.spyOn(http, 'send').mockResolvedValue({ status, text })
  expect(await onSubmitAccess(new AbortController(), 'Agent@123')).toBe(isTheirs)
  expect(send.mock.lastCall?.[0].body).toEqual({ password: 'hidden', userRole: 'Agent' })
  const box = document.querySelector('dialog')
  expect(box?.textContent?.includes('Unable to connect the service') ?? false).toBe(isTold)
  // A box left behind would be found by the next row.
  box?.remove()
})

test('without the key to hide it, no password is sent', async () => {
  // Brings back the real `hideSecret`, which the rows above had replaced.
  vi.restoreAllMocks()
  const send = vi.spyOn(http, 'send').mockResolvedValue({ status: 0, text: '' })
  expect(await onSubmitAccess(new AbortController(), 'Agent@123')).toBe(false)
  // Other requests may go out first, so just the POSTs are looked at.
  expect(send.mock.calls.filter(([{ method }]) => method === 'POST')).toEqual([])
  expect(document.querySelector('dialog')?.textContent).toContain('Unable to connect the service')
})
