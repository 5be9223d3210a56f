import noPremiumIncome from '../../public/Varnel/modern/resources/AgentDashboard/data/PremiumIncome.json'
import type { Endpoint } from '../server'
import { claimReports } from './claims'
import { earningReports } from './earnings'
import { incentiveReports, premiumIncome } from './incentives'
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

/** It is a list, or the file for agents without figures. */
const premiumIncomeFile: Endpoint = ({ state, headers }) => {
  const account = state.tokens.get(String(headers.authorization))
  return account?.policiesPerYear ? premiumIncome(state.businessOf(account)) : noPremiumIncome
}

const endpoints = (before: string, reports: Record<string, Report>, after = ''): Record<string, Endpoint> =>
  Object.fromEntries(
    Object.entries(reports).map(([name, count]) => [`${before}${name}${after}`, report(count)]),
  )

/** The dashboard's data files are the same for everyone. Whoever serves them may answer with the agent's own figures. */
const files = 'Varnel/modern/resources/AgentDashboard/data/'

/** The agent's own figures, counted from the agent's business. */
export const agentEndpoints: Record<string, Endpoint> = {
  ...endpoints('AgentBFFService/', reports),
  ...endpoints(files, incentiveReports, '.json'),
  [`${files}PremiumIncome.json`]: premiumIncomeFile,
}
