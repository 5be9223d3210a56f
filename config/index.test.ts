/*
 * Runs the configuration script and checks what it leaves behind. `globals` executes it in a fresh
 * context with a made-up `location`, so no run sees the names of another. The checks of `unfilled`
 * work on the script's text instead, and the last test takes the finished policy apart.
 */
import { runInNewContext } from 'node:vm'
import { expect, test } from 'vitest'
import { contentPolicy } from './contentPolicy'
import { configurls, environments, scriptWith, unfilled } from './index'

/** The globals that the script leaves on a page at the given address. */
const globals = (environment: string, page = 'https://agents.example/Varnel/') => {
  const { protocol, origin } = new URL(page)
  // Development reads just these two members. For a page from a file, `origin` is the text "null",
  // which is why the protocol has to decide there.
  const context: Record<string, unknown> = { location: { protocol, origin } }
  runInNewContext(configurls(environment), context)
  return context
}

test.each(environments())('%s sets the same names as every environment', environment => {
  expect(Object.keys(globals(environment)).sort()).toEqual(Object.keys(globals('development')).sort())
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

test('what is still to be filled in is named, and nothing that follows from it', () => {
  const own = ['SERVER_IP_ADDRESS', 'MAPS_KEY', 'OUTSIDE_PAGES']
  // The first and the last of `own` are listed because their text contains ".example", MAPS_KEY
  // because it is empty and has a default. DMS_IP_ADDRESS is empty too, but defaults.js doesn't
  // name it.
  const names = unfilled(scriptWith("var SERVER_IP_ADDRESS = 'https://portal.qev.example/'"))
  expect(names).toEqual(expect.arrayContaining(own))
  for (const name of ['PLATFORM_IP_ADDRESS', 'PGIBILLDESK_URL', 'DMS_IP_ADDRESS', 'SIGNATURE_TEXT'])
    expect(names).not.toContain(name)

  const filled = own.map(name => `var ${name} = 'https://agents.test/'`).join('\n')
  for (const name of own) expect(unfilled(scriptWith(filled))).not.toContain(name)
})

test('the file of an environment has the last word on what is to be filled in there', () => {
  const own = "var SERVER_IP_ADDRESS = 'https://portal.qev.example/'"
  // What comes after the own text is derived.js. A `var` there for a listed name would undo what
  // somebody filled in.
  const [, after] = scriptWith(own).split(own)
  for (const name of unfilled(scriptWith(own))) expect(after).not.toContain(`var ${name} `)
})

test('the policy lets scripts come from nowhere but here and the maps service, and none be made of texts', () => {
  // The address loses its path "/api/", since a source is the origin only: scheme, host and port.
  const policy = contentPolicy(['run()'], 'http://maps.test:9000/api/')
  const sources = policy.match(/script-src ([^;]*)/)?.[1].split(' ') ?? []
  expect(sources.filter(source => !source.startsWith("'sha256-"))).toEqual([
    "'self'",
    "'wasm-unsafe-eval'",
    'http://maps.test:9000',
    'https://maps.googleapis.com',
    'https://maps.gstatic.com',
  ])
})
