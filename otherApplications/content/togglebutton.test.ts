/*
 * Checks when the state switches and when it must stay.
 */
import { expect, test } from 'vitest'
import { zv_togglebtn } from './togglebutton'

test('a button switches where it is tapped, before its handler hears of it, and not while it is disabled', () => {
  const heard: boolean[] = []
  const button = zv_togglebtn({ text: 'Notify me', handler: () => heard.push(button.pressed) })
  document.body.append(button)
  const press = () => button.querySelector('button')?.click()
  press()
  // Clicks the outer element, which has no inner `button` around the target, so nothing switches.
  button.click()
  press()
  button.set({ disabled: true })
  // `click()` does nothing on a disabled button, so the event is dispatched by hand.
  button.querySelector('button')?.dispatchEvent(new Event('click', { bubbles: true }))
  expect([heard.slice(0, 2), button.pressed]).toEqual([[true, false], false])
})
