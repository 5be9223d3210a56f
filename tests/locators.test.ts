/*
 * Walks a browser through the office, agent and doctor locators of a running portal. One portal
 * serves the whole file, and each test opens its own page from it. The small helpers count list
 * entries, map pictures and beginnings of ways; the tests poll these counts, since lists and map
 * fill in after the answers have come. Answers are also held back, refused or replaced, which puts
 * their order in the test's hands. What is set in `portal.services.broken` stays with the shared
 * portal until it is cleared.
 */
import type { BrowserContext, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { Refused } from '../services/server'
import { delay, goTo, signIn, startPortal } from './portal'

const portal = startPortal()

/**
 * Both calls are needed: the position that is set reaches a page only if the permission is granted
 * too.
 */
const inNagpur = async (context: BrowserContext) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 21.1, longitude: 79.05 })
}

/**
 * Enter reaches the place field because `fill` leaves it focused. No suggestion is taken on this
 * way, unlike in the first test.
 */
async function findOffices(page: Page, place: string) {
  await page.getByLabel('Select the type of Office').selectOption('Branch Office')
  await page.getByLabel('Search by Pin code or City').fill(place)
  await page.keyboard.press('Enter')
}

const offices = (page: Page) => page.locator('.officelocatorlandingpage .places .item')
/**
 * Takes every picture within the map, so the ring that `starts` looks for is counted here as well.
 */
const pins = (page: Page) => page.locator('#mapviewid img')
/** A way begins in a ring, the one mark without a name. */
const starts = (page: Page) => page.locator('#mapviewid img[alt=""]')

test('an agent finds an office, sees it on the map and is shown the way there', async () => {
  const page = await portal.visit({ phone: true, before: inNagpur })
  await signIn(portal, page)
  await page.getByRole('link', { name: 'Offices' }).click()
  await page.getByText('Natural Earth').waitFor()
  await page.getByLabel('Select the type of Office').selectOption('Branch Office')
  // Goes key by key, so that the page sees the word grow, and then takes a suggestion instead of
  // pressing Enter.
  await page.getByLabel('Search by Pin code or City').pressSequentially('nagp')
  await page.getByRole('option', { name: 'Maharashtra' }).first().click()
  await expect.poll(() => offices(page).count()).toBe(7)
  // Taking a suggestion must leave the focus in the place field.
  await page.locator('.placefield input:focus').waitFor()

  await page.getByRole('tab', { name: 'Map' }).click()
  await expect.poll(() => pins(page).count()).toBe(7)
  await page.getByAltText('Sadar').click()
  await page.getByText('Branch Code - 195A').waitFor()
  // Names match by substring unless `exact` is set, and this one is also the beginning of names
  // such as 'Get Direction: Fort'.
  await page.getByRole('button', { name: 'Get Direction', exact: true }).click()
  const from = page.getByLabel('From')
  await expect.poll(() => from.inputValue()).toBe('Your position')
  await expect.poll(() => starts(page).count()).toBe(1)

  await from.fill('Nowhere at all')
  await page.getByRole('button', { name: 'Search' }).last().click()
  await page.getByText('This place was not found.').waitFor()
  await from.fill('Civil Lines, Nagpur')
  await page.getByRole('button', { name: 'Search' }).last().click()
  await expect.poll(() => page.getByText('This place was not found.').isVisible()).toBe(false)
  // One ring and not two: the new way has taken the place of the one from the own position.
  await expect.poll(() => starts(page).count()).toBe(1)

  await page.goBack()
  await expect.poll(() => pins(page).count()).toBe(7)
  // Keeps the element itself instead of a query for it, so that it can be compared by identity
  // later. Such a handle lives as long as its document, so no reload may come in between.
  const map = await page.locator('#mapviewid > div').elementHandle()
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByText('Welcome, ').waitFor()

  // Maps can't be taken apart: the next visit has the same one, emptied.
  await page.getByRole('link', { name: 'Offices' }).click()
  await page.getByText('Natural Earth').waitFor()
  expect(await page.locator('#mapviewid > div').evaluate((place, before) => place === before, map)).toBe(true)
  expect(await pins(page).count()).toBe(0)
})

test('who keeps their position to themselves starts from a place', async () => {
  // Without `inNagpur` no position is granted, so the way has no beginning until a place is chosen
  // for it.
  const page = await portal.visit()
  await goTo(page, 'LoginOfficeLocator/Login')
  await findOffices(page, '400001')
  await page.getByRole('button', { name: 'Get Direction: Fort' }).click()
  await page.getByText('Your position is not known.').waitFor()
  await page.getByLabel('From').pressSequentially('Pune')
  await page.getByRole('option', { name: 'Maharashtra' }).first().click()
  await expect.poll(() => starts(page).count()).toBe(1)
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByRole('button', { name: 'Get Direction: Fort' }).waitFor()
})

test('offices that are found late wait until the way to another one is left', async () => {
  const page = await portal.visit({ before: inNagpur })
  await goTo(page, 'LoginOfficeLocator/Login')
  await findOffices(page, 'Nagpur')
  await expect.poll(() => offices(page).count()).toBe(7)
  // Has to stand before the choice of the other type, because that choice alone starts the search
  // whose answer is to come late.
  const answer = await delay(page, '**/officeLocator/**')
  await page.getByLabel('Select the type of Office').selectOption('Zonal Office')
  await page.getByRole('button', { name: 'Get Direction: Sadar' }).click()
  await expect.poll(() => starts(page).count()).toBe(1)
  answer()
  // Nothing is awaited between the release and this line, so the listener is there before the
  // response can be reported.
  await page.waitForResponse('**/officeLocator/**')
  await expect.poll(() => offices(page).count()).toBe(1)
  // The late answer has changed the list from seven offices to one, but the way on the map stays.
  // The new pin shows after 'Back'.
  expect(await starts(page).count()).toBe(1)
  await page.getByRole('button', { name: 'Back' }).click()
  await expect.poll(() => starts(page).count()).toBe(0)
  expect(await pins(page).count()).toBe(1)
})

test('without the maps service the offices are still found, and the map can be asked for again', async () => {
  const page = await portal.visit({ phone: true, before: inNagpur })
  // Puts the page's timers on a clock that `runFor` can move, so that thirty seconds pass below
  // without a wait.
  await page.clock.install()
  await page.route('**/maps/api/js*', route => route.abort())
  await goTo(page, 'LoginOfficeLocator/Login')
  await page.getByText('Network is slow, please try again later').waitFor()
  await findOffices(page, 'Nagpur')
  await expect.poll(() => offices(page).count()).toBe(7)
  await page.getByRole('button', { name: 'Get Direction: Sadar' }).click()
  await expect.poll(() => page.getByLabel('To').inputValue()).toContain('Sadar')
  const again = page.getByRole('button', { name: 'Try Again' })
  // The failed attempt must have ended before the route is opened again, or the next request could
  // still belong to it.
  await expect.poll(() => page.locator('[aria-busy=true]').count()).toBe(0)
  await page.unroute('**/maps/api/js*')
  // One that never comes is not waited for again.
  const asked = page.waitForRequest('**/maps/api/js*')
  // Serves as memory and as flag: the first request is stored here and left hanging, and a later
  // one finds it set and goes through.
  let comeLate: (() => void) | undefined
  await page.route('**/maps/api/js*', route => {
    if (comeLate) return route.continue()
    comeLate = () => void route.continue()
  })
  await again.click()
  // The request must be out before the clock moves, or the thirty seconds would run while nothing
  // is waited for.
  await asked
  await page.clock.runFor(30_000)
  await again.click()
  // The way that was asked for is there as soon as it can be.
  await expect.poll(() => starts(page).count()).toBe(1)
  // The first script doesn't disturb the map when it comes after all.
  const service = await page.evaluateHandle('google')
  comeLate?.()
  // A changed `google` object proves that the late script has run. Without this wait the checks
  // below could pass before it had a chance to disturb the map.
  await expect.poll(() => page.evaluate(first => first !== window.google, service)).toBe(true)
  await page.goBack()
  await page.getByRole('tab', { name: 'Map' }).click()
  await expect.poll(() => pins(page).count()).toBe(7)
})

// In each row the first place is found and the second is not; the last text answers a blank
// search. The slash and question mark in 'A/B?' have a meaning in addresses, so they reach the
// service as part of the place only if they are escaped.
test.each([
  ['Agent', '440010', '000000', 'Please enter 6 digit Pin code!'],
  ['Doctor', 'Pune', 'A/B?', 'Please enter your search criteria'],
])('%ss are found by place', async (who, known, unknown, missing) => {
  const page = await portal.visit({ phone: true })
  await goTo(page, `Login${who}Locator/Login`)
  await page.getByRole('heading', { name: `${who} Locator` }).waitFor()
  const people = page.locator('.places .item')
  // With `answer` it waits for the dialog and closes it; without, it returns right after Enter,
  // and the caller waits for the list.
  const search = async (place: string, answer?: string) => {
    await page.getByRole('main').getByRole('textbox').fill(place)
    await page.keyboard.press('Enter')
    if (!answer) return
    await page.getByRole('alertdialog').getByText(answer).waitFor()
    await page.getByRole('button', { name: 'OK' }).click()
  }
  await search('', missing)
  // A blank search must not reach the service. The log is shared by both rows, but each looks for
  // its own address, `agentLocator` or `doctorLocator`.
  expect(portal.services.log.some(({ address }) => address.includes(`${who.toLowerCase()}Locator`))).toBe(
    false,
  )
  await search(known)
  await people.first().waitFor()
  const count = await people.count()
  expect(await people.getByRole('link', { name: 'Call: ' }).count()).toBe(count)
  // After a reload the next search begins at its top, wherever the last one was left.
  await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
  // The page notes its scroll position in the history state. The reload must wait for that, or
  // there would be no old position to come back to.
  await expect.poll(() => page.evaluate(() => history.state.top === scrollY)).toBe(true)
  await page.reload()
  await search(known)
  await people.first().waitFor()
  expect(await page.evaluate(() => scrollY)).toBe(0)

  portal.services.broken.set('Locator', new Refused(503))
  await search(known, 'Unable to Connect the service')
  // A refused search leaves the earlier results standing, whereas one that finds nothing empties
  // the list, as the end of this part shows.
  expect(await people.count()).toBe(count)
  portal.services.broken.set('Locator', {
    locatorInfoList: [null, { city: 'Pune', mobileNo: '020-2553 4000 / 9822012345' }],
  })
  await search(known)
  await expect.poll(() => people.count()).toBe(1)
  // The empty entry is passed over, and of two numbers in one text the first is called: '020-2553
  // 4000 / 9822012345' gives 02025534000, without hyphen and blank.
  expect(await people.getByRole('link').getAttribute('href')).toBe('tel:02025534000')
  portal.services.broken.clear()
  await search(unknown, 'Details are not available for the given search criteria')
  expect(await people.count()).toBe(0)

  // An answer that comes while the next place is typed takes no letter, and isn't pressed away by a blank.
  await page.route('**/*Locator/*', async route => {
    await new Promise(done => setTimeout(done, 300))
    await route.continue()
  })
  await search(unknown)
  const field = page.getByRole('main').getByRole('textbox')
  await field.fill('')
  const asked = page.waitForResponse('**/*Locator/*')
  // Eleven keys at 100 ms take about a second, so the answer, held for 300 ms, arrives in the
  // middle. If the dialog took the focus at once, the next blank would press its button and the
  // digits would be lost.
  await field.pressSequentially('4 4 0 0 1 0', { delay: 100 })
  await asked
  await page.getByRole('alertdialog').waitFor()
  expect((await field.inputValue()).replaceAll(' ', '')).toBe('440010')
})
