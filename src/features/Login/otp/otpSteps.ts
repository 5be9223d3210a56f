import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import type { Asker } from '#framework/asker'
import type { Form } from '#framework/Form'
import type { Label } from '#framework/Label'
import { router } from '#framework/router'
import { networkError, type Result, reasonOf, resultOf, resultText } from '../shared/results'

/** A screen that takes a one-time password. */
export interface OtpScreen extends Asker {
  otpForm: Form
  lblOTPMesg: Label
}

/** Shows a result on the screen, as a success or as an error; the empty text takes it away. */
export function tell(
  { lblOTPMesg }: OtpScreen,
  text: string | undefined,
  style: 'C_success' | 'C_error' = 'C_error',
) {
  lblOTPMesg.classList.remove('C_success', 'C_error')
  lblOTPMesg.classList.add(style)
  lblOTPMesg.set({ text, hidden: !text })
}

/** Sends a new one-time password by e-mail. The password itself is never shown. */
export async function onResendOTP(screen: OtpScreen): Promise<void> {
  const idamId = kept.get('agentIdamId')
  if (!idamId) return router.redirectTo('Login')
  screen.otpForm.reset()
  tell(screen, '')
  const { ok, status, body } = await request<{
    resultInfoList: Result[]
    otpReference: string
    idamId: string
    accessToken: string
  }>(screen, configUrl.agent.AGENT_SIGN_IN_RESEND_OTP, {
    mask: true,
    headers: jsonHeader,
    body: { idamId, context: 'signin' },
  })
  const result = resultOf(body)
  const code = result?.resultCode
  if (!ok || !result) return tell(screen, status === 200 ? reasonOf() : networkError)
  if (code === 'BM00016' || code === 'BM00026') {
    if (!body.otpReference) return tell(screen, networkError)
    kept.set('agentOtpRef', body.otpReference)
    kept.set('agentIdamId', body.idamId || idamId)
    tell(screen, resultText('BM00022'), 'C_success')
  } else if (code === 'BM00019' && body.accessToken) router.redirectTo('Login')
  else tell(screen, reasonOf(result))
}
