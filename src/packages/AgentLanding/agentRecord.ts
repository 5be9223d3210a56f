import { configUrl } from '#core/QEVcommon/config'
import { plainHeaders, request } from '#core/Velcora/call'
import { UserInfoFactory } from '#core/Velcora/UserInfoFactory'
import { session } from '#platform/session'

/** Keeps what other packages want to know of the agent, and the last and the current financial year. */
export function writeAgentRecord(today = new Date()): void {
  const agentCode = session.get('userId')
  if (session.get('agentCode') !== agentCode) writeAgentDetails(agentCode)
  session.set('agentCode', agentCode)
  session.set('agencyCode', agentCode)
  session.set('userType', 'AGENT')
  session.setRecord('clubDetails', { agentName: session.get('profileUserName'), agentCode })

  // A financial year runs from April to March.
  const current = today.getFullYear() - (today.getMonth() < 3 ? 1 : 0)
  session.setRecord(
    'financialYear',
    [current - 1, current].map(year => ({
      year: `FY ${year}-${String((year + 1) % 100).padStart(2, '0')}`,
      value: String(year),
    })),
  )
}

/** Keeps how customers reach the agent: it is added to what the agent shares with them. */
async function writeAgentDetails(agencyCode: string): Promise<void> {
  localStorage.removeItem('AgentDetails')
  const { body } = await request<{ agentDetails: { mobile: string; email: string } | null }>(
    undefined,
    configUrl.branchManager.BRANCH_MANAGER_AGENT_CONTACT,
    {
      headers: { ...plainHeaders(), Authorization: UserInfoFactory.getWebToken() ?? '' },
      body: { agencyCode },
    },
  )
  if (!body.agentDetails) return
  const { mobile, email } = body.agentDetails
  localStorage.setItem('AgentDetails', JSON.stringify({ mobileNumber: mobile, emailId: email }))
}
