import { isPhoneApp } from '#platform/phone'
import { writeAgentRecord } from './agentDetails'
import { endSession } from './endSession'
import { kept } from './kept'
import { namesUntil, type Records } from './keptRecords'
import { SessionMonitor } from './SessionMonitor'
import { UserInfoFactory } from './UserInfoFactory'
import { unfinishedWork } from './unfinishedWork'
import { visits } from './visits'

/** What the services say of somebody beside the name that was typed. */
export type Details = Omit<Records, 'userId' | 'userRole'>

/** Who signs in: all that the session knows as it begins. */
export type Person = Details & { userId: string; userRole: string }

/**
 * The one way into a session: the services have let somebody in. Whoever was here before is gone, with all that was kept
 * of them. Gives the route at which the user's unfinished work waits, if any.
 */
export function beginSession(token: string, person: Person): string | undefined {
  endSession()
  kept.remove(...namesUntil('nextSignIn'))
  kept.setAll({ verified: false, ...person, securityInfo: token })
  visits.begin()
  if (!isPhoneApp()) kept.set('fromLogedInUser', location.pathname)
  const left = unfinishedWork.claim()
  SessionMonitor.start()
  if (UserInfoFactory.getUserRole() === 'agent') writeAgentRecord()
  return left
}
