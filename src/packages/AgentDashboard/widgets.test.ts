/*
 * Runs dashboard widgets in a document against replies faked at `http.send`, so that the code
 * between that call and the drawn elements runs for real. Most of the work goes through `fill`,
 * which sets the reply, puts the widget on the page and waits for its outcome; the tests then read
 * the DOM. Session values are set anew before each test, and the page is emptied after it. A faked
 * reply outlasts its test, so each test has to set its own before a widget asks.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { http, type Request } from '#framework/http'
import { router } from '#framework/router'
import { businessperformance } from './Businessperformance'
import { claimalerts } from './ClaimAlerts'
import type { DashboardWidget } from './DashboardWidget'
import { premiumincome } from './PremiumIncome'
import { teamranking } from './TeamRanking'
import { vuzaincomebreakup } from './VuzaIncomeBreakup'

const send = vi.spyOn(http, 'send')
/**
 * Navigation is swallowed, so a test can check the route without leaving the page.
 */
const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})

/** Puts a widget onto the page and gives it a reply. */
async function fill<Widget extends DashboardWidget<object>>(widget: Widget, reply: unknown, status = 200) {
  // The reply has to be in place before the widget is appended, as being put on the page is what
  // makes it ask.
  send.mockResolvedValue({ status, text: JSON.stringify(reply) })
  // Appending a widget that is already there moves it and makes it load again. Some tests use this
  // to give one widget a second reply.
  document.body.append(widget)
  await vi.waitFor(() => expect(widget.dataset.outcome).not.toBe('loading'))
  return widget
}

const values = (widget: Element) => [...widget.querySelectorAll('dd')].map(each => each.textContent)
const text = (element: Element) => element.textContent?.replace(/[ \n]+/g, ' ').trim()

beforeEach(() => {
  kept.set('securityInfo', 'token')
  kept.set('userType', 'AGENT')
  kept.set('agencyCode', 'AG1001')
})

afterEach(() => {
  document.body.replaceChildren()
  // This forgets the recorded calls, which the call counts rely on, but leaves the stub of
  // `redirectTo` in place.
  vi.clearAllMocks()
})

// What is left is target less achieved, never below zero: 50 - 20 gives 30, 50 - 60 gives 0.
// Figures sent as text count as well, so 100000 - '25000' gives ₹75,000.00. A null target counts
// as 0, but the text 'null' is no figure and shows '---'.
test.each([
  [{ targetedPolicies: 50, targetedAchievedPolicies: 20 }, ['₹0.00', '30', '₹0.00']],
  [{ targetedPolicies: 50, targetedAchievedPolicies: 60 }, ['₹0.00', '0', '₹0.00']],
  [{ targetFirstYearComm: 100000, targetAchievedFirstYearComm: '25000' }, ['₹0.00', '0', '₹75,000.00']],
  [{ targetPreAmt: null, targetAchievedFirstYearPrem: 1000 }, ['₹0.00', '0', '₹0.00']],
  [{ targetPreAmt: 'null' }, ['---', '0', '₹0.00']],
])('of the targets %j is left', async (targets, left) => {
  // The entry with a target of 9 must leave no trace: the figures come from the one after it.
  const widget = await fill(businessperformance(), { agentTargetDetails: [{ targetedPolicies: 9 }, targets] })
  // The nine values stand in threes, and the middle one of each, at 1, 4 and 7, is what is left.
  expect(values(widget).filter((_, at) => at % 3 === 1)).toEqual(left)
})

test('targets that are not known are left out', async () => {
  // With no details at all the values stay blank, unlike a null target within the details, which
  // shows as zero.
  for (const reply of [{ agentTargetDetails: [] }, { agentTargetDetails: null }, {}])
    expect(values(await fill(businessperformance(), reply))).toEqual(Array(9).fill(''))
})

test('a reply that tells of an ended session leads away, whatever its HTTP status', async () => {
  send.mockResolvedValue({ status: 500, text: '{"status":401}' })
  // `fill` isn't used here, because the thing to wait for is the redirect and not an outcome.
  document.body.append(businessperformance())
  await vi.waitFor(() => expect(redirectTo).toHaveBeenCalledWith('offlineAccess'))
})

test('a claim alert names its policy, and how to reach the customer', async () => {
  const policy = { policyNumber: 64827648, sumAssured: 150000, premium: 2000 }
  const mobileNumber = '9812345678'
  // The second alert lacks the contact members and the third is null; neither may keep the first
  // from being drawn.
  const widget = await fill(claimalerts(), {
    agentAlerts: [
      { ...policy, claimType: 'Maturity', mobileNumber, emailId: 'a?b@example.com' },
      policy,
      null,
    ],
  })
  const [full, bare] = widget.querySelectorAll('.claimalertsdataitem')
  const start = 'The policy\u00a064827648\u00a0for sum assured\u00a0150000\u00a0Premium\u00a02000'
  expect(text(bare)).toBe(start)
  expect(text(full)).toBe(`${start}Claim Type:\u00a0Maturity\u00a09812345678\u00a0a?b@example.com`)

  full.querySelector('button')?.click()
  const ways = [...document.querySelectorAll('.claimalertsmenu a')]
  // The question mark is encoded, or it would end the address and begin the mail's header fields.
  // The ten-digit number gets +91 in front.
  expect(ways.map(way => way.getAttribute('href'))).toEqual(['mailto:a%3Fb@example.com', 'sms:+919812345678'])
})

test('the ranking keeps the order of the service', async () => {
  const widget = await fill(teamranking(), {
    vuzaAgentsList: [
      { rank: 2, agentName: '<i>Lata', agencyCode: 'A2', trailingTFYPI: '150000' },
      { rank: 1, agentName: 'Anil', agencyCode: 'A1', trailingTFYPI: 0 },
      { rank: 3, agentName: 'Priya', agencyCode: 'A3' },
    ],
  })
  // Ranks 2, 1, 3 stay in that order. The `<i>` in a name appears as text and not as markup. An
  // amount of 0 is shown as ₹0, while a missing one leaves its place blank.
  expect([...widget.querySelectorAll('.item')].map(text)).toEqual([
    'Rank 2 <i>Lata A2 TFYPI ₹1,50,000',
    'Rank 1 Anil A1 TFYPI ₹0',
    'Rank 3 Priya A3 TFYPI',
  ])
})

test('the income switches between month and year without asking again', async () => {
  const widget = await fill(vuzaincomebreakup(), {
    monthlyInfo: { totalIncome: '1,00,000', directCommission: '12.50', brigadeAllowance: '0' },
    yearlyInfo: { totalIncome: '900000' },
  })
  // Commas in the sent text are accepted, '12.50' loses its last zero, and '0' is a real amount,
  // unlike the missing ones at '---'.
  expect(values(widget)).toEqual(['₹1,00,000', '₹12.5', '---', '---', '---', '---', '---', '₹0', '---'])
  const [month, year] = widget.querySelectorAll('input')
  year.click()
  expect(values(widget)[0]).toBe('₹9,00,000')
  month.click()
  expect(values(widget)[0]).toBe('₹1,00,000')
  expect(send).toHaveBeenCalledTimes(1)

  // A year that was left out doesn't show the month's amounts.
  await fill(widget, { monthlyInfo: { totalIncome: '1,00,000' } })
  year.click()
  expect(values(widget)[0]).toBe('---')
})

test('the premium income stacks its figures by cost ratio', async () => {
  const widget = await fill(premiumincome(), [
    { costRatio: '3.0', SFYPItobedone: '5', expectedSFYPI: '6', basicIB: '7' },
    { costRatio: '3.5', SFYPItobedone: '', expectedSFYPI: '8' },
  ])
  const bars = () => [...widget.querySelectorAll('.mark')].map(mark => mark.getAttribute('aria-label'))
  // The first row gives three marks. The second gives one, for 8, since its empty and its missing
  // figure draw nothing.
  expect(bars()).toHaveLength(4)
  // Rows may also come under `data`. One without a cost ratio has no place in the chart, so
  // nothing is left to draw.
  await fill(widget, { data: [{ costRatio: '' }] })
  expect(widget.dataset.outcome).toBe('empty')
})

test.each([
  [businessperformance, 'GET', {}],
  [claimalerts, 'GET', { userType: 'AGENT', userCode: 'AG1001' }],
  [teamranking, 'POST', { userType: 'AGENT', userCode: 'AG1001' }],
  [vuzaincomebreakup, 'POST', { userType: 'AGENT', userCode: 'AG1001' }],
  [premiumincome, 'GET', { userType: 'AGENT', userCode: 'AG1001' }],
])(
  'a widget whose service fails says so once, keeps its ways on, and can try again',
  async (make, method, headers) => {
    const widget = await fill(make(), 'no', 500)
    const [request] = send.mock.lastCall as [Request]
    // `toMatchObject` checks only the headers named in the table, so the empty entry for
    // `businessperformance` asks for no more than the token.
    expect(request).toMatchObject({ method, headers: { Authorization: 'token', ...headers } })
    expect(widget.querySelector('.note p')?.textContent).toBe('Service not available, please try again!')
    // The failure is told in the widget's own note, with nothing laid over the rest of the page.
    expect(document.querySelectorAll('.toast, dialog, .mask')).toHaveLength(0)
    const ways = [...widget.querySelectorAll('.actions button')].map(text)
    expect(ways).toEqual(make === businessperformance ? ['Target Achieved', 'Self Targets'] : [])

    send.mockResolvedValue({ status: 200, text: '{}' })
    widget.querySelector<HTMLElement>('.note button')?.click()
    // An empty object is a valid reply that some widgets may call 'loaded' and others 'empty'. The
    // pattern doesn't match 'loading', so the wait lasts until the retry is done.
    await vi.waitFor(() => expect(widget.dataset.outcome).toMatch(/loaded|empty/))
  },
)
