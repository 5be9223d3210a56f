import { kept } from '#core/session/kept'
import { find } from '#framework/find'

/**
 * Each entry of the browser's history knows how its page was left: the way back leads there, and so does a reload. What
 * else stands in an entry's state is a record as well, and each writer leaves the others' members alone.
 */
interface Place {
  /** How far down. */
  top?: number
  /** What the user had chosen to see there, such as a year. */
  chosen?: unknown
  /** The way to the row that was opened last, child by child: the rows before it may not be drawn yet. */
  opened?: number[]
  /** Who was there. Somebody else begins at the top. */
  userId?: string
}

/**
 * Where the page that is on its way was left. The way ends when the page stands there, and with the first thing that the
 * user does on it: types, chooses, scrolls, or opens a row. A tap beside all that is none.
 */
let goal: Place | undefined
/** How far down the page has come; nothing before it is there. */
let reached: number | undefined

/** A list may take a while until it is long enough, and a short one until the row that was opened is there. */
const growth = new ResizeObserver(approach)
const arrivals = new MutationObserver(approach)

/** Looks after the places from now on. */
export function holdPlaces(): void {
  history.scrollRestoration = 'manual'
  setOut()
  addEventListener('popstate', setOut)
  addEventListener('input', endWay)
  let timer: ReturnType<typeof setTimeout>
  addEventListener('scroll', () => {
    if (reached !== undefined && scrollY !== reached) endWay()
    clearTimeout(timer)
    timer = setTimeout(() => note(), 150)
  })
  // A tap may lead away sooner than that.
  addEventListener('click', noteTap, true)
}

/** Shows a page that has just been put into place where it was left, or else from its top. */
export function takePlace(page: Element): void {
  goal ??= {}
  growth.observe(page)
  arrivals.observe(page, { childList: true, subtree: true })
  approach()
}

/** From now on the page stands where the user wants it. */
export function endWay(): void {
  goal = reached = undefined
  growth.disconnect()
  arrivals.disconnect()
}

/** What the user had chosen to see on this page, such as a year or a tab. Its place means nothing without that. */
export const chosenHere = <Choice>(): Choice | undefined => left().chosen as Choice | undefined

/** The user has chosen what to see on this page. */
export function keepChosen(chosen: unknown): void {
  endWay()
  note({ chosen })
}

/** How this page was left. Nothing of that is for somebody else. */
function left(): Place {
  const { top, chosen, opened, ...others }: Place = history.state ?? {}
  return others.userId === kept.get('userId') ? history.state : others
}

function setOut() {
  goal = left()
  reached = undefined
}

function approach() {
  if (!goal) return
  const { top = 0, opened } = goal
  scrollTo(0, top)
  reached = scrollY
  if (reached >= top - 1 && (!opened || goOnFrom(opened))) endWay()
}

/**
 * The Tab key and screen readers go on from the row that was opened: from where the page begins they would lead through
 * all before it again. Says whether the focus has left that place, be it now or by the user.
 */
function goOnFrom(way: number[]): boolean {
  const isAtStart = () => !!document.activeElement?.matches('body, [tabindex="-1"]')
  const row = way.reduce<Element | undefined>((part, child) => part?.children[child], find('main'))
  if (isAtStart()) (row as HTMLElement | undefined)?.focus({ preventScroll: true })
  return !isAtStart()
}

/** The places among their neighbours of a part of the page, and of all that it stands in. */
function wayTo(part: Element): number[] {
  const { parentElement } = part
  if (!parentElement || part.id === 'main') return []
  return [...wayTo(parentElement), [...parentElement.children].indexOf(part)]
}

function note(more?: Place) {
  if (goal || (!more && history.state?.top === scrollY)) return
  const place = { top: scrollY, opened: undefined, userId: kept.get('userId'), ...more }
  history.replaceState({ ...left(), ...place }, '')
}

function noteTap({ target }: MouseEvent) {
  const row = (target as Element).closest('#main .item')?.querySelector('.opens')
  if (row) endWay()
  note(row ? { opened: wayTo(row) } : undefined)
}
