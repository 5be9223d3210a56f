/*
 * Opens the form for a plan's coverage without the screens before it, by writing the records that
 * they would have left in the session, and checks what the form says, keeps and saves. `openForm`
 * comes first in most tests, then answers are given and the quote is asked for, and the saved
 * request or the fields are compared. Special cases come from the services' `broken` map, which
 * replaces the answer about coverage, or from records in the local storage for a recommended plan.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { findPlan, type Plan } from '../services/plans'
import { Refused } from '../services/server'
import { messages, page, portal } from './agentOnPhone'
import { goTo } from './portal'
import { answerForm, answersIn, choosePlan } from './quotes'

/** Whoever the agent has a saved quote for. */
const customer = () => {
  const { state } = portal.services
  return state.quotesOf(state.accounts[0]).quotes[0].person
}

/** Chooses a plan for somebody, as the screens before do, and opens its form. */
async function openForm(page: Page, { name, number, type }: Plan, age: number, more = {}) {
  // The tenth of a year puts the last birthday about five weeks back, so leap days and time zones
  // can't shift the age. For 35 this is 35.1 × 365.25, or some 12,820 days ago: 35 by completed
  // years, and by the nearest birthday too.
  const dob = new Date(Date.now() - (age + 0.1) * 365.25 * 86_400_000).toISOString().slice(0, 10)
  const person = Object.assign(customer(), { dob })
  // It was counted on another day.
  const userInfo = { ...person, age: age - 1 }
  // The records disagree about the age on purpose. For 35, `userInfo` says 34, `QNIQUOTE` says 36,
  // and the date of birth alone gives 35, so a form that trusts a stored age is found out.
  // Whatever `more` holds overrules the fields above it.
  const records = {
    // A price that counted with the nearest birthday left its age here.
    QNIQUOTE: { quoteActivity: 'quickQuote', userInfo, age: age + 1, onEditQuote: false },
    QUOTEREQ: {
      planType: type,
      productName: name,
      productCode: number,
      premiumPayingTerm: '0',
      survivalBenefitOption: '0',
      ...more,
    },
    EAPP_AGE_DATA: dob,
  }
  // Going home first makes the form open anew even if the test before ended on it, and with the
  // records that are written in between.
  await goTo(page, 'AgentWidgets')
  await page.getByText('Welcome, ').waitFor()
  // The function runs in the browser and can't see this file's variables, so the records are
  // handed over as its argument.
  await page.evaluate(records => {
    for (const [name, record] of Object.entries(records)) sessionStorage.setItem(name, JSON.stringify(record))
    sessionStorage.setItem('unfinishedWorkOf', sessionStorage.getItem('userId') ?? '')
  }, records)
  await goTo(page, 'zoz/quotecoverage')
  await page.locator('.quickquotecoverage form').waitFor()
}

const quote = (page: Page) => page.locator('.quotescreen .main button').click()
/** Asks for the quote, and gives the route that it leads to. */
async function quoteTo(page: Page, next = /#zoz\/quote\/\w+$/): Promise<string> {
  let address = ''
  // Besides testing the address it notes it, so when the wait ends `address` holds the one that
  // matched. The usual pattern needs a slash after `quote`, and so doesn't take the form's own
  // route `quotecoverage` for a result.
  const isThere = ({ href }: URL) => {
    address = href
    return next.test(href)
  }
  // The wait starts together with the click, so a quick change of route isn't missed. It ends when
  // the address changes, without waiting for the page to load.
  await Promise.all([page.waitForURL(isThere, { waitUntil: 'commit' }), quote(page)])
  return address
}
/**
 * A missing record becomes an empty text, which `JSON.parse` refuses, so the test fails here and
 * not at a later comparison.
 */
const saved = (page: Page) => page.evaluate(() => JSON.parse(sessionStorage.getItem('QUOTEREQ') ?? ''))

const galdric = findPlan('614') as Plan

test("the page's own style sheet, which comes first, is not fetched again to overrule the others", async () => {
  await openForm(page, galdric, 35)
  // It runs in the page. Sheets written into the page have no `href` and give an empty name; of
  // the others the last part of the path counts.
  const sheets = () => [...document.styleSheets].map(({ href }) => href?.split('/').at(-1) ?? '')
  expect(await page.evaluate(sheets)).toContainEqual(expect.stringMatching(/^QuoteScreen/))
  expect(await page.evaluate(sheets)).not.toContainEqual(expect.stringMatching(/^index/))
})

test('wrong answers are told at their fields, and a premium leads to the sum that it buys', async () => {
  await openForm(page, galdric, 35)
  const amount = page.locator('[name=coverageamount]')
  await quote(page)
  expect(await messages()).toEqual(['Sum Assured is mandatory', 'Policy Term is mandatory'])
  await page.getByLabel('Policy Term').selectOption('20')
  // 102,500 is 20.5 times 5,000, so this rule is broken while both mandatory fields are filled.
  // Enter must check the form as the button does.
  await amount.fill('102500')
  await amount.press('Enter')
  expect(await messages()).toEqual(['Sum assured should be multiples of 5,000 only'])

  await openForm(page, galdric, 35)
  await page.getByText('Premium', { exact: true }).click()
  await amount.fill('50000')
  await quote(page)
  expect(await messages()).toEqual(['Policy Term is mandatory', 'Payment Freqency is mandatory'])
  await page.getByLabel('Policy Term').selectOption('20')
  await page.getByLabel('Payment Frequency').selectOption('Yearly')
  await quote(page)
  await page.getByText('Your Recommended Sum Assured Range is between ').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()
  expect(await page.getByLabel('Sum Assured').inputValue()).toBe('')
})

test('answers are there again after a reload, and a service that fails leads back to the plans', async () => {
  await openForm(page, galdric, 49, { sumAssured: 250000, policyTerm: '26', isChecked: true })
  // The first round sees the answers from the written records, the second sees them after a
  // reload. The pattern takes the sum with or without commas, as 250000 or 2,50,000.
  for (const _ of [1, 2]) {
    expect(await page.locator('[name=coverageamount]').inputValue()).toMatch(/^2,?50,?000$/)
    expect(await page.getByLabel('Policy Term').inputValue()).toBe('26')
    expect(await page.getByLabel('Accident Benefit').isChecked()).toBe(true)
    await page.reload()
    await page.locator('.quickquotecoverage form').waitFor()
  }

  // Nonsense costs the lists that it stands in.
  const spoilt = { coverageType: 'Base', policyTermType: 'Custom', policyTermCustom: 'soon', noofLives: null }
  portal.services.broken.set('coverageInfo', { coverageDetail: [null, 'x', spoilt], modeList: 'x' })
  await page.reload()
  await page.locator('.quickquotecoverage form').waitFor()
  await quote(page)
  await page.getByText('Policy Term is mandatory').waitFor()

  portal.services.broken.set('coverageInfo', new Refused(500))
  await page.reload()
  await page.getByText('Unable to connect to server.Please try again later').waitFor()
  // Cleared before OK is pressed, so that the screen it leads to gets proper answers again.
  portal.services.broken.clear()
  await page.getByRole('button', { name: 'OK' }).click()
  await page.waitForURL(/#zoz\/products/)

  // What came empty is asked for again.
  await choosePlan(page, galdric)
  portal.services.broken.set('coverageInfo', { coverageDetail: [] })
  await page.reload()
  await page.getByText('No data available').waitFor()
  portal.services.broken.clear()
  await page.getByRole('button', { name: 'OK' }).click()
  await page.getByRole('button', { name: 'Coverage', exact: true }).click()
  await page.locator('.quickquotecoverage form').waitFor()
})

// The second column lists the choices to press in the form, by their visible text. They differ by
// plan because the forms do.
test.each([
  ['614', ['Premium', 'Accident Benefit']],
  ['526', ['Regular Premium']],
  ['617', ['Monthly Pension']],
  ['624', ['Deferred']],
  ['533', ['Individual', 'Term Rider', 'Accident Benefit']],
  ['646', ['Yes', 'Accident Benefit']],
])('what was typed for plan %s outlives a reload and the way back', async (number, choices) => {
  const plan = findPlan(number) as Plan
  await openForm(page, plan, 35)
  await answerForm(page, plan)
  for (const choice of choices) {
    const box = page.getByText(choice, { exact: true })
    // `isVisible` answers at once and doesn't wait, so a choice that the form doesn't show now is
    // passed over.
    if (await box.isVisible()) await box.click()
  }
  // A choice may bring fields that weren't there in the first round, so the form is answered
  // again.
  await answerForm(page, plan)
  const typed = await answersIn(page)
  // Guards the comparisons below: two empty lists would be equal as well.
  expect(typed.length).toBeGreaterThan(2)

  await page.reload()
  await page.locator('.quickquotecoverage form').waitFor()
  expect(await answersIn(page)).toEqual(typed)
  await goTo(page, 'AgentWidgets')
  await page.getByText('Welcome, ').waitFor()
  await page.goBack()
  await page.locator('.quickquotecoverage form').waitFor()
  expect(await answersIn(page)).toEqual(typed)
})

test('an annuity keeps to the bounds of its first way to pay, whomever its coverages are for', async () => {
  const [minSumAssured, annuityOption] = ['100000', 'Option 1']
  // Two minimums compete here: 1 from the coverage and 100,000 from the first mode. A price of
  // 99,999 satisfies the former and breaks the latter, so the message shows which one counts.
  portal.services.broken.set('coverageInfo', {
    coverageDetail: [{ coverageType: 'Base', channelType: 'direct', minSumAssured: '1' }],
    modeList: [{ mode: 'Single', minSumAssured }, { mode: 'Yearly' }],
    annuityList: [{ annuityOption, annuityPercentage: 'For life' }],
  })
  // The page keeps what it was told for an age.
  await openForm(page, findPlan('624') as Plan, 54)
  await page.getByLabel('Annuity Option').selectOption('1')
  await page.getByLabel('Purchase Price').fill('99999')
  await quote(page)
  expect(await messages()).toEqual(['Purchase price should be greater than or equal to 1,00,000'])
  await page.getByLabel('Purchase Price').fill(minSumAssured)
  await quoteTo(page)
})

test('an annuity for two lives keeps the second one, and its age must fit the option', async () => {
  await openForm(page, findPlan('624') as Plan, 55)
  await page.getByLabel('Purchase Price').fill('500000')
  await page.getByText('Deferred', { exact: true }).click()
  await page.getByLabel('Annuity Option').selectOption('12')
  await page.locator('[name=name]').fill('Sita')
  await page.getByLabel('Relationship').selectOption('W')
  const birth = page.getByLabel('Date of Birth')
  await birth.fill(`01/01/${new Date().getFullYear() - 81}`)
  await page.getByText('Age should be less than or equal to 79').waitFor()
  expect(await page.locator('.quickquotecoverage .main button').isDisabled()).toBe(true)
  // Whoever was born on 1 January 66 years back is 66 by completed years, but may be 67 by the
  // nearest birthday. That is why the age is read from the field. The longest deferment ends at
  // 80: 14 years for 66, or 13 for 67.
  await birth.fill(`01/01/${new Date().getFullYear() - 66}`)
  const older = Number(await page.locator('[name=age]').inputValue())
  const periods = await page.getByLabel('Deferment Period').locator('option:enabled').allInnerTexts()
  expect(periods.at(-1)).toBe(String(80 - older))
  await page.getByLabel('Deferment Period').selectOption('5')
  await quoteTo(page)
  expect(await saved(page)).toMatchObject({
    typeOfAnnuity: '12',
    annuityType: 'deffered',
    defermentPeriod: '5',
    jointAnnuitantDetails: { name: 'Sita', relationship: 'W' },
  })
})

test('a form that a data file describes quotes as the plan does', async () => {
  const answers: unknown[] = []
  let id = ''
  // The order matters: the plan's own form goes first, because the route of the second form needs
  // the id from the end of the first quote's address.
  for (const itsOwn of [true, false]) {
    await openForm(page, findPlan('638') as Plan, 35)
    if (!itsOwn) await goTo(page, `zoz/quotecoverage/${id}/new/QF`)
    await page.locator(`#${itsOwn ? 'quickquotecoverage' : 'quoteform'} form`).waitFor()
    await page.locator('[name=coverageamount]').fill('6000000')
    await page.getByLabel('Policy Term').selectOption('20')
    await page.getByText('Yes', { exact: true }).click()
    id = (await quoteTo(page)).split('/').at(-1) ?? ''
    const { policyTerm, premiumPayingTerm, sumAssured, tobacco, minSumAssured } = await saved(page)
    answers.push({ policyTerm, premiumPayingTerm, sumAssured, tobacco, minSumAssured })
  }
  // The first answers are held against known values, since two records that lack the same fields
  // would also equal each other.
  expect(answers[0]).toMatchObject({ sumAssured: '6000000', tobacco: true, minSumAssured: '5000000' })
  expect(answers[1]).toEqual(answers[0])
})

test('a plan that the needs analysis recommends has its form filled in, once', async () => {
  const person = { ...customer(), age: 35, dateOfBirth: `${new Date().getFullYear() - 36}-12-01` }
  const plan = { planName: 'Galdric', planType: 'Endowment', productCode: '614', policyTerm: '20' }
  const recommend = (recommendedGoalAmount: number) =>
    page.evaluate(
      records => {
        for (const [name, record] of Object.entries(records))
          localStorage.setItem(name, JSON.stringify(record))
      },
      { ZozBasicDetails: person, ZozIntegration: { ...plan, recommendedGoalAmount, fnaId: 'FNA7' } },
    )
  const amount = page.locator('[name=coverageamount]')
  // The field groups its digits with commas, which are dropped to compare plain numbers.
  const sum = async () => (await amount.inputValue()).replaceAll(',', '')
  await recommend(500_000)
  await goTo(page, `zoz/quotecoverage/fna/${person.quoteNumber}`)
  await amount.waitFor()
  expect(await page.getByLabel('Policy Term').inputValue()).toBe('20')
  // A reload and the way back from the price begin nothing anew. Another recommendation does.
  await amount.fill('700000')
  await page.reload()
  await expect.poll(sum).toBe('700000')
  await quoteTo(page)
  await page.locator('.paymentmode').first().waitFor()
  await page.goBack()
  await expect.poll(sum).toBe('700000')
  await recommend(600_000)
  await page.reload()
  await expect.poll(sum).toBe('600000')
  const isBack = page.waitForURL(/#fna\/recommendation\/FNA7$/, { waitUntil: 'commit' })
  await Promise.all([isBack, page.locator('.zv_dock .second button').click()])
  // Going back to the recommendations removes the record, so it can't fill in a later form.
  expect(await page.evaluate(() => localStorage.getItem('ZozIntegration'))).toBeNull()
})
