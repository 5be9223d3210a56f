/*
 * Opens the static help pages of the visitor portal, in both of their languages, straight from the
 * address of the services and without signing in. One test follows which questions are open in
 * each of two tabs, the other walks through the app screens in a dialog.
 */
import { expect, test } from 'vitest'
import { startPortal } from './portal'

const portal = startPortal()
const addressOf = (name: string) =>
  `${portal.services.address}CDNResources/data/visitorportal/html/${name}.html`

test.each(['faq', 'faq_hi'])('%s: questions open one by one, and all of a tab together', async name => {
  const page = await portal.visit({ phone: true })
  await page.goto(addressOf(name))
  expect(await page.locator('.acblank').count()).toBe(42)
  const customers = page.locator('#customerFAQ')
  const agents = page.locator('#agentFAQ')
  const open = 'button[aria-expanded=true]'
  const answers = customers.locator('.answer p')

  await customers.locator('button').nth(2).click()
  // One question was open from the start, so the third one, opened by the click, makes two. The
  // second stays shut.
  expect(await customers.locator(open).count()).toBe(2)
  await answers.nth(2).waitFor()
  expect(await answers.nth(1).isVisible()).toBe(false)

  await page.getByText('Agent FAQ').click()
  expect(await customers.isVisible()).toBe(false)
  expect(await page.getByRole('button', { pressed: true }).allTextContents()).toEqual(['Agent FAQ'])
  await page.getByText('Expand All').click()
  expect(await agents.locator(open).count()).toBe(await agents.locator('.acblank').count())
  await page.getByText('Customer FAQ').click()
  // Still two: Expand All reached the tab that was shown and left the hidden one as it was.
  expect(await customers.locator(open).count()).toBe(2)
  await page.getByText('Close All').click()
  await answers.first().waitFor({ state: 'hidden' })
  // Close All likewise spares the agents' tab, where no question has gone back to closed.
  expect(await page.locator('#agentFAQ [aria-expanded=false]').count()).toBe(0)
})

test.each(['goMobile', 'goMobile_hi'])('%s: the pictures of the apps follow one another', async name => {
  const page = await portal.visit()
  await page.goto(addressOf(name))
  expect(await page.locator('article').count()).toBe(5)
  await page.getByText('Click here to view app screens').click()
  const picture = page.locator('dialog img')
  // The pictures go round: Next leads from 1 to 16 and then to 15. The loop also clicks Next after
  // 15, which makes three steps, and the three steps back below end at 1 again.
  for (const number of [1, 16, 15]) {
    expect(await picture.getAttribute('src')).toMatch(new RegExp(`screen-${number}\\.svg$`))
    // A picture that failed to load is complete too, but its natural width is 0, so the width is
    // what is compared.
    await expect
      .poll(() => picture.evaluate((image: HTMLImageElement) => image.complete && image.naturalWidth))
      .toBe(360)
    await page.getByRole('button', { name: 'Next' }).click()
  }
  for (let step = 0; step < 3; step++) await page.getByRole('button', { name: 'Previous' }).click()
  expect(await picture.getAttribute('alt')).toBe('App screen 1')
  await page.getByRole('button', { name: 'Close' }).click()
  expect(await picture.isVisible()).toBe(false)
})
