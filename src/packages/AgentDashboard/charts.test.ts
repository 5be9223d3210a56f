/*
 * Puts dashboard charts onto a page with replies faked at http.send, and checks what they tell the
 * user. fill sets the reply, adds the widget and waits until it has loaded; marks and tap then go
 * by the labels of the bars and points, and details reads the window that a tap opens. Tests that
 * depend on the date set the clock before they fill a widget, and the clean-up after each test
 * gives back the real one.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { Component } from '#framework/Component'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { claimdetails } from './ClaimDetails'
import { agentclaims } from './Claims'
import { agentcommisiongrowth } from './CommisionGrowth'
import { overridingcommission } from './OverRidingCommission'
import { policypersistency } from './PolicyPersistency'
import { agentportfolio } from './Portfolio'

/**
 * Has no reply of its own: a test must set one before its widget goes onto the page.
 */
const send = vi.spyOn(http, 'send')
/**
 * Does nothing in place of leaving the page, so that a test can look at the address it was called
 * with.
 */
const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})

/** Puts a widget onto the page and gives it a reply. */
async function fill<Widget extends Component>(widget: Widget, reply: unknown) {
  // Set before the widget joins the page, because that is what makes it ask.
  send.mockResolvedValue({ status: 200, text: JSON.stringify(reply) })
  document.body.append(widget)
  // The check fails, and is tried again, for as long as the widget says that it is loading.
  await vi.waitFor(() => expect(widget.dataset.outcome).not.toBe('loading'))
  return widget
}

/** What the bars or points of a widget tell, those of hidden charts left out. */
const marks = (widget: Element) =>
  [...widget.querySelectorAll('.mark')]
    .filter(mark => !mark.closest('[hidden]'))
    .map(mark => mark.getAttribute('aria-label')?.replace('\n', ' '))

/** Taps what tells this. */
const tap = (widget: Element, mark: string) =>
  [...widget.querySelectorAll('.mark')]
    .find(each => each.getAttribute('aria-label')?.replace('\n', ' ') === mark)
    ?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))

/** Waits for the window that tells more, and gives its captions and values. */
const details = () =>
  vi.waitFor(() => {
    const terms = [...document.querySelectorAll('dialog dt')]
    // A failed check makes waitFor try again, so an empty result is never taken for the window's
    // content.
    expect(terms).not.toHaveLength(0)
    return Object.fromEntries(terms.map(term => [term.textContent, term.nextElementSibling?.textContent]))
  })

// Windows are looked for in the whole document, so one left open would be found by the next test.
// A clock that stayed set would change the years that later tests expect.
afterEach(() => {
  vi.useRealTimers()
  document.body.replaceChildren()
  vi.clearAllMocks()
})

test.each([
  agentportfolio,
  agentclaims,
  agentcommisiongrowth,
  overridingcommission,
  claimdetails,
  policypersistency,
])('a reply without sense shows no figures', async widget => {
  // Each list that these widgets read is null. The persistency widget reads other members, so for
  // it this is a reply that lacks everything.
  const names = 'portfolio claimsCount agentCommissionGrowth overRidingCommissionList agentClaimBusiness'
  const nonsense = Object.fromEntries(names.split(' ').map(name => [name, null]))
  expect(marks(await fill(widget(), nonsense))).toEqual([])
})

test('a service that sends nothing at all has no data', async () => {
  const widget = agentportfolio()
  // An empty text isn't JSON, unlike the null members above. The test waits for the note itself,
  // as fill would turn the reply into JSON.
  send.mockResolvedValue({ status: 200, text: '' })
  document.body.append(widget)
  await vi.waitFor(() => expect(widget.querySelector('.note p')?.textContent).toBe('Data is not available!'))
})

/**
 * Taken from the real clock, for the tests that don't set one.
 */
const year = new Date().getFullYear()

test('the portfolio shows the five leading plan types, and the totals of all', async () => {
  // The sum assured grows with the size, so type 6 leads and type 1 is left out. The previous
  // policies run the other way, from 9 down to 4. The "2.9" comes as text and counts as 2.
  const portfolio = [1, 2, 3, 4, 5, 6].map(size => ({
    planType: `TYPE ${size} PLANS`,
    currentYearSumAssured: size,
    previousYearPolicies: 10 - size,
    currentYearPolicies: '2.9',
  }))
  const widget = await fill(agentportfolio(), { portfolio })
  const shown = () => widget.chart.rows.map(row => row.planType)
  expect(shown()).toEqual([6, 5, 4, 3, 2].map(size => `TYPE ${size} PLANS`))
  expect(marks(widget).slice(0, 2)).toEqual([`Type 6 ${year}: 2`, `Type 6 ${year - 1}: 4`])
  // The totals include the sixth type, which has no bar: 6 times 2 is 12, and 9 + 8 + 7 + 6 + 5 +
  // 4 is 39.
  expect(widget.totalsInWords.textContent?.replace(/\s+/g, ' ')).toContain(`${year} 12 ${year - 1} 39`)

  // A chosen figure orders the types by its previous year first. Type 1 now leads with 9, and type
  // 6 with 4 drops out.
  widget.onFilter('Policies')
  expect(shown()).toEqual([1, 2, 3, 4, 5].map(size => `TYPE ${size} PLANS`))
})

test.each([
  [7, 10],
  [10, 10],
  [11, 50],
  [51, 100],
  [137, 137],
])('with %i policies at most, a bar can be drawn out to %i, and to no half policy', async (most, end) => {
  const widget = await fill(agentportfolio(), {
    portfolio: [{ planType: 'TERM PLANS', currentYearPolicies: most, previousYearPolicies: 1 }],
  })
  const bar = () => widget.querySelector('.mark')
  // The axis ends at the first of 10, 50 and 100 that isn't below the largest figure. Beyond 100
  // it ends at the figure itself, as with 137.
  expect(Number(bar()?.getAttribute('aria-valuemax'))).toBe(end)
  // Presses the key once more than is needed: from 7 to 10 takes three steps, and the fourth shows
  // that the bar stays at its end.
  for (let at = most; at <= end; at++)
    bar()?.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowRight', bubbles: true }))
  expect(marks(widget)[0]).toBe(`Term ${year}: ${end}`)
})

test('no bar of the portfolio is cut off, whatever is shown', async () => {
  // Pension plans have the smallest sum assured of six types, so their 137 policies are not among
  // the first bars. They come in when policies decide the order.
  const portfolio = [
    { planType: 'TERM PLANS', currentYearSumAssured: 9, currentYearPolicies: 3 },
    { planType: 'PENSION PLANS', currentYearSumAssured: 1, previousYearPolicies: 137 },
    ...[5, 4, 3, 2].map(size => ({ planType: `TYPE ${size} PLANS`, currentYearSumAssured: size })),
  ]
  const widget = await fill(agentportfolio(), { portfolio })
  const ends = () =>
    [...widget.querySelectorAll('.mark')].map(bar => [
      Number(bar.getAttribute('aria-valuenow')),
      Number(bar.getAttribute('aria-valuemax')),
    ])
  // Of the bars shown at first the longest is the 3 of the term plans, so the axis ends at 10. It
  // has to be worked out anew for the 137, or that bar would run past its end.
  expect(Math.max(...ends().map(([now]) => now))).toBe(3)
  widget.onFilter('Policies')
  expect(Math.max(...ends().map(([now]) => now))).toBe(137)
  expect(ends().every(([now, max]) => now <= max)).toBe(true)
})

test('amounts at the axes are in lakhs, or in the largest unit that fits', () => {
  const portfolio = agentportfolio()
  // Needed because the widget starts with policies, whose labels are the plain counts.
  portfolio.onFilter('Premium')
  // Sizes up to 10 stay as they are, those between 10 and 1000 get no label, and the rest are
  // divided by 100,000: 2,500,000 gives 25. The sign is kept.
  expect([0, 5, 500, 2_500_000, -300_000].map(portfolio.chart.valueLabel)).toEqual([0, 5, '', 25, -3])
  expect([25_000_000, 10_000_000, 150_000, 2500, 999].map(claimdetails().chart.valueLabel)).toEqual([
    '2.5 Cr',
    '1 Cr',
    '1.5 L',
    '2.5 K',
    '999',
  ])
})

test('claim details show another figure, with its variation, when it is chosen', async () => {
  const graphData = [
    { year: 'Last Year', survivalBenefitClaims: 5, totalFPI: 100000 },
    { year: 'Current Year', survivalBenefitClaims: 7, totalFPI: 200000 },
  ]
  // The reply has a variation for the total premium alone, which is why it is hidden again once
  // the claims are chosen.
  const widget = await fill(claimdetails(), {
    agentClaimBusiness: { month: 'Apr', graphData, variationTotalFPI: '100%', lastYearTotalFPI: 240000 },
  })
  expect(marks(widget)[0]).toContain('Last Year  upto- Apr')
  const chart = () => widget.chart.textContent
  expect(chart()).toContain('Survival Benefit Claims')
  widget.pillerFilter('totalFPI')
  expect(marks(widget)[1]).toContain('2,00,000')
  expect(widget.variation.textContent).toMatch(/Total Premium.*100%.*240000/s)
  widget.pillerFilter('survivalBenefitClaims')
  expect(chart()).toContain('Survival Benefit Claims')
  expect(widget.variation.hidden).toBe(true)
})

// Without a month, the name of the figure follows the year directly.
test.each([
  ['April', '  upto- Apr'],
  ['Q1', '  upto- Q1'],
  [null, ' Survival'],
])('claims up to %j are labelled %j', async (month, label) => {
  const graphData = [{ year: 'Last Year', survivalBenefitClaims: 5 }]
  const widget = await fill(claimdetails(), { agentClaimBusiness: { month, graphData } })
  expect(marks(widget)[0]).toContain(`Last Year${label}`)
})

test('a point of the overriding commission opens its month; without any commission there is no chart', async () => {
  // The second figure of a month belongs to the year before, as the label of the tapped point
  // shows. March can be given as text or as a number.
  const months = (march: unknown) => ({
    overRidingCommissionList: [
      { month: 'FEB', year1: 0, year2: 0.5 },
      { month: 'MAR', year1: '', year2: march },
    ],
  })
  const widget = await fill(overridingcommission(), months('125000'))
  // The two spaces after the colon are non-breaking ones; tap compares the whole label, so they
  // have to be written exactly so.
  tap(widget, `Month:\u00a0\u00a0March ${year - 1} Commission Earned : ₹1,25,000`)
  expect(await details()).toEqual({ Month: `March ${year - 1}`, 'Commission Earned': '₹1,25,000' })

  // February still has its 0.5 here, but that is too little for a chart to be drawn.
  const empty = await fill(overridingcommission(), months(0))
  expect(marks(empty)).toEqual([])
  expect(empty.overRidingNoData.hidden).toBe(false)
})

test('a point of the commission growth opens the figures of its own year, two taps the details', async () => {
  // The end of May 2027 lies in the financial year 2027-28, so the year before is 2026-27.
  vi.setSystemTime('2027-05-31T12:00')
  const widget = await fill(agentcommisiongrowth(), {
    agentCommissionGrowth: [
      {
        monthNo: 'APR',
        currentyearCommulativeGrowth: '',
        previousyearCommulativeGrowth: 0,
        previousyearFypGrowth: 1234.5,
        currentyearFypGrowth: 99,
        previousyearBonusGrowth: null,
      },
      { monthNo: 'MAY', currentyearCommulativeGrowth: 1500 },
    ],
  })
  expect(widget.earned.textContent).toMatch(/April – May.*₹1,500/s)
  // The empty text for April and the missing figure for May draw nothing, but a 0 does. That
  // leaves April of the last year and May of this one.
  expect(marks(widget)).toHaveLength(2)
  tap(widget, marks(widget)[0] ?? '')
  // The first point is April of the last year, so its 1234.5 must appear and not the 99 of this
  // year. A bonus of null reads as 0.
  expect(await details()).toMatchObject({
    Month: 'April · L.Y. 2026-27',
    'Fyp Commission': '₹ 1234.5',
    'Bonus Commission': '₹ 0',
  })
  widget.cgchart.dispatchEvent(new MouseEvent('dblclick'))
  expect(redirectTo).toHaveBeenCalledWith('agent/commissiongrowthdetails')
})

test('persistency shows percentages as sent, and counts its own total', async () => {
  // The 99 differs from 20 + 10 on purpose: it tells the total that was sent, shown in the
  // legends, from the 30 that the chart counts itself.
  const reply = {
    totalPoliciesPercentage: '100',
    activePoliciesPercentage: '66.50',
    activePolicies: 20,
    lapsedPolicies: 10,
    totalPolicies: 99,
  }
  const widget = await fill(policypersistency(), reply)
  expect(marks(widget)).toEqual(['Active: 20', 'Lapsed: 10', 'Total: 30'])
  expect(widget.policyPersistencyChart.textContent).toContain('66.50%')
  expect(widget.legends.textContent).toContain('99')

  // "0.0" is a text that counts as true, so the widget has to take it as a number to see that
  // there is nothing to draw. The legends keep their figures.
  const empty = await fill(policypersistency(), { ...reply, totalPoliciesPercentage: '0.0' })
  expect(marks(empty)).toEqual([])
  expect(empty.emptytext.hidden).toBe(false)
  expect(empty.legends.textContent).toContain('99')
})

const month = (name: string, year1: unknown, year2: unknown) => ({ month: name, year1, year2 })

// A 0 counts as a figure, an empty text or null doesn't: with 0 for January and nothing for
// February, January is named. If this year has no figure at all, the last month is named with
// dashes in place of the amount.
test.each([
  // The year has just begun, and brought nothing yet.
  ['2027-02-28', [month('JAN', 0, 500), month('FEB', '', 600)], /^January.*₹0.*₹500/s],
  [
    '2027-06-30',
    [month('JAN', 0, 500), month('FEB', 700, 600), month('MAR', null, 1)],
    /^February.*₹700.*₹600/s,
  ],
  ['2027-06-30', [month('JAN', '', 500), month('FEB', '', 600)], /^February.*---.*₹600/s],
  // Months to come have a 0.
  ['2027-01-01', [month('JAN', 5, 500), month('FEB', 0, 600), month('DEC', 0, 7)], /^January.*₹5\D.*₹500/s],
])('on %s, a heading names the last month that has a figure: %j', async (today, rows, heading) => {
  // Noon of the local day, well away from the change of date.
  vi.setSystemTime(`${today}T12:00`)
  const widget = await fill(overridingcommission(), { overRidingCommissionList: rows })
  expect(widget.latest.textContent?.trim()).toMatch(heading)
})

// One day apart, on either side of the new financial year: the last of March looks back on twelve
// months, the first of April on a single one.
test.each([
  ['2027-03-31T12:00', /^April – March.*C\.Y\. 2026-27\s+₹12\b/s],
  ['2027-04-01T12:00', /^April\s.*C\.Y\. 2027-28\s+₹1\b/s],
])('at %s, what was earned has come together since April', async (today, heading) => {
  vi.setSystemTime(today)
  const months = 'APR MAY JUN JUL AUG SEP OCT NOV DEC JAN FEB MAR'.split(' ')
  // The figures are running sums from 1 for April to 12 for March, so the amount in the heading
  // tells which month it was taken from.
  const widget = await fill(agentcommisiongrowth(), {
    agentCommissionGrowth: months.map((monthNo, at) => ({ monthNo, currentyearCommulativeGrowth: at + 1 })),
  })
  expect(widget.earned.textContent?.trim()).toMatch(heading)
})

test('the legends name the year that the figures are of, however long the page has been open', async () => {
  const portfolio = [{ planType: 'TERM PLANS', currentYearPolicies: 1, previousYearPolicies: 2 }]
  const widget = agentportfolio()
  for (const [now, year] of [
    ['2026-12-31T23:00', 2026],
    ['2027-01-01T01:00', 2027],
  ] as const) {
    vi.setSystemTime(now)
    // Adding a widget that is already on the page takes it off and puts it back, so the same one
    // asks again under the new date.
    await fill(widget, { portfolio })
    expect(marks(widget)).toEqual([`Term ${year}: 1`, `Term ${year - 1}: 2`])
  }
  // What came last year stays last year's.
  vi.setSystemTime('2028-01-01T01:00')
  // Choosing a figure draws the bars again without a new reply. The years are set when a reply
  // comes, so they stay 2027 and 2026 although the clock says 2028.
  widget.onFilter('Policies')
  expect(marks(widget)[0]).toBe('Term 2027: 1')
})
