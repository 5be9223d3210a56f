import { neighbour } from '#core/session/currentApp'

/** The administration is an application of its own. */
export const openAdministration = (): void => {
  location.href = neighbour('Admin', 'Landing')
}
