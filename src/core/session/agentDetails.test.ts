import { expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { session } from '#platform/session'
import { agentDetails, writeAgentRecord } from './agentDetails'

test('notifications and shared files find the agent who is signed in, and no other', async () => {
  const agentDetailsOf = { AG1: { mobile: '9840012345', email: 'asha@qev.example' } }
  const send = vi.spyOn(http, 'send').mockImplementation(async ({ body }) => {
    const { agencyCode } = body as { agencyCode: 'AG1' }
    return { status: 200, text: JSON.stringify({ agentDetails: agentDetailsOf[agencyCode] ?? null }) }
  })
  session.set('userId', 'AG1')
  writeAgentRecord()
  expect(session.get('agentCode')).toBe('AG1')
  await vi.waitFor(() =>
    expect(agentDetails()).toEqual({ mobileNumber: '9840012345', emailId: 'asha@qev.example' }),
  )
  writeAgentRecord()
  expect(send).toHaveBeenCalledOnce()

  session.set('userId', 'AG2')
  writeAgentRecord()
  expect([session.get('agentCode'), agentDetails()]).toEqual(['AG2', { mobileNumber: '', emailId: '' }])
})
