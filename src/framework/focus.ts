/**
 * Where the focus is when the user hasn't put it anywhere. Screen readers read on from there, and the Tab key goes on, so
 * it must never fall out of the page.
 */

/** Can be seen, and used. */
const isThere = (element: Element) =>
  element.getClientRects().length > 0 &&
  getComputedStyle(element).visibility === 'visible' &&
  !element.matches(':disabled')

/** The first heading that can be seen. */
export const headingIn = (part: Element) => [...part.querySelectorAll<HTMLElement>('h1, h2')].find(isThere)

/** Puts the focus where a screen, or a part of one, begins. Who is typing goes on. */
export function beginAt(part: HTMLElement): void {
  const now = document.activeElement
  if (now?.matches('input, textarea') && isThere(now)) return
  const start = headingIn(part) ?? part
  start.tabIndex = -1
  start.focus({ preventScroll: true })
}

/** Looks after the focus from now on. */
export function holdFocus(): void {
  addEventListener('keydown', typeOn)
  const { classList } = document.documentElement
  // On a phone nobody goes by the keyboard until a key is pressed.
  classList.toggle('tapped', matchMedia('(hover: none)').matches)
  addEventListener('pointerdown', () => classList.add('tapped'), true)
  addEventListener('keydown', () => classList.remove('tapped'), true)
  /** What had the focus last, and all around it. */
  let place: Element[] = []
  addEventListener('focusin', event => {
    place = event.composedPath().filter(part => part instanceof Element)
  })
  let willLook = false
  new MutationObserver(() => {
    if (willLook) return
    willLook = true
    // Whoever takes something away may put the focus somewhere a moment later.
    setTimeout(() => {
      willLook = false
      comeBack(place)
    }, 50)
  }).observe(document.body, {
    subtree: true,
    childList: true,
    attributeFilter: ['class', 'disabled', 'hidden', 'open'],
  })
}

/**
 * When what had the focus has gone, such as a row that was deleted, a box that was closed or a button that has done its
 * work, the part around it begins anew.
 */
function comeBack([last, ...around]: Element[]): void {
  const now = document.activeElement
  const isHeld = now && now !== document.body && isThere(now)
  // Who taps beside everything takes the focus away, and wants it so.
  if (isHeld || !last || isThere(last)) return
  const part = around.find(each => each.isConnected && headingIn(each))
  if (part) beginAt(part as HTMLElement)
}

/** Who types as soon as a form is there means its first field. */
function typeOn({ key, ctrlKey, altKey, metaKey }: KeyboardEvent): void {
  if (!/^\S$/u.test(key) || ctrlKey || altKey || metaKey || !document.activeElement?.matches('h1, h2')) return
  const fields = document.querySelectorAll<HTMLInputElement>(
    '[role=main] input:not([type=radio], [type=checkbox], [type=range], [readonly])',
  )
  const first = [...fields].find(isThere)
  if (first && !first.value) first.focus()
}
