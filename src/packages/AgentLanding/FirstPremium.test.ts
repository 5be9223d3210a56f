/*
 * Gives the widget made-up service answers and checks the percentage that it draws, or that it
 * draws none.
 */
import { expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { firstpremium } from './FirstPremium'

test.each([
  [{ targetPreAmt: 200_000, targetAchievedFirstYearPrem: 50_000 }, '25%'],
  [[{ targetPreAmt: 1 }, { targetPreAmt: 200_000, targetAchievedFirstYearPrem: 100_000 }], '50%'],
  [[], undefined],
  [{ targetPreAmt: 200_000, targetAchievedFirstYearPrem: null }, undefined],
])('of the targets %j stands there %s', async (agentTargetDetails, percent) => {
  // What another agent saw last is kept, too.
  kept.set('agencyCode', String(percent))
  vi.spyOn(http, 'send').mockResolvedValue({ status: 200, text: JSON.stringify({ agentTargetDetails }) })
  const entry = firstpremium()
  document.body.replaceChildren(entry)
  // Attaching the entry has already begun a load of its own. This one is awaited, so that an
  // answer is drawn before the check.
  await entry.load()
  // Where no percentage is drawn, the optional chain gives undefined, as those rows expect.
  expect(entry.querySelector('.percent')?.textContent).toBe(percent)
})
