import { beforeEach, expect, test, vi } from 'vitest'
import { router } from '#framework/router'
import { EntitlementsUtil } from './EntitlementsUtil'
import { kept } from './kept'

const entry = (featuredId: string, enabled: unknown) => ({ featuredId, enabled })
const ids = (key: 'entitlementstoreData' | 'anotherentitlementstoreData' = 'entitlementstoreData') =>
  kept.getRecord(key)?.map(({ featuredId }) => featuredId)

beforeEach(() => sessionStorage.clear())

test.each([
  ['{"resourceList":[{"featuredId":"claims","enabled":true}]}', 'a whole reply'],
  ['[{"featuredId":"cla', 'a text cut short'],
  ['', 'nothing'],
])('%s is no list: widgets that name a feature stay away, menus stay whole', stored => {
  kept.set('entitlementstoreData', stored)
  expect(EntitlementsUtil.isEnabled('claims')).toBe(false)
  expect(EntitlementsUtil.isEnabled()).toBe(true)
  expect(EntitlementsUtil.intialLeftMenuEntitlements([{ featureId: 'claims' }])).toHaveLength(1)
})

test.each([
  [true, true],
  [1, true],
  ['1', true],
  [false, false],
  ['Y', false],
  [null, false],
])('a feature with enabled %j is on: %s', (enabled, on) => {
  EntitlementsUtil.store([entry('claims', false), entry('claims', enabled)])
  expect(EntitlementsUtil.isEnabled('claims')).toBe(on)
  EntitlementsUtil.store([entry('claims', enabled)])
  expect(EntitlementsUtil.intialLeftMenuEntitlements([{ featureId: 'claims' }])).toHaveLength(on ? 1 : 0)
})

test('a menu loses what is switched off, one item for each entry, and nothing else', () => {
  const menu = [
    { text: 'first', featureId: 'claims' },
    { text: 'second', featureId: 'claims' },
    { text: 'free' },
    { text: 'other case', featureId: 'Loans' },
    { text: 'unnamed', featureId: 'locator' },
  ]
  EntitlementsUtil.store([entry('claims', false), entry('loans', false), { enabled: false } as never])
  expect(EntitlementsUtil.intialLeftMenuEntitlements(menu).map(({ text }) => text)).toEqual([
    'second',
    'free',
    'other case',
    'unnamed',
  ])
})

test('the features of another role replace those of the role before, not the agent’s own', () => {
  kept.setRecord('entitlementstoreData', [entry('own', true)])
  EntitlementsUtil.addRole([entry('officer', true)])
  EntitlementsUtil.addRole([entry('customer', true)])
  expect(ids()).toEqual(['own', 'customer'])
  expect(ids('anotherentitlementstoreData')).toEqual(['own'])
})

test.each([
  ['billingInvoice', 'Renewal'],
  ['topUp', 'TopUp'],
  ['topup', null],
  ['TopUp', null],
  ['', null],
])('the route "%s" belongs to the feature %s', (route, feature) => {
  const routes = { Illustration: '', Renewal: 'payPremium,billingInvoice', TopUp: 'topUp,billingInvoice' }
  expect(EntitlementsUtil.getKeyByValue(routes, route)).toBe(feature)
  expect(EntitlementsUtil.getKeyByValue(undefined, route)).toBeNull()
})

test('a menu item leads to its route, and one without a route nowhere', () => {
  const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})
  EntitlementsUtil.onNavigationTreeSelectionChange({ routeId: '' })
  EntitlementsUtil.onNavigationTreeSelectionChange({ routeId: 'RateUs', viewType: 'Help', forceRoute: true })
  EntitlementsUtil.onNavigationTreeSelectionChange({ viewType: 'Help' })
  expect(redirectTo.mock.calls).toEqual([
    ['RateUs', true],
    ['Help', undefined],
  ])
})
