/*
 * Drives browser pages through the sign-in, the first-password link, the idle session and the
 * report of filled decoys, and checks the result on the page, in sessionStorage and in the
 * services' own state. One portal serves the whole file, so accounts, tokens, one-time passwords
 * and the request log carry over from test to test. That is why counts from the log are compared
 * with a count taken before, and why a changed password and the entries in `broken` are put back.
 * Faults come from two sides: `portal.services.broken` makes the service answer badly, while
 * `page.route` steps in between browser and service.
 */
import type { Route } from 'playwright-core'
import { describe, expect, test } from 'vitest'
import { Refused } from '../services/server'
import type { Account } from '../services/state'
import { delay, enterCredentials, enterOtp, goTo, signIn, startPortal } from './portal'

const portal = startPortal()

test('an agent signs in with a one-time password, and out again', async () => {
  const page = await portal.visit({ phone: true })
  expect(page.url()).toContain('#MLogin')

  await page.getByRole('button', { name: 'Sign In' }).click()
  // The form is sent empty. Comparing the whole list also proves the order of the messages and
  // that no third one is visible.
  await expect
    .poll(() => page.locator('.errormsg:visible').allInnerTexts())
    .toEqual(['Please enter your User Code', 'Please enter your Password'])

  await page.getByLabel('User Code').fill('AG1001')
  await page.getByLabel('Password').fill('Agent@123')
  await page.keyboard.press('Enter')
  await page.locator('.otp').waitFor()
  await page.getByRole('button', { name: 'Submit' }).click()
  await page.getByText('Please enter OTP').waitFor()
  // The field keeps what stands before the first character that is no digit: '12a4' becomes '12',
  // and not '124'.
  await page.getByLabel('Enter OTP').fill('12a4')
  expect(await page.getByLabel('Enter OTP').inputValue()).toBe('12')
  // Six digits get past the check for an empty field, so this refusal comes as 'Invalid OTP'
  // instead of 'Please enter OTP'.
  await page.getByLabel('Enter OTP').fill('000000')
  await page.keyboard.press('Enter')
  await page.getByText('Invalid OTP').waitFor()
  await page.getByRole('button', { name: 'Resend OTP' }).click()
  await page.getByText('OTP has been sent to registered Email').waitFor()
  await page.getByText('Resend OTP link will Enable in 30 seconds').waitFor()
  await enterOtp(portal, page)

  await page.getByText('Welcome, Asha Verma').waitFor()
  // The spread turns the storage into a plain object that can be handed from the browser to the
  // test. It is also a snapshot: the token in it is still needed after the sign-out has removed it
  // from the page. Storage holds strings, hence 'false' in quotes below.
  const record = await page.evaluate(() => ({ ...sessionStorage }))
  expect(record).toMatchObject({
    userRole: 'Agent',
    userId: 'AG1001',
    profileUserName: 'Asha Verma',
    lastAccessTime: '2026/12/31 18:05:00',
    verified: 'false',
    isNRI: 'false',
    fromLogedInUser: '/Varnel/',
    selectedDisplayValue: 'Agent',
  })
  // securityInfo has to be a token that the services really issued, not just some text.
  expect(portal.services.state.tokens.has(record.securityInfo)).toBe(true)
  // toMatchObject ignores additional keys, so that these two are absent needs checks of its own.
  expect(record).not.toHaveProperty('agentIdamId')
  expect(record).not.toHaveProperty('agentOtpRef')

  await goTo(page, 'signout')
  await page.getByText('You have successfully logged out!').waitFor()
  expect(page.url()).toContain('#Feedback')
  // Polled, because the goodbye may be on the page before the services have dropped the token.
  await expect.poll(() => portal.services.state.tokens.has(record.securityInfo)).toBe(false)
  // The sign-out removes the token but leaves the role in the tab.
  expect(await page.evaluate(() => [sessionStorage.securityInfo, sessionStorage.userRole])).toEqual([
    undefined,
    'Agent',
  ])
})

test('what an agent types and sends before the application is there is not lost', async () => {
  const page = await portal.visit()
  // Holds the application's script back until arrive() is called, so that the typing below meets
  // the bare page.
  const arrive = await delay(page, '**/index-*.js')
  // With 'commit' the call returns once the page begins to arrive. Waiting for the load event
  // would wait for the script that is being held.
  await page.reload({ waitUntil: 'commit' })
  await page.getByLabel('User Code').pressSequentially('AG101')
  // The cursor now stands before the last character, as in AG10|1. The '0' typed after the
  // application has arrived makes AG1001 only if text, focus and cursor all survived; with the
  // cursor at the end it would be AG1010.
  await page.keyboard.press('ArrowLeft')
  arrive()
  await page.locator('.agentloginview').waitFor()
  await page.keyboard.type('0')
  expect(await page.getByLabel('User Code').inputValue()).toBe('AG1001')

  await page.unroute('**/index-*.js')
  // The handler fills in and sends the form before it lets the script through, so Enter is certain
  // to come too early. That the one-time password is asked for afterwards shows that the early
  // Enter was remembered.
  await page.route('**/configurls.js*', async route => {
    await page.getByLabel('User Code').fill('AG1001')
    await page.getByLabel('Password').fill('Agent@123')
    await page.keyboard.press('Enter')
    await route.continue()
  })
  await page.reload({ waitUntil: 'commit' })
  await page.locator('.otp').waitFor()

  // Who follows a link instead finds nothing of the form there.
  await page.unroute('**/configurls.js*')
  await page.route('**/configurls.js*', async route => {
    await goTo(page, 'LoginAgentLocator/Login')
    await route.continue()
  })
  // The query makes this another address and so a full load. With a difference in the hash alone
  // the browser would stay on the loaded page and ask for no scripts.
  await page.goto(`${portal.services.address}Varnel/?new`, { waitUntil: 'commit' })
  await page.getByRole('heading', { name: 'Agent Locator' }).waitFor()
  expect(await page.getByLabel('Password').count()).toBe(0)
})

test('the page asks again for the scripts that it needs, and then offers to reload', async () => {
  const page = await portal.visit()
  const needed = ['**/index-*.js', '**/configurls.js*']
  // Each route fails one request and then steps aside. The sign-in below can work only if both
  // scripts were asked for a second time.
  for (const file of needed) await page.route(file, route => route.abort(), { times: 1 })
  await page.reload()
  await page.getByLabel('User Code').fill('AG1001')
  await page.getByLabel('Password').fill('Agent@123')
  await page.keyboard.press('Enter')
  await page.locator('.otp').waitFor()

  // Without `times` every attempt fails, so the page has to give up and say so.
  await page.route(needed[1], route => route.abort())
  await page.goto(`${portal.services.address}Varnel/?new`)
  await page.getByText('The page could not be loaded completely.').waitFor()
  // Has to come before the click, or the reload would run into the same failure.
  await page.unroute(needed[1])
  await page.getByRole('button', { name: 'Reload' }).click()
  await page.locator('.agentloginview').waitFor()
})

test('the language is chosen at the sign-in, which keeps the user code, and the next session begins with it', async () => {
  const page = await portal.visit({ phone: true })
  await page.getByLabel('User Code').fill('AG1001')
  // Without a connection the page stays.
  await page.context().setOffline(true)
  await page.getByLabel('Language').selectOption('हिंदी')
  await page.getByText('Sorry,Network error').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()
  // The list goes back to the language the page is still in. Options are selected by their visible
  // text here, while inputValue gives the option's value.
  expect(await page.getByLabel('Language').inputValue()).toBe('IN_En')
  await page.context().setOffline(false)
  await page.getByLabel('Language').selectOption('हिंदी')
  // Finding the field by its Hindi label proves the change of language, and its value proves that
  // the user code came along.
  await expect.poll(() => page.getByLabel('यूज़र कोड').inputValue()).toBe('AG1001')
  // Somebody remembers the password after all.
  await page.getByRole('link', { name: 'पासवर्ड भूल गए' }).click()
  await page.getByLabel('कैप्चा').waitFor()
  await page.goBack()
  await page.getByLabel('पासवर्ड').waitFor()
  expect(await page.getByLabel('यूज़र कोड').inputValue()).toBe('AG1001')

  // A new page in the same context shares cookies and localStorage but has a sessionStorage of its
  // own. Hindi here therefore can't come from the first tab's memory.
  const later = await page.context().newPage()
  await later.goto(`${portal.services.address}Varnel/`)
  await later.getByLabel('यूज़र कोड').waitFor()
  // Something else than a language in the tab's memory is none.
  await later.evaluate(() => sessionStorage.setItem('yuqLocaleValue', 'CA_Fr'))
  // A reload keeps sessionStorage, so the page starts with 'CA_Fr' in it and must pass it over for
  // the language chosen before.
  await later.reload()
  await later.getByLabel('यूज़र कोड').waitFor()
})

describe('a refused sign-in says why and keeps what was typed', () => {
  const cases: [userId: string, password: string, text: string][] = [
    ['AG1002', 'wrong', 'The entered Password is invalid. Please enter a valid Password.'],
    ['NOBODY', 'Agent@123', 'Invalid Agent Code'],
    ['AG2001', 'Agent@123', 'Your account is locked. Kindly try again after 30 minutes.'],
    ['AG2002', 'Agent@123', 'Your password has been expired by the administrator.'],
    ['AG2003', 'Agent@123', 'Selected Role is currently disabled for this user.'],
    ['AG2005', 'Agent@123', 'User has already logged in another machine, please try again later'],
    ['AG2006', 'Agent@123', 'Validation status is pending'],
  ]

  // The two placeholders take the user code and the password; the expected text stays out of the
  // test's name.
  test.each(cases)('%s with %s', async (userId, password, text) => {
    const page = await portal.visit()
    await page.getByLabel('User Code').fill(userId)
    await page.getByLabel('Password').fill(password)
    await page.keyboard.press('Enter')
    await page.getByText(text).waitFor()
    // Waiting for the text first matters, as count() looks once and doesn't wait. No overlay may
    // be left over the form.
    expect(await page.locator('.mask').count()).toBe(0)
    // AG2002, whose password has expired, is exempt from this check. With the others the user code
    // must still stand in its field.
    if (userId !== 'AG2002') expect(await page.locator('[name=userId]').inputValue()).toBe(userId)
    expect(await page.evaluate(() => sessionStorage.securityInfo)).toBeUndefined()
  })
})

test('who has mistyped a password or a code types it again, over what stands there', async () => {
  // tap() needs a context with touch, which the phone variant gives.
  const page = await portal.visit({ phone: true })
  // Sends a wrong entry and then types the right one blindly, without touching the field. That
  // works only if the page has put the cursor there and selected the old text: otherwise the
  // password would read 'Agent@132Agent@123', or the keys would go elsewhere. `right` is a
  // function so that a code is looked up when it is typed and not when the call is made. `inBox`
  // is for errors that come in a box, which has to be closed first.
  const retype = async (label: string, wrong: string, right: () => string, reason: string, inBox = false) => {
    await page.getByLabel(label).fill(wrong)
    await page.locator('.zv_button.main button').tap()
    await page.getByText(reason).waitFor()
    if (inBox) {
      await page.getByRole('button', { name: 'OK' }).tap()
      // A browser tells of a closed box a moment later, when the cursor goes on.
      await page.locator('.messagebox').waitFor({ state: 'detached' })
    }
    await page.keyboard.type(right())
    expect(await page.getByLabel(label).inputValue()).toBe(right())
  }
  const account = portal.services.state.find('AG1002') as Account
  // A Map keeps the order of insertion, so its last value is the newest code as long as each code
  // has a key of its own. With no code sent yet this throws.
  const lastOtp = () => [...portal.services.state.otps.values()].slice(-1)[0].otp
  await page.getByLabel('User Code').fill('AG1002')
  await retype('Password', 'Agent@132', () => account.password, 'The entered Password is invalid.')
  // With two failures on record the next wrong password is the third, which brings the box instead
  // of the message in the form.
  account.failures = 2
  await retype('Password', 'Agent@132', () => account.password, 'three or more unsuccessful attempts', true)
  await page.keyboard.press('Enter')
  await retype('Enter OTP', '000000', lastOtp, 'Invalid OTP')
  await page.keyboard.press('Enter')
  await page.getByText('Welcome, Ravi Nair').waitFor()
})

test('a service that fails or answers nonsense leaves a clear message, and the form as it was', async () => {
  const page = await portal.visit()
  await page.getByLabel('User Code').fill('AG1001')
  await page.getByLabel('Password').fill('Agent@123')
  const generic = 'Unable to connect to the network, please try again later.'
  // Pairs of an answer and the text it must lead to: an error status, an empty body, a body that
  // isn't JSON, an object without the expected names, and one with the expected names but values
  // of the wrong kind. The empty body alone has a text of its own.
  const faults: [unknown, string][] = [
    [new Refused(503, 'Busy'), generic],
    [new Refused(200, ''), 'Your entry does not match with our records'],
    [new Refused(200, '<html>A gateway</html>'), generic],
    [new Refused(200, { other: [1] }), generic],
    [new Refused(200, { status: 200, resultInfoList: 'none', data: 7, appList: {} }), generic],
  ]
  for (const [fault, text] of faults) {
    // Stays in force until the next round replaces it, and the last one until clear().
    portal.services.broken.set('customerauthenticate', fault as Refused)
    await page.getByRole('button', { name: 'Sign In' }).click()
    await page.getByText(text).waitFor()
    // The overlay may go a moment after the text appears. The next click needs it gone.
    await expect.poll(() => page.locator('.mask').count()).toBe(0)
    expect(await page.getByLabel('Password').inputValue()).toBe('Agent@123')
  }
  portal.services.broken.clear()
  await page.keyboard.press('Enter')
  // The service takes the one-time password, and its answer is lost.
  await page.route('**/validateotp', route => route.fetch().then(() => route.abort()), { times: 1 })
  // route.fetch() lets the service handle the code before the browser is told of a failure. That
  // code may be spent, so the way on is a new one by 'Resend OTP'.
  await enterOtp(portal, page)
  await page.getByRole('button', { name: 'OK' }).click()
  await page.getByText('your OTP may have been used').waitFor()
  await page.getByRole('button', { name: 'Resend OTP' }).click()
  await page.getByText('OTP has been sent').waitFor()
  await enterOtp(portal, page)
  await page.getByText('Welcome, ').waitFor()
})

test('who presses Enter again while the service thinks does not sign in twice, and who types on isn’t disturbed', async () => {
  const page = await portal.visit()
  const attempts = () =>
    portal.services.log.filter(({ address }) => address.endsWith('customerauthenticate')).length
  // Earlier tests have signed in, too, so only the difference counts.
  const before = attempts()
  // The request is logged but gets no answer, which keeps the page waiting while Enter is pressed
  // again.
  portal.services.broken.set('customerauthenticate', 'hang')
  await page.getByLabel('User Code').fill('AG1001')
  await page.getByLabel('Password').fill('Agent@123')
  await page.keyboard.press('Enter')
  await expect.poll(attempts).toBe(before + 1)
  await page.keyboard.press('Enter')
  // That nothing happens can't be polled for. The pause gives a second request time to reach the
  // log.
  await page.waitForTimeout(200)
  expect(attempts()).toBe(before + 1)
  portal.services.broken.clear()

  await page.reload()
  const goOn = await delay(page, '**/customerauthenticate')
  await page.getByLabel('User Code').fill('AG1002')
  await page.getByLabel('Password').fill('Wrong@123')
  await page.keyboard.press('Enter')
  await page.getByLabel('User Code').focus()
  // Takes the '2' off AG1002 while the answer is held, leaving AG100. The '1' typed after the
  // error completes AG1001; had the error moved the cursor, it would have landed in the password.
  await page.keyboard.press('Backspace')
  goOn()
  // The error wants the cursor in the password.
  await page.getByText('Password Guidelines').waitFor()
  await page.keyboard.type('1')
  expect(await page.getByLabel('User Code').inputValue()).toBe('AG1001')
})

test('a link from an e-mail lets an agent set a first password', async () => {
  const page = await portal.visit()
  const open = (link: string) => goTo(page, `OtpPassword/${link}`)
  await open('used')
  await page.getByText('Link has been used and valid only for once').waitFor()

  // The link is opened once while the service fails and once more afterwards. The failure must not
  // leave it unusable.
  portal.services.broken.set('validlink', new Refused(503, 'Busy'))
  await open('AG1001/first=')
  await page.getByText('Sorry,Network error').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()
  portal.services.broken.clear()

  await open('AG1001/first=')
  await page.getByLabel('Enter OTP').waitFor()
  // Without a second argument the confirmation equals the password, so just the mismatch below has
  // to name both.
  const fill = async (password: string, confirmation = password) => {
    await page.locator('[name=newpassword]').fill(password)
    await page.getByLabel('Confirm Password').fill(confirmation)
    await page.getByRole('button', { name: 'Proceed' }).click()
  }
  const [sent] = [...portal.services.state.otps.values()].slice(-1)
  await page.getByLabel('Enter OTP').fill(sent.otp)
  // '_abcD1' has six characters, so it isn't its length that gets it refused.
  await fill('_abcD1')
  await page.getByText('Password should be minimum 6 characters').waitFor()
  await fill('Secret#1', 'Secret#2')
  await page.getByText('New Password and Confirmation Password entries do not match !').waitFor()
  await fill('Secret#1')
  await page.locator('.agentloginview').waitFor()
  const account = portal.services.state.find('AG1001')
  expect(account?.password).toBe('Secret#1')
  // The other tests sign in with the old password on the same shared account.
  if (account) account.password = 'Agent@123'

  // The way back leads to no form that nobody could use any more.
  await page.goBack()
  await page.waitForURL('**/#MLogin')
  expect(await page.locator('.otpandpassword').count()).toBe(0)
})

test('a session that nobody uses ends after a question', async () => {
  // The clock must be in place before the page sets its timers, or they would run on real time and
  // passMinutes would not move them.
  const page = await portal.visit({ before: context => context.clock.install() })
  await signIn(portal, page)
  const passMinutes = (minutes: number) => page.clock.runFor(minutes * 60_000)
  // Three minutes, a movement of the mouse and three more bring no question, though six have
  // passed: the movement restarts the count. Another 1.2 make 4.2 idle minutes, and then it comes.
  await passMinutes(3)
  await page.mouse.move(200, 200)
  await passMinutes(3)
  expect(await page.getByText('Session Restore').count()).toBe(0)
  await passMinutes(1.2)
  await page
    .getByText(/Your session will expire in \d+ seconds. Do you want to extend the session\?/)
    .waitFor()
  await page.getByRole('button', { name: 'Yes' }).click()
  await expect.poll(() => page.locator('dialog').count()).toBe(0)

  await page.reload()
  await page.getByText('Welcome, Asha Verma').waitFor()
  // The count starts afresh after the reload. The question stands after 4.2 minutes, and one more
  // minute without an answer ends the session.
  await passMinutes(4.2)
  await page.getByText('Session Restore').waitFor()
  await passMinutes(1)
  await page.getByText('Your session has expired, please login again.').waitFor()
  // The message about the end has to replace the question, not open on top of it.
  await expect.poll(() => page.locator('dialog[open]').count()).toBe(1)
  await page.getByRole('button', { name: 'ok' }).click()
  await page.getByLabel('User Code').waitFor()
})

test('entries that no person makes are reported, and go on', async () => {
  const page = await portal.visit()
  const reports = () =>
    portal.services.log.filter(({ address }) => address.endsWith('applog')).map(({ body }) => body)
  const before = reports().length
  // Setting a value from a script fires no event, so the input event is sent by hand. Were the
  // field missing, nothing would be reported and the polls below would fail.
  await page.evaluate(() => {
    const decoy = document.querySelector<HTMLInputElement>('[name=appName]')
    if (!decoy) return
    decoy.value = 'robot'
    decoy.dispatchEvent(new Event('input'))
  })
  // The service that knows the address can't be had, and has nothing to say.
  const faults: [string, (route: Route) => Promise<void>][] = [
    ['NULL', route => route.abort()],
    ['', route => route.fulfill({ contentType: 'text/javascript', body: 'tell("nobody")' })],
  ]
  // `at` counts from 0, so the rounds expect one and two reports more than before. The wrong
  // password keeps the page at the sign-in for the next round.
  for (const [at, [said, answer]] of faults.entries()) {
    await page.route('**/ipinformation*', answer, { times: 1 })
    await enterCredentials(page, 'Wrong#123')
    await expect.poll(() => reports().length).toBe(before + at + 1)
    expect(reports().at(-1)).toMatchObject({ logIp: said, clientInfo: said })
  }
  // The decoy still holds 'robot', yet the right credentials get in. This third report has a
  // working lookup behind it and so names the address.
  await signIn(portal, page)
  await expect.poll(() => reports().length).toBe(before + 3)
  expect(reports().at(-1)).toMatchObject({
    logType: 'HIDDEN FIELD : BOT  PREVENTION',
    logIp: '203.0.113.7',
    clientInfo: '{ip:203.0.113.7}',
    userId: 'AG1001',
    userRole: 'Agent',
  })
})
