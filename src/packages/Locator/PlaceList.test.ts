/*
 * Holds back the answers of two searches and releases them in reverse, to check that the earlier
 * search can't replace the later one's rows.
 */
import { expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { doctorlocatorlandingpage } from './DoctorLocator'

test('of two places that are searched for, the last one counts, whichever answer comes last', async () => {
  const answers: (() => void)[] = []
  http.send = ({ address }) => {
    const text = JSON.stringify({ locatorInfoList: [{ city: address.split('/').at(-1) }] })
    return new Promise(done => answers.push(() => done({ status: 200, text })))
  }
  const locator = doctorlocatorlandingpage()
  document.body.append(locator)
  for (const value of ['Pune', 'Nagpur']) {
    locator.search.field.set({ value })
    locator.addFilterWeb()
  }
  // Nagpur is answered first and Pune last.
  for (const answer of answers.reverse()) answer()
  await vi.waitFor(() => expect(locator.search.list.textContent).toContain('Nagpur'))
  // Gives Pune's late answer time to be drawn, without which the last check could pass too early.
  await new Promise(done => setTimeout(done))
  expect(locator.search.list.textContent).not.toContain('Pune')
})
