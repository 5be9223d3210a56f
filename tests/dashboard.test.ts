/*
 * Drives the built portal in a browser against imitated services and checks the agent's dashboard
 * and the lists behind it. The tests share one portal, whose services keep a request log and a map
 * of broken answers, so a test that fills the map empties it again before it ends. Most steps wait
 * for a heading or for a widget's data-outcome before they go on, because figures arrive after the
 * page itself. The recurring theme is return: after Back, Cancel or a reload the agent must find
 * the same widget, year, scroll position or typed text.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { Refused } from '../services/server'
import { goTo, signIn, startPortal } from './portal'

const portal = startPortal()

const openDashboard = async (page: Page) => {
  await page.getByRole('link', { name: 'My Business' }).click()
  await page.locator('.agentdashboard .dashboardwidget').first().waitFor()
}
/** The widget in view. */
const current = (page: Page) => page.locator('.names [aria-current]').innerText()
/**
 * What follows the last slash in the address of each logged request. A year chosen in a list can
 * therefore be looked for as an entry of its own.
 */
const asked = () => portal.services.log.map(({ address }) => address.split('/').at(-1))

test('an agent looks at the business, goes into a list and comes back to the same widget', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  // Signing in has filled the log already. Emptied here, it tells only what the dashboard itself
  // asks for.
  portal.services.log.length = 0
  await openDashboard(page)
  await page.locator('.businessperformance').getByText('₹12,00,000.00').waitFor()
  // A swipe finds the next one filled. What is farther away costs nothing yet.
  await page.locator('.agentportfolio[data-outcome=loaded]').waitFor({ state: 'attached' })
  // This comes after the neighbouring widget has loaded. Checked earlier, the list could be empty
  // just because nothing had been asked for yet.
  expect(asked().filter(address => /alerts/.test(address ?? ''))).toEqual([])

  await page.getByRole('button', { name: 'Commission Earned', exact: true }).click()
  await page.locator('.agentcommisiongrowth[data-outcome=loaded]').waitFor()
  await goTo(page, 'agent/commissiongrowthdetails')
  await page.getByText('Agent Code:AG1001').waitFor()
  await page.locator('article').first().waitFor()
  // The option is picked by its place, as the years on offer change with time. Its value comes
  // back, and must then turn up in a request.
  const [year] = await page.getByLabel('Select Year').selectOption({ index: 1 })
  await expect.poll(asked).toContain(year)
  await page.getByRole('button', { name: 'Back' }).click()
  await expect.poll(() => current(page)).toBe('Commission Earned')

  await page.getByRole('button', { name: 'My Targets' }).click()
  // A trial click does everything but click: it fails if the figure is hidden, moving or covered
  // by something else.
  await page.locator('.businessperformance').getByText('₹12,00,000.00').click({ trial: true })
  // Held sideways, or much enlarged, the page scrolls through all of them.
  for (const [width, height] of [
    [844, 390],
    [320, 200],
  ]) {
    await page.setViewportSize({ width, height })
    // Equal heights mean that the widget's body cuts nothing off and has no scrollbar of its own,
    // so that the page around it does the scrolling.
    const { scrollHeight, clientHeight } = await page
      .locator('.businessperformance > .body')
      .evaluate(({ scrollHeight, clientHeight }) => ({ scrollHeight, clientHeight }))
    expect(clientHeight).toBe(scrollHeight)
    await page.getByRole('button', { name: 'Target Achieved' }).click({ trial: true })
  }
  // Held upright, a tablet shows several side by side.
  await page.setViewportSize({ width: 768, height: 1024 })
  const persistency = page.getByRole('heading', { name: 'Policy Persistency' })
  // The heading's left edge must lie within the 768 pixels of the screen's width. While it has no
  // box, the value is undefined, the comparison fails and the poll tries again.
  await expect.poll(async () => (await persistency.boundingBox())?.x).toBeLessThan(768)
  await page.setViewportSize({ width: 390, height: 844 })

  await page.getByRole('button', { name: 'Team Ranking' }).click()
  await page.getByRole('button', { name: 'Performance Summary' }).click()
  await page.locator('.performancesummary li').first().waitFor()
  await page.getByRole('button', { name: 'Back' }).click()
  await expect.poll(() => current(page)).toBe('Team Ranking')
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByText('Welcome, Asha Verma').waitFor()
})

test('lists and targets lead back to the dashboard that the agent came from', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  await goTo(page, 'ZiviveAgentDashboard')
  const vuza = page.locator('.ziviveagentdashboard')
  await vuza.getByRole('button', { name: 'Portfolio', exact: true }).click()
  await vuza.getByRole('button', { name: 'Portfolio Details' }).click()
  const policies = page.locator('.portfoliodetails article')
  // The customer's number is read, not only dialled.
  const number = policies.first().getByText(/^\+91\d{10}$/)
  await expect.poll(async () => (await number.boundingBox())?.width).toBeGreaterThan(80)
  // A phone may have dropped the page. It comes back as it was: with the chosen year, and as far down.
  const year = page.locator('.portfoliodetails select')
  // The three things that must survive, in a fixed order: chosen year, number of policies listed,
  // scroll position. The position is replaced below by its index, 2.
  const shown = async () => [
    await year.inputValue(),
    await policies.count(),
    await page.evaluate(() => scrollY),
  ]
  const all = await policies.count()
  // Last year's: in April there are few new ones yet.
  await year.selectOption({ index: 2 })
  // Fewer policies than before show that the year has taken effect. Scrolling earlier would
  // measure a list that is about to shrink.
  await expect.poll(() => policies.count()).toBeLessThan(all)
  await page.evaluate(() => scrollTo(0, 900))
  // The position is kept in the history entry, and not at the very moment of scrolling. A reload
  // before it reads 900 would bring back an older one.
  await expect.poll(() => page.evaluate(() => history.state.top)).toBe(900)
  const left = await shown()
  await page.reload()
  await expect.poll(shown).toEqual(left)
  // So it does after a link that has led nowhere, for whoever has read on meanwhile, too.
  await page.route('**/*.js', route => route.abort())
  await goTo(page, 'Collections')
  await page.evaluate(() => scrollTo(0, 1000))
  // The agent has scrolled from 900 to 1000 while the link was failing. Year and number of
  // policies must be as they were.
  left[2] = 1000
  await page.getByRole('button', { name: 'Cancel' }).click()
  await page.waitForURL('**/#agent/portfolioinformation')
  // Asked once and without polling: cancelling must leave the list standing, not build it up
  // again.
  expect(await shown()).toEqual(left)
  // Taking the errors out with splice checks that there was exactly this one, and leaves the
  // shared list empty.
  expect(portal.errors.splice(0)).toEqual([expect.stringContaining('could not be fetched')])
  await page.unroute('**/*.js')
  await page.reload()
  await expect.poll(shown).toEqual(left)
  await page.getByRole('button', { name: 'Back' }).click()
  await expect.poll(() => current(page)).toBe('Portfolio')
  await vuza.getByRole('button', { name: 'My Targets' }).click()
  await vuza.getByRole('button', { name: 'Self Targets' }).click()
  await page.getByRole('button', { name: 'Cancel' }).click()
  // Cancel leads to the widget from which the targets were opened, not to the first one.
  await vuza.getByRole('heading', { name: 'My Targets' }).waitFor()
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByText('Welcome, Asha Verma').waitFor()
})

test('new targets show at once', async () => {
  const page = await portal.visit()
  await signIn(portal, page)
  await openDashboard(page)
  await page.getByRole('button', { name: 'Self Targets' }).click()
  await page.getByRole('textbox', { name: 'Policies' }).fill('80')
  // Currency, commas and the trailing stroke are dropped: "Rs. 2,50,000/-" is 250000 when the page
  // comes back.
  await page.getByLabel('First Year Commission').fill('Rs. 2,50,000/-')
  // What was typed comes back with the page.
  const commission = () => page.getByLabel('First Year Commission').inputValue()
  await page.reload()
  await expect.poll(commission).toBe('250000')
  // Leaving by Back and returning by Forward is another way than a reload, and must keep the
  // unsaved amount as well.
  await page.goBack()
  await page.locator('.dashboardwidget').first().waitFor()
  await page.goForward()
  await expect.poll(commission).toBe('250000')
  await page.getByLabel('First Premium').fill('1500000')
  await page.keyboard.press('Enter')
  await page.getByText('Target Details saved successfully!').waitFor()
  // The amount typed as 1500000 shows in the widget with Indian grouping, without a reload in
  // between.
  await page.locator('.businessperformance').getByText('₹15,00,000.00').waitFor()
  await page.getByRole('button', { name: 'Target Achieved' }).click()
  await page.locator('.targetpolicies article').first().waitFor()
})

test('estimates of the cost ratio are there after a reload, and the result says that it does without them', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  await goTo(page, 'PlanYourCostRatio')
  const estimates = page.getByLabel('Enter your estimate')
  const typed = ['3200000', '170000', '12000', '33000']
  for (const [at, estimate] of typed.entries()) await estimates.nth(at).fill(estimate)
  await page.reload()
  // All fields are read together and in order, so an estimate that came back in its neighbour's
  // place would fail too.
  await expect
    .poll(() => estimates.evaluateAll(inputs => inputs.map(input => (input as HTMLInputElement).value)))
    .toEqual(typed)
  await page.getByRole('button', { name: 'Calculate' }).click()
  await page.getByText('not on the estimates').waitFor()
})

test('at a desk, too, an agent comes back to the widget that was left', async () => {
  const page = await portal.visit()
  await signIn(portal, page)
  await openDashboard(page)
  await page.locator('.agentcommisiongrowth[data-outcome=loaded]').waitFor()
  // At a desk the element with the class pages scrolls, not the window. At its end the claims come
  // into sight.
  await page.locator('.pages').evaluate(pages => pages.scrollTo(0, pages.scrollHeight))
  const claims = page.locator('.claimdetails[data-outcome=loaded]')
  // Opening the filter and closing it by Escape makes this the widget that was last used, though
  // the way out is a button elsewhere.
  await claims.getByRole('button', { name: 'Filter' }).click()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Performance Summary' }).click()
  await page.locator('.performancesummary li').first().waitFor()
  await page.getByRole('button', { name: 'Back' }).click()
  await claims.waitFor()
  // Those above it have their figures by now, and haven't pushed it away.
  await page.locator('.vuzaincomebreakup[data-outcome=loaded]').waitFor()
  await expect
    .poll(async () => {
      // A widget without a box counts as being at 0, which fails y > 0. One at 300 that is 400
      // high ends at 700 and passes; at 500 it would end at 900 and fail.
      const { y, height } = (await claims.boundingBox()) ?? { y: 0, height: 0 }
      return y > 0 && y + height <= 800
    })
    .toBe(true)
})

test('thousands of policies appear and scroll as fifty do', async () => {
  const row = { planType: 'PENSION PLANS', sumAssured: 1, doc: '2020-01-01' }
  const portfolioDetails = Array.from({ length: 5000 }, (_, at) => ({
    ...row,
    premium: at,
    policyNumber: `P${at}`,
  }))
  // An entry here need not be a refusal: a plain object is given as the service's answer. This one
  // has policies P0 to P4999.
  portal.services.broken.set('agentPortfolioDetails', { portfolioDetails })
  const page = await portal.visit()
  await signIn(portal, page)
  await openDashboard(page)
  await goTo(page, 'agent/portfolioinformation')
  await page.getByText('P0', { exact: true }).waitFor()
  // Of 5000 policies only some are in the document at first. The limit leaves room for a change of
  // how many.
  expect(await page.locator('article').count()).toBeLessThan(1000)
  await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
  // Each try scrolls down again, since the page grows as further policies are added, and its end
  // moves away.
  await expect
    .poll(() =>
      page
        .evaluate(() => scrollTo(0, document.body.scrollHeight))
        .then(() => page.getByText('P4999').isVisible()),
    )
    .toBe(true)
  // Even with the last policy in sight, fewer than half are in the document, so those passed on
  // the way don't pile up.
  expect(await page.locator('article').count()).toBeLessThan(2500)
  portal.services.broken.clear()
})

test('a dashboard stands, and its agent stays, whatever its services refuse', async () => {
  // Set before signing in, which must succeed without this service.
  portal.services.broken.set('AgentBFFService', new Refused(403))
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  await page.getByLabel('Language').selectOption('हिंदी')
  await page.getByRole('link', { name: 'मेरा व्यवसाय' }).click()
  const targets = page.locator('.businessperformance')
  await targets.getByText('सेवा उपलब्ध नहीं है').waitFor()
  // The refusal is told within the widget. A dialog or a toast would stand in the way of the rest.
  expect(await page.locator('dialog[open], .toast').count()).toBe(0)
  portal.services.broken.clear()
  await targets.getByRole('button', { name: 'फिर से प्रयास करें' }).click()
  await targets.getByRole('heading', { name: 'प्रथम प्रीमियम' }).waitFor()
  await page.getByRole('button', { name: 'प्रदर्शन सारांश' }).click()
  await page.locator('.performancesummary li').first().waitFor()
  await page.getByRole('button', { name: 'वापस' }).click()
  await page.getByRole('heading', { name: 'डैशबोर्ड' }).waitFor()
})

test('in colours that the user has set, the chosen, the reached and the main button stand out', async () => {
  const page = await portal.visit({ phone: true })
  // With forced colours the browser puts the user's palette in place of the page's own
  // backgrounds. Whatever differs by background alone would then look the same.
  await page.emulateMedia({ forcedColors: 'active' })
  await signIn(portal, page)
  await openDashboard(page)
  const ground = (part: string) =>
    page
      .locator(part)
      .first()
      .evaluate(element => getComputedStyle(element).backgroundColor)
  await page.locator('.yearbar').first().waitFor()
  expect(await ground('.names [aria-current]')).not.toBe(await ground('.names :not([aria-current])'))
  expect(await ground('.yearbar i')).not.toBe(await ground('.yearbar'))
  await page.getByRole('button', { name: 'Self Targets' }).click()
  await page.getByRole('button', { name: 'Save' }).waitFor()
  expect(await ground('.main > button')).not.toBe(await ground('.second > button'))
})
