/*
 * Mounts the two dashboards in the test document and checks which widgets they build from
 * entitlements and preferences, in what order their requests go out, and how a detail screen
 * replaces the carousel. Requests pass through one spy on http.send, so a reply has to be set
 * before anything is mounted. Session storage is emptied before each test; the document, the stubs
 * and the recorded calls are cleared after it. The last cases work out financial years from a set
 * clock and need no page.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import type { Component } from '#framework/Component'
import { http } from '#framework/http'
import { typesOf } from '#framework/widget'
import { getFinancialYears } from './agentData'
import { agentdashboard } from './Dashboard'
import { changePackageView } from './routes'
import { targetpolicies } from './TargetPolicies'
import { ziviveagentdashboard } from './ZiviVeAgentDashboard'

const send = vi.spyOn(http, 'send')
/**
 * The reply holds for all later requests until another is set. The body goes through
 * JSON.stringify, so '' arrives as a pair of quotation marks and not as empty text.
 */
const answer = (body: unknown, status = 200) => send.mockResolvedValue({ status, text: JSON.stringify(body) })
/**
 * Names come in document order, so a comparison checks the sequence too: portfolio stands before
 * premium income although the first case lists them the other way round.
 */
const pages = () =>
  [...document.querySelectorAll('.dashboardwidget')].map(page => typesOf(page as Component)[0])
const flags = () => kept.getRecord('settingsObject')

beforeEach(() => {
  sessionStorage.clear()
  answer({ agentPreferences: {} })
})

afterEach(() => {
  document.body.replaceChildren()
  // This forgets the calls but keeps the last reply, even one that never settles. That is why
  // beforeEach sets a fresh one.
  vi.clearAllMocks()
  vi.unstubAllGlobals()
})

test.each([
  [
    [
      { featuredId: 'premium_income', enabled: true },
      { featuredId: 'portfolio', enabled: true },
    ],
    ['agentportfolio', 'premiumincome'],
  ],
  [
    [
      { featuredId: 'team_ranking', enabled: false },
      { featuredId: 'team_ranking', enabled: true },
    ],
    ['teamranking'],
  ],
  [
    [
      { featuredId: 'portfolio', enabled: false },
      { featuredId: '17', enabled: true },
    ],
    [],
  ],
  [{ resourceList: [{ featuredId: 'portfolio', enabled: true }] }, []],
  [undefined, []],
])('entitlements %j give the widgets %j', (entitlements, widgets) => {
  // Without entitlements nothing is stored at all, which is a different case from an empty list.
  if (entitlements) kept.set('entitlementstoreData', JSON.stringify(entitlements))
  document.body.append(agentdashboard())
  // Read straight after mounting, without waiting: the widgets have to be built from what is kept,
  // not from a reply.
  expect(pages()).toEqual(widgets)
  expect(document.querySelectorAll('.zv_titlebar button')).toHaveLength(3)
  expect(document.querySelectorAll('.nodata')).toHaveLength(widgets.length ? 0 : 1)
})

test('the widget in view asks first; those near it follow even when its service never answers', async () => {
  class Watcher {
    constructor(readonly tell: (entries: object[]) => void) {}
    /**
     * Reports back at once from within observe, and only the element titled Portfolio counts as
     * near. Team ranking therefore stays out of reach for the whole test.
     */
    observe = (target: Element) =>
      this.tell([{ target, isIntersecting: (target as HTMLElement).title === 'Portfolio' }])
    unobserve = () => {}
    disconnect = () => {}
  }
  vi.stubGlobal('IntersectionObserver', Watcher)
  kept.setRecord('entitlementstoreData', [
    { featuredId: 'portfolio', enabled: true },
    { featuredId: 'claim_alerts', enabled: true },
    { featuredId: 'team_ranking', enabled: true },
  ])
  send.mockImplementation(({ address }) =>
    /claim/.test(address) ? new Promise(() => {}) : Promise.resolve({ status: 200, text: '{}' }),
  )
  // The widget in view is claim alerts, the very one whose request never settles.
  document.body.append(agentdashboard().set({ activeItemObject: 2 }))
  // Reduces each address to the word that tells the widgets apart, in the letter case of the
  // address, and drops requests that match none.
  const asked = () =>
    send.mock.calls.map(([{ address }]) => address.match(/claim|portfolio|ranking/i)?.[0]).filter(Boolean)
  expect(asked()).toEqual(['claim'])
  await vi.waitFor(() => expect(asked()).toEqual(['claim', 'Portfolio']))
  // What is far away isn't even built, and has its name below the carousel all the same.
  expect(pages()).toEqual(['agentportfolio', 'claimalerts'])
  expect([...document.querySelectorAll('.names button')].map(name => name.textContent)).toContain(
    'Team Ranking',
  )
})

test('preferences are asked for once in a session; the last group that knows a flag decides', async () => {
  // Portfolio is in two groups: the Y of agentDashboardPreferences wins over the N of reminders,
  // though the reply names that group first. A group that is null adds nothing.
  answer({
    agentPreferences: {
      agentDashboardPreferences: { portfolio: 'Y', policyPersistency: 'N' },
      reminders: { portfolio: 'N', commissionGrowth: 'N' },
      notifications: null,
    },
  })
  document.body.append(ziviveagentdashboard())
  // The two flags with N each give a widget, the one with Y gives none.
  await vi.waitFor(() => expect(pages()).toEqual(['policypersistency', 'agentcommisiongrowth']))
  expect(flags()).toEqual({ portfolio: 'Y', policyPersistency: 'N', commissionGrowth: 'N' })
  expect(document.querySelector('.mask')).toBeNull()

  send.mockClear()
  document.body.replaceChildren(ziviveagentdashboard())
  await vi.waitFor(() => expect(pages()).toHaveLength(2))
  const asked = send.mock.calls.map(([{ address }]) => address)
  expect(asked.filter(address => address.includes('Preferences'))).toEqual([])
})

test.each([
  ['a reply without preferences', {}, 200, 4, 22],
  ['a reply with none', { agentPreferences: {} }, 200, 0, 0],
  ['no reply', '', 500, 4, undefined],
])('%s', async (_, body, status, shown, stored) => {
  answer(body, status)
  document.body.append(ziviveagentdashboard())
  await vi.waitFor(() => expect(send).toHaveBeenCalled())
  // The wait above ends when the request has gone out, not when its reply is dealt with. One turn
  // of the timer lets the pending promises finish first.
  await new Promise(done => setTimeout(done))
  expect(document.querySelectorAll('.widgetplace')).toHaveLength(shown)
  // Stays undefined when no record was stored, which keeps "nothing stored" apart from "stored
  // with 0 flags".
  expect(flags() && Object.keys(flags() as object).length).toBe(stored)
  expect(document.querySelector('dialog')?.textContent ?? '').toMatch(
    status === 200 ? /^$/ : /Network Error!!/,
  )
})

test('a detail screen takes the place of the carousel, if there is one', () => {
  // With no dashboard on the page this call must neither throw nor add the screen.
  changePackageView(targetpolicies())
  expect(document.querySelector('.targetpolicies')).toBeNull()
  document.body.append(agentdashboard())
  changePackageView(targetpolicies())
  expect(document.querySelector('.agentdashboard')?.children).toHaveLength(1)
  expect(kept.get('activeView')).toBe('targetpolicies')
})

// A financial year starts on 1 April and its value is the year it starts in: 31 March 2020 still
// belongs to FY 2019-20 with the value 2019, a day later FY 2020-21 comes first.
test.each([
  ['2020-03-31T12:00', ['All: fullyear', 'FY 2019-20: 2019', 'FY 2018-19: 2018']],
  ['2020-04-01T12:00', ['All: fullyear', 'FY 2020-21: 2020', 'FY 2019-20: 2019']],
])('on %s, the years to choose from are %j', (now, years) => {
  vi.setSystemTime(now)
  expect(getFinancialYears().map(({ year, value }) => `${year}: ${value}`)).toEqual(years)
  vi.useRealTimers()
})
