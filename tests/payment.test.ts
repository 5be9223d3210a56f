import { expect, test } from 'vitest'
import { ownPage } from './ownPage'
import { startPortal } from './portal'

const portal = startPortal()
const servePage = ownPage('payment.page.ts')

test.each([true, false])('a customer pays at a gateway and comes back (on a phone: %s)', async phone => {
  const page = await portal.visit({ phone, before: servePage })
  await page.goto(`${portal.services.address}Varnel/own.html`)
  const payNow = page.getByRole('button', { name: 'Pay Now' })
  await expect.poll(() => payNow.count()).toBe(3)

  await page.context().setOffline(true)
  await payNow.first().click()
  await page.getByText('Unable to Connect the service').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()
  await page.context().setOffline(false)

  // Who changes their mind finds the choice as it was.
  await payNow.first().click()
  await page.getByText('Premium 7: 1250.00').waitFor()
  await page.goBack()
  await expect.poll(() => payNow.count()).toBe(3)
  expect(await page.locator('.mask').count()).toBe(0)

  await payNow.last().click()
  await page.getByRole('link', { name: 'Pay' }).click()
  await page.getByText('Premium 7 is paid: 1250.00').waitFor()
})

test('the phone app opens the gateway in a window above the page', async () => {
  const page = await portal.visit({
    phone: true,
    async before(context) {
      await servePage(context)
      await context.addInitScript(() => {
        const open = (address: string) => {
          window.asked = [address]
          return { onLoad: () => {}, close: () => {} }
        }
        window.phoneBridge = { browser: { open } }
      })
    },
  })
  await page.goto(`${portal.services.address}Varnel/own.html`)
  await page.getByRole('button', { name: 'Pay Now' }).first().click()
  const gateway = await page.context().newPage()
  await gateway.goto(await page.evaluate(() => window.asked[0]))
  await gateway.getByText('Premium 7: 1250.00').waitFor()
})
