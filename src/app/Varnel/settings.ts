/**
 * Sets what the deployment's configuration script leaves out. The build takes the values from `config/defaults.js`.
 */
const page = globalThis as Record<string, unknown>

for (const [name, value] of Object.entries(import.meta.env.DEFAULTS)) page[name] ??= value

// The page's policy allows for the maps service. Where there are no maps, its scripts have no business here.
if (!MAPS_KEY) {
  const policy = document.createElement('meta')
  policy.httpEquiv = 'Content-Security-Policy'
  policy.content = "script-src 'self' 'wasm-unsafe-eval'"
  document.head.append(policy)
}
