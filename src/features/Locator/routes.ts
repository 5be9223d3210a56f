import { changeView, withScreen } from '#core/pages/pages'
import { findType } from '#framework/find'
import type { Route } from '#framework/router'

/** Nothing in the locators reads a reference table. */
const open = <Module>(load: () => Promise<Module>, show: (module: Module) => void) =>
  void withScreen(load, show, false)

export const openDoctors = () =>
  open(
    () => import('./DoctorLocator'),
    ({ doctorlocatorlandingpage }) => changeView(doctorlocatorlandingpage()),
  )

export const openAgents = () =>
  open(
    () => import('./AgentLocator'),
    ({ agentlocatorlandingpage }) => changeView(agentlocatorlandingpage()),
  )

/** Offices that someone has found stay, whichever of its routes leads to the screen. */
export const openOffices = () =>
  open(
    () => import('./OfficeLocator'),
    ({ officelocatorlandingpage }) => {
      if (!findType('officelocatorlandingpage')) changeView(officelocatorlandingpage())
    },
  )

/** These lead to the locators before the sign-in too. The last part names the page that they are opened from. */
export const routes: Route[] = [
  { path: 'LoginDoctorLocator/:fromApp', action: openDoctors },
  { path: 'LoginAgentLocator/:fromApp', action: openAgents },
  { path: 'LoginOfficeLocator/:fromApp', action: openOffices },
]
