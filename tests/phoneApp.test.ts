/*
 * Walks the phone app in a real browser, with a scripted bridge standing where the phone would be.
 * A test opens the app through `portal.openApp` with the records the phone starts with, drives the
 * forms or sends shell events with `tell`, and then checks the page's text, the bridge's notes in
 * the window and the state of the services. The services last for the whole file, so registered
 * MPINs and the request log carry over from test to test, and whatever a test puts into `broken`
 * it has to clear again. Tests about time limits install a fake clock and move it on themselves.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { enterCredentials, enterOtp, goTo, startPortal } from './portal'

const portal = startPortal()

/**
 * `more` is spread last, so a test can overrule a field: `remembered({ rememberme: false })` gives
 * a phone that has an MPIN but does not sign in by itself. The value `kept` matches what
 * `register` gives the services.
 */
const remembered = (more = {}) => ({
  mpinData: {
    mobileNum: '9800000000',
    userKey: 'AG1001',
    mpin: 'kept',
    rememberme: true,
    userRole: 'Agent',
    ...more,
  },
})
const register = () => portal.services.state.mpins.set('AG1001', { digits: '1234', kept: 'kept' })
/**
 * The record is a JSON string. A disabled MPIN reads as null because `null` was written; a record
 * that was never written would make `JSON.parse` throw instead.
 */
const recordOf = (page: Page) => page.evaluate(() => JSON.parse(window.records.mpinData))
const asked = (page: Page) => page.evaluate(() => window.asked)
/** An event as the phone shell sends it. */
const tell = (page: Page, event: string) =>
  page.evaluate(name => document.dispatchEvent(new Event(name, { cancelable: true })), event)

test('a new phone greets the agent, signs in with a password, and asks for an MPIN before the landing page', async () => {
  const page = await portal.openApp()
  await page.getByText('Version:6.6.0.0.0').waitFor()
  expect(await page.locator(':focus').innerText()).toBe('Welcome to QEV Agents App')
  await page.getByRole('button', { name: 'PROCEED' }).click()
  expect(await page.locator('.links').innerText()).toBe('Access with MPIN\nForgot Password')
  await page.getByLabel('User Code').fill('AG1001')
  await page.getByLabel('Password').fill('Agent@123')
  await page.keyboard.press('Enter')
  await enterOtp(portal, page)
  await page.getByText('Welcome, Asha Verma').waitFor()

  await goTo(page, 'AgentLanding')
  await page.getByLabel('Mobile Number').fill('9800000000')
  await page.getByLabel('New MPIN').fill('4321')
  await page.getByLabel('Confirm MPIN').fill('4321')
  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByText('Your new MPIN is saved').waitFor()
  await page.getByText('Welcome, Asha Verma').waitFor()
  const record = await recordOf(page)
  expect(record).toMatchObject({
    mobileNum: '9800000000',
    userKey: 'AG1001',
    // Nobody has asked for that.
    rememberme: false,
    userRole: 'Agent',
  })
  expect(JSON.stringify(record)).not.toContain('4321')
  expect(portal.services.state.mpins.get('AG1001')?.digits).toBe('4321')
})

test('a phone that remembers the MPIN signs in without a touch, until the agent signs out', async () => {
  register()
  const page = await portal.openApp(remembered())
  await page.getByText('Welcome, Asha Verma').waitFor()
  expect(await page.evaluate(() => sessionStorage.lastAccessTime)).toBe('31/12/2026 18:05:00')

  await goTo(page, 'signout')
  await page.getByText('You have successfully logged out!').waitFor()
  expect(await recordOf(page)).toMatchObject({ mpin: '', rememberme: false })
  const logout = portal.services.log.findLast(({ address }) => address.endsWith('user/logout'))
  expect(Object.keys(logout?.body as object)).toEqual(['appId', 'deviceId'])

  // In a new page the phone's records are what they were at first, as if it had refused to forget the MPIN.
  const next = await page.context().newPage()
  // The new page runs the bridge's script again with the first records. Cutting the hash opens the
  // app at its plain address instead of the route the old page ended on.
  await next.goto(page.url().replace(/#.*/, ''))
  expect(await recordOf(next)).toMatchObject({ mpin: 'kept', rememberme: true })
  // Although the record says `rememberme: true` again, the app must wait for PROCEED and ask for
  // the MPIN, so a sign-out has to hold without the phone's help.
  await next.getByRole('button', { name: 'PROCEED' }).click()
  await next.getByLabel('MPIN').waitFor()
})

/** Each call to the phone ends in the same way. Runs in the page, before its own scripts. */
function breakPhone(fault: string) {
  // The four ways differ for the caller: `breaks` throws before there is a promise, so a `.catch`
  // on the result would not see it; `refuses` rejects; `answers nonsense` resolves to 7 whatever
  // was asked; anything else, here `says nothing`, never settles.
  const call = (): Promise<never> => {
    if (fault === 'breaks') throw new Error('Broken')
    if (fault === 'refuses') return Promise.reject(new Error('Refused'))
    return fault === 'answers nonsense' ? Promise.resolve(7 as never) : new Promise(() => {})
  }
  const store = { get: call, set: call }
  // Replaces whole members of the bridge that `openApp` set up, and adds `sql`; `device`,
  // `network` and `browser` stay as they were. Without a bridge the change would land in a
  // throwaway object and break nothing.
  Object.assign(window.phoneBridge ?? {}, {
    dialogs: { confirm: call },
    permissions: { askLocation: call, askStorage: call },
    app: { version: call, packageName: call, exit: call },
    store,
    secureStore: store,
    share: call,
    sql: { open: call },
  })
}

test.each(['says nothing', 'refuses', 'breaks', 'answers nonsense'])(
  'a phone that %s lets its agent sign in, work and sign out',
  async fault => {
    const page = await portal.openApp({}, async context => {
      await context.clock.install()
      await context.addInitScript(breakPhone, fault)
    })
    const passSeconds = (seconds: number) => page.clock.runFor(seconds * 1000)
    /** What comes only after the phone was waited for. */
    const comes = (part: Locator) =>
      expect
        .poll(async () => {
          // Each try moves the page's clock on by two seconds, so the app's own time limits run
          // out while the test spends little real time.
          await passSeconds(2)
          return part.count()
        })
        .toBe(1)
    const isFree = () => page.locator('.mask').waitFor({ state: 'detached' })
    await tell(page, 'offline')
    await tell(page, 'backbutton')
    await page.getByRole('button', { name: 'PROCEED' }).click()
    await comes(page.getByLabel('User Code'))
    await enterCredentials(page)
    await enterOtp(portal, page)
    await comes(page.getByText('Welcome, Asha Verma'))

    await goTo(page, 'MarketingPosters/marketingposters')
    await page.getByRole('button', { name: 'Share' }).first().click()
    // These 31 page seconds must be enough for the app to give up on the share; after them the
    // mask has to be gone, even if the phone never answers.
    await passSeconds(31)
    await isFree()
    await goTo(page, 'signout')
    await page.getByText('You have successfully logged out!').waitFor()
    await isFree()
  },
)

test('a phone whose own sign-in gets no answer soon lets the agent sign in by hand', async () => {
  register()
  portal.services.broken.set('loginmpin', 'hang')
  const page = await portal.openApp(remembered(), context => context.clock.install())
  // The mask shows that the automatic sign-in is under way. Moving the clock earlier could let the
  // time pass before the wait for an answer has begun.
  await page.locator('.mask').waitFor()
  await page.clock.runFor(31_000)
  await page.getByRole('button', { name: 'PROCEED' }).click()
  portal.services.broken.clear()
  await page.getByLabel('MPIN').fill('1234')
  await page.getByRole('button', { name: 'Sign In' }).click()
  await page.getByText('Welcome, Asha Verma').waitFor()
})

/** From now on the key store answers after so many seconds. Runs in the page. */
function slowDown(seconds: number) {
  // The bridge uses one object for `store` and `secureStore`, so replacing `get` here slows down
  // both. Questions already asked keep their old delay.
  const store = window.phoneBridge?.secureStore
  // The record is looked up when the time is up, not when it is asked for, so it includes changes
  // made meanwhile. A missing key gives undefined here, where the bridge's own `get` rejects.
  const answer = (key: string) => (done: (record: string) => void) =>
    void setTimeout(() => done(window.records[key]), seconds * 1000)
  if (store) store.get = key => new Promise(answer(key))
}

test('a slow key store lets its agent in with the MPIN, and one that says nothing is no reason to set a new one', async () => {
  register()
  const page = await portal.openApp(remembered({ rememberme: false }), async context => {
    await context.clock.install()
    await context.addInitScript(slowDown, 7)
  })
  const passSeconds = (seconds: number) => page.clock.runFor(seconds * 1000)
  // One second passes per try, and a hidden element does not count. With a delay of 7 it takes
  // several tries before the MPIN field shows.
  const comes = (part: Locator) =>
    expect.poll(() => passSeconds(1).then(() => part.filter({ visible: true }).count())).toBe(1)
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  await button('PROCEED').click()
  await comes(page.getByLabel('MPIN'))
  await page.getByLabel('MPIN').fill('1234')
  // An hour is as good as silence for this test. It is set after the form has opened, so that the
  // sign-in, not the form, meets the silent store.
  await page.evaluate(slowDown, 3600)
  await button('Sign In').click()
  await comes(page.getByText('Your phone does not answer. Please try again'))
  await button('OK').click()
  await page.evaluate(slowDown, 7)
  await button('Sign In').click()
  await comes(page.getByText('Welcome, Asha Verma'))

  await page.evaluate(slowDown, 3600)
  await goTo(page, 'AgentLanding')
  // The phone's record cannot be read in time, yet the MPIN is still registered, so the app must
  // offer to disable it rather than show the form for a new one.
  await comes(button('Disable MPIN'))
  expect(await page.getByLabel('New MPIN').count()).toBe(0)
})

test('a typed MPIN is checked here first, then by the service', async () => {
  register()
  const page = await portal.openApp(remembered({ rememberme: false }))
  await page.getByRole('button', { name: 'PROCEED' }).click()
  const signIn = async (mpin: string) => {
    await page.getByLabel('MPIN').fill(mpin)
    await page.getByRole('button', { name: 'Sign In' }).click()
  }
  await signIn('12')
  await page.getByText('MPIN should be 4 digit number').waitFor()
  await signIn('9999')
  await page.getByText('Invalid MPIN. Please provide a valid MPIN to proceed.').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()
  // The next digits take the place of the wrong ones.
  await page.locator('[name=mpin]:focus').waitFor()
  // Plain typing goes in at the cursor or over a selection, whereas `fill` would empty the field
  // first and hide it if the wrong digits were left in place.
  await page.keyboard.type('1234')
  await page.keyboard.press('Enter')
  await page.getByText('Welcome, Asha Verma').waitFor()
})

test('an MPIN that is no longer good is withdrawn, and leads to the password', async () => {
  // The phone still holds `kept`, but the services know no MPIN any more, so the automatic sign-in
  // is refused.
  portal.services.state.mpins.clear()
  const page = await portal.openApp(remembered())
  await page.getByText('Your MPIN has disabled, Please request for new MPIN').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()
  await page.getByLabel('User Code').waitFor()
  expect(await recordOf(page)).toMatchObject({ mpin: '', rememberme: false, userKey: 'AG1001' })

  // The digits may be good again, also where the form for them has just been refused.
  const mobileHasChanged = { resultInfoList: [{ resultCode: '30628' }] }
  portal.services.broken.set('loginmpin', mobileHasChanged)
  await page.getByRole('link', { name: 'Access with MPIN' }).click()
  await page.getByLabel('MPIN').fill('1234')
  await page.getByRole('button', { name: 'Sign In' }).click()
  await page.getByText('your registered Mobile number has been changed').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()
  portal.services.broken.clear()
  await page.getByRole('link', { name: 'Access with MPIN' }).click()
  await page.getByLabel('MPIN').waitFor()
})

test('the back button asks before it leaves the application, and closes a message as its own button does', async () => {
  const page = await portal.openApp()
  await page.getByText('PROCEED').waitFor()
  await tell(page, 'backbutton')
  // The bridge's `confirm` answers 2 each time, which the app takes as a yes, so `exit` follows
  // the question.
  await expect.poll(() => asked(page)).toEqual(['Confirm: Want to exit the application?', 'exit'])

  // A made-up token makes the page look signed in, so that opening a route ends in the message
  // about the expired session.
  await page.evaluate(() => sessionStorage.setItem('securityInfo', 'token'))
  await goTo(page, 'offlineAccess')
  await page.getByText('Your session has expired, please login again.').waitFor()
  await tell(page, 'backbutton')
  await page.waitForURL('**#Login')
  expect(await page.evaluate(() => sessionStorage.securityInfo)).toBeUndefined()
})

test('at home the back button closes what is open, and does not leave the application', async () => {
  portal.services.state.mpins.set('AG1001', { digits: '1234', kept: 'kept' })
  const page = await portal.openApp(remembered())
  for (const [button, opened] of [
    [/^Notifications/, '.notificationwindow'],
    ['Sign out', 'dialog[open]'],
  ] as const) {
    await page.getByRole('button', { name: button }).click()
    await page.locator(opened).waitFor()
    await tell(page, 'backbutton')
    await page.locator(opened).waitFor({ state: 'hidden' })
  }
  expect(await asked(page)).toEqual([])
  await page.getByText('Welcome, Asha Verma').waitFor()
})

test('a phone without a connection says so, and fetches the key once there is one', async () => {
  const page = await portal.openApp()
  await page.addInitScript(() => {
    const disconnect = () => Object.assign(window.phoneBridge?.network ?? {}, { type: 'none' })
    // Waits for the first `readystatechange`, when the bridge is already there to be changed. The
    // script is added after `openApp`, so it takes effect with the reload.
    document.addEventListener('readystatechange', disconnect, { once: true })
  })
  await page.reload()
  await page.getByText('PROCEED').waitFor()
  const keys = () => portal.services.log.filter(({ address }) => address.endsWith('appdatacss')).length
  const before = keys()
  // Two rounds without a connection, yet one message is expected below: the app must not repeat it
  // until a connection has come and gone.
  for (const _ of [1, 2]) {
    await tell(page, 'touchstart')
    await tell(page, 'offline')
  }
  await page.evaluate(() => Object.assign(window.phoneBridge?.network ?? {}, { type: 'wifi' }))
  await tell(page, 'online')
  await expect.poll(keys).toBe(before + 1)
  expect(await asked(page)).toEqual([expect.stringContaining('No Internet Connection: ')])
  await tell(page, 'offline')
  expect(await asked(page)).toHaveLength(2)
})

test('a phone that remembers the MPIN signs in as soon as there is a connection', async () => {
  register()
  const page = await portal.openApp(remembered(), context =>
    context.addInitScript(() => Object.assign(window.phoneBridge?.network ?? {}, { type: 'none' })),
  )
  await page.getByText('PROCEED').waitFor()
  expect(await page.getByRole('alertdialog').count()).toBe(0)
  await page.evaluate(() => Object.assign(window.phoneBridge?.network ?? {}, { type: 'wifi' }))
  await tell(page, 'online')
  await page.getByText('Welcome, Asha Verma').waitFor()
})

test('an MPIN can be disabled at home', async () => {
  register()
  const page = await portal.openApp(remembered())
  await page.getByRole('button', { name: 'Disable MPIN' }).click()
  await page.getByRole('button', { name: 'Yes' }).click()
  await page.getByText('Your MPIN has been disabled successfully').waitFor()
  expect(portal.services.state.mpins.size).toBe(0)
  await page.getByRole('button', { name: 'OK' }).click()
  await page.getByRole('button', { name: 'Set MPIN' }).waitFor()
  expect(await recordOf(page)).toBeNull()
})

test('who has forgotten the MPIN is asked for a new one after the password, and can put it off', async () => {
  register()
  const page = await portal.openApp(remembered({ rememberme: false }))
  await page.getByRole('button', { name: 'PROCEED' }).click()
  await page.getByRole('link', { name: 'Forgot MPIN' }).click()
  await page.getByLabel('User Code').fill('AG1001')
  await page.getByLabel('Password').fill('Agent@123')
  await page.keyboard.press('Enter')
  await enterOtp(portal, page)
  await page.getByRole('button', { name: 'Later' }).click()
  await page.getByRole('button', { name: 'Set MPIN' }).click()

  portal.services.broken.set('registermpin', { status: 200 })
  await page.getByLabel('Mobile Number').fill('9800000000')
  await page.getByLabel('New MPIN').fill('4321')
  await page.getByLabel('Confirm MPIN').fill('4321')
  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByText('Unable to Connect the service').waitFor()
  expect(await recordOf(page)).toMatchObject({ mpin: 'kept' })
  await page.getByRole('button', { name: 'OK' }).click()
  portal.services.broken.clear()

  // Who doesn't wait for a slow answer has the new MPIN all the same, on the phone as well.
  let answer = () => {}
  // The request goes through to the service at once, but the page gets its response when the test
  // calls `answer`. Until that response is in, `answer` does nothing.
  await page.route('**/registermpin', async route => {
    const response = await route.fetch()
    answer = () => void route.fulfill({ response })
  })
  // Typed with a leading zero and a space: `098000 00001` has to be stored as 9800000001, as
  // checked below. The two MPIN fields still hold 4321 from the failed try.
  await page.getByLabel('Mobile Number').fill('098000 00001')
  await page.getByRole('button', { name: 'Save' }).click()
  // The service must have the new digits before the agent goes back, so that the page is left
  // after the change but before its answer.
  await expect.poll(() => portal.services.state.mpins.get('AG1001')?.digits).toBe('4321')
  await page.goBack()
  await page.getByText('Welcome, ').waitFor()
  answer()
  await page.getByText('Your new MPIN is saved').waitFor()
  const { mpin, mobileNum } = await recordOf(page)
  expect([mpin === 'kept', mobileNum]).toEqual([false, '9800000001'])

  // Once it is set, the way back leads past the form.
  await goTo(page, 'GenerateOTP')
  await page.getByLabel('Mobile Number').fill('9800000001')
  await page.getByLabel('New MPIN').fill('4321')
  await page.getByLabel('Confirm MPIN').fill('4321')
  await page.getByLabel('Remember Me').check()
  await page.unroute('**/registermpin')
  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByText('Welcome, ').waitFor()
  expect((await recordOf(page)).rememberme).toBe(true)
  await page.goBack()
  await page.getByText('Welcome, ').waitFor()
  expect(await page.getByLabel('New MPIN').count()).toBe(0)
})
