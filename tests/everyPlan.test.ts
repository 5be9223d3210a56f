import { expect, test } from 'vitest'
import { findPlan, type Plan, plans } from '../services/plans'
import { button, page, portal } from './agentOnPhone'
import { goTo } from './portal'
import { answerForm, answersIn, choosePlan } from './quotes'

const form = () => page.locator('.quickquotecoverage form')
const next = () => page.locator('.quotescreen .main:not([hidden]) button').first()

/** Asks for the price and chooses the first of several ways to pay, unless one is chosen. */
async function price({ number }: Plan) {
  await next().click()
  if (number === '516') return page.locator('.illustration .panel').waitFor()
  const ways = page.locator('.paymentmode')
  await ways.first().waitFor()
  if ((await ways.count()) > 1 && !(await ways.locator(':checked').count())) await ways.first().click()
}

async function leaveByHome() {
  await button('Home').click()
  await button('OK').click()
  await page.getByText('Welcome, ').waitFor()
}

const lastQuote = () => {
  const { state } = portal.services
  const quote = state.quotesOf(state.accounts[0]).quotes.at(-1)
  return { isDone: quote?.person.percentageCompleted === '100', ...quote?.choices }
}

interface Case {
  number: string
  /** One that the form doesn't offer first. */
  answer?: string
  /** One that this answer wants. */
  amount?: number
}
const cases: Case[] = [
  ...plans,
  { number: '526', answer: 'Regular Premium' },
  { number: '635', answer: 'Yes' },
  { number: '362', answer: 'Single Premium' },
  { number: '617', answer: 'Monthly Pension', amount: 5000 },
]

test.each(cases)(
  'plan $number is priced and left, and has every answer when it is opened again for another price ($answer)',
  async ({ number, answer, amount }) => {
    const plan = findPlan(number) as Plan
    await choosePlan(page, plan)
    const usual = await answerForm(page, plan)
    if (answer) {
      await form().getByText(answer, { exact: true }).click()
      await answerForm(page, plan)
    }
    if (amount) await page.locator('[name=coverageamount]').fill(String(amount))
    for (const box of await form().locator('[type=checkbox]:visible').all()) await box.check()
    const given = await answersIn(page)
    await price(plan)
    await leaveByHome()
    await expect.poll(lastQuote).toMatchObject({ isDone: true, planCode: number })
    const before = lastQuote()
    const { sumAssured, policyTerm, premiumPayingTerm, typeOfAnnuity, premiumAmount } = before
    if (!answer && number !== '533') expect(Number(sumAssured)).toBe(usual)
    expect(Number(policyTerm) || Number(typeOfAnnuity)).toBeGreaterThan(0)
    if (plan.type !== 'Pension' || number === '622') expect(Number(premiumPayingTerm)).toBeGreaterThan(0)
    expect(Number(premiumAmount)).toBeGreaterThan(0)

    await goTo(page, 'Home/zoz/landing')
    const card = page.locator('.qnilandingdataitem').first()
    await card.getByText('100%').waitFor()
    await card.click()
    await expect.poll(() => page.locator('[name=lastName]').inputValue()).toBe('Rao')
    await button('Next').click()
    await page.getByRole('button', { name: 'Quick Quote' }).click()
    await page.locator('.productsdataitem :checked').waitFor()
    await next().click()
    await form().waitFor()
    // The services don't keep how many lives are insured. That must be asked, and not guessed.
    expect(await answersIn(page)).toEqual(given.filter(answer => !answer.startsWith('lives')))

    if (number === '533') {
      await form().getByText('Multi Life').click()
      await page.locator('[name=hospitalCashBenefit]').selectOption('4000')
    } else await page.locator('[name=coverageamount]').fill(String((amount ?? usual) + plan.amounts[2]))
    await price(plan)
    await expect.poll(lastQuote).not.toEqual(before)
    expect(lastQuote()).toMatchObject({ isDone: true, modeOfPremiumPayment: before.modeOfPremiumPayment })
  },
)
