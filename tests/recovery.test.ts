import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { goTo, signIn, startPortal } from './portal'

const portal = startPortal()

const account = () => portal.services.state.accounts[0]
const lastOtp = () => [...portal.services.state.otps.values()].slice(-1)[0]
const submit = (page: Page) => page.getByRole('button', { name: 'Submit' }).click()

test.each(['browser', 'phone app'])(
  'an agent in a %s resets a forgotten password and signs in with it',
  async where => {
    const inApp = where === 'phone app'
    const page = inApp ? await portal.openApp() : await portal.visit({ phone: true })
    if (inApp) await page.getByRole('button', { name: 'PROCEED' }).click()
    await page.getByText('Forgot Password').click()
    await page.getByRole('tab', { name: 'Vuza Agent' }).click()
    expect(await page.evaluate(() => sessionStorage.userRole)).toBe('Agent1')
    await page.getByRole('tab', { name: 'Agent', exact: true }).click()

    await submit(page)
    await expect
      .poll(() => page.locator('.errormsg:visible').allInnerTexts())
      .toEqual(['Please enter your User Code', 'Please enter your Date of Birth'])
    await page.getByLabel('User Code').fill('AG1001')
    await page.getByLabel('Date of Birth').pressSequentially('14081974')
    await page.locator('.captcha img').waitFor()
    if (!inApp) {
      await page.getByLabel('Captcha').fill('WRONG')
      await submit(page)
      await page.getByText('Please enter valid Captcha').waitFor()
      // Another picture has come in place of the one that was answered.
      await expect.poll(() => portal.services.state.captchas.size).toBe(1)
      await page.getByLabel('Captcha').fill([...portal.services.state.captchas.values()][0])
    }
    await submit(page)
    await page.getByText('OTP is sent to your registered Email address and mobile number.').waitFor()
    await page.getByRole('button', { name: 'OK' }).click()
    const kept = await page.evaluate(() => JSON.stringify(sessionStorage))
    expect(kept).toContain('otpRef')
    expect(kept).not.toContain(lastOtp().otp)

    await submit(page)
    await expect
      .poll(() => page.locator('.errormsg:visible').allInnerTexts())
      .toEqual(['OTP is mandatory', 'Please enter New Password', 'Please confirm the New Password'])
    const fill = async (otp: string, password: string, confirmation = password) => {
      await page.getByLabel('Enter OTP').fill(otp)
      await page.locator('[name=newpassword]').fill(password)
      await page.locator('[name=confirmpassword]').fill(confirmation)
      await submit(page)
    }
    await fill('000000', '_kaveri')
    await page.getByText('Password should be minimum 6 characters and maximum 16 characters long').waitFor()
    await fill('000000', 'Kaveri/27', 'kaveri/27')
    await page.getByText('New Password and Confirmation Password entries do not match !').waitFor()
    await fill('000000', 'Kaveri/27')
    await page.getByText('Wrong OTP, please click "Resend OTP" to get fresh OTP.').waitFor()
    lastOtp().expires = 0
    await fill(lastOtp().otp, 'Kaveri/27')
    await page.getByText('OTP Expired, please click "Resend OTP" to get fresh OTP.').waitFor()
    await page.getByRole('button', { name: 'Resend OTP' }).click()
    await page.getByText('OTP has been sent successfully to your registered Email address').waitFor()
    await fill(lastOtp().otp, 'Agent@123')
    await page.getByText('New password cannot be same as recent old passwords!').waitFor()
    await fill(lastOtp().otp, 'Kaveri/27')
    await page.getByText('Password reset successfully').waitFor()
    expect(account().password).toBe('Kaveri/27')

    await page.getByRole('link', { name: 'Login' }).click()
    await signIn(portal, page, 'Kaveri/27')
    account().password = 'Agent@123'
  },
)

test('a reset that nobody asked for leads to the sign-in', async () => {
  const page = await portal.visit()
  await goTo(page, 'ResetPassword')
  await page.waitForURL('**#BackToMLogin')
  await page.getByLabel('User Code').waitFor()
})
