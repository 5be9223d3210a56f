import { kept } from '#core/session/kept'
import { find } from '#framework/find'
import { router } from '#framework/router'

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
 * Where the page was left that the browser's history is at. Its way there begins when it is put into place, and ends with
 * the first thing that the user does and the page answers: a tap on a control, a key, a scroll.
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
  arrive()
  // Not every step changes the address, and where one leads back to the page that is there, its place is known only by the
  // second event.
  for (const step of ['popstate', 'hashchange']) addEventListener(step, arrive)
  for (const deed of ['keydown', 'input']) addEventListener(deed, endWay, true)
  let timer: ReturnType<typeof setTimeout>
  addEventListener('scroll', () => {
    if (scrollY !== reached) endWay()
    clearTimeout(timer)
    timer = setTimeout(() => note(), 150)
  })
  // A tap may lead away sooner than that.
  addEventListener('click', onTap, true)
}

/** The browser's history is at another entry. Its page is still to come, unless the one that is there stays. */
function arrive(): void {
  endWay()
  goal = left()
  // Safari has scrolled that to its top.
  if (router.hash === router.shown.route) approach()
}

/** No other page comes. The one that is there stays as it is, wherever the user has scrolled it meanwhile. */
export function remain(): void {
  goal = undefined
  note()
}

/** Shows a page that has just been put into place where it was left, or else from its top. */
export function takePlace(page: Element): void {
  router.arrive()
  goal ??= {}
  growth.observe(page)
  arrivals.observe(page, { childList: true, subtree: true })
  // Docked buttons make room below it.
  arrivals.observe(document.documentElement, { attributeFilter: ['style'] })
  approach()
}

/** What the user had chosen to see on this page, such as a year or a tab. Its place means nothing without that. */
export const chosenHere = <Choice>(): Choice | undefined => left().chosen as Choice | undefined

/** The user has chosen what to see on this page. */
export const keepChosen = (chosen: unknown): void => note({ chosen })

/** How this page was left. Nothing of that is for somebody else. */
function left(): Place {
  const place: Place = history.state ?? {}
  return place.userId === kept.get('userId') ? place : {}
}

function approach() {
  if (!goal) return
  const { top = 0, opened } = goal
  scrollTo(0, top)
  reached = scrollY
  if (opened) goOnFrom(opened)
  // At its top a page stays by itself.
  else if (!top) endWay()
}

/** What the user does while the page is still to come is meant for the one before. */
function endWay() {
  if (reached === undefined) return
  goal = reached = undefined
  growth.disconnect()
  arrivals.disconnect()
}

/**
 * The Tab key and screen readers go on from the row that was opened: from where the page begins they would lead through
 * all before it again.
 */
function goOnFrom(way: number[]) {
  if (!document.activeElement?.matches('body, [tabindex="-1"]')) return
  const row = way.reduce<Element | undefined>((part, child) => part?.children[child], find('main'))
  ;(row as HTMLElement | undefined)?.focus({ preventScroll: true })
}

/** The places among their neighbours of a part of the page, and of all that it stands in. */
function wayTo(part: Element): number[] {
  const { parentElement } = part
  if (!parentElement || part.id === 'main') return []
  return [...wayTo(parentElement), [...parentElement.children].indexOf(part)]
}

function note(more?: Place) {
  if (goal || (!more && history.state?.top === scrollY)) return
  router.note({ top: scrollY, opened: undefined, userId: kept.get('userId'), chosen: chosenHere(), ...more })
}

function onTap({ target }: MouseEvent) {
  const tapped = target as Element
  const row = tapped.closest('#main .item')?.querySelector('.opens')
  if (row) endWay()
  note(row ? { opened: wayTo(row) } : undefined)
  // Only now: whoever leaves a page that is still on its way finds its place another time.
  if (tapped.closest('a, button, input, label, select, textarea')) endWay()
}
