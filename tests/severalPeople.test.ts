import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { findPlan, type Plan } from '../services/plans'
import { Refused } from '../services/server'
import { enterCredentials, enterOtp, goTo, letIn, signIn, startPortal } from './portal'
import { begin, choosePlan } from './quotes'

const portal = startPortal()

const expired = 'Your session has expired, please login again.'
const question = 'Your session will expire in'
const passMinutes = (page: Page, minutes: number) => page.clock.runFor(minutes * 60_000)
const stored = (page: Page) =>
  page.evaluate(() => JSON.stringify([{ ...sessionStorage }, { ...localStorage }]))
const mpinRecord = (page: Page) => page.evaluate(() => JSON.parse(window.records.mpinData))

/** Signs in with a password where somebody else may have been before. */
async function enter(page: Page, userId: string, name: string) {
  await page.getByLabel('User Code').fill(userId)
  await page.getByLabel('Password').fill('Agent@123')
  await page.keyboard.press('Enter')
  await enterOtp(portal, page)
  await page.getByText(`Welcome, ${name}`).waitFor()
}

/** Another tab with the session of this one, as browsers make it when a tab is duplicated. */
async function duplicate(page: Page): Promise<Page> {
  const copy = await page.context().newPage()
  const record = await page.evaluate(() => ({ ...sessionStorage }))
  await copy.addInitScript(session => {
    if (!sessionStorage.length) Object.assign(sessionStorage, session)
  }, record)
  await copy.goto(page.url())
  return copy
}

test('two agents share a phone for a day, and neither becomes the other', async () => {
  portal.services.state.mpins.set('AG1001', { digits: '1234', kept: 'kept' })
  const mpinData = { mobileNum: '98', userKey: 'AG1001', mpin: 'kept', rememberme: true, userRole: 'Agent' }
  const page = await portal.openApp({ mpinData }, context => context.clock.install())
  await page.getByText('Welcome, Asha Verma').waitFor()
  await begin(page, 30, 'Quick Quote')

  // Her session ends in the middle of a quote, without a service to renew it.
  portal.services.broken.set('loginmpin', new Refused(503, 'Busy'))
  await passMinutes(page, 5)
  await page.getByRole('button', { name: 'OK' }).click()
  portal.services.broken.clear()
  await page.getByRole('button', { name: 'PROCEED' }).click()
  await page.getByRole('link', { name: 'Login with User Name and Password' }).click()
  await enter(page, 'AG1002', 'Ravi Nair')
  expect(await stored(page)).not.toMatch(/AG1001|Rao/)

  // The other one pauses: the phone asks, instead of signing the first one in.
  await passMinutes(page, 4.2)
  await page.getByText(question).waitFor()
  await page.getByRole('button', { name: 'Yes' }).click()
  await goTo(page, 'DisableMPIN')
  await page.getByRole('button', { name: 'Yes' }).click()
  await page.getByText('Mpin not registered for this user').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()
  // That leads home, in place of a link that is followed at the same moment.
  await page.waitForURL(/#AgentLanding$/)
  expect(await mpinRecord(page)).toMatchObject({ userKey: 'AG1001', rememberme: true })

  // Who signs out hands the phone on, also without a connection.
  portal.services.broken.set('user/logout', 'hang')
  await goTo(page, 'signout')
  await page.getByText('You have successfully logged out!').waitFor()
  expect(await mpinRecord(page)).toMatchObject({ userKey: 'AG1001', mpin: '', rememberme: false })
  portal.services.broken.clear()
  await page.getByRole('button', { name: 'OK' }).click()
  await goTo(page, 'Login')
  await page.getByRole('button', { name: 'PROCEED' }).click()
  // The services accept no signature from a clock that is minutes ahead.
  await page.clock.setSystemTime(Date.now())
  await page.getByLabel('MPIN').fill('1234')
  await page.getByRole('button', { name: 'Sign In' }).click()
  await page.getByText('Welcome, Asha Verma').waitFor()
})

// The page asks for the key as it begins, and the automatic sign-in asks for it anew.
test.each([
  ['appdatacss', 2],
  ['loginmpin', 1],
])(
  'an automatic sign-in whose %s comes late lets nobody in over somebody who came meanwhile',
  async (service, late) => {
    portal.services.state.mpins.set('AG1001', { digits: '1234', kept: 'kept' })
    const mpinData = { mobileNum: '98', userKey: 'AG1001', mpin: 'kept', rememberme: true, userRole: 'Agent' }
    let answerLate = () => {}
    const page = await portal.openApp({ mpinData }, async context => {
      let count = 0
      await context.route(`**/${service}*`, route => {
        if (++count !== late) return route.continue()
        answerLate = () => void route.continue()
      })
    })
    await page.getByRole('button', { name: 'PROCEED' }).waitFor()
    await expect.poll(() => String(answerLate)).toContain('continue')
    await goTo(page, 'MPINToLogin')
    await page.getByLabel('User Code').fill('AG1002')
    answerLate()
    await page.waitForTimeout(500)
    await enter(page, 'AG1002', 'Ravi Nair')
    expect(await page.evaluate(() => sessionStorage.userId)).toBe('AG1002')
  },
)

test('the tabs that share a session stay in it together, and leave it together', async () => {
  const page = await portal.visit({ before: context => context.clock.install() })
  await signIn(portal, page)
  await choosePlan(page, findPlan('614') as Plan)
  const other = await duplicate(page)
  await other.getByLabel('Sum Assured').fill('700000')

  // Whoever works in one isn't asked in the other.
  for (const _ of [1, 2, 3]) {
    await passMinutes(page, 2)
    await other.keyboard.press('Shift')
    await passMinutes(other, 0.2)
  }
  expect(await page.getByText(question).count()).toBe(0)

  await goTo(page, 'signout')
  await page.getByText('You have successfully logged out!').waitFor()
  await other.getByLabel('User Code').waitFor()
  for (const tab of [page, other]) expect(await stored(tab)).not.toMatch(/Rao|700000|AG1001/)

  // Whoever declines to go on has answered for all of them.
  await page.getByRole('button', { name: 'OK' }).click()
  await goTo(page, 'MLogin')
  // The services accept no signature from a clock that is minutes ahead.
  await page.clock.setSystemTime(Date.now())
  await signIn(portal, page)
  const third = await duplicate(page)
  await passMinutes(page, 4.2)
  await third.getByText(question).waitFor()
  await page.getByRole('button', { name: 'No', exact: true }).click()
  await third.getByText(expired).waitFor()
})

test('who signs in beside an open quote begins at home, also in the tab that was there first', async () => {
  const first = await portal.visit()
  const second = await first.context().newPage()
  await second.goto(first.url())
  await signIn(portal, second)
  await choosePlan(second, findPlan('614') as Plan)
  await signIn(portal, first)
  expect(await first.evaluate(() => JSON.stringify({ ...sessionStorage }))).not.toContain('Rao')

  // Once that tab and its duplicate are closed, their quotes wait for the next ones, whoever else has a page open.
  const address = first.url().replace(/#.*/, '')
  const context = first.context()
  const twin = await duplicate(second)
  await choosePlan(twin, findPlan('614') as Plan)
  const left = [twin.url(), second.url()]
  for (const page of [second, twin, first]) await page.close()
  const customer = await context.newPage()
  await letIn(portal, customer, 'CU2002', 'Pelvo')
  await begin(customer, 40, 'Quick Quote')
  for (const quote of left) {
    const next = await context.newPage()
    await next.goto(address)
    await enterCredentials(next)
    await enterOtp(portal, next)
    await next.waitForURL(quote)
    await next.getByLabel('Sum Assured').waitFor()
  }
})

test.each([
  ['AG1001', 'AgentWidgets', 'Welcome, Asha Verma'],
  ['priya.menon@qev.example', 'CreateAgent', 'Farida Sheikh'],
])(
  'a tab of %s asks before it goes on after hours, on a device that slept or restored it',
  async (userId, start, there) => {
    const page = await portal.visit({ before: context => context.clock.install() })
    await letIn(portal, page, userId)
    await goTo(page, start)
    await page.reload()
    await page.getByText(there).waitFor()
    await passMinutes(page, 0.5)
    // No timer runs on a device that sleeps.
    await page.clock.setSystemTime(Date.now() + 5 * 3_600_000)
    await page.mouse.move(9, 9)
    await page.getByText(question).waitFor()
    await page.getByRole('button', { name: 'Yes' }).click()
    await page.getByText(question).waitFor({ state: 'detached' })
    await passMinutes(page, 0.5)
    await page.clock.fastForward(5 * 3_600_000)
    await page.reload()
    await page.getByText(question).waitFor()
    // Nothing but an answer is one.
    await page.getByText(there).waitFor()
    await passMinutes(page, 0.4)
    await page.getByRole('button', { name: 'No', exact: true }).click()
    await page.getByText(expired).waitFor()
  },
)

test('what the services said of one user lets nobody else in, in the same tab', async () => {
  const page = await portal.visit()
  await signIn(portal, page)
  expect(await page.evaluate(() => sessionStorage.appList)).toContain('Varnel')
  await goTo(page, 'signout')
  await page.getByRole('button', { name: 'OK' }).click()

  const { state, address } = portal.services
  for (const [key, name] of [
    ['key-1', 'CU2002'],
    ['key-2', 'CU2001'],
  ] as const) {
    state.socialKeys.set(key, name)
    await page.goto(`${address}Pelvo/#SocialLogin/${key}/google`)
    await page.getByRole('heading', { name: 'Dashboard' }).waitFor()
    expect(await page.evaluate(() => sessionStorage.appList)).toBeUndefined()
    // The second customer finds nothing of the first one's quote.
    expect(await stored(page)).not.toContain('Rao')
    await begin(page, 30, 'Quick Quote')
    expect(await stored(page)).toContain('Rao')
    // Customers are offered what has a price.
    await page.getByText('(Plan-562)').waitFor()
    expect(await page.getByText('(Plan-516)').count()).toBe(0)
    await goTo(page, 'offlineAccess')
    await page.getByRole('button', { name: 'ok' }).click()
    // Nobody could tell a customer without a user id from the next one.
    expect(await stored(page)).not.toContain('Rao')
  }

  // Whichever application somebody signs out of, it is the session that ends.
  await letIn(portal, page, 'CU2002', 'Pelvo')
  await page.goto(`${address}Varnel/#alogOut`)
  await page.getByText('You have successfully logged out!').waitFor()
  expect(await stored(page)).not.toContain('CU2002')
})

test('a visitor’s quote becomes the agent’s only in the tab in which it was begun', async () => {
  const visitor = await portal.visit()
  await begin(visitor, 30, 'Quick Quote')
  const page = await visitor.context().newPage()
  await page.goto(`${portal.services.address}Varnel/`)
  await signIn(portal, page)
  expect(await stored(page)).not.toContain('Rao')

  // Who leaves the sign-in half way was never here.
  await goTo(visitor, 'MLogin')
  await enterCredentials(visitor)
  await visitor.locator('.otp').waitFor()
  await goTo(visitor, 'MarketingPosters/greetingsForm')
  await expect.poll(() => visitor.locator('[name=agentname]').inputValue()).toBe('')
  expect(await stored(visitor)).not.toContain('Asha Verma')
  await goTo(visitor, 'MLogin')
  await enter(visitor, 'AG1001', 'Asha Verma')
  expect(await stored(visitor)).toContain('Rao')
})
