/*
 * Brings agents, customers and managers into the portal by its different ways in, often over a
 * quote that somebody else left unfinished, and then reads the browser's storage to see whose
 * session it is. The function who gathers that answer, and the tests compare it with what the way
 * in should give. Several tests hold back a script, an answer or the phone itself and let it go at
 * a chosen moment, so that a late step meets a page that has moved on. All tests share one portal,
 * and with it the state and the broken answers of its services.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { Refused } from '../services/server'
import type { Account } from '../services/state'
import { delay, enterCredentials, enterOtp, goTo, letIn, startPortal } from './portal'
import { begin } from './quotes'

const portal = startPortal()

/**
 * The name must match in full and in case, so 'ok' and 'OK' are different buttons here.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Whose session it is, whether a customer's data are in it, and for whom such data wait on the device. */
const who = (page: Page) =>
  page.evaluate(() => {
    // Name and agent code fall back to an empty string, but userId and the token stay undefined
    // when they are missing. Tests that expect nobody to be in look for that undefined token.
    const { profileUserName = '', userId, userRole, agentCode = '', securityInfo } = sessionStorage
    // The surname Rao marks a customer's data: wherever it turns up in a storage, that storage
    // counts as holding the quote. The session storage gives quote, the local storage gives waits.
    const [quote, waits] = [sessionStorage, localStorage].map(all =>
      JSON.stringify({ ...all }).includes('Rao'),
    )
    // Waiting data are expected under a copyOfWork/ entry. If the surname lay elsewhere in the
    // local storage, there would be nothing to parse and the test would fail with an error.
    const copy = Object.keys(localStorage).find(name => name.startsWith('copyOfWork/')) ?? ''
    const waitsFor = waits ? JSON.parse(localStorage[copy]).unfinishedWorkOf : ''
    return { name: profileUserName, userId, userRole, agentCode, token: securityInfo, quote, waitsFor }
  })

/**
 * Waiting for the list of plans makes sure that the quote has come far enough to be worth keeping
 * before the caller goes on.
 */
async function leaveQuote(page: Page, userId: string) {
  await letIn(portal, page, userId)
  await begin(page, 30, 'Quick Quote')
  await page.getByText('(Plan-').first().waitFor()
}

/**
 * Ends the session without signing out, which leaves the quote waiting on the device for the agent
 * who began it.
 */
async function expire(page: Page) {
  await goTo(page, 'offlineAccess')
  await press(page, 'ok')
}

async function fillIn(page: Page, label: string, userId: string) {
  await page.getByLabel(label).fill(userId)
  await page.getByLabel('Password').fill('Agent@123')
}

const manager = { name: '', userId: '', userRole: 'CLASS_1_OFFICER' }

/**
 * Each way in comes with what who must find afterwards. The test below takes an entry for an
 * agent's if it has the key agentCode, so that key must be left out for anybody else, even as an
 * empty string.
 */
const waysIn: Record<string, { enter: (page: Page) => Promise<unknown>; is: object }> = {
  'an agent’s password': {
    async enter(page) {
      await page.goto(`${portal.services.address}Varnel/`)
      await enterCredentials(page)
      await enterOtp(portal, page)
    },
    is: { name: 'Asha Verma', userId: 'AG1001', userRole: 'Agent', agentCode: 'AG1001' },
  },
  'a customer’s password': {
    async enter(page) {
      await page.goto(`${portal.services.address}Pelvo/`)
      await fillIn(page, 'User ID/Email/Mobile', 'CU2002')
      await page.getByLabel('Date of Birth').fill('21071968')
      await page.keyboard.press('Enter')
    },
    is: { name: 'Meena Iyer', userId: 'CU2002', userRole: 'Customer' },
  },
  'a social service': {
    async enter(page) {
      // The key in the address is worth something only because the services are told here whose it
      // is.
      portal.services.state.socialKeys.set('key', 'CU2002')
      await page.goto(`${portal.services.address}Pelvo/#SocialLogin/key/google`)
    },
    is: { name: '', userId: '', userRole: 'Customer' },
  },
  'a branch manager’s password': {
    async enter(page) {
      await page.goto(`${portal.services.address}Varnel/`)
      await page.getByLabel('Login as').selectOption('Branch Manager')
      await fillIn(page, 'QEV Email-Id', 'priya.menon@qev.example')
      await page.getByLabel('Date of Birth').fill('14081974')
      await page.keyboard.press('Enter')
    },
    is: { ...manager, name: 'Priya Menon', userId: 'priya.menon@qev.example' },
  },
}

test.each(Object.entries(waysIn))(
  'who comes in by %s is nobody else, whoever was here before, and an agent’s quote waits until another agent comes',
  async (_, { enter, is }) => {
    // Each way in is tried on a fresh device, after the same agent and after another one. The
    // entry undefined stands for the fresh device, where nothing is left or expired first.
    for (const before of [undefined, 'AG1001', 'AG1002']) {
      const page = await portal.visit()
      if (before) {
        await leaveQuote(page, before)
        await expire(page)
      }
      await enter(page)
      // The button need not be visible, since it may sit in a closed menu; that it is in the page
      // is enough.
      await page.getByRole('button', { name: 'Sign out' }).first().waitFor({ state: 'attached' })
      const { token, ...found } = await who(page)
      const isAgent = 'agentCode' in is
      const isSame = isAgent && before === 'AG1001'
      // Work waits on for its owner unless another agent comes in. After AG1002, a customer or
      // manager leaves waitsFor at AG1002, while AG1001 makes it empty. After AG1001, the same
      // agent has the quote back in the session and the copy is still there.
      const waitsFor = (isSame || !isAgent) && before ? before : ''
      // The empty agentCode comes before the spread, so that an agent's own code replaces it. The
      // token is compared apart, as it is new with each session.
      expect(found, `after ${before}`).toEqual({ agentCode: '', ...is, quote: isSame, waitsFor })
      expect(portal.services.state.tokens.has(token)).toBe(true)
      await page.context().close()
    }
  },
)

test('a manager who comes by a mailed link into an agent’s window is no agent there', async () => {
  const { broken, state } = portal.services
  const page = await portal.visit()
  await leaveQuote(page, 'AG1001')
  const found = { validUsers: 'CU2002', userData: 'meena.iyer@qev.example' }
  // The link is answered with an account that is not the one in the window, and the sign-in that
  // follows has to be for this account.
  broken.set('duplicate/validlink', { status: 200, resultInfoList: [{ resultCode: 'BM00028' }], ...found })
  await goTo(page, 'DuplicateUser/link=')
  await fillIn(page, 'User ID', 'CU2002')
  await page.keyboard.press('Enter')
  await page.getByText('Farida Sheikh').waitFor()
  const { token, ...manager } = await who(page)
  const nobody = { name: '', userId: '', agentCode: '', quote: false }
  // The quote has left the session but still waits on the device for AG1001. Name, userId and
  // agent code are empty, so nothing of the agent clings to the manager.
  expect(manager).toEqual({ ...nobody, userRole: 'CLASS_1_OFFICER', waitsFor: 'AG1001' })
  expect(state.tokens.get(token)?.userId).toBe('meena.iyer@qev.example')
  broken.clear()
})

/**
 * Builds the record a phone keeps and at the same time tells the services of it. Both sides hold
 * the same word 'kept', which ties the record to its digits, so a record made by hand would be
 * unknown to the services.
 */
const mpinOf = (userKey: string) => {
  portal.services.state.mpins.set(userKey, { digits: '1234', kept: 'kept' })
  return { mobileNum: '98', userKey, mpin: 'kept', rememberme: true, userRole: 'Agent' }
}
/**
 * The record is made here in the test and handed into the page, because code that runs there
 * cannot reach mpinOf. The phone's store holds text, hence the JSON.
 */
const remember = (page: Page, userKey: string) =>
  page.evaluate(record => {
    window.records.mpinData = JSON.stringify(record)
  }, mpinOf(userKey))

test('a phone that remembers another agent’s MPIN asks whoever is led to the sign-in', async () => {
  const page = await portal.openApp()
  const proceed = page.getByRole('button', { name: 'PROCEED' })
  await proceed.waitFor()
  await goTo(page, 'MLogin')
  await enterCredentials(page)
  await enterOtp(portal, page)
  await page.getByText('Welcome, Asha Verma').waitFor()
  await begin(page, 30, 'Quick Quote')
  await page.getByText('(Plan-').first().waitFor()

  // The agent in the session is AG1001, and from here on the phone remembers AG1002. The two must
  // differ when the session ends, or the phone would simply let her in again.
  await remember(page, 'AG1002')
  await expire(page)
  await proceed.waitFor()
  // None of these routes may lead round the question. The click on PROCEED after the loop works
  // only if the question is still there after the last of them.
  for (const route of ['Otp', 'OtpPassword', 'BranchManager', 'MLogin', 'Login']) await goTo(page, route)
  await proceed.click()
  // That is the other one's business.
  await page.getByRole('link', { name: 'Forgot MPIN' }).click()
  await enterCredentials(page)
  await page.locator('.otp').waitFor()
  await page.goBack()
  await page.goForward()
  await proceed.waitFor()
  // That nothing happens cannot be waited for, so a sign-in that ought not to come is given half a
  // second to show itself.
  await page.waitForTimeout(500)
  expect(await who(page)).toMatchObject({ name: '', token: undefined })

  await goTo(page, 'ForgotMPINT')
  await enterCredentials(page)
  await enterOtp(portal, page)
  await page.getByText('(Plan-').first().waitFor()
  expect(await who(page)).toMatchObject({ name: 'Asha Verma', userId: 'AG1001', quote: true })

  // After her own session the phone brings her back.
  await remember(page, 'AG1001')
  await expire(page)
  await page.getByText('(Plan-').first().waitFor()
  expect(await who(page)).toMatchObject({ name: 'Asha Verma', agentCode: 'AG1001', quote: true })
})

test('a phone that is opened again signs nobody in over the work of another agent', async () => {
  const { broken } = portal.services
  // The refusal keeps the phone from letting AG1002 in at the start, so that AG1001 can sign in on
  // a phone that remembers somebody else.
  broken.set('loginmpin', new Refused(503))
  const closed = await portal.openApp({ mpinData: mpinOf('AG1002') })
  await press(closed, 'OK')
  broken.clear()
  await goTo(closed, 'MPINToLogin')
  await enterCredentials(closed)
  await enterOtp(portal, closed)
  await closed.getByText('Welcome, Asha Verma').waitFor()
  await begin(closed, 30, 'Quick Quote')
  await closed.getByText('(Plan-').first().waitFor()

  // The new page is opened in the same context before the old one is closed. It shares the local
  // storage, where the work waits, but starts with an empty session storage, just as an app that
  // is opened again.
  const page = await closed.context().newPage()
  // Without the part after the hash, the app starts at its beginning and not on the page that was
  // left.
  const address = closed.url().replace(/#.*/, '')
  await closed.close()
  await page.goto(address)
  await press(page, 'PROCEED')
  await page.getByRole('link', { name: 'Login with User Name and Password' }).click()
  await enterCredentials(page)
  await enterOtp(portal, page)
  await page.getByText('(Plan-').first().waitFor()
  expect(await who(page)).toMatchObject({ name: 'Asha Verma', quote: true })
})

type Answer = 'version' | 'record'
/** From now on the phone gives these only once it is let. Runs in the page. */
function holdPhone(answers: Answer[]) {
  const { app, secureStore } = window.phoneBridge ?? {}
  // The listener is added only when the phone is asked, and it hears one event. An answer that is
  // let go before anybody has asked is therefore lost, and the tests first wait for a sign that
  // the question is open.
  const come = (answer: Answer) => new Promise(done => addEventListener(answer, done, { once: true }))
  if (answers.includes('version') && app) app.version = () => come('version').then(() => '6.6.0.0.0')
  if (answers.includes('record') && secureStore)
    secureStore.get = key => come('record').then(() => window.records[key])
}
const letPhoneGive = (page: Page, answer: Answer) =>
  page.evaluate(name => void dispatchEvent(new Event(name)), answer)

test('an agent whom her phone lets in while it looks for its version stays where she is once that is known', async () => {
  // The hold is installed as an init script, ahead of the page's own scripts, because the version
  // is already asked for while the app starts.
  const page = await portal.openApp({ mpinData: mpinOf('AG1001') }, context =>
    context.addInitScript(holdPhone, ['version', 'record'] as Answer[]),
  )
  await press(page, 'PROCEED')
  await page.locator('.mask').waitFor()
  await letPhoneGive(page, 'record')
  await page.getByText('Welcome, Asha Verma').waitFor()
  await begin(page, 30, 'Quick Quote')
  await page.getByText('(Plan-').first().waitFor()
  // She is deep in a quote by now. The late version must not take her back to a start page, so the
  // plans are looked for again after a short pause.
  await letPhoneGive(page, 'version')
  await page.waitForTimeout(300)
  await page.getByText('(Plan-').first().waitFor()
})

test('who goes back while the phone is asked whose MPIN was forgotten isn’t in, nor is anybody after her', async () => {
  const page = await portal.openApp({ mpinData: { ...mpinOf('AG1001'), rememberme: false } })
  await press(page, 'PROCEED')
  await page.getByRole('link', { name: 'Forgot MPIN' }).click()
  await enterCredentials(page)
  await page.locator('.otp').waitFor()
  // Only now is the store held, so the earlier reading of the record, at the start of the app,
  // went through as usual.
  await page.evaluate(holdPhone, ['record'] as Answer[])
  // The way back has to fall between two answers: the services have already accepted the one-time
  // password, but the phone has not yet said whose record it holds.
  await Promise.all([page.waitForResponse('**/validateotp'), enterOtp(portal, page)])
  await page.goBack()
  await page.getByLabel('User Code').waitFor()
  await letPhoneGive(page, 'record')
  await page.waitForTimeout(300)
  expect((await who(page)).token).toBeUndefined()
  await page.getByLabel('User Code').waitFor()
})

test('a customer who leaves what is asked after the sign-in by the way back is at home', async () => {
  const { broken, state } = portal.services
  const customer = state.find('CU2002') as Account
  const missing = { isGovtIdExists: false, validationStatus: 'R', firstLogin: 'Y' }
  // The token is a real one from the state, so the sign-in itself succeeds. The other fields make
  // the portal ask for more before it shows the home page.
  broken.set('customerauthenticate', { status: 200, accesstoken: state.signIn(customer), ...missing })
  const page = await portal.visit({ address: `${portal.services.address}Pelvo/` })
  await waysIn['a customer’s password'].enter(page)
  await press(page, 'Skip and Proceed')
  await page.getByText('PAN is not updated in your profile.').waitFor()
  await page.goBack()
  await page.getByRole('heading', { name: 'Dashboard' }).waitFor()
  // The way back from such a question leads to the home page and not to the sign-in form, which
  // would stand there for somebody who is already in.
  await page.waitForURL('**/Pelvo/#widgets')
  broken.clear()
})

test('an agent who looks at the customers’ registration, or confirms a contact, stays who she is', async () => {
  const page = await portal.visit()
  await leaveQuote(page, 'AG1001')
  await goTo(page, 'Products')
  await page.getByText('Term Plans').click()
  await page.getByText('Tobrenn II (635)').click()
  await page.getByText('18 to 60 years').waitFor()
  // The address is kept because the test leaves for the customers' side and comes back to this
  // very plan, which must open again for her as an agent.
  const plan = page.url()
  await page.goto(`${portal.services.address}Pelvo/#Register`)
  await page.getByRole('heading', { name: 'Registration' }).waitFor()
  expect(await who(page)).toMatchObject({ userRole: 'Agent', quote: true })
  await page.goto(plan)
  await page.getByText('18 to 60 years').waitFor()

  await page.goto(`${portal.services.address}Varnel/#AgentWidgets`)
  await page.getByText('Welcome, ').waitFor()
  portal.services.broken.set('validate/verifylink', { isNRI: true })
  await goTo(page, 'UpdateProfile/verfiyEmailLink/1/2/CU2002/9855555555/Mobile')
  await page.getByText('successfully verified').waitFor()
  await page.getByRole('link', { name: 'Login' }).click()
  await page.getByText('Welcome, ').waitFor()
})

test('an agent who turns to another page while her one-time password is checked is in as herself', async () => {
  const page = await portal.visit()
  await enterCredentials(page)
  await page.locator('.otp').waitFor()
  const answer = await delay(page, '**/validateotp')
  await enterOtp(portal, page)
  // Two things are under way at once: the check of the password and the script of the page she
  // turns to. The test keeps the release of the first alone, so the answer arrives while the other
  // page is not yet there.
  await delay(page, '**/routes-*.js')
  await goTo(page, 'Register')
  answer()
  await page.getByText('Welcome, Asha Verma').waitFor()
  expect(await who(page)).toMatchObject({ userId: 'AG1001', userRole: 'Agent', agentCode: 'AG1001' })
})

test('who goes back while a first sign-in is on its way leaves the record to nobody', async () => {
  const page = await portal.visit()
  await page.getByLabel('Login as').selectOption('Branch Manager')
  await page.getByLabel('QEV Email-Id').waitFor()
  // Holds the scripts that the manager's first page needs, so that the sign-in is done while its
  // page is still to come.
  const load = await delay(page, '**/IN_En/*.js')
  await fillIn(page, 'QEV Email-Id', 'arjun.das@qev.example')
  await page.getByLabel('Date of Birth').fill('14081974')
  await page.keyboard.press('Enter')
  await page.waitForURL('**/#BranchManager')
  // Steps that follow at once on one another are none to the page.
  const light = page.locator('#main[aria-busy=true]')
  // The busy mark shows that the step has begun. Going back any earlier would not count as leaving
  // a page on its way.
  await light.waitFor()
  await page.goBack()
  await light.waitFor({ state: 'detached' })
  load()
  await page.goForward()
  await page.waitForURL('**/#MLogin')
  // Forward leads to the sign-in form, and the name from the abandoned sign-in is nowhere on it.
  expect(await page.getByText('Arjun Das').count()).toBe(0)
})

test('a role whose form comes late isn’t that of an agent who has signed in meanwhile', async () => {
  const page = await portal.visit()
  const load = await delay(page, '**/roles-*.js')
  await page.getByLabel('Login as').selectOption('Branch Manager')
  await enterCredentials(page)
  await enterOtp(portal, page)
  await page.getByText('Welcome, Asha Verma').waitFor()
  load()
  await page.waitForTimeout(500)
  // The page might look right while the late form had already changed the stored role. Loading
  // anew makes the portal build itself from what is stored.
  await page.reload()
  await page.getByText('Welcome, Asha Verma').waitFor()
  expect(await who(page)).toMatchObject({ userId: 'AG1001', userRole: 'Agent' })
})
