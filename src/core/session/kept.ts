import { BrowserStorage } from '#platform/BrowserStorage'
import { type Kept, type KeptName, keptRecords } from './keptRecords'

const shelves = {
  tab: new BrowserStorage(() => sessionStorage),
  device: new BrowserStorage(() => localStorage),
}
const shelfOf = (name: KeptName) => shelves[keptRecords[name].in]

/**
 * What the portal keeps, by the table in `keptRecords.ts`. No other file uses the browser's storages. An absent record
 * reads as the empty text.
 */
export const kept = {
  get: (name: KeptName): string => shelfOf(name).get(name),

  set(name: KeptName, value: string | number | boolean | null | undefined): void {
    shelfOf(name).set(name, value)
    if ('lasts' in keptRecords[name]) shelves.device.set(name, value)
  },

  remove(...names: KeptName[]): void {
    for (const name of names) shelfOf(name).remove(name)
  },

  /** A record kept as JSON; nothing when it is empty or holds something else. */
  getRecord: <Name extends KeptName>(name: Name): Kept<Name> | undefined => shelfOf(name).getRecord(name),

  setRecord: <Name extends KeptName>(name: Name, value: Kept<Name> | undefined): void =>
    shelfOf(name).setRecord(name, value),
}
