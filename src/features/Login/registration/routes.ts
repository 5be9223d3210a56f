import { goToStart } from '#core/pages/goBack'
import { covered } from '#core/pages/mask'
import { changeView, stay, withScreen } from '#core/pages/pages'
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import { startPage, startPages } from '#core/session/startPages'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { anybody } from '#framework/asker'
import { alert } from '#framework/MessageBox'
import { html, markup } from '#framework/markup'
import { type Route, router } from '#framework/router'
import { showInShell } from '../LoginLandingPage'
import { messageview } from '../shared/MessageView'
import { networkError, type Result, reasonOf, resultOf, resultText } from '../shared/results'
import { withDecoded } from '../shared/withDecoded'
import { otpandpassword } from './OtpAndPassword'
import { registrationLocale } from './registrationLocale'
import { setFirstPassword, verifyEmailLink } from './ValidateOTPView'
import { verifyContactLink } from './VerifyOTPView'

const text = locale.getConfigs(registrationLocale)

/** The routes by which somebody comes to have an account, most of them opened from e-mails. */
export const routes: Route[] = [
  { path: 'OtpPassword', action: onOtpPassword },
  { path: 'OtpPassword/:idamId', parts: { idamId: '.*?' }, action: onValidOtpPassword },

  { path: 'Register', action: () => showForm() },
  { path: 'GoTOMRegister', action: () => showForm() },
  { path: 'RegisterVerification', action: onRegisterVerification },
  { path: 'Register/confirmMessage', action: showThanks },
  {
    path: 'Register/password/:accessId/:isNRI',
    parts: { accessId: '.*?' },
    action: withDecoded(setFirstPassword),
  },
  {
    path: 'Register/verfiyEmailLink/:emailOTP/:emailOTPRef/:accessId/:isNRI/:transactionContext',
    parts: { accessId: '.*?' },
    action: withDecoded(verifyEmailLink),
  },
  {
    path: 'UpdateProfile/verfiyEmailLink/:emailOTP/:emailOTPRef/:accessId/:contactId/:contactType',
    parts: { accessId: '.*?', contactId: '.*?', contactType: '.*?' },
    action: withDecoded(verifyContactLink),
  },
  // The same for those who belong to a group scheme.
  {
    path: 'ProfileUpdate/verfiyEmailLink/:emailOTP/:emailOTPRef/:accessId/:contactId/:contactType/:role',
    parts: { accessId: '.*?', contactId: '.*?', contactType: '.*?', role: '.*?' },
    action: withDecoded(verifyContactLink),
  },
]

function showForm(reverifies = false): void {
  withScreen(
    () => import('./RegistrationView'),
    ({ registrationView }) =>
      showInShell(() => registrationView({ reverifies }), text.ID_Registration_Title_Text),
  )
}

/** Whoever else is signed in has nothing to verify, and arrives at the first page. */
function onRegisterVerification(): void {
  if (!UserInfoFactory.getWebToken()) router.redirectTo('BackToMLogin')
  else if (startPage() === startPages.verification) showForm(true)
  else goToStart()
}

function showThanks(): void {
  showInShell(
    () =>
      messageview({
        heading: text.ID_Register_Label_Thanks_Message,
        text: html`${markup(text.ID_Register_Label_Otp_message)}<p>${text.ID_Register_Label_Note}</p>`,
      }),
    text.ID_Registration_Title_Text,
  )
}

/**
 * Without a good link, or once the password is set, there is nobody to set one for. Whoever has been at the sign-in
 * meanwhile, which forgets who is on the way into a session, goes on.
 */
function onOtpPassword(): void {
  const { agentOtpRef, agentIdamId } = kept.getRecord('agentLink') ?? {}
  kept.setAll({ agentOtpRef, agentIdamId })
  if (kept.get('agentIdamId')) changeView(otpandpassword())
  else router.redirectTo('Login')
}

/** Checks the link of the e-mail that invites an agent to set a first password. */
async function onValidOtpPassword(emailData: string): Promise<void> {
  // It is good only once: whoever opens it again goes on.
  const isOpened = () => kept.getRecord('agentLink')?.emailData === emailData
  if (isOpened()) return router.replace('OtpPassword')
  const check = async () => {
    const reply = await request<{ resultInfoList: Result[]; otpRefNumber: string; idamId: string }>(
      anybody(),
      configUrl.common.QEV_SIGNIN_OTP,
      { body: { emailData } },
    )
    const { otpRefNumber: agentOtpRef, idamId: agentIdamId } = reply.body
    // Without these, nothing can be done with the one-time password.
    if (reply.ok && isSent(resultOf(reply.body)) && agentOtpRef && agentIdamId)
      kept.setRecord('agentLink', { emailData, agentOtpRef, agentIdamId })
    return reply
  }
  const { ok, body } = await covered(router.way, check())
  // The link is used up: no way back may lead there.
  if (isOpened()) return router.replace('OtpPassword')
  const result = resultOf(body)
  if (!ok || !result || isSent(result)) {
    alert(words.ALERT, networkError)
    return stay()
  }
  const { resultCode: code } = result
  const isKnown = ['BM00009', 'BM00010', 'BM00027'].includes(code)
  const page = otpandpassword()
  page.showLinkResult(isKnown ? resultText(code) : reasonOf(result))
  changeView(page)
}

const isSent = (result?: Result) => result?.resultCode === 'BM00011'
