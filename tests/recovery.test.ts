/*
 * Drives the portal's pages in a browser through the ways to win back a password or a user id, as
 * agents, policyholders and group members. One portal serves the whole run, so its accounts,
 * captchas and one-time passwords are shared, and the test that changes a password puts it back.
 * The tests act through the pages, but take the captcha texts and codes they need from the
 * services' state, where the newest entry is the last one. That works once the page has shown that
 * something new was issued, so a wait comes before such a read.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { goTo, signIn, startPortal } from './portal'

const portal = startPortal()

/**
 * Looked up anew on each call. The reset test relies on the first account being the one whose User
 * Code it types, so the order of the accounts matters.
 */
const account = () => portal.services.state.accounts[0]
/**
 * Gives the stored object itself, not a copy, which lets the reset test make a code expire by
 * writing to it. With no codes it gives undefined.
 */
const lastOtp = () => [...portal.services.state.otps.values()].slice(-1)[0]
const submit = (page: Page) => page.getByRole('button', { name: 'Submit' }).click()

/**
 * The src of the picture answered last, by page. A page without an entry gives undefined, which
 * differs from any src, so its first picture is accepted at once.
 */
const answered = new Map<Page, string | null>()

/** Answers the captcha, once there is another picture than the one that was answered before. */
async function answerCaptcha(page: Page, answer?: string) {
  // getAttribute waits for a match and fails on several, so hidden pictures must not count.
  const picture = page.locator('.captcha img:visible')
  await expect.poll(async () => (await picture.getAttribute('src')) !== answered.get(page)).toBe(true)
  answered.set(page, await picture.getAttribute('src'))
  // The newest captcha belongs to the picture on the screen only because the poll has seen that
  // picture change. Read sooner, it could be the text of the one just refused.
  const [last] = [...portal.services.state.captchas.values()].slice(-1)
  await page.getByLabel('Captcha').fill(answer ?? last)
}

// Both runs share the checks of the form. The browser also gives a wrong captcha and loses the
// last answer, while the app goes on without a captcha and reloads instead of closing the dialog.
test.each(['browser', 'phone app'])(
  'an agent in a %s resets a forgotten password and signs in with it',
  async where => {
    const inApp = where === 'phone app'
    const page = inApp ? await portal.openApp() : await portal.visit({ phone: true })
    if (inApp) await page.getByRole('button', { name: 'PROCEED' }).click()
    await page.getByText('Forgot Password').click()
    await page.getByRole('tab', { name: 'Vuza Agent' }).click()
    // Read once, without polling: the role has to be stored by the time the click is done.
    expect(await page.evaluate(() => sessionStorage.userRole)).toBe('Agent1')
    // Without exact, "Agent" would match "Vuza Agent" too, and a click on two matches fails.
    await page.getByRole('tab', { name: 'Agent', exact: true }).click()

    await submit(page)
    // The whole list is compared, so one more message, say for the captcha, would fail here.
    await expect
      .poll(() => page.locator('.errormsg:visible').allInnerTexts())
      .toEqual(['Please enter your User Code', 'Please enter your Date of Birth'])
    await page.getByLabel('User Code').fill('ag1001')
    // Typed key by key, as day, month and year without separators: 14, 08, 1974.
    await page.getByLabel('Date of Birth').pressSequentially('14081974')
    await page.locator('.captcha img').waitFor()
    if (!inApp) {
      await answerCaptcha(page, 'WRONG')
      await submit(page)
      await page.getByText('Please enter valid Captcha').waitFor()
      await answerCaptcha(page)
    }
    await submit(page)
    await page.locator('dialog').getByText('OTP is sent to your registered Email address').waitFor()
    // The agent looks for the code, and the phone drops the page.
    if (inApp) await page.reload()
    else await page.getByRole('button', { name: 'OK' }).click()
    await page.getByLabel('Enter OTP').waitFor()
    // The page that says the same leads back to it.
    await goTo(page, 'ForgotPwdMessage')
    await page.getByRole('button', { name: 'Proceed' }).click()
    await page.locator('.C_success').getByText('OTP is sent to your registered Email address').waitFor()
    // The reference must be kept so that a reload can go on with the reset, but the code itself
    // must not be in the storage.
    const kept = await page.evaluate(() => JSON.stringify(sessionStorage))
    expect(kept).toContain('otpRef')
    expect(kept).not.toContain(lastOtp().otp)

    await submit(page)
    await expect
      .poll(() => page.locator('.errormsg:visible').allInnerTexts())
      .toEqual(['OTP is mandatory', 'Please enter New Password', 'Please confirm the New Password'])
    // One try at the form. The confirmation equals the password unless a case needs them to
    // differ.
    const fill = async (otp: string, password: string, confirmation = password) => {
      await page.getByLabel('Enter OTP').fill(otp)
      await page.locator('[name=newpassword]').fill(password)
      await page.locator('[name=confirmpassword]').fill(confirmation)
      await submit(page)
    }
    // The code is wrong in these three tries, yet is reported last: the password's own rules come
    // first, then the match with the confirmation. "_kaveri" has 7 characters, within 6 to 16, so
    // this message covers more than the length.
    await fill('000000', '_kaveri')
    await page.getByText('Password should be minimum 6 characters and maximum 16 characters long').waitFor()
    await fill('000000', 'Kaveri/27', 'kaveri/27')
    await page.getByText('New Password and Confirmation Password entries do not match !').waitFor()
    await fill('000000', 'Kaveri/27')
    await page.getByText('Wrong OTP, please click "Resend OTP" to get fresh OTP.').waitFor()
    // Changes the stored code, so that even the right digits are refused as expired.
    lastOtp().expires = 0
    await fill(lastOtp().otp, 'Kaveri/27')
    await page.getByText('OTP Expired, please click "Resend OTP" to get fresh OTP.').waitFor()
    await page.getByRole('button', { name: 'Resend OTP' }).click()
    // Needed before lastOtp is called again, which could otherwise still give the expired code.
    await page.getByText('OTP has been sent successfully to your registered Email address').waitFor()
    // This is the account's present password. Its refusal does not use up the code, as the next
    // try needs no resend.
    await fill(lastOtp().otp, 'Agent@123')
    await page.getByText('New password cannot be same as recent old passwords!').waitFor()
    // The service has done it, and the answer is lost on its way.
    const loses = !inApp && '**/forgotpassword/reset'
    // fetch takes the request to the service and waits for the reply, and abort then fails it for
    // the page. Aborting at once would leave the old password, and the check of the account below
    // would fail.
    if (loses) await page.route(loses, route => route.fetch().then(() => route.abort()))
    await fill(lastOtp().otp, 'Kaveri/27')
    await page.getByText(loses ? 'please try to sign in' : 'Password reset successfully').waitFor()
    if (loses) await page.getByRole('button', { name: 'OK' }).click()
    expect(account().password).toBe('Kaveri/27')

    await page.getByRole('link', { name: 'Login' }).click()
    await signIn(portal, page, 'Kaveri/27')
    // The second run starts from this password and expects it to be refused as a recent one.
    account().password = 'Agent@123'
  },
)

test('a reset outlives a reload, but once it is left, it leads to the sign-in', async () => {
  const page = await portal.visit()
  // No code is requested here: an entry under otpData is enough for the page to open.
  await page.evaluate(() => sessionStorage.setItem('otpData', '{"otpRef":"R","userId":"AG1001"}'))
  await goTo(page, 'ResetPassword')
  await page.getByLabel('Enter OTP').waitFor()
  await page.reload()
  await page.getByLabel('Enter OTP').waitFor()
  await goTo(page, 'ForgotPwd')
  await page.getByLabel('Captcha').waitFor()
  // The same route as before, but the visit to ForgotPwd has ended the reset.
  await goTo(page, 'ResetPassword')
  await page.waitForURL('**#BackToMLogin')
  await page.getByLabel('User Code').waitFor()
})

/** Opens a form for a forgotten password or user id afresh, as somebody of this role. */
async function openForm(role: string, route: string) {
  const page = await portal.visit()
  // Set after the visit, since session storage belongs to the portal's origin, and before goTo, so
  // that the form finds the role when it opens.
  await page.evaluate(userRole => Object.assign(sessionStorage, { userRole }), role)
  await goTo(page, route)
  // The form before has fields of the same names.
  await page.locator('.captcha').waitFor()
  return page
}

test('an agent of the earlier portal confirms the contact data before a one-time password is sent', async () => {
  const page = await openForm('Agent', 'ForgotPwd')
  await page.getByLabel('User Code').fill('AG2007')
  await page.getByLabel('Date of Birth').fill('14081974')
  await answerCaptcha(page)
  await submit(page)
  await page.getByText('Mobile: 9800000007 and Email: old.portal@example.com').waitFor()
  await page.getByRole('button', { name: 'Proceed' }).click()
  await page.locator('dialog').getByText('Please note that OTP expires in 15 minutes.').waitFor()
})

test('a policyholder corrects the premium, and is sent the user id', async () => {
  const page = await openForm('Customer', 'ForgotUserId')
  // Ten digits, one too many. The next number has nine, passes the length check and is refused as
  // unknown. Both messages come without an answer to the captcha.
  await page.getByLabel('Policy Number').fill('0512340003')
  await submit(page)
  await page.getByText('Policy Number length should be 7 to 9 digits').waitFor()
  await page.getByLabel('Policy Number').fill('051234000')
  await submit(page)
  await page.getByText('Policy number is invalid').waitFor()
  await page.getByLabel('Policy Number').fill('512340003')
  await page.getByLabel('Instalment Premium').fill('2100')
  await page.getByLabel('Date of Birth').fill('21071968')
  await answerCaptcha(page)
  await page.reload()
  await expect.poll(() => page.getByLabel('Instalment Premium').inputValue()).toBe('₹ 2,100.00')
  expect(await page.getByLabel('Captcha').inputValue()).toBe('')
  // The page object outlives the reload, so its last picture is still remembered and another one
  // is awaited.
  await answerCaptcha(page)
  await submit(page)
  await page.getByText('User does not exist for the given policy details').waitFor()
  // The cursor must stand at the end, so that the added 0 turns 2100 into 21000.
  await page.getByLabel('Instalment Premium').press('End')
  await page.getByLabel('Instalment Premium').pressSequentially('0')
  await answerCaptcha(page)
  await submit(page)
  const sent = page.getByText('User ID has been sent to your registered Email address and Mobile number.')
  await sent.waitFor()
  // What was sent is forgotten, and what came of it is still true.
  await page.goBack()
  await page.getByLabel('Policy Number').waitFor()
  expect(await page.getByLabel('Policy Number').inputValue()).toBe('')
  await page.goForward()
  await sent.waitFor()
})

// Each row gives the role, the fields it is asked for by label, and the birth date as day, month
// and year.
test.each([
  ['Group Scheme Member', { 'Group Policy Number': 'GP1001', 'QEV Code': 'GM1001' }, '14021975'],
  ['Group Annuity Member', { 'Annuity Number': 'GA1001' }, '05051955'],
])('a %s is sent the user id', async (role, codes, born) => {
  const page = await portal.visit()
  await page.goto(`${portal.services.address}Pelvo/`)
  await page.getByLabel('Login as').selectOption(role)
  // Whoever was signed in before lives abroad.
  await page.evaluate(() => sessionStorage.setItem('isNRI', 'true'))
  await goTo(page, 'ForgotPwdOrUserId')
  await page.getByText('User ID', { exact: true }).first().click()
  for (const [label, code] of Object.entries(codes)) await page.getByLabel(label).fill(code)
  await page.getByLabel('Date of Birth').fill(born)
  await page.getByText('Female').click()
  // Neither the other choice nor a reload loses what was typed.
  await page.getByRole('radio', { name: 'Password' }).check()
  await page.getByRole('radio', { name: 'User ID' }).check()
  await page.reload()
  // The first field is enough to show that the form was restored, and both rows have one.
  const [[label, code]] = Object.entries(codes)
  await expect.poll(() => page.getByLabel(label).inputValue()).toBe(code)
  await answerCaptcha(page)
  await submit(page)
  await page.getByText('User ID has been sent to your registered Email address and mobile number.').waitFor()
})
