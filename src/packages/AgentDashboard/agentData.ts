import { financialYearsAt } from '#core/formats/dates'
import { type Call, hasAnswered, jsonHeader, type Reply, request } from '#core/services/call'
import { PagedRows } from '#core/services/PagedRows'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import type { Asker } from '#framework/asker'
import { agentdashboardlocale } from './agentdashboardlocale'

const text = locale.getConfigs(agentdashboardlocale)

/** What the landing page keeps about the agent, and how the agent's own figures are asked for. */

/** The choices of a list that shows one year or all. */
export function getFinancialYears(): { year: string; value: string }[] {
  const [last, current] = financialYearsAt().map(({ year, value }) => ({
    year: year.replace(/^FY\b/, text.FY),
    value,
  }))
  return [{ year: text.ALL, value: 'fullyear' }, current, last]
}

export const clubDetails = (): { agentName?: string; agentCode?: string } =>
  kept.getRecord('clubDetails') ?? {}

/** The headers that name the agent whose figures are wanted. */
export const agentHeaders = () => ({
  ...jsonHeader,
  userType: kept.get('userType'),
  userCode: kept.get('agencyCode'),
})

/** Asks for the agent's figures. An ended session leads to the sign-in, and the caller goes no further. */
export const agentRequest = <Body extends object>(
  screen: Asker,
  address: string,
  options: Call = {},
): Promise<Reply<Body>> =>
  request<Body>(screen, address, { method: 'GET', headers: agentHeaders(), signedIn: true, ...options })

/**
 * The address of a data file that comes with the dashboard. A server may answer with the agent's own figures there, so
 * it is written out, as those of services are: no cache may keep what comes from it.
 */
export const dataFile = (name: string): string =>
  new URL(`modern/resources/AgentDashboard/data/${name}.json`, location.href).href

/** Posts to a data file. Ordinary web servers refuse that: they are asked for the file as it is. */
export async function postToFile<Body extends object>(
  screen: Asker,
  name: string,
  body: object,
  headers: Record<string, string> = agentHeaders(),
): Promise<Reply<Body>> {
  const options = { headers, ownStatus: true, reads: true }
  const reply = await agentRequest<Body>(screen, dataFile(name), { ...options, method: 'POST', body })
  return reply.ok ? reply : agentRequest<Body>(screen, dataFile(name), options)
}

/** How many rows a page has, of the lists that come page by page. */
const pageSize = 25

/** Some services want to hear of pages where there is a single record. */
export const firstPage = `?page=1&start=0&limit=${pageSize}`

/** Asks for a list that comes page by page, and gives all of it in one reply: a chart is drawn of the whole. */
export async function wholeList<Body extends object>(
  screen: Asker,
  address: string,
  member: keyof Body,
  options?: Call,
): Promise<Reply<Body>> {
  let reply = {} as Reply<Body>
  const list = new PagedRows(pageSize, async page => {
    reply = await agentRequest<Body>(screen, `${address}?${page}`, { question: address, ...options })
    return hasAnswered(reply) && (reply.body[member] ?? [])
  })
  return (await list.complete()) ? { ...reply, body: { ...reply.body, [member]: list.rows } } : reply
}

export { recordsOf, rowsOf } from '#core/services/rowsOf'
