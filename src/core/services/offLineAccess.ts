import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'

/** Says that a service could not be reached: once, where several fail together. */
export function serverError(): void {
  const { ID_NETWORK_FAILURE_STATUS, ID_NETWORK_FAILURE_MESSAGE } = locale.getConfigs(constants).CommonForApps
  const boxes = [...document.querySelectorAll('dialog[open]')]
  if (!boxes.some(box => box.textContent?.includes(ID_NETWORK_FAILURE_MESSAGE)))
    alert(ID_NETWORK_FAILURE_STATUS, ID_NETWORK_FAILURE_MESSAGE)
}

/** Sends the user away when a reply tells that the session has ended or the connection is lost. Answers false then. */
export function isOffLineAccess({ status }: { status?: unknown }): false | undefined {
  // biome-ignore lint/suspicious/noDoubleEquals: the services write zero in several ways
  if (status == 0 || [401, 403].includes(Number(status))) {
    router.redirectTo('offlineAccess')
    return false
  }
  if (Number(status) === 404) serverError()
}
