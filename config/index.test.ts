import { runInNewContext } from 'node:vm'
import { expect, test } from 'vitest'
import { contentPolicy } from './contentPolicy'
import { configurls } from './index'

/** The globals that the script leaves on a page at the given address. */
const globals = (environment: string, page = 'https://agents.example/Varnel/') => {
  const { protocol, origin } = new URL(page)
  const context: Record<string, unknown> = { location: { protocol, origin } }
  runInNewContext(configurls(environment), context)
  return context
}

test('every environment sets the same names', () => {
  expect(Object.keys(globals('production')).sort()).toEqual(Object.keys(globals('development')).sort())
})

test('development asks the server of the page, or the usual port from a file', () => {
  const platform = (page: string) => globals('development', page).PLATFORM_REST_SERVER_BASE_PATH
  expect(platform('http://127.0.0.1:9000/Varnel/')).toBe(
    'http://127.0.0.1:9000/corvane-platform-services/v1.0/',
  )
  expect(platform('file:///app/Varnel/index.html')).toBe(
    'http://127.0.0.1:8080/corvane-platform-services/v1.0/',
  )
})

test('the page may load the maps service that the configuration names, and no other', () => {
  const sources = (environment: string, of: string) =>
    contentPolicy(environment, [])
      .split('; ')
      .find(each => each.startsWith(of))
  expect(sources('production', 'script-src')).toContain('https://maps.googleapis.com')
  expect(sources('production', 'img-src')).toContain('https://*.gstatic.com')
  expect(contentPolicy('development', [])).not.toMatch(/google|gstatic/)
})
