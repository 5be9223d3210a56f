import { rowsFor } from '#core/reference/referenceTables'

/** The roles that may sign in on a phone, sorted by name. */
export const userRoles = () =>
  rowsFor('ModernUserRoles').toSorted((a, b) => a.roleName.localeCompare(b.roleName))
