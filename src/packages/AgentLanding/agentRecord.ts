import { financialYearsAt } from '#core/Util/dates'
import { session } from '#platform/session'

/** Keeps what other packages want to know of the agent, and the last and the current financial year. */
export function writeAgentRecord(): void {
  const agentCode = session.get('userId')
  session.set('agencyCode', agentCode)
  session.set('userType', 'AGENT')
  session.setRecord('clubDetails', { agentName: session.get('profileUserName'), agentCode })
  session.setRecord('financialYear', financialYearsAt())
}
