/*
 * Checks which replies `callQuoteService` reports as ok, and that `addressPart` keeps an id within
 * its own part of an address.
 */
import { expect, test } from 'vitest'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { addressPart, callQuoteService } from './quoteService'

test.each([
  [200, '{"savedQuotes":[]}', true],
  [200, '{"status":"3400"}', true],
  [204, '', true],
  [200, '<html>Welcome to the hotel</html>', false],
  [200, '{"status":401}', false],
  [403, '', false],
  [500, '{}', false],
  [0, '', false],
])('whether the HTTP status %i with "%s" is an answer: %s', async (status, text, ok) => {
  kept.set('securityInfo', 'token')
  // Only the tested address gets the row's reply; any other request succeeds.
  http.send = async ({ address }) =>
    address === 'service' ? { status, text } : { status: 200, text: '{"status":true}' }
  expect((await callQuoteService(new AbortController(), 'service')).ok).toBe(ok)
})

test('an id leads to no other address than its own', () => {
  expect(['AB/../7?x=1#y', 'AB 7%'].map(addressPart)).toEqual(['AB%2F..%2F7%3Fx%3D1%23y', 'AB%207%25'])
  // `encodeURIComponent` leaves dots as they are, and a URL resolves "." and ".." as steps in its
  // path, so encoding alone wouldn't do.
  for (const id of ['', '.', '..']) expect(() => addressPart(id)).toThrow()
})
