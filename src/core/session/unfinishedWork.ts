import { router } from '#framework/router'
import { type KeptName, namesUntil, rowOf } from './keptRecords'
import { isAgent, numberOf, shelves, userCode, whoIsHere } from './shelves'

/**
 * Unfinished work, with customers' data in it, belongs to the tab that it is done in. The device keeps a copy of each
 * piece of it, for whoever's page was closed, so that none takes the place of another. Work that waits goes when its owner
 * signs out, when another agent signs in by hand, or after some days in which nobody went on with it. Nothing else touches
 * it, be it a visitor, or a customer's or a manager's session.
 */

const { tab, device } = shelves
const all = namesUntil('workEnds')
/**
 * The tab's part of it, with the marks beside it. The device's part is what other applications get and give. Theirs is
 * the record itself, so it never waits beside another user.
 */
const ofTab = all.filter(name => rowOf(name).in === 'tab')
const work = ofTab.filter(name => rowOf(name).owner)
export const isWork = (name: KeptName): boolean => work.includes(name)

const ownerHere = () => tab.get('unfinishedWorkOf')
const hasWork = () => work.some(name => tab.get(name))
const isOld = (touched: string | undefined) => Date.now() - Number(touched) > 7 * 86_400_000

/** The tab's records by their names, for each piece of work. */
type Copy = Partial<Record<KeptName, string>>
const copies = () => device.getRecord<Record<string, Copy>>('copiesOfWork') ?? {}
const owners = () => Object.values(copies()).map(copy => copy.unfinishedWorkOf ?? '')

function dropCopies(isGone: (copy: Copy) => boolean): void {
  const left = Object.entries(copies()).filter(([, copy]) => !isGone(copy))
  device.setRecord('copiesOfWork', Object.fromEntries(left))
}

/** Who has no user id could never come back to a copy. */
function copyWork(): void {
  if (!userCode()) return
  // A tab that was duplicated has the number of the other one's work.
  if (openElsewhere.has(tab.get('pieceOfWork'))) tab.remove('pieceOfWork')
  const piece = numberOf('pieceOfWork')
  const copy = hasWork() ? Object.fromEntries(ofTab.map(name => [name, tab.get(name)])) : undefined
  device.setRecord('copiesOfWork', { ...copies(), [piece]: copy })
}

/** The route of the page that is shown, when it is one of work: one route only ends the session. */
function placeOfWork(): string {
  const route = (router.current === 'offlineAccess' ? router.previous : router.current) ?? ''
  return /^(zoz\/|MarketingPosters\/greetingsForm)/.test(route) ? route : ''
}

/** After each change: phones close pages without asking. */
export function leaveCopy(): void {
  tab.set('unfinishedWorkAt', placeOfWork())
  for (const shelf of [tab, device]) shelf.set('unfinishedWorkOn', Date.now())
  copyWork()
  tellOtherPages()
}

/** What other pages of this device are at. They tell one another, and ask anew whenever something has changed. */
const openElsewhere = new Set<string>()
let pages: BroadcastChannel | undefined

const tellOtherPages = (asks = true) =>
  pages?.postMessage({ asks, piece: hasWork() && tab.get('pieceOfWork') })

function watchOtherPages(): void {
  pages = new BroadcastChannel('portal')
  pages.onmessage = ({ data: { asks, piece } }) => {
    if (asks) openElsewhere.clear()
    if (piece) openElsewhere.add(piece)
    if (asks) tellOtherPages(false)
  }
  addEventListener('pagehide', () => pages?.postMessage({ asks: true }))
  tellOtherPages()
}

/** Other applications leave what they hand over without an owner. Beside somebody's work, it counts as handed to them. */
function isHandedTo(...people: string[]): boolean {
  const receiver = device.get('handedOverTo')
  const receivers = receiver ? [receiver] : owners()
  return !receivers.length || receivers.some(owner => people.includes(owner))
}

/** What the user worked on last in a page that was closed, before whatever the user had gone home from. */
function lastClosed(): Copy | undefined {
  const closed = Object.entries(copies())
    .filter(([piece, copy]) => copy.unfinishedWorkOf === whoIsHere() && !openElsewhere.has(piece))
    .map(([, copy]) => copy)
    .sort((one, other) => Number(other.unfinishedWorkOn) - Number(one.unfinishedWorkOn))
  return closed.find(copy => copy.unfinishedWorkAt) ?? closed[0]
}

export const unfinishedWork = {
  /** Whose work the device has a copy of. */
  owners,

  /** Somebody else's work waits in this tab. */
  isOthers: (): boolean => hasWork() && ownerHere() !== whoIsHere(),

  /** Called once, when the page follows its routes. */
  start(): void {
    for (const shelf of [tab, device]) {
      if (!shelf.get('unfinishedWorkOn')) shelf.set('unfinishedWorkOn', Date.now())
      else if (isOld(shelf.get('unfinishedWorkOn'))) shelf.remove(...all)
    }
    dropCopies(copy => isOld(copy.unfinishedWorkOn))
    if (tab.get('securityInfo')) {
      // Another application may have led here, since somebody else was signed in for a while in another tab.
      if (isHandedTo(whoIsHere())) device.set('handedOverTo', whoIsHere())
      // Or it has let somebody in where another one's work was left, at which nobody could begin their own.
      if (unfinishedWork.isOthers()) tab.remove(...ofTab)
    }
    // An agent who has gone home isn't led back to the quote.
    addEventListener('hashchange', () => {
      const hasMoved = placeOfWork() !== tab.get('unfinishedWorkAt')
      if (hasMoved && ownerHere() === whoIsHere() && hasWork()) leaveCopy()
    })
    watchOtherPages()
  },

  /**
   * Somebody has signed in. What another one left in this tab is gone, and what a visitor began there is the user's own.
   * Gives the route at which the user's unfinished work waits, if any. After an expired session that is the work of this
   * tab; a new page takes over the work of one that was closed. Whoever had left the work, or is at it in another tab,
   * gets no route.
   */
  claim(): string | undefined {
    const me = whoIsHere()
    const visitor = numberOf('visitor')
    if (!isHandedTo(me, visitor)) device.remove(...all)
    device.set('handedOverTo', me)
    if (isAgent()) dropCopies(copy => copy.unfinishedWorkOf !== me)
    if (ownerHere() !== me || !hasWork()) {
      if (ownerHere() !== visitor) tab.remove(...ofTab)
      const waits = lastClosed()
      // What a visitor began is a piece of its own.
      tab.remove('pieceOfWork')
      tab.set('unfinishedWorkOf', me)
      copyWork()
      // An agent comes back to what waits, also after a look at prices. A customer goes on with these.
      if (waits && (isAgent() || !hasWork())) for (const name of ofTab) tab.set(name, waits[name])
    } else {
      // Another agent who came meanwhile has ended the copy of it.
      copyWork()
    }
    // The next visitor in this tab is somebody else.
    tab.remove('visitor')
    tellOtherPages()
    return (hasWork() && tab.get('unfinishedWorkAt')) || undefined
  },

  /** The session of whoever is here ends. Unfinished work goes too when the user has signed out; else it waits. */
  release({ signedOut }: { signedOut: boolean }): void {
    const me = whoIsHere()
    // Nobody could tell a customer without a user id from the next one.
    if (!signedOut && userCode() && (hasWork() || owners().includes(me))) return
    tab.remove(...ofTab)
    dropCopies(copy => copy.unfinishedWorkOf === me)
    if (device.get('handedOverTo') === me) device.remove(...all)
  },
}
