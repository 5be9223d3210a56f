/*
 * Checks that two pages signed in to one account agree about a quote: a test changes it on one
 * page, then reloads, goes back or carries on with the other, and looks at both the page and the
 * services. What the services hold is read directly from their state, and requests to save are
 * counted in their log, which tells a price that is merely shown from one that was stored. Pages
 * and state are shared and the tests build on each other, so their order matters: the second one
 * expects the e-mail address that the first has saved.
 */
import type { Page } from 'playwright-core'
import { beforeAll, expect, test } from 'vitest'
import { findPlan, type Plan } from '../services/plans'
import { Refused } from '../services/server'
import { goTo, signIn, startPortal } from './portal'
import { answerForm, choosePlan } from './quotes'

/** One agent with a phone and a desk, and one quote on both. */

const portal = startPortal()
const plan = findPlan('614') as Plan
let phone: Page
let desk: Page

beforeAll(async () => {
  ;[phone, desk] = await Promise.all([portal.visit({ phone: true }), portal.visit()])
  await signIn(portal, phone)
  await signIn(portal, desk)
})

/**
 * Names match in part by default, so 'Quote' would also find 'Quick Quote'; `exact` prevents that.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const field = (page: Page, name: string) => page.locator(`[name=${name}]`)
/**
 * The text matches in part, too: 'Yearly' is also found in 'Half Yearly'. first() settles it,
 * which relies on Yearly standing before Half Yearly on the page.
 */
const way = (page: Page, name: string) => page.locator('.paymentmode', { hasText: name }).first()
/**
 * Waits for a marked way and fails if there is none. Tests that expect none count the marked
 * inputs instead.
 */
const chosenWay = (page: Page) => page.locator('.paymentmode:has(:checked)').innerText()
/**
 * Presses OK in the box with this text, so a box with another message makes the test fail instead
 * of being clicked away.
 */
const read = async (page: Page, text: string) => {
  const box = page.getByRole('alertdialog').filter({ hasText: text })
  await box.getByRole('button', { name: 'OK' }).click()
}

/** The newest quote as the services keep it. */
function kept() {
  const { state } = portal.services
  // The newest quote is the last in the list, and the account is the first one, so both devices
  // must be signed in to that.
  const quote = state.quotesOf(state.accounts[0]).quotes.at(-1)
  // Person and choices become one flat object, in which a choice wins over a person's field of the
  // same name. Without a quote it is empty, so a poll goes on trying instead of stumbling over
  // undefined.
  return { ...quote?.person, ...quote?.choices }
}
const saves = () => portal.services.log.filter(({ address }) => address.includes('quoteSave')).length

async function openSaved(page: Page) {
  await goTo(page, 'Home/zoz/landing')
  await page.locator('.qnilandingdataitem').first().click()
  // The form appears before its values do. Filling a field earlier could be undone when the saved
  // quote arrives.
  await expect.poll(() => field(page, 'lastName').inputValue()).not.toBe('')
}
/** From the life to be insured to the plans. */
async function next(page: Page) {
  await button(page, 'Next').click()
  await page.getByRole('button', { name: 'Quick Quote' }).click()
  await page.locator('.productsdataitem').first().waitFor()
}
async function quote(page: Page, sum: string) {
  await button(page, 'Coverage').click()
  // As in openSaved, the saved sum has to be there before it is replaced.
  await expect.poll(() => field(page, 'coverageamount').inputValue()).not.toBe('')
  await field(page, 'coverageamount').fill(sum)
  await button(page, 'Quote').click()
  await way(page, 'Yearly').waitFor()
}

test('a page that comes back to a price has the newest one, and saves none', async () => {
  await choosePlan(phone, plan, 35)
  await answerForm(phone, plan)
  await field(phone, 'coverageamount').fill('500000')
  await button(phone, 'Quote').click()
  await way(phone, 'Monthly').click()
  // Choosing a way to pay is what completes the quote. Saving takes a moment after the click,
  // hence the poll, here and after the clicks below.
  await expect.poll(kept).toMatchObject({ percentageCompleted: '100', sumAssured: '500000' })

  await openSaved(desk)
  await field(desk, 'email').fill('new@example.com')
  await next(desk)
  await quote(desk, '2500000')
  await way(desk, 'Yearly').click()
  await expect.poll(kept).toMatchObject({ sumAssured: '2500000', modeOfPremiumPayment: 'Yearly' })
  expect(kept().email).toBe('new@example.com')

  const before = saves()
  // The phone last priced 500000 and Monthly; it must now show the desk's 2500000, grouped as
  // ₹25,00,000, and Yearly. The second reload checks that this lasts, and the unchanged count that
  // showing a price doesn't save it.
  await phone.reload()
  await phone.getByText('₹25,00,000').waitFor()
  expect(await chosenWay(phone)).toContain('Yearly')
  await phone.reload()
  await phone.getByText('₹25,00,000').waitFor()
  expect(saves()).toBe(before)

  // So does one to which the way back leads. A tap on what was marked on the other device meanwhile counts, too.
  await button(phone, 'Edit').click()
  await field(phone, 'coverageamount').waitFor()
  await way(desk, 'Monthly').click()
  await expect.poll(kept).toMatchObject({ modeOfPremiumPayment: 'Monthly' })
  // The phone left this page with Yearly marked. Coming back must show the Monthly that the desk
  // has chosen since.
  await phone.goBack()
  await way(phone, 'Monthly').waitFor()
  expect(await chosenWay(phone)).toContain('Monthly')
  await way(phone, 'Quarterly').click()
  await expect.poll(kept).toMatchObject({ modeOfPremiumPayment: 'Quarterly' })
  await button(phone, 'Edit').click()
  await field(phone, 'coverageamount').waitFor()
  // The desk sets Monthly while the phone, now in the form, last had Quarterly. Asking for the
  // price there brings Quarterly back to the services as well.
  await way(desk, 'Monthly').click()
  await expect.poll(kept).toMatchObject({ modeOfPremiumPayment: 'Monthly' })
  // Whoever asks for the price has what is marked then.
  await button(phone, 'Quote').click()
  await expect.poll(kept).toMatchObject({ modeOfPremiumPayment: 'Quarterly' })
  expect(await chosenWay(phone)).toContain('Quarterly')

  // Other sums are priced for what is chosen by then.
  await way(desk, 'Half Yearly').click()
  await expect.poll(kept).toMatchObject({ modeOfPremiumPayment: 'Half Yearly' })
  // The phone still had Quarterly and wasn't reloaded. '(Half Yearly)' in the variations shows
  // that the newest choice is fetched for them.
  await button(phone, 'View Variation').click()
  await expect.poll(() => phone.locator('.variationview').first().innerText()).toContain('(Half Yearly)')
})

test('what is typed here lies over what was corrected there, and nothing else does', async () => {
  await openSaved(phone)
  expect(await field(phone, 'email').inputValue()).toBe('new@example.com')
  // Typed but not sent: the name exists just on the phone while the desk saves a new e-mail
  // address.
  await field(phone, 'lastName').fill('Rao Typed')
  await openSaved(desk)
  await field(desk, 'email').fill('newer@example.com')
  await next(desk)

  await phone.reload()
  await expect.poll(() => field(phone, 'email').inputValue()).toBe('newer@example.com')
  expect(await field(phone, 'lastName').inputValue()).toBe('Rao Typed')
  await next(phone)
  expect(kept()).toMatchObject({ email: 'newer@example.com', lastName: 'Rao Typed' })

  // The same with a form that stays open meanwhile.
  await openSaved(desk)
  await openSaved(phone)
  await field(desk, 'email').fill('newest@example.com')
  await next(desk)
  // The phone's open form still shows the older address. Sending it must pass on the middle name
  // without putting that address back.
  await field(phone, 'middleName').fill('Typed')
  await next(phone)
  expect(kept()).toMatchObject({ email: 'newest@example.com', middleName: 'Typed' })

  // And with the answers for a plan.
  await button(phone, 'Coverage').click()
  await expect.poll(() => field(phone, 'coverageamount').inputValue()).not.toBe('')
  await field(phone, 'coverageamount').fill('700000')
  // The desk saves a term of 25 with its own sum, while the phone holds an unsent 700000. After
  // the reload the phone needs the desk's term and its own sum.
  await button(desk, 'Coverage').click()
  await desk.getByLabel('Policy Term').selectOption('25')
  await button(desk, 'Quote').click()
  await way(desk, 'Yearly').click()
  await expect.poll(kept).toMatchObject({ policyTerm: '25' })
  await phone.reload()
  await expect.poll(() => phone.getByLabel('Policy Term').inputValue()).toBe('25')
  // The field shows the sum with commas, which are taken out before comparing.
  expect((await field(phone, 'coverageamount').inputValue()).replaceAll(',', '')).toBe('700000')
})

test('a quote that is finished stays so, whatever plan is looked at, and on whichever device', async () => {
  await choosePlan(phone, plan, 35)
  await answerForm(phone, plan)
  // The desk opens the quote before the phone completes it, so from here on it works with an
  // outdated, unfinished copy.
  await openSaved(desk)
  await next(desk)
  await button(phone, 'Quote').click()
  await way(phone, 'Yearly').click()
  await expect.poll(kept).toMatchObject({ percentageCompleted: '100' })

  await button(desk, 'All').click()
  await desk.getByText('(Plan-562)').click()
  const before = portal.services.log.length
  await button(desk, 'Coverage').click()
  await field(desk, 'coverageamount').waitFor()
  // The request that could overwrite the finished quote must have reached the services first.
  // Checking earlier would prove nothing.
  await expect
    .poll(() => portal.services.log.slice(before).some(({ address }) => address.includes('basicdetails')))
    .toBe(true)
  expect(kept()).toMatchObject({ percentageCompleted: '100', planCode: '614' })

  // The only way to pay chooses itself for a quote that has no price yet, and for no other.
  await goTo(phone, await phone.evaluate(() => location.hash.replace('#zoz/quote/', 'zoz/products/')))
  await button(phone, 'All').click()
  await phone.getByText('(Plan-611)').click()
  await button(phone, 'Coverage').click()
  await field(phone, 'coverageamount').waitFor()
  await answerForm(phone, findPlan('611') as Plan)
  await button(phone, 'Quote').click()
  await way(phone, 'Single').waitFor()
  // The single way to pay stays unmarked because plan 614 is already complete in this quote.
  // Marking it would replace that plan with 611, which takes a click.
  expect(await phone.locator('.paymentmode :checked').count()).toBe(0)
  expect(kept()).toMatchObject({ percentageCompleted: '100', planCode: '614' })
  await way(phone, 'Single').click()
  await expect.poll(kept).toMatchObject({ planCode: '611' })
})

test('an annuity that was priced on another device is asked what the services don’t keep, and priced again', async () => {
  const annuity = findPlan('624') as Plan
  // `index` counts from 0, so 1 picks the second entry of the list.
  const answer = async (page: Page, amount: string, option: number) => {
    await field(page, 'coverageamount').fill(amount)
    await page.getByLabel('Annuity Option').selectOption({ index: option })
  }
  await choosePlan(phone, annuity, 60)
  await phone.getByText('Deferred').click()
  await answer(phone, '1000000', 1)
  await phone.getByLabel('Deferment Period').selectOption('10')
  await button(phone, 'Quote').click()
  await way(phone, 'Yearly').click()
  await expect.poll(kept).toMatchObject({ planCode: '624', sumAssured: '1000000' })

  await openSaved(desk)
  await next(desk)
  await button(desk, 'Coverage').click()
  // The desk prices the same quote as Immediate, which has no deferment period, while the phone
  // still remembers Deferred and 10.
  await desk.getByText('Immediate').click()
  await answer(desk, '2000000', 1)
  await button(desk, 'Quote').click()
  await way(desk, 'Yearly').click()
  await expect.poll(kept).toMatchObject({ sumAssured: '2000000' })

  await phone.reload()
  await button(phone, 'Coverage').click()
  // 2000000 as the field groups it. Once it is there the desk's answers have arrived, and
  // isVisible(), which doesn't wait, can be trusted to see the final form.
  await expect.poll(() => field(phone, 'coverageamount').inputValue()).toBe('20,00,000')
  expect(await phone.getByLabel('Deferment Period').isVisible()).toBe(false)
  // The new price must not carry the phone's old deferment period along either.
  await button(phone, 'Quote').click()
  await way(phone, 'Yearly').waitFor()
  expect(await phone.getByText('Deferment Period').count()).toBe(0)
})

test('an illustration that was left before it was saved is asked for again, and follows the other device', async () => {
  const linked = findPlan('516') as Plan
  const illustrated = (page: Page) => page.locator('.illustration .scenarios:visible').waitFor()
  await choosePlan(phone, linked, 35)
  await answerForm(phone, linked, 40_000)
  // A handler that does nothing leaves the request open, so the phone is reloaded while the
  // illustration is still awaited.
  await phone.route('**/illustrationDetails', () => {})
  await button(phone, 'Get Illustration').click()
  await phone.waitForURL('**#zoz/illustration/**')
  await phone.reload()
  // The page falls back to the form with its sum, since there is no saved illustration to show.
  await expect.poll(() => field(phone, 'coverageamount').inputValue()).toBe('40,000')
  await phone.unroute('**/illustrationDetails')
  await button(phone, 'Get Illustration').click()
  await illustrated(phone)
  await expect.poll(kept).toMatchObject({ percentageCompleted: '100', sumAssured: '40000' })

  await openSaved(desk)
  await next(desk)
  await button(desk, 'Coverage').click()
  await field(desk, 'coverageamount').fill('5000')
  await desk.getByLabel('Payment Frequency').selectOption('Monthly')
  await button(desk, 'Get Illustration').click()
  await expect.poll(kept).toMatchObject({ sumAssured: '5000', modeOfPremiumPayment: 'Monthly' })
  // By now the services hold the desk's 5000 and Monthly. The reload must ask with these and not
  // with the phone's own 40000.
  await phone.reload()
  await illustrated(phone)
  const { log } = portal.services
  expect(log.findLast(({ address }) => address.endsWith('illustrationDetails'))?.body).toMatchObject({
    annulisedPremium: '5000',
    modeOfPremiumPayment: 'Monthly',
  })
})

test('another life to insure has no price yet, also where the last one is looked at', async () => {
  // Waits until the phone's quote is complete, then enters another date of birth on the desk and
  // confirms the warning. It stops before 'Quick Quote', so nothing is saved yet and each case
  // below decides how that step goes.
  const another = async (birth: string) => {
    await expect.poll(kept).toMatchObject({ percentageCompleted: '100' })
    await openSaved(desk)
    await field(desk, 'dob').fill(birth)
    await button(desk, 'Next').click()
    await read(desk, 'this action will refresh your quote details')
  }
  // Reloads the phone's price page and expects nothing marked and nothing saved. The way to pay
  // must be visible first, as count() doesn't wait.
  const reload = async (name: string) => {
    const before = saves()
    await phone.reload()
    await way(phone, name).waitFor()
    expect([await phone.locator('.paymentmode :checked').count(), saves()]).toEqual([0, before])
  }

  // The only way to pay chooses itself when the price is asked for, and not because a page was loaded.
  const single = findPlan('611') as Plan
  await choosePlan(phone, single, 35)
  await answerForm(phone, single)
  await button(phone, 'Quote').click()
  await another('14/08/1981')
  await desk.getByRole('button', { name: 'Quick Quote' }).click()
  // The form takes day, month and year, the services keep 1981-08-14. Falling from 100 to 25 means
  // that the price for the former life is gone.
  await expect.poll(kept).toMatchObject({ percentageCompleted: '25', dob: '1981-08-14' })
  await reload('Single')

  await choosePlan(phone, plan, 35)
  await answerForm(phone, plan)
  await button(phone, 'Quote').click()
  await way(phone, 'Yearly').click()
  await another('14/08/1980')
  // As long as the price can't be taken back, its life stays, too.
  portal.services.broken.set('zoz/quoteSave', new Refused(503))
  await desk.getByRole('button', { name: 'Quick Quote' }).click()
  await desk.getByRole('alertdialog').waitFor()
  // After the failed save the old price and the old date of birth must both still be there. A new
  // date beside the old price would be a price for the wrong person.
  await button(desk, 'OK').click()
  expect(kept()).toMatchObject({ percentageCompleted: '100' })
  expect(kept().dob).not.toBe('1980-08-14')
  portal.services.broken.clear()
  // The same step is repeated from where the desk stands, now with a service that answers.
  await next(desk)
  await expect.poll(kept).toMatchObject({ percentageCompleted: '25', dob: '1980-08-14' })

  // The phone still shows the price for the former life. The tap is turned down with a message,
  // and its mark is taken off again.
  await way(phone, 'Monthly').click()
  await read(phone, 'The customer’s details were changed meanwhile')
  expect(await phone.locator('.paymentmode :checked').count()).toBe(0)
  await reload('Yearly')
  // After the reload the phone knows the new life, so the same kind of tap now completes the
  // quote.
  await way(phone, 'Yearly').click()
  await expect.poll(kept).toMatchObject({ percentageCompleted: '100' })
})
