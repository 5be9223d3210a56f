import { channelHeader } from '#core/services/ChannelDescriptor'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { http } from '#framework/http'
import { session, sessionSignal } from './endSession'
import { expireSession } from './expireSession'
import { UserInfoFactory } from './UserInfoFactory'

/** How services write a no. */
const refusals = ['', '0', 'false', 'null', '401', '403']

let underWay: Promise<boolean | undefined> | undefined

/** Who asks within this time of a check that failed gets its answer: a page's calls are refused one after the other. */
const sameFailure = 10_000

/**
 * Whether the services still accept the session; nothing when they don't say. One that they refuse is left. Who asks
 * meanwhile gets the same answer.
 */
export function checkToken(): Promise<boolean | undefined> {
  if (underWay) return underWay
  const check = ask().then(stands => {
    if (stands === false) expireSession()
    return stands
  })
  underWay = check
  const forget = () => {
    if (underWay === check) underWay = undefined
  }
  check.then(answer => (answer === undefined ? setTimeout(forget, sameFailure) : forget()), forget)
  sessionSignal().addEventListener('abort', forget)
  return check
}

async function ask(): Promise<boolean | undefined> {
  const [token, asker] = [UserInfoFactory.getWebToken(), session()]
  if (!token) return false
  // A page that was loaded just now may not have the key yet that the header is encrypted with.
  await Qevsecureutil.loadKey(asker)
  const { status, text } = await http.send({
    method: 'GET',
    address: configUrl.common.QEV_RESTART_SESSION_TIME,
    signal: asker.signal,
    headers: { Authorization: token, Channel: channelHeader() },
  })
  // What has become of a session that has ended here must not end the next one.
  if (asker.signal.aborted) return undefined
  if ([401, 403].includes(status)) return false
  try {
    const reply = JSON.parse(text)
    return status === 200 && reply ? !refusals.includes(String(reply.status ?? '')) : undefined
  } catch {
    return undefined
  }
}
