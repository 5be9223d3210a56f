import { expect, test } from 'vitest'
import { findPlan, type Plan, plans } from '../services/plans'
import { quote } from '../services/quotes/quote'
import type { QuoteAnswers } from '../src/features/ZOZCommon/serviceTypes'
import { button, documentBehind, page, portal, sent } from './agentOnPhone'
import { answerForm, answersIn, choosePlan, openAgain } from './quotes'

const form = () => page.locator('.quickquotecoverage form')
const next = () => page.locator('.quotescreen .main:not([hidden]) button').first()

/** Fields to type in, lists and boxes to tick. They may stand side by side. */
const fields = () =>
  form().locator('.field:not(.figure) :is([type=text], select, .choice:has([type=checkbox])):visible')
const heights = (fields: Element[]) => fields.map(field => Math.round(field.getBoundingClientRect().height))

/** Asks for the price and chooses one of several ways to pay, unless one is chosen. */
async function price({ number }: Plan, at = 0) {
  await next().click()
  if (number === '516') return page.locator('.illustration .panel').waitFor()
  const ways = page.locator('.paymentmode')
  await ways.first().waitFor()
  if (!(await ways.locator(':checked').count())) await ways.nth(at % (await ways.count())).click()
}

/** Runs in the page. For each price what it says, and what its parts in sight come to. */
const addUp = (cards: Element[]) =>
  cards.map(card => {
    const amount = (element: Element | null) => Number(element?.textContent?.replace(/[^\d.]/g, ''))
    // The riders of a family's member are parts of a part: they stand below it, without a caption of their own.
    const isPart = (part: Element) =>
      part.checkVisibility() &&
      part.querySelector('dt')?.textContent?.trim() !== part.querySelector('.rider')?.textContent?.trim()
    const parts = [...card.querySelectorAll('.parts > div')].filter(isPart)
    return {
      total: amount(card.querySelector('b')),
      parts: parts.reduce((sum, part) => sum + amount(part.querySelector('dd')), 0),
    }
  })

/** On a desktop as on a phone, each price is what its parts come to, and its document is asked for at that price. */
async function checkPrice({ number }: Plan) {
  if (number === '516') return (await documentBehind('PDF')).close()
  const chosen = await page.locator('.paymentmode:has(:checked) > b').innerText()
  // A family has a price for each member.
  if (number === '533') await button('Principal Insured').click()
  const cards = page.locator('.paymentmode, .familypremiums .member').filter({ visible: true })
  for (const [width, height] of [
    [1280, 800],
    [390, 844],
  ]) {
    await page.setViewportSize({ width, height })
    // Of an annuity alone nothing is told but the amount.
    for (const { total, parts } of number === '624' ? [] : await cards.evaluateAll(addUp))
      expect(parts).toBe(total)
  }
  if (!(await button('Get Illustration').isVisible())) return
  await (await documentBehind('Get Illustration')).close()
  const asked = sent('biillustrationDetails') as unknown as QuoteAnswers
  const { quickCalculationList } = quote(asked, false)
  const priced = quickCalculationList?.find(row => row.paymentFrequency === asked.modeOfPremiumPayment)
  expect([priced?.totalPremium, Number(asked.premiumAmount)]).toEqual(
    Array(2).fill(Number(chosen.replace(/\D/g, ''))),
  )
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
  { number: '638', answer: 'Yes', amount: 6_000_000 },
  { number: '614', amount: 12_345_000 },
  { number: '569', amount: 250_000 },
]

/** Ages and ways to pay go round with the plans. */
const ageAt = (at: number, { ages }: Plan) => Math.max(ages[0], Math.min(19 + ((at * 7) % 40), ages[1]))

test.each(cases.map((each, at) => ({ ...each, at, choice: each.answer ?? each.amount ?? 'as offered' })))(
  'plan $number is priced, illustrated and left, and has every answer when it is opened again for another price ($choice)',
  async ({ number, answer, amount, at }) => {
    const plan = findPlan(number) as Plan
    await choosePlan(page, plan, ageAt(at, plan))
    const given = await answerForm(page, plan, amount)
    if (answer) {
      await form().getByText(answer, { exact: true }).click()
      await answerForm(page, plan, amount)
    }
    for (const box of await form().locator('[type=checkbox]:visible').all()) await box.check()
    expect(new Set(await fields().evaluateAll(heights)).size).toBe(1)
    const answers = await answersIn(page)
    await price(plan, at)
    await checkPrice(plan)
    await leaveByHome()
    await expect.poll(lastQuote).toMatchObject({ isDone: true, planCode: number })
    const before = lastQuote()
    const { sumAssured, policyTerm, premiumPayingTerm, typeOfAnnuity, premiumAmount } = before
    if (!answer && number !== '533') expect(Number(sumAssured)).toBe(given)
    expect(Number(policyTerm) || Number(typeOfAnnuity)).toBeGreaterThan(0)
    if (plan.type !== 'Pension' || number === '622') expect(Number(premiumPayingTerm)).toBeGreaterThan(0)
    expect(Number(premiumAmount)).toBeGreaterThan(0)

    await openAgain(page)
    // The services don't keep how many lives are insured. That must be asked, and not guessed.
    expect(await answersIn(page)).toEqual(answers.filter(answer => !answer.startsWith('lives')))

    if (number === '533') {
      await form().getByText('Multi Life').click()
      await page.locator('[name=hospitalCashBenefit]').selectOption('4000')
    } else await page.locator('[name=coverageamount]').fill(String(given + plan.amounts[2]))
    await price(plan)
    await expect.poll(lastQuote).not.toEqual(before)
    expect(lastQuote()).toMatchObject({ isDone: true, modeOfPremiumPayment: before.modeOfPremiumPayment })
  },
)
