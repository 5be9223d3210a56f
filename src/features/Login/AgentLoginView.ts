import { diff_in_secs } from '#core/formats/dates'
import { validateForm } from '#core/forms/validateForm'
import { loadReferenceTables } from '#core/reference/referenceTables'
import { channelHeader } from '#core/services/ChannelDescriptor'
import { jsonHeader, plainHeaders, type Reply, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { logsecurityinfo } from '#core/services/logsecurityinfo'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { currentApp } from '#core/session/currentApp'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { alert } from '#framework/MessageBox'
import type { Content } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { isPhoneApp } from '#platform/phone'
import { session } from '#platform/session'
import { zv_button } from '#widgets/content/button'
import { zv_checkbox } from '#widgets/fields/choice'
import { zv_password } from '#widgets/fields/password'
import { zv_text } from '#widgets/fields/text'
import { Container } from '#widgets/layout/containers'
import type { Login } from './Login'
import { LoginLocale } from './LoginLocale'
import * as model from './models'
import { AuthorizationKey } from './signature'
import * as signIn from './signIn'

interface LoginReply extends signIn.UserReply {
  status: number
  otpReference: string
  errorCode: string
  message: string
}

interface Refusal {
  /** Shown above the form. */
  say?: Content
  /** Shown in a box. */
  alert?: string
  focus?: 'userId' | 'password'
}

const text = locale.getConfigs(LoginLocale)
/** Nobody types a user code and a password within a few seconds of this: the form stands in the page itself. */
const startLoginDate = performance.timeOrigin

const refusals: Record<string, Refusal> = {
  4272: { say: text.ID_ROLEDISABLED_LOGIN },
  30505: { say: 'Invalid UserId/Password' },
  30501: { alert: text.ID_AGENT_LOCKED_MSG },
  30562: { alert: text.ID_AGENT_THREE_TIMES_MSG, say: signIn.invalidPassword },
  30507: { say: signIn.invalidPassword, focus: 'password' },
}

/** The first step of an agent's sign-in: user code and password. The second is the one-time password. */
export class AgentLoginView extends Container {
  userId = zv_text({
    name: 'userId',
    label: text.ID_Login_Label_Agent_UserID,
    required: true,
    maxLength: 50,
    autocomplete: 'username',
  })
  password = zv_password({ name: 'password', label: text.ID_Login_Label_PWD, required: true, maxLength: 16 })
  // Two decoys: a person sees neither and leaves them as they are.
  appName = zv_text({ name: 'appName', label: 'AppName', cls: 'hideInputField' })
  validFlag = zv_checkbox({ name: 'validFlag', label: 'AppCheck', hidden: true })
  signin = zv_button({
    text: text.ID_Login_Button_Signin,
    submit: true,
    handler: () => void this.agentLogin(),
    cls: 'main',
  })

  override items = [this.userId, this.password, this.appName, this.validFlag, this.signin]

  get login(): Login {
    return this.closest('.login') as Login
  }

  async agentLogin(): Promise<void> {
    const userId = this.userId.value
    this.login.showError('')
    session.set('selectedDisplayValue', 'Agent')
    if (!validateForm(this.login, model.AgentLogin())) return
    this.reportBots(userId)

    const password = await Qevsecureutil.hideSecret(this.password.value)
    // An empty password would count as a failed attempt and lock the account in the end.
    if (!password) return this.refuse({ say: text.ID_LOGIN_GENERIC_TEXT })

    // The next screen travels while the service looks at the password.
    Promise.all([import('./Otp'), loadReferenceTables()]).catch(() => {})
    const reply = await request<LoginReply>(this, configUrl.common.CUST_LOGIN, {
      mask: true,
      headers: {
        ...jsonHeader,
        Channel: channelHeader(),
        LOCALE: UserInfoFactory.getUserLocale(),
        RedirectURL: signIn.redirectUrl(),
        AuthorizationKey: AuthorizationKey(userId),
      },
      body: { userId, password, app: currentApp.name },
    })
    if (reply.ok) this.onReply(reply.body, userId)
    else this.refuse(transportFailure(reply))
  }

  private onReply(reply: Partial<LoginReply>, userId: string): void {
    session.set('userRole', 'Agent')
    const result = signIn.resultOf(reply)
    if (Number(reply.status) === 406) return this.refuse({ say: 'Unauthorised user', focus: 'userId' })
    if (Number(reply.status) !== 200) return this.refuse({ say: signIn.resultText(result?.resultCode) })

    if (!isPhoneApp()) session.set('fromLogedInUser', location.pathname)
    signIn.storeEntitlements(reply.data)
    session.set('isNRI', reply.isNRI)

    if (String(result?.resultCode) === '32507') return void this.resetExpiredPassword(userId)
    if (result)
      return this.refuse(refusals[result.resultCode] ?? { say: signIn.resultText(result.resultCode) })
    if (reply.validationStatus === 'N') return this.refuse({ say: ' Validation status is pending ' })
    if (!reply.otpReference) return this.refuse({ say: text.ID_LOGIN_GENERIC_TEXT })

    signIn.storeAppList(reply.appList)
    session.set('agentOtpRef', reply.otpReference)
    session.set('agentIdamId', reply.idamId)
    session.set('profileUserName', reply.name)
    session.set('userId', userId)
    router.redirectTo('Otp')
  }

  private refuse(refusal: Refusal): void {
    if (refusal.alert) alert(text.ID_CUSTOMERPROFILEMANAGEMENT_UPDATEPWD_SUCCESS_Status, refusal.alert)
    if (refusal.say) this.login.showError(refusal.say)
    if (refusal.focus) this[refusal.focus].focus()
  }

  private async resetExpiredPassword(userId: string): Promise<void> {
    alert(
      'Password Expired',
      'Your password has been expired by the administrator. Please set a new password.',
    )
    const reply = await request(this, configUrl.common.RESETPASS_URL, {
      headers: { ...plainHeaders(), RedirectURL: signIn.redirectUrl() },
      body: { userId, transactionName: 'Reset Password' },
    })
    if (reply.status === 200) router.redirectTo('ForgotPwdOrUserId')
  }

  /** Tells the platform of entries that no person makes. The sign-in goes on all the same. */
  private reportBots(userId: string): void {
    const seconds = diff_in_secs(startLoginDate, Date.now())
    if (this.appName.value || this.validFlag.value)
      logsecurityinfo('HIDDEN FIELD : BOT  PREVENTION', userId, 'Agent')
    else if (seconds < REMOTE_ACCESS_TIME_IN_SEC) logsecurityinfo('TIMER : BOT  PREVENTION', userId, 'Agent')
  }
}

function transportFailure({ status, body, text: answer }: Reply<LoginReply>): Refusal {
  const errorCode = String(body.errorCode)
  if (status === 400 && errorCode === '30526')
    return { alert: 'User has already logged in another machine, please try again later' }
  if (status === 400 && errorCode === '30630' && body.message)
    return { say: String(body.message), focus: 'userId' }
  if (status === 0) return { say: 'Network Error, please try again later', focus: 'userId' }
  const refused = status === 400 || status === 401 || (status === 200 && !answer)
  return { say: refused ? text.ID_INVALID_LOGIN_TEXT : text.ID_LOGIN_GENERIC_TEXT, focus: 'userId' }
}

export const agentloginview = widget('agentloginview', AgentLoginView)
