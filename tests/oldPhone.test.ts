/*
 * Takes the portal through conditions that old or restricted phones bring: missing browser
 * functions, a full storage and no storage at all. Small functions such as `growOld` run inside
 * the page and spoil its surroundings; then the ordinary steps of signing in and quoting must work
 * as ever. Two of them are init scripts, which run before the page's own scripts, while
 * `fillStorage` works on a page that is already open. As all three are sent to the browser as
 * text, they can use nothing from the rest of the file.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { goTo, signIn, startPortal } from './portal'
import { comparePlans, quotePlan } from './quotes'

const portal = startPortal()

/** Runs in the page, before its own scripts: takes away what the oldest browsers that we serve lack. */
function growOld() {
  // The iterator helpers are reached by going two prototypes up from an array's iterator, since
  // the object that holds them need not have a global name.
  const lacking: [owner: object, names: string][] = [
    [Array.prototype, 'toReversed toSorted toSpliced with'],
    [Array, 'fromAsync'],
    [Set.prototype, 'difference intersection isSubsetOf isSupersetOf symmetricDifference union'],
    [Object, 'groupBy'],
    [Map, 'groupBy'],
    [Promise, 'try withResolvers'],
    [Object.getPrototypeOf(Object.getPrototypeOf([].values())), 'filter find map some toArray'],
    [String.prototype, 'isWellFormed toWellFormed'],
    [URL, 'canParse parse'],
    [AbortSignal, 'any'],
    [HTMLElement.prototype, 'hidePopover popover showPopover togglePopover'],
    [HTMLDialogElement.prototype, 'closedBy requestClose'],
    [Document.prototype, 'adoptedStyleSheets startViewTransition'],
    [window, 'cancelIdleCallback requestIdleCallback'],
  ]
  // `Reflect.deleteProperty` reports a failure as false, where `delete` would throw in strict
  // code, so one stubborn name doesn't stop the rest.
  for (const [owner, names] of lacking)
    for (const name of names.split(' ')) Reflect.deleteProperty(owner, name)
  // The name stays, so a look for the class still finds it, but building a sheet throws. Sheets
  // that the document loads itself are not affected and can be read at the end.
  window.CSSStyleSheet = class {
    constructor() {
      throw new TypeError('Illegal constructor')
    }
  } as unknown as typeof CSSStyleSheet
}

/**
 * Each route comes with something that appears once its content is there. It is a function because
 * the page exists only within the test.
 */
const roads: [route: string, there: (page: Page) => Locator][] = [
  ['MarketingPosters/marketingposters', page => page.getByText('Child plans')],
  ['MarketingPosters/qevcirculars', page => page.getByText('Dated:')],
  ['MarketingPosters/greetings', page => page.locator('.greetingslist img')],
  ['MarketingPosters/formbrochures', page => page.getByText('Helvista')],
  ['AgentDashboard', page => page.getByText('First Premium')],
  ['Products', page => page.getByText('Health Plans')],
  ['Home/zoz/landing', page => page.locator('.qnilandingdataitem')],
]

test('the main roads are open to phones that get no newer browser', async () => {
  const page = await portal.visit({ phone: true, before: context => context.addInitScript(growOld) })
  await signIn(portal, page)
  await page.getByRole('button', { name: /^Notifications/ }).click()
  await page.getByRole('button', { name: 'Mark as read' }).first().waitFor()
  // A click beside the open notifications must close them, though the popover functions have been
  // taken away.
  await page.mouse.click(10, 800)
  await page.getByRole('button', { name: 'Mark as read' }).first().waitFor({ state: 'hidden' })

  await quotePlan(page, '548')
  await comparePlans(page)
  await page.locator('.totalPremium td').first().waitFor()
  for (const [route, there] of roads) {
    await goTo(page, route)
    await there(page).first().waitFor()
  }

  // Collects the conditions of media and container rules that stand at the top of a sheet; other
  // rules give an empty array, which `flatMap` drops.
  const queries = await page.evaluate(() =>
    [...document.styleSheets]
      .flatMap(sheet => [...sheet.cssRules])
      .flatMap(rule =>
        rule instanceof CSSMediaRule || rule instanceof CSSContainerRule ? rule.conditionText : [],
      ),
  )
  expect(queries).toContain('(max-width: 767.98px)')
  // A window that is just so wide is wide.
  await page.setViewportSize({ width: 768, height: 844 })
  // 768 lies just above 767.98, so the narrow rules must no longer apply.
  expect(await page.evaluate(() => matchMedia('(max-width: 767.98px)').matches)).toBe(false)
  // They skip what stands under a query of the newer forms.
  expect(queries.filter(query => /[<>]|\bnot\b|\bor\b/.test(query))).toEqual([])
})

/** Leaves no room for a single letter. */
function fillStorage() {
  // Starts with pieces of 4,194,304 letters and halves the size whenever one doesn't fit. The end
  // comes when a single letter is refused and the size falls to one half. `at` gives each piece
  // its own key, so none replaces another.
  for (const storage of [sessionStorage, localStorage])
    for (let size = 2 ** 22, at = 0; size >= 1; at++)
      try {
        // Not by the function through which the portal stores: walks look at what it is given.
        storage[`photo ${at}`] = 'x'.repeat(size)
      } catch {
        size /= 2
      }
}

test('a phone whose storage is full signs in and quotes all the same', async () => {
  const page = await portal.visit({ phone: true })
  await page.evaluate(fillStorage)
  await page.reload()
  // The reload lets the portal start on a full storage; this second round fills whatever room has
  // come free meanwhile.
  await page.evaluate(fillStorage)
  await signIn(portal, page)
  await quotePlan(page, '548')
  await page.getByText('GST').first().waitFor()
  // The token found no room, so the quote above was made without a stored session.
  expect(await page.evaluate(() => sessionStorage.securityInfo)).toBeUndefined()
})

/** Has the browser give no storage, as a web view without DOM storage, or fail, as one that may keep nothing. */
function forgetAll(isForbidden: boolean) {
  for (const storage of ['sessionStorage', 'localStorage'])
    Object.defineProperty(window, storage, {
      // A getter makes the mere mention of the storage throw, before anything is read from it.
      get() {
        if (isForbidden) throw new DOMException('', 'SecurityError')
        return null
      },
    })
}

test.each([false, true])(
  'a browser without storages speaks the chosen language, signs in and quotes (forbidden: %s)',
  async isForbidden => {
    const page = await portal.visit({
      phone: true,
      // The second argument is handed to `forgetAll` in the page, where the variable itself can't
      // be reached.
      before: context => context.addInitScript(forgetAll, isForbidden),
    })
    // Nothing can be kept here, so the change to Hindi and back has to work from memory alone.
    await page.getByLabel('Language').selectOption('हिंदी')
    await page.getByLabel('यूज़र कोड').waitFor()
    await page.getByLabel('Language').selectOption('English')
    await signIn(portal, page)
    await quotePlan(page, '548')
    await page.getByText('GST').first().waitFor()
  },
)
