import { expect, test } from 'vitest'
import { Refused } from '../services/server'
import { goTo, letIn, signIn, startPortal } from './portal'

const portal = startPortal()

test('at home an agent reads notifications, and changes to Hindi without signing in again', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  const bell = page.getByRole('button', { name: /^Notifications: \d/ })
  await bell.waitFor()
  const count = Number((await bell.getAttribute('title'))?.split(' ')[1])

  await bell.click()
  const messages = page.locator('.notificationwindow p')
  await messages.first().waitFor()
  const first = await messages.first().innerText()
  expect(first).toMatch(/^The .*Policy \d+/)
  await page.getByRole('button', { name: `Mark as read: ${first}` }).click()
  await page.getByRole('status').getByText('Marked as read').waitFor()
  await page.getByRole('button', { name: `Notifications: ${count - 1}` }).waitFor()
  await expect.poll(() => messages.first().innerText()).not.toBe(first)
  const marks = page.getByRole('button', { name: 'Mark as read' })
  for (let left = await marks.count(); left > 0; left--) {
    await marks.last().press('Enter')
    await expect.poll(() => marks.count()).toBeLessThan(left)
    await page.locator('.notificationwindow :focus').waitFor()
  }
  // The page before was the sign-in, to which there is no way back.
  await page.goBack()
  await expect.poll(() => page.locator('.notificationwindow').isVisible()).toBe(false)
  await page.getByText('Welcome, ').waitFor()

  await page.getByLabel('Language').selectOption('हिंदी')
  await page.getByText('स्वागत है, Asha Verma').waitFor()
  expect(await page.getByLabel('भाषा').inputValue()).toBe('IN_Hi')

  await page.getByRole('button', { name: 'साइन आउट' }).click()
  await page.getByText('क्या आप लॉग आउट करना चाहते हैं?').waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('alertdialog').waitFor({ state: 'detached' })
  await page.getByRole('button', { name: 'साइन आउट' }).click()
  await page.getByText('क्या आप लॉग आउट करना चाहते हैं?').waitFor()
  await page.getByRole('button', { name: 'हां' }).click()
  await page.waitForURL('**/Varnel/#Feedback')
})

test('the next notifications come as the end of the list comes near, also by the keyboard', async () => {
  const page = await portal.visit({ phone: true })
  await letIn(portal, page, 'AG1003')
  await page.evaluate(() => void Object.assign(sessionStorage, { agentCode: 'AG1003' }))
  await goTo(page, 'AgentWidgets')
  await page.getByRole('button', { name: /^Notifications: \d/ }).click()
  const marks = page.locator('.markRead')
  await marks.first().focus()
  const reached = () =>
    page.evaluate(() =>
      [...document.querySelectorAll('.markRead')].indexOf(document.activeElement as Element),
    )
  await expect
    .poll(async () => {
      await page.keyboard.press('Tab')
      return reached()
    })
    .toBe(20)

  // A page that doesn't come is asked for again, and whoever did that goes on there.
  portal.services.broken.set('getNotifications', new Refused(503))
  const again = page.getByRole('button', { name: 'Try Again' })
  await expect
    .poll(async () => {
      await marks.last().scrollIntoViewIfNeeded()
      return again.isVisible()
    })
    .toBe(true)
  portal.services.broken.clear()
  const count = await marks.count()
  await again.press('Enter')
  await expect.poll(() => marks.count()).toBeGreaterThan(count)
  await page.keyboard.press('Tab')
  expect([count - 1, count]).toContain(await reached())
  const messages = await page.locator('.notificationwindow p').allInnerTexts()
  expect(new Set(messages).size).toBe(messages.length)

  // At a desk they scroll beside the entries, which stay in sight.
  await page.setViewportSize({ width: 1280, height: 800 })
  await page.reload()
  await expect
    .poll(async () => {
      await marks.last().scrollIntoViewIfNeeded()
      return marks.count()
    })
    .toBeGreaterThan(20)
  expect(await page.evaluate(() => scrollY)).toBe(0)
  // However many a row has, all stand in the same columns.
  const edges = await page
    .locator('.entry')
    .evaluateAll(entries => entries.map(entry => Math.round(entry.getBoundingClientRect().left)))
  expect(new Set(edges).size).toBe(5)
})

test('home and every area begin with the focus on their heading or first field', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  const begins = () => expect.poll(() => page.locator('h1:focus, input:focus').count()).toBe(1)
  const entries = page.locator('.entry')
  for (let at = 0; at < (await entries.count()); at++) {
    await begins()
    await entries.nth(at).click()
    await entries.first().waitFor({ state: 'detached' })
    await begins()
    await page.goBack()
    await entries.first().waitFor()
  }
  // The way back from home leads home again. Nothing moves there, nor after a reload.
  await page.setViewportSize({ width: 390, height: 400 })
  await page.evaluate(() => scrollTo(0, 200))
  await expect.poll(() => page.evaluate(() => history.state.top)).toBe(200)
  await page.goBack()
  await page.waitForURL('**/#AgentWidgets')
  await page.reload()
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(200)
})

test('with large letters every name fits its entry, and can be scrolled clear of the docked ones', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  await page.addStyleTag({ content: ':root { font-size: 200% }' })
  const spilling = () =>
    page
      .locator('.entry')
      .evaluateAll(entries =>
        entries.filter(entry => entry.scrollWidth > entry.clientWidth).map(({ textContent }) => textContent),
      )
  expect(await spilling()).toEqual([])
  await page.addStyleTag({ content: ':root { font-size: 130% }' })
  await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
  const edge = (entry: string, side: 'top' | 'bottom') =>
    page.locator(entry).evaluate((element, side) => element.getBoundingClientRect()[side], side)
  await expect
    .poll(
      async () =>
        (await edge('.group:last-of-type .entry:last-child', 'bottom')) < (await edge('.daily', 'top')),
    )
    .toBe(true)
  // With larger ones these would take half of the phone: they scroll along, before the others.
  await page.addStyleTag({ content: ':root { font-size: 150% }' })
  await expect.poll(async () => (await edge('.daily', 'bottom')) < (await edge('.groups', 'top'))).toBe(true)
})

test('an agent goes on to the customers’ portal only after agreeing, and comes back', async () => {
  const page = await portal.visit()
  await signIn(portal, page)
  const applications = page.getByLabel('Switch Application')
  const no = page.getByRole('button', { name: 'No', exact: true })
  for (const decline of [() => no.click(), () => page.keyboard.press('Escape')]) {
    await applications.selectOption('Customer Portal')
    await page.getByText('Are you sure you want to switch to CUSTOMER PORTAL').waitFor()
    await decline()
    await expect.poll(() => applications.inputValue()).toBe('Varnel')
  }

  await applications.selectOption('Customer Portal')
  await page.getByRole('button', { name: 'Yes' }).click()
  await page.waitForURL('**/Pelvo/#widgets')
  await applications.selectOption('Agent Portal')
  await page.getByRole('button', { name: 'Yes' }).click()
  await page.getByRole('link', { name: 'My Business' }).waitFor()

  for (const _ of ['the customers’ portal', 'home']) await page.goBack()
  await page.getByRole('link', { name: 'My Business' }).click()
  await page.getByText('First Premium').first().waitFor()
})
