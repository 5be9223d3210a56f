import { view } from '#core/Util/view'
import type { Component } from '#framework/Component'
import type { Container } from '#framework/Container'
import { currentApp } from '#framework/currentApp'
import { find, findAll } from '#framework/find'
import { packages } from '#framework/packages'
import { router } from '#framework/router'
import { isPhoneApp } from '#platform/phone'
import { session } from '#platform/session'
import { mask, unmask } from './mask'
import { serverError } from './offLineAccess'

/** Shows a page in the main container, in place of the one before. */
export const changeView = view.add

/** Goes to the first page of what comes next. In a browser its address drops all that the last one held besides. */
export function startAt(route: string): void {
  if (isPhoneApp()) router.redirectTo(route)
  else location.href = `${location.origin}/${currentApp.name}/#${route}`
}

interface PackagePage {
  packageName: string
  /** The full name of the view to show, such as "Products.view.main.ProductsLandingPage". */
  mainViewClass: string
  /** Goes on with the route that waited for the package. */
  resume?: () => void
}

/**
 * Shows the main view of a package that is loaded on demand. A `hidden` one only stands ready: the route that
 * waits for it shows its own page, and the mask stays until then.
 */
export function loadPackage({
  packageName,
  mainViewClass,
  resume,
  hidden = false,
}: PackagePage & { hidden?: boolean }) {
  session.set('activePkg', packageName)
  session.set('activeView', mainViewClass.split('.')[packageName === 'PortalFeedback' ? 3 : 2])
  if (hidden) mask()
  return open(packageName, mainViewClass, View => {
    const main = find<Container>('main')
    main?.removeAll()
    main?.add(new View().set({ hidden }))
    resume?.()
  })
}

/** The same for packages whose main view is a carousel: it may start at an item, and covers the page meanwhile. */
export function loadVarnelPackage({
  packageName,
  mainViewClass,
  resume,
  firstItemIndex,
}: PackagePage & { firstItemIndex?: number | string }) {
  session.set('activePkg', packageName)
  mask()
  return open(packageName, mainViewClass, View => {
    for (const button of findAll('leftmenu_signout')) button.hidden = true
    const view = new View()
    if (firstItemIndex !== undefined) Object.assign(view, { activeItemObject: Number(firstItemIndex) })
    changeView(view)
    resume?.()
    unmask()
  })
}

async function open(packageName: string, mainViewClass: string, place: (View: new () => Component) => void) {
  const route = router.current
  try {
    const loaded = await packages.load(packageName)
    packages.addRoutes(packageName, loaded)
    // Whoever has gone elsewhere meanwhile stays there.
    if (router.current === route) place(loaded.views[mainViewClass])
    else unmask()
  } catch {
    unmask()
    serverError()
  }
}

/** Loads the module of a screen that does not come with the page, and goes on with it. */
export async function withScreen<Module>(
  load: () => Promise<Module>,
  show: (module: Module) => void,
): Promise<void> {
  const route = router.current
  try {
    const module = await load()
    if (router.current === route) show(module)
  } catch {
    unmask()
    serverError()
  }
}
