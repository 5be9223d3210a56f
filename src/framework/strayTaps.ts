/** All that the first of several quick taps has hit, from the innermost element outwards. */
let hit: EventTarget[] = []
const remember = (event: MouseEvent) => {
  if (event.detail < 2) hit = event.composedPath()
}
addEventListener('click', remember, true)

/**
 * Keeps the second of two quick taps from a component that the first one has brought: it was meant for what was there
 * before.
 */
export function dropStrayTaps(component: HTMLElement): void {
  const drop = (event: MouseEvent) => {
    if (event.detail < 2 || hit.includes(component)) return
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  component.addEventListener('click', drop, true)
}
