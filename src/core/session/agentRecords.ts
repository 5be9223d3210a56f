import { session } from '#platform/session'

/**
 * What areas keep for the agent in local storage, which outlives the tab. An area names its records here: its own
 * code may not be loaded when a session ends.
 */

/** Gone with every session. */
const aboutAgent = ['AgentDetails']

/** Unfinished work, with customers' data in it. When the session has expired, it waits for the same agent. */
const unfinishedWork = [
  'QNIQUOTE',
  'QUOTEREQ',
  'QUOTEREQ_PRODUCTS',
  'zoz_QuoteDetails',
  'ILLUSTRATIONWINDOW',
  'EAPP_AGE_DATA',
  'EAPP_ZOZ',
  'EAPP_PLANDETAILS',
  'EAPP_PREMIUM_DATA',
  'planCode',
  'ZozBasicDetails',
  'ZozIntegration',
  'typedGreeting',
  'typedPerson',
]

const owner = 'unfinishedWorkOf'
/** The route at which the session expired, when that was a screen of such work. */
const place = 'unfinishedWorkAt'
const isPlaceOfWork = (route: string) => /^(zoz\/|MarketingPosters\/greetingsForm)/.test(route)

/** The user code of the signed-in agent; the empty text for a visitor, who can begin a quote too. */
const whoIsHere = () => (session.get('securityInfo') ? session.get('userId') : '')
const isOwn = () => (localStorage.getItem(owner) ?? '') === whoIsHere()

const remove = (names: readonly string[]) => {
  for (const name of names) localStorage.removeItem(name)
}

export const agentRecords = {
  /** A record of unfinished work, as it was written; nothing when it belongs to somebody else. */
  get: (name: string): string | null => (isOwn() ? localStorage.getItem(name) : null),

  /** Keeps a record of unfinished work. Nothing of somebody else's stays beside it. */
  set(name: string, text: string): void {
    if (!isOwn()) {
      remove(unfinishedWork)
      localStorage.setItem(owner, whoIsHere())
    }
    localStorage.setItem(name, text)
  },

  /** Drops a record, unless it waits for somebody else. */
  remove(name: string): void {
    if (isOwn()) localStorage.removeItem(name)
  },

  /**
   * An agent has signed in: what another one left is gone, what a visitor began is the agent's own. Gives the route
   * at which work waits for this agent.
   */
  claim(): string | undefined {
    if (localStorage.getItem(owner) && !isOwn()) remove([place, ...unfinishedWork])
    localStorage.setItem(owner, whoIsHere())
    const route = localStorage.getItem(place) ?? undefined
    localStorage.removeItem(place)
    return route
  },

  /** A session ends. Unfinished work goes too when the agent has signed out. */
  release({ signedOut, route }: { signedOut: boolean; route?: string }): void {
    remove([place, ...aboutAgent])
    const waits = !signedOut && unfinishedWork.some(name => localStorage.getItem(name))
    if (!waits) remove([owner, ...unfinishedWork])
    else if (route && isPlaceOfWork(route)) localStorage.setItem(place, route)
  },
}
