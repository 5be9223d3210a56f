import { formatDateYmd } from '#core/formats/dates'
import { type Call, type Endpoint, Refused } from '../server'
import type { Account } from '../state'
import type { Business, Policy } from './business'

/** What the agent's reports share: each counts its figures from the agent's business. */

export type Report = (business: Business, call: Call, account: Account) => object

export const report =
  (count: Report): Endpoint =>
  call => {
    const account = call.state.tokens.get(String(call.headers.authorization))
    if (!account) return { status: 401 }
    // Nobody is told of anybody else.
    if (![undefined, account.userId].includes(call.headers.usercode as string)) return new Refused(403)
    return { status: '200', ...count(call.state.businessOf(account), call, account) }
  }

/** The rows that a request wants of a list that comes page by page. */
export function pageOf<Row>(rows: Row[], { query }: Call): Row[] {
  const start = Number(query.get('start'))
  return rows.slice(start, start + Number(query.get('limit')))
}

export const sum = <Row>(rows: Row[], amount: (row: Row) => number) =>
  rows.reduce((all, row) => all + amount(row), 0)

export const unique = <Value>(values: Value[]) => [...new Set(values)]

/** yyyy-mm-dd */
export const day = formatDateYmd

export const monthName = (month: number) => new Date(2020, month).toLocaleString('en-US', { month: 'short' })

export const sameMonth = (one: Date, other: Date) =>
  one.getFullYear() === other.getFullYear() && one.getMonth() === other.getMonth()

export const policyRow = ({ policy }: { policy: Policy }) => ({
  planNumber: Number(policy.plan.number),
  planName: policy.plan.name,
  planType: policy.planType,
  policyTerm: String(policy.term),
  sumAssured: policy.sumAssured,
  mobileNumber: policy.mobileNumber,
})
