/** What answers a tap: a control, or the window whose mask was hit. */
const answering = 'a, button, input, select, textarea, label, summary, [role], [tabindex], dialog'

function controlOf(event: Event): Element | null {
  const found = (event.target as Element).closest?.(answering) ?? null
  // A tap on a label is one on its field.
  return found instanceof HTMLLabelElement ? (found.control ?? found) : found
}

let first: Element | null = null

/**
 * Drops the second of two quick taps in the same place when another control is there by then: it was meant for what
 * the first one has changed, such as a box that it has opened or closed.
 */
export function dropStrayTaps(): void {
  const drop = (event: MouseEvent) => {
    const control = controlOf(event)
    if (event.detail < 2) first = control
    else if (control && control !== first) {
      event.preventDefault()
      event.stopImmediatePropagation()
    }
  }
  addEventListener('click', drop, true)
  addEventListener('keydown', dropRepeated, true)
}

/** A key that is held has been pressed once. What it repeats would answer the next box, or press the next row's button. */
function dropRepeated(event: KeyboardEvent) {
  const { repeat, key, target } = event
  if (!repeat || !['Enter', 'Escape'].includes(key) || (target as Element).matches?.('textarea')) return
  event.preventDefault()
  event.stopImmediatePropagation()
}
