/**
 * The rows of a list that came in a reply. A service that sends something else for a list, or for a row of it, costs
 * just that; so does a row without one of the members that it means nothing without. Screens take each list of a reply
 * through here, and trust it from then on.
 */
export const rowsOf = <Row>(
  rows: readonly Row[] | null | undefined,
  needed: readonly (keyof Row)[] = [],
): Row[] =>
  Array.isArray(rows)
    ? rows.filter(row => row && typeof row === 'object' && needed.every(name => hasValue(row[name])))
    : []

/** Whether a service has sent something for a member. It may leave one out, or send nothing in its place. */
export const hasValue = (member: unknown): boolean => member !== undefined && member !== null && member !== ''

/** The same where a service may send one record in place of a list. */
export const recordsOf = <Row>(records: Row | readonly Row[] | null | undefined): Row[] =>
  rowsOf([records].flat() as Row[])
