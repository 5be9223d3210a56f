import { findType } from '#framework/find'
import { router } from '#framework/router'
import type { Sheet } from '#framework/Sheet'
import { currentApp } from './currentApp'
import { kept } from './kept'

/** What the services say about one feature of an application. */
export interface EntitlementEntry {
  featuredId: string
  enabled: unknown
  status?: string
  resourceName?: string
}

/** An entry of a left menu, as far as it decides where the menu leads. */
export interface MenuNode {
  featureId?: string
  routeId?: string
  viewType?: string
  forceRoute?: boolean
}

const current = 'entitlementstoreData'
/** The list as the sign-in gave it, without what single widgets have added since. */
const base = 'anotherentitlementstoreData'
/** The list of an application that the user has left for another one. */
const left = 'leftEntitlements'

/** Some services write true as 1 or "1". */
const isOn = ({ enabled }: EntitlementEntry) => enabled === true || String(enabled) === '1'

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
    kept.setRecord(current, list)
    kept.setRecord(base, list)
  },

  /** Takes the list of another application, to which the user goes now. */
  leaveFor(list: EntitlementEntry[]): void {
    const own = EntitlementsUtil.list
    EntitlementsUtil.store(list)
    kept.setRecord(left, { application: currentApp.name, list: own })
  },

  /** Adds the list of another role for as long as no further role is asked for. */
  addRole(list: EntitlementEntry[]): void {
    if (!kept.getRecord(base)) kept.setRecord(base, EntitlementsUtil.list ?? [])
    kept.setRecord(current, [...(kept.getRecord(base) ?? []), ...list])
  },

  /** Whether a widget may be shown: everyone sees those that name no feature. */
  isEnabled: (featureId?: string): boolean =>
    !featureId || !!EntitlementsUtil.list?.some(entry => entry.featuredId === featureId && isOn(entry)),

  /**
   * What is left of a menu. A feature that the list doesn't name stays, unlike a widget's, and an entry judges only
   * the first item of its feature.
   */
  intialLeftMenuEntitlements<Node extends MenuNode>(nodes: readonly Node[]): Node[] {
    const left = [...nodes]
    for (const entry of EntitlementsUtil.list ?? []) {
      const at = left.findIndex(({ featureId }) => featureId && featureId === entry.featuredId)
      if (at >= 0 && !isOn(entry)) left.splice(at, 1)
    }
    return left
  },

  /** The first feature whose routes, joined by commas, hold this one. */
  getKeyByValue: (routes: Record<string, string> | undefined, route: string): string | null =>
    Object.entries(routes ?? {}).find(([, list]) => route && list.split(',').includes(route))?.[0] ?? null,

  /** Goes where a menu's item leads, and closes the menu. Items that lead nowhere only hold others. */
  onNavigationTreeSelectionChange({ routeId, viewType, forceRoute }: MenuNode): void {
    const target = routeId || viewType
    if (!target) return
    router.redirectTo(target, forceRoute)
    findType<Sheet>('leftmenutreelist')?.close()
  },
}
