import { afterAll, expect, test } from 'vitest'
import { http } from '#framework/http'
import { Base64Encode } from './Base64Encode'
import { encodeBodies } from './encodedBodies'

const untouched = { ...http }
afterAll(() => Object.assign(http, untouched))
encodeBodies()

const encoded = Base64Encode.encodeRequest
const service = 'https://qev.example/BFFService/login'
const marked = { LOCALE: 'IN_En', 'accept-encryption': 'EDB' }

test.each([
  ['a record', { a: 1 }, encoded('{"a":1}')],
  ['JSON text, which is sent without its blanks', '{ "a": [1, 2] }', encoded('{"a":[1,2]}')],
  ['other text', 'hello', encoded('"hello"')],
  ['nothing', '', ''],
  ['zero', 0, 0],
  ['no body', undefined, undefined],
])('a service gets %s', (_what, body, sent) => {
  for (const headers of [{ LOCALE: 'IN_En' }, undefined]) {
    const request = { address: service, method: 'POST' as const, headers, body }
    http.beforeRequest(request)
    expect([request.body, request.headers]).toEqual([sent, headers && marked])
  }
})

test.each([
  ['corvane-platform-services/v1.0/user/logout', false],
  ['BFFService/sales/dashboard/posters', false],
  ['BFFService/feedback/saveFeedback', false],
  ['VLCore/data/Gateways.json', false],
  ['BFFService/JSON', true],
])('%s: encoded %s', (address, isEncoded) => {
  const request = { address, method: 'POST' as const, headers: {}, body: { a: 1 } }
  http.beforeRequest(request)
  expect(request.body).toEqual(isEncoded ? encoded('{"a":1}') : { a: 1 })
  expect(request.headers).toEqual(isEncoded ? { 'accept-encryption': 'EDB' } : {})
})

test.each([
  ['a marked request', service, marked, 200, encoded('{"a":1}'), '{"a":1}'],
  ['a refused one', service, marked, 400, encoded('{"errorCode":"1"}'), '{"errorCode":"1"}'],
  ['one without the mark', service, { LOCALE: 'IN_En' }, 200, '{"a":1}', '{"a":1}'],
  ['a platform service', 'corvane-platform-services/x', marked, 200, '{"a":1}', '{"a":1}'],
  ['one without an answer', service, marked, 0, '', ''],
  ['a gateway', service, marked, 200, '<html>Sign in to the hotspot', '<html>Sign in to the hotspot'],
])('the reply to %s reads as it was meant', async (_what, address, headers, status, text, read) => {
  const response = { status, text }
  await http.afterRequest({ address, method: 'GET', headers }, response)
  expect(response.text).toBe(read)
})
