/*
 * Takes customers and group members through registration, the check of details from the earlier
 * portal and the links sent by mail, in a browser against one running portal. The pages are filled
 * in as a user would, while links, one-time passwords and the resulting accounts are read from the
 * services' state. The tests share that state: several sign in as CU2001 or CU2002, so they undo
 * the changes that would send a later sign-in elsewhere. A form usually ends with fillContacts,
 * and openLink then carries on from the mail.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { goTo, startPortal, windowBehind } from './portal'

const portal = startPortal()

/**
 * Reads the newest code once, without waiting, so call it after the page has said that a code was
 * sent.
 */
const lastOtp = () => [...portal.services.state.otps.values()].slice(-1)[0].otp
/**
 * Exact, because short names such as "OK" or "Yes" would otherwise match any button whose name
 * contains them.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Opens the link that was mailed last, as from an e-mail. */
async function openLink(page: Page) {
  // Going to an address that differs only after the # would keep the loaded page and its memory.
  // The blank page between makes the link load afresh.
  await page.goto('about:blank')
  await page.goto(portal.services.state.links.slice(-1)[0])
}

/**
 * Leaves the one-time password to the caller, since some of the forms that set a password do not
 * ask for one.
 */
async function setPassword(page: Page, password: string) {
  await page.locator('[name=newpassword]').fill(password)
  await page.locator('[name=confirmpassword]').fill(password)
  await press(page, 'Submit')
}

/**
 * Sends the form and agrees to the dialog, which must show the confirmed text first. getByText
 * ignores case, so an address typed with capitals is found in small letters too.
 */
async function fillContacts(page: Page, mobile: string, email: string, confirmed = email) {
  await page.locator('[name=mobileNumber]').fill(mobile)
  await page.getByLabel('Email').fill(email)
  // check leaves a ticked box alone, so this can be called again on a form that was refused. A
  // click would untick it.
  await page.getByRole('checkbox').check()
  await press(page, 'Proceed')
  await page.locator('dialog').getByText(confirmed).waitFor()
  await press(page, 'Yes')
}

test('a customer registers, confirms the mailed link and sets a password', async () => {
  const page = await portal.visit({ phone: true })
  await goTo(page, 'Register')
  // The form is a customer's, whatever the role.
  await page.getByRole('tab', { name: 'Vuza Agent' }).click()
  expect(await page.evaluate(() => sessionStorage.userRole)).toBe('Agent1')
  // The wait starts before the press, or a popup that opens quickly would be missed.
  const help = page.waitForEvent('popup')
  await press(page, 'Troubleshoot Help')
  await (await help).close()
  await page.getByLabel('Policy Number').fill('512340001')
  const premium = page.getByLabel('Instalment Premium')
  await premium.fill('1250')
  const birth = page.getByLabel('Date of Birth')
  await birth.fill('0903')
  await page.getByLabel('PAN').fill('ABCDE1234F')
  // The cursor has moved on to other fields by now, and the amount is shown formatted.
  expect(await premium.inputValue()).toBe('₹ 1,250.00')
  // The 0 must join the rupees, not the decimals: 1250 becomes 12500, shown as ₹ 12,500.00 after
  // the reload.
  await premium.press('End')
  await premium.pressSequentially('0')
  await page.reload()
  await expect.poll(() => premium.inputValue()).toBe('₹ 12,500.00')
  // Whoever was typing a date goes on with it.
  expect(await birth.inputValue()).toBe('09/03')
  await birth.press('End')
  await birth.pressSequentially('1985')
  // Identity numbers are kept nowhere.
  expect(await page.getByLabel('PAN').inputValue()).toBe('')
  await page.getByRole('link', { name: 'Login' }).click()
  await page.getByLabel('User Code').waitFor()
  // The way back leads to what was typed, a link to an empty form.
  await page.goBack()
  await expect.poll(() => premium.inputValue()).toBe('₹ 12,500.00')
  expect(await birth.inputValue()).toBe('09/03/1985')
  await page.goForward()
  await page.getByLabel('User Code').waitFor()
  await goTo(page, 'Register')
  await page.getByLabel('Policy Number').fill('512340001')
  expect(await premium.inputValue()).toBe('')
  // Not the policy's premium, which is 12,500 further down, so the service has something to
  // refuse.
  await premium.fill('850')
  await page.getByLabel('Date of Birth').fill('09031985')
  await page.getByLabel('Country Code').selectOption('+44')
  await press(page, 'Proceed')
  // A foreign country code makes the passport number mandatory. Going back to +91 lets the form
  // pass without one.
  await page.getByText('Passport number is mandatory').waitFor()
  await page.getByLabel('Country Code').selectOption('+91')
  // The prefix, the space, the hyphen and the capitals get through the form's own checks, as the
  // refusal that follows is about the premium.
  await fillContacts(page, '+91 98333-33333', 'Kavita@Example.com')
  await page.getByText('Invalid Premium Amount.').waitFor()
  // The form is sent while the premium is still being typed.
  await page.getByLabel('Policy Number').press('Tab')
  await page.keyboard.type('Rs. 12,500')
  await page.keyboard.press('Enter')
  await page.locator('dialog').getByText('Without tax: ₹ 12,500.00').waitFor()
  await press(page, 'Yes')
  // The refusals come one at a time, premium, gender, then email, so each is put right before the
  // next can show.
  await page.getByText('The gender in your policy does not match with the gender entered.').waitFor()
  await page.getByText('Female').click()
  await fillContacts(page, '9833333333', 'meena@example.com')
  await page.getByText('The Email ID entered is associated with some other User ID.').first().waitFor()
  await fillContacts(page, '9833333333', 'kavita@example.com')
  await page.getByText('You can re-verify your details by clicking on the verification link').waitFor()
  await press(page, 'OK')
  await page.getByText('Set Your Password').waitFor()

  // Holds the stored account itself: its password is empty here, and the same object shows the new
  // one after the link was used.
  const account = portal.services.state.find('CU512340001')
  // The account exists before it has a password, which is set later through the link.
  expect(account).toMatchObject({ emailId: 'kavita@example.com', mobile: '9833333333', password: '' })
  await openLink(page)
  await page.getByLabel('Enter OTP').fill('000000')
  // The phone drops the page while the customer looks for the one-time password.
  await page.reload()
  await page.getByLabel('Enter OTP').waitFor()
  // Whoever has a look at the sign-in comes back to the link, though that is good only once.
  await page.getByRole('link', { name: 'Login' }).click()
  await page.getByLabel('User ID/Email/Mobile').waitFor()
  await page.goBack()
  await page.getByLabel('Enter OTP').waitFor()
  // The tab began here: nothing lies before.
  await press(page, 'Back')
  await page.getByLabel('User ID/Email/Mobile').waitFor()
  await openLink(page)
  await page.getByLabel('Enter OTP').fill('000000')
  // The password ends in a space here, but it is the wrong code that is reported.
  await setPassword(page, 'Lotus#27 ')
  await page.getByText('Wrong OTP').waitFor()
  await press(page, 'Resend OTP')
  await page.getByText('OTP has been sent successfully').waitFor()
  await page.getByLabel('Enter OTP').fill(lastOtp())
  await setPassword(page, 'Lotus#27')
  await page.getByText('Your Email is successfully verified').waitFor()
  expect(account?.password).toBe('Lotus#27')
  // Once the password is set, a reload gives the sign-in, not the form again.
  await page.reload()
  await page.getByLabel('User ID/Email/Mobile').waitFor()

  // The link is used up, and nobody sets a first password twice.
  await openLink(page)
  await page.getByText('Unable to connect to the network').waitFor()
  // This route goes round the used link and still opens the form. The refusal comes when it is
  // sent, and the account keeps its password.
  await goTo(page, 'Register/password/CU512340001/false')
  await setPassword(page, 'Thief#27')
  await page.getByText('Password change not supported').waitFor()
  expect(account?.password).toBe('Lotus#27')
  await page.getByRole('link', { name: 'Login' }).click()

  // The email address serves in place of the user id.
  await page.getByLabel('User ID/Email/Mobile').fill('kavita@example.com')
  await page.getByLabel('Password').fill('Lotus#27')
  await page.getByLabel('Date of Birth').fill('09031985')
  await page.keyboard.press('Enter')
  await page.getByText('Welcome, Kavita Sharma').waitFor()
})

/** Signs in as a customer of the earlier portal, whose details are to be verified, or as another one. */
async function signInToVerify(page: Page, userId = 'CU2001') {
  // Password and birth date are fixed, so the userId must be an account that has both. It does not
  // wait for the outcome, because callers arrive at a form, a dialog or the dashboard.
  await page.goto(`${portal.services.address}Pelvo/`)
  await page.getByLabel('User ID/Email/Mobile').fill(userId)
  await page.getByLabel('Password').fill('Agent@123')
  await page.getByLabel('Date of Birth').fill('21071968')
  await page.keyboard.press('Enter')
}

test('a customer of the earlier portal verifies the details on record, once', async () => {
  const account = portal.services.state.find('CU2001')
  const page = await portal.visit()
  await page.goto(`${portal.services.address}Pelvo/`)
  await page.getByLabel('User ID/Email/Mobile').fill('CU2001')
  await page.getByLabel('Password').fill('Agent@123')
  await page.getByLabel('Date of Birth').fill('21071968')
  // Who looks at another page first finds all but the password.
  await goTo(page, 'Register')
  await page.getByLabel('Policy Number').waitFor()
  await page.goBack()
  await expect.poll(() => page.getByLabel('Date of Birth').inputValue()).toBe('21/07/1968')
  expect(await page.getByLabel('User ID/Email/Mobile').inputValue()).toBe('CU2001')
  expect(await page.getByLabel('Password').inputValue()).toBe('')
  // Searches everything kept for the session, since the id and the birth date were restored after
  // the way back.
  expect(await page.evaluate(() => JSON.stringify(sessionStorage))).not.toContain('Agent@123')
  await signInToVerify(page)
  await expect.poll(() => page.getByLabel('Policy Number').inputValue()).toBe('512340003')
  await page.getByLabel('Email').fill('meena.new@example.com')
  await page.reload()
  await expect.poll(() => page.getByLabel('Policy Number').inputValue()).toBe('512340003')
  // The new address must survive the reload and not be replaced by the one on record.
  expect(await page.getByLabel('Email').inputValue()).toBe('meena.new@example.com')
  await fillContacts(page, '9811111112', 'meena.new@example.com')
  await press(page, 'OK')
  await page.getByRole('heading', { name: 'Dashboard' }).waitFor()
  expect(account).toMatchObject({ mobile: '9811111112', emailId: 'meena.new@example.com' })

  await openLink(page)
  await page.getByLabel('Enter OTP').waitFor()
  // The code alone is sent here, while the link of a new registration also asks for a first
  // password.
  await page.getByLabel('Enter OTP').fill(lastOtp())
  await press(page, 'Submit')
  await page.getByText('Your Email is successfully verified').waitFor()
  await goTo(page, 'signout')
  await page.getByText('You have successfully logged out!').waitFor()
  await signInToVerify(page)
  // The same sign-in now leads straight to the dashboard, without the form.
  await page.getByRole('heading', { name: 'Dashboard' }).waitFor()
  // Makes the account one that is still to be verified, as later tests sign in with CU2001 and
  // expect the form. The changed mobile number and email address stay.
  Object.assign(account ?? {}, { isMigrated: true })
})

test('a customer may have the contact data confirmed by a link after the sign-in', async () => {
  const { state } = portal.services
  const account = state.find('CU2002')
  // With contacts present but empty, the sign-in offers to send a link. The last line of the test
  // removes the property again.
  Object.assign(account ?? {}, { contacts: {} })
  const page = await portal.visit()
  await signInToVerify(page, 'CU2002')
  await press(page, 'Send Verification Link')
  await page.getByText('The verification link is sent to your registered Email.').waitFor()
  expect(state.links.slice(-1)[0]).toContain('/CU2002/false/true')
  await press(page, 'OK')
  await page.getByRole('heading', { name: 'Dashboard' }).waitFor()
  delete account?.contacts
})

test('a customer of the earlier portal sees nothing before the details are verified, and leaves signed out', async () => {
  const { state } = portal.services
  // A function, so that poll counts afresh each time. The count before the sign-in is what it must
  // return to.
  const tokens = () => state.tokens.size
  const before = tokens()
  // Checks both sides of leaving: the token is gone from the services, and a page for signed-in
  // users leads back to the sign-in. The pattern takes either of its two routes, #MLogin or
  // #BackToMLogin.
  const leaves = async (page: Page) => {
    await page.getByLabel('User ID/Email/Mobile').waitFor()
    await expect.poll(tokens).toBe(before)
    await goTo(page, 'widgets')
    await page.waitForURL(/Pelvo\/#(BackTo)?MLogin$/)
  }
  const page = await portal.visit()
  await signInToVerify(page)
  await page.getByLabel('Policy Number').waitFor()
  // Signed in but not verified: the page asked for is replaced by the verification form.
  await goTo(page, 'widgets')
  await page.waitForURL('**/#RegisterVerification')
  await page.getByRole('link', { name: 'Login' }).click()
  await leaves(page)

  // Collected before the owners are emptied, as the filter would find nothing afterwards and the
  // policies could not be given back.
  const own = state.policyHolders.filter(({ owner }) => owner === 'CU2001')
  for (const policy of own) policy.owner = ''
  await signInToVerify(page)
  // Without a policy there is nothing to verify, so a dialog takes the place of the form, and
  // closing it signs the customer out.
  await page.getByRole('alertdialog').waitFor()
  await press(page, 'OK')
  await leaves(page)
  // The next test expects CU2001 to own these policies again.
  for (const policy of own) policy.owner = 'CU2001'
})

test('a customer of the earlier portal moves policies to the account that is verified', async () => {
  const { state } = portal.services
  const page = await portal.visit()
  await signInToVerify(page)
  await expect.poll(() => page.getByLabel('Policy Number').inputValue()).toBe('512340003')
  expect(await page.getByLabel('Date of Birth').isDisabled()).toBe(true)
  expect(await page.getByLabel('Date of Birth').inputValue()).toBe('21/07/1968')
  await fillContacts(page, '9811111111', 'meena.iyer@example.com')
  await page.getByText('Migrated user with multiple accounts').waitFor()
  await press(page, 'Yes')
  // The registration form must open empty, without the policy number of the verification. The way
  // back then needs the contacts filled in and sent once more.
  await page.getByRole('link', { name: 'Registration' }).click()
  await expect.poll(() => page.getByLabel('Policy Number').inputValue()).toBe('')
  await page.goBack()
  await fillContacts(page, '9811111111', 'meena.iyer@example.com')
  await press(page, 'Yes')
  const verified = page.getByRole('textbox', { name: 'Please enter User ID or Email or Mobile' })
  // An unknown id is refused and the field stays, so the second try needs no new start.
  await verified.fill('CU9')
  await press(page, 'Submit')
  await page.getByText('Please enter a valid userid').waitFor()
  await verified.fill('CU2002')
  await press(page, 'Submit')
  await page.getByText('512340003,512340004;').waitFor()
  // Both policies named in the message have moved from CU2001. They are not given back, so a test
  // added after this one cannot count on the old owner.
  expect(state.policyHolders.filter(({ owner }) => owner === 'CU2002')).toHaveLength(2)
})

test('a member of a group scheme registers with the group’s policy', async () => {
  const page = await portal.visit({ address: `${portal.services.address}Pelvo/` })
  await page.getByLabel('Login as').selectOption('Group Scheme Member')
  await page.getByRole('link', { name: 'Sign Up' }).click()
  await page.getByLabel('QEV Code').waitFor()
  const help = await windowBehind(page.getByRole('button', { name: 'Troubleshoot Help' }))
  // The text stands in an iframe, which a search in the window itself would not enter.
  await help.frameLocator('iframe').getByText('is good for three days').waitFor()
  await press(page, 'Proceed')
  await page.getByText('Please enter QEV Code').waitFor()
  await page.getByLabel('Group Policy Number').fill('GP1')
  await page.getByLabel('QEV Code').fill('GM1001')
  await page.getByLabel('Date of Birth').fill('14021975')
  await fillContacts(page, '9844444444', 'member@example.com')
  await page.getByText('Invalid Group Scheme Policy details.').waitFor()
  // Only the policy number is replaced, since the code and the birth date stay in the refused
  // form.
  await page.getByLabel('Group Policy Number').fill('GP1001')
  await fillContacts(page, '9844444444', 'member@example.com')
  await press(page, 'OK')
  // The password follows at once, with neither a mailed link nor a one-time password between.
  await setPassword(page, 'Lotus#27')
  await page.getByText('You have successfully registered.').waitFor()
  expect(portal.services.state.find('GM1001')).toMatchObject({
    password: 'Lotus#27',
    role: 'GROUP_SCHEME_MEMBER',
  })
})

test('a changed mobile number is confirmed by its link and a one-time password', async () => {
  const { state } = portal.services
  const page = await portal.visit({ phone: true })
  // Issues a code without the pages, so that the link can be put together here. It must come
  // before lastOtp, which then reads this very code.
  const { otpReference } = state.sendOtp('CU2002')
  const link = `UpdateProfile/verfiyEmailLink/${lastOtp()}/${otpReference}/CU2002/9855555555/Mobile`
  await goTo(page, link)
  // The link contains a code, but the field starts empty and has to be filled in all the same.
  await press(page, 'Submit')
  await page.getByText('OTP is mandatory').waitFor()
  await page.getByLabel('Enter OTP').fill('000000')
  await press(page, 'Resend OTP')
  await page.getByText('OTP has been sent successfully to your registered mobile number.').waitFor()
  // Resending clears what was typed, so that an old code is not sent by mistake.
  expect(await page.getByLabel('Enter OTP').inputValue()).toBe('')
  await page.getByLabel('Enter OTP').fill(lastOtp())
  await press(page, 'Submit')
  await page.getByText('Your Email address / mobile number is successfully verified').waitFor()
  // The new number comes from the link itself, as no field of the page asks for it.
  expect(state.find('CU2002')?.mobile).toBe('9855555555')
})

test('the link of a group scheme is followed by the sign-in of its members', async () => {
  // Built like the link above, with the role added at the end. The page answers the values before
  // it with a new link.
  const link = 'ProfileUpdate/verfiyEmailLink/1/2/a=b/9855555555/Mobile/GROUP_SCHEME_MEMBER'
  // The link is the first page opened, so the role chosen at the sign-in can come only from it.
  const page = await portal.visit({ phone: true, address: `${portal.services.address}Pelvo/#${link}` })
  await page.getByText('New Link has been sent to your registered Email ID.').waitFor()
  await page.getByRole('link', { name: 'Login' }).click()
  // inputValue gives the option's value, GROUP_SCHEME_MEMBER, not the label "Group Scheme Member"
  // by which another test selects it.
  await expect.poll(() => page.getByLabel('Login as').inputValue()).toBe('GROUP_SCHEME_MEMBER')
  await page.getByLabel('User ID/Email/Mobile').fill('GS2001')
  await page.getByLabel('Password').fill('Agent@123')
  await page.getByLabel('Date of Birth').fill('14081974')
  await page.keyboard.press('Enter')
  await page.getByText('Welcome, Harpreet Gupta').waitFor()
})
