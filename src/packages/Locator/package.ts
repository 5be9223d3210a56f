import type { Package } from '#framework/packages'
import type { Route } from '#framework/router'
import { doctorlocatorlandingpage } from './DoctorLocator'
import { openAgents, openDoctors, openOffices } from './routes'

/** The locators as a package: the doctors first, and from there on a route for each. */
export const views: Package['views'] = {
  'Locator.view.doctorlocator.DoctorLocatorLandingPage': () => doctorlocatorlandingpage(),
}

export const routes: Route[] = [
  { path: 'DoctorLocator', action: openDoctors },
  { path: 'OfficeLocator', action: openOffices },
  { path: 'AgentLocator', action: openAgents },
]
