import { withScreen } from '#core/pages/pages'
import { begin, view } from '#core/pages/view'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { answerFor } from '#framework/asker'
import { find } from '#framework/find'
import { type Route, router } from '#framework/router'
import { widget } from '#framework/widget'
import { Container } from '#widgets/layout/containers'
import type { QuoteScreen } from './QuoteScreen'
import { isSignedIn, numberIn, quoteRoute } from './quoteService'
import { type QuoteReq, records } from './records'
import { isTakenUp, takeAsItIs, takeUp } from './takeUp'

type Parts = Record<string, string | undefined>

/** How a quote screen is reached. */
interface Target<Module> {
  /** `(/:id)` is the number of a quote. It may be left out: a visitor's quote has none. */
  path: string
  load: () => Promise<Module>
  /** Makes the screen, and tells it what else the route says. */
  make: (module: Module, parts: Parts) => QuoteScreen
  /**
   * What the screen works on: the life to be insured, or answers that were given for plans. The quote begins where the
   * record is missing. Where only the answers are, as on the browser's way back to a plan that is no longer the chosen
   * one, the list of plans takes the screen's place.
   */
  needs?: 'QNIQUOTE' | ((answers: QuoteReq, parts: Parts) => unknown)
  /** The screen itself asks the services for the quote, each time. */
  asksAnew?: true
  /** It marks the price that was chosen. By the time of a way back, another device may have chosen. */
  marksChoice?: true
  /** Writes the records of a quote that began elsewhere. */
  before?: (parts: Parts) => void
  /** The id of a screen that others lie over: it is hidden meanwhile, and comes back as it was left. */
  stays?: string
  /** The id of the screen that this one lies over. */
  over?: string
}

/** The routes to a quote screen: with the number of a quote and, where the path allows it, without. */
export function routesTo<Module>(target: Target<Module>): Route[] {
  const { path, load } = target
  const paths = new Set([path.replace(/\(.*\)/, ''), path.replace(/[()]/g, '')])
  return [...paths].map(each => {
    loaders.set(each, load)
    const names = [...each.matchAll(/:(\w+)/g)].map(([, name]) => name)
    const run = (parts: string[], isAskedFor = false) =>
      open(target, Object.fromEntries(names.map((name, at) => [name, parts[at]])), isAskedFor)
    return { path: each, action: (...parts) => run(parts), asked: (...parts) => run(parts, true) }
  })
}

const loaders = new Map<string, () => Promise<unknown>>()

/** Fetches a screen's code before the agent goes there. */
export const fetchScreen = (path: string): void =>
  void loaders
    .get(path)?.()
    .catch(() => {})

/** How long a screen waits for what the services know of its quote. Then it shows what is here, and so do the next. */
const patience = 10_000

/** A quote that another page or session has left may have changed meanwhile, on another device. */
async function askAnew(quoteNumber: string, goOn: () => void): Promise<void> {
  const asking = new AbortController()
  const answer = takeUp({ signal: asking.signal, quoteNumber }).then(() => true)
  const tooLate = new Promise<false>(late => setTimeout(late, patience, false))
  const isTaken = await answerFor(router.way, Promise.race([answer, tooLate]), () => asking.abort())
  if (!isTaken) takeAsItIs(quoteNumber)
  goOn()
}

/** Puts a screen into the place of the one before, and starts it. `isFresh` says that the services have just been asked. */
function open<Module>(target: Target<Module>, parts: Parts, isAskedFor: boolean, isFresh = false): void {
  const { load, make, needs, before, stays, over, asksAnew, marksChoice } = target
  records.restore()
  before?.(parts)
  const quoteNumber = numberFor(target, parts)
  const { QNIQUOTE, QUOTEREQ } = records
  const record = needs === 'QNIQUOTE' ? QNIQUOTE : QUOTEREQ
  if (needs && !(record && isUnderWay(quoteNumber)))
    return router.replace(quoteRoute('zoz/basicinfo', quoteNumber))
  // Where the quote began elsewhere, its person isn't the services' yet.
  const isCurrent = isTakenUp(quoteNumber) && (isAskedFor || !marksChoice)
  const isKnown = isFresh || (!before && isCurrent)
  if (needs && quoteNumber && !asksAnew && !isKnown) {
    // The code comes meanwhile.
    load().catch(() => {})
    return void askAnew(quoteNumber, () => open(target, parts, isAskedFor, true))
  }
  if (typeof needs === 'function' && !needs(QUOTEREQ as QuoteReq, parts))
    return router.replace(quoteRoute('zoz/products', quoteNumber))

  const kept = stays && find<QuoteScreen>(stays)
  if (kept && kept.quoteNumber === quoteNumber) return showAgain(kept)
  // What the screens send of a customer is encrypted.
  const loadWithKey = async () => (await Promise.all([load(), Qevsecureutil.loadKey(router.way)]))[0]
  withScreen(loadWithKey, module => {
    // What a field under the cursor still has to tell belongs to the records that are there now.
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
    const screen = make(module, parts).set({ quoteNumber, isAskedFor })
    if (over) layOver(over, screen)
    else replace(screen)
    screen.load()
  })
}

const numberUnderWay = () => records.QNIQUOTE?.userInfo?.quoteNumber

/** The quote that the route names, else the one under way. Only an agent's quotes have numbers. */
function numberFor({ needs }: Pick<Target<never>, 'needs'>, { id }: Parts): string {
  if (!isSignedIn()) return ''
  return (id && numberIn(id)) || (needs && numberUnderWay()) || ''
}

/** Whether the records are those of this quote. */
function isUnderWay(quoteNumber: string): boolean {
  if (!isSignedIn()) return true
  // A visitor who has signed in meanwhile has no number yet, and gets one where the quote begins.
  return !!quoteNumber && quoteNumber === (numberUnderWay() || quoteNumber)
}

/** The container that all quote screens stand in. */
class ZozBase extends Container {
  override itemId = 'zozBase'
}
const zozBase = widget('zozBase', ZozBase)

/** The container on the page, made by the first quote screen that needs it. */
function createBaseView(): ZozBase {
  const present = find<ZozBase>('zozBase')
  if (present) return present
  const base = zozBase()
  view.add(base)
  return base
}

function replace(screen: QuoteScreen) {
  createBaseView()
  view.baseAdd(screen, 'zoz')
}

/** Whatever else lies over the lower screen makes room. */
function layOver(lower: string, screen: QuoteScreen) {
  const base = createBaseView()
  for (const other of base.querySelectorAll<HTMLElement>(':scope > *'))
    if (other.id === lower) other.hidden = true
    else other.remove()
  base.add(screen)
  begin(screen)
}

function showAgain(screen: QuoteScreen) {
  for (const other of screen.parentElement?.querySelectorAll(':scope > *') ?? [])
    if (other !== screen) other.remove()
  screen.hidden = false
  begin(screen)
}
