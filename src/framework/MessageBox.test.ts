import { expect, test, vi } from 'vitest'
import { ask, leaveBox } from './MessageBox'

test.each([
  [{ yes: 'Yes', no: 'No' }, 'no'],
  [{ no: 'No', yes: 'Yes' }, 'no'],
  [{ cancel: 'Cancel', delete: 'Delete' }, 'cancel'],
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
  await Promise.resolve()
  expect([document.querySelector('dialog'), goOn.mock.calls]).toEqual([null, []])
})
