/*
 * Adds, changes and deletes the members insured with a quote, in the one page shared by
 * ./agentOnPhone, and checks the outcome on the screen and in the state of the services. The tests
 * form one walk: up to the last, which runs as a visitor, they go on from the screen and the
 * family that the one before left, so their order matters. Ramesh and Arjun come out of the first,
 * Arjun leaves in the third, and others join later. Replies are delayed, lost or replaced through
 * page.route and portal.services.broken; both are shared, so a test undoes them before the next
 * begins.
 */
import type { Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { findPlan, type Plan } from '../services/plans'
import { Refused } from '../services/server'
import { asVisitor, button, messages, page, portal } from './agentOnPhone'
import { delay, enterCredentials, enterOtp, goTo } from './portal'
import { answersIn, choosePlan, openAgain } from './quotes'

/**
 * A function, so that page is read at each call and not once when the module loads.
 */
const form = () => page.locator('.comparequoteaddfamily')
/**
 * Finds a member by any part of the text shown, so the name serves as well as '(Husband)'. A text
 * that fits two members makes a click or a wait fail, as Playwright then wants a single match.
 */
const member = (name: string) => page.locator('.member', { hasText: name })
/** The last attempt is over: a message may still stand there from the one before. */
async function isNotSaved() {
  await expect.poll(() => button('SAVE').isEnabled()).toBe(true)
  await page.getByText('Save failed.').waitFor()
}
/**
 * On 1 January everybody born that day has had this year's birthday, so the age is exact whenever
 * the test runs: in 2026, born(38) gives 01/01/1988.
 */
const born = (age: number) => `01/01/${new Date().getFullYear() - age}`

/**
 * Works on the form that is already open, for a new member and a changed one alike, and returns
 * without waiting for the outcome: the caller looks for the member or the message. Gender is left
 * out, though an empty form calls it mandatory; with a relationship chosen, no complaint about it
 * is expected.
 */
async function fill(name: string, relationship: string, age: number) {
  await form().getByLabel('Name').fill(name)
  await form().getByLabel('Relationship').selectOption({ label: relationship })
  await form().getByLabel('Date of Birth').fill(born(age))
  await form().getByLabel('Hospital Cash').selectOption('2000')
  // Who is impatient adds one member all the same.
  await button('SAVE').dblclick()
}
/**
 * Starts from a screen with an Add Member button. Like fill, it doesn't wait until the member is
 * saved.
 */
async function add(name: string, relationship: string, age: number) {
  await button('Add Member').click()
  await fill(name, relationship, age)
}

// Leaves the insured with Ramesh and Arjun, which the next two tests count on.
test('a family of four is insured: one is changed, one taken out, and the limits hold', async () => {
  await choosePlan(page, findPlan('533') as Plan, 35)
  await page.getByLabel('Policy Term').selectOption({ index: 1 })
  await button('Family Details').click()
  await page.getByText('You do not have any existing family details').waitFor()

  await button('Add Member').click()
  // The insured is a woman.
  expect(await form().getByLabel('Relationship').locator('option').allInnerTexts()).not.toContain('Wife')
  // An untouched form names every missing answer at once, and toEqual fixes their order as well.
  await button('SAVE').click()
  expect(await messages()).toEqual([
    'First Name is mandatory',
    'Relationship is mandatory',
    'Date of Birth is mandatory',
    'Gender is mandatory',
    'Hospital Cash Benefit is mandatory',
  ])
  // Twelve is under the limit of 18 for a husband. The form stays open after the refusal, so the
  // next fill corrects it in place.
  await fill('Ramesh', 'Husband', 12)
  expect(await messages()).toEqual(['Minimum Age Entry is 18'])
  await fill('Ramesh', 'Husband', 38)
  await member('(Husband)').waitFor()
  await add('Aarav', 'Son', 8)
  await add('Diya', 'Daughter', 5)
  await member('Diya').waitFor()

  // Aarav and Diya already make two children, so a third is refused. OK then leads back to the
  // quote's form, from where the list is opened again.
  await add('Kiran', 'Son', 3)
  await page.getByText('More than 2 Child cannot be added').waitFor()
  await button('OK').click()
  // The form below has kept what was answered.
  expect(await page.getByLabel('Policy Term').inputValue()).not.toBe('')
  await button('Family Details').click()
  await member('Diya').waitFor()
  // Ramesh, Aarav and Diya: Kiran has not slipped in.
  expect(await page.locator('.member').count()).toBe(3)

  await member('Aarav').getByRole('button', { name: 'Edit' }).click()
  // The stored name has to be in the form before it is typed over; this also proves that Edit
  // opened the right member.
  await expect.poll(() => form().getByLabel('Name').inputValue()).toBe('Aarav')
  await form().getByLabel('Name').fill('Arjun')
  await button('SAVE').click()
  await member('Arjun').waitFor()
  // Still three: the change replaced Aarav and did not add Arjun beside him.
  expect(await page.locator('.member').count()).toBe(3)

  // The limits hold for who is changed, too, and what else was typed stays.
  await member('(Husband)').getByRole('button', { name: 'Edit' }).click()
  await expect.poll(() => form().getByLabel('Name').inputValue()).toBe('Ramesh')
  // As a son, the husband would be the third child after Arjun and Diya. Here the form remains
  // open behind the message, unlike when a member is added.
  await fill('Ranjit', 'Son', 16)
  await page.getByText('More than 2 Child cannot be added').waitFor()
  await button('OK').click()
  expect(await form().getByLabel('Name').inputValue()).toBe('Ranjit')
  // Makes him the husband again, as the later tests expect.
  await fill('Ramesh', 'Husband', 38)
  await member('(Husband)').waitFor()
  // The list has to come back through the browser's history, and then from a reload.
  await page.goBack()
  await page.getByLabel('Policy Term').waitFor()
  await page.goForward()

  await page.reload()
  await member('Diya').getByRole('button', { name: 'DELETE' }).click()
  // Whatever the service replies, the family tells whether somebody has left it.
  portal.services.broken.set('fna/family', {})
  // The list has DELETE buttons of its own, so the one that confirms is sought inside the dialog.
  await page.getByRole('alertdialog').getByRole('button', { name: 'DELETE' }).click()
  await page.getByText('This record is not deleted').waitFor()
  portal.services.broken.clear()
  // Diya is still there after the failure, and the same steps succeed once the service answers
  // properly.
  await member('Diya').getByRole('button', { name: 'DELETE' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'DELETE' }).click()
  await member('Diya').waitFor({ state: 'detached' })
  expect(await page.locator('.member').count()).toBe(2)
  // The button that began the deletion has gone with its member, so the focus must have landed
  // elsewhere: on exactly one element, with this text.
  await expect.poll(() => page.locator(':focus').allInnerTexts()).toEqual(['Family Details'])
})

test('the price tells what each member adds', async () => {
  await button('Back to Quote Details').click()
  await page.getByLabel('Hospital Cash').selectOption('3000')
  await button('Quote').click()
  // Arjun is the one child left, so his heading is what unfolds here.
  await button('Child').click()
  await page.getByRole('heading', { name: 'Arjun' }).waitFor()
})

test('a price is the family’s that is insured, though a member is taken out slowly, or after it was chosen', async () => {
  const { state } = portal.services
  // Looks up the newest quote at each call, straight from the state of the services, so that
  // polling sees their changes.
  const quote = () => state.quotesOf(state.accounts[0]).quotes.at(-1)
  const price = () => quote()?.choices?.premiumAmount
  // Chooses the first yearly price and returns its amount. The amount is read after the quote has
  // reached 100 percent, as until then it could be missing or that of an earlier choice.
  const take = async () => {
    await page.locator('.paymentmode', { hasText: 'Yearly' }).first().click()
    await expect.poll(() => quote()?.person.percentageCompleted).toBe('100')
    return Number(price())
  }
  // Returns once the deletion is confirmed, not once it is done, which lets the test go on while
  // the request is held up.
  const takeOut = async (name: string) => {
    await member(name).getByRole('button', { name: 'DELETE' }).click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'DELETE' }).click()
  }
  await button('Total Premium').click()
  // The price for the insured, Ramesh and Arjun.
  const forThree = await take()

  await button('Edit').click()
  await button('Family Details').click()
  // Holds each request about the family for a second and a half, so that a price could overtake
  // the deletion.
  await page.route('**/fna/family/**', async route => {
    await new Promise(done => setTimeout(done, 1500))
    await route.continue()
  })
  await takeOut('Arjun')
  // Taking somebody out undoes the choice of a price: the quote falls from 100 back to 50.
  await expect.poll(() => quote()?.person.percentageCompleted).toBe('50')
  await page.goBack()
  await button('Quote').click()
  await page.locator('.paymentmode').first().waitFor()
  // By the time prices are shown, the services must have let Arjun go, or the price would still
  // count him.
  expect(quote()?.family.map(({ firstName }) => firstName)).toEqual(['Ramesh'])
  expect(await take()).toBeLessThan(forThree)

  // The services don't say for how many the price was, but who is insured.
  await openAgain(page)
  await expect.poll(() => answersIn(page)).toContain('lives Multi Life')
  await button('Quote').click()
  await page.locator('.paymentmode').first().waitFor()

  // Another device insures somebody else besides, while the price is still in sight.
  await page.reload()
  await page.locator('.paymentmode').first().waitFor()
  // This is the array in the services' own state, so the push below changes the family without the
  // page knowing.
  const family = quote()?.family ?? []
  family.push({ ...family[0], profileId: 'PARTY2' })
  // A copy, because comparing the same object with itself later would prove nothing.
  const before = { ...quote()?.choices }
  await page.locator('.paymentmode', { hasText: 'Half Yearly' }).click()
  await page.getByText('The customer’s details were changed meanwhile').waitFor()
  await button('OK').click()
  expect(await page.locator('.paymentmode :checked').count()).toBe(0)
  expect(quote()?.choices).toEqual(before)
  // Takes the added person out again, so that the following tests find Ramesh alone.
  family.pop()
  await page.unroute('**/fna/family/**')
  await page.goBack()
  await button('Family Details').click()
  await member('Ramesh').waitFor()
})

test('a late answer takes nothing away from the member that is being typed', async () => {
  const inquiry = '**/familyDetails/inquiry/**'
  /** The services say who is in the family when the walk lets them. */
  const holdFamily = async () => {
    // The hold has to be in place before the page asks, so callers call holdFamily ahead of the
    // reload or click that sends the inquiry.
    const tell = await delay(page, inquiry)
    return async () => {
      // Listening starts together with the release, so the response can't pass unnoticed. When the
      // mask has gone too, the page has dealt with the answer and the fields can be checked.
      await Promise.all([page.waitForResponse(/inquiry/), tell()])
      await page.locator('.mask').waitFor({ state: 'detached' })
      await page.unroute(inquiry)
    }
  }
  const field = (name: string) => form().getByLabel(name)

  await button('Back to Quote Details').click()
  // Somebody without a cash benefit is to be completed first.
  portal.services.broken.set('familyDetails/inquiry', {
    familyDetails: [{ firstName: 'Nobody', relationship: 'S', age: 4, profileId: 'PARTY4' }],
  })
  let tellFamily = await holdFamily()
  await page.reload()
  await button('Add Member').click()
  await field('Name').fill('Typed')
  await tellFamily()
  expect(await field('Name').inputValue()).toBe('Typed')
  // The incomplete member must not open a dialog over the one being typed.
  expect(await page.locator('dialog[open]').count()).toBe(0)
  portal.services.broken.clear()

  // What was typed earlier is there before the answer.
  tellFamily = await holdFamily()
  await page.reload()
  await expect.poll(() => field('Name').inputValue()).toBe('Typed')
  await tellFamily()
  await page.goBack()
  await button('Family Details').click()
  await member('Ramesh').waitFor()

  // Of who is changed, the rest comes to what was typed.
  tellFamily = await holdFamily()
  await member('Ramesh').getByRole('button', { name: 'Edit' }).click()
  await field('Name').fill('Ranjit')
  // Half a date: the field adds the slash itself, and the late answer must not replace 01/02 with
  // the stored date.
  await field('Date of Birth').pressSequentially('0102')
  await tellFamily()
  // The cash benefit wasn't touched, so its stored value fills in, which also shows that the
  // answer has arrived.
  await expect.poll(() => field('Hospital Cash').inputValue()).toBe('2000')
  expect(await field('Name').inputValue()).toBe('Ranjit')
  expect(await field('Date of Birth').inputValue()).toBe('01/02')
  await button('BACK').click()
  await button('OK').click()
  await member('Ramesh').waitFor()
})

test('a member that is not saved stays in the form', async () => {
  // The refusal covers the inquiry as well as the save, which is why opening the form already
  // brings up a message.
  portal.services.broken.set('zoz/familyDetails/', new Refused(500))
  await button('Add Member').click()
  await page.getByRole('alertdialog').getByText('Unable to connect to server').waitFor()
  await button('OK').click()
  await fill('Shanta', 'Mother', 60)
  await isNotSaved()
  expect(await form().getByLabel('Name').inputValue()).toBe('Shanta')
  portal.services.broken.clear()
  // Nothing is typed again: the form still holds all that the second attempt needs.
  await button('SAVE').click()
  await member('Shanta').waitFor()
})

test('a member whose save is slow or gets no answer is added once', async () => {
  // Matches the requests that save but not the inquiry, so the page can still ask who is in the
  // family.
  const saves = /familyDetails\/(?!inquiry)/
  const names = () => page.locator('.member h3').allInnerTexts()
  const before = await names()
  // Compares the whole list, so a member added twice fails just as a missing one does. The new
  // name has to come last, and must be pushed to before ahead of the next check.
  const isThereOnce = (name: string) => expect.poll(names).toEqual([...before, name])
  // allInnerTexts doesn't wait, and a list not drawn yet would give an empty start.
  expect(before.length).toBeGreaterThan(0)

  // Who goes back meanwhile finds the member in the list.
  await page.route(saves, async route => {
    await new Promise(done => setTimeout(done, 1000))
    await route.continue()
  })
  await add('Gopal', 'Father', 62)
  await page.goBack()
  await isThereOnce('Gopal')
  before.push('Gopal')
  await page.unroute(saves)

  // The service has saved the member, but its reply is lost.
  const lose = (route: Route) => route.fetch().then(() => route.abort())
  await page.route(saves, lose)
  await add('Meena', 'Mother-in-law', 61)
  await isThereOnce('Meena')
  before.push('Meena')

  // Nor does the service tell who is there: until it does, nothing is saved.
  await Promise.all([page.waitForResponse(/inquiry/), button('Add Member').click()])
  await page.route('**/familyDetails/inquiry/**', route => route.abort())
  await fill('Mohan', 'Father-in-law', 64)
  await isNotSaved()
  // Saves get through again, but the page still can't learn whether Mohan is there. Saving blindly
  // might add him twice, so SAVE has to fail once more.
  await page.unroute(saves)
  await button('SAVE').click()
  await isNotSaved()
  await page.unroute('**/familyDetails/inquiry/**')
  await button('SAVE').click()
  await isThereOnce('Mohan')
})

test('a half-typed member outlives a reload and an expired session, until it is saved or given up', async () => {
  const typed = () =>
    Promise.all(['Name', 'Date of Birth', 'Hospital Cash'].map(name => form().getByLabel(name).inputValue()))
  const shanti = ['Shanti', born(40), '3000']
  await member('Mohan').getByRole('button', { name: 'Edit' }).click()
  // Waits for the stored values, so that the date and the cash benefit are there to be kept
  // through the reload.
  await expect.poll(typed).toContain('Mohan')
  await form().getByLabel('Name').fill('Mohit')
  await page.reload()
  await expect.poll(typed).toEqual(['Mohit', born(64), '2000'])
  await button('BACK').click()
  await button('OK').click()
  await button('Family Details').click()
  await member('Mohan').waitFor()

  await button('Add Member').click()
  await form().getByLabel('Name').fill('Shanti')
  await form().getByLabel('Date of Birth').fill(born(40))
  await form().getByLabel('Hospital Cash').selectOption('3000')
  // Nothing was saved up to here. After the new sign-in no step leads back to the form: the portal
  // has to return there by itself, with the three answers.
  await goTo(page, 'offlineAccess')
  await button('ok').click()
  await goTo(page, 'MLogin')
  await enterCredentials(page)
  await enterOtp(portal, page)
  await expect.poll(typed).toEqual(shanti)
  await button('BACK').click()
  await button('OK').click()
  await button('Family Details').click()
  // The form beneath has such a button, too.
  await member('Mohan').waitFor()
  await button('Add Member').click()
  // Giving up has dropped the draft, so a new form starts empty.
  await expect.poll(typed).toEqual(['', '', ''])
  await page.goBack()
})

test('a member without an id is never deleted by the address of all', async () => {
  portal.services.broken.set('familyDetails/inquiry', {
    familyDetails: [{ firstName: 'Nobody', relationship: 'S', age: 4 }],
  })
  await page.reload()
  await member('Nobody').getByRole('button', { name: 'DELETE' }).click()
  // Empties the log in place after the dialog has opened, so that it holds just what the
  // confirmation causes.
  portal.services.log.length = 0
  await page.getByRole('alertdialog').getByRole('button', { name: 'DELETE' }).click()
  await page.getByText('This record is not deleted').waitFor()
  expect(portal.services.log.filter(({ address }) => address.includes('fna/family'))).toEqual([])
  portal.services.broken.clear()
})

test('before the sign-in the page keeps the family, and a change that is not saved leaves it as it was', () =>
  asVisitor(async () => {
    await choosePlan(page, findPlan('533') as Plan, 35)
    await add('Ramesh', 'Husband', 38)
    await member('Ramesh').getByRole('button', { name: 'Edit' }).click()
    await form().getByLabel('Name').fill('Suresh')
    await button('BACK').click()
    await button('OK').click()
    await member('Ramesh').waitFor()
    await page.reload()
    await member('Ramesh').getByRole('button', { name: 'Edit' }).click()
    // The page was reloaded, so this changes the member that it kept itself; the count below shows
    // that he was replaced, not doubled.
    await fill('Suresh', 'Husband', 39)
    await member('Suresh').waitFor()
    expect(await page.locator('.member').count()).toBe(1)
  }))
