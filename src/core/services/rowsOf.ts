/** The rows of a reply; none where it holds something else. */
export const rowsOf = <Row>(rows: readonly Row[] | undefined): Row[] =>
  Array.isArray(rows) ? rows.filter(row => row && typeof row === 'object') : []
