import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'

/** Says that a service could not be reached: once, where several fail together. */
export function serverError(): void {
  const { ID_NETWORK_FAILURE_STATUS, ID_NETWORK_FAILURE_MESSAGE } = locale.getConfigs(constants).CommonForApps
  const boxes = [...document.querySelectorAll('dialog:is([open], .waiting)')]
  if (!boxes.some(box => box.textContent?.includes(ID_NETWORK_FAILURE_MESSAGE)))
    alert(ID_NETWORK_FAILURE_STATUS, ID_NETWORK_FAILURE_MESSAGE)
}

/**
 * Leaves for the sign-in when the status in a reply says that the session has ended or the connection is lost. False
 * then, and only then: the screen must not go on.
 */
export function isOffLineAccess({ status }: { status?: unknown }): false | undefined {
  // biome-ignore lint/suspicious/noDoubleEquals: the services write zero in several ways
  if (status == 0 || [401, 403].includes(Number(status))) {
    router.redirectTo('offlineAccess')
    return false
  }
  if (Number(status) === 404) serverError()
}
