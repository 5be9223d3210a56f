/*
 * Takes quotes through prices, variations and illustrations in a browser and checks both what the
 * screens show and what the services were sent. Tests bring the shared phone page to a screen with
 * the quote helpers, act on it, and then read the latest request with sent or the quote that the
 * services hold. Services are made to fail through portal.services.broken or by routing requests,
 * and both have to be undone before a test goes on. The selling test works in a window of its own,
 * so it can't use the locators below, which look at the shared page.
 */
import { expect, test } from 'vitest'
import { findPlan, type Plan } from '../services/plans'
import { Refused } from '../services/server'
import { button, documentBehind, page, portal, sent } from './agentOnPhone'
import { goTo, letIn } from './portal'
import { answerForm, choosePlan, quotePlan } from './quotes'

/**
 * A locator searches the page anew at each use, so these stay good after reloads and redrawn
 * prices. Positions count from 0: for plan 562, nth(2) is Quarterly.
 */
const modes = () => page.locator('.paymentmode')
const cards = () => page.locator('.variationview')
/**
 * Gives the text as it stands, which is a dash while a card has no price. Callers therefore poll
 * it until the ₹ sign appears.
 */
const total = (at: number) => cards().nth(at).locator('.total dd').innerText()

/** A document opens in a window that nobody is signed in to. */
async function expectDocument(name: string) {
  const opened = await documentBehind(name)
  // Going to the portal in the very window of the document shows the sign-in field, which proves
  // that the agent's session didn't come along.
  await opened.goto(`${portal.services.address}Varnel/`)
  await opened.getByLabel('User Code').waitFor()
  // Closed so that it doesn't count among the open windows, which the first test compares before
  // and after a download.
  await opened.close()
}

test('a price is chosen, and stays chosen after a reload and on the way back from the form', async () => {
  await quotePlan(page, '562')
  expect(await modes().locator('> span').allInnerTexts()).toEqual([
    'Yearly',
    'Half Yearly',
    'Quarterly',
    'Monthly',
  ])
  // No way to pay is chosen yet, and an illustration needs one.
  expect(await button('Get Illustration').isDisabled()).toBe(true)
  await modes().nth(2).click()
  await expectDocument('Get Illustration')
  expect(sent('biillustrationDetails')).toMatchObject({
    modeOfPremiumPayment: 'Quarterly',
    sumAssured: '100000',
  })
  // Many phones save documents. A quick second tap asks for none.
  await page.waitForTimeout(1000)
  // Makes the browser say that it can't show a PDF, so that the document has to be saved instead
  // of opened. The override belongs to the loaded page and is gone after the reload further down.
  await page.evaluate(() => Object.defineProperty(navigator, 'pdfViewerEnabled', { value: false }))
  const windows = page.context().pages().length
  // The wait for the download starts before the tap, or a fast download could be over before
  // anybody listens.
  const [saved] = await Promise.all([page.waitForEvent('download'), button('Get Illustration').click()])
  expect(saved.suggestedFilename()).toBe(`${findPlan('562')?.name} Benefit Illustration.pdf`)
  expect(page.context().pages()).toHaveLength(windows)

  // Whoever hears the portal reads the prices with the arrows, and has chosen the one from which she goes on.
  const { log } = portal.services
  // Counts the saves in the log of the services. The difference to the count taken before tells
  // what the keys alone have caused.
  const saves = () => log.filter(({ address }) => address.endsWith('quoteSave')).length
  const before = saves()
  await modes().nth(2).getByRole('radio').focus()
  // The numbers are the positions that the arrow passes: from 2 to 3, round to 0, then to 1. The
  // price at 1 is checked by then, but nothing has been saved.
  for (const _way of [3, 0, 1]) await page.keyboard.press('ArrowDown')
  expect([await modes().nth(1).getByRole('radio').isChecked(), saves() - before]).toEqual([true, 0])
  // This arrow returns to position 2, and Tab leaves the group. Leaving is what saves, once, with
  // Quarterly and none of the prices passed on the way.
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Tab')
  await expect.poll(() => saves() - before).toBe(1)
  expect(sent('quoteSave')).toMatchObject({ modeOfPremiumPayment: 'Quarterly' })

  const isChosen = () => modes().nth(2).getByRole('radio').isChecked()
  await page.reload()
  await modes().first().waitFor()
  expect(await isChosen()).toBe(true)
  await button('Edit').click()
  await page.getByLabel('Sum Assured').fill('200000')
  await button('Quote').click()
  // The new sum, in Indian grouping, shows that the new prices are there. Without this wait the
  // check below could still see the old screen.
  await page.getByText('₹2,00,000').waitFor()
  expect(await isChosen()).toBe(true)
})

// Age 30.6 is 30 completed years but nearest to the 31st birthday, so plan 614 is priced for 31
// while the tab says 30. Plan 569 goes by completed years, so 0.1 stays 0, which must be shown and
// not be taken for a missing age.
test.each([
  ['614', 30.6, ', 30', 'Age (nearest birthday)\n31 Years'],
  ['569', 0.1, ', 0', 'Age\n0 Years'],
])('plan %s says by which age it is priced: %d', async (number, age, typed, priced) => {
  const plan = findPlan(number) as Plan
  await choosePlan(page, plan, age)
  await page.locator('.commontab').getByText(typed).waitFor()
  await answerForm(page, plan)
  await button('Quote').click()
  expect(await page.locator('.price dl div', { hasText: 'Age' }).innerText()).toBe(priced)
})

test('a higher sum is applied and illustrated; a price that fails leaves the others', async () => {
  await quotePlan(page, '562')
  await modes().first().click()
  let asked = 0
  // Breaks off the second request alone. That it hits the second card relies on the cards asking
  // in their order. Later requests, such as the one from Apply below, pass because the counter has
  // moved on.
  await page.route('**/quoteCalculate', route => (++asked === 2 ? route.abort() : route.continue()))
  await button('View Variation').click()
  await cards().nth(1).getByText('Unable to connect to server').waitFor()
  // One poll looks at the three cards together, so the failed one has to show its dash while its
  // neighbours keep their prices.
  await expect
    .poll(() => Promise.all([0, 1, 2].map(total)))
    .toEqual([expect.stringContaining('₹'), '–', expect.stringContaining('₹')])
  // The least sum of the plan is the quote's own.
  await cards().nth(1).getByRole('button', { name: 'Apply' }).click()
  // Applying asks again for the card that failed. It has the same sum as the first card, so both
  // must come to the same price.
  await expect.poll(() => total(1)).toBe(await total(0))
  await page.unroute('**/quoteCalculate')

  const higher = cards().nth(2)
  // What it is made of can be read without choosing it.
  await higher.getByText('Tax', { exact: true }).waitFor()
  await higher.getByRole('radio').check()
  const before = await total(2)
  const height = async () => (await higher.boundingBox())?.height
  const resting = await height()
  // 25 is the percentage on top of the quote's sum: 100000 becomes 125000, as the illustration is
  // asked for below. Until that is applied the old price no longer fits, so it gives way to a
  // dash, the card keeps its height, and no illustration can be had.
  await higher.getByRole('slider').fill('25')
  expect([await total(2), await height()]).toEqual(['–', resting])
  expect(await button('Get Illustration').isDisabled()).toBe(true)
  await higher.getByRole('button', { name: 'Apply' }).click()
  await expect.poll(() => total(2)).toMatch(/₹/)
  // A price that equals the old one would mean that the moved slider never reached the
  // calculation.
  expect(await total(2)).not.toBe(before)
  await page.reload()
  await expect.poll(() => higher.getByRole('radio').isChecked()).toBe(true)
  await expectDocument('Get Illustration')
  expect(sent('biillustrationDetails')).toMatchObject({
    modeOfPremiumPayment: 'Yearly',
    sumAssured: '125000',
  })
  await button('Back').last().click()
  // Going back takes the variation's sum over into the quote itself.
  await page.locator('.price').getByText('₹1,25,000').waitFor()

  // Variations that the browser's way forward leads to are priced for what was chosen since.
  await button('View Variation').click()
  // The variations must have been shown before the way back, so that the browser's way forward
  // leads to them again.
  await higher.waitFor()
  await page.goBack()
  await modes().getByText('Monthly').click()
  await page.goForward()
  await expect.poll(() => higher.innerText()).toContain('(Monthly)')
})

test('the form has the sum that was chosen last, and a field that is left with its screen does no harm', async () => {
  const amount = page.getByLabel('Sum Assured')
  await quotePlan(page, '562')
  await modes().first().click()
  await button('Edit').click()
  await amount.fill('200000')
  await amount.press('Enter')
  await button('View Variation').click()
  await cards().nth(2).getByRole('radio').check()
  await button('Back').last().click()
  // The third card starts 10 percent above the quote, so 200000 becomes 220000 without a touch of
  // the slider.
  await page.locator('.price').getByText('₹2,20,000').waitFor()
  await button('Back').last().click()
  await button('Coverage').click()
  // Accepts the sum with or without its grouping commas, since the form may show either.
  await expect.poll(() => amount.inputValue()).toMatch(/^2,?20,?000$/)
  // Leaves a change in a field that still has the focus. The screen then goes away beneath it, and
  // the list has to open all the same.
  await amount.press('Backspace')
  await goTo(page, 'Home/zoz/landing')
  await page.locator('.qnilandingdataitem').first().waitFor()
})

test('the unit-linked plan is illustrated: charts, summary and document, and the quote is finished', async () => {
  await quotePlan(page, '516')
  await page.locator('.illustration .scenarios:visible').waitFor()
  // The save follows the illustration without a tap, so it is polled. Once illustrated, the quote
  // counts as 100 percent complete.
  await expect.poll(() => sent('quoteSave')).toMatchObject({ planCode: '516', percentageCompleted: '100' })
  await page.locator('.illustration .mark:visible').nth(1).waitFor()
  await page.getByRole('tab', { name: 'Death' }).click()
  await expect.poll(() => page.locator('.illustration .line:visible').count()).toBe(2)
  await button('Summary').click()
  await page.getByRole('alertdialog').getByText('Kesprin').waitFor()
  await button('OK').click()
  await expectDocument('PDF')
  await page.reload()
  await page.locator('.illustration .scenarios:visible').waitFor()
  await button('Back').last().click()
  await expect.poll(() => page.locator('[name=coverageamount]').inputValue()).toMatch(/^30,?000$/)
})

test('a saved quote is priced with the answers and the way to pay that it was saved with, and keeps its price until there is a choice', async () => {
  // These are the objects that the services work with, so a change made here is what the portal
  // gets to see, and its saves can be read back.
  const { state } = portal.services
  const { quotes } = state.quotesOf(state.accounts[0])
  const quote = quotes.find(({ choices }) => choices?.sumAssured)
  if (!quote?.choices) throw new Error('No quote was saved')
  const { person, choices } = quote
  const { sumAssured, policyTerm, premiumPayingTerm } = choices
  // Walks from the saved list to the prices. Each step waits for what the service brings, such as
  // the first name or the checked plan, because a tap before that would go on without the saved
  // answers.
  const openPrices = async () => {
    await goTo(page, 'Home/zoz/landing')
    await page.getByText(person.quoteNumber).click()
    await expect.poll(() => page.locator('[name=firstName]').inputValue()).toBe(person.firstName)
    await button('Next').click()
    await page.getByRole('button', { name: 'Quick Quote' }).click()
    await page.locator('.productsdataitem :checked').waitFor()
    await button('Coverage').click()
    await page.locator('.quickquotecoverage form').waitFor()
    await page.locator('.quotescreen .main button').click()
  }
  // What it cost before a birthday.
  choices.premiumAmount = 12_345
  // The stored price of 12345 differs from the newly calculated one, so the portal has to name the
  // old price before it shows the new.
  await openPrices()
  await page.getByRole('alertdialog').getByText('Before: ₹12,345').waitFor()
  await button('OK').click()
  // Being told is not choosing: no price is checked, and the saved choices are as they were.
  expect([await modes().locator(':checked').count(), quote.choices]).toEqual([0, choices])
  await modes().getByText('Half Yearly').click()
  // Read through quote and not through choices, so that it also holds if a save puts another
  // object in place.
  await expect.poll(() => quote.choices?.modeOfPremiumPayment).toBe('Half Yearly')

  // A comparison may have another name for it than a price.
  quote.choices.modeOfPremiumPayment = 'Half-yearly'
  await openPrices()
  await page.locator('.paymentmode:has(:checked)').getByText('Half Yearly').waitFor()
  // Numbers and texts are both turned into numbers, because the saved answers and the request may
  // differ in type but not in value.
  const asked = sent('zoz/quote')
  expect([asked.sumAssured, asked.policyTerm, asked.premiumPayingTerm].map(Number)).toEqual(
    [sumAssured, policyTerm, premiumPayingTerm].map(Number),
  )
})

test.each([
  ['624', 'Yes', 'zoz/quotecoverage'],
  ['617', 'Yes', 'zoz/quotecoverage'],
  ['617', 'No', 'zoz/products'],
])(
  'an amount that buys no payout of plan %s can be raised: %s leads to %s of the same quote',
  async (number, answer, route) => {
    // findPlan may find nothing, hence the cast. A wrong plan number in the table would fail in
    // the helpers below.
    const plan = findPlan(number) as Plan
    await choosePlan(page, plan)
    await answerForm(page, plan)
    // The smallest amount that the plan offers buys an annuity below the allowed minimum, which is
    // what leads to the question.
    await page.locator('[name=coverageamount]').fill(String(plan.amounts[0]))
    await button('Quote').click()
    await page.getByText('Annuity Amount is less than the minimum allowed').waitFor()
    // The last part of the address names the quote. Yes leads back to the amount and No to the
    // plans, and both must keep this part, or the answers would belong to another quote.
    const id = page.url().split('/').at(-1)
    await button(answer).click()
    await expect.poll(() => page.url()).toMatch(new RegExp(`#${route}/${id}$`))
  },
)

test('a family pays together, and each member is told', async () => {
  await quotePlan(page, '533')
  expect(await modes().count()).toBe(2)
  await button('Principal Insured').click()
  // The prices of the family as a whole give way to those of the member whose tab was tapped.
  expect(await modes().first().isVisible()).toBe(false)
  await page.locator('.member').getByText('Basic Premium').waitFor()
})

test('where policies are sold, the application form gets a quote with its price', async () => {
  const office = await portal.visit()
  await letIn(portal, office, 'admin@qev.example', 'Admin')
  await office.reload()
  await quotePlan(office, '614')
  await office.locator('.paymentmode').first().click()
  await office.getByRole('button', { name: 'Buy Policy' }).click()
  await office.waitForURL(/eapp\/plandetailsend\/APP/)
  expect(sent('plandetails')).toMatchObject({ lastName: 'Rao', planName: '614', mode: 'Yearly' })

  // Whoever began with what the customer pays, and chose another sum, has that one's price from there on.
  const plan = findPlan('362') as Plan
  await choosePlan(office, plan)
  await office.getByText('Single Premium', { exact: true }).click()
  await answerForm(office, plan)
  await office.getByRole('button', { name: 'Quote', exact: true }).click()
  await office.locator('.paymentmode').first().click()
  await office.getByRole('button', { name: 'View Variation' }).click()
  const higher = office.locator('.variationview').nth(2)
  await higher.getByRole('radio').check()
  // Read before going back, to be compared with the price that is checked on the previous screen.
  const price = await higher.locator('.total dd').innerText()
  await office.getByRole('button', { name: 'Back' }).last().click()
  await office.locator('.paymentmode:has(:checked) > b').getByText(price).waitFor()
})

// Answers without a usable price end in the message that there is no data. A premium of 9999999 is
// a well-formed price, but beyond what plan 617 allows, so it has a message of its own.
test.each([
  ['zoz/quote', '614', new Refused(500), 'Unable to connect to server'],
  ['zoz/quote', '614', '', 'No data available'],
  ['zoz/quote', '614', { quickCalculationList: 'none' }, 'No data available'],
  ['zoz/quote', '614', { status: '404' }, 'No data available'],
  ['zoz/quote', '614', { quickCalculationList: [{ errorCode: '3412' }] }, 'No data available'],
  [
    'zoz/quote',
    '617',
    { quickCalculationList: [{ paymentFrequency: 'Yearly', totalPremium: 9_999_999 }] },
    'breaching the allowed premium limits',
  ],
  ['illustrationDetails', '516', 'no record', 'Unable to connect to server'],
])(
  'after a fault of %s for plan %s, the answers are still there',
  async (service, number, fault, message) => {
    const plan = findPlan(number) as Plan
    await choosePlan(page, plan)
    const amount = await answerForm(page, plan)
    // Set after the form is filled in, since the way there needs working services.
    portal.services.broken.set(service, fault)
    await page.locator('.quotescreen .main button').click()
    await page.getByText(message).waitFor()
    await button('OK').click()
    // Only another plan or other answers help where there is no data. Otherwise the form can ask again.
    if (message === 'No data available') await button('Coverage').click()
    // Lifted before the form is looked at, so that it can load again, and so that the next case
    // starts without this fault.
    portal.services.broken.clear()
    await expect
      .poll(async () => (await page.locator('[name=coverageamount]').inputValue()).replaceAll(',', ''))
      .toBe(String(amount))
  },
)
