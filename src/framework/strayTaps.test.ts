import { expect, test, vi } from 'vitest'
import { dropStrayTaps } from './strayTaps'

const tap = (element: Element, detail = 1) =>
  element.dispatchEvent(new MouseEvent('click', { detail, bubbles: true, composed: true }))

test('the second of two quick taps is not for what the first one has brought', () => {
  const [before, screen, button] = ['button', 'div', 'button'].map(name => document.createElement(name))
  screen.append(button)
  document.body.replaceChildren(before, screen)
  dropStrayTaps(screen)
  const pressed = vi.fn()
  button.addEventListener('click', pressed)

  tap(before)
  tap(button, 2)
  expect(pressed).not.toHaveBeenCalled()
  // Two quick taps in the same place are both meant, and so is a key, which taps without a count.
  tap(button)
  tap(button, 2)
  tap(button, 0)
  expect(pressed).toHaveBeenCalledTimes(3)
})
