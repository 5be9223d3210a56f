import { expect, test } from 'vitest'
import { hostileDrawing, hostilePage, thefts } from './hostileUpload'
import { goTo, signIn, startPortal } from './portal'

const portal = startPortal()

/** The name of the button or link that leads to an upload, by the routes where it stands. */
const roads = [
  ['MarketingPosters/qevcirculars', 'Download'],
  ['MarketingPosters/qevcirculars', 'Details'],
  ['MarketingPosters/whatsnew', 'Read More'],
  ['MarketingPosters/grievanceredressal', 'Click here for the list'],
] as const

test('a page that somebody has uploaded beside the portal is shown, but never runs as the portal', async () => {
  const { services } = portal
  let headers: Record<string, string> = { 'Content-Type': 'text/html' }
  let body = hostilePage
  const page = await portal.visit({
    before: context =>
      context.route(/files\/offer/, route =>
        // A web server that keeps its files elsewhere.
        route.request().url().endsWith('moved')
          ? route.fulfill({ status: 302, headers: { Location: 'offer' } })
          : route.fulfill({ headers, body }),
      ),
  })
  await signIn(portal, page)
  const address = `${services.address}BFFService/sales/dashboard/files/offer`
  const list = (contentFile: string) => {
    const contentDescription = `<a href="${contentFile}">Details</a>`
    const offer = {
      langCode: 'English',
      title: 'Branch Level',
      contentFile,
      link: contentFile,
      contentDescription,
    }
    services.broken.set('sales/dashboard', {
      totalrecords: 1,
      items: { data: [{ ...offer, headline: 'Files' }] },
    })
  }
  const open = async (name: string) => {
    const [opened] = await Promise.all([
      page.waitForEvent('popup'),
      page.locator('button, a').filter({ hasText: name, visible: true }).first().click(),
    ])
    return opened
  }

  list(address)
  for (const [route, name] of roads) {
    await goTo(page, route)
    const opened = await open(name)
    const offer = opened.frameLocator('iframe')
    await offer.getByText('New offer').waitFor()
    // Nor does what it leads to.
    const [next] = await Promise.all([opened.waitForEvent('popup'), offer.getByText('Go on').click()])
    await next.getByText('New offer').waitFor()
    await next.close()
    await opened.close()
  }

  await goTo(page, 'MarketingPosters/qevcirculars')
  for (const [type, text] of [
    ['image/svg+xml', hostileDrawing],
    ['application/xhtml+xml; name=offer.pdf', hostileDrawing],
    ['', hostilePage],
  ]) {
    headers = type ? { 'Content-Type': type } : {}
    body = text
    const opened = await open('Download')
    await opened.frameLocator('iframe').getByText('New offer').waitFor()
    await opened.close()
  }
  expect(thefts(services)).toBe(0)

  // By itself it does run.
  await page.goto(address)
  await expect.poll(() => thefts(services)).toBe(1)
})

test('whoever signs out leaves no document open', async () => {
  portal.services.broken.clear()
  const page = await portal.visit()
  await signIn(portal, page)
  await goTo(page, 'MarketingPosters/qevcirculars')
  const button = page.getByRole('button', { name: 'Download' }).first()
  const [opened] = await Promise.all([page.waitForEvent('popup'), button.click()])
  await expect.poll(() => opened.url()).toMatch(/^blob:/)
  await goTo(page, 'signout')
  await page.getByText('You have successfully logged out!').waitFor()
  await expect.poll(() => opened.isClosed()).toBe(true)
})
