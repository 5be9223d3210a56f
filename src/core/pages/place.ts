import { kept } from '#core/session/kept'

/**
 * Each entry of the browser's history knows how far down its page was left: the way back leads there, and so does a
 * reload. What else stands in an entry's state is a record as well, and each writer leaves the others' members alone.
 */
interface Place {
  top?: number
  /** What was tapped in a list: the middle of it, as the window shows it. */
  tapped?: [x: number, y: number]
  /** Who was there. Somebody else begins at the top. */
  userId?: string
}

/** Where the page that is on its way was left; nothing once it stands there. */
let goal: number | undefined
/** How far it has come. Whoever moves it by hand from there doesn't want to go on. */
let reached: number | undefined

/** A list may take a while until it is long enough. */
const growth = new ResizeObserver(() => approach())

/** Looks after the places from now on. */
export function holdPlaces(): void {
  history.scrollRestoration = 'manual'
  setOut()
  addEventListener('popstate', setOut)
  let timer: ReturnType<typeof setTimeout>
  addEventListener('scroll', () => {
    if (reached !== undefined && scrollY !== reached) arrive()
    clearTimeout(timer)
    timer = setTimeout(() => note(), 150)
  })
  // A tap may lead away sooner than that.
  addEventListener('click', noteTap, true)
}

/** Shows a page that has just been put into place where it was left, or else from its top. */
export function takePlace(page: Element): void {
  goal ??= 0
  growth.disconnect()
  growth.observe(page)
  approach()
}

function setOut() {
  const { top, userId }: Place = history.state ?? {}
  goal = userId === kept.get('userId') ? (top ?? 0) : 0
  reached = undefined
}

function approach() {
  if (goal === undefined) return
  scrollTo(0, goal)
  reached = scrollY
  if (reached < goal - 1) return
  if (goal) setTimeout(goOn, 100)
  arrive()
}

/** The Tab key and screen readers go on from what was tapped: from the heading they would lead to the top again. */
function goOn() {
  const { tapped }: Place = history.state ?? {}
  const row = tapped && document.elementFromPoint(...tapped)?.closest<HTMLElement>('.item :is(a, button)')
  if (document.activeElement?.matches('h1, h2')) row?.focus({ preventScroll: true })
}

function arrive() {
  goal = reached = undefined
  growth.disconnect()
}

function note(more?: Place) {
  const { top = 0 }: Place = history.state ?? {}
  if (goal === undefined && (more || top !== scrollY))
    history.replaceState({ ...history.state, top: scrollY, userId: kept.get('userId'), ...more }, '')
}

function noteTap({ target }: MouseEvent) {
  // No other page has come: the one that was there has stayed.
  if (reached === undefined) arrive()
  const row = scrollY && (target as Element).closest('.item :is(a, button)')
  if (!row) return note()
  const { x, y, width, height } = row.getBoundingClientRect()
  note({ tapped: [x + width / 2, y + height / 2] })
}
