/*
 * Walks through the feedback form that follows a sign-out, the floating Feedback button with its
 * menu, and the ways to the feedback from the sign-in, the registration and home. Each test opens
 * a page of its own, while the portal and its services are shared, so a service that was broken is
 * mended within the test. Which buttons appear depends on switches of the configuration script,
 * and switchedOn fixes these before the page loads.
 */
import type { BrowserContext, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { goTo, letIn, signIn, startPortal } from './portal'

const portal = startPortal()

/**
 * Signs in first, as there must be a session to end. Once the message is closed, the page shows
 * the feedback form, where both callers go on.
 */
async function signOut(page: Page) {
  await signIn(portal, page)
  await goTo(page, 'signout')
  await page.getByText('You have successfully logged out!').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()
}

test('who has signed out says how it was, is thanked, and may sign in again', async () => {
  const page = await portal.visit({ phone: true })
  await signOut(page)
  await page.getByRole('group', { name: '2. Ease of logging on ?' }).getByLabel('4').check()
  await page.getByLabel('Please rate the Application').fill('9')
  await page.getByPlaceholder('Please submit your feedback').fill('सब अच्छा है > ?')
  // The answers given so far have to survive a reload; they are not entered again before they are
  // sent.
  await page.reload()
  await page.getByRole('group', { name: '2. Ease of logging on ?' }).waitFor()

  // A reply that reports no success shows an error and keeps the form, so the second Submit sends
  // the same answers.
  portal.services.broken.set('saveFeedback', 'Busy')
  await page.getByRole('button', { name: 'Submit' }).click()
  await page.getByText('Server Error').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()
  portal.services.broken.clear()

  await page.getByRole('button', { name: 'Submit' }).click()
  await page.getByText('Thank You For the Feedback').waitFor()
  // Submit was clicked twice, so the last request is the one to look at.
  const sent = portal.services.log.findLast(({ address }) => address.endsWith('saveFeedback'))
  // Questions left alone go out with a rating of 1, and the one answered with 4 is the second, Q1.
  // The user is null because nobody is signed in any more, and the Hindi text and the signs arrive
  // unchanged.
  expect(sent?.body).toMatchObject({
    appName: 'Varnel',
    feedbackText: 'सब अच्छा है > ?',
    userId: null,
    appRating: 9,
    questions: [{ rating: 1 }, { questionId: 'Q1', rating: 4 }, { rating: 1 }, { rating: 1 }],
  })
  await page.getByRole('button', { name: 'ok' }).click()
  await page.getByLabel('User Code').waitFor()
})

test('who has nothing to say goes back to the sign-in', async () => {
  const page = await portal.visit()
  await signOut(page)
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByLabel('User Code').waitFor()
})

/** Switches on what the configuration script sets to false. */
const switchedOn =
  (...switches: string[]) =>
  (context: BrowserContext) =>
    context.addInitScript(names => {
      // The empty setter swallows the later assignment of false, where a read-only value would
      // throw in strict code. The names come in as an argument because this function runs in the
      // page and can't see the variables around it.
      for (const name of names) Object.defineProperty(window, name, { get: () => true, set: () => {} })
    }, switches)
const before = switchedOn('postAgentLoginFeedback')

test('the floating button stands above the buttons of a form, never on them', async () => {
  const page = await portal.visit({ phone: true, before })
  await signIn(portal, page)
  await goTo(page, 'AgentLanding')
  await page.getByRole('button', { name: 'Feedback' }).waitFor()
  await page.getByRole('link', { name: 'My Business' }).click()
  await page.locator('.dashboardwidget').first().waitFor()
  await goTo(page, 'agent/targetSetAndModified')
  const save = await page.getByRole('button', { name: 'Save' }).boundingBox()
  const button = await page.getByRole('button', { name: 'Feedback' }).boundingBox()
  // The lower edge of the floating button has to be above the upper edge of Save: at 640 with a
  // height of 48 it ends at 688, which clears a Save at 720.
  expect((button?.y ?? 0) + (button?.height ?? 0)).toBeLessThan(save?.y ?? 0)
  // Makes sure that Save really stands at the bottom of the screen, where the two could meet.
  expect(save?.y).toBeGreaterThan(700)
})

test('where a deployment wants it, a button floats above the pages and offers help', async () => {
  const page = await portal.visit({ before })
  const button = page.getByRole('button', { name: 'Feedback' })
  await signIn(portal, page)
  await goTo(page, 'AgentLanding')
  await button.waitFor()

  // Dragged out of the way it stays on the page, and nothing opens.
  const menu = page.getByRole('dialog')
  await button.hover()
  await page.mouse.down()
  // The pointer leaves the page on the left, in several steps so that the drag is seen as
  // movement; the button has to stop at the edge, x 0.
  await page.mouse.move(-50, 300, { steps: 5 })
  await page.mouse.up()
  expect(await button.boundingBox()).toMatchObject({ x: 0 })
  // Letting go after a drag must not count as a click.
  expect(await menu.count()).toBe(0)

  await button.click()
  // Listening begins before the click, or the new window could open unnoticed. Awaiting it here
  // would block the click that opens it.
  const help = page.waitForEvent('popup')
  await page.getByRole('button', { name: 'Need Help' }).click()
  // A page behind another one slides nothing out.
  await (await help).close()
  await page.mouse.click(5, 5)
  await expect.poll(() => menu.count()).toBe(0)

  await goTo(page, 'signout')
  await page.getByText('You have successfully logged out!').waitFor()
  await expect.poll(() => button.count()).toBe(0)
})

test('from the sign-in, the registration and home somebody looks at the feedback, and comes back', async () => {
  const page = await portal.visit({
    before: switchedOn('showFeedbackContainer', 'preloginFeedbackComponent', 'postAgentLoginFeedback'),
  })
  // Without exact, the name would also match Track Portal Feedback. The same goes for Back below,
  // as names match by part and without regard to case, and Feedback ends in back.
  const button = page.getByRole('button', { name: 'Feedback', exact: true })
  const look = async (entry: string) => {
    await page.getByRole('button', { name: entry }).click()
    await page.getByText('This area is not part of this portal yet.').waitFor()
    await expect.poll(() => button.isVisible()).toBe(false)
    await page.getByRole('button', { name: 'Back', exact: true }).click()
  }
  await look('Track Portal Feedback')
  await page.getByLabel('User Code').waitFor()
  expect(await button.isVisible()).toBe(false)
  await goTo(page, 'Register')
  // At the registration the entry is behind the floating button, while the sign-in shows its entry
  // directly and has no such button.
  await button.click()
  await look('Register Portal Feedback')
  await page.getByLabel('Policy Number').waitFor()
  await button.waitFor()
  await page.getByRole('link', { name: 'Login' }).click()
  await expect.poll(() => button.isVisible()).toBe(false)

  await signIn(portal, page)
  await button.click()
  await look('Track Portal Feedback')
  await page.getByText('Welcome, ').waitFor()
  await button.waitFor()
})

// One switch at a time, to show which of the two counts for a branch manager.
test.each([
  ['postloginFeedback', true],
  ['postAgentLoginFeedback', false],
])('a branch manager has the button with %s: %s', async (name, isThere) => {
  const page = await portal.visit({ before: switchedOn(name) })
  await letIn(portal, page, 'priya.menon@qev.example')
  await goTo(page, 'CreateAgent')
  // The page has to be drawn first, or the button would seem absent merely because nothing is
  // there yet.
  await page.getByLabel('Enter Agent Code').waitFor()
  await expect.poll(() => page.getByRole('button', { name: 'Feedback' }).isVisible()).toBe(isThere)
})
