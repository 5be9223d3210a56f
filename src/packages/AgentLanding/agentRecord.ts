import { session } from '#platform/session'

/** Keeps what other packages want to know of the agent, and the last and the current financial year. */
export function writeAgentRecord(today = new Date()): void {
  const agentCode = session.get('userId')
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
