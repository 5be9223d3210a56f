/*
 * Gives screens and reply readers data with gaps, nulls and numbers in place of text, and checks
 * what becomes of them. Each table row builds a screen on the records that are set before every
 * test, answers its requests through a replaced `http.send`, and compares the text on the page.
 * The last test calls `plansIn` and `offerIn` directly, without a screen.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { illustration } from './illustration/Illustration'
import { offerIn, plansIn } from './planServices'
import { qniproducts } from './products/Products'
import type { QuoteScreen } from './QuoteScreen'
import { qniquote } from './quotepage/Quote'
import { viewvariation } from './quotepage/ViewVariation'
import { type QniQuote, records } from './records'

beforeEach(() => {
  document.body.replaceChildren()
  kept.remove('securityInfo')
  vi.spyOn(Qevsecureutil.qevpkfe, 'ready', 'get').mockReturnValue(true)
  vi.spyOn(router, 'replace').mockImplementation(() => {})
  const userInfo = { firstName: 'Asha', lastName: 'Rao', gender: '2', dob: '1990-08-14', age: 36 }
  records.QNIQUOTE = { quoteActivity: 'quickQuote', userInfo } as QniQuote
  records.QUOTEREQ = {
    planType: 'Endowment',
    productName: 'A Plan',
    productCode: '562',
    sumAssured: '500000',
    sumAssuredFirst: 500_000,
    fundsOptedFor: 'Bond Fund',
  }
})

const plan = { productCode: 562, productName: 'A Plan', planType: 'Endowment' }
const year = { endOfYear: 1, totalScenario1: 1000, totalScenario2: 2000 }
const price = { paymentFrequency: 'Yearly', totalPremium: 3000 }

// Each row has a reply, the texts that must appear and those that must not. Of the two prices, the
// one of 4000 names no frequency, so it must stay out; "₹0" would betray a missing amount that was
// shown as zero.
test.each<[string, () => QuoteScreen, object, shown: string[], hidden: string[]]>([
  [
    'plans',
    qniproducts,
    { products: [plan, { ...plan, productName: null }, { ...plan, productCode: 614, planType: '' }] },
    ['A Plan (Plan-562)'],
    ['614', 'null'],
  ],
  [
    'prices',
    qniquote,
    { quickCalculationList: [price, { totalPremium: 4000 }] },
    ['Yearly₹3,000'],
    ['4,000', '₹0'],
  ],
  ['prices of other sums', viewvariation, { totalPremium: 3000 }, ['₹3,000'], ['₹0']],
  [
    'an illustration',
    () => illustration().set({ prevPage: 'ulip' }),
    { maturity: [{ ...year, endOfYear: null }], surrender: [year, { endOfYear: 2 }], death: [] },
    ['after 1 years'],
    ['₹0', 'null'],
  ],
])('%s: what a reply lacks is left out, and the rest stands', async (_, make, reply, shown, hidden) => {
  http.send = async () => ({ status: 200, text: JSON.stringify(reply) })
  // The row holds a function, so the screen is made only now, when the records are filled.
  const screen = make()
  document.body.append(screen)
  screen.load()
  const text = () => document.body.textContent?.replace(/\s+/g, ' ')
  // Waiting for the expected texts comes first, since an empty page would pass the check for
  // hidden ones.
  await vi.waitFor(() => shown.forEach(part => void expect(text()).toContain(part)))
  for (const part of hidden) expect(text()).not.toContain(part)
})

test('what goes on from a plan to the next service is text, whatever came for it', () => {
  expect(plansIn({ products: [plan as never] })).toEqual([{ ...plan, productCode: '562' }])
  const coverage = { noofLives: 1, sumMultiple: 5000, additions: 2 }
  // The mode with an empty name drops out, and the absent annuity list becomes an empty one.
  const offer = offerIn({ coverageDetail: [coverage as never], modeList: [{ mode: '' } as never] })
  expect(offer).toMatchObject({
    coverageDetail: [{ noofLives: '1', sumMultiple: '5000', additions: 2 }],
    modeList: [],
    annuityList: [],
  })
})
