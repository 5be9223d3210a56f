import { channelHeader } from '#core/services/ChannelDescriptor'
import { isSuccess, jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { endSession } from './endSession'
import { UserInfoFactory } from './UserInfoFactory'

/** Ends the session here, then on the server. Nobody stays signed in for the answer: it says if the server agrees. */
export async function signOut(device = {}): Promise<boolean> {
  const headers = {
    ...jsonHeader,
    Channel: channelHeader(),
    Authorization: UserInfoFactory.getWebToken() ?? '',
  }
  endSession({ signedOut: true })
  const { status } = await request(undefined, configUrl.common.LOGOUT_URL, { headers, body: device })
  return isSuccess(status)
}
