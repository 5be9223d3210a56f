/**
 * The rows of a list that came in a reply. A service that sends something else for a list, or for a row of it, costs
 * just that. Screens take each list of a reply through here, and trust it from then on.
 */
export const rowsOf = <Row>(rows: readonly Row[] | null | undefined): Row[] =>
  Array.isArray(rows) ? rows.filter(row => row && typeof row === 'object') : []

/** The same where a service may send one record in place of a list. */
export const recordsOf = <Row>(records: Row | readonly Row[] | null | undefined): Row[] =>
  rowsOf([records].flat() as Row[])
