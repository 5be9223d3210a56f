import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { rowsOf } from '#core/services/rowsOf'
import { currentApp } from '#core/session/currentApp'
import { type EntitlementEntry, isOn, EntitlementsUtil as own } from '#core/session/EntitlementsUtil'
import { session } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { askForEntitlements, refusals } from '#core/session/switchApplication'
import { locale } from '#core/texts/locale'
import type { Component } from '#framework/Component'
import { findType } from '#framework/find'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import type { Sheet } from '#framework/Sheet'
import { ostrelLocale } from './texts/tables'

const text = locale.getConfigs(ostrelLocale)
/** The title of what is said about features. */
export const info: string = locale.getConfigs({ IN_En: 'Info', IN_Hi: 'जानकारी' })

/** An entry of a left menu, as far as it decides where the menu leads. */
export interface MenuNode {
  featureId?: string
  routeId?: string
  viewType?: string
  forceRoute?: boolean
}

/** Which routes belong to which feature of an application. Its page loads this table before its own script. */
export const routesOf = (application: string): Record<string, string> | undefined =>
  (globalThis as { entitlement?: Record<string, Record<string, string>> }).entitlement?.[application]

/** The portal's own, and what menus and pages of other roles do with the features that the services grant. */
export const EntitlementsUtil = Object.assign(own, {
  /** The first feature whose routes, joined by commas, hold this one. */
  getKeyByValue: (features: Record<string, string> | undefined, route: string): string | null =>
    Object.entries(features ?? {}).find(([, list]) => route && list.split(',').includes(route))?.[0] ?? null,

  /** Goes on once the session holds the features of a role, or of the user. Where they can't be had, it stays as it is. */
  async loadEntitlement<Value>(
    userRole?: string,
    callback?: (value: Value) => void,
    value?: Value,
  ): Promise<void> {
    if (!own.list) {
      const { ok, body } = await request<{ resourceList: EntitlementEntry[] }>(
        session(),
        configUrl.common.QEV_ENTITLEMENT_GET_URL,
        { signedIn: true, headers: jsonHeader, body: userRole && { userRole } },
      )
      if (!ok || !body.resourceList) return
      kept.setRecord('entitlementstoreData', rowsOf(body.resourceList))
    }
    callback?.(value as Value)
  },

  /** Goes to a page that belongs to another role of the user, with what that role may use. */
  async setEntitlementsOnWidgetClick(userRole: string, route: string): Promise<void> {
    const list = await askForEntitlements(
      router.way,
      configUrl.common.QEV_GET_ROLE_ENTITLEMENTS,
      { app: currentApp.name, userRole },
      refusals.NO_SERVICE,
    )
    if (!list) return
    // They take the place of those of the role before, not of the user's own.
    const base = kept.getRecord('anotherentitlementstoreData') ?? own.list ?? []
    kept.setRecord('anotherentitlementstoreData', base)
    kept.setRecord('entitlementstoreData', [...base, ...list])
    router.redirectTo(route)
  },

  /**
   * What is left of a menu. A feature that the list doesn't name stays, unlike a widget's, and an entry judges only
   * the first item of its feature.
   */
  intialLeftMenuEntitlements<Node extends MenuNode>(nodes: readonly Node[]): Node[] {
    const left = [...nodes]
    for (const entry of own.list ?? []) {
      const at = left.findIndex(({ featureId }) => featureId && featureId === entry.featuredId)
      if (at >= 0 && !isOn(entry)) left.splice(at, 1)
    }
    return left
  },

  /**
   * What is left of the administration's menu: of the items that belong to a feature, those that are granted. Entries name
   * their feature in one of two members.
   */
  enableEntitlements<Node extends MenuNode & { children?: readonly Node[] }>(
    nodes: readonly Node[],
    member: 'featuredId' | 'resourceName' = 'featuredId',
  ): Node[] {
    if (currentApp.name !== 'Admin') return [...nodes]
    const entries = rowsOf(kept.getRecord('entitlementsData'))
    const isGranted = ({ routeId = '' }: Node) => {
      const feature = EntitlementsUtil.getKeyByValue(routesOf('Admin'), routeId)?.toLowerCase()
      const entry = entries.find(each => each[member]?.toLowerCase().startsWith(feature ?? ''))
      return !feature || entry?.enabled === 'Y'
    }
    return nodes.flatMap(node => {
      if (!node.children?.length) return isGranted(node) ? [node] : []
      const children = EntitlementsUtil.enableEntitlements(node.children, member)
      return children.length ? [{ ...node, children }] : []
    })
  },

  /** Shows a component just when its feature is granted. Without a list, or without a feature, it stays as it is. */
  componentEntitlements(component: Component & { featureId?: string }): void {
    const entries = rowsOf(kept.getRecord('entitlementKeys')?.data)
    const { featureId } = component
    if (entries.length && featureId)
      component.hidden = !entries.some(each => each.featureId === featureId && each.enabled === 'Y')
  },

  /** Whether the sales application may go to a route. What is switched off there is told, and else the menu closes. */
  handleEntitlements(application: string, route: string): boolean {
    if (application !== 'Morrant' || !route || !own.list) return true
    const feature = EntitlementsUtil.getKeyByValue(routesOf(application), route)
    const entry = own.list.find(({ resourceName }) => feature && resourceName === feature)
    if (entry?.enabled === 'N') {
      alert(info, text.ID_ONLINE_SERVICES_FEATURE_UNAVILABLE_LABEL)
      return false
    }
    findType<Sheet>('leftmenutreelist')?.close()
    return true
  },

  /** Goes where a menu's item leads, and closes the menu. Items that lead nowhere only hold others. */
  onNavigationTreeSelectionChange({ routeId, viewType, forceRoute }: MenuNode): void {
    const target = routeId || viewType
    if (!target) return
    router.redirectTo(target, forceRoute)
    findType<Sheet>('leftmenutreelist')?.close()
  },
})
