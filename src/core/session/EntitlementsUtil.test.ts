/*
 * Checks whether a widget may be shown when the session holds no usable list, and which values of
 * `enabled` count as on.
 */
import { beforeEach, expect, test } from 'vitest'
import { EntitlementsUtil } from './EntitlementsUtil'
import { kept } from './kept'

const entry = (featuredId: string, enabled: unknown) => ({ featuredId, enabled })

beforeEach(() => sessionStorage.clear())

test.each([
  ['{"resourceList":[{"featuredId":"claims","enabled":true}]}', 'a whole reply'],
  ['[{"featuredId":"cla', 'a text cut short'],
  ['', 'nothing'],
])('%s is no list: widgets that name a feature stay away', stored => {
  // Written as raw text, past `store`, so that the getter meets what it can't use as a list.
  kept.set('entitlementstoreData', stored)
  expect(EntitlementsUtil.isEnabled('claims')).toBe(false)
  expect(EntitlementsUtil.isEnabled()).toBe(true)
})

test.each([
  [true, true],
  [1, true],
  ['1', true],
  [false, false],
  ['Y', false],
  [null, false],
])('a feature with enabled %j is on: %s', (enabled, on) => {
  // The first entry for the feature is off, so the outcome rests on the second: one entry that is
  // on is enough, wherever it stands.
  EntitlementsUtil.store([entry('claims', false), entry('claims', enabled)])
  expect(EntitlementsUtil.isEnabled('claims')).toBe(on)
})
