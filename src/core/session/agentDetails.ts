import { financialYearsAt } from '#core/formats/dates'
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { session } from './endSession'
import { kept } from './kept'
import { UserInfoFactory } from './UserInfoFactory'

/** Keeps what other packages want to know of the agent, and the last and the current financial year. */
export function writeAgentRecord(): void {
  const agentCode = UserInfoFactory.getUserCode()
  const isNew = kept.get('agentCode') !== agentCode
  kept.set('agentCode', agentCode)
  kept.set('agencyCode', agentCode)
  kept.set('userType', AGENT_USER_TYPE)
  kept.setRecord('clubDetails', { agentName: kept.get('profileUserName'), agentCode })
  kept.setRecord('financialYear', financialYearsAt())
  if (!isNew) return
  // They may have changed since the last time.
  kept.remove('AgentDetails')
  void fetchAgentDetails()
}

/** How customers reach the agent. It is added to what the agent shares with them. */
interface AgentDetails {
  mobileNumber: string | number
  emailId: string
}

/** Asks for them. The service is one of the branch managers': what it says to an agent is no word on the session. */
async function fetchAgentDetails(): Promise<void> {
  const { body } = await request<{ agentDetails: { mobile: string; email: string } | null }>(
    session(),
    configUrl.branchManager.BRANCH_MANAGER_AGENT_CONTACT,
    { signedIn: true, ownStatus: true, body: { agencyCode: kept.get('agentCode') } },
  )
  if (!body.agentDetails) return
  const { mobile, email } = body.agentDetails
  kept.setRecord('AgentDetails', { mobileNumber: mobile ?? '', emailId: email ?? '' })
}

/** As far as they are known by now. */
export function agentDetails(): AgentDetails {
  const { mobileNumber = '', emailId = '' } = kept.getRecord('AgentDetails') ?? {}
  return { mobileNumber, emailId }
}

/** For a share: those that failed to arrive at the sign-in are asked for again. It waits a little, then does without. */
export async function loadAgentDetails(): Promise<AgentDetails> {
  const tooLong = () => new Promise(done => setTimeout(done, 8000))
  const isAgent = !!kept.get('agentCode')
  if (isAgent && !kept.getRecord('AgentDetails')) await Promise.race([fetchAgentDetails(), tooLong()])
  return agentDetails()
}
