import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { type Result, resultOf } from '#core/services/results'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import type { Asker } from '#framework/asker'
import { alert } from '#framework/MessageBox'

const text = locale.getConfigs({
  IN_En: { UNABLE: 'Unable to connect the service' },
  IN_Hi: { UNABLE: 'सेवा से संपर्क नहीं हो सका' },
})

interface Refusal {
  status: string
  resultInfoList: Result[]
}

/** Has signed-in agents type their password again before something that needs it. Answers whether it is theirs. */
export async function onSubmitAccess(screen: Asker, password: string): Promise<boolean> {
  const hidden = await Qevsecureutil.hideSecret(screen, password)
  if (!hidden) {
    // An empty password would count as a failed attempt.
    alert(words.ALERT, text.UNABLE)
    return false
  }
  const reply = await request<Refusal>(screen, configUrl.common.SECUREACCESS, {
    headers: jsonHeader,
    signedIn: true,
    mask: true,
    body: { password: hidden, userRole: 'Agent' },
  })
  const { ok, body, text: sent } = reply
  // Some refusals come with an HTTP status that says that all is well.
  const isTheirs = ok && !(Number(body.status) >= 400)
  // Only this one of the refusals with a code is about the service. The others are about what was typed.
  const isRefused = body.status === '500' && resultOf(body)?.resultCode !== '1005'
  if (!isTheirs && sent && !isRefused) alert(words.ALERT, text.UNABLE)
  return isTheirs
}
