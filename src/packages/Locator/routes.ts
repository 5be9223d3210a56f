import { changeView, opens, withScreen } from '#core/pages/pages'
import { findType } from '#framework/find'
import type { Route } from '#framework/router'

// Nothing in the locators reads a reference table.

export const openDoctors = opens(
  () => import('./DoctorLocator'),
  each => each.doctorlocatorlandingpage(),
  false,
)

export const openAgents = opens(
  () => import('./AgentLocator'),
  each => each.agentlocatorlandingpage(),
  false,
)

/** Offices that someone has found stay, whichever of its routes leads to the screen. */
export const openOffices = () =>
  void withScreen(
    () => import('./OfficeLocator'),
    ({ officelocatorlandingpage }) => {
      if (!findType('officelocatorlandingpage')) changeView(officelocatorlandingpage())
    },
    false,
  )

/** These lead to the locators before the sign-in too. The last part names the page that they are opened from. */
export const routes: Route[] = [
  { path: 'LoginDoctorLocator/:fromApp', action: openDoctors },
  { path: 'LoginAgentLocator/:fromApp', action: openAgents },
  { path: 'LoginOfficeLocator/:fromApp', action: openOffices },
]
