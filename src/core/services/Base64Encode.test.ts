/*
 * Checks that texts survive the encoding in one stage and as whole bodies, read at once or with
 * pauses. A body is encoded, reversed and encoded again: "ab" gives "YWI", then "IWY", then
 * "SVdZ".
 */
import { expect, test, vi } from 'vitest'
import { Base64Encode, encodeJson, readResponse } from './Base64Encode'

test.each([
  ['abc', 'YWJj', 'akpXWQ'],
  ['ab', 'YWI', 'SVdZ'],
  ['a\r\nb', 'YQpi', 'aXBRWQ'],
  ['é₹', 'w6nigrk', 'a3JnaW42dw'],
  ['', '', ''],
])('%j in one stage and as a body', (text, once, body) => {
  expect([Base64Encode.encode(text), Base64Encode.encodeRequest(text)]).toEqual([once, body])
  const unix = text.replace('\r\n', '\n')
  // decode trims the blanks at the end, and encode has already turned \r\n into \n.
  expect([Base64Encode.decode(`${once} \n`), Base64Encode.decodeResponse(body)]).toEqual([unix, unix])
})

// The prefixes shift each text through the three places of a byte group. In "xa?" the 0x3f comes
// last, and its low six bits are 63, for which nothing is written.
test('whatever was typed arrives, wherever the letters stand that the alphabet may lose', () => {
  for (const typed of ['a?', '~>?\x7f', 'क्या ₹500 ठीक है?', '😀 \u{10ffff}', 'ÿ¿\uffff', '"\\u003f"', '\n'])
    for (const before of ['', 'x', 'xx', 'xxx']) {
      const json = JSON.stringify({ comments: before + typed })
      expect(JSON.parse(Base64Encode.decodeResponse(encodeJson(json)))).toEqual(JSON.parse(json))
    }
})

test('a body that arrives as it is stays as it is', () => {
  const json = '{"name":"Renée","amount":"₹1500"}'
  expect(Base64Encode.decodeResponse(Base64Encode.encodeRequest(json))).toBe(json)
  expect(encodeJson(json)).toBe(Base64Encode.encodeRequest(json))
})

test('a long answer reads as a short one does, and leaves the page time in between', async () => {
  // Its characters take one, two and three bytes, so that some lie at the edges of pieces.
  const text = 'é₹a'.repeat(100_000)
  const sent = Base64Encode.encodeRequest(text)
  // However fast the machine is, each piece takes too long to go on at once.
  let now = 0
  // Each call moves the clock by 20, the limit in withPauses, so every piece is followed by a
  // pause.
  vi.spyOn(performance, 'now').mockImplementation(() => (now += 20))
  let pauses = 0
  const counter = setInterval(() => pauses++)
  expect((await readResponse(sent)) === text).toBe(true)
  clearInterval(counter)
  expect(pauses).toBeGreaterThan(1)
  expect(Base64Encode.decodeResponse(sent) === text).toBe(true)
})
