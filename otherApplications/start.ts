/** Sets what the deployment's configuration script leaves out, as the portal does for its own page. */
const page = globalThis as Record<string, unknown>

for (const [name, value] of Object.entries(import.meta.env.DEFAULTS ?? {})) page[name] ??= value
