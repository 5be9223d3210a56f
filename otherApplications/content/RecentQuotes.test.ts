/*
 * Checks which quotes get a panel and what appears when there are none or the call fails. Replies
 * are set at `http.send`, so the widget's own way from call to drawing is run.
 */
import { expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { qnirecentquotes } from './RecentQuotes'

const send = vi.spyOn(http, 'send')
const quote = (quoteNumber: string, createdDate: string) => ({
  quoteNumber,
  createdDate,
  percentageCompleted: '25',
})

async function open(reply: object, status = 200) {
  send.mockResolvedValue({ status, text: JSON.stringify(reply) })
  const panel = qnirecentquotes()
  document.body.replaceChildren(panel)
  // Attaching the panel starts a load that nobody awaits, so the test waits for its first result.
  await vi.waitFor(() => expect(panel.recentpolarchart.childElementCount).toBeGreaterThan(0))
  return [...panel.querySelectorAll('b')].map(({ textContent }) => textContent)
}

test('the newest quotes have a panel each, ten at most; in the first days of a month, last month’s too', async () => {
  // Only `Date` is faked, which leaves real timers for `waitFor`. Five days before 3 January is 29
  // December, so quotes from 1 December on count.
  vi.useFakeTimers({ now: new Date(2027, 0, 3), toFake: ['Date'] })
  const quotes = [quote('old', '2026-11-30'), quote('last month', '2026-12-02'), quote('new', '2027-01-02')]
  expect(await open({ basicDetails: quotes })).toEqual(['new', 'last month'])
  const many = Array.from({ length: 12 }, (_, at) => quote(`${at}`, `2027-01-02T${10 + at}:00`))
  expect(await open({ basicDetails: many })).toEqual(['11', '10', '9', '8', '7', '6', '5', '4', '3', '2'])
  vi.useRealTimers()
})

test('no quote is said to be there, and a list that did not arrive can be asked for again', async () => {
  await open({ basicDetails: [] })
  expect(document.body.textContent).toBe('You do not have any existing Quotes')
  await open({}, 500)
  expect(document.querySelector('button')?.textContent).toBe('Try Again')
})
