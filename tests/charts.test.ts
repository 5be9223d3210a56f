import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { signIn, startPortal } from './portal'

const portal = startPortal()

async function openDashboard(page: Page) {
  await signIn(portal, page)
  await page.goto(`${portal.services.address}Varnel/#AgentDashboard`)
}

test('a bar tells its figure to the pointer and can be dragged; a tap opens the details', async () => {
  const page = await portal.visit()
  await openDashboard(page)
  const bar = page.locator('.agentportfolio .mark').first()
  const edge = bar.locator('.grip')
  const figure = async () => Number(await bar.getAttribute('aria-valuenow'))

  await edge.hover()
  const before = await figure()
  expect(await page.locator('.agentportfolio .tip').innerText()).toMatch(new RegExp(`: ${before}$`))

  const { x, y } = (await edge.boundingBox()) ?? { x: 0, y: 0 }
  await page.mouse.down()
  await page.mouse.move(x + 60, y + 5, { steps: 3 })
  await page.mouse.up()
  expect(await figure()).toBeGreaterThan(before)
  expect(page.url()).toContain('#AgentDashboard')

  await edge.click()
  await page.waitForURL('**/#agent/portfolioinformation')
  await page.getByRole('button', { name: 'Back' }).click()
  await bar.waitFor()
  expect(await figure()).toBe(before)
})

test('a tap on a point opens its month, until Escape or a tap beside it; two open the list behind it', async () => {
  const page = await portal.visit({ phone: true })
  await openDashboard(page)
  await page.getByRole('button', { name: 'Commission Earned', exact: true }).click()
  const point = page.locator('.agentcommisiongrowth .mark circle').nth(5)
  const details = page.getByRole('alertdialog', { name: 'Commission Details' })
  await point.click()
  await details.waitFor()
  await page.keyboard.press('Escape')
  await details.waitFor({ state: 'detached' })
  await point.click()
  await details.waitFor()
  await page.mouse.click(10, 10)
  await details.waitFor({ state: 'detached' })
  await point.dblclick()
  await page.waitForURL('**/#agent/commissiongrowthdetails')
  expect(await page.locator('dialog[open]').count()).toBe(0)
})

test('a finger that swipes over a bar scrolls; one that rests on it first drags it', async () => {
  const page = await portal.visit({ phone: true })
  await openDashboard(page)
  await page.getByRole('button', { name: 'Portfolio', exact: true }).click()
  const bar = page.locator('.agentportfolio .mark').first()
  const grip = bar.locator('.grip')
  await grip.click({ trial: true })
  // To try a click takes a mouse there, which a phone has not.
  await page.mouse.move(0, 0)
  const { x, y, width, height } = (await grip.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', right = 0, up = 0) =>
    finger.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: x + width / 2 + right, y: y + height / 2 - up }],
    })
  const figure = async () => Number(await bar.getAttribute('aria-valuenow'))
  const before = await figure()
  // Without a pause, however busy the machine is.
  await Promise.all([
    touch('touchStart'),
    ...[15, 30, 45].map(by => touch('touchMove', by, by * 3)),
    touch('touchEnd'),
  ])
  expect(await figure()).toBe(before)

  await touch('touchStart')
  // It tells its figure once it can be dragged.
  await page.locator('.agentportfolio .tip').waitFor()
  for (const by of [15, 30, 45]) await touch('touchMove', by)
  await touch('touchEnd')
  expect(await figure()).toBeGreaterThan(before)
})
