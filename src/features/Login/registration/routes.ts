import { changeView, stay } from '#core/pages/pages'
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { words } from '#core/texts/words'
import { alert } from '#framework/MessageBox'
import { type Route, router } from '#framework/router'
import { session } from '#platform/session'
import { networkError, type Result, reasonOf, resultOf, resultText } from '../signIn'
import { otpandpassword } from './OtpAndPassword'

/** The routes by which somebody comes to have an account, most of them opened from e-mails. */
export const routes: Route[] = [
  { path: 'OtpPassword', action: () => changeView(otpandpassword()) },
  { path: 'OtpPassword/:idamId', parts: { idamId: '.*?' }, action: onValidOtpPassword },
]

/** Checks the link of the e-mail that invites an agent to set a first password. */
async function onValidOtpPassword(emailData: string): Promise<void> {
  const route = router.current
  const { ok, body } = await request<{ resultInfoList: Result[]; otpRefNumber: string; idamId: string }>(
    undefined,
    configUrl.common.QEV_SIGNIN_OTP,
    { mask: true, body: { emailData } },
  )
  // Whoever has gone elsewhere meanwhile stays there.
  if (router.current !== route) return
  const result = resultOf(body)
  if (!ok || !result) {
    alert(words.ALERT, networkError)
    return stay()
  }
  const code = String(result.resultCode)
  if (code === 'BM00011' && body.otpRefNumber && body.idamId) {
    session.set('agentOtpRef', body.otpRefNumber)
    session.set('agentIdamId', body.idamId)
    return router.redirectTo('OtpPassword')
  }
  const isKnown = ['BM00009', 'BM00010', 'BM00011', 'BM00027'].includes(code)
  const page = otpandpassword()
  page.showLinkResult(isKnown ? resultText(code) : reasonOf(result))
  changeView(page)
}
