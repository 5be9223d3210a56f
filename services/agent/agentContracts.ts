import { z } from 'zod'
import {
  claim,
  claimAlert,
  claimCount,
  claimDetails,
  commissionGrowth,
  costRatio,
  incomes,
  overriding,
  performance,
  persistency,
  persistentPolicy,
  planTypeRow,
  policyCommission,
  portfolioPolicy,
  preferences,
  rankedAgent,
  targetPolicy,
  targetSet,
  targets,
} from '#packages/AgentDashboard/serviceTypes'
import { type Contract, filled, json, signedIn } from '../contract'

/** The agent's own figures: how they are asked for, and in which forms they come. */

const agent = { ...signedIn, ...json }
const noCode = { usercode: z.undefined().optional() }
const noType = { usertype: z.undefined().optional() }
/** The agent is the one who is signed in. */
const self = { ...agent, ...noType, ...noCode }
/** The agent is named. */
const named = { ...agent, usertype: filled, usercode: filled }

/** How many rows a page has, of a list that comes page by page. */
const pageSize = 25
/** What is asked of a service that has a single record all the same. */
const firstPage = { page: z.literal('1'), start: z.literal('0'), limit: z.literal('25') }

const listOf = (name: string, row: z.ZodType) => z.object({ [name]: z.array(row) })

const commissions = listOf('commissionGrowthDetails', policyCommission)

const dashboard: Record<string, Contract> = {
  getAgentPreferences: { method: 'GET', headers: self, reply: preferences },
  agentTargetDetails: { method: 'GET', headers: self, reply: targets },
  'agentPolicyDetails/': { method: 'GET', headers: self, reply: listOf('portfolioDetails', targetPolicy) },
  targetSet: { headers: self, body: targetSet },
  'agents/claims/claimscount': {
    method: 'GET',
    headers: self,
    pageSize,
    reply: listOf('claimsCount', claimCount),
  },
  'agents/claims': { method: 'GET', headers: self, pageSize, reply: listOf('claims', claim) },
  commissionGrowth: {
    method: 'GET',
    headers: self,
    reply: listOf('agentCommissionGrowth', commissionGrowth),
  },
  'commissionGrowthDetails/': { method: 'GET', headers: self, reply: commissions },
  // The agent is named when the list opens with all years, and not again when a year, or all of them, is chosen.
  'commissionGrowthDetails/fullyear': { method: 'GET', headers: agent, reply: commissions },
  agentPolicyPersistency: { method: 'GET', headers: named, reply: persistency },
  policyPersistency: {
    method: 'GET',
    headers: named,
    reply: listOf('policyPersistency', persistentPolicy),
  },
  agentPortfolio: { method: 'GET', headers: named, pageSize, reply: listOf('portfolio', planTypeRow) },
  'agentPortfolioDetails/': {
    method: 'GET',
    headers: { ...agent, usertype: filled, ...noCode },
    reply: listOf('portfolioDetails', portfolioPolicy),
  },
}

/** What asks for nothing in particular. */
const anyPolicy = z.strictObject({ policyNo: z.null() })

const others: Record<string, Contract> = {
  'agents/claim/alerts': { method: 'GET', headers: named, reply: listOf('agentAlerts', claimAlert) },
  'agents/claim/details': { method: 'GET', headers: named, query: firstPage, reply: claimDetails },
  'vuza/overridingcommissiongraph': { method: 'GET', headers: named, reply: overriding },
  'vuza/incomebreakup': { headers: named, body: anyPolicy, reply: incomes },
  'vuza/teamranking': { headers: named, body: anyPolicy, reply: listOf('vuzaAgentsList', rankedAgent) },
}

/** Ordinary web servers take no POST for a file. They are asked for it as it is. */
const posted = (row: Contract): Contract[] => [row, { method: 'GET', headers: row.headers }]

/** Figures that have the address of a file beside the dashboard. */
const files: Record<string, Contract | Contract[]> = {
  PremiumIncome: posted({ headers: named, body: anyPolicy }),
  ibandcostratio: posted({
    headers: self,
    body: z.strictObject({ context: z.literal('view') }),
    reply: costRatio,
  }),
  performancesummary: { method: 'GET', headers: self, query: firstPage, reply: performance },
}

const under = <Row>(before: string, rows: Record<string, Row>, after = ''): Record<string, Row> =>
  Object.fromEntries(Object.entries(rows).map(([name, row]) => [`${before}${name}${after}`, row]))

export const agentContracts: Record<string, Contract | Contract[]> = {
  ...under('AgentBFFService/agentDashboard/', dashboard),
  ...under('AgentBFFService/', others),
  ...under('Varnel/modern/resources/AgentDashboard/data/', files, '.json'),
}
