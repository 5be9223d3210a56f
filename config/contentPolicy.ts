import { createHash } from 'node:crypto'

/**
 * What the maps service needs for the plain maps of pictures that the portal shows. Its drawn ones would also ask for
 * `'unsafe-eval'` and workers. No other host of its owner has a place here: some serve scripts of anybody.
 */
const maps = {
  scripts: ['https://maps.googleapis.com', 'https://maps.gstatic.com'],
  styles: ['https://fonts.googleapis.com'],
  fonts: ['https://fonts.gstatic.com'],
}

/**
 * Guards what can do harm: scripts, plug-ins, forms, and where relative addresses lead. Everything else may come from
 * anywhere, since a deployment changes the addresses of its services and its content without a new build. That
 * includes "http:" for servers within the house; on a page that came by HTTPS, browsers refuse it by themselves.
 *
 * The build writes the policy into the page. Where there are no maps, `src/app/Varnel/settings.ts` takes back what is
 * for them.
 */
export function contentPolicy(inlineScripts: string[], mapsAddress: string): string {
  const anywhere = ["'self'", 'blob:', 'data:', 'https:', 'http:']
  const sources: Record<string, string[]> = {
    'default-src': ["'self'"],
    // SQLite is WebAssembly.
    'script-src': [
      "'self'",
      "'wasm-unsafe-eval'",
      ...inlineScripts.map(hash),
      new URL(mapsAddress).origin,
      ...maps.scripts,
    ],
    // Widgets and maps set colours and places on their elements.
    'style-src': ["'self'", "'unsafe-inline'", ...maps.styles],
    'font-src': ["'self'", 'data:', ...maps.fonts],
    'connect-src': anywhere,
    'img-src': anywhere,
    'media-src': anywhere,
    'frame-src': anywhere,
    'object-src': ["'none'"],
    'base-uri': ["'none'"],
    'form-action': ["'none'"],
  }
  return Object.entries(sources)
    .map(([name, list]) => [name, ...new Set(list)].join(' '))
    .join('; ')
}

const hash = (script: string) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`
