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
const owners = () => Object.values(copies()).flatMap(copy => copy.unfinishedWorkOf ?? [])

/** Somebody has gone on in another tab with what this one was left at, or has ended it there. */
function newerCopy(): Copy | undefined {
  const copy = copies()[tab.get('pieceOfWork')]
  return Number(copy?.unfinishedWorkOn) > Number(tab.get('unfinishedWorkOn')) ? copy : undefined
}

function takeUp(copy: Copy | undefined): void {
  if (copy) for (const name of ofTab) tab.set(name, copy[name])
}

function dropCopies(isGone: (copy: Copy) => boolean): void {
  const left = Object.entries(copies()).filter(([, copy]) => !isGone(copy))
  device.setRecord('copiesOfWork', Object.fromEntries(left))
}

/** Who has no user id could never come back to a copy. Of a piece that has ended only the time stays. */
function copyWork(): void {
  // A saved quote that was just opened is the services'.
  const isBegun = work.some(name => name !== 'zoz_QuoteDetails' && tab.get(name))
  const piece = isBegun ? numberOf('pieceOfWork') : tab.get('pieceOfWork')
  if (!userCode() || !(isBegun || copies()[piece])) return
  const left: KeptName[] = isBegun ? ofTab : ['unfinishedWorkOn']
  const copy = Object.fromEntries(left.map(name => [name, tab.get(name)]))
  device.setRecord('copiesOfWork', { ...copies(), [piece]: copy })
}

/** The route of the page that is shown, when it is one of work: one route only ends the session. */
function placeOfWork(): string {
  const route = (router.current === 'offlineAccess' ? router.previous : router.current) ?? ''
  return /^(zoz\/|MarketingPosters\/greetingsForm)/.test(route) ? route : ''
}

/** After each change: phones close pages without asking. */
export function leaveCopy(): void {
  // Another tab is at the same piece, or has gone on with it: that stays as it is, and this becomes a piece of its own.
  if (openElsewhere.has(tab.get('pieceOfWork')) || newerCopy()) tab.remove('pieceOfWork')
  tab.set('unfinishedWorkAt', placeOfWork())
  for (const shelf of [tab, device]) shelf.set('unfinishedWorkOn', Date.now())
  copyWork()
  if (!hasWork()) tab.remove(...ofTab)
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
    takeUp(newerCopy())
    if (tab.get('securityInfo')) {
      // Another application may have led here. What it hands over has no owner, if somebody else has left meanwhile.
      if (!device.get('handedOverTo')) device.set('handedOverTo', whoIsHere())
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
    // Beside somebody's work, what was handed over without an owner counts as theirs.
    if (![me, visitor].includes(device.get('handedOverTo') || owners()[0] || me)) device.remove(...all)
    device.set('handedOverTo', me)
    if (isAgent()) dropCopies(({ unfinishedWorkOf = me }) => unfinishedWorkOf !== me)
    takeUp(newerCopy())
    const isVisitors = ownerHere() === visitor
    if (isVisitors) tab.set('unfinishedWorkOf', me)
    else if (ownerHere() !== me) tab.remove(...ofTab)
    const waits = lastClosed()
    // A visitor's work has no copy yet, and another agent who came meanwhile has ended the one of the user's own.
    copyWork()
    // An agent comes back to what waits, also after a look at prices. A customer goes on with these.
    if (!hasWork() || (isVisitors && isAgent())) takeUp(waits)
    // The next visitor in this tab is somebody else.
    tab.remove('visitor')
    tellOtherPages()
    return (hasWork() && tab.get('unfinishedWorkAt')) || undefined
  },

  /** The session of whoever is here ends. Unfinished work goes too when the user has signed out; else it waits. */
  release({ signedOut, wasOver = false }: { signedOut: boolean; wasOver?: boolean }): void {
    const me = whoIsHere()
    // Nobody could tell a customer without a user id from the next one.
    if (!signedOut && userCode() && (hasWork() || owners().includes(me))) return
    tab.remove(...work)
    leaveCopy()
    // Another tab had ended the session before, and the user may have begun anew there.
    if (wasOver) return
    dropCopies(copy => copy.unfinishedWorkOf === me)
    if (device.get('handedOverTo') === me) device.remove(...all)
  },
}
