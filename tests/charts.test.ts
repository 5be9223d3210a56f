import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { signIn, startPortal } from './portal'

const portal = startPortal()

async function openDashboard(page: Page, place: number) {
  await signIn(portal, page)
  await page.goto(`${portal.services.address}Varnel/#AgentDashboard`)
  await page.getByRole('button', { name: `${place} / 10` }).click()
}

test('a bar tells its figure to the pointer and can be dragged; a tap opens the details', async () => {
  const page = await portal.visit()
  await openDashboard(page, 2)
  const bar = page.locator('.agentportfolio .mark').first()
  const edge = bar.locator('.grip')
  const figure = async () => Number(await bar.getAttribute('aria-valuenow'))

  await edge.hover()
  const before = await figure()
  expect(await page.locator('.agentportfolio .tip').innerText()).toMatch(new RegExp(`: ${before}$`))

  const { x, y } = (await edge.boundingBox()) ?? { x: 0, y: 0 }
  await page.mouse.down()
  await page.mouse.move(x, y - 60, { steps: 3 })
  await page.mouse.up()
  expect(await figure()).toBeGreaterThan(before)
  expect(page.url()).toContain('#AgentDashboard')

  await edge.click()
  await page.waitForURL('**/#agent/portfolioinformation')
  await page.getByRole('button', { name: 'Back' }).click()
  await bar.waitFor()
  expect(await figure()).toBe(before)
})

test('two taps on a point open the list behind it, and no window in between', async () => {
  const page = await portal.visit({ phone: true })
  await openDashboard(page, 4)
  await page.locator('.agentcommisiongrowth .mark circle').nth(5).dblclick()
  await page.waitForURL('**/#agent/commissiongrowthdetails')
  expect(await page.locator('dialog[open]').count()).toBe(0)
})
