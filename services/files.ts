import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, normalize } from 'node:path'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.pdf': 'application/pdf',
  '.wasm': 'application/wasm',
}

/** Customers and staff sign in with the same page, each under the name of their own application. */
const shared = /^\/(Pelvo|Admin|Hestmere)\//

/** Serves the built portal, compressed as a web server would. */
export async function serveFile(
  folder: string,
  address: string,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const path = address.replace(shared, '/Varnel/')
  if (path === '/' || path === '/Varnel') {
    response.writeHead(302, { Location: '/Varnel/' })
    return response.end()
  }
  try {
    const file = join(folder, normalize(decodeURIComponent(path)), path.endsWith('/') ? 'index.html' : '')
    const content = await readFile(file)
    const type = types[extname(file)] ?? 'application/octet-stream'
    response.setHeader('Content-Type', type)
    // The page's own policy can't say this: no other site may show the portal in a frame and catch what is typed.
    response.setHeader('Content-Security-Policy', "frame-ancestors 'self'")
    // Whoever has opened the portal's window can't send it elsewhere.
    response.setHeader('Cross-Origin-Opener-Policy', 'same-origin')
    // The files in a language's folder are named after their content, so a new build gives them new names.
    const neverChanges = path.startsWith('/Varnel/IN_')
    response.setHeader('Cache-Control', neverChanges ? 'max-age=31536000, immutable' : 'no-cache')
    const compress = /text|json|svg|wasm/.test(type) && request.headers['accept-encoding']?.includes('gzip')
    if (compress) response.setHeader('Content-Encoding', 'gzip')
    response.end(compress ? await promisify(gzip)(content) : content)
  } catch {
    response.writeHead(404, { 'Content-Type': 'text/plain' })
    response.end('There is nothing here.')
  }
}
