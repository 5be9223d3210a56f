/*
 * Walks through the portals in a browser as people of different roles: customers, agents, branch
 * managers, group members and administrators. A test opens its pages with `portal.visit()`, signs
 * in through the form with `enter` or a helper from `./portal`, and then looks at both sides, at
 * what the page shows and at what `portal.services` holds. The services' `state` supplies links,
 * one-time codes and keys, `log` keeps the requests, and `broken` makes a call fail. Waiting for a
 * text or a heading comes before the checks that don't wait themselves, so the order of the steps
 * matters.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { Refused } from '../services/server'
import { enterOtp, expectStart, goTo, letIn, signIn, startPortal } from './portal'

const portal = startPortal()

/**
 * Playwright matches names loosely by default, in any case and as a part of a longer name. With
 * `exact`, "OK" and "ok" are two different buttons, and both occur in these tests.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/**
 * True only if the full height of the element lies within the window. In a window 800 high, a
 * button from 780 to 820 doesn't count. Left and right are not looked at.
 */
const isInView = (element: Locator) =>
  element.evaluate(each => {
    // This function runs in the browser, so `innerHeight` is that of the page, and nothing from
    // the test's own scope can be used here.
    const { top, bottom } = each.getBoundingClientRect()
    return top >= 0 && bottom <= innerHeight
  })

/**
 * Fills in whichever sign-in form is open and sends it with the Enter key. The label differs by
 * role, so the role has to be chosen before. The password is the same for all the users here.
 */
async function enter(page: Page, label: string, userId: string, dateOfBirth = '14081974') {
  await page.getByLabel(label).fill(userId)
  await page.getByLabel('Password').fill('Agent@123')
  // An empty string stands for a form that is sent without a date. Leaving the argument out gives
  // the default date instead, so callers have to pass '' themselves.
  if (dateOfBirth) await page.getByLabel('Date of Birth').fill(dateOfBirth)
  await page.keyboard.press('Enter')
}

/**
 * Choosing the role comes first, because the field "QEV Email-Id" takes the place of "User Code"
 * only then.
 */
async function signInAsManager(page: Page, userId: string) {
  await page.getByLabel('Login as').selectOption('Branch Manager')
  await enter(page, 'QEV Email-Id', userId)
}

test('a session that ends before its first page is there leads back to the sign-in', async () => {
  // Starts at the customers' portal in place of the default address, hence the other label and the
  // date of birth below.
  const page = await portal.visit({ address: `${portal.services.address}Pelvo/` })
  await page.route('**/OtherHome*.js', () => {})
  // The handler above neither continues nor aborts the request, so the script of the first page
  // stays pending. The session exists and the address changes, but the page itself never comes.
  await enter(page, 'User ID/Email/Mobile', 'CU2002', '21071968')
  await page.waitForURL('**/#widgets')
  await goTo(page, 'offlineAccess')
  await press(page, 'ok')
  await page.getByLabel('User ID/Email/Mobile').waitFor()
})

test('a branch manager opens access for an agent, who sets a first password and signs in', async () => {
  const { state, log } = portal.services
  const page = await portal.visit()
  expect(await page.getByLabel('Login as').inputValue()).toBe('Agent')
  // What was typed before the role was chosen stays.
  await page.getByLabel('User Code').fill('Priya')
  await page.getByLabel('Login as').selectOption('Branch Manager')
  await page.getByLabel('QEV Email-Id').waitFor()
  expect(await page.getByLabel('QEV Email-Id').inputValue()).toBe('Priya')
  // The address is typed with capitals here and in small letters elsewhere in this file; both have
  // to find the same manager. `fill` replaces the "Priya" that was left in the field.
  await signInAsManager(page, 'Priya.Menon@qev.example')
  await page.getByText('Farida Sheikh').click()
  expect(await page.getByLabel('Enter Agent Code').inputValue()).toBe('AG1188')
  await press(page, 'Get Details')
  // The browser's way back leads to the list, not out of the session.
  await page.getByText('BQXXXXXX4K').waitFor()
  await page.goBack()
  await page.getByText('Farida Sheikh').click()
  await press(page, 'Get Details')

  // The number on record is in sight only in part, and stays on record.
  await page.getByText('BQXXXXXX4K').waitFor()
  // A letter with five digits is refused, and the same letter with seven is accepted below.
  await page.getByLabel('Passport Number').fill('r70216')
  await press(page, 'Submit')
  await page.getByText('Passport number is not valid').waitFor()
  await page.getByLabel('Passport Number').fill('r7021634')
  await page.getByLabel('Agent Email-ID').fill('farida@example.com')
  // Of the eight characters the first two and the last two stay: R7021634 is shown as R7XXXX34.
  // The focus has moved on to the e-mail field by now.
  expect(await page.getByLabel('Passport Number').inputValue()).toBe('R7XXXX34')
  // A page that is loaded anew has all but the numbers of cards and passports.
  await page.reload()
  await expect.poll(() => page.getByLabel('Agent Email-ID').inputValue()).toBe('farida@example.com')
  // This means something only after the e-mail address is back. Before that, an empty field could
  // just be a form that is not filled in yet.
  expect(await page.getByLabel('Passport Number').inputValue()).toBe('')
  await page.getByLabel('Passport Number').fill('r7021634')
  await press(page, 'Submit')
  await page.getByText('Thanks for submitting the details.').waitFor()
  // Takes the newest request to this address. If there is none, `body` is undefined and the next
  // line throws, which fails the test there.
  const { body } = log.findLast(({ address }) => address.endsWith('login/agent/submit')) ?? {}
  const { agentDetails } = body as { agentDetails: Record<string, string> }
  // The date of birth was never typed in this test, so it has to come from the agent's record.
  expect(agentDetails).toMatchObject({ agencyCode: 'AG1188', email: 'farida@example.com', dob: '1974-06-24' })
  const agent = state.branchAgents.find(({ agencyCode }) => agencyCode === 'AG1188')
  // What the page showed as BQXXXXXX4K is still BQXPA1234K in the services: the masked text must
  // not be sent back over the real number. The passport number was typed with a small r and is
  // kept with a capital.
  const numbers = { pan: 'BQXPA1234K', aadhar: '234567890124', passportNumber: 'R7021634' }
  expect(agent).toMatchObject({ ...numbers, signUp: 'pending' })

  await press(page, 'OK')
  await page.getByRole('tab', { name: 'Pending Agents' }).click()
  // The list item is narrowed down by name first, so that the e-mail goes to this agent even if
  // others are pending too.
  await page.getByRole('listitem').filter({ hasText: 'Farida Sheikh' }).getByText('Resend Email').click()
  await page.getByText('Email has been sent successfully').waitFor()
  await press(page, 'OK')
  await press(page, 'Sign out')
  await page.getByRole('heading', { name: 'Alert!', exact: true }).waitFor()
  await press(page, 'Yes')
  await page.getByText('You have successfully logged out!').waitFor()

  const phone = await portal.visit({ phone: true })
  expect(await phone.getByLabel('Login as').count()).toBe(0)
  // The link is good only once, and opened again before it has led anywhere.
  for (const _ of ['first', 'again']) {
    // A browser doesn't load a page again when the new address differs in no more than the part
    // after the #. Going to an empty page first makes the link start from nothing both times.
    await phone.goto('about:blank')
    // The last link is the newest one, which belongs to the e-mail that was sent again above.
    await phone.goto(state.links.slice(-1)[0])
    await phone.getByLabel('Enter OTP').waitFor()
    // Whoever has a look at the sign-in comes back.
    await press(phone, 'Back')
    await phone.getByLabel('User Code').waitFor()
    await phone.goBack()
    await phone.getByLabel('Enter OTP').waitFor()
  }
  // Both passwords below agree, so the wrong code is the one thing that can be refused.
  await phone.getByLabel('Enter OTP').fill('000000')
  await phone.locator('[name=newpassword]').fill('Agent@123')
  await phone.locator('[name=confirmpassword]').fill('Agent@123')
  await press(phone, 'Proceed')
  await phone.locator('.C_error').getByText('Invalid OTP').waitFor()
  expect(await phone.getByLabel('Enter OTP').inputValue()).toBe('')
  // Only the code is typed again, since the field was emptied; the passwords are not. The last
  // entry of `otps` is taken to be the code of this agent.
  await phone.getByLabel('Enter OTP').fill([...state.otps.values()].slice(-1)[0].otp)
  await press(phone, 'Proceed')
  await phone.getByLabel('User Code').waitFor()
  await phone.getByText('Password has been Reset successfully').waitFor()
  await press(phone, 'OK')
  // An agent gives no date of birth here, but a one-time code in the next step.
  await enter(phone, 'User Code', 'AG1188', '')
  await enterOtp(portal, phone)
  await phone.getByText('Welcome, Farida Sheikh').waitFor()
})

test('on a phone, too, a branch manager asks for the list again, and taps an agent', async () => {
  const { broken } = portal.services
  // Set before the sign-in, so that the very first request for the list is refused. It has to be
  // cleared before "Try Again", or the second one would fail as well.
  broken.set('branchmanager/agents', new Refused(503))
  const page = await portal.visit({ phone: true })
  await letIn(portal, page, 'priya.menon@qev.example')
  await goTo(page, 'CreateAgent')
  await page.getByText('Unable to connect to the network').waitFor()
  broken.clear()
  await press(page, 'Try Again')
  // `tap` works only where the browser has touch, which is why the page is opened as a phone.
  await page.getByText('Lata Joshi').tap()
  await expect.poll(() => page.getByLabel('Enter Agent Code').inputValue()).toBe('AG1150')
  // Tapping an agent fills in the code and has to bring the button into sight as well. Scrolling
  // can take a moment, so this asks repeatedly.
  await expect.poll(() => isInView(page.getByRole('button', { name: 'Get Details' }))).toBe(true)

  await page.getByRole('combobox', { name: 'List of Agents' }).selectOption('Update Contact')
  await press(page, 'OK')
  // Spaces around the code and small letters must not matter: the address of AG1150 is found all
  // the same.
  await page.getByLabel('Enter Agent Code').fill(' ag1150 ')
  await press(page, 'Get Details')
  await page.getByText('lata.joshi@agents.qev.example').waitFor()
  await press(page, 'Update Contact')
  await page.getByText('Updated Successfully').waitFor()
})

test('a branch manager who is new confirms the record that the insurer has', async () => {
  const page = await portal.visit()
  await signInAsManager(page, 'arjun.das@qev.example')
  await page.getByText('AFXXXXXX0K').waitFor()
  // The storage is searched as one text, so the number would be found under whatever key it was
  // kept. On the page it is masked.
  expect(await page.evaluate(() => JSON.stringify(sessionStorage))).not.toContain('K7190')
  expect(await page.getByLabel('Mobile Number').inputValue()).toBe('9840012399')
  await page.getByLabel('Mobile Number').fill('98400')
  await press(page, 'Submit')
  await page.getByText('Please enter maximum 10 digits mobile number').waitFor()
  // Five digits were refused above, and ten are accepted. The list of agents appears only after
  // the record is confirmed.
  await page.getByLabel('Mobile Number').fill('9840012300')
  await press(page, 'Submit')
  await page.getByText('Farida Sheikh').waitFor()
})

test('who is a customer already confirms that account, and becomes a branch manager', async () => {
  const page = await portal.visit()
  await signInAsManager(page, 'meena.iyer@qev.example')
  await press(page, 'Submit')
  await page.getByText('It appears that you have already registered as a Customer in our portal.').waitFor()
  // Can be called again on the same form, because `fill` replaces what the last attempt left
  // there. The message about a wrong password has to be closed in between.
  const confirm = async (userId: string, password: string) => {
    await page.getByLabel('User ID').fill(userId)
    await page.getByLabel('Password').fill(password)
    await page.keyboard.press('Enter')
  }
  await confirm('CU2002', 'wrong')
  await page.getByText('The entered Password is invalid. Please enter a valid Password.').waitFor()
  await press(page, 'OK')
  await confirm('CU2002', 'Agent@123')
  await page.getByText('Farida Sheikh').waitFor()
})

test('an agent who is a customer already goes on with the password of that account', async () => {
  const { state, address } = portal.services
  const customer = state.find('CU2002')
  const agent = state.branchAgents.find(({ agencyCode }) => agencyCode === 'AG1136')
  // Giving the agent the customer's e-mail address makes the two the same person to the services.
  // The object in `state` itself is changed, not a copy.
  Object.assign(agent ?? {}, { email: customer?.emailId })
  // The key contains a slash and an equals sign and stands in the address below as it is, so the
  // page has to take all that follows "DuplicateUser/" as one key.
  state.invitations.set('AG1136/1=', 'AG1136')
  const page = await portal.visit()
  await page.goto(`${address}Varnel/#DuplicateUser/AG1136/1=`)
  await page.getByLabel('User ID').fill('CU2002')
  await page.getByLabel('Password').fill('Agent@123')
  await page.keyboard.press('Enter')
  await page.getByText('User credentials Successfully validated').waitFor()
  // The agent's account now has the password that was typed for CU2002. The message above is
  // awaited first, so the services have answered by then.
  expect(state.find('AG1136')?.password).toBe('Agent@123')
})

test('a chat service outside is told who its user is', async () => {
  const page = await portal.visit()
  // Answers for the outside service, so the test needs no network and can wait for the final
  // address.
  await page.route('https://chatbot.example/**', route => route.fulfill({ body: 'Linked' }))
  // In the agents' portal the same link leads to the ordinary sign-in and no further.
  await page.goto(`${portal.services.address}Varnel/#ChatbotLogin/a=b`)
  await page.getByLabel('User Code').waitFor()
  await page.goto(`${portal.services.address}Pelvo/#ChatbotLogin/a=b`)
  await page.getByText('connects your QEV account with the chat service at chatbot.example').waitFor()
  await enter(page, 'User ID/Email/Mobile', 'CU2002', '21071968')
  // The text after "ChatbotLogin/" comes back as `state`. Its equals sign is encoded, a=b as
  // a%3Db, or it would read as another pair of name and value.
  await page.waitForURL(
    'https://chatbot.example/account-linking#access_token=IDAM-CU2002&token_type=bearer&state=a%3Db',
  )
})

test('a link from a social service lets customers in, but takes nobody out of a session', async () => {
  const { state, address } = portal.services
  state.socialKeys.set('key-1', 'CU2002')
  const page = await portal.visit()
  await page.goto(`${address}Pelvo/#SocialLogin/key-1/google`)
  await page.getByRole('heading', { name: 'Dashboard' }).waitFor()

  // The second key belongs to somebody else. Followed within a session, it must lead to the home
  // page of whoever is signed in.
  state.socialKeys.set('key-2', 'GS2001')
  await goTo(page, 'SocialLogin/key-2/google')
  await page.waitForURL('**/Pelvo/#widgets')
  const agent = await portal.visit()
  await signIn(portal, agent)
  for (const application of ['Varnel', 'Pelvo']) {
    await agent.goto(`${address}${application}/#SocialLogin/key-2/google`)
    // The home page has a different name in each of the two applications, so either one will do.
    await agent.waitForURL(/#(AgentWidgets|widgets)$/)
  }
  // The key was followed three times, once by the customer and twice by the agent, and must still
  // be there.
  expect(state.socialKeys.has('key-2')).toBe(true)
})

test('an agent who signs in at the customers’ portal goes on in the agents’', async () => {
  const page = await portal.visit()
  await page.goto(`${portal.services.address}Pelvo/`)
  await page.getByLabel('Login as').selectOption('Agent')
  await enter(page, 'User Code', 'AG1001', '')
  await enterOtp(portal, page)
  await page.waitForURL('**/Varnel/#AgentWidgets')
  await goTo(page, 'AgentDashboard')
  // Seeing figures of the dashboard shows that the session holds in the second application too,
  // not just that the address changed. The text can occur more than once, and `waitFor` accepts
  // one match only, hence `first`.
  await page.getByText('First Premium').first().waitFor()
})

// The columns are the application, the user and the heading of the home page. From there the test
// follows the links of the menu one by one and returns after each.
test.each([
  ['Pelvo', 'CU2002', 'Dashboard'],
  ['Hestmere', 'GP2001', 'Group Schemes'],
  ['Admin', 'employee@qev.example', 'Administration'],
])('in %s somebody finds what the portal has, and the way back', async (application, userId, home) => {
  const page = await portal.visit()
  await letIn(portal, page, userId, application)
  await page.reload()
  const isHome = () => page.getByRole('heading', { name: home, exact: true }).waitFor()
  await isHome()
  // The links are read as plain text before the first click, so the list stays the same while
  // pages come and go.
  const routes = await page
    .locator('nav a')
    .evaluateAll(links => links.map(link => link.getAttribute('href')))
  // Without this, an empty menu would pass, as the loop would have nothing to do.
  expect(routes).toContain('#Products')
  for (const route of routes) {
    await page.locator(`nav a[href="${route}"]`).click()
    await page
      .getByRole('button', { name: /^(Back|Home)$/ })
      .first()
      .waitFor()
    expect(page.url()).toContain(route)
    // `count` doesn't wait, so it has to follow the wait for the button, when the page is there.
    expect(await page.getByText('not part of this portal').count()).toBe(0)
    // The next link is looked for in the menu of the home page, so each round has to end there.
    await page.goBack()
    await isHome()
  }
  await page.getByRole('link', { name: 'New Quote' }).click()
  await press(page, 'Home')
  await press(page, 'OK')
  await isHome()
})

// The columns are the path, the role, the label of the user field, the user, the date of birth and
// the heading of the first page. An empty role leaves the form as it opens, and an empty date
// leaves that field out.
test.each([
  ['Pelvo/', '', 'User ID/Email/Mobile', 'CU2002', '21071968', 'Dashboard'],
  ['Pelvo/', 'Group Master Policy Holder', 'User ID/Email/Mobile', 'GP2001', '', 'Group Schemes'],
  ['Pelvo/', 'Group Scheme Member', 'User ID/Email/Mobile', 'GS2001', '14081974', 'Group Schemes'],
  ['Pelvo/', 'Group Annuity Member', 'User ID/Email/Mobile', 'GA2001', '14081974', 'Group Schemes'],
  ['Hestmere/', '', 'User ID/Email/Mobile', 'GP2001', '', 'Group Schemes'],
  ['Varnel/', 'Branch Manager', 'QEV Email-Id', 'priya.menon@qev.example', '14081974', 'Create Agent'],
  ['Admin/', '', 'Organisation User ID', 'Admin', '14081974', 'Administration'],
  ['Admin/', 'Customer Zone', 'Organisation User ID', 'zone', '14081974', 'Administration'],
  ['Admin/', 'Portal Support', 'Organisation User ID', 'support', '14081974', 'Administration'],
  ['Admin/', 'MIS ADMIN', 'Organisation User ID', 'mis', '14081974', 'Administration'],
  ['Admin/#EMPLogin', 'Employee', 'Organisation User ID', 'employee@qev.example', '', 'Administration'],
])(
  'at %s somebody signs in as "%s", begins at one page, and signs out',
  async (path, role, label, userId, born, home) => {
    const page = await portal.visit()
    await page.goto(portal.services.address + path)
    if (role) await page.getByLabel('Login as').selectOption(role)
    // An unknown user is tried first. The role is not chosen again afterwards, so the form has to
    // keep it through the refusal.
    await enter(page, label, 'nobody', born)
    await page.getByText(/No User existing|userid does not match/).waitFor()
    await enter(page, label, userId, born)
    await page.getByRole('heading', { name: home, exact: true }).waitFor()
    const token = await page.evaluate(() => sessionStorage.securityInfo)
    await expectStart(page, home)
    // Makes sure that the services know this token. Otherwise its absence from the storage after
    // the sign-out would prove nothing.
    expect(portal.services.state.tokens.has(token)).toBe(true)
    await press(page, 'Sign out')
    await press(page, 'Yes')
    await page.getByText('You have successfully logged out!').waitFor()
    expect(await page.evaluate(() => JSON.stringify(sessionStorage))).not.toContain(token)

    // Whoever signs in next is asked as the last one was.
    await press(page, 'OK')
    await goTo(page, 'MLogin')
    await page.getByLabel(label).waitFor()
    // Compares the text of the option that people read, not its value.
    if (role) expect(await page.getByLabel('Login as').locator('option:checked').innerText()).toBe(role)
  },
)
