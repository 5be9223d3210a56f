import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { findPlan, type Plan } from '../services/plans'
import { goTo } from './portal'

let customers = 0
/** Names have no digits. */
const letters = (number: number) => String(number).replace(/\d/g, digit => 'abcdefghij'[Number(digit)])

/** An age at which a plan can be had. */
export const ageFor = ({ ages }: Plan): number => Math.max(ages[0], Math.min(30, ages[1]))

/** Begins a quote for a new customer, up to the list of plans. */
export async function begin(page: Page, age: number, kind: 'Quick Quote' | 'Compare Quotes') {
  // Not far from the birthday, but past it.
  const birth = new Date(Date.now() - (age * 365.25 + 20) * 86_400_000)
  await goTo(page, 'zoz/basicinfo')
  await page.getByLabel('First Name').fill(`Asha ${letters(++customers)}`)
  await page.getByLabel('Last Name').fill('Rao')
  await page.getByLabel('Date of Birth').fill(birth.toLocaleDateString('en-GB'))
  await page.getByText('Female', { exact: true }).click()
  await page.getByRole('button', { name: 'Next' }).click()
  await page.getByRole('button', { name: kind }).click()
}

/** Begins a quote for a new customer and chooses the plan, up to its form. */
export async function choosePlan(page: Page, plan: Plan, age = ageFor(plan)): Promise<void> {
  await begin(page, age, 'Quick Quote')
  await page.getByText(`(Plan-${plan.number})`).click()
  await page.getByRole('button', { name: 'Coverage', exact: true }).click()
  await page.locator('.quickquotecoverage form').waitFor()
}

/** Begins a comparison for a new customer and chooses the plans. */
export async function choosePlans(page: Page, numbers: string[], age = 35): Promise<void> {
  await begin(page, age, 'Compare Quotes')
  for (const number of numbers) await page.getByText(`(Plan-${number})`).click()
  await page.getByRole('button', { name: 'Compare(' }).click()
}

/** Answers a plan's form with what it offers first. Gives the amount: the least, unless another one is wanted. */
export async function answerForm(page: Page, plan: Plan, wanted?: number): Promise<number> {
  const { number, type, amounts, yearly } = plan
  const field = page.locator('[name=coverageamount]')
  // The least price buys no pension that is large enough to be paid.
  const least = number === '516' ? yearly[0] : amounts[0] * (type === 'Pension' ? 4 : 1)
  const amount = wanted ?? least
  if (await field.count()) {
    // An amount that was left has commas, which go once the cursor is there.
    await field.focus()
    await field.fill(String(amount))
  }
  for (const select of await page.locator('.quickquotecoverage select:enabled:visible').all())
    await select.selectOption({ index: 1 })
  return amount
}

/** Opens the newest saved quote from the list, up to the form of its plan. */
export async function openAgain(page: Page): Promise<void> {
  await goTo(page, 'Home/zoz/landing')
  const card = page.locator('.qnilandingdataitem').first()
  await card.getByText('100%').waitFor()
  await card.click()
  await expect.poll(() => page.locator('[name=lastName]').inputValue()).toBe('Rao')
  await page.getByRole('button', { name: 'Next' }).click()
  await page.getByRole('button', { name: 'Quick Quote' }).click()
  await page.locator('.productsdataitem :checked').waitFor()
  await page.getByRole('button', { name: 'Coverage', exact: true }).click()
  await page.locator('.quickquotecoverage form').waitFor()
}

/** What stands in a plan's form, by the names of its fields. */
export const answersIn = (page: Page): Promise<string[]> =>
  page.locator('.quickquotecoverage form').evaluate((form: HTMLFormElement) => {
    const isShown = (field: Element) => !field.closest('[hidden]')
    const fields = [...form.querySelectorAll<HTMLInputElement>('input, select')].filter(isShown)
    return fields
      .filter(({ type, checked }) => type !== 'radio' || checked)
      .map(({ name, type, checked, value }) =>
        type === 'checkbox' ? `${name} ${checked}` : `${name} ${value.replaceAll(',', '')}`,
      )
  })

/** Quotes a plan for a new customer, up to its price, or to the illustration that the unit-linked plan has instead. */
export async function quotePlan(page: Page, number: string): Promise<void> {
  const plan = findPlan(number) as Plan
  await choosePlan(page, plan)
  await answerForm(page, plan)
  await page.locator('.quotescreen .main button').click()
  await page.locator('.paymentmode, .scenarios').first().waitFor()
}

/** Compares plans, each with the first policy terms that it offers. */
export async function comparePlans(page: Page, numbers = ['548', '659', '541'], age?: number): Promise<void> {
  await choosePlans(page, numbers, age)
  const plans = page.locator('.comparequotedataitem')
  await plans.nth(numbers.length - 1).waitFor()
  await page.locator('[name=sumAssured]').fill('1000000')
  await page.getByLabel('Payment Frequency').selectOption('Yearly')
  for (const select of await plans.locator('select:enabled').all()) await select.selectOption({ index: 1 })
  await page.getByRole('button', { name: 'Quote', exact: true }).click()
}
