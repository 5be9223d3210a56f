import { constants } from '#core/QEVcommon/constants'
import { locale } from '#core/QEVcommon/locale'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'

/** Says that a service could not be reached. */
export function serverError(): void {
  const { ID_NETWORK_FAILURE_STATUS, ID_NETWORK_FAILURE_MESSAGE } = locale.getConfigs(constants).CommonForApps
  alert(ID_NETWORK_FAILURE_STATUS, ID_NETWORK_FAILURE_MESSAGE)
}

/**
 * Looks at a reply, raw or decoded, for the signs of an ended session or a lost connection, and sends the user
 * away when it finds them. Answers false then.
 */
export function isOffLineAccess(reply?: { status?: unknown; text?: string }): false | undefined {
  if (!reply) return
  // biome-ignore lint/suspicious/noDoubleEquals: the services write zero in several ways
  if (reply.status == 0) return goOffline()
  const status = Number((reply.text ? decoded(reply.text) : reply)?.status)
  if (status === 401 || status === 403) return goOffline()
  if (status === 404) serverError()
}

function goOffline(): false {
  router.redirectTo('offlineAccess')
  return false
}

function decoded(text: string): { status?: unknown } | undefined {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
