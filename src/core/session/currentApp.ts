/** The applications that share these pages, and the role that the sign-in of each begins with. */
const startRoles: Record<string, string> = {
  Varnel: 'Agent',
  Morrant: 'Agent',
  Admin: 'ADMIN',
  Hestmere: 'GROUP_POLICY_MASTER',
  Pelvo: 'Customer',
}

/** Each is served from a folder with its name, and so is the page that a phone app opens from its files. */
const folder = location.pathname.split('/').at(-2) ?? ''
const name = Object.hasOwn(startRoles, folder) ? folder : 'Varnel'

/** The running application, and what its screens share for the life of the page. */
export const currentApp = {
  id: `${name}.$application`,
  name,
  startRole: startRoles[name],
  globals: { combovalue: '' } as Record<string, unknown>,
}
