import type { Page } from 'playwright-core'
import { beforeAll, describe, expect, test } from 'vitest'
import { plans } from '../services/plans'
import { enterOtp, goTo, letIn, startPortal } from './portal'

/**
 * A page in Hindi says everything in Hindi. A new screen is a row: its route, a text that is there once it stands,
 * and what leads to it where the route alone does not.
 */
type Screen = [route: string, text: string | RegExp, before?: (page: Page) => Promise<unknown>]

const beforeSignIn: Screen[] = [
  ['MLogin', 'साइन इन करें'],
  ['ForgotPwdOrUserId', 'कैप्चा'],
  ['ForgotUserId', 'पॉलिसी नंबर'],
  ['Register', 'पासपोर्ट नंबर'],
  ['Register/confirmMessage', 'धन्यवाद'],
  ['Register/password/CU1/false', 'नया पासवर्ड दर्ज करें'],
  ['Feedback', 'सबमिट करें'],
  ['zoz/products', 'बंदोबस्ती', beginQuote],
]

const signedIn: Screen[] = [
  ['AgentWidgets', 'स्वागत है'],
  ['Help', 'कृपया यहां लिखें'],
  ['GenerateOTP', 'एमपीआईएन की पुष्टि करें'],
  ['Collections', 'यह क्षेत्र अभी इस पोर्टल का हिस्सा नहीं है।'],
  ['AgentDashboard', 'अपेक्षित SFYPI'],
  ['agent/portfolioinformation', 'पेंशन'],
  ['agent/policypersistency', 'चालू'],
  ['agent/commissiongrowthdetails', 'कुल कमीशन'],
  // Whichever of them there are on that day.
  ['agent/claimsinformation', /^(परिपक्वता|मृत्यु|उत्तरजीविता लाभ|रीसाइकल)$/],
  ['agent/businessperformance', 'प्रथम प्रीमियम'],
  ['agent/targetSetAndModified', 'सहेजें'],
  ['PerformanceSummary', 'पिछले वर्ष का IB'],
  ['PlanYourCostRatio', 'गणना करें'],
  ['MarketingPosters/marketingposters', 'बाल योजनाएं'],
  ['MarketingPosters/qevcirculars', 'तारीख:'],
  ['MarketingPosters/greetings', 'जन्मदिन की शुभकामनाएं'],
  ['MarketingPosters/greetingsForm', 'एजेंट का नाम'],
  ['MarketingPosters/grievanceredressal', 'शिकायत'],
  ['Products', 'स्वास्थ्य योजनाएं'],
  ['filterProducts', '(533)'],
  ['zoz/basicinfo', 'पहला नाम'],
]

const branchManager: Screen[] = [
  ['CreateAgent', 'विकास अधिकारी कोड'],
  // The title bar says what it is even where the policy can't be read.
  ['privacyPolicy', 'हम केवल वही जानकारी रखते हैं'],
]

const administrator: Screen[] = [['Landing', 'एडमिनिस्ट्रेशन']]

/** What stands in Latin letters in Hindi, too: abbreviations, English greeting cards, and the choice of language. */
const latin =
  /\b(PAN|PDF|GST|SMS|OTP|MPIN|QEV|VUZA|MDRT|IB|BIB|[ST]?FYPI|SYYPI|QFYPI|TFYPI|SFYPI|DD\/MM\/YYYY|dd\/mm\/yyyy|Happy (Birthday|Anniversary)|Language|English)\b/g
/** What nobody translates: addresses, codes, and the names of agents and plans. */
function names(): RegExp {
  const { state } = portal.services
  const own = state.accounts.flatMap(account => {
    const { team } = state.businessOf(account)
    return [account.name, ...team.map(({ agentName }) => agentName)]
  })
  own.push(...plans.map(({ name }) => name), ...state.branchAgents.map(({ name }) => name))
  return new RegExp(`\\S+@\\S+|\\b(AG|DO)\\d+|${own.join('|')}`, 'g')
}

const portal = startPortal()

describe('without a session', () => walk(beforeSignIn))
describe('signed in', () => walk(signedIn, signIn))
describe('a branch manager', () =>
  walk(branchManager, page => letIn(portal, page, 'priya.menon@qev.example')))
describe('an administrator', () =>
  walk(administrator, page => letIn(portal, page, 'admin@qev.example', 'Admin')))

/** Phones put together what is typed before it stands, and keep it marked meanwhile. */
async function compose(page: Page, text: string) {
  const keyboard = await page.context().newCDPSession(page)
  for (let end = 1; end <= text.length; end++)
    await keyboard.send('Input.imeSetComposition', {
      text: text.slice(0, end),
      selectionStart: end,
      selectionEnd: end,
    })
  await keyboard.send('Input.insertText', { text })
}

test('a quote, typed on a Hindi keyboard', async () => {
  const page = await visitInHindi()
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const type = (name: string, text: string) => page.locator(`[name=${name}]`).pressSequentially(text)
  await page.getByLabel('यूज़र कोड').focus()
  await compose(page, 'AG१००१')
  expect(await page.getByLabel('यूज़र कोड').inputValue()).toBe('AG1001')
  await page.locator('input[type=password]').fill('Agent@123')
  await page.keyboard.press('Enter')
  await enterOtp(portal, page, 'ओटीपी दर्ज करें')
  await page.getByText('स्वागत है').first().waitFor()

  await goTo(page, 'zoz/basicinfo')
  await type('firstName', 'आशा')
  await type('lastName', 'Rao')
  await type('dob', '१४०८१९९०')
  await type('phonenumber', '९८४००१२३४५')
  await page.getByText('महिला', { exact: true }).click()
  await button('आगे').click()
  await page.getByText('नाम में केवल अंग्रेज़ी अक्षर हो सकते हैं').waitFor()
  await page.locator('[name=firstName]').fill('Asha')
  await button('आगे').click()
  await page.getByRole('button', { name: 'तुरंत कोटेशन' }).click()

  await page.getByText('(योजना-614)').click()
  await button('कवरेज').click()
  await type('coverageamount', '३०००००')
  await page.getByLabel('पॉलिसी की अवधि').selectOption({ index: 1 })
  await button('कोटेशन').last().click()
  await page.getByText('₹3,00,000').waitFor()
  const ways = page.locator('.paymentmode > span')
  expect(await ways.allInnerTexts()).toEqual(['वार्षिक', 'अर्धवार्षिक', 'त्रैमासिक', 'मासिक'])
  await ways.nth(1).click()
  await page.getByText('मूल प्रीमियम').first().waitFor()
  // The customer stands above.
  expect(await englishIn(page)).toEqual([expect.stringMatching(/^Asha, \d\d$/)])
  const { state } = portal.services
  const people = state.quotesOf(state.accounts[0]).quotes.map(({ person }) => person)
  expect(people).toContainEqual(expect.objectContaining({ dob: '1990-08-14', phonenumber: '9840012345' }))
})

const visitInHindi = () =>
  portal.visit({
    before: context =>
      context.addInitScript(() => {
        // The help stands in a frame that has no storage.
        if (window === top) sessionStorage.setItem('yuqLocaleValue', 'IN_Hi')
      }),
  })

/** What is in English of all that the page shows and reads out. */
async function englishIn(page: Page): Promise<string[]> {
  const own = names()
  const isEnglish = (text: string) => /[a-z]{2,}/i.test(text.replace(own, '').replace(latin, ''))
  return (await page.evaluate(textsOf)).filter(isEnglish)
}

function walk(screens: Screen[], begin?: (page: Page) => Promise<void>) {
  let page: Page
  beforeAll(async () => {
    page = await visitInHindi()
    await begin?.(page)
  })
  test.each(screens)('%s', async (route, text, before) => {
    await before?.(page)
    await goTo(page, route)
    const found = page.getByText(text).filter({ visible: true }).first()
    const widgets = page.locator('.widgetplace')
    await expect
      .poll(async () => {
        // The business builds what lies further down when somebody comes near.
        for (const widget of await widgets.all()) await widget.scrollIntoViewIfNeeded()
        return found.isVisible()
      })
      .toBe(true)
    expect(await englishIn(page)).toEqual([])
  })
}

/** Leaves what a visitor's quote begins with. */
async function beginQuote(page: Page) {
  const userInfo = { firstName: '', lastName: '', gender: '2', dob: '1990-08-14', age: 36 }
  const quote = JSON.stringify({ quoteActivity: 'compareQuote', userInfo })
  const records = { QNIQUOTE: quote, visitor: 'somebody', unfinishedWorkOf: 'somebody' }
  await page.evaluate(records => void Object.assign(sessionStorage, records), records)
}

async function signIn(page: Page) {
  await page.getByLabel('यूज़र कोड').fill('AG1001')
  await page.locator('input[type=password]').fill('Agent@123')
  await page.keyboard.press('Enter')
  await enterOtp(portal, page, 'ओटीपी दर्ज करें')
  await page.getByText('स्वागत है').first().waitFor()
}

/** Runs in the page: everything that it shows or reads out. */
function textsOf(): string[] {
  const texts = new Set<string>()
  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_ELEMENT)
  for (let node = walker.nextNode() as Element | null; node; node = walker.nextNode() as Element | null) {
    if (!node.checkVisibility() || node.matches('script, style')) continue
    for (const child of node.childNodes)
      if (child.nodeType === Node.TEXT_NODE) texts.add(child.nodeValue ?? '')
    for (const name of ['aria-label', 'title', 'placeholder', 'alt']) texts.add(node.getAttribute(name) ?? '')
  }
  return [...texts].map(text => text.trim()).filter(Boolean)
}
