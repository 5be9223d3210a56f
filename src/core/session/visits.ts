import { kept } from './kept'
import type { SessionEnd } from './keptRecords'
import { numberOf } from './shelves'

/** How many sessions the device remembers. Tabs of earlier ones find out from the services that they are over. */
const most = 20

function note(name: 'visits' | 'endedVisits', state: number | SessionEnd): void {
  const others = Object.entries(kept.getRecord(name) ?? {}).filter(([visit]) => visit !== numberOf('visit'))
  kept.setAll({ [name]: Object.fromEntries([...others, [numberOf('visit'), state]].slice(-most)) })
}

/**
 * The sessions on this device. Tabs that were duplicated share theirs: what one does keeps it alive in all of them, and
 * it ends in all of them. A tab that is restored later finds out here what has become of its own.
 */
export const visits = {
  begin(): void {
    kept.remove('visit')
    visits.lastActive = Date.now()
  },

  end: (how: SessionEnd): void => note('endedVisits', how),

  /** How it has ended in another tab, if it has. */
  ended: (): SessionEnd | undefined => kept.getRecord('endedVisits')?.[numberOf('visit')],

  /** When somebody was active last, in whichever tab. */
  get lastActive(): number {
    return kept.getRecord('visits')?.[numberOf('visit')] ?? 0
  },
  set lastActive(time: number) {
    if (time > visits.lastActive) note('visits', time)
  },
}
