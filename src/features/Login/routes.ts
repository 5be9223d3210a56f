import { configUrl } from '#core/QEVcommon/config'
import { locale } from '#core/QEVcommon/locale'
import { request } from '#core/Velcora/call'
import { changeView, withScreen } from '#core/Velcora/pages'
import { find } from '#framework/find'
import { alert } from '#framework/MessageBox'
import { type Route, router } from '#framework/router'
import { session } from '#platform/session'
import { zv_label } from '#widgets/Ostrel/basics'
import { agentSupport } from './Login'
import { changePackageView, showNewShell } from './LoginLandingPage'
import { LoginLocale } from './LoginLocale'
import { type Result, resultOf, resultText } from './signIn'

const text = locale.getConfigs(LoginLocale)

/** The routes of signing in, once the sign-in shell is on the page. */
export const routes: Route[] = [
  { path: 'BackToMLogin', action: showNewShell },
  // The portal can't set a new password yet: the support does.
  {
    path: 'ForgotPwdOrUserId',
    action: () =>
      changePackageView(zv_label({ text: agentSupport() }), true, text.ID_ResetPWD_Label_ForgotPWD),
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

function onOtp(): void {
  const mayEnterOtp = session.get('agentIdamId') && ['Agent', 'Agent1'].includes(session.get('userRole'))
  if (!mayEnterOtp) return router.redirectTo('Login')
  withScreen(
    () => import('./Otp'),
    ({ otp }) => {
      // A phone may drop the page while the agent reads the e-mail.
      if (!find('loginlandingpage')) showNewShell()
      changePackageView(otp(), true, text.ID_Register_classic_Header_Otp)
    },
  )
}

function onMPINLogin(): void {
  session.set('ForgotMPIN', false)
  withScreen(
    () => import('./MpinLogin'),
    ({ mpinlogin }) => changePackageView(mpinlogin(), true, 'MPIN Login'),
  )
}

function returnFromMpin(forgotten: boolean): void {
  session.set('ForgotMPIN', forgotten)
  showNewShell()
}

/** Checks the link of the e-mail that invites an agent to set a first password. */
async function onValidOtpPassword(emailData: string): Promise<void> {
  const { ok, body } = await request<{ resultInfoList: Result[]; otpRefNumber: string; idamId: string }>(
    undefined,
    configUrl.common.QEV_SIGNIN_OTP,
    { mask: true, body: { emailData } },
  )
  const result = resultOf(body)
  if (!ok || !result) {
    alert('Alert', 'Sorry,Network error')
    return
  }
  const { resultCode: code, resultDesc = '' } = result
  if (code === 'BM00011' && body.otpRefNumber && body.idamId) {
    session.set('agentOtpRef', body.otpRefNumber)
    session.set('agentIdamId', body.idamId)
    return router.redirectTo('OtpPassword')
  }
  const known = ['BM00009', 'BM00010', 'BM00011', 'BM00027'].includes(String(code))
  withScreen(firstPassword, ({ otpandpassword }) => {
    const page = otpandpassword()
    page.showLinkResult(known ? resultText(code) : resultDesc)
    changeView(page)
  })
}
