/*
 * Checks what menus, pages and components make of the features granted to a user. Features get in
 * by `store`, by records put straight into `kept`, or by an answer of the mocked `http.send`;
 * results are read from what is left of a menu, from `ids()` or from the recorded calls of
 * `redirectTo`. The session is emptied before each test, because a list left over would keep
 * `loadEntitlement` from asking the services at all.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { zv_label } from '#widgets/content/label'
import { EntitlementsUtil, routesOf } from './EntitlementsUtil'

/**
 * `enabled` is left open because both forms occur in these tests: true and false, and "Y" and "N".
 */
const entry = (featuredId: string, enabled: unknown) => ({ featuredId, enabled })
const ids = () => EntitlementsUtil.list?.map(({ featuredId }) => featuredId)
const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})
const send = vi.spyOn(http, 'send')

// `mockClear` forgets only the calls, so `redirectTo` goes on doing nothing. `mockReset` also
// drops the answers that a test gave to `send`.
beforeEach(() => {
  sessionStorage.clear()
  redirectTo.mockClear()
  send.mockReset()
})

test('a menu loses what is switched off, one item for each entry, and nothing else', () => {
  const menu = [
    { text: 'first', featureId: 'claims' },
    { text: 'second', featureId: 'claims' },
    { text: 'free' },
    { text: 'other case', featureId: 'Loans' },
    { text: 'unnamed', featureId: 'locator' },
  ]
  const left = () => EntitlementsUtil.intialLeftMenuEntitlements(menu).map(({ text }) => text)
  expect(left()).toHaveLength(5)
  // The entry for "claims" takes out "first" and leaves "second". "loans" doesn't match "Loans",
  // as case counts. The entry without a name must not hit "free", although both ids are undefined.
  EntitlementsUtil.store([entry('claims', false), entry('loans', false), { enabled: false } as never])
  expect(left()).toEqual(['second', 'free', 'other case', 'unnamed'])
})

test.each([
  ['billingInvoice', 'Renewal'],
  ['topUp', 'TopUp'],
  ['topup', null],
  ['TopUp', null],
  ['', null],
])('the route "%s" belongs to the feature %s', (route, feature) => {
  // "billingInvoice" stands under two features, and the earlier one wins. The empty list of
  // Illustration splits into one empty text, which the route "" would match if empty routes
  // weren't ruled out first.
  const Pelvo = { Illustration: '', Renewal: 'payPremium,billingInvoice', TopUp: 'topUp,billingInvoice' }
  vi.stubGlobal('entitlement', { Pelvo })
  expect(EntitlementsUtil.getKeyByValue(routesOf('Pelvo'), route)).toBe(feature)
  expect(EntitlementsUtil.getKeyByValue(routesOf('Varnel'), route)).toBeNull()
})

// An empty `routeId` counts as none. Where both are given, `routeId` goes before `viewType`, and
// `forceRoute` is handed on as it came.
test('a menu item leads to its route, and one without a route nowhere', () => {
  EntitlementsUtil.onNavigationTreeSelectionChange({ routeId: '' })
  EntitlementsUtil.onNavigationTreeSelectionChange({ routeId: 'RateUs', viewType: 'Help', forceRoute: true })
  EntitlementsUtil.onNavigationTreeSelectionChange({ viewType: 'Help' })
  expect(redirectTo.mock.calls).toEqual([
    ['RateUs', true],
    ['Help', undefined],
  ])
})

test('the features of another role replace those of the role before, not the user’s own', async () => {
  EntitlementsUtil.store([entry('own', true)])
  for (const role of ['officer', 'customer']) {
    const data = [{ resourceList: [entry(role, true)] }]
    send.mockResolvedValue({ status: 200, text: JSON.stringify({ data }) })
    await EntitlementsUtil.setEntitlementsOnWidgetClick(role, 'Help')
    // The list from before the first role is kept as the base, and each role is added to that
    // base. Added to the current list instead, the second round would give own, officer, customer.
    expect(ids()).toEqual(['own', role])
  }
  expect(send.mock.lastCall?.[0].body).toEqual({ app: 'Varnel', userRole: 'customer' })
  expect(redirectTo).toHaveBeenLastCalledWith('Help')
})

test('a role’s features are fetched once, and who waits for them goes on only when they are there', async () => {
  const goOn = vi.fn()
  send.mockResolvedValueOnce({ status: 500, text: '' })
  await EntitlementsUtil.loadEntitlement('Agent', goOn, 'first')
  // A failed answer stores nothing and doesn't call back, so the next call asks again.
  expect([goOn.mock.calls, ids()]).toEqual([[], undefined])

  send.mockResolvedValue({ status: 200, text: JSON.stringify({ resourceList: [entry('claims', true)] }) })
  await EntitlementsUtil.loadEntitlement('Agent', goOn, 'second')
  await EntitlementsUtil.loadEntitlement('Agent', goOn, 'third')
  expect([goOn.mock.calls, ids()]).toEqual([[['second'], ['third']], ['claims']])
  // One request failed and one succeeded. The third call found the list in the session and sent
  // nothing, yet its callback ran.
  expect(send).toHaveBeenCalledTimes(2)
})

test('the administration’s menu keeps what is granted, and what belongs to no feature', () => {
  vi.stubGlobal('entitlement', { Admin: { Bulk_Operations: 'BulkOperations', MISReports: 'Reports' } })
  const menu = [
    { routeId: 'Home' },
    { children: [{ routeId: 'BulkOperations' }, { routeId: 'Reports' }] },
    { children: [{ routeId: 'Reports' }] },
  ]
  // Feature names are compared in lower case and by their beginning: "bulk_operations_all" grants
  // Bulk_Operations. Only "Y" grants.
  kept.setRecord('entitlementsData', [entry('bulk_operations_all', 'Y'), entry('MISReports', 'N')])
  expect(EntitlementsUtil.enableEntitlements(menu)).toEqual(menu)
  currentApp.name = 'Admin'
  // The last group disappears altogether, since its only child was refused. "Home" stays because
  // no feature lists it.
  expect(EntitlementsUtil.enableEntitlements(menu)).toEqual([
    { routeId: 'Home' },
    { children: [{ routeId: 'BulkOperations' }] },
  ])
  // `beforeEach` doesn't reset this shared object, so the name has to be put back for the tests
  // that follow.
  currentApp.name = 'Varnel'
})

test('a component with a feature shows when that is granted', () => {
  const [granted, refused, free] = ['a', 'b', undefined].map(featureId =>
    Object.assign(zv_label(), { featureId }),
  )
  const shown = () =>
    [granted, refused, free].map(component => {
      EntitlementsUtil.componentEntitlements(component)
      return !component.hidden
    })
  expect(shown()).toEqual([true, true, true])
  kept.setRecord('entitlementKeys', { data: [{ featureId: 'a', enabled: 'Y' }] })
  // "b" is hidden merely because the list doesn't name it, whereas a left menu keeps such an item.
  expect(shown()).toEqual([true, false, true])
})

test.each([
  ['Morrant', 'eapp/landing', false],
  ['Morrant', 'fna/landing', true],
  ['Varnel', 'eapp/landing', true],
])('in %s, the way to %s is open: %s', (application, route, isOpen) => {
  vi.stubGlobal('entitlement', { Morrant: { FNA: 'fna/landing', EAPP: 'eApp/landing,eapp/landing' } })
  // Here the entry is found by its `resourceName`, not by `featuredId`: "eapp/landing" leads to
  // EAPP, which is "N". For Varnel the same entries aren't even looked at.
  EntitlementsUtil.store([
    { ...entry('1', 'Y'), resourceName: 'FNA' },
    { ...entry('2', 'N'), resourceName: 'EAPP' },
  ])
  // Takes away the dialog of an earlier row, which would otherwise be counted again.
  document.body.replaceChildren()
  expect(EntitlementsUtil.handleEntitlements(application, route)).toBe(isOpen)
  expect(document.querySelectorAll('dialog').length).toBe(isOpen ? 0 : 1)
})
