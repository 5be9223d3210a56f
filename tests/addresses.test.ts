import { expect, test } from 'vitest'
import { delay, goTo, signIn, startPortal } from './portal'

const portal = startPortal()

test.each([
  'AgentWidgets',
  'AgentLanding',
  'AgentDashboard',
  'Home/zoz/landing',
  'Help',
  'RateUs',
  'nowhere',
])('a new tab at #%s, which has nothing to show there, begins with the sign-in', async route => {
  const page = await portal.visit()
  await page.goto(`${portal.services.address}Varnel/?new#${route}`)
  await page.getByLabel('User Code').waitFor()
})

test('who comes back from a payment reads so, and goes on home', async () => {
  const page = await portal.visit()
  await page.goto(`${portal.services.address}Varnel/?back#paymentResultView/0300/TX77/2027-01-01/10/Premium`)
  await page.getByText('Your transaction number: TX77').waitFor()
  await page.getByRole('button', { name: 'Home' }).click()
  await page.getByLabel('User Code').waitFor()
})

test('a link whose page could not be fetched works again once it can', async () => {
  const page = await portal.visit()
  await signIn(portal, page)
  for (const files of ['**/*.js', '**/*.css']) await page.route(files, route => route.abort())
  await goTo(page, 'Collections')
  await page.getByText('Unable to Connect the service, Please try again later').waitFor()
  await page.getByRole('button', { name: 'Cancel' }).click()
  await page.waitForURL('**/#AgentWidgets')
  expect(await page.evaluate(() => sessionStorage.activePkg)).toBe('AgentLanding')
  expect(portal.errors.splice(0)).toEqual([expect.stringContaining('Failed to fetch')])

  // A page can do without its style sheet, and gets it later.
  await page.unroute('**/*.js')
  await goTo(page, 'Collections')
  await page.getByText('This area is not part of this portal yet.').waitFor()
  const alignment = () => page.locator('.standin').evaluate(element => getComputedStyle(element).textAlign)
  expect(await alignment()).toBe('start')
  await page.unroute('**/*.css')
  await expect.poll(alignment).toBe('center')
})

test('what fails on the way leaves the page that is there under its own address, and what was wanted before it', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  const home = page.getByText('Welcome, ')
  const collections = page.getByText('This area is not part of this portal yet.')
  const giveUp = async () => {
    await page.getByRole('button', { name: 'Cancel' }).click()
    await page.waitForURL('**/#AgentWidgets')
    await page.unroute('**/*.js')
  }
  await goTo(page, 'Collections')
  await collections.waitFor()
  await goTo(page, 'AgentWidgets')
  await home.waitFor()
  await page.reload()
  await home.waitFor()

  await page.route('**/*.js', route => route.abort())
  await page.goBack()
  await giveUp()
  await page.goBack()
  await collections.waitFor()
  await page.goForward()
  await home.waitFor()

  await page.route('**/*.js', route => route.abort())
  await goTo(page, 'Locator')
  // Before the first one has failed.
  await goTo(page, 'GenerateOTP')
  await giveUp()
  await goTo(page, 'Locator')
  await page.getByRole('heading', { name: 'Doctor Locator' }).waitFor()
  portal.errors.length = 0
})

test('the way back leads past a page that shows only at home', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  await goTo(page, 'Help')
  await page.getByRole('heading', { name: 'Help', exact: true }).waitFor()
  await goTo(page, 'Locator')
  await page.getByRole('heading', { name: 'Doctor Locator' }).waitFor()
  await page.goBack()
  await page.waitForURL('**/#Locator')
  await page.goBack()
  await page.getByText('Welcome, ').waitFor()
})

test('a page stays where it is until the next one is there, however often its link is tapped', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  await page.setViewportSize({ width: 390, height: 400 })
  const arrive = await delay(page, '**/*.js')
  const link = page.locator('[href^="#LoginAgentLocator"]')
  await link.scrollIntoViewIfNeeded()
  const { x, y, width, height } = (await link.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }
  const top = await page.evaluate(() => scrollY)
  expect(top).toBeGreaterThan(100)
  for (const _ of [1, 2, 3]) {
    await page.touchscreen.tap(x + width / 2, y + height / 2)
    await page.waitForTimeout(200)
    expect(await page.evaluate(() => scrollY)).toBe(top)
  }
  arrive()
  await page.getByRole('heading', { name: 'Agent Locator' }).waitFor()
})

test('who goes back while a page is on its way can use the one before at once', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  await page.route('**/*.js', () => {})
  await goTo(page, 'AgentGrievance')
  await page.locator('.mask').waitFor()
  await page.goBack()
  await page.locator('.mask').waitFor({ state: 'detached' })
  await page.getByRole('button', { name: /^Notifications/ }).click()
  await page.locator('.notificationwindow').waitFor()
})

test('a script that gets into the page does not run, and no other site can frame the page or steer its window', async () => {
  const page = await portal.visit()
  const reply = await page.reload()
  expect(reply?.headers()).toMatchObject({
    'content-security-policy': "frame-ancestors 'self'",
    'cross-origin-opener-policy': 'same-origin',
  })
  const ran = await page.evaluate(() => {
    const script = document.createElement('script')
    script.text = 'document.title = "ran"'
    document.head.append(script)
    return document.title
  })
  expect(ran).not.toBe('ran')
  expect(portal.errors.splice(0)).toEqual([expect.stringContaining('Content Security Policy')])
})

test('an address that makes no sense is none, and ends the services for nobody', async () => {
  const { address } = portal.services
  for (const nonsense of ['%zz', '/', '/elsewhere'])
    expect((await fetch(address + nonsense)).status).toBe(404)
})
