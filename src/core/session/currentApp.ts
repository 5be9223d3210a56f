/**
 * The applications that share these pages: the role that the sign-in of each begins with, and what the content service
 * calls it.
 */
const applications: Record<string, { startRole: string; channel: string }> = {
  Varnel: { startRole: 'Agent', channel: 'AgentApp' },
  Morrant: { startRole: 'Agent', channel: 'Trevin' },
  Admin: { startRole: 'ADMIN', channel: 'AgentApp' },
  Hestmere: { startRole: 'GROUP_POLICY_MASTER', channel: 'AgentApp' },
  Pelvo: { startRole: 'Customer', channel: 'CustomerApp' },
}

/** Each is served from a folder with its name, and so is the page that a phone app opens from its files. */
const folder = location.pathname.split('/').at(-2) ?? ''
const name = Object.hasOwn(applications, folder) ? folder : 'Varnel'

/** The running application, and what its screens share for the life of the page. */
export const currentApp = {
  id: `${name}.$application`,
  name,
  ...applications[name],
  globals: { combovalue: '' } as Record<string, unknown>,
}
