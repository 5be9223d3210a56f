/*
 * Derives an agent's notices from the policies at each call, leaving out those that the state
 * holds as read. The count, the list and the closing of notices all work through that one set, so
 * a closed notice is gone from the other two at the next call. The remaining endpoints need no
 * Business and look the token up in the state themselves.
 */
import { formatDateWithSlash } from '#core/formats/dates'
import texts from '#core/header/HeaderLocale.IN_En'
import { resourceList } from '../login/signIn'
import { type Endpoint, Refused } from '../server'
import type { State } from '../state'
import type { Business, Policy } from './business'
import { day, pageOf, type Report, report } from './report'

/** What an agent should know of today: policies that have lapsed lately, and instalments due soon. */
function notifications({ policies, today }: Business, { readNotifications }: State) {
  // Negative once the day has passed: an instalment missed ten days ago gives about -10.
  const daysAway = ({ firstUnpaid }: Policy) => (firstUnpaid.getTime() - today.getTime()) / 86_400_000
  // The id is made from the event and the policy alone, so it is the same at each call, and a
  // closed notice can be recognized.
  const entry = (eventId: 'AG_LAPSE_POLICY' | 'AG_RENEWAL_POLICY') => (policy: Policy) => {
    const parameters = [String(policy.number), formatDateWithSlash(policy.firstUnpaid), policy.plan.name]
    return {
      id: `${eventId}-${policy.number}`,
      referenceId: parameters[0],
      eventId,
      messageParameters: parameters.join(),
      notificationMessage: texts[eventId].replace(/\{(\d)\}/g, (_, at) => parameters[at]),
      enteredDate: day(today),
      appId: 'AG',
      status: 'OPEN',
    }
  }
  const lapsed = policies.filter(policy => policy.lapsed && daysAway(policy) > -60).slice(0, 3)
  // A single payment has no next instalment, but its firstUnpaid stays at the commencement, so
  // without this check it would look due for good.
  const due = policies.filter(policy => !policy.lapsed && policy.mode !== 'Single' && daysAway(policy) < 15)
  // The more an agent has sold, the more there is to know.
  const next = due.slice(0, Math.ceil(policies.length / 50))
  // Read notices are dropped after both lists are cut to length, so closing one doesn't move
  // another up into its place.
  return [...lapsed.map(entry('AG_LAPSE_POLICY')), ...next.map(entry('AG_RENEWAL_POLICY'))].filter(
    ({ id }) => !readNotifications.has(id),
  )
}

const reports: Record<string, Report> = {
  getAlertsCount: (business, { state }) => ({
    notificationCount: notifications(business, state).length,
    reminderCount: 0,
  }),
  getNotifications: (business, call) => {
    const open = notifications(business, call.state)
    return { notificationReminder: pageOf(open, call), count: open.length }
  },
  saveNotifications: (_, { state, body }) => {
    const list = body.notificationReminderList as { id: string; status: string }[]
    for (const { id, status } of list) if (status === 'Close') state.readNotifications.add(id)
    return {}
  },
}

/** Everything is granted in the other applications too. */
const grantAll: Endpoint = ({ state, headers, body }) =>
  state.tokens.has(String(headers.authorization))
    ? { status: 200, data: [{ app: body.app, resourceList }] }
    : { status: 401 }

/** What the header and the home page of a signed-in agent ask for. */
export const headerEndpoints: Record<string, Endpoint> = {
  ...Object.fromEntries(
    Object.entries(reports).map(([name, count]) => [`BFFService/events/${name}`, report(count)]),
  ),
  'BFFService/v1.0/login/switchapp': grantAll,
  'BFFService/v1.0/login/getRoleEntitlements': grantAll,
  'corvane-platform-services/v1.0/mpin/disablempin': ({ state, headers }) => {
    // Refused where the token has no account or delete finds nothing to remove, so a second call
    // in a row fails.
    const account = state.tokens.get(String(headers.authorization))
    return account && state.mpins.delete(account.userId)
      ? { status: 200 }
      : new Refused(400, { errorCode: '30634' })
  },
}
