/*
 * Lays out one form on an emulated phone screen and measures it. The browser's debugging session
 * sets the safe area insets, and the boxes of the outermost buttons must stay inside them, upright
 * and sideways: with a height of 844 and 34 below, `Next` may reach down to 810. In between, an
 * open box must stop the page from scrolling.
 */
import { expect, test } from 'vitest'
import { letIn, startPortal } from './portal'

const portal = startPortal()

test('a page keeps clear of a phone’s camera and home bar, and stays where it is under a box', async () => {
  const page = await portal.visit({ phone: true })
  const screen = await page.context().newCDPSession(page)
  const insets = { top: 47, bottom: 34, left: 0, right: 0 }
  await screen.send('Emulation.setSafeAreaInsetsOverride', { insets })
  await screen.send('Emulation.setEmulatedMedia', { features: [{ name: 'hover', value: 'none' }] })
  await letIn(portal, page, 'AG1001')
  await page.goto(`${portal.services.address}Varnel/#zoz/basicinfo`)
  // `letIn` already opened this address, so adding a hash loads nothing anew. The reload makes the
  // app start with the session that was stored meanwhile.
  await page.reload()

  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const edges = async (name: string) => {
    const { x, y, width, height } = (await button(name).boundingBox()) as DOMRect
    return { left: x, top: y, right: x + width, bottom: y + height }
  }
  await button('Next').waitFor()
  expect((await edges('Back')).top).toBeGreaterThanOrEqual(insets.top)
  expect((await edges('Next')).bottom).toBeLessThanOrEqual(844 - insets.bottom)

  await page.getByLabel('First Name').fill('Meena')
  // An iPhone's tap leaves the focus as if the keyboard had been used last. Nothing in the box looks chosen all the same.
  await page.keyboard.press('Tab')
  // Dispatched events move no focus by themselves, so the browser still goes by the Tab key before
  // them.
  await button('Home').dispatchEvent('pointerdown')
  await button('Home').dispatchEvent('click')
  await page.getByRole('alertdialog').waitFor()
  const focused = page.locator(':focus-visible')
  expect(await focused.evaluate(button => getComputedStyle(button).outlineStyle)).toBe('none')
  const scrolled = () => page.evaluate(() => scrollY)
  const before = await scrolled()
  await page.mouse.move(20, 600)
  await page.mouse.wheel(0, 300)
  // There is no event to wait for when nothing should move, hence a fixed pause.
  await page.waitForTimeout(300)
  expect(await scrolled()).toBe(before)
  await button('Cancel').click()
  await page.mouse.wheel(0, 300)
  await expect.poll(scrolled).toBeGreaterThan(before)

  // Held sideways, the camera is beside the page.
  await page.setViewportSize({ width: 844, height: 390 })
  const sideways = { top: 0, bottom: 21, left: 47, right: 47 }
  await screen.send('Emulation.setSafeAreaInsetsOverride', { insets: sideways })
  expect((await edges('Back')).left).toBeGreaterThanOrEqual(sideways.left)
  expect((await edges('Next')).right).toBeLessThanOrEqual(844 - sideways.right)
})
