/*
 * Walks one agent through the portal in WebKit, from the sign-in over quotes, uploads and a failed
 * script to the sign-out. All tests drive the same phone, and each starts on the page where the
 * one before it stopped, so they need their order and cannot run singly. The services behind the
 * phone are shared too, and the tests read from their state what has really arrived.
 */
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { expect } from 'vitest'
import { built } from '../config/index'
import { endpoints, Refused } from '../services/server'
import { hostilePage, isRead, thefts } from './hostileUpload'
import { startWebKit, test } from './webkit'

// One agent, who goes on from test to test.
const phone = startWebKit()
const { see, tap, type, reload } = phone

/** Whoever comes back to a page finds it as it was left. */
async function seeAfterReload(text: string) {
  await see(text)
  await reload()
  await see(text)
}

test('a date of birth opens its calendar years back', async () => {
  await phone.open(`${phone.services.address}Varnel/#ForgotPwdOrUserId`)
  await see('Date of Birth')
  await phone.run(() => {
    HTMLInputElement.prototype.showPicker = function () {
      document.title = this.value
    }
  })
  await phone.openCalendar('Date of Birth')
  const opened = () => phone.run(() => document.title)
  // The date lies 47 years back in the middle of July: in 2030 it would be 1983-07-15.
  await expect.poll(opened, { timeout: 8000 }).toBe(`${new Date().getFullYear() - 47}-07-15`)
})

test('an agent signs in on an iPhone', async () => {
  await phone.open(`${phone.services.address}Varnel/`)
  await type('User Code', 'AG1001')
  await type('Password', 'Agent@123')
  // The form stood in the page before the application was there.
  await see('Forgot Password')
  await tap('Sign In')
  await see('Enter OTP')
  // A Map hands out its values in the order they were added, so the last one is the password just
  // sent.
  const [last] = [...phone.services.state.otps.values()].slice(-1)
  await type('Enter OTP', last.otp)
  await tap('Submit')
  await seeAfterReload('Welcome, Asha Verma')
})

test('the way back from a saved quote leads to its place in the list', async () => {
  await tap('Saved Quotes')
  await see('Existing Quotes')
  // Until the 26th card exists, the result is not a number and so not greater than zero, and the
  // poll below goes on asking.
  const place = () =>
    phone.run(() =>
      Math.round(document.querySelectorAll('.qnilandingdataitem')[25]?.getBoundingClientRect().top),
    )
  await expect.poll(place, { timeout: 8000 }).toBeGreaterThan(0)
  const name = await phone.run(() => {
    const card = document.querySelectorAll('.qnilandingdataitem')[25]
    card.scrollIntoView({ block: 'center' })
    return card.querySelector('.opens')?.textContent ?? ''
  })
  // The place is measured after scrolling and before the tap, as the list must come back to
  // exactly this distance from the top.
  const left = await place()
  await tap(name)
  await see('Basic Details')
  await phone.back()
  await expect.poll(place, { timeout: 8000 }).toBe(left)
  // The keyboard goes on there.
  await expect.poll(() => phone.run(() => document.activeElement?.textContent), { timeout: 8000 }).toBe(name)
  await phone.back()
  await see('Welcome, Asha Verma')
  // From there it leads home again, and home stays where it is.
  await phone.run(() => scrollTo(0, 30))
  // The position has to be in the history entry before the way back is taken, or there would be
  // nothing to return to.
  await expect.poll(() => phone.run(() => history.state.top), { timeout: 8000 }).toBe(30)
  await phone.back()
  await pause(500)
  await expect.poll(() => phone.run(() => scrollY), { timeout: 8000 }).toBe(30)
})

test('each step of a quote can be loaded anew', async () => {
  await tap('New Quote')
  await type('First Name', 'Meena')
  await type('Last Name', 'Rao')
  await type('Date of Birth', '14081990')
  await tap('Female')
  await seeAfterReload('Basic Details')
  await tap('Next')
  await tap('Quick Quote')
  await seeAfterReload('(Plan-562)')
  await tap('(Plan-562)')
  await tap('Coverage')
  await seeAfterReload('Sum Assured')
  await type('Sum Assured', '200000')
  await phone.choose('Policy Term')
  await tap('Quote')
  await seeAfterReload('Half Yearly')
  await tap('Half Yearly')
  expect(await phone.windowBehind('Get Illustration')).toMatch(/^blob:/)
})

// Leaves the page right after a choice, while requests are still open. The choice must reach the
// services all the same, and no dialog may tell the agent of an error that is merely her leaving.
test('what is broken off as a page is left on a slow line is neither lost nor told', async () => {
  const { address, broken, state } = phone.services
  // The next page takes half a second to answer, and for that long the old one lives on and could
  // still show a message.
  endpoints.FarAway = () => pause(500, '<h1>Far away</h1>')
  // Whose life the price insures is still being asked.
  broken.set('zoz/basicdetails', 'slow')
  const price = await phone.run(() => {
    // The note goes into the session storage because the document itself is about to vanish. The
    // far page has the same origin, so the test can read it there.
    const note = () => {
      sessionStorage.told = document.querySelector('dialog')?.textContent ?? ''
    }
    new MutationObserver(note).observe(document.body, { childList: true })
    // Where many programs run, the page takes longer to go, and has to have the time for that.
    const { setTimeout } = window
    // Timers run five times as long: a wait of 200 milliseconds becomes a second.
    Object.assign(window, { setTimeout: (step: () => void, time = 0) => setTimeout(step, time * 5) })
    return location.href
  })
  await tap('Quarterly')
  await phone.open(`${address}FarAway`)
  await see('Far away')
  broken.clear()
  expect(await phone.run(() => sessionStorage.told || '')).toBe('')
  const { quotes } = state.quotesOf(state.accounts[0])
  // The services are asked directly, and repeatedly, since the choice may arrive after the page is
  // gone.
  await expect.poll(() => quotes.at(-1)?.choices?.modeOfPremiumPayment).toBe('Quarterly')
  await phone.open(price)
  await see('Half Yearly')
})

test('what somebody has uploaded beside the portal never runs as the portal', async () => {
  const { services } = phone
  services.broken.set('files/news', hostilePage)
  await tap('Home')
  await tap('OK')
  await tap("What's New")
  expect(await phone.windowBehind('Read More', () => isRead(services))).toMatch(/^blob:/)
  expect(thefts(services)).toBe(0)

  // By itself it does run.
  await phone.open(`${services.address}BFFService/sales/dashboard/files/news`)
  await expect.poll(() => thefts(services)).toBe(1)
  await phone.open(`${services.address}Varnel/`)
  await see('Welcome, Asha Verma')
})

test('a link whose page could not be fetched works again once it can', async () => {
  const folder = 'Varnel/IN_En'
  // The name of the built script is known only by its beginning and its ending, so it is looked up
  // in the folder.
  const script = readdirSync(join(built, folder)).find(name => /^AgentLocator.*js$/.test(name))
  endpoints[`${folder}/${script}`] = () => new Refused(503)
  await tap('Agents')
  await tap('Cancel')
  // With the endpoint gone, the script can be fetched again, and the second tap has to ask for it
  // anew and not hold on to the first failure.
  delete endpoints[`${folder}/${script}`]
  await tap('Agents')
  await see('Agent Locator')
  await phone.back()
  await see('Welcome, Asha Verma')
  // The splice empties the list as it reads it, so this one expected error does not remain among
  // the phone's errors.
  expect(phone.errors.splice(0)).toEqual([expect.stringContaining('module script failed')])
})

// The sign-out ends the session that the tests above live on, so whatever needs the agent belongs
// before this one.
test('the business is there, and the way out', async () => {
  await tap('My Business')
  await seeAfterReload('First Premium')
  await phone.back()
  await see('Welcome, Asha Verma')
  await tap('Sign out')
  await tap('Yes')
  await see('You have successfully logged out!')
})
