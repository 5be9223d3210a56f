import type { Page } from 'playwright-core'
import { describe, expect, test } from 'vitest'
import { plans } from '../services/plans'
import { enterOtp, goTo, letIn, startPortal } from './portal'

/**
 * A page in Hindi says everything in Hindi. A new screen is a row: its route, a text that is there once it stands,
 * and what leads to it where the route alone does not.
 */
type Screen = [route: string, text: string, before?: (page: Page) => Promise<unknown>]

const beforeSignIn: Screen[] = [
  ['MLogin', 'साइन इन करें'],
  ['ForgotPwdOrUserId', 'कैप्चा'],
  ['ForgotUserId', 'पॉलिसी नंबर'],
  ['Register', 'पासपोर्ट नंबर'],
  ['Register/confirmMessage', 'धन्यवाद'],
  ['Register/password/CU1/false', 'नया पासवर्ड दर्ज करें'],
  ['Feedback', 'सबमिट करें'],
  ['zoz/products', 'एंडोमेंट', beginQuote],
]

const signedIn: Screen[] = [
  ['AgentWidgets', 'स्वागत है'],
  ['Help', 'कृपया यहां लिखें'],
  ['GenerateOTP', 'MPIN की पुष्टि करें'],
  ['Collections', 'यह क्षेत्र अभी इस पोर्टल का हिस्सा नहीं है।'],
  ['AgentDashboard', 'अपेक्षित SFYPI'],
  ['agent/portfolioinformation', 'पेंशन'],
  ['agent/policypersistency', 'चालू'],
  ['agent/commissiongrowthdetails', 'कुल कमीशन'],
  ['agent/claimsinformation', 'परिपक्वता'],
  ['agent/businessperformance', 'पहला प्रीमियम'],
  ['agent/targetSetAndModified', 'सहेजें'],
  ['PerformanceSummary', 'पिछले वर्ष का IB'],
  ['PlanYourCostRatio', 'गणना करें'],
  ['MarketingPosters/marketingposters', 'बाल योजनाएं'],
  ['MarketingPosters/qevcirculars', 'दिनांक:'],
  ['MarketingPosters/greetings', 'जन्मदिन की शुभकामनाएं'],
  ['MarketingPosters/greetingsForm', 'एजेंट का नाम'],
  ['MarketingPosters/grievanceredressal', 'शिकायत'],
  ['Products', 'स्वास्थ्य योजनाएं'],
  ['filterProducts', '(533)'],
  ['zoz/basicinfo', 'पहला नाम'],
]

const branchManager: Screen[] = [
  ['CreateAgent', 'विकास अधिकारी कोड'],
  ['privacyPolicy', 'गोपनीयता नीति'],
]

const administrator: Screen[] = [['Landing', 'एडमिनिस्ट्रेशन']]

/** What stands in Latin letters in Hindi, too: abbreviations, English greeting cards, and the choice of language. */
const latin =
  /\b(PAN|PDF|SMS|OTP|MPIN|QEV|VUZA|MDRT|IB|BIB|[ST]?FYPI|SYYPI|QFYPI|TFYPI|SFYPI|DD\/MM\/YYYY|dd\/mm\/yyyy|Happy (Birthday|Anniversary)|Language|English)\b/g
/** What nobody translates: addresses, codes, and the names of agents, plans and applications. */
function names(): RegExp {
  const { state } = portal.services
  const own = state.accounts.flatMap(account => {
    const { team } = state.businessOf(account)
    return [account.name, ...team.map(({ agentName }) => agentName)]
  })
  own.push(...plans.map(({ name }) => name), ...state.branchAgents.map(({ name }) => name), 'Agent Portal')
  return new RegExp(`\\S+@\\S+|\\b(AG|DO)\\d+|${own.join('|')}`, 'g')
}

const portal = startPortal()

describe('without a session', () => walk(beforeSignIn))
describe('signed in', () => walk(signedIn, signIn))
describe('a branch manager', () =>
  walk(branchManager, page => letIn(portal, page, 'priya.menon@qev.example')))
describe('an administrator', () =>
  walk(administrator, page => letIn(portal, page, 'admin@qev.example', 'Admin')))

function walk(screens: Screen[], begin?: (page: Page) => Promise<void>) {
  let page: Page | undefined
  test.each(screens)('%s', async (route, text, before) => {
    if (!page) {
      page = await portal.visit({
        before: context =>
          context.addInitScript(() => {
            // The help stands in a frame that has no storage.
            if (window === top) sessionStorage.setItem('yuqLocaleValue', 'IN_Hi')
          }),
      })
      await begin?.(page)
    }
    await before?.(page)
    await goTo(page, route)
    await page.getByText(text).filter({ visible: true }).first().waitFor()
    const own = names()
    const isEnglish = (text: string) => /[a-z]{2,}/i.test(text.replace(own, '').replace(latin, ''))
    expect((await page.evaluate(textsOf)).filter(isEnglish)).toEqual([])
  })
}

/** Leaves what a visitor's quote begins with. */
async function beginQuote(page: Page) {
  const userInfo = { firstName: '', lastName: '', gender: '2', dob: '1990-08-14', age: 36 }
  const quote = JSON.stringify({ quoteActivity: 'compareQuote', userInfo })
  await page.evaluate(quote => sessionStorage.setItem('QNIQUOTE', quote), quote)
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
