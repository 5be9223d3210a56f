/*
 * Fills the plan catalogue's database in a real browser and checks that its rows outlive a reload.
 * `openCatalogue` loads the database module by itself and creates the database; it has to run
 * again after the reload, because `window.catalogue` goes with the page.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { ownPage } from './ownPage'
import { startPortal } from './portal'

const portal = startPortal()
const servePage = ownPage('planCatalogue.page.ts')

async function openCatalogue(page: Page) {
  await page.addScriptTag({ type: 'module', url: '/own/page.js' })
  await page.waitForFunction(() => window.catalogue)
  await page.evaluate(() => window.catalogue.SQliteMain.createDataBase())
}

/** How many types of plans, plans and pages the device keeps. */
const count = (page: Page) =>
  page.evaluate(() => {
    const queries = [
      'SELECT * FROM plan_types',
      'SELECT * FROM products',
      "SELECT * FROM product_html WHERE planHtml LIKE '%qev-productplancontent%'",
    ]
    return Promise.all(
      queries.map(async query => (await window.catalogue.SQliteMain.sqliteDb?.rows(query))?.length),
    )
  })

test('the plan catalogue is still there when the page is loaded again', async () => {
  const page = await portal.visit({ before: servePage })
  await openCatalogue(page)
  expect(await count(page)).toEqual([0, 0, 0])
  await page.evaluate(() => window.catalogue.SQliteSync.doSync())
  const filled = await count(page)
  expect(filled).toEqual([16, 64, 64])

  await page.reload()
  await openCatalogue(page)
  // There is no `doSync` this time, so the rows must come from what the browser stored, and
  // `createDataBase` must leave existing tables filled.
  expect(await count(page)).toEqual(filled)
  expect(await page.locator('.mask').count()).toBe(0)
})
