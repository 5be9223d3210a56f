/*
 * Runs BrowserStorage against a fake storage on a Map that can be switched to full, and against
 * one that can't even be reached.
 */
import { expect, test } from 'vitest'
import { BrowserStorage } from './BrowserStorage'

test('what a full storage has no room for is there as long as the page, and nothing older after it', () => {
  const kept = new Map<string, string>()
  let isFull = false
  const browser = {
    getItem: (key: string) => kept.get(key) ?? null,
    removeItem: (key: string) => void kept.delete(key),
    setItem: (key: string, value: string) => {
      if (isFull) throw new DOMException('', 'QuotaExceededError')
      kept.set(key, value)
    },
  } as Storage
  const storage = new BrowserStorage(() => browser)

  storage.set('userId', 'AG1001')
  isFull = true
  storage.set('userId', 'AG1002')
  storage.setRecord('quote', { plan: '646' })
  expect([storage.get('userId'), storage.getRecord('quote')]).toEqual(['AG1002', { plan: '646' }])
  // The failed write also removed the stored AG1001, so that a reload can't bring back an outdated
  // user.
  expect([...kept]).toEqual([])

  isFull = false
  storage.set('userId', 'AG1003')
  storage.remove('quote')
  expect([storage.get('userId'), storage.get('quote')]).toEqual(['AG1003', ''])
  // Once there is room, a write reaches the browser again and the copy in memory is dropped.
  expect([...kept]).toEqual([['userId', 'AG1003']])
})

test('a browser that keeps nothing at all lets the page go on', () => {
  // Here getting the storage throws, not using it, so BrowserStorage must call this function
  // inside its try.
  const storage = new BrowserStorage(() => {
    throw new DOMException('', 'SecurityError')
  })
  storage.set('language', 'IN_Hi')
  expect([storage.get('language'), storage.get('other')]).toEqual(['IN_Hi', ''])
})
