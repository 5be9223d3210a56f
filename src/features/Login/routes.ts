import { changeView, stay, withScreen } from '#core/pages/pages'
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import type { Component } from '#framework/Component'
import { find } from '#framework/find'
import { alert } from '#framework/MessageBox'
import { type Route, router } from '#framework/router'
import { session } from '#platform/session'
import { zv_label } from '#widgets/content/label'
import { agentSupport } from './Login'
import { changePackageView, showNewShell } from './LoginLandingPage'
import { LoginLocale } from './LoginLocale'
import { networkError, type Result, reasonOf, resultOf, resultText } from './signIn'

const text = locale.getConfigs(LoginLocale)

/** The routes of signing in, once the sign-in shell is on the page. */
export const routes: Route[] = [
  { path: 'BackToMLogin', action: showNewShell },
  // The portal can't set a new password yet: the support does.
  {
    path: 'ForgotPwdOrUserId',
    action: () => showInShell(zv_label({ text: agentSupport() }), text.ID_ResetPWD_Label_ForgotPWD),
  },
  { path: 'Otp', action: onOtp },
  { path: 'OtpPassword', action: () => withScreen(firstPassword, page => changeView(page.otpandpassword())) },
  { path: 'OtpPassword/:idamId', parts: { idamId: '.*?' }, action: onValidOtpPassword },
  { path: 'MPINLogin', action: onMPINLogin },
  { path: 'MPINToLogin', action: () => returnFromMpin(false) },
  // The next successful sign-in then asks for a new MPIN.
  { path: 'ForgotMPINT', action: () => returnFromMpin(true) },
  {
    path: 'DisableMPIN',
    action: () =>
      void withScreen(
        () => import('./disableMPIN'),
        ({ disableMPIN }) => disableMPIN(),
      ),
  },
]

const firstPassword = () => import('./OtpAndPassword')

/** A page that was loaded anew has no shell yet: a phone may drop it while the agent reads the e-mail. */
function showInShell(view: Component, title: string): void {
  if (!find('loginlandingpage')) showNewShell()
  changePackageView(view, true, title)
}

function onOtp(): void {
  // The way back from home leads here.
  if (UserInfoFactory.getWebToken()) return router.redirectTo('AgentWidgets')
  const mayEnterOtp = session.get('agentIdamId') && ['Agent', 'Agent1'].includes(session.get('userRole'))
  if (!mayEnterOtp) return router.redirectTo('Login')
  withScreen(
    () => import('./Otp'),
    ({ otp }) => {
      const screen = otp()
      showInShell(screen, text.ID_Register_classic_Header_Otp)
      screen.otp.focus()
    },
  )
}

function onMPINLogin(): void {
  session.set('ForgotMPIN', false)
  withScreen(
    () => import('./MpinLogin'),
    ({ mpinlogin }) => showInShell(mpinlogin(), 'MPIN Login'),
  )
}

function returnFromMpin(forgotten: boolean): void {
  session.set('ForgotMPIN', forgotten)
  showNewShell()
}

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
  withScreen(firstPassword, ({ otpandpassword }) => {
    const page = otpandpassword()
    page.showLinkResult(isKnown ? resultText(code) : reasonOf(result))
    changeView(page)
  })
}
