/*
 * Checks how sessions end and what is left of them: signing out, expiry, a phone put away or
 * closed, and the one-time password. Two things are weighed against each other: nothing of the
 * agent may remain for whoever comes next, yet a quote or a half-typed name must wait for its own
 * agent. Tests about waiting install the browser's clock before the page opens and then move it on
 * by minutes. The tests share one portal, so services that are broken on purpose are mended within
 * the same test.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { findPlan, type Plan } from '../services/plans'
import { Refused } from '../services/server'
import { delay, enterCredentials, enterOtp, expectStart, goTo, signIn, startPortal } from './portal'
import { answerForm, begin, choosePlan } from './quotes'

const portal = startPortal()

const kept = (page: Page) => page.evaluate(() => JSON.stringify([{ ...sessionStorage }, { ...localStorage }]))
/**
 * Runs the timers that fall due on the way, instead of merely setting the time. The clock has to
 * be installed before the page sets them.
 */
const passMinutes = (page: Page, minutes: number) => page.clock.runFor(minutes * 60_000)
/** A phone that signs in by itself. */
async function openPhone(): Promise<Page> {
  // The phone and the services must hold the same MPIN record, here "kept". With it and rememberme
  // the app signs in unasked; the digits are for typing by hand.
  portal.services.state.mpins.set('AG1001', { digits: '1234', kept: 'kept' })
  const mpinData = { mobileNum: '98', userKey: 'AG1001', mpin: 'kept', rememberme: true, userRole: 'Agent' }
  const page = await portal.openApp({ mpinData }, context => context.clock.install())
  await page.getByText('Welcome, Asha Verma').waitFor()
  return page
}
const expired = 'Your session has expired, please login again.'

/** Nothing on the page or in the browser tells of the agent, and none of the ways back does. */
async function expectGone(page: Page) {
  // A Map keeps the order in which entries were added, so the last key is the newest token.
  const token = [...portal.services.state.tokens.keys()].at(-1)
  expect(await kept(page)).not.toMatch(new RegExp(`Asha|AG1001|agents.qev.example|${token}`))
  expect(await page.locator('body').innerText()).not.toContain('Asha')
  // A reload and a step back are the two ways in which a browser might show the earlier page
  // again. Both must end at the sign-in.
  await page.reload()
  await page.goBack()
  await page.getByLabel('User Code').waitFor()
}

test('who signs out without a connection is signed out', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  await page.getByRole('button', { name: /^Notifications/ }).click()
  await page.context().setOffline(true)
  await goTo(page, 'signout')
  await page.getByText('You have successfully logged out!').waitFor()
  expect(await page.getByText('Asha').count()).toBe(0)
  await page.getByRole('button', { name: 'OK' }).click()
  await page.getByLabel('User Code').waitFor()
  // Needed for what follows, which reloads the page.
  await page.context().setOffline(false)
  await expectGone(page)
})

test('a page that is opened just to sign out waits for the key, without which the service would refuse', async () => {
  const page = await portal.visit()
  await signIn(portal, page)
  const { tokens } = portal.services.state
  // Read before signing out, as it is looked up among the services' tokens at the end.
  const token = await page.evaluate(() => sessionStorage.securityInfo)
  // Without these two entries the reloaded page has to fetch the key again, and that can be
  // refused first and held up afterwards.
  await page.evaluate(() =>
    ['appdatacss', 'appdatacssNum'].forEach(name => void sessionStorage.removeItem(name)),
  )
  // An error's answer is no key, and takes none away.
  portal.services.broken.set('appdatacss', new Refused(500, { appdata: '', appNumber: 0 }))
  await page.reload()
  portal.services.broken.clear()
  // From here on the answer with the key is held back until the returned function is called.
  const answer = await delay(page, '**/login/appdatacss*')
  await goTo(page, 'alogOut')
  await page.getByRole('button', { name: 'OK' }).click()
  // Whoever goes on to the sign-in meanwhile is out all the same.
  await goTo(page, 'Login')
  await page.getByLabel('User Code').waitFor()
  answer()
  // The token goes only once the key has arrived, so the request to sign out must have waited for
  // it, although the page had moved on.
  await expect.poll(() => tokens.has(token)).toBe(false)
})

test('whoever comes after an agent whose page lacked a file is not asked whether to go on', async () => {
  const page = await portal.visit({ before: context => context.clock.install() })
  await signIn(portal, page)
  // Without this file the signed-in page can't start after the reload, and signing out happens
  // from the page that says so.
  await page.route('**/shared-*.js', route => route.abort())
  await page.reload()
  await page.getByRole('button', { name: 'Try Again' }).waitFor()
  await goTo(page, 'signout')
  await page.getByLabel('User Code').waitFor()
  await page.unroute('**/shared-*.js')
  await passMinutes(page, 1)
  await page.waitForLoadState('networkidle')
  // Seven minutes in all, with the network at rest in between. A timer left over from the session
  // would have given its warning or its notice by then.
  await passMinutes(page, 6)
  expect(await page.getByText(/Your session (will|has)/).count()).toBe(0)
  portal.errors.length = 0
})

test('a session that the services have ended is gone before its end is read about', async () => {
  const page = await portal.visit()
  await signIn(portal, page)
  // Who may not use some services is signed in all the same.
  portal.services.broken.set('AgentBFFService', new Refused(401))
  await goTo(page, 'AgentDashboard')
  await page.getByText('Service not available').first().waitFor()
  // The agent still looks signed in on the page. Only the next request finds that the services no
  // longer know the token.
  portal.services.state.tokens.clear()
  await goTo(page, 'agent/businessperformance')
  await page.getByText(expired).waitFor()
  // Several requests may learn of the end together, but it is told in one dialog.
  expect(await page.locator('dialog[open]').count()).toBe(1)
  await expectGone(page)
  portal.services.broken.clear()
})

test('a quote under way waits for its agent in its tab, and others can quote in a new one', async () => {
  const page = await portal.visit()
  await signIn(portal, page)
  await goTo(page, 'zoz/basicinfo')
  await page.getByLabel('First Name').fill('MEENA')
  await page.getByLabel('Last Name').fill('IYER')
  await page.getByLabel('Date of Birth').fill('01/02/1990')
  await page.getByText('Female', { exact: true }).click()
  await page.getByRole('button', { name: 'Next' }).click()
  await page.getByRole('button', { name: 'Quick Quote' }).click()
  await page.getByText('(Plan-614)').click()
  await page.getByRole('button', { name: 'Coverage', exact: true }).click()
  // The cursor stays in the field.
  const amount = page.getByLabel('Sum Assured')
  await amount.fill('700000')
  // Includes the leading #, which is cut off below where the address brings its own, and which
  // serves as it is when waiting for the agent's return.
  const { hash } = new URL(page.url())

  await goTo(page, 'offlineAccess')
  await page.getByRole('button', { name: 'ok' }).click()
  await page.goBack()
  await page.waitForURL('**/#MLogin')
  // Neither the quote under way nor other pages open by their address now: each leads to the
  // sign-in.
  for (const route of [hash.slice(1), 'zoz/basicinfo', 'MarketingPosters/greetingsForm']) {
    await page.goto(`${portal.services.address}Varnel/#${route}`)
    await page.waitForURL('**/#MLogin')
    await page.getByLabel('User Code').waitFor()
  }
  // A tab in the same context shares localStorage with the first but has a sessionStorage of its
  // own. A quote made here could therefore mix with the one that waits.
  const other = await page.context().newPage()
  await other.goto(`${portal.services.address}Varnel/`)
  await begin(other, 30, 'Quick Quote')
  await other.getByText('(Plan-').first().waitFor()

  await enterCredentials(page)
  await enterOtp(portal, page)
  // Signing in leads straight to the step that was left, not to the home page, and 700000 is there
  // in Indian grouping.
  await page.waitForURL(`**/${hash}`)
  await expect.poll(() => amount.inputValue()).toBe('7,00,000')
  const copies = await page.evaluate(() => JSON.stringify({ ...localStorage }))
  expect(copies).toContain('MEENA')
  expect(copies).not.toContain('Rao')
})

test('back at home stays at home', async () => {
  const page = await portal.visit()
  await signIn(portal, page)
  // Twice, because the first step back might merely use up one entry of the history and the second
  // one leave.
  for (const _ of [1, 2]) {
    await page.goBack()
    await page.waitForURL('**/#AgentWidgets')
    await page.getByText('Welcome, Asha Verma').waitFor()
  }
  await expectStart(page, 'Welcome, Asha Verma')
})

test('who waits long for the one-time password is not thrown out by the session before', async () => {
  const page = await portal.visit({ before: context => context.clock.install() })
  await signIn(portal, page)
  await goTo(page, 'signout')
  await page.getByRole('button', { name: 'OK' }).click()
  await goTo(page, 'MLogin')
  await enterCredentials(page)
  await page.locator('.otp').waitFor()
  // The one-time password is open all this time. A timer of the session that was signed out, still
  // running, would interrupt it.
  await passMinutes(page, 10)
  await enterOtp(portal, page)
  await page.getByText('Welcome, Asha Verma').waitFor()
})

test('a phone that was put away in the middle of a quote goes on there, and back leads to the step before', async () => {
  const page = await openPhone()
  await choosePlan(page, findPlan('614') as Plan)
  const amount = page.getByLabel('Sum Assured')
  await amount.fill('700000')
  // The wait is set up before the clock moves, since the renewal happens while the minutes pass.
  const renewed = page.waitForResponse(/loginmpin/)
  await passMinutes(page, 5)
  await renewed
  await expect.poll(() => amount.inputValue()).toBe('7,00,000')
  // The event that Cordova sends for the phone's own back button. A browser has no such button, so
  // it is sent by hand.
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')))
  await page.waitForURL('**#zoz/products/*')
  await page.getByText('(Plan-614)').waitFor()
})

test('a phone that closed the page in the middle of a quote goes on there when it is opened again', async () => {
  const closed = await openPhone()
  await choosePlan(closed, findPlan('614') as Plan)
  await closed.getByLabel('Sum Assured').fill('700000')
  // Opened before the other is closed, so that the context stays. The new page has an empty
  // sessionStorage, so the quote must have been kept elsewhere.
  const page = await closed.context().newPage()
  // Without the part after # the address says nothing of the quote. The app itself must know where
  // to go on.
  const address = closed.url().replace(/#.*/, '')
  await closed.close()
  await page.goto(address)
  await expect.poll(() => page.getByLabel('Sum Assured').inputValue()).toBe('7,00,000')

  // Also from the phone's own files, a price is saved.
  await answerForm(page, findPlan('614') as Plan)
  await page.getByRole('button', { name: 'Quote', exact: true }).click()
  await page.locator('.paymentmode', { hasText: 'Yearly' }).first().click()
  const { state } = portal.services
  // Saving takes a moment. Until then the last quote or its choices may be undefined, which the
  // poll takes as not yet.
  await expect
    .poll(() => state.quotesOf(state.accounts[0]).quotes.at(-1)?.choices?.modeOfPremiumPayment)
    .toBe('Yearly')
})

test('a customer whose name is half typed is still there after the phone was put away', async () => {
  const page = await openPhone()
  await page.getByRole('link', { name: 'New Quote' }).click()
  const name = page.getByLabel('First Name')
  await name.fill('MEENA')
  const renewed = page.waitForResponse(/loginmpin/)
  await passMinutes(page, 5)
  await renewed
  await expect.poll(() => name.inputValue()).toBe('MEENA')
  // A swipe too many leads back, and on again.
  await page.goBack()
  await page.getByText('Welcome, Asha Verma').waitFor()
  await page.goForward()
  await expect.poll(() => name.inputValue()).toBe('MEENA')
  // Going back and forward returns to the customer begun before, whereas the link on the home page
  // begins another, with an empty name.
  await goTo(page, 'AgentWidgets')
  await page.getByRole('link', { name: 'New Quote' }).click()
  await expect.poll(() => name.inputValue()).toBe('')
})

test('a phone that fails to renew its session by the MPIN shows nothing of it, and loses nothing that was typed', async () => {
  const page = await openPhone()
  await page.getByRole('link', { name: 'New Quote' }).click()
  const name = page.getByLabel('First Name')
  await name.fill('MEENA')
  // Only the renewal by MPIN fails, with a passing fault, so that what was typed has to be kept
  // for a later sign-in.
  portal.services.broken.set('loginmpin', new Refused(503, 'Busy'))
  await passMinutes(page, 5)
  await page.getByText('Unable to connect to the network, please try again later.').waitFor()
  expect(await page.getByText('Asha').count()).toBe(0)
  await page.getByRole('button', { name: 'OK' }).click()
  portal.services.broken.clear()

  // Out means out, also for whom the services have forgotten.
  await goTo(page, 'signout')
  await page.waitForURL('**#Login')
  // Signing out must also end the signing in by itself, or the phone would let the next person in.
  expect(await page.evaluate(() => JSON.parse(window.records.mpinData).rememberme)).toBe(false)
  await page.getByRole('button', { name: 'PROCEED' }).click()
  await page.getByLabel('MPIN').fill('1234')
  await page.getByRole('button', { name: 'Sign In' }).click()
  // Signed in by hand with the digits, the same agent gets back to the form and the name, even
  // after having signed out on purpose.
  await expect.poll(() => name.inputValue()).toBe('MEENA')
})
