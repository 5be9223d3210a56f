import { beforeEach, expect, test, vi } from 'vitest'
import { kept } from './kept'
import { visits } from './visits'

let status: unknown
const send = vi.fn(async (_request: unknown) =>
  status === 'down' ? { status: 0, text: '' } : { status: 200, text: JSON.stringify({ status }) },
)
const minutes = (count: number) => vi.advanceTimersByTimeAsync(count * 60_000)
const boxes = () => [...document.querySelectorAll('dialog .text')].map(box => box.textContent)
const press = async (name: string) => {
  for (const button of document.querySelectorAll('button')) if (button.textContent === name) button.click()
  await vi.advanceTimersByTimeAsync(0)
}
const question = 'Session is going to timeout. Do you want to continue?'
const expired = 'Your session has expired, please login again.'

const left = () => [kept.get('securityInfo'), location.hash]

let restartTimer: () => void
let monitor: typeof import('./SessionMonitor').SessionMonitor
let endSession: () => void

beforeEach(async () => {
  vi.useFakeTimers()
  vi.resetModules()
  document.body.replaceChildren()
  location.hash = 'zoz/quote'
  kept.set('securityInfo', 'token')
  visits.begin()
  send.mockClear()
  status = true
  // Each test begins as the page does, with a timer that has never run.
  vi.doMock('#framework/http', () => ({ http: { send } }))
  vi.doMock('#platform/rsa', () => ({
    Encryptor: class {
      ready = true
      encrypt = (text: string) => text
    },
  }))
  restartTimer = (await import('./sessionTimer')).restartTimer
  monitor = (await import('./SessionMonitor')).SessionMonitor
  endSession = (await import('./endSession')).endSession
  restartTimer()
})

test('replies keep the session for nearly ten minutes, then the next one has it checked', async () => {
  await minutes(9)
  restartTimer()
  await minutes(0.4)
  expect(send).not.toHaveBeenCalled()
  await minutes(0.1)
  restartTimer()
  await minutes(0)
  expect(send.mock.lastCall?.[0]).toMatchObject({ method: 'GET', headers: { Authorization: 'token' } })

  await minutes(2.9)
  restartTimer()
  await minutes(5)
  expect([send.mock.calls.length, boxes()]).toEqual([1, []])
})

test.each([true, 'down'])('after three quiet minutes the user is asked (the check: %s)', async answer => {
  status = answer
  await minutes(9.5)
  restartTimer()
  await minutes(3)
  expect(boxes()).toEqual([question])

  status = true
  await press('Yes')
  expect([send.mock.calls.length, boxes()]).toEqual([2, []])
  await minutes(3)
  expect(boxes()).toEqual([question])
  await press('No')
  expect(boxes()).toEqual([expired])
  expect(left()).toEqual(['', '#MLogin'])
})

test('an agent who is busy in any tab without calling a service is not asked, and the session is kept alive', async () => {
  await minutes(9.5)
  restartTimer()
  for (let minute = 0; minute < 30; minute++) {
    visits.lastActive = Date.now()
    await minutes(1)
  }
  expect([send.mock.calls.length, boxes()]).toEqual([11, []])
  await minutes(3)
  expect(boxes()).toEqual([question])
})

test('no answer is a no, also when a reply arrives meanwhile', async () => {
  await minutes(9.5)
  restartTimer()
  await minutes(3.5)
  restartTimer()
  await minutes(0.2)
  expect(boxes()).toEqual([question])
  await minutes(0.1)
  expect(boxes()).toEqual([expired])
})

test('a session that the services refuse is over', async () => {
  status = false
  await minutes(9.5)
  restartTimer()
  await minutes(0)
  expect(boxes()).toEqual([expired])
})

test('who has signed out is not asked, nor told', async () => {
  await minutes(9.5)
  restartTimer()
  endSession()
  await minutes(20)
  restartTimer()
  expect([send.mock.calls.length, boxes()]).toEqual([1, []])
})

test('what is said late of a session that is over does not end the next one', async () => {
  let answer = (_: { status: number; text: string }) => {}
  send.mockReturnValueOnce(new Promise(done => (answer = done)))
  await minutes(9.5)
  restartTimer()
  await minutes(0)
  endSession()
  kept.set('securityInfo', 'next')
  answer({ status: 200, text: '{"status":false}' })
  await minutes(0)
  expect([boxes(), kept.get('securityInfo')]).toEqual([[], 'next'])
})

test('a question that a session leaves behind does not throw out who signs in next', async () => {
  await minutes(9.5)
  restartTimer()
  await minutes(3)
  expect(boxes()).toEqual([question])
  endSession()
  kept.set('securityInfo', 'next')
  await minutes(2)
  expect([boxes(), kept.get('securityInfo')]).toEqual([[], 'next'])
})

test('who declines while both timers ask is told once', async () => {
  await minutes(9.5)
  monitor.start()
  restartTimer()
  // Somebody is there for a while, so that the other timer asks first.
  await minutes(1.5)
  monitor.captureActivity()
  await minutes(4.7)
  expect(boxes()).toHaveLength(1)
  await press('No')
  expect(boxes()).toEqual([expired])
})
