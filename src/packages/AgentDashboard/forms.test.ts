/*
 * Drives the target form, the cost ratio and the performance summary as a user would: values are
 * put into fields, buttons are found by their text, and messages, toast, redirects and requests
 * are read back. Each test sets the reply of http.send, and the clock where the date matters,
 * before it mounts a screen. The router's redirectTo is replaced for all of them, so a redirect is
 * only recorded. Afterwards the clock, the document and the recorded calls are reset, while the
 * last reply stays set.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fieldOf } from '#framework/Form'
import { http, type Request, type Response } from '#framework/http'
import { router } from '#framework/router'
import costRatio from '#public/Varnel/modern/resources/AgentDashboard/data/ibandcostratio.json'
import summary from '#public/Varnel/modern/resources/AgentDashboard/data/performancesummary.json'
import { businessperformance } from './Businessperformance'
import { performancesummary } from './PerformanceSummary'
import { planyourcostratio } from './PlanYourCostRatio'
import { targetsetandmodifiedpolicies } from './TargetSetAndModifiedPolicies'

const send = vi.spyOn(http, 'send')
const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})

/**
 * Sets the values on the fields directly, without key events; null leaves a field empty. A name
 * that has no field is passed over silently, so a misspelt one shows only in the messages that
 * follow.
 */
const type = (values: Record<string, number | null>) => {
  for (const [name, value] of Object.entries(values)) fieldOf(document.body, name)?.set({ value })
}
/**
 * The text has to match exactly. Without such a button nothing happens, and the expectation after
 * it fails instead.
 */
const press = (name: string) =>
  [...document.querySelectorAll('button')].find(button => button.textContent === name)?.click()
/**
 * Only fields marked as invalid count, in document order, so the expected lists follow the order
 * of the form.
 */
const messages = () =>
  [...document.querySelectorAll('.invalidField .errormsg')].map(each => each.textContent?.trim())
const toast = () => document.querySelector('.toast')?.textContent

afterEach(() => {
  vi.useRealTimers()
  document.body.replaceChildren()
  vi.clearAllMocks()
})

const policies = 'Minimum of Policy is 1 and Maximum is 10000'

// Each case gives policies, commission and premium, then the messages. Amounts are compared as
// numbers: 99.55 is below 100 although it has more characters. A premium of exactly 100 passes,
// and so do 2.5 policies.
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
  const [wrong] = document.querySelectorAll('.invalidField')
  // The first wrong field has to hold the focus. A case without messages has no such field and
  // skips this.
  if (wrong) expect(wrong.contains(document.activeElement)).toBe(true)
  // One request in the valid cases also proves that opening the form sends none of its own.
  expect(send).toHaveBeenCalledTimes(expected.length ? 0 : 1)
})

const [saved, notSaved] = ['Target Details saved successfully!', 'Target Details not saved!']

// A status inside the body overrules that of the response: 200 with a 404 inside is not saved, and
// a 401 inside leads to offlineAccess without any toast. Text that isn't JSON passes as saved, but
// a page of HTML doesn't.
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
  vi.setSystemTime('2019-03-31T12:00')
  document.body.append(targetsetandmodifiedpolicies())
  type({ numberOfPolicies: 50, commission: 25000, premium: 100 })
  // The form stayed open over night.
  vi.setSystemTime('2019-04-01T12:00')
  press('Save')
  // Route and toast are compared together, so the wait ends only when both are right. The calls
  // are flattened into a plain list of routes.
  await vi.waitFor(() => expect([redirectTo.mock.calls.flat(), toast()]).toEqual([routes, notice]))
  // A session that is over takes its page along, which stays covered until then.
  expect(document.querySelectorAll('.mask')).toHaveLength(notice ? 0 : 1)
  // The year is worked out on saving, not on opening: on 31 March 2019 it would still have been
  // 2018-2019. The numbers typed in go out as text.
  expect((send.mock.lastCall as [Request])[0].body).toEqual({
    targetPolicies: '50',
    targetPreAmt: '100',
    targetFirstYearComm: '25000',
    financialYear: '2019-2020',
  })
})

test.each([
  [200, saved, 2],
  [500, notSaved, 1],
])(
  'targets that the agent has left with the answer %i are told, and shown',
  async (status, notice, asked) => {
    // A stand-by until the save is sent; then it becomes the resolve function of that request, and
    // the test decides when the reply arrives.
    let answer = (_: Response) => {}
    send.mockImplementation(({ method }) =>
      method === 'GET'
        ? Promise.resolve({ status: 200, text: '{}' })
        : new Promise(resolve => {
            answer = resolve
          }),
    )
    document.body.append(targetsetandmodifiedpolicies())
    type({ numberOfPolicies: 50, commission: 25000, premium: 100 })
    press('Save')
    document.body.replaceChildren(businessperformance())
    // The new page has to finish its own loading before the save is answered. Its GET is then the
    // first, and only a successful save causes a second.
    await vi.waitFor(() => expect(document.querySelector('.mask')).toBeNull())
    answer({ status, text: '{}' })
    await vi.waitFor(() => expect(toast()).toBe(notice))
    expect(send.mock.calls.filter(([{ method }]) => method === 'GET')).toHaveLength(asked)
    // The agent is already on another page, so the late reply must not move them, unlike a save
    // that is waited for.
    expect(redirectTo).not.toHaveBeenCalled()
  },
)

test('the cost ratio shows once there are four estimates', async () => {
  send.mockResolvedValue({ status: 200, text: '{"scheduledPremium":"3182333","estimatedCostRatio":"3.8"}' })
  const screen = planyourcostratio()
  document.body.append(screen)
  await vi.waitFor(() => expect(document.querySelector('dd')?.textContent).toBe('3182333'))
  const names = ['scheduledPremium', 'qualifyingPremium', 'projectedSalary', 'otherExpences']
  // Gives all four fields the same value, under names such as scheduledPremiumEstimate.
  const estimates = (value: number | null) =>
    Object.fromEntries(names.map(name => [`${name}Estimate`, value]))

  // A qualifying premium of 0 counts as not entered, just like the empty other expenses; the two
  // fields with 1 raise no message.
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
  // This is the estimatedCostRatio of the reply.
  expect(screen.calculateContRef.textContent).toContain('3.8')
})

const sample = 'These are sample figures, not your own.'
const advice = () => [...document.querySelectorAll('li')].map(line => line.textContent?.trim())

test('the performance summary shows its figures as they come, and what they mean', async () => {
  // The month under way counts: from November to the end of March makes 5.
  vi.setSystemTime('2020-11-01T12:00')
  // One changed figure is enough to make the reply differ from the sample file, so the note about
  // sample figures has to stay away.
  send.mockResolvedValue({ status: 200, text: JSON.stringify({ ...summary, basicIBLoss: '1' }) })
  const screen = performancesummary()
  document.body.append(screen)
  await vi.waitFor(() => expect(document.querySelector('dd')?.textContent).toBe('37120727'))
  expect(advice()).toEqual([
    '5 more month/months to maximise your Incentive Bonus',
    'Yet to show growth of 9029993 Sfypi to avoid IB reduction',
    'Agency force (LY).>122Agency force (CY).>124',
    'IB will be increased (Rs.2000 for a net addition of every 2 agents)',
    'Additional IB eligible for Rural Agents',
  ])
  expect(screen.textContent).not.toContain(sample)
})

test('nothing is worked out from a figure that is missing', async () => {
  // The null comes after the spread and so replaces the figure of the file. Of the five lines of
  // advice only the one about growth needs it and drops out.
  const lacking = { ...summary, basicIBLoss: '1', currentYearSYYPI: null }
  send.mockResolvedValue({ status: 200, text: JSON.stringify(lacking) })
  document.body.append(performancesummary())
  await vi.waitFor(() => expect(advice()).toHaveLength(4))
  expect(advice().join()).not.toContain('growth')
})

test.each([
  ['2021-01-01', 3],
  ['2021-03-01', 1],
  ['2021-03-31', 1],
  ['2021-04-01', 12],
  ['2021-05-01', 11],
])('on %s the bonus can grow for %i more months', async (day, months) => {
  vi.setSystemTime(`${day}T09:00`)
  send.mockResolvedValue({ status: 200, text: '{"basicIBLoss":"1"}' })
  document.body.append(performancesummary())
  // The start of the line is part of the pattern; otherwise an expected 1 would also be found in
  // "11 more".
  await vi.waitFor(() => expect(advice()[0]).toMatch(new RegExp(`^${months} more`)))
})

test.each([
  ['performance summary', performancesummary, summary],
  ['cost ratio', planyourcostratio, costRatio],
])(
  'the %s says whose figures it shows, and asks again for those that did not arrive',
  async (_, make, figures) => {
    send.mockResolvedValue({ status: 500, text: '' })
    const screen = make()
    document.body.append(screen)
    await vi.waitFor(() => expect(screen.textContent).toContain('Failed.Please try again.'))
    // Lines inside a hidden part stay in the document, so they are left out before counting what
    // can be seen.
    const shown = [...screen.querySelectorAll('li, dd')].filter(each => !each.closest('[hidden]'))
    expect(shown).toHaveLength(0)
    // The reply is now the sample file itself, figure for figure, which is what brings up the
    // note.
    send.mockResolvedValue({ status: 200, text: JSON.stringify(figures) })
    press('Try Again')
    await vi.waitFor(() => expect(screen.textContent).toContain(Object.values(figures)[0]))
    expect(screen.textContent).toContain(sample)
  },
)
