/*
 * Compares the English and Hindi texts key by key: the keys whose English text has a given word
 * must be exactly those whose Hindi text has its counterpart.
 */
import { expect, test } from 'vitest'
import english from './qnicommonLocale.IN_En'
import hindi from './qnicommonLocale.IN_Hi'

/** Who can't read one of the languages doesn't see two captions that have changed places. */
test.each([
  [/\btotal\b/i, 'कुल'],
  [/\brider\b/i, 'राइडर'],
  [/\bmonthly\b/i, 'मासिक'],
  [/\bpurchase price\b/i, 'खरीद मूल्य'],
  [/\bdeath\b/i, 'मृत्यु'],
  [/\bmaturity\b/i, 'परिपक्वता'],
  [/\bage\b/i, 'आयु'],
])('the texts with %s are the Hindi ones with %s', (word, hindiWord) => {
  const keys = Object.keys(english) as (keyof typeof english)[]
  const named = keys.filter(key => typeof english[key] === 'string' && word.test(english[key] as string))
  const namedInHindi = keys.filter(key => typeof hindi[key] === 'string' && hindi[key].includes(hindiWord))
  // Two empty lists would be equal, so a word that no longer occurs has to fail here.
  expect(named.length).toBeGreaterThan(1)
  expect(namedInHindi).toEqual(named)
})
