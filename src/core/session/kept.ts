import { type Asker, answerFor } from '#framework/asker'
import type { BrowserStorage } from '#platform/BrowserStorage'
import { askPhone, phone } from '#platform/phone'
import {
  type Kept,
  type KeptName,
  keptNames,
  type PhoneRecords,
  phoneRecords,
  type Records,
  rowOf,
} from './keptRecords'
import { shelves, whoIsHere } from './shelves'
import { isWork, leaveCopy } from './unfinishedWork'

const shelfOf = (name: KeptName): BrowserStorage => shelves[rowOf(name).in]

/** A tab without a choice of its own goes by the last one on the device. */
function chosenIn(name: KeptName): BrowserStorage {
  const shelf = shelfOf(name)
  return rowOf(name).lasts && !shelf.get(name) ? shelves.device : shelf
}

/** For anybody but its owner a record isn't there. */
function isOwn(name: KeptName): boolean {
  const { owner } = rowOf(name)
  return !owner || shelfOf(name).get(owner) === whoIsHere()
}

/** Makes a record the user's. Nothing of somebody else's stays beside it. */
function own(name: KeptName): void {
  const { owner } = rowOf(name)
  if (!owner || isOwn(name)) return
  for (const other of keptNames) if (rowOf(other).owner === owner) shelfOf(name).remove(other)
  shelfOf(name).set(owner, whoIsHere())
}

/** The phone's records that this page has read or written. They never vanish: one that ends is written over. */
const seenOnPhone = new Set<keyof PhoneRecords>()

/**
 * What the portal keeps, by the table in `keptRecords.ts`. Screens use `sessionStorage` and `localStorage` in no other
 * way. An absent record, or somebody else's, reads as the empty text.
 */
export const kept = {
  get: (name: KeptName): string => (isOwn(name) ? chosenIn(name).get(name) : ''),

  set(name: KeptName, value: string | number | boolean | null | undefined): void {
    own(name)
    shelfOf(name).set(name, value)
    if (rowOf(name).lasts) shelves.device.set(name, value)
    if (isWork(name)) leaveCopy()
  },

  remove(...names: KeptName[]): void {
    // Taken first: some of them say who is here.
    const mine = names.filter(isOwn)
    const endsWork = mine.some(name => isWork(name) && shelfOf(name).get(name))
    for (const name of mine) shelfOf(name).remove(name)
    if (endsWork) leaveCopy()
  },

  /** A record kept as JSON; nothing when it is empty or holds something else. */
  getRecord: <Name extends KeptName>(name: Name): Kept<Name> | undefined =>
    isOwn(name) ? chosenIn(name).getRecord(name) : undefined,

  /** Takes away what another application has just left for whoever comes from there, so that nobody else finds it. */
  takeRecord<Name extends KeptName>(name: Name): Kept<Name> | undefined {
    const record = shelfOf(name).getRecord<Kept<Name>>(name)
    shelfOf(name).remove(name)
    return record
  },

  setRecord: <Name extends KeptName>(name: Name, value: Kept<Name> | undefined): void =>
    kept.set(name, JSON.stringify(value ?? null)),

  /** Keeps several records. What has no value isn't one. */
  setAll(records: Records): void {
    for (const [name, value] of Object.entries(records) as [KeptName, Records[KeptName]][])
      if (value !== undefined && value !== null)
        kept.set(name, typeof value === 'object' ? JSON.stringify(value) : value)
  },

  /**
   * A record of the phone's: null when there is none, or no store for it, and undefined when the phone doesn't say, or
   * says what nobody can read. It refuses to read what isn't there, and now and then what is: only the second refusal
   * counts, and none where there was something before.
   */
  async fromPhone<Name extends keyof PhoneRecords>(
    asker: Asker,
    name: Name,
  ): Promise<PhoneRecords[Name] | null | undefined> {
    const read = async () => phone()[phoneRecords[name]]?.get(name)
    const readAgain = () => read().catch(error => (seenOnPhone.has(name) ? Promise.reject(error) : ''))
    const answer = askPhone(() => read().catch(readAgain))
    try {
      const record = JSON.parse((await answerFor(asker, answer)) || 'null')
      if (record) seenOnPhone.add(name)
      return record
    } catch {
      return undefined
    }
  },

  /** Says whether the phone keeps it from now on. Here, too, only the second refusal counts. */
  async toPhone<Name extends keyof PhoneRecords>(
    name: Name,
    value: PhoneRecords[Name] | null,
  ): Promise<boolean> {
    const write = async () => phone()[phoneRecords[name]]?.set(name, JSON.stringify(value))
    try {
      await askPhone(() => write().catch(write))
      seenOnPhone.add(name)
      return !!phone()[phoneRecords[name]]
    } catch {
      return false
    }
  },
}
