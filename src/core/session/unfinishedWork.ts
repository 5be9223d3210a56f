import { router } from '#framework/router'
import type { BrowserStorage } from '#platform/BrowserStorage'
import { type KeptName, namesUntil, rowOf } from './keptRecords'
import { isAgent, shelves, userCode, whoIsHere } from './shelves'

/**
 * Unfinished work, with customers' data in it, belongs to the tab that it is done in. The device keeps a copy of what a
 * user worked on last, for whoever's page was closed. Work that waits goes when its owner signs out, when another agent
 * signs in by hand, or after some days in which nobody went on with it. Nothing else touches it, be it a customer's or a
 * manager's session: until then, whoever isn't signed in has to do so before any other work begins.
 */

const { tab, device } = shelves
const all = namesUntil('workEnds')
/** The tab's part of it, with the marks beside it. */
const copied = all.filter(name => rowOf(name).in === 'tab')
/** What other applications get and give. Theirs is the device's record itself, so it never waits beside another user. */
const handedOver = all.filter(name => rowOf(name).in === 'device')
const work = copied.filter(name => rowOf(name).owner)
export const isWork = (name: KeptName): boolean => work.includes(name)
const daysKept = 7

const ownerOf = (shelf: BrowserStorage) => shelf.get('unfinishedWorkOf')
/** Other applications leave what they hand over without an owner. Beside somebody's work, it counts as handed to them. */
const receiver = () => device.get('handedOverTo') || ownerOf(device)
const hasWork = (shelf: BrowserStorage) => work.some(name => shelf.get(name))
const clear = (shelf: BrowserStorage) => shelf.remove(...copied)

/** Who has no user id could never come back to a copy, and only an agent's takes the place of somebody else's. */
const mayCopy = () => !!userCode() && (isAgent() || !hasWork(device) || ownerOf(device) === whoIsHere())

/** Whole, so that nothing of another tab's work stays beside it. */
function copy(from: BrowserStorage, to: BrowserStorage): void {
  if (ownerOf(from) !== ownerOf(to)) clear(to)
  for (const name of copied)
    if (from.get(name)) to.set(name, from.get(name))
    else to.remove(name)
}

/** The route of the page that is shown, when it is one of work: one route only ends the session. */
function placeOfWork(): string {
  const route = (router.current === 'offlineAccess' ? router.previous : router.current) ?? ''
  return /^(zoz\/|MarketingPosters\/greetingsForm)/.test(route) ? route : ''
}

/** After each change: phones close pages without asking. */
export function leaveCopy(): void {
  tab.set('unfinishedWorkAt', placeOfWork())
  tab.set('unfinishedWorkOn', Date.now())
  if (mayCopy()) copy(tab, device)
}

/** No other page of this device shows the portal. What the device keeps is then nobody's work just now. */
let isOnlyPage = true

/** The pages ask one another, whenever one has come or gone. */
function watchOtherPages(): void {
  const pages = new BroadcastChannel('portal')
  const ask = () => {
    isOnlyPage = true
    pages.postMessage('Is anybody there?')
  }
  pages.onmessage = ({ data }) => {
    if (data === 'Goodbye') ask()
    else isOnlyPage = false
    if (data === 'Is anybody there?') pages.postMessage('Yes')
  }
  addEventListener('pagehide', () => pages.postMessage('Goodbye'))
  ask()
}

export const unfinishedWork = {
  /** For whom work waits in this tab, or else on the device, when that is somebody else than who is here. */
  waitsFor({ inTabAlone = false } = {}): string {
    const shelf = inTabAlone || hasWork(tab) ? tab : device
    const owner = hasWork(shelf) ? ownerOf(shelf) : ''
    return owner === whoIsHere() ? '' : owner
  },

  /** Called once, when the page follows its routes. */
  start(): void {
    for (const shelf of [tab, device]) {
      const last = Number(shelf.get('unfinishedWorkOn'))
      if (!last) shelf.set('unfinishedWorkOn', Date.now())
      else if (Date.now() - last > daysKept * 86_400_000) shelf.remove(...all)
    }
    // Another application may have led here, since somebody else was signed in for a while in another tab.
    if (tab.get('securityInfo') && [whoIsHere(), ''].includes(receiver()))
      device.set('handedOverTo', whoIsHere())
    // An agent who has gone home isn't led back to the quote.
    addEventListener('hashchange', () => {
      const hasMoved = placeOfWork() !== tab.get('unfinishedWorkAt')
      if (hasMoved && ownerOf(tab) === whoIsHere() && hasWork(tab)) leaveCopy()
    })
    watchOtherPages()
  },

  /**
   * Somebody has signed in. What another one left is gone; what a visitor began in this tab is the user's own. Gives the
   * route at which the user's unfinished work waits, if any. After an expired session that is the work of this tab; a new
   * page takes over the work of the one that was closed. Whoever had left the work, or is at it in another tab, gets no
   * route.
   */
  claim(): string | undefined {
    const isOwn = (owner: string) => [whoIsHere(), tab.get('visitor')].includes(owner)
    if (receiver() && !isOwn(receiver())) device.remove(...handedOver)
    device.set('handedOverTo', whoIsHere())
    // What a visitor has begun in this tab meanwhile doesn't take the place of work that waits for its agent.
    const waits = isAgent() && isOnlyPage && hasWork(device) && ownerOf(device) === whoIsHere()
    if (waits && ownerOf(tab) !== whoIsHere()) clear(tab)
    for (const shelf of mayCopy() ? [tab, device] : [tab]) {
      // Work that has no owner was a visitor's.
      if (!ownerOf(shelf)) shelf.remove(...work)
      else if (!isOwn(ownerOf(shelf))) clear(shelf)
      shelf.set('unfinishedWorkOf', whoIsHere())
    }
    // The next visitor in this tab is somebody else.
    tab.remove('visitor')
    if (mayCopy()) {
      if (!hasWork(tab) && isOnlyPage) copy(device, tab)
      else if (!hasWork(device)) copy(tab, device)
    }
    return (hasWork(tab) && tab.get('unfinishedWorkAt')) || undefined
  },

  /** The session of whoever is here ends. Unfinished work goes too when the user has signed out; else it waits. */
  release({ signedOut }: { signedOut: boolean }): void {
    // Nobody could tell a customer without a user id from the next one.
    const waits = !signedOut && !!userCode()
    if (waits && hasWork(tab)) return
    clear(tab)
    const isCopyOwn = ownerOf(device) === whoIsHere()
    // Another tab has left it, or is at it still.
    if (waits && isCopyOwn && hasWork(device)) return
    if (isCopyOwn) clear(device)
    if (device.get('handedOverTo') === whoIsHere()) device.remove(...handedOver)
  },
}
