/*
 * Checks that payment frequencies get one name however they are spelled, and that words appear in
 * the page's language.
 */
import { expect, test } from 'vitest'
import { locale } from './locale'
import { frequencyOf, word } from './serviceWords'

test.each([
  ['Yearly', ['Annual', 'ANNUALLY', 'yearly']],
  ['Half Yearly', ['Semi-Annual', 'Half-Yearly', 'Half_yearly', 'halfyearly']],
  ['Every fortnight', ['Every fortnight']],
  ['', [undefined, null]],
])('%s has other names', (name, others) => {
  // The set shrinks to one entry only if each spelling gives the same name.
  expect([...new Set(others.map(frequencyOf))]).toEqual([name])
})

test.each([
  [
    'IN_Hi',
    { 'Semi-Annual': 'अर्धवार्षिक', 'IN FORCE': 'चालू', 'Whole Life Plans': 'आजीवन बीमा', हेल्विस्टा: 'हेल्विस्टा' },
  ],
  ['IN_En', { 'Semi-Annual': 'Semi-Annual', Half_yearly: 'Half yearly', 'IN FORCE': 'IN FORCE' }],
] as const)('what services say is read in %s, however they spell it', (language, texts) => {
  // Once this is set, getLocale gives it back without asking the build or the storage.
  locale.localeObj = language
  for (const [said, shown] of Object.entries(texts)) expect(word(said)).toBe(shown)
})
