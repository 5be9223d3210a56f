import { channelHeader } from '#core/services/ChannelDescriptor'
import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { anybody } from '#framework/asker'
import { phone } from '#platform/phone'
import { currentApp } from './currentApp'
import { endSession } from './endSession'
import { mpinData } from './mpinData'
import { UserInfoFactory } from './UserInfoFactory'

/**
 * Ends the session here, then on the server, which is told of the phone too if wanted. Nobody stays signed in for the
 * answer.
 */
export async function signOut(withDevice = false): Promise<void> {
  const Authorization = UserInfoFactory.getWebToken() ?? ''
  endSession({ signedOut: true })
  void mpinData.forget()
  // A page that was opened just to sign out may not have the key yet.
  await Qevsecureutil.loadKey(anybody())
  const { makeDatahide } = Qevsecureutil
  const device = { appId: makeDatahide(currentApp.name), deviceId: makeDatahide(phone().device?.uuid) }
  await request(anybody(), configUrl.common.LOGOUT_URL, {
    headers: { ...jsonHeader, Channel: channelHeader(), Authorization },
    body: withDevice ? device : {},
  })
}
