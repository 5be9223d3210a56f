/*
 * Walks through the catalogue of plans on a phone: from categories to a plan and its quote, and
 * back by the page's button, the browser's history or another route. The later tests take the
 * connection away or make the services fail, through the `broken` map and routes set on the page.
 * That map belongs to the one portal that the tests share, so a test that fills it clears it again
 * before its last visit or retry.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { Refused } from '../services/server'
import { goTo, signIn, startPortal, windowBehind } from './portal'
import { begin } from './quotes'

const portal = startPortal()

const back = (page: Page) => page.getByRole('button', { name: 'Back' }).first().click()
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true, level: 1 }).first()

/** Opens the plan Tobrenn II from the categories, and its quote from there. */
async function quoteTermPlan(page: Page) {
  // The list of categories must be on the screen already. It ends where the first name is asked
  // for, with nothing filled in.
  await page.getByText('Term Plans').click()
  await page.getByText('Tobrenn II (635)').click()
  await page.getByText('18 to 60 years').waitFor()
  await page.getByRole('button', { name: 'Premium Calculator' }).click()
  await page.getByLabel('First Name').waitFor()
}

test('a plan found in the catalogue is quoted, and the way back leads home', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  await page.getByRole('link', { name: 'Products' }).click()
  await page.getByText('an endowment plan with cover').waitFor()
  expect(await page.locator('.category b').first().innerText()).toBe('Health Plans')

  await page.getByText('Unit Linked Plans').click()
  await page.getByText('Kesprin (616)').click()
  const shop = await windowBehind(page.getByRole('button', { name: 'Buy Plan' }))
  // Whoever types the portal's address there isn't signed in.
  await shop.goto(`${portal.services.address}Varnel/`)
  await shop.getByLabel('User Code').waitFor()
  await shop.close()
  // `count()` doesn't wait, so this tells what is there at this moment. The plan's page is known
  // to be complete, since its other button was just pressed.
  expect(await page.getByRole('button', { name: 'Premium Calculator' }).count()).toBe(0)
  await back(page)
  await title(page, 'Know Our Products').waitFor()

  await quoteTermPlan(page)
  await begin(page, 30, 'Quick Quote')
  await page.getByText('(Plan-635)').waitFor()
  // The quote is for the chosen plan alone, so no second plan may stand beside it.
  expect(await page.getByText('(Plan-').count()).toBe(1)
  await page.getByRole('button', { name: 'Coverage', exact: true }).click()
  await page.locator('.quickquotecoverage form').waitFor()

  await back(page)
  await page.getByRole('button', { name: 'OK' }).click()
  await page.getByText('Term Plans').click()
  await title(page, 'Term Plans').waitFor()
  await page.reload()
  await title(page, 'Term Plans').waitFor()
  // The phone's own button
  await page.goBack()
  await title(page, 'Know your Products').waitFor()
  await back(page)
  await page.getByText('Welcome, ').waitFor()

  // Whatever way leads home from a plan, the next quote there is about any.
  await page.getByRole('link', { name: 'Products' }).click()
  await page.getByText('Term Plans').click()
  await page.getByText('Tobrenn II (635)').click()
  await page.getByText('18 to 60 years').waitFor()
  // This leaves the plan by its route, not by the Back button. If the choice outlived that, the
  // quote below would be for 635 again and not for 614.
  await goTo(page, 'AgentWidgets')
  await page.getByText('Welcome, ').waitFor()
  await begin(page, 30, 'Quick Quote')
  await page.getByText('(Plan-614)').waitFor()
})

test('an agent who loses the connection still has the plans that were fetched at home', async () => {
  const page = await portal.visit({ phone: true })
  // The wait begins before the sign-in, because an answer that came earlier would be missed.
  const lastPage = page.waitForResponse(/Ulvenor_Hi\.html/, { timeout: 20_000 })
  await signIn(portal, page)
  await lastPage
  // The mark is polled for, since it may be set some time after the last page has arrived. Going
  // on sooner could leave the device with a part of the plans.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('plansSynchronised'))).toBeTruthy()

  // Later that day there is only what the device kept.
  const engine = page.waitForResponse(/sql-wasm/)
  const asked = portal.services.log.length
  await page.reload()
  // The response counts as there once its headers are, but the body may still be on its way.
  // `finished()` waits for all of it, so that going offline doesn't cut it short.
  await (await engine).finished()
  await page.context().setOffline(true)
  await page.getByRole('link', { name: 'Products' }).click()
  await quoteTermPlan(page)
  // Just the requests since the reload count, as `asked` is the length that the log had before it.
  // Comparing lists, not lengths, makes a failure show which addresses were asked.
  const catalogue = portal.services.log
    .slice(asked)
    .filter(({ address }) => address.includes('sales/dashboard'))
  expect(catalogue).toEqual([])
})

test('what can not be had is said, and can be tried again', async () => {
  const page = await portal.visit({ phone: true })
  const again = page.getByRole('button', { name: 'Try Again' })
  portal.services.broken.set('dashboard/plantypes', new Refused(500, 'Bad gateway'))
  await goTo(page, 'Products')
  await page.getByText('Unable to Connect the service').waitFor()
  // Offline is another case than a service that refuses, and has a message of its own. The refusal
  // is still set here, and is lifted once the connection is back.
  await page.context().setOffline(true)
  await again.click()
  await page.getByText('The plans are not on this device yet').waitFor()
  await page.context().setOffline(false)
  portal.services.broken.clear()
  // The plans are there before their categories.
  await page.route('**/plantypes/**', async route => {
    // Holds the categories back by 300 ms, so that the plans win the race and the page has to cope
    // with that order.
    await new Promise(done => setTimeout(done, 300))
    await route.continue()
  })
  await again.click()

  await page.route('**/QEVProducts/**', route => route.fulfill({ status: 404, body: '<h1>Not found</h1>' }))
  await page.getByText('Health Plans').click()
  await page.getByText('Helvista (533)').click()
  await page.getByText('can not be shown now').waitFor()
  // The error page that came with status 404 must not be taken for the plan's text. The count is
  // reliable here because the message above is already shown.
  expect(await page.getByText('Not found').count()).toBe(0)
  await page.unroute('**/QEVProducts/**')
  await again.click()
  await page.getByText('for every day in hospital').waitFor()

  await back(page)
  await title(page, 'Know Our Products').waitFor()
  await back(page)
  await page.getByRole('button', { name: 'Sign In' }).waitFor()
})

test('a catalogue that keeps the user waiting can be left, and comes at the next visit', async () => {
  const page = await portal.visit({ phone: true })
  portal.services.broken.set('dashboard/products', 'hang')
  await goTo(page, 'Products')
  // The request gets no answer, so the page stays busy until the user leaves. The next visit must
  // ask anew and not wait for the old request.
  await page.locator('[aria-busy=true]').waitFor()
  await back(page)
  await page.getByRole('button', { name: 'Sign In' }).waitFor()
  portal.services.broken.clear()
  await goTo(page, 'Products')
  await page.getByText('Health Plans').waitFor()
})
