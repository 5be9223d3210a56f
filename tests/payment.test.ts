/*
 * Lets a second application stand beside the portal and checks that both share sign-in, payment,
 * sign-out and the watch over idle time. `serveShop` answers addresses under `Shop/` with a page
 * made by `shop`, and the last part of the path chooses the language. That page lies on the
 * portal's own origin, so in the same tab it finds the session that the portal has stored; this is
 * why the tests sign in to the portal first and go to the shop afterwards.
 */
import type { BrowserContext, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { goTo, signIn, startPortal } from './portal'

const portal = startPortal()

/** A page of another application, beside the portal: a premium to pay, and what the gateway returns to. */
const shop = (language: string) => `<!doctype html>
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <link rel="stylesheet" href="../otherApplications/style.css">
  <script src="../VLCore/config/configurls.js"></script>
  <script type="module">
    import * as portal from '../otherApplications/${language}.js'

    // The Hindi one has a sign-in of its own.
    if ('${language}' === 'IN_Hi') portal.router.add('Shop', [{ path: 'MLogin', action() {} }])
    // Whoever loses their way begins anew.
    portal.router.onUnmatchedRoute = route => {
      if (!/Payment|^$/.test(route)) location.hash = ''
    }
    portal.router.start()

    const result = portal.widget('paymentresult', class extends portal.PaymentResult {
      loadPayData({ transaction, amount }, txNo) {
        this.add(portal.zv_label({ text: transaction + ' is paid: ' + amount + ', number ' + txNo }))
      }
    })
    const [returned, , txNo] = location.hash.split('/')
    const msg = 'Premium 7|1250.00|' + location.href + '#PaymentSuccess'
    document.body.append(
      portal.qevmodernloginheader(),
      returned ? result({ txNo }) : portal.qevchoosepaymentgatewayview({ msg }),
      portal.applicationSelect(),
      portal.zv_button({ text: 'Log out', handler: portal.headerMenu.logout }),
    )
  </script>`

/** Its policy is as strict with forms as the portal's. */
const serveShop = (browser: BrowserContext) =>
  browser.route('**/Shop/IN_*', route =>
    route.fulfill({
      contentType: 'text/html',
      headers: {
        'Content-Security-Policy': "script-src 'self' 'unsafe-inline'; form-action 'none'",
        'Cross-Origin-Opener-Policy': 'same-origin',
      },
      body: shop(new URL(route.request().url()).pathname.split('/')[2]),
    }),
  )

// The English shop has no sign-in of its own, so the end of its session leads to the portal's. The
// Hindi one adds the route `MLogin` and therefore stays at its own address.
test.each([
  { phone: true, language: 'IN_En', pay: 'Pay Now', end: /Varnel.*#MLogin$/ },
  { phone: false, language: 'IN_Hi', pay: 'अभी भुगतान करें', end: /Shop.*#MLogin$/ },
])(
  'who has signed in to the portal pays in another application: $language',
  async ({ phone, language, pay, end }) => {
    const page = await portal.visit({ phone, before: serveShop })
    await signIn(portal, page)
    await page.goto(`${portal.services.address}Shop/${language}`)
    const payNow = page.getByRole('button', { name: pay })
    await expect.poll(() => payNow.count()).toBe(3)

    // The first attempt is made without a network: it must end in a message, and after that the
    // same button has to work.
    await page.context().setOffline(true)
    await payNow.first().click()
    await page.locator('.messagebox button').click()
    await page.context().setOffline(false)

    // Who changes their mind finds the choice as it was.
    await payNow.first().click()
    await page.getByText('Premium 7: 1250.00').waitFor()
    await page.goBack()
    await expect.poll(() => payNow.count()).toBe(3)
    // The page must not stay covered after the return from the gateway.
    expect(await page.locator('.mask').count()).toBe(0)

    await payNow.last().click()
    await page.getByRole('link', { name: 'Pay' }).click()
    await page.getByText('Premium 7 is paid: 1250.00').waitFor()

    // A picture that could not be loaded has a natural width of 0, so this shows that the logo is
    // found from the other application's address too.
    const width = () => page.getByAltText('QEV').evaluate(logo => (logo as HTMLImageElement).naturalWidth)
    await expect.poll(width).toBeGreaterThan(0)
    // A reply has said that the session is over.
    await goTo(page, 'offlineAccess')
    await page.waitForURL(end)
    expect(await page.evaluate(() => sessionStorage.getItem('securityInfo'))).toBeNull()
  },
)

test('another application leads back to the portal, which signs out for both', async () => {
  const page = await portal.visit({ before: serveShop })
  await signIn(portal, page)
  await page.goto(`${portal.services.address}Shop/IN_En`)
  await page.getByLabel('Switch Application').selectOption('Agent Portal')
  await page.getByRole('button', { name: 'Yes' }).click()
  await page.getByText('Welcome, Asha Verma').waitFor()

  await page.goBack()
  // Read before the sign-out, because afterwards the page has no token left to ask the services
  // about.
  const token = await page.evaluate(() => sessionStorage.securityInfo)
  await page.getByRole('button', { name: 'Log out' }).click()
  await page.getByRole('heading', { name: 'Alert' }).waitFor()
  await page.getByRole('button', { name: 'Yes' }).click()
  await page.getByText('You have successfully logged out!').waitFor()
  await expect.poll(() => portal.services.state.tokens.has(token)).toBe(false)
})

test('who works in another application stays signed in here, and who goes away from both is signed out', async () => {
  const page = await portal.visit({
    before: async context => {
      await serveShop(context)
      // Installed on the context, so one call of `runFor` moves the time in both tabs.
      await context.clock.install()
    },
  })
  await signIn(portal, page)
  const opened = page.waitForEvent('popup')
  await page.evaluate(() => void open('../Shop/IN_En'))
  const shop = await opened
  await shop.getByRole('button', { name: 'Log out' }).waitFor()
  const question = (tab: Page) => tab.getByText('Your session will expire in')
  // For six minutes a key is pressed in the shop alone, once a minute. The portal's tab is not
  // touched, and still neither may ask. Shift counts as activity but types nothing.
  for (let minute = 0; minute < 6; minute++) {
    await shop.keyboard.press('Shift')
    await page.context().clock.runFor(60_000)
  }
  expect([await question(page).count(), await question(shop).count()]).toEqual([0, 0])

  // With the last minute of the loop, 60 + 195 seconds have passed since the last key. That is
  // less than the six minutes before, in which the untouched portal would have asked if the shop's
  // keys didn't count for it.
  await page.context().clock.runFor(195_000)
  await question(shop).waitFor()
  await page.context().clock.runFor(60_000)
  await shop.waitForURL(/Varnel.*#MLogin$/)
  await shop.getByText('Your session has expired, please login again.').waitFor()
  // The question went unanswered in the shop, and the portal's tab is signed out along with it.
  await page.waitForURL(/#MLogin$/)
})

test('the phone app opens the gateway in a window above the page', async () => {
  const page = await portal.visit({
    phone: true,
    async before(context) {
      await serveShop(context)
      // Stands in for the phone's own browser window: `open` notes the address instead of showing
      // it, and gives back an object whose two functions do nothing.
      await context.addInitScript(() => {
        const open = (address: string) => {
          window.asked = [address]
          return { onLoad: () => {}, close: () => {} }
        }
        window.phoneBridge = { browser: { open } }
      })
    },
  })
  await page.goto(`${portal.services.address}Shop/IN_En`)
  await page.getByRole('button', { name: 'Pay Now' }).first().click()
  // A fresh page opens the noted address, so that address alone must carry the whole payment.
  const gateway = await page.context().newPage()
  await gateway.goto(await page.evaluate(() => window.asked[0]))
  await gateway.getByText('Premium 7: 1250.00').waitFor()
})
