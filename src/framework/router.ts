import { closeBoxes } from './MessageBox'

export interface Route {
  /** The whole hash, with `:name` for a part that is handed to the action. */
  path: string
  /** What a part may hold, where it is more than letters, digits, blanks and `% - _ ,`. */
  parts?: Record<string, string>
  /** Prepares the page; the action waits until it calls `resume`. */
  before?: (resume: () => void, ...parts: string[]) => void
  action: (...parts: string[]) => void
  /** Takes the place of the action when a tap has asked for what the page shows. A reload and the way back ask for nothing. */
  asked?: (...parts: string[]) => void
}

const plainPart = '[%a-zA-Z0-9\\-_\\s,]+'

/** Turns the page's hash into actions. One action runs per hash: the first that was declared for it. */
export const router = {
  defaultRoute: '',
  onUnmatchedRoute: (_hash: string): void => {},

  tables: new Map<string, readonly Route[]>(),
  /** Routes that count where no table has one of that name. */
  spare: [] as readonly Route[],
  /** The route that was asked for last. Its page may still be on its way. */
  current: undefined as string | undefined,
  /** The route from whose page it was asked for. */
  previous: undefined as string | undefined,
  /** The route whose page is there, and the one before it. */
  shown: {} as { route?: string; previous?: string },
  /**
   * The way to the current route's page. Whatever a route awaits is for this: it ends when the user turns elsewhere, and
   * with the session.
   */
  way: new AbortController(),
  /** The page itself is on its way to a route. Otherwise it is the user who goes back, or on. */
  isLeading: false,
  /** A route is being opened. One that only leads on keeps no place in the history: the way back would end there. */
  isOpening: false,
  /** What the browser's history knows of the page that is there. It keeps that for as long as the page stays. */
  known: {},

  /** Adds to that. It comes back with the page, by the way back and by a reload. */
  note(more: object): void {
    router.known = { ...history.state, ...more }
    history.replaceState(router.known, '')
  },

  /** The page of the current route is in place. From here on, what the browser's history knows is this page's. */
  arrive(): void {
    router.shown = { route: router.current, previous: router.previous }
    router.note({ hadPage: true })
  },

  /** Nobody waits any more for what is on its way. */
  endWay(): void {
    const { way } = router
    router.way = new AbortController()
    way.abort()
  },

  /** Adds a package's routes, once. */
  add(name: string, routes: readonly Route[]): void {
    if (!router.tables.has(name)) router.tables.set(name, routes)
  },

  start(): void {
    window.addEventListener('hashchange', () => router.follow())
    if (!router.hash) history.replaceState(null, '', `#${router.defaultRoute}`)
    // A page that is loaded anew has its mark already, or lies further on.
    if (isNew()) router.note({ isFirst: true })
    router.follow()
  },

  /** The tab came to the application here. Nothing of it lies before, also for whoever has gone on and come back. */
  get isFirst(): boolean {
    return !!history.state?.isFirst
  },

  get hash(): string {
    return location.hash.slice(1)
  },

  /** Goes to a route. To go where the page already is does nothing, unless it is forced. */
  redirectTo(path: string, force = false): void {
    if (router.isOpening) router.replace(path)
    else if (router.hash !== path) {
      router.isLeading = true
      location.hash = path
    } else if (force) router.run(path)
  },

  /** Goes to a route for what its page shows. A second tap, on the way there, asks for nothing more. */
  askFor(path: string): void {
    if (router.hash === path) return
    location.hash = path
    router.run(router.hash, true)
  },

  /** Goes to a route in place of the current one, to which there is then no way back. */
  replace(path: string): void {
    router.isLeading = router.hash !== path
    // The page before is still there, and stays if this is the way to it.
    if (router.isOpening) remain()
    const state = lasting(router.current === path ? router.known : {})
    location.replace(`#${path}`)
    history.replaceState(state, '')
  },

  follow(): void {
    const hash = router.hash || router.defaultRoute
    const { isLeading } = router
    router.isLeading = false
    if (hash === router.current) return
    // Whoever leaves a page leaves its boxes. One that the page opened on its way is meant for the next.
    if (!isLeading) closeBoxes()
    router.run(hash)
  },

  /**
   * The page that is there stays, under its own address: the current route has brought no other. `isMissed` says that it has
   * one, which didn't come.
   */
  stay(isMissed = false): void {
    remain()
    // Whoever came by the way back, or forward, still wants that page: it lies before this one then.
    if (isMissed && history.state?.hadPage)
      history.pushState({ ...router.known, isFirst: false }, '', `#${router.current}`)
    else history.replaceState(lasting(router.known), '', `#${router.current}`)
  },

  /** Gives the page that is there another address, to which the way back leads from then on. No other page comes. */
  rename(path: string): void {
    router.endWay()
    router.current = router.shown.route = path
    history.replaceState(lasting(router.known), '', `#${path}`)
  },

  run(hash: string, isAsked = false): void {
    router.endWay()
    const { route: there, previous } = router.shown
    // A hash runs again once its area has brought its routes. Whoever turns back on the way finds the page as it began.
    if (hash !== router.current) router.previous = hash === there ? previous : there
    router.current = hash
    const found = match(hash)
    if (!found) return open(() => router.onUnmatchedRoute(hash))
    const { route, parts } = found
    const action = (isAsked && route.asked) || route.action
    const act = () => open(() => action(...parts))
    if (!route.before) return act()
    // The user may have gone elsewhere by the time the page is ready.
    const { signal } = router.way
    open(() => route.before?.(() => signal.aborted || act(), ...parts))
  },
}

/** No other page comes than the one that is there. */
const remain = () => {
  router.current = router.shown.route
  router.previous = router.shown.previous
}

/** What an entry of the browser's history knows once it gets another route. That nothing lies before it is its own. */
const lasting = (known: object) => ({ ...known, isFirst: router.isFirst })

/** Somebody has come by a link or an address, and not by the way back or by loading the page anew. */
function isNew(): boolean {
  const [entry] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  return entry?.type === 'navigate'
}

function open(step: () => void): void {
  const { isOpening } = router
  router.isOpening = true
  try {
    step()
  } finally {
    router.isOpening = isOpening
  }
}

function match(hash: string): { route: Route; parts: string[] } | undefined {
  const matches = [...router.tables.values(), router.spare].flat().flatMap(route => {
    const parts = pattern(route).exec(hash)
    return parts ? [{ route, parts: parts.slice(1) }] : []
  })
  // A route that names the hash in full goes before one with parts.
  return matches.find(({ parts }) => !parts.length) ?? matches[0]
}

function pattern({ path, parts }: Route): RegExp {
  const source = path.replace(/:(\w+)|[.*+?^${}()|[\]\\]/g, (text, name) =>
    name ? `(${parts?.[name] ?? plainPart})` : `\\${text}`,
  )
  return new RegExp(`^${source}$`)
}
