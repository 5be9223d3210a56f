import { currentApp } from '#core/session/currentApp'
import { http } from '#framework/http'
import { deviceKind, osName } from '#platform/device'
import { askIpInformation } from '#platform/ipInformation'
import { jsonHeader } from './call'
import { configUrl } from './config'

/** Reports a suspected automated sign-in. Runs in the background, and nobody hears of its outcome. */
export async function logsecurityinfo(logType: string, userId: string, userRole: string): Promise<void> {
  const { logIp, clientInfo } = read(await askIpInformation())
  const body = {
    logDate: String(new Date()),
    logType,
    logIp,
    logHost: location.host,
    appName: currentApp.name,
    userId,
    userRole,
    device: deviceKind(),
    os: osName(),
    clientInfo,
    userAgent: navigator.userAgent,
  }
  http.send({
    method: 'POST',
    address: configUrl.common.QEV_PLATFORM_BASE_AJAX_CALL_APP_LOG__URL,
    headers: jsonHeader,
    body,
  })
}

/** Who reads the report tells a service that didn't answer from one whose answer was of no use. */
function read(answer: unknown): { logIp: string; clientInfo: string } {
  if (answer === undefined) return { logIp: 'NULL', clientInfo: 'NULL' }
  if (!answer || typeof answer !== 'object') return { logIp: '', clientInfo: '' }
  const { ip = '' } = answer as { ip?: string }
  return { logIp: ip, clientInfo: JSON.stringify(answer).replace(/["']/g, '') }
}
