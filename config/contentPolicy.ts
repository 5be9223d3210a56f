import { createHash } from 'node:crypto'
import { settings } from './index'

/** Where the script of Google Maps has its pictures, fonts and data, besides its own address. */
const googleMaps = [
  'https://*.googleapis.com',
  'https://*.gstatic.com',
  'https://*.google.com',
  'https://*.ggpht.com',
  'https://*.googleusercontent.com',
]

/**
 * What a page may load and reach: the portal's own files and the addresses of the deployment. The build writes it
 * into the page, so that a script which gets there all the same neither runs nor sends anything away.
 */
export function contentPolicy(environment: string, inlineScripts: string[]): string {
  const of = (...names: string[]) => names.map(name => new URL(String(settings(environment)[name])).origin)
  const services = of('SERVER_IP_ADDRESS', 'UI_SERVER_IP_ADDRESS', 'PLATFORM_IP_ADDRESS')
  const maps = of('MAPS_IP_ADDRESS')
  const mapContent = [...maps, ...(maps[0].endsWith('.googleapis.com') ? googleMaps : [])]
  const ipInformation = of('IP_INFORMATION_URL')
  const made = ['blob:', 'data:']

  const sources: Record<string, string[]> = {
    'default-src': ["'self'"],
    // SQLite is WebAssembly.
    'script-src': ["'self'", "'wasm-unsafe-eval'", ...inlineScripts.map(hash), ...ipInformation, ...maps],
    // Widgets and maps set colours and places on their elements.
    'style-src': ["'self'", "'unsafe-inline'", ...mapContent],
    'connect-src': ["'self'", ...made, ...services, ...mapContent],
    'img-src': ["'self'", ...made, ...services, ...mapContent],
    'media-src': ["'self'", ...made, ...services],
    'font-src': ["'self'", 'data:', ...mapContent],
    // Pages of plans, and PDFs.
    'frame-src': ["'self'", 'blob:', ...services],
    'object-src': ["'none'"],
    'base-uri': ["'none'"],
  }
  return Object.entries(sources)
    .map(([name, list]) => [name, ...new Set(list)].join(' '))
    .join('; ')
}

const hash = (script: string) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`
