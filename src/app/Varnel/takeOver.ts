import { fieldOf } from '#framework/Form'
import { latinDigits } from '#framework/latinDigits'

/**
 * Puts a screen in place of the form that stood in the page before the application was there. What was typed into
 * it goes on in the screen's own fields, at the same place; a sign-in that was asked for is sent now.
 */
export function takeOver(screen: Element): void {
  const first = document.getElementById('firstForm')
  if (!first) return
  for (const input of first.querySelectorAll('input')) {
    const { value, selectionStart, selectionEnd } = input
    const field = fieldOf(screen, input.name)
    if (value) {
      field?.set({ value: latinDigits(value) })
      // The screen has missed that somebody types.
      field?.dispatchEvent(new Event('input', { bubbles: true }))
    }
    if (input !== document.activeElement) continue
    field?.focus()
    field?.querySelector('input')?.setSelectionRange(selectionStart, selectionEnd)
  }
  first.remove()
  if (first.ariaBusy) screen.querySelector<HTMLElement>('[type=submit]')?.click()
}
