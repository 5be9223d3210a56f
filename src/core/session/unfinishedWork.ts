import { router } from '#framework/router'
import { handedOver } from './handedOver'
import { type KeptName, namesUntil, rowOf } from './keptRecords'
import { openElsewhere, tellOtherPages, watchOtherPages } from './openElsewhere'
import { isAgent, isOld, numberOf, shelves, userCode, whoIsHere } from './shelves'

/**
 * Unfinished work, with customers' data in it, belongs to the tab that it is done in. Each piece has a number, by which the
 * device keeps a copy, for whoever's page was closed:
 * - Each change in the tab goes to the copy, unless another tab is at the same piece or has gone on with it. Then this
 *   tab's becomes a piece of its own, so that none takes the place of another.
 * - A tab that comes back goes on with the copy of its piece. A new one takes up the last piece that no tab is at.
 * - Work that waits goes when its owner signs out, when another agent signs in by hand, or after some days in which nobody
 *   went on with it. Nothing else touches it, be it a visitor, or a customer's or a manager's session.
 */

const { tab, device } = shelves
/** The tab's records, with the marks beside them. */
const all = namesUntil('workEnds')
const work = all.filter(name => rowOf(name).owner)
export const isWork = (name: KeptName): boolean => work.includes(name)

const ownerHere = () => tab.get('unfinishedWorkOf')
const hasWork = () => work.some(name => tab.get(name))

/** The tab's records by their names. */
type Copy = Record<string, string>
/** Each copy is a record of its own: two tabs that write at the same moment would take a common one from each other. */
const nameOf = (piece: string) => `copyOfWork/${piece}`
const copies = () => device.keysFrom(nameOf('')).flatMap<Copy>(name => device.getRecord<Copy>(name) ?? [])
const copyOfThis = () => device.getRecord<Copy>(nameOf(tab.get('pieceOfWork')))

function takeUp(copy: Copy | undefined): void {
  if (copy) for (const name of all) tab.set(name, copy[name])
}

/** An earlier version kept all copies in one record. */
function splitCopies(): void {
  for (const copy of Object.values(device.getRecord<Record<string, Copy>>('copiesOfWork') ?? {}))
    device.setRecord(nameOf(copy.pieceOfWork), copy)
  device.remove('copiesOfWork')
}

function dropCopies(isGone: (copy: Copy) => boolean): void {
  for (const copy of copies()) if (isGone(copy)) device.remove(nameOf(copy.pieceOfWork))
}

/** Who has no user id could never come back to a copy. */
function copyWork(): void {
  if (!userCode()) return
  const name = nameOf(numberOf('pieceOfWork'))
  if (hasWork()) device.setRecord(name, Object.fromEntries(all.map(each => [each, tab.get(each)])))
  else device.remove(name)
}

/** The route of the page that is shown, when it is one of work: one route only ends the session. */
function placeOfWork(): string {
  const route = (router.current === 'offlineAccess' ? router.previous : router.current) ?? ''
  return /^(zoz\/|MarketingPosters\/greetingsForm)/.test(route) ? route : ''
}

/** After each change: phones close pages without asking. */
export function leaveCopy(): void {
  const copy = copyOfThis()
  // A page that the browser had put to sleep didn't hear of others that are closed by now.
  const wentOn = copy && copy.unfinishedWorkOn !== tab.get('unfinishedWorkOn')
  if (wentOn || openElsewhere.has(tab.get('pieceOfWork'))) tab.remove('pieceOfWork')
  tab.set('unfinishedWorkAt', placeOfWork())
  tab.set('unfinishedWorkOn', Date.now())
  copyWork()
  if (!hasWork()) tab.remove(...all)
  tellOtherPages()
}

/** What the user worked on last in a page that was closed, before whatever the user had gone home from. */
function lastClosed(): Copy | undefined {
  const closed = copies()
    .filter(copy => copy.unfinishedWorkOf === whoIsHere() && !openElsewhere.has(copy.pieceOfWork))
    .sort((one, other) => Number(other.unfinishedWorkOn) - Number(one.unfinishedWorkOn))
  return closed.find(copy => copy.unfinishedWorkAt) ?? closed[0]
}

export const unfinishedWork = {
  /** Whose work the device has a copy of. */
  owners: (): string[] => copies().map(copy => copy.unfinishedWorkOf),

  /** Somebody else's work waits in this tab. */
  isOthers: (): boolean => hasWork() && ownerHere() !== whoIsHere(),

  /** Called once, when the page follows its routes. */
  start(): void {
    handedOver.start()
    splitCopies()
    dropCopies(copy => isOld(copy.unfinishedWorkOn))
    takeUp(copyOfThis())
    // Another application may have let somebody in where another one's work was left, at which nobody could begin their own.
    const isInTheWay = !!tab.get('securityInfo') && unfinishedWork.isOthers()
    if (isInTheWay || isOld(tab.get('unfinishedWorkOn'))) tab.remove(...all)
    // An agent who has gone home isn't led back to the quote.
    addEventListener('hashchange', () => {
      const hasMoved = placeOfWork() !== tab.get('unfinishedWorkAt')
      if (hasMoved && ownerHere() === whoIsHere() && hasWork()) leaveCopy()
    })
    watchOtherPages(() => (hasWork() ? tab.get('pieceOfWork') : ''))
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
    handedOver.claim(visitor)
    if (isAgent()) dropCopies(copy => copy.unfinishedWorkOf !== me)
    takeUp(copyOfThis())
    const isVisitors = ownerHere() === visitor
    if (isVisitors) tab.set('unfinishedWorkOf', me)
    else if (ownerHere() !== me) tab.remove(...all)
    const waits = lastClosed()
    // A visitor's work has no copy yet, and another agent who came meanwhile has ended the one of the user's own.
    if (hasWork()) copyWork()
    // An agent comes back to what waits, also after a look at prices. A customer goes on with these.
    if (!hasWork() || (isVisitors && isAgent())) takeUp(waits)
    // The next visitor in this tab is somebody else.
    tab.remove('visitor')
    tellOtherPages()
    return (hasWork() && tab.get('unfinishedWorkAt')) || undefined
  },

  /**
   * The session of whoever is here ends. Unfinished work goes too when the user has signed out; else it waits. Where another
   * tab had ended the session before, only this tab's piece goes: the user may have begun anew there.
   */
  release({ signedOut, wasOver = false }: { signedOut: boolean; wasOver?: boolean }): void {
    const me = whoIsHere()
    // Nobody could tell a customer without a user id from the next one.
    if (!signedOut && userCode() && (hasWork() || unfinishedWork.owners().includes(me))) return
    tab.remove(...work)
    leaveCopy()
    if (wasOver) return
    dropCopies(copy => copy.unfinishedWorkOf === me)
    handedOver.release()
  },
}
