/*
 * Checks that a quote under way survives what agents do in between: failed steps, browser history,
 * reloads, several tabs and late or odd answers. The tests drive the shared phone page, or tabs of
 * one browser context, and compare fields and addresses with what was typed before. Faults come
 * from aborted or delayed requests and from answers put into portal.services.broken. Order matters
 * here, since an answer has to arrive after the typing, and a list has to lie before a form in the
 * history.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { findPlan, type Plan } from '../services/plans'
import { button, documentBehind, page, portal, read, sent } from './agentOnPhone'
import { delay, enterCredentials, enterOtp, goTo, signIn } from './portal'
import { begin, choosePlan, quotePlan } from './quotes'

const modes = () => page.locator('.paymentmode')

test('another choice counts after the way on has failed', async () => {
  // Without its script the variations screen can't open, so the way on fails after a price was
  // chosen.
  await page.route('**/ViewVariation-*.js', route => route.abort())
  await quotePlan(page, '562')
  // Exact, because the text is also part of Half Yearly.
  await modes().getByText('Yearly', { exact: true }).click()
  await button('View Variation').click()
  await button('Cancel').click()
  await modes().getByText('Quarterly').click()
  const opened = await documentBehind('Get Illustration')
  expect(sent('biillustrationDetails')).toMatchObject({ modeOfPremiumPayment: 'Quarterly' })
  await opened.close()
  // splice both reads the errors and empties the list, so the failure that was provoked here
  // doesn't stay behind in it.
  expect(portal.errors.splice(0)).toEqual([expect.stringContaining('ViewVariation')])
})

test('the way back passes by the screens of a plan that is no longer the chosen one', async () => {
  await quotePlan(page, '516')
  await button('Back').last().click()
  await page.locator('.quickquotecoverage form').waitFor()
  await button('Back').last().click()
  await page.getByText('(Plan-614)').click()
  await button('Coverage').click()
  await page.getByLabel('Sum Assured').waitFor()
  // The screens in the order in which the way back meets them. The illustration of plan 516 is not
  // among them, since 614 is now the chosen plan.
  for (const place of ['products', 'quotecoverage', 'products', 'basicinfo']) {
    await page.goBack()
    await page.waitForURL(`**#zoz/${place}/*`)
    // The next step back waits until the screen has settled, or it would cut off a screen that is
    // still loading.
    await page.locator('.mask').waitFor({ state: 'detached' })
  }
  expect(await page.locator('dialog[open]').count()).toBe(0)
})

test('tabs work on a quote each, and the last one that was closed is found again', async () => {
  // Tabs of one context share cookies and local storage, but each has a session storage of its
  // own. That is how two quotes can be open at once.
  const tabs = [await portal.visit({ phone: true })]
  const openTab = async () => {
    const tab = await tabs[0].context().newPage()
    await tab.goto(`${portal.services.address}Varnel/`)
    return tab
  }
  const quotes = [
    ['614', '700000'],
    ['647', '900000'],
  ]
  for (const [at, [number, sum]] of quotes.entries()) {
    // The first tab is there already, so this opens one for the second quote only.
    tabs[at] ??= await openTab()
    await signIn(portal, tabs[at])
    await choosePlan(tabs[at], findPlan(number) as Plan)
    await tabs[at].getByLabel('Sum Assured').fill(sum)
  }
  const shows = async (tab: Page, [number, sum]: string[]) => {
    await tab.locator('.commontab .done', { hasText: findPlan(number)?.name }).waitFor()
    await expect
      .poll(async () => (await tab.getByLabel('Sum Assured').inputValue()).replaceAll(',', ''))
      .toBe(sum)
  }
  // Both tabs are reloaded after both quotes exist, so a quote kept in shared storage would show
  // up here in the wrong tab.
  for (const [at, tab] of tabs.entries()) {
    await tab.reload()
    await shows(tab, quotes[at])
  }

  const last = await openTab()
  // Closed in order, so the tab with plan 647 and 900000 goes last. That is the quote which the
  // remaining tab must find after the sign-in.
  for (const tab of tabs) await tab.close()
  await enterCredentials(last)
  await enterOtp(portal, last)
  await shows(last, quotes[1])
})

const field = (name: string) => page.locator(`[name=${name}]`)
/**
 * Works only where the list is the entry just before the current one in the history.
 */
const toListAndBack = async () => {
  await page.goBack()
  await page.locator('.qnilandingdataitem').first().waitFor()
  await page.goForward()
}

test('what is corrected in a saved quote is there after a reload, and another birthday is still to be confirmed', async () => {
  const { state } = portal.services
  const [{ person }] = state.quotesOf(state.accounts[0]).quotes
  await goTo(page, 'Home/zoz/landing')
  // Services that take long give the page back before they answer.
  const answer = await delay(page, '**/zoz/basicdetails/**')
  await Promise.all([
    page.waitForRequest('**/zoz/basicdetails/**'),
    page.getByText(person.quoteNumber).click(),
  ])
  // Typed while the answer is held back. When it arrives it may fill the first name, but must not
  // overwrite this field.
  await field('lastName').fill('Corrected')
  answer()
  await expect.poll(() => field('firstName').inputValue()).toBe(person.firstName)
  expect(await field('lastName').inputValue()).toBe('Corrected')

  await field('dob').fill('14/08/1980')
  // Functions, so that each way of coming back runs in its turn and finds the result of the one
  // before.
  for (const comeBack of [() => page.reload(), toListAndBack]) {
    await comeBack()
    await expect.poll(() => field('lastName').inputValue()).toBe('Corrected')
    expect(await field('dob').inputValue()).toBe('14/08/1980')
  }
  // The changed birthday was kept as a draft through both returns, yet it must still count as a
  // change to be confirmed.
  await button('Next').click()
  await read('this action will refresh your quote details')
  await page.getByRole('button', { name: 'Quick Quote' }).waitFor()
})

test('a person who was typed is there on the way back from the saved quotes, and a new quote begins empty', async () => {
  await goTo(page, 'Home/zoz/landing')
  await button('New Quote').click()
  await field('firstName').fill('Ramesh')
  await toListAndBack()
  await expect.poll(() => field('firstName').inputValue()).toBe('Ramesh')
  await page.goBack()
  await button('New Quote').click()
  await field('firstName').waitFor()
  // The name typed before is kept for the way forward, but not for a quote that is begun anew.
  expect(await field('firstName').inputValue()).toBe('')
})

test('numbers for texts, and a missing number of the quote, stop nobody', async () => {
  const { broken, state } = portal.services
  // Takes the number and the email out of the person, so that the answer below lacks them. The
  // number is still needed to find the row in the list.
  const { quoteNumber, email: _, ...person } = state.quotesOf(state.accounts[0]).quotes[0].person
  // The plan code is a number here, where the portal elsewhere gets a text.
  const plan = { planType: 'Endowment', planName: 'Galdric', planCode: 614 }
  broken.set('zoz/basicdetails', {
    basicDetailsInquiry: person,
    zoz_QuoteDetails: plan,
    resultInfoList: [{ resultCode: '3302' }],
  })
  broken.set('zoz/productList', {
    products: [
      { productCode: 614, productName: 'Galdric', planType: 'Endowment' },
      { productCode: 635, productName: 'Tobrenn II', planType: 'Term' },
    ],
  })
  await goTo(page, 'Home/zoz/landing')
  await page.getByText(quoteNumber).click()
  await expect.poll(() => page.getByLabel('Last Name').inputValue()).toBe(person.lastName)
  await button('Next').click()
  await page.getByRole('button', { name: 'Quick Quote' }).click()
  // Its plan stands alone.
  await page.getByText('(Plan-614)').waitFor()
  expect(await page.getByText('(Plan-').count()).toBe(1)
  await button('Coverage').click()
  await page.locator('.quickquotecoverage form').waitFor()

  await goTo(page, 'Products')
  await page.getByText('Term Plans').click()
  await page.getByText('Tobrenn II (635)').click()
  await button('Premium Calculator').click()
  // Typing a new person needs the real service again, while the short list of plans with its
  // numeric codes stays in force.
  broken.delete('zoz/basicdetails')
  await begin(page, 30, 'Quick Quote')
  await page.getByText('(Plan-635)').waitFor()
  // The plan that the calculator was opened from is the one offered, although the list holds two.
  expect(await page.getByText('(Plan-').count()).toBe(1)
})
