/*
 * Puts back an older record of activity and checks that a noted end survives, since ends have a
 * record of their own.
 */
import { expect, test } from 'vitest'
import { visits } from './visits'

test('a tab that notes its activity takes back no end that it hasn’t heard of', () => {
  visits.begin()
  const before = localStorage.getItem('visits') as string
  visits.end('signedOut')
  localStorage.setItem('visits', before.replace(/\d{13}/, String(Date.now() + 1)))
  expect(visits.ended()).toBe('signedOut')
  visits.begin()
  expect(visits.ended()).toBeUndefined()
})
