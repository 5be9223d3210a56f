import type { Component } from './Component'
import { type Route, router } from './router'

/** What a package gives when it is loaded: what makes its main views, by their full names, and its routes. */
export interface Package {
  views: Record<string, () => Component>
  routes?: readonly Route[]
}

/** The packages that are loaded on demand, by name. */
export const packages = {
  list: {} as Record<string, () => Promise<Package>>,
  loaded: new Map<string, Package>(),

  /** Loads a package once in the life of the page. Fails for a name that is not listed. */
  async load(name: string): Promise<Package> {
    const load = packages.list[name]
    if (!load) throw new Error(`There is no package ${name}`)
    const loaded = packages.loaded.get(name) ?? (await load())
    packages.loaded.set(name, loaded)
    return loaded
  },

  addRoutes: (name: string, { routes }: Package): void => router.add(name, routes ?? []),
}
