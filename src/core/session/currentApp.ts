const name = globalThis.APPLICATION || 'Varnel'

/** Whose application it is: the role that its sign-in begins with. */
const startRoles: Record<string, string> = {
  Admin: 'ADMIN',
  Hestmere: 'GROUP_POLICY_MASTER',
  Pelvo: 'Customer',
}

/** The running application, and what its screens share for the life of the page. */
export const currentApp = {
  id: `${name}.$application`,
  name,
  startRole: startRoles[name] ?? 'Agent',
  globals: { combovalue: '' } as Record<string, unknown>,
}
