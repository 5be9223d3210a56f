import { covered } from '#core/pages/mask'
import { channelHeader } from '#core/services/ChannelDescriptor'
import { isSuccess, jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { currentApp } from '#core/session/currentApp'
import { session } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { mpinData } from '#core/session/mpinData'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { alert, ask } from '#framework/MessageBox'
import { router } from '#framework/router'
import { mpinLocale } from './mpinLocale'

const text = locale.getConfigs(mpinLocale)

/** Home, where a new one can be set. */
const next = currentApp.name === 'Pelvo' ? 'ProfileManagement' : 'AgentLanding'

/** Switches the sign-in with the MPIN off, if the user agrees. */
export async function disableMPIN(): Promise<void> {
  const { way } = router
  const answer = await ask({
    title: text.MSG_MPIN_DISABLE,
    text: text.MSG_MPIN_DISABLED_CONFIRMATION,
    buttons: { no: words.NO, yes: words.YES },
  })
  if (answer === 'yes') {
    // Nobody who has just disabled it is asked to set a new one at once: home has a button for that.
    kept.set('mpinSetUpLater', true)
    await alert(text.ID_SESSION_EXPIRED_MSG_Title, await covered(way, askService()))
  }
  // The way back must not ask again.
  router.replace(next)
}

/** Gives what the agent is told of the outcome. The phone follows it also for whoever has turned elsewhere meanwhile. */
async function askService(): Promise<string> {
  const networkError = locale.getConfigs(constants).CommonForApps.ID_NETWORK_FAILURE_MESSAGE
  if (!(await Qevsecureutil.loadKey(session()))) return networkError
  const { status, body } = await request<{ errorCode: unknown }>(session(), configUrl.common.DISABLE_MPIN, {
    signedIn: true,
    ownStatus: true,
    headers: { ...jsonHeader, Channel: channelHeader() },
    body: { appId: Qevsecureutil.makeDatahide(currentApp.name), userRole: kept.get('userRole') },
  })
  const done = isSuccess(status)
  const notThere = (text as Record<string, string>)[`MSG_MPIN_DISABLE_FAILURE_${body.errorCode}`]
  // The phone may remember another agent's.
  const record = await mpinData.read(session())
  if ((done || notThere) && record && mpinData.isOwn(record)) mpinData.remove()
  if (done) return text.MSG_MPIN_DISABLE_SUCCESS
  return notThere ?? networkError
}
