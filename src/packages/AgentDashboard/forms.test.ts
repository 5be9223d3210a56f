import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { fieldOf } from '#framework/Form'
import { http, type Request } from '#framework/http'
import { router } from '#framework/router'
import { performancesummary } from './PerformanceSummary'
import { planyourcostratio } from './PlanYourCostRatio'
import { targetsetandmodifiedpolicies } from './TargetSetAndModifiedPolicies'

const send = vi.spyOn(http, 'send')
const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})

const type = (values: Record<string, number | null>) => {
  for (const [name, value] of Object.entries(values)) fieldOf(document.body, name)?.set({ value })
}
const press = (name: string) =>
  [...document.querySelectorAll('button')].find(button => button.textContent === name)?.click()
const messages = () =>
  [...document.querySelectorAll('.invalidField .errormsg')].map(each => each.textContent?.trim())
const toast = () => document.querySelector('.toast')?.textContent

beforeEach(() => {
  kept.setRecord('financialYear', [
    { year: 'FY 2018-19', value: '2018' },
    { year: 'FY 2019-20', value: '2019' },
  ])
})

afterEach(() => {
  document.body.replaceChildren()
  vi.clearAllMocks()
})

const policies = 'Minimum of Policy is 1 and Maximum is 10000'

test.each([
  [
    null,
    null,
    null,
    ['Please enter No.Of Policy', 'Please enter First Year Commission', 'Please enter First Premium'],
  ],
  [100000, 5000, 99, [policies, 'Minimum of Commission is 10000', 'Minimum of Premium is 100']],
  [
    10001,
    100000001,
    100000001,
    [policies, 'Maximum of Commission is 100000000', 'Maximum of Premium is 100000000'],
  ],
  // 100 crores, and an amount with as many characters as the least has.
  [1, 1_000_000_000, 99.55, ['Maximum of Commission is 100000000', 'Minimum of Premium is 100']],
  [1, 100.5, 1000, ['Minimum of Commission is 10000']],
  [0, 25000, 100, [policies]],
  [2.5, 25000, 100, []],
])('targets of %s policies, %s and %s', (numberOfPolicies, commission, premium, expected) => {
  send.mockResolvedValue({ status: 200, text: '{}' })
  document.body.append(targetsetandmodifiedpolicies())
  type({ numberOfPolicies, commission, premium })
  press('Save')
  expect(messages()).toEqual(expected)
  expect(send).toHaveBeenCalledTimes(expected.length ? 0 : 1)
})

const [saved, notSaved] = ['Target Details saved successfully!', 'Target Details not saved!']

test.each([
  [200, '{"status":200}', ['agent/dashboard'], saved],
  [200, 'thanks', ['agent/dashboard'], saved],
  [200, '<html>', [], notSaved],
  [500, '{}', [], notSaved],
  [0, '', [], notSaved],
  [200, '{"status":404}', [], notSaved],
  [200, '{"status":401}', ['offlineAccess'], undefined],
])('a save answered with %i %s', async (status, text, routes, notice) => {
  send.mockResolvedValue({ status, text })
  document.body.append(targetsetandmodifiedpolicies())
  type({ numberOfPolicies: 50, commission: 25000, premium: 100 })
  press('Save')
  await vi.waitFor(() => expect([redirectTo.mock.calls.flat(), toast()]).toEqual([routes, notice]))
  expect(document.querySelector('.mask')).toBeNull()
  expect((send.mock.lastCall as [Request])[0].body).toEqual({
    targetPolicies: '50',
    targetPreAmt: '100',
    targetFirstYearComm: '25000',
    financialYear: '2019-2020',
  })
})

test('the cost ratio shows once there are four estimates', async () => {
  send.mockResolvedValue({ status: 200, text: '{"scheduledPremium":"3182333","estimatedCostRatio":"3.8"}' })
  const screen = planyourcostratio()
  document.body.append(screen)
  await vi.waitFor(() => expect(document.querySelector('dd')?.textContent).toBe('3182333'))
  const names = ['scheduledPremium', 'qualifyingPremium', 'projectedSalary', 'otherExpences']
  const estimates = (value: number | null) =>
    Object.fromEntries(names.map(name => [`${name}Estimate`, value]))

  type({ ...estimates(1), qualifyingPremiumEstimate: 0, otherExpencesEstimate: null })
  press('Calculate')
  expect(messages()).toEqual([
    'Please enter estimated qualifying premium',
    'Please enter other expenses estimate',
  ])
  expect(screen.calculateContRef.hidden).toBe(true)

  type(estimates(1))
  press('Calculate')
  expect(messages()).toEqual([])
  expect(screen.calculateContRef.hidden).toBe(false)
  expect(screen.calculateContRef.textContent).toContain('3.8')
})

const summary = {
  lastYearPremiumIncome: '37120727',
  currentYearSYYPI: '31802807',
  lastYearAgentsInforce: '122',
  currentYearAgentsInforce: '124',
  numberOfRuralAgents: '71',
}
const sample = 'These are sample figures, not your own.'

test('the performance summary shows its figures as they come, and what they mean', async () => {
  vi.setSystemTime('2020-11-01')
  send.mockResolvedValue({ status: 200, text: JSON.stringify({ ...summary, status: 200 }) })
  const screen = performancesummary()
  document.body.append(screen)
  await vi.waitFor(() => expect(document.querySelector('dd')?.textContent).toBe('37120727'))
  expect([...document.querySelectorAll('li')].map(line => line.textContent?.trim())).toEqual([
    '5 more month/months to maximise your Incentive Bonus',
    'Yet to show growth of 9029993 Sfypi to avoid IB reduction',
    'Agency force (LY).>122Agency force (CY).>124',
    'IB will be increased (Rs.2000 for a net addition of every 2 agents)',
    'Additional IB eligible for Rural Agents',
  ])
  expect(screen.textContent).not.toContain(sample)
  vi.useRealTimers()
})

test.each([
  ['performance summary', performancesummary, summary],
  ['cost ratio', planyourcostratio, { scheduledPremium: '3182333' }],
])(
  'the %s says whose figures it shows, and asks again for those that did not arrive',
  async (_, make, figures) => {
    send.mockResolvedValue({ status: 500, text: '' })
    const screen = make()
    document.body.append(screen)
    await vi.waitFor(() => expect(screen.textContent).toContain('Failed.Please try again.'))
    const shown = [...screen.querySelectorAll('li, dd')].filter(each => !each.closest('[hidden]'))
    expect(shown).toHaveLength(0)
    send.mockResolvedValue({ status: 200, text: JSON.stringify(figures) })
    press('Try Again')
    await vi.waitFor(() => expect(screen.textContent).toContain(Object.values(figures)[0]))
    expect(screen.textContent).toContain(sample)
  },
)
