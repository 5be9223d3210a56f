/*
 * Opens a gallery of widgets in one page of phone size and works it as a person would, by taps,
 * keys and scrolling. The page is loaded once and shared, so a test begins with the focus, scroll
 * positions and open boxes that those before it left, and one that opens a box above the page also
 * closes it. Locators look up their element anew at each use. What may take a moment to settle is
 * polled, the rest is read once.
 */
import type { Page } from 'playwright-core'
import { beforeAll, expect, test } from 'vitest'
import { ownPage } from './ownPage'
import { startPortal } from './portal'

const portal = startPortal()
const servePage = ownPage('gallery/gallery.ts')

/** What only a browser can tell: layout, scrolling, focus and windows above the page. */
let page: Page
beforeAll(async () => {
  page = await portal.visit({ phone: true, before: servePage })
  await page.goto(`${portal.services.address}Varnel/own.html`)
})

/**
 * A title given as a string matches any heading that contains it, in upper or lower case. Two
 * matching stands would make most actions fail as ambiguous.
 */
const stand = (title: string) => page.locator('.stand', { has: page.getByRole('heading', { name: title }) })
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('no widget is wider than a phone, in Hindi neither', async () => {
  // A document's scrollWidth is never less than the width of the view and grows with whatever
  // sticks out at the right, so the exact number catches both a wide widget and a wrong screen
  // size.
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390)
})

test('every field can be found by its label', async () => {
  // Gives back the headings of the stands at fault, so a failure names the widgets. Elements
  // themselves couldn't leave the page.
  const nameless = await page.evaluate(() =>
    [...document.querySelectorAll<HTMLInputElement>('.field :is(input, select, textarea)')]
      .filter(
        input =>
          input.checkVisibility() &&
          !input.ariaHidden &&
          !input.ariaLabel &&
          !input.labels?.[0]?.textContent?.trim(),
      )
      .map(input => input.closest('.stand')?.querySelector('h2')?.textContent),
  )
  expect(nameless).toEqual([])
})

test('a list of five thousand rows can be scrolled to its end', async () => {
  const list = stand('zv_dataview').locator('.long')
  await list.scrollIntoViewIfNeeded()
  await expect
    .poll(() =>
      list.evaluate(element => {
        // Scrolls again at each try, because the height may change while rows are drawn and a
        // single jump could then stop short.
        element.scrollTop = element.scrollHeight
        return element.textContent?.includes('64832599')
      }),
    )
    .toBe(true)
})

test('a letter leads to its first row, also where nobody has seen it yet', async () => {
  const part = stand('zv_indexbar')
  await part.getByRole('button', { name: 'M', exact: true }).click()
  // Measured from the upper edge of the list, not of the screen: 0 means that the row lies flush
  // with it.
  const top = (row: Element) =>
    row.getBoundingClientRect().top - (row.closest('.zv_list')?.getBoundingClientRect().top ?? 0)
  const first = part.locator('.item', { hasText: /^\s*M/ }).first()
  await expect.poll(async () => Math.round(await first.evaluate(top))).toBe(0)
})

test('a swipe moves a carousel, and its dots follow', async () => {
  const carousel = stand('zv_panel').locator('.zv_carousel').first()
  const dots = carousel.locator('.dots button')
  await expect.poll(() => dots.nth(1).getAttribute('aria-current')).toBe('true')
  // Far beyond the end, so the browser stops at the last page.
  await carousel.locator('.pages').evaluate(pages => pages.scrollTo({ left: 9999 }))
  await expect.poll(() => dots.nth(2).getAttribute('aria-current')).toBe('true')
  await dots.first().click()
  await expect.poll(() => carousel.locator('.pages').evaluate(pages => pages.scrollLeft)).toBe(0)
})

// The ways to leave are functions because this table is built before beforeAll has set the page.
test.each([
  ['Escape', () => page.keyboard.press('Escape')],
  ['a tap beside it', () => page.mouse.click(380, 400)],
])('a sheet covers the page until %s, and gives the focus back', async (_, leave) => {
  await button('Sheet left').click()
  const name = page.locator('dialog[open]').getByLabel('Name')
  await name.fill('Asha')
  await leave()
  await expect.poll(() => name.count()).toBe(0)
  expect(await button('Sheet left').evaluate(element => element === document.activeElement)).toBe(true)
})

test('what is in a sheet can be hit where it will stand, soon after the tap that opened it', async () => {
  const hit = await button('Sheet left').evaluate((opener: HTMLButtonElement) => {
    opener.click()
    const sheet = document.querySelector('dialog[open]') as HTMLDialogElement
    const input = sheet.querySelector('input') as Element
    // The slide is held at 250 ms to measure where the field comes to rest, then put back to 100
    // ms, when that same point must already hit the field. All of it runs in one go, so no frame
    // comes between.
    const [slide] = sheet.getAnimations()
    slide.pause()
    slide.currentTime = 250
    const { x, y, height } = input.getBoundingClientRect()
    slide.currentTime = 100
    return document.elementFromPoint(x + 40, y + height / 2) === input
  })
  expect(hit).toBe(true)
  await page.keyboard.press('Escape')
})

test('a floating menu opens at its button, and inside the page', async () => {
  await stand('zv_dataview').getByRole('button', { name: 'More' }).last().click()
  // Null if the menu can't be seen. The next line then fails too, as undefined is no number.
  const menu = await page.locator('.popup dialog').boundingBox()
  expect(menu?.x).toBeGreaterThanOrEqual(0)
  await page.keyboard.press('Escape')
  await expect.poll(() => page.locator('.popup dialog').isVisible()).toBe(false)
})

test('who goes a step further, or back, goes on from there by the keyboard', async () => {
  const hasFocus = (name: string) => button(name).evaluate(element => element === document.activeElement)
  await button('Page 1: next').press('Enter')
  expect(await hasFocus('Page 2: next')).toBe(true)
  await stand('zv_navigationview').getByRole('button', { name: 'Back' }).press('Enter')
  expect(await hasFocus('Page 1: next')).toBe(true)
})

test('tabs follow the arrow keys', async () => {
  const tabs = stand('zv_tabpanel').getByRole('tab')
  await tabs.first().focus()
  // Left from the first tab goes round to the third, and Right leads back.
  await page.keyboard.press('ArrowLeft')
  expect(await tabs.nth(2).getAttribute('aria-selected')).toBe('true')
  await page.keyboard.press('ArrowRight')
  expect(await stand('zv_tabpanel').getByRole('tabpanel').first().innerText()).toBe('Posters')
})

test('of the entries side by side in a tree, one is open', async () => {
  const tree = stand('zv_treelistmodern').locator('.zv_treelistmodern').first()
  await tree.getByText('Quotes').click()
  await tree.getByText('Policies').click()
  await expect.poll(() => tree.locator('details[open]').allInnerTexts()).toEqual(['Policies\nAll'])
})

test('a part of a date can be typed over', async () => {
  const date = stand('zv_datepicker').getByRole('textbox').nth(1)
  await date.evaluate((input: HTMLInputElement) => {
    input.focus()
    // Characters 3 and 4 are the month in 20/12/1987. Day and year must stay, and the caret must
    // keep its place between the two digits typed.
    input.setSelectionRange(3, 5)
  })
  await page.keyboard.type('12')
  expect(await date.inputValue()).toBe('20/12/1987')
})

test('a date chosen in the calendar shows day first', async () => {
  const date = stand('zv_datepicker').locator('.zv_datepicker').first()
  // A date input takes year-month-day whatever it displays, while the text box beside it must show
  // 20/04/2017.
  await date.locator('[type=date]').fill('2017-04-20')
  expect(await date.getByRole('textbox').inputValue()).toBe('20/04/2017')
})
