/*
 * Holds the contracts against the table of endpoints and against calls that the app's own code
 * makes. For the latter it puts its own send in place of the real one, brings each call into the
 * form that misfit expects, and gathers what misfit says.
 */
import { expect, test } from 'vitest'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { agentclaims } from '#packages/AgentDashboard/Claims'
import { EntitlementsUtil } from '../otherApplications/EntitlementsUtil'
import { loadUserProfile } from '../otherApplications/login/loadUserProfile'
import { type Contract, misfit, type Sent } from './contract'
import { contractOf } from './contracts'
import { endpoints } from './server'

/** Other people's pages, and files that browsers fetch by themselves. */
const isPage = /^(?!BFFService|AgentBFF|TrevinBFF|corvane)|dashboard\/(files|pages)\/|\.pdf$/

// Names that isPage matches, such as the files address of the dashboard, need no contract.
test('the table has every call', () => {
  const names = Object.keys(endpoints).filter(name => !isPage.test(name))
  expect(names.filter(name => !contractOf(name))).toEqual([])
})

test.each([
  ['claimscount', () => document.body.append(agentclaims())],
  ['getRoleEntitlements', () => void EntitlementsUtil.setEntitlementsOnWidgetClick('Agent', 'Help')],
  ['login/profile', () => void EntitlementsUtil.loadEntitlement()],
  ['userProfile', loadUserProfile],
])('%s is asked as agreed, though no page leads there yet', (name, ask) => {
  kept.set('securityInfo', 'token')
  const complaints: unknown[] = []
  http.send = async ({ address, method, headers = {}, body = {} }) => {
    const { pathname, searchParams: query } = new URL(address)
    // misfit demands a time of 13 digits on every GET.
    if (method === 'GET') query.set('_dc', String(Date.now()))
    // Contracts name their headers in small letters, while callers may write them otherwise.
    const small = Object.entries(headers).map(([header, value]) => [header.toLowerCase(), value])
    const contract = contractOf(pathname.slice(1), method) as Contract
    // Asking may set off other calls as well; only the one named in the row is judged.
    if (address.includes(name))
      complaints.push(
        misfit(contract, { method, headers: Object.fromEntries(small), query, body: body as Sent['body'] }),
      )
    return { status: 503, text: '' }
  }
  ask()
  // A single undefined means one call without complaint. An empty list fails too, so send must
  // have been reached by the time ask returns.
  expect(complaints).toEqual([undefined])
})
