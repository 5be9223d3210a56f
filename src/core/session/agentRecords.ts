import { router } from '#framework/router'
import type { BrowserStorage } from '#platform/BrowserStorage'
import { local } from '#platform/local'
import { session } from '#platform/session'
import { UserInfoFactory } from './UserInfoFactory'

/**
 * What areas keep for the agent in storage. An area names its records here: its own code may not be loaded when a
 * session ends.
 *
 * Unfinished work, with customers' data in it, belongs to the tab that it is done in. The device keeps a copy of what
 * was worked on last, for the application form and for an agent whose page was closed. The copy goes when another agent
 * signs in, and after some days in which nobody went on with it.
 */

/** Gone with every session. */
const aboutAgent = ['AgentDetails']

const unfinishedWork = [
  'QNIQUOTE',
  'QUOTEREQ',
  'QUOTEREQ_PRODUCTS',
  'zoz_QuoteDetails',
  'EAPP_AGE_DATA',
  'typedGreeting',
  'typedPerson',
]

/** What the needs analysis and the application form exchange with a quote. They know the device's records alone. */
const exchanged = [
  'EAPP_ZOZ',
  'EAPP_PLANDETAILS',
  'EAPP_PREMIUM_DATA',
  'planCode',
  'ILLUSTRATIONWINDOW',
  'ZozBasicDetails',
  'ZozIntegration',
]

const owner = 'unfinishedWorkOf'
/** The route at which the agent was, when that was a screen of such work. */
const place = 'unfinishedWorkAt'
const lastTouched = 'unfinishedWorkOn'
const daysKept = 7

/** Where a record lies: in the tab, or on the device. */
const shelfOf = (name: string) => (exchanged.includes(name) ? local : session)

/** The user code of the signed-in agent; the empty text for a visitor, who can begin a quote too. */
const whoIsHere = () => (session.get('securityInfo') ? UserInfoFactory.getUserCode() : '')
const isOwn = (shelf: BrowserStorage) => shelf.get(owner) === whoIsHere()
const hasWork = (shelf: BrowserStorage) => unfinishedWork.some(name => shelf.get(name))
const clear = (shelf: BrowserStorage) =>
  shelf.remove(...unfinishedWork, ...exchanged, owner, place, lastTouched)

/** Whole, so that nothing of another tab's work stays beside it. */
function copy(from: BrowserStorage, to: BrowserStorage): void {
  if (from.get(owner) !== to.get(owner)) clear(to)
  for (const name of [...unfinishedWork, owner, place, lastTouched])
    if (from.get(name)) to.set(name, from.get(name))
    else to.remove(name)
}

/** The route of the page that is shown, when it is one of work: one route only ends the session. */
function placeOfWork(): string {
  const route = (router.current === 'offlineAccess' ? router.previous : router.current) ?? ''
  return /^(zoz\/|MarketingPosters\/greetingsForm)/.test(route) ? route : ''
}

/** After each change: phones close pages without asking. */
function leaveCopy(): void {
  session.set(place, placeOfWork())
  session.set(lastTouched, Date.now())
  copy(session, local)
}

/** No other page of this device shows the portal. What the device keeps is then nobody's work just now. */
let isOnlyPage = true

export const agentRecords = {
  /** Called once, when the page follows its routes. */
  start(): void {
    for (const shelf of [session, local]) {
      const last = shelf.get(lastTouched)
      if (!last) shelf.set(lastTouched, Date.now())
      else if (Date.now() - Number(last) > daysKept * 86_400_000) clear(shelf)
    }
    // An agent who has gone home isn't led back to the quote.
    addEventListener('hashchange', () => {
      const hasMoved = placeOfWork() !== session.get(place)
      if (hasMoved && isOwn(session) && hasWork(session)) leaveCopy()
    })
    // The lock goes to the next page when this one is closed.
    isOnlyPage = !navigator.locks
    const takeOver = () => {
      isOnlyPage = true
      return new Promise(() => {})
    }
    navigator.locks?.request('portal', takeOver).catch(takeOver)
  },

  /** A record as it was written; nothing when it belongs to somebody else. */
  get(name: string): string | null {
    const shelf = shelfOf(name)
    return (isOwn(shelf) && shelf.get(name)) || null
  },

  /** Keeps a record. Nothing of somebody else's stays beside it. */
  set(name: string, text: string): void {
    const shelf = shelfOf(name)
    if (!isOwn(shelf)) clear(shelf)
    shelf.set(owner, whoIsHere())
    shelf.set(name, text)
    if (shelf === session) leaveCopy()
  },

  /** Drops a record, unless it waits for somebody else. */
  remove(name: string): void {
    if (agentRecords.get(name) === null) return
    shelfOf(name).remove(name)
    if (shelfOf(name) === session) leaveCopy()
  },

  /**
   * An agent has signed in. What another one left is gone; what a visitor began is the agent's own. Gives the route at
   * which the agent's unfinished work waits, if any. After an expired session that is the work of this tab; a new page
   * takes over the work of the one that was closed. Whoever had left the work, or is at it in another tab, gets no route.
   */
  claim(): string | undefined {
    for (const shelf of [session, local]) {
      if (shelf.get(owner) && !isOwn(shelf)) clear(shelf)
      shelf.set(owner, whoIsHere())
    }
    if (!hasWork(session) && isOnlyPage) copy(local, session)
    return (hasWork(session) && session.get(place)) || undefined
  },

  /** A session ends. Unfinished work goes too when the agent has signed out; else it waits. */
  release({ signedOut }: { signedOut: boolean }): void {
    local.remove(...aboutAgent)
    if (!signedOut && hasWork(session)) return leaveCopy()
    clear(session)
    if (signedOut || !hasWork(local)) clear(local)
  },
}
