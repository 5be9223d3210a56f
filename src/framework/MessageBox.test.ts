/*
 * Opens real boxes in the document and checks how they are answered, when they appear and what
 * removes them. The tests share that document and the state of the message box module, so each has
 * to leave both without open boxes.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { alert, ask, closeBoxes, leaveBox } from './MessageBox'

// Real timers come back even when a test with fake ones fails halfway.
afterEach(() => {
  vi.useRealTimers()
  closeBoxes('')
})

test.each([
  [{ yes: 'Yes', no: 'No' }, 'no'],
  [{ no: 'No', yes: 'Yes' }, 'no'],
  [{ cancel: 'Cancel', delete: 'Delete' }, 'cancel'],
  [{ cancel: 'Cancel', ok: 'OK' }, 'cancel'],
  [{ ok: 'OK' }, 'ok'],
])('who leaves a box with %j by the back button answers %s', async (buttons, answer) => {
  const answered = ask({ title: '', text: '', buttons })
  expect(leaveBox()).toBe(true)
  expect(await answered).toBe(answer)
  expect(leaveBox()).toBe(false)
})

test('who leaves a box whose only button leads somewhere goes nowhere', async () => {
  const goOn = vi.fn()
  ask({ title: '', text: '', buttons: { upgrade: 'Upgrade' } }).then(goOn)
  expect(leaveBox()).toBe(true)
  // Gives `goOn` its turn to run, had the promise been settled.
  await Promise.resolve()
  expect([document.querySelector('dialog'), goOn.mock.calls]).toEqual([null, []])
})

test('one press of Escape leaves the box in front, and none that nobody has read', async () => {
  const read = vi.fn()
  alert('beneath', '').then(read)
  const answered = ask({ title: 'in front', text: '', buttons: { yes: 'Yes', no: 'No' } })
  window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }))
  expect([await answered, shown(), read.mock.calls]).toEqual(['no', ['beneath'], []])
})

const typeLetter = () => window.dispatchEvent(new InputEvent('input'))
const shown = () => [...document.querySelectorAll('dialog[open] h2')].map(({ textContent }) => textContent)

// The letter at 900 ms starts the wait anew, so the box appears at 1900 ms, not at 1000. The next
// box finds nobody typing and opens at once.
test('a box waits until nobody has typed for a moment, and no longer than its page', () => {
  vi.useFakeTimers()
  typeLetter()
  alert('late', '')
  vi.advanceTimersByTime(900)
  typeLetter()
  vi.advanceTimersByTime(900)
  expect(shown()).toEqual([])
  vi.advanceTimersByTime(100)
  expect(shown()).toEqual(['late'])
  alert('at once', '')
  expect(shown()).toEqual(['late', 'at once'])

  typeLetter()
  alert('of the page', '')
  ask({ title: 'of the session', text: '', buttons: { yes: 'Yes' }, cls: 'lasting' })
  closeBoxes()
  vi.advanceTimersByTime(1000)
  expect(shown()).toEqual(['of the session'])
})

// A click ends the wait even before there is a box. In the loop the first click both opens the
// waiting box and reaches the button; the second only presses again.
test('who taps or sends a form while a box waits gets that first, and then what they tap', () => {
  const press = vi.fn()
  const button = document.createElement('button')
  button.onclick = press
  document.body.append(button)
  typeLetter()
  button.click()
  alert('answer', '')
  expect(shown()).toEqual(['answer'])
  leaveBox()
  typeLetter()
  alert('late', '')
  for (const presses of [1, 2]) {
    button.click()
    expect([press.mock.calls.length, shown()]).toEqual([presses, ['late']])
  }
})
