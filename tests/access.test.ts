import axe from 'axe-core'
import type { Page } from 'playwright-core'
import { beforeAll, describe, expect, test } from 'vitest'
import { findPlan, type Plan } from '../services/plans'
import { goTo, letIn, signIn, startPortal } from './portal'
import { choosePlan, choosePlans, comparePlans, quotePlan } from './quotes'

/**
 * Screen readers and keyboards get through every screen. A new screen is a row: its route, a text that is there
 * once it stands, and what leads to it where the route alone does not.
 */
type Screen = [route: string, text: string, before?: (page: Page) => Promise<unknown>]

const beforeSignIn: Screen[] = [
  ['MLogin', 'Sign In'],
  ['ForgotPwdOrUserId', 'Captcha'],
  ['ForgotUserId', 'Policy Number'],
  [
    'ResetPassword',
    'Password Guidelines',
    page => page.evaluate(() => sessionStorage.setItem('otpData', '{}')),
  ],
  ['Register', 'Passport Number'],
  ['Register/confirmMessage', 'Thanks for Registering'],
  ['OtpPassword/used', 'Link has been used'],
  [
    'OtpPassword',
    'Confirm Password',
    page => page.evaluate(() => sessionStorage.setItem('agentIdamId', 'IDAM-AG1001')),
  ],
  ['Otp', 'Enter OTP', sendPassword],
  ['Feedback', 'Submit'],
  ['LoginAgentLocator/Login', 'Agent Locator'],
  ['LoginDoctorLocator/Login', 'Doctor Locator'],
  ['LoginOfficeLocator/Login', 'Natural Earth'],
]

const signedIn: Screen[] = [
  ['AgentWidgets', 'Welcome, '],
  ['Help', 'Please write to'],
  ['GenerateOTP', 'Confirm MPIN'],
  ['zoz/basicInfoFromAgent', 'First Name'],
  ['MarketingPosters/marketingposters', 'Child plans'],
  ['MarketingPosters/qevcirculars', 'Dated:'],
  ['MarketingPosters/greetings', 'Birthday Greetings'],
  ['MarketingPosters/greetingsForm', 'Agent Name'],
  ['MarketingPosters/grievanceredressal', 'Where to turn first'],
  ...['614', '533', '624', '635'].map(
    (number): Screen => [
      'zoz/quotecoverage',
      'Coverages Info',
      page => choosePlan(page, findPlan(number) as Plan),
    ],
  ),
  ['Home/zoz/landing', 'Existing Quotes'],
  ['zoz/quote', 'GST', page => quotePlan(page, '562')],
  ['zoz/viewvariation', 'Face Amount', openVariation],
  ['zoz/quote', 'Principal Insured', page => quotePlan(page, '533')],
  ['zoz/comparequotecoverage', 'To view the benefits', page => choosePlans(page, ['548', '659', '541'])],
  ['zoz/comparequote', 'Compare Quotes', comparePlans],
  ['zoz/addfamily', 'Relationship to', page => choosePlan(page, findPlan('533') as Plan)],
  ['zoz/familydetails', 'You do not have any existing family details'],
  ['zoz/illustration/ulip/new', 'Gross Investment Return', page => quotePlan(page, '516')],
  ['Products', 'Health Plans'],
  ['productplans', 'Benefits', openPlan],
  ['AgentDashboard', 'First Premium'],
  ['agent/businessperformance', 'Agent Code:AG1001', openDashboard],
  ['agent/claimsinformation', 'Agent Code:AG1001', openDashboard],
  ['agent/policypersistency', 'User Code AG1001', openDashboard],
  ['agent/portfolioinformation', 'Portfolio Details', openDashboard],
  ['agent/commissiongrowthdetails', 'Agent Code:AG1001', openDashboard],
  ['agent/targetSetAndModified', 'First Year Commission'],
  ['PlanYourCostRatio', 'Cost Ratio'],
  ['PerformanceSummary', 'Additional IB'],
  ['ZiviveAgentDashboard', 'My Targets'],
  ['Collections', 'This area is not part of this portal yet.'],
]

const branchManager: Screen[] = [
  ['CreateAgent', 'Resend Email', listPending],
  ['CreateAgent', 'Agent Sub Code', openAgent],
  ['privacyPolicy', 'We keep what we need'],
]

const newManager: Screen[] = [['BranchManager', 'Salary Roll Number']]
const administrator: Screen[] = [['Landing', 'Administration']]

const portal = startPortal()

describe('without a session', () => walk(beforeSignIn))
describe('signed in', () => walk(signedIn, page => signIn(portal, page)))
describe('a branch manager', () =>
  walk(branchManager, page => letIn(portal, page, 'priya.menon@qev.example')))
describe('a branch manager who is new', () => walk(newManager, signInAsNewManager, { phone: false }))
describe('an administrator', () =>
  walk(administrator, page => letIn(portal, page, 'admin@qev.example', 'Admin')))

function walk(screens: Screen[], begin?: (page: Page) => Promise<void>, visitor = { phone: true }) {
  let page: Page
  beforeAll(async () => {
    page = await portal.visit(visitor)
    await begin?.(page)
  })
  test.each(screens)('%s', async (route, text, before) => {
    await before?.(page)
    await goTo(page, route)
    await page.getByText(text).filter({ visible: true }).first().waitFor()
    expect(await page.getByRole('main').count()).toBe(1)
    // Screen readers read on from there.
    await expect.poll(() => page.locator(':focus').evaluateAll(([at]) => at?.tagName)).toMatch(/^H[12]$/)
    for (const size of [
      { width: 390, height: 844 },
      { width: 1280, height: 800 },
    ]) {
      await page.setViewportSize(size)
      expect(await faults(page)).toEqual([])
    }
    await page.setViewportSize({ width: 390, height: 844 })
    expect(await widthWithLargeLetters(page)).toBe(390)
  })
}

/** Phones offer agents alone the sign-in. */
async function signInAsNewManager(page: Page) {
  await page.getByLabel('Login as').selectOption('Branch Manager')
  await page.getByLabel('QEV Email-Id').fill('arjun.das@qev.example')
  await page.getByLabel('Password').fill('Agent@123')
  await page.getByLabel('Date of Birth').fill('14081974')
  await page.keyboard.press('Enter')
  await page.waitForURL('**#BranchManager')
}

async function openDashboard(page: Page) {
  await goTo(page, 'AgentDashboard')
  await page.locator('.agentdashboard').waitFor()
}

async function openVariation(page: Page) {
  await quotePlan(page, '562')
  await page.locator('.paymentmode').first().click()
  await page.getByRole('button', { name: 'View Variation' }).click()
  await page.locator('.variationview').first().waitFor()
}

async function openPlan(page: Page) {
  await goTo(page, 'Products')
  await page.getByText('Health Plans').click()
  await page.getByText('Helvista (533)').click()
}

async function sendPassword(page: Page) {
  await goTo(page, 'MLogin')
  await page.getByLabel('User Code').fill('AG1001')
  await page.getByLabel('Password').fill('Agent@123')
  await page.keyboard.press('Enter')
  await page.locator('.otp').waitFor()
}

/** What would keep somebody from using the page as it stands. */
async function faults(page: Page): Promise<string[]> {
  await page.evaluate(axe.source)
  const { violations } = await page.evaluate(() => (window as unknown as { axe: typeof axe }).axe.run())
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ help, nodes }) => nodes.map(({ target }) => `${help}: ${target}`))
}

/** How wide the page is for somebody who has the browser show letters twice as large. */
async function widthWithLargeLetters(page: Page): Promise<number> {
  const browser = await page.context().newCDPSession(page)
  const show = (standard: number) => browser.send('Page.setFontSizes', { fontSizes: { standard } })
  await show(32)
  const width = await page.evaluate(() => document.documentElement.scrollWidth)
  await show(16)
  await browser.detach()
  return width
}

async function listPending(page: Page) {
  await goTo(page, 'CreateAgent')
  await page.getByRole('combobox').selectOption('Pending Agents')
}

async function openAgent(page: Page) {
  await page.setViewportSize({ width: 1280, height: 800 })
  await goTo(page, 'CreateAgent')
  await page.getByLabel('Enter Agent Code').fill('AG1190')
  await page.keyboard.press('Enter')
}
