import { kept } from './kept'
import type { SessionEnd } from './keptRecords'
import { numberOf } from './shelves'

/** How many sessions the device remembers. Tabs of earlier ones find out from the services that they are over. */
const most = 20

const own = () => kept.getRecord('visits')?.[numberOf('visit')]

function note(state: number | SessionEnd): void {
  const others = Object.entries(kept.getRecord('visits') ?? {}).filter(
    ([visit]) => visit !== numberOf('visit'),
  )
  kept.setRecord('visits', Object.fromEntries([...others, [numberOf('visit'), state]].slice(-most)))
}

/**
 * The sessions on this device. Tabs that were duplicated share theirs: what one does keeps it alive in all of them, and
 * it ends in all of them. A tab that is restored later finds out here what has become of its own.
 */
export const visits = {
  begin(): void {
    kept.remove('visit')
    note(Date.now())
  },

  end: (how: SessionEnd): void => note(how),

  /** How it has ended in another tab, if it has. */
  ended(): SessionEnd | undefined {
    const state = own()
    return typeof state === 'string' ? state : undefined
  },

  /** When somebody was active last, in whichever tab. */
  get lastActive(): number {
    return Number(own()) || 0
  },
  set lastActive(time: number) {
    if (!visits.ended() && time > visits.lastActive) note(time)
  },
}
