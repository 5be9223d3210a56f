import { financialYearsAt } from '#core/formats/dates'
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { localRecord } from '#platform/localRecord'
import { session } from '#platform/session'

/** Keeps what other packages want to know of the agent, and the last and the current financial year. */
export function writeAgentRecord(): void {
  const agentCode = session.get('userId')
  if (session.get('agentCode') !== agentCode) writeAgentDetails(agentCode)
  session.set('agentCode', agentCode)
  session.set('agencyCode', agentCode)
  session.set('userType', 'AGENT')
  session.setRecord('clubDetails', { agentName: session.get('profileUserName'), agentCode })
  session.setRecord('financialYear', financialYearsAt())
}

/** Keeps how customers reach the agent: it is added to what the agent shares with them. */
async function writeAgentDetails(agencyCode: string): Promise<void> {
  // Those of an agent who was here before must not be sent in this one's name.
  localStorage.removeItem('AgentDetails')
  const { body } = await request<{ agentDetails: { mobile: string; email: string } | null }>(
    undefined,
    configUrl.branchManager.BRANCH_MANAGER_AGENT_CONTACT,
    { signedIn: true, body: { agencyCode } },
  )
  if (!body.agentDetails) return
  const { mobile, email } = body.agentDetails
  localStorage.setItem('AgentDetails', JSON.stringify({ mobileNumber: mobile, emailId: email }))
}

interface AgentDetails {
  mobileNumber: string | number
  emailId: string
}

/** How customers reach the agent, as the landing page keeps it. */
export function agentDetails(): AgentDetails {
  const { mobileNumber = '', emailId = '' } = localRecord<Partial<AgentDetails>>('AgentDetails') ?? {}
  return { mobileNumber, emailId }
}
