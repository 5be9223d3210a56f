import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => vi.unstubAllGlobals())

test.each([
  ['https://agents.example/Varnel/', 'Varnel', 'Agent'],
  ['https://qev.example/portals/Pelvo/index.html#Login', 'Pelvo', 'Customer'],
  ['file:///android_asset/www/Admin/index.html', 'Admin', 'ADMIN'],
  // A customer's own folder of that name says nothing.
  ['file:///home/Pelvo/agents/index.html', 'Varnel', 'Agent'],
  ['https://agents.example/', 'Varnel', 'Agent'],
])('%s is the application %s', async (address, name, startRole) => {
  vi.stubGlobal('location', new URL(address))
  vi.resetModules()
  const { currentApp } = await import('./currentApp')
  expect(currentApp).toMatchObject({ name, startRole, id: `${name}.$application` })
})
