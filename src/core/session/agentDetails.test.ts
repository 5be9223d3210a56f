/*
 * Follows an agent's contact data from the sign-in to a share, with `http.send` replaced by
 * answers that each test sets. `enter` fills the session and calls `writeAgentRecord`, which
 * starts a request in the background when the agent's code is new. `loadAgentDetails` asks again
 * as long as nothing has been kept.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { agentDetails, loadAgentDetails, writeAgentRecord } from './agentDetails'
import { kept } from './kept'

const asha = { mobileNumber: '9840012345', emailId: 'asha@qev.example' }
const nothing = { mobileNumber: '', emailId: '' }
const known = JSON.stringify({ agentDetails: { mobile: asha.mobileNumber, email: asha.emailId } })

const send = vi.spyOn(http, 'send')
const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})

const enter = (userId: string) => {
  kept.set('securityInfo', 'token')
  kept.set('userRole', 'Agent')
  kept.set('userId', userId)
  writeAgentRecord()
}

beforeEach(() => {
  sessionStorage.clear()
  localStorage.clear()
  vi.clearAllMocks()
})

test('notifications and shared files find the agent who is signed in, and no other', async () => {
  send.mockResolvedValue({ status: 200, text: known })
  enter(' ag1 ')
  expect([kept.get('agentCode'), kept.get('agencyCode')]).toEqual(['AG1', 'AG1'])
  expect(send.mock.lastCall?.[0].body).toEqual({ agencyCode: 'AG1' })
  // `writeAgentRecord` doesn't wait for its request, so the details turn up some time after
  // `enter` has returned.
  await vi.waitFor(() => expect(agentDetails()).toEqual(asha))
  writeAgentRecord()
  expect(await loadAgentDetails()).toEqual(asha)
  // The second `writeAgentRecord` finds the same code and sends nothing, and `loadAgentDetails`
  // finds the details kept: one request serves all.
  expect(send).toHaveBeenCalledOnce()

  send.mockResolvedValue({ status: 200, text: '{"agentDetails":null}' })
  enter('AG2')
  // A new code removes the kept details before the request goes out, so AG2 never shows the
  // contact data of AG1, even when the reply brings none.
  expect([kept.get('agentCode'), agentDetails()]).toEqual(['AG2', nothing])
})

test.each([
  [401, ''],
  [403, '{"status":403}'],
  [200, '{"status":401}'],
  [0, ''],
])('contact data refused with %i %s end no session, and are asked for again', async (status, text) => {
  // The token check gets a good answer throughout, so that nothing but the contact service
  // refuses.
  send.mockImplementation(async ({ address }) =>
    address.includes('validateToken') ? { status: 200, text: '{"status":true}' } : { status, text },
  )
  enter('AG1')
  expect(await loadAgentDetails()).toEqual(nothing)
  expect(redirectTo).not.toHaveBeenCalled()
  send.mockResolvedValue({ status: 200, text: known })
  // A refused request keeps nothing, and that is why the next call asks once more.
  expect(await loadAgentDetails()).toEqual(asha)
})

test('a share does not wait for ever', async () => {
  vi.useFakeTimers()
  send.mockReturnValue(new Promise(() => {}))
  const details = loadAgentDetails()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(await details).toEqual(nothing)
  vi.useRealTimers()
})
