/*
 * Changes how a quote is paid and compares three things: the option that the page marks, the one
 * that the services keep, and how many requests to save were sent. The tests share one page and
 * run in order, each going on from the quote that the one before has left, so none can be run or
 * moved alone. Saves are made to fail in two ways: through `broken` in the services, or by a route
 * in the browser that stops the request on its way.
 */
import { setTimeout as pause } from 'node:timers/promises'
import { expect, test } from 'vitest'
import { Refused } from '../services/server'
import { button, page, portal, read } from './agentOnPhone'
import { goTo, signIn } from './portal'
import { quotePlan } from './quotes'

/** A price that was tapped is saved, or the agent is told, also as the page or the session ends. */

const way = (name: string) => page.locator('.paymentmode', { hasText: name }).first()
/**
 * Gives the whole text of the marked option, so the tests look for the name within it.
 */
const chosenWay = () => page.locator('.paymentmode:has(:checked)').innerText()
/**
 * The log also holds earlier saves, so a test compares two counts instead of using one.
 */
const saves = () => portal.services.log.filter(({ address }) => address.includes('quoteSave')).length

/** How the newest quote is paid, as the services keep it. */
function keptWay() {
  // Reads the state directly and sends no request. Without a quote the result is undefined, and a
  // poll simply goes on.
  const { state } = portal.services
  return state.quotesOf(state.accounts[0]).quotes.at(-1)?.choices?.modeOfPremiumPayment
}

test('a price that is not saved is told wherever the agent is, goes with one tap, and never by itself', async () => {
  await quotePlan(page, '614')
  await way('Yearly').click()
  await expect.poll(keptWay).toBe('Yearly')
  const { broken } = portal.services
  const notSaved = page.getByRole('alertdialog').getByText('The price that you chose last was not saved.')

  // What is chosen in place of it is what the services have.
  broken.set('zoz/quoteSave', new Refused(503))
  await way('Quarterly').click()
  await notSaved.waitFor()
  await button('Cancel').click()
  await expect.poll(chosenWay).toContain('Yearly')

  const address = page.url()
  await way('Quarterly').click()
  await goTo(page, 'AgentWidgets')
  await notSaved.waitFor()
  broken.clear()
  // Counted after the refused attempts, so only what follows is included.
  const before = saves()
  await button('Try Again').click()
  await expect.poll(keptWay).toBe('Quarterly')

  // A page that is left before the agent has answered has lost the price.
  await page.goto(address)
  await way('Quarterly').waitFor()
  broken.set('zoz/quoteSave', new Refused(503))
  await way('Monthly').click()
  await notSaved.waitFor()
  // The services work again before the page is loaded, so a price that was sent again by itself
  // would be saved and noticed.
  broken.clear()
  await page.reload()
  await way('Monthly').waitFor()
  expect(await chosenWay()).toContain('Quarterly')
  // The two are "Try Again" for Quarterly and the refused Monthly. A third would be a save that
  // nobody asked for.
  expect([keptWay(), saves() - before]).toEqual(['Quarterly', 2])
})

test('a price that has no answer is never called unsaved, and in the end the page marks what the services have', async () => {
  let arrive = async (): Promise<unknown> => undefined
  await page.route('**/zoz/quoteSave', async route => {
    // The page gets no answer, while the request is put aside. Sent later with `page.request`, it
    // goes past this route and reaches the services.
    arrive = () => page.request.fetch(route.request())
    await route.abort()
  })
  const notKnown = page.getByRole('alertdialog').getByText('It is not known whether')
  await way('Monthly').click()
  await notKnown.waitFor()
  await button('Try Again').click()
  await notKnown.waitFor()
  await button('Cancel').click()
  // Cancelling marks the last price known to be saved, though the other one may still arrive.
  await expect.poll(chosenWay).toContain('Quarterly')
  await arrive()
  expect(keptWay()).toBe('Monthly')
  // Nothing is clicked here: the page has to find out by itself, which takes longer than an
  // ordinary change.
  await expect.poll(chosenWay, { timeout: 40_000 }).toContain('Monthly')
  // The page is shared, so a route left in place would stop the saves of the next tests.
  await page.unroute('**/zoz/quoteSave')
})

test('a price arrives though its page is left in the same moment', async () => {
  const { broken } = portal.services
  const address = page.url()
  // Whose life it insures is still being asked.
  await page.route('**/zoz/basicdetails/**', () => {})
  await way('Half Yearly').click()
  // Leaves at once, so the save has to outlive its page.
  await page.goto('about:blank')
  await expect.poll(keptWay).toBe('Half Yearly')
  await page.unroute('**/zoz/basicdetails/**')

  // The arrow keys only read at first. Whoever leaves then has chosen.
  await page.goto(address)
  await way('Half Yearly').getByRole('radio').focus()
  await page.keyboard.press('ArrowDown')
  // A slow save lets the new page appear first with the old price. Only then can both states be
  // seen, Half Yearly and after it Quarterly.
  broken.set('zoz/quoteSave', 'slow')
  await page.reload()
  await way('Half Yearly').waitFor()
  expect([await chosenWay(), keptWay()]).toEqual([expect.stringContaining('Half Yearly'), 'Half Yearly'])
  await expect.poll(chosenWay).toContain('Quarterly')
  expect(keptWay()).toBe('Quarterly')
})

test('a sign-out waits for a save, though not for long, and the agent is told what became of it', async () => {
  // Chooses a price and signs out without a pause. If `told` is given, that message has to come
  // before the one about the sign-out.
  const signOut = async (name: string, told?: string) => {
    await way(name).click()
    await goTo(page, 'signout')
    if (told) await read(told)
    await read('You have successfully logged out!')
    expect(
      await page.evaluate(() => JSON.stringify([{ ...sessionStorage }, { ...localStorage }])),
    ).not.toContain('Rao')
  }
  // Begins a new quote, which is then the newest one that `keptWay` reads.
  const comeBack = async () => {
    await goTo(page, 'MLogin')
    await signIn(portal, page)
    await quotePlan(page, '614')
  }
  await signOut('Monthly')
  // Checked once, without polling: the save must be done by the time the sign-out is confirmed.
  expect(keptWay()).toBe('Monthly')

  await comeBack()
  await page.route('**/zoz/quoteSave', async route => {
    // The refusal comes after a second, and the sign-out has to wait for it to be able to say "not
    // saved".
    await pause(1000)
    await route.fulfill({ status: 503 })
  })
  await signOut('Yearly', 'The price that you chose last was not saved.')
  await page.unroute('**/zoz/quoteSave')

  await comeBack()
  // No answer comes at all, so the sign-out has to give up waiting, and the message says "not
  // known" instead of "not saved".
  portal.services.broken.set('zoz/quoteSave', 'hang')
  await signOut('Yearly', 'It is not known whether the price that was chosen last was saved.')
})
