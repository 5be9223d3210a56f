import { readFileSync, statSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join } from 'node:path'

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.svg': 'image/svg+xml',
  '.wasm': 'application/wasm',
}

/**
 * The portal on a web server of the plainest kind, below a folder of its host. It says when a file was changed, and goes
 * by that alone; with `charset` it also claims that texts have that character set.
 */
export async function servePlainly(folder: string, headers: Record<string, string> = {}, charset = '') {
  const server = createServer(({ url = '', headers: asked }, response) => {
    const path = decodeURIComponent(new URL(url, 'http://site').pathname)
    const file = join(folder, path.replace(/^\/agents\//, '/'), path.endsWith('/') ? 'index.html' : '')
    const changed =
      path.startsWith('/agents/') && statSync(file, { throwIfNoEntry: false })?.mtime.toUTCString()
    if (!changed) return response.writeHead(404).end()
    if (asked['if-modified-since'] === changed) return response.writeHead(304).end()
    const type = types[extname(file)] ?? ''
    const isText = charset && !/svg|wasm/.test(type)
    response.writeHead(200, {
      'Last-Modified': changed,
      'Content-Type': isText ? `${type || 'text/plain'}; charset=${charset}` : type,
      ...headers,
    })
    response.end(readFileSync(file))
  })
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done))
  const { port } = server.address() as AddressInfo
  return { address: `http://127.0.0.1:${port}/agents/`, close: () => void server.close() }
}
