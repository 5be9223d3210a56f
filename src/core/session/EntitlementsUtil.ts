import { currentApp } from './currentApp'
import { kept } from './kept'

/** What the services say about one feature of an application. */
export interface EntitlementEntry {
  featuredId: string
  enabled: unknown
  status?: string
  resourceName?: string
}

const current = 'entitlementstoreData'
/** The list as the sign-in gave it, without what single widgets have added since. */
const base = 'anotherentitlementstoreData'
/** The list of an application that the user has left for another one. */
const left = 'leftEntitlements'

/** Some services write true as 1 or "1". */
export const isOn = ({ enabled }: EntitlementEntry): boolean => enabled === true || String(enabled) === '1'

/** What the signed-in user may use of this application. */
export const EntitlementsUtil = {
  /** Nothing when the session holds no list. */
  get list(): EntitlementEntry[] | undefined {
    const own = kept.getRecord(left)
    // The browser's way back has led to this application again.
    if (own?.application === currentApp.name) EntitlementsUtil.store(own.list ?? [])
    const list = kept.getRecord(current)
    return Array.isArray(list) ? list.filter(Boolean) : undefined
  },

  /** Takes the list that came with a sign-in or with a change of application. */
  store(list: EntitlementEntry[]): void {
    kept.remove(left)
    kept.setAll(EntitlementsUtil.records(list))
  },

  /** The same list for a session that is about to begin. */
  records: (list: EntitlementEntry[]) => ({ [current]: list, [base]: list }),

  /** Takes the list of another application, to which the user goes now. */
  leaveFor(list: EntitlementEntry[]): void {
    const own = EntitlementsUtil.list
    EntitlementsUtil.store(list)
    kept.setRecord(left, { application: currentApp.name, list: own })
  },

  /** Whether a widget may be shown: everyone sees those that name no feature. */
  isEnabled: (featureId?: string): boolean =>
    !featureId || !!EntitlementsUtil.list?.some(entry => entry.featuredId === featureId && isOn(entry)),
}
