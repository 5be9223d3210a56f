import { expect, test } from 'vitest'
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
