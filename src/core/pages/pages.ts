import { loadReferenceTables } from '#core/reference/referenceTables'
import { logger } from '#core/services/logger'
import { serverError } from '#core/services/offLineAccess'
import { currentApp, neighbour } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { type Asker, answerFor } from '#framework/asker'
import type { Component } from '#framework/Component'
import type { Container } from '#framework/Container'
import { find, findAll } from '#framework/find'
import { type Package, packages } from '#framework/packages'
import { router } from '#framework/router'
import { isPhoneApp } from '#platform/phone'
import { fetchCode } from './fetchCode'
import { goToStart } from './goBack'
import { covered } from './mask'
import { remain } from './place'
import { hasPage, putIn, view } from './view'

/** Shows a page in the main container, in place of the one before. */
export const changeView = view.add

/** Goes to the first page of what comes next. In a browser its address drops all that the last one held besides. */
export function startAt(route: string, application = currentApp.name): void {
  if (isPhoneApp()) router.redirectTo(route)
  else location.href = neighbour(application, route)
}

interface PackagePage {
  packageName: string
  /** The full name of the view to show, such as "Products.view.main.ProductsLandingPage". */
  mainViewClass: string
  /** Goes on with the route that waited for the package. */
  resume?: () => void
}

/** Shows the main view of a package that is loaded on demand. */
export function loadPackage({ packageName, mainViewClass, resume }: PackagePage) {
  kept.set('activeView', mainViewClass.split('.')[packageName === 'PortalFeedback' ? 3 : 2])
  return open(packageName, mainViewClass, makeView => {
    const main = find<Container>('main')
    if (main) putIn(main, makeView())
    resume?.()
  })
}

/** The same for packages whose main view is a carousel: it may start at an item, and the page is covered meanwhile. */
export function loadVarnelPackage({
  packageName,
  mainViewClass,
  resume,
  firstItemIndex,
}: PackagePage & { firstItemIndex?: number | string }) {
  const place = (makeView: () => Component) => {
    for (const button of findAll('leftmenu_signout')) button.hidden = true
    const view = makeView()
    if (firstItemIndex !== undefined) Object.assign(view, { activeItemObject: Number(firstItemIndex) })
    changeView(view)
    resume?.()
  }
  return open(packageName, mainViewClass, place, (way, loaded) => covered(way, loaded, { reads: true }))
}

function open(
  packageName: string,
  mainViewClass: string,
  place: (makeView: () => Component) => void,
  waiting: (asker: Asker, loaded: Promise<Package>) => Promise<Package> = answerFor,
) {
  const before = kept.get('activePkg')
  return withScreen(
    async () => {
      kept.set('activePkg', packageName)
      const loaded = await waiting(router.way, packages.load(packageName)).catch(error => {
        kept.set('activePkg', before)
        throw error
      })
      packages.addRoutes(packageName, loaded)
      return loaded
    },
    ({ views }) => place(views[mainViewClass]),
    !withoutTables.includes(packageName),
  )
}

/** An agent who opens these at once needn't wait for the reference tables: nothing in them reads one. */
const withoutTables = ['AgentLanding', 'AgentDashboard', 'Products']

/**
 * Loads the module of a screen that does not come with the page, and goes on with it, unless the user has turned elsewhere
 * or signed out. By then the reference tables are there too.
 */
export async function withScreen<Module>(
  load: () => Promise<Module>,
  show: (module: Module) => void,
  needsTables = true,
): Promise<void> {
  const code = await fetchCode(router.way, () => Promise.all([load(), needsTables && loadReferenceTables()]))
  if (!code) return stay(true)
  try {
    show(code[0])
  } catch (error) {
    logger.error(error)
    serverError()
    stay()
  }
}

/** What a route does whose page does not come with the application: `action: opens(load, module => module.page())`. */
export const opens =
  <Module>(load: () => Promise<Module>, make: (module: Module) => Component, needsTables = true) =>
  (): void =>
    void withScreen(load, module => changeView(make(module)), needsTables)

/**
 * Ends a route that has no page to show. The one before stays, under its own address, so that the same link can be
 * tried again. Where there is none, in a tab that was opened just now, the agent starts at the beginning.
 */
export function stay(isMissed = false): void {
  if (!hasPage()) return goToStart()
  router.stay(isMissed)
  remain()
}
