import { applicationAt, currentApp } from '#core/session/currentApp'

/** Sets what the deployment's configuration script leaves out, as the portal does for its own page. */
const page = globalThis as Record<string, unknown>

for (const [name, value] of Object.entries(import.meta.env.DEFAULTS ?? {})) page[name] ??= value

/** An application that the portal doesn't know goes by the name of its folder, too. */
const folder = location.pathname.split('/').at(-2)
if (folder && !applicationAt(location.pathname))
  Object.assign(currentApp, { id: `${folder}.$application`, name: folder })
