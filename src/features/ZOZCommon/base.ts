import { withScreen } from '#core/pages/pages'
import { view } from '#core/pages/view'
import type { Component } from '#framework/Component'
import { find } from '#framework/find'
import type { Route } from '#framework/router'
import { widget } from '#framework/widget'
import { Container } from '#widgets/layout/containers'
import type { BasicDetails, FamilyMember } from './services'

/**
 * The container that all quote screens stand in. A visitor who hasn't signed in has no quote at the services: the
 * container keeps what they would keep, for as long as it is there.
 */
export class ZozBase extends Container {
  override itemId = 'zozBase'
  basicDetails?: BasicDetails
  familyDetails: FamilyMember[] = []
}

const zozBase = widget('zozBase', ZozBase)

/** The container on the page, made by the first quote screen that needs it. */
export function createBaseView(): ZozBase {
  const present = find<ZozBase>('zozBase')
  if (present) return present
  const base = zozBase()
  view.add(base)
  return base
}

/** The action of a route: puts a screen into the place of the one before, once the screen's module is there. */
export const quoteScreen =
  <Module>(
    load: () => Promise<Module>,
    make: (module: Module, ...parts: string[]) => Component,
  ): Route['action'] =>
  (...parts) => {
    withScreen(load, module => {
      createBaseView()
      view.baseAdd(make(module, ...parts), 'zoz')
    })
  }
