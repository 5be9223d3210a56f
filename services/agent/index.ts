import noPremiumIncome from '../../public/Varnel/modern/resources/AgentDashboard/data/PremiumIncome.json'
import type { Endpoint } from '../server'
import { claimReports } from './claims'
import { earningReports, premiumIncome } from './earnings'
import { policyReports } from './policies'
import { type Report, report } from './report'

const allShown = (flags: string) => Object.fromEntries(flags.split(' ').map(flag => [flag, 'N']))

const getAgentPreferences: Report = () => ({
  agentPreferences: {
    reminders: allShown('birthDayReminders lapsed maturity renewals'),
    notifications: allShown('newProducts campaignsAndCompetitions whatsNew'),
    agentLandingPreferences: allShown('businessSnapshot customerAppoinments reminders'),
    agentDashboardPreferences: allShown(
      'businessPerformance portfolio commissionGrowth policyPersistency claims claimdetails claimalerts',
    ),
  },
})

const reports: Record<string, Report> = {
  ...policyReports,
  ...earningReports,
  ...claimReports,
  'agentDashboard/getAgentPreferences': getAgentPreferences,
}

/** The dashboard's data file is the same for everyone, and so without figures. Agents who have some get them here. */
const premiumIncomeFile: Endpoint = ({ state, headers }) => {
  const account = state.tokens.get(String(headers.authorization))
  return account?.policiesPerYear ? premiumIncome(state.businessOf(account)) : noPremiumIncome
}

/** The agent's own figures, counted from the agent's business. */
export const agentEndpoints: Record<string, Endpoint> = {
  ...Object.fromEntries(
    Object.entries(reports).map(([name, count]) => [`AgentBFFService/${name}`, report(count)]),
  ),
  'Varnel/modern/resources/AgentDashboard/data/PremiumIncome.json': premiumIncomeFile,
}
