import { session } from '#platform/session'

/** Keeps the last and the current business year, which run from April to March. */
export function writeBusinessYears(today = new Date()): void {
  const current = today.getFullYear() - (today.getMonth() < 3 ? 1 : 0)
  session.setRecord(
    'financialYear',
    [current - 1, current].map(year => ({
      year: `FY ${year}-${String((year + 1) % 100).padStart(2, '0')}`,
      value: String(year),
    })),
  )
}
