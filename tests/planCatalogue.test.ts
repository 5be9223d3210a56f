import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { basename, join } from 'node:path'
import type { Page } from 'playwright-core'
import { build } from 'vite'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { portal } from './portal'

const it = portal()
const files = mkdtempSync(join(tmpdir(), 'catalogue-'))

beforeAll(() =>
  build({
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    base: './',
    build: {
      outDir: files,
      emptyOutDir: true,
      assetsDir: '',
      assetsInlineLimit: 0,
      rollupOptions: {
        input: join(import.meta.dirname, 'planCatalogue.page.ts'),
        output: { entryFileNames: 'page.js' },
      },
    },
  }),
)
afterAll(() => rmSync(files, { recursive: true }))

async function openCatalogue(page: Page) {
  await page.addScriptTag({ type: 'module', url: '/catalogue/page.js' })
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
  const page = await it.visit()
  await page.route('**/catalogue/*', route =>
    route.fulfill({ path: join(files, basename(new URL(route.request().url()).pathname)) }),
  )
  await openCatalogue(page)
  expect(await count(page)).toEqual([0, 0, 0])
  await page.evaluate(() => window.catalogue.SQliteSync.doSync())
  const filled = await count(page)
  expect(filled).toEqual([16, 64, 64])

  await page.reload()
  await openCatalogue(page)
  expect(await count(page)).toEqual(filled)
  expect(await page.locator('.mask').count()).toBe(0)
})
