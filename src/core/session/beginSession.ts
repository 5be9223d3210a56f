import { isPhoneApp } from '#platform/phone'
import { writeAgentRecord } from './agentDetails'
import { endWaiting } from './endSession'
import { kept } from './kept'
import { SessionMonitor } from './SessionMonitor'
import { UserInfoFactory } from './UserInfoFactory'
import { unfinishedWork } from './unfinishedWork'
import { visits } from './visits'

/**
 * The services have let somebody in, whom `identify` has put on record. Gives the route at which the user's unfinished
 * work waits, if any.
 */
export function beginSession(token: string | undefined): string | undefined {
  // What waited for somebody else's sign-in comes too late.
  endWaiting()
  kept.set('securityInfo', token)
  visits.begin()
  if (!isPhoneApp()) kept.set('fromLogedInUser', location.pathname)
  kept.set('verified', false)
  const left = unfinishedWork.claim()
  SessionMonitor.start()
  if (UserInfoFactory.getUserRole() === 'agent') writeAgentRecord()
  return left
}
