import { currentApp } from '#core/session/currentApp'
import { http } from '#framework/http'
import { deviceKind, osName } from '#platform/device'
import { askIpInformation } from '#platform/ipInformation'
import { jsonHeader } from './call'
import { configUrl } from './config'

/** Reports a suspected automated sign-in. Runs in the background, and nobody hears of its outcome. */
export async function logsecurityinfo(logType: string, userId: string, userRole: string): Promise<void> {
  const answer = await askIpInformation()
  const body = {
    logDate: String(new Date()),
    logType,
    logIp: answer ? (answer.ip ?? '') : 'NULL',
    logHost: location.host,
    appName: currentApp.name,
    userId,
    userRole,
    device: deviceKind(),
    os: osName(),
    clientInfo: answer ? JSON.stringify(answer).replace(/["']/g, '') : 'NULL',
    userAgent: navigator.userAgent,
  }
  http.send({
    method: 'POST',
    address: configUrl.common.QEV_PLATFORM_BASE_AJAX_CALL_APP_LOG__URL,
    headers: jsonHeader,
    body,
  })
}
