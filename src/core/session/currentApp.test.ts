/*
 * Checks how a page's address decides which application runs and where the others lie. The module
 * reads `location` once, as it loads, so each case stubs the address, empties the module cache and
 * only then imports; a static import would keep one address for all cases.
 */
import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => vi.unstubAllGlobals())

// The folder is the last but one part of the path: `/home/Pelvo/agents/index.html` gives `agents`,
// which matches nothing, so `Varnel` stands in.
test.each([
  ['https://agents.example/Varnel/', 'Varnel', 'Agent'],
  ['https://qev.example/portals/Pelvo/index.html#Login', 'Pelvo', 'Customer'],
  ['file:///android_asset/www/Admin/index.html', 'Admin', 'ADMIN'],
  // A customer's own folder of that name says nothing.
  ['file:///home/Pelvo/agents/index.html', 'Varnel', 'Agent'],
  ['https://agents.example/', 'Varnel', 'Agent'],
  ['https://qev.example/pelvo/', 'Pelvo', 'Customer'],
  ['https://qev.example/Fennick/', 'Fennick', 'Agent'],
])('%s is the application %s', async (address, name, startRole) => {
  vi.stubGlobal('location', new URL(address))
  vi.resetModules()
  const { currentApp } = await import('./currentApp')
  expect(currentApp).toMatchObject({ name, startRole, id: `${name}.$application` })
})

// The running application resolves to `./`, which keeps its folder as written; another goes
// through `../`.
test.each([
  ['https://qev.example/Varnel/', 'Pelvo', 'https://qev.example/Pelvo/#widgets'],
  [
    'https://qev.example/agents/Varnel/index.html?modern#Otp',
    'Pelvo',
    'https://qev.example/agents/Pelvo/#widgets',
  ],
  // A server may tell capitals apart.
  ['https://qev.example/agents/varnel/', 'Varnel', 'https://qev.example/agents/varnel/#widgets'],
  ['https://qev.example/agents/Other/page.html', 'Varnel', 'https://qev.example/agents/Varnel/#widgets'],
])('from %s, %s is at %s', async (address, application, found) => {
  vi.stubGlobal('location', new URL(address))
  vi.resetModules()
  const { neighbour } = await import('./currentApp')
  expect(neighbour(application, 'widgets')).toBe(found)
})
