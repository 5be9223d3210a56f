/**
 * The applications that share these pages: the role that the sign-in of each begins with, and what the content service
 * calls it.
 */
const applications: Record<string, { startRole: string; channel: string }> = {
  Varnel: { startRole: 'Agent', channel: 'AgentApp' },
  Morrant: { startRole: 'Agent', channel: 'Trevin' },
  Fennick: { startRole: 'Agent', channel: 'FennickApp' },
  Admin: { startRole: 'ADMIN', channel: 'AgentApp' },
  Hestmere: { startRole: 'GROUP_POLICY_MASTER', channel: 'AgentApp' },
  Pelvo: { startRole: 'Customer', channel: 'CustomerApp' },
}

/**
 * The application that has the page at a path. Each is served from a folder with its name, whatever its capitals, and so
 * is the page that a phone app opens from its files. Nothing for a folder of others.
 */
export function applicationAt(path: string): string | undefined {
  const folder = path.split('/').at(-2)?.toLowerCase()
  return Object.keys(applications).find(each => each.toLowerCase() === folder)
}

const here = applicationAt(location.pathname)

/** The address of an application's route: the folders of all applications lie side by side, anywhere on a host. */
export const neighbour = (application: string, route: string): string =>
  new URL(`${application === here ? '.' : `../${application}`}/#${route}`, location.href).href

const name = here ?? 'Varnel'

/** The running application, and what its screens share for the life of the page. */
export const currentApp = {
  id: `${name}.$application`,
  name,
  ...applications[name],
  globals: { combovalue: '' } as Record<string, unknown>,
}
