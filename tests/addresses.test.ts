import { expect, test } from 'vitest'
import { goTo, signIn, startPortal } from './portal'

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
