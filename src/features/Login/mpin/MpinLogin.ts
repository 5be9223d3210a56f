import { reverseFormatDate } from '#core/formats/dates'
import { validateForm } from '#core/forms/validateForm'
import { fetchCode } from '#core/pages/fetchCode'
import { covered } from '#core/pages/mask'
import { plainHeaders, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { beginSession, type Person } from '#core/session/beginSession'
import { currentApp } from '#core/session/currentApp'
import { type MpinData, mpinData } from '#core/session/mpinData'
import { startPage } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import { type Asker, answerFor } from '#framework/asker'
import { alert } from '#framework/MessageBox'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { comesOnline, isOffline, phone } from '#platform/phone'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_checkbox } from '#widgets/fields/choice'
import { zv_textnumber } from '#widgets/fields/text'
import { Container, zv_form } from '#widgets/layout/containers'
import type { LoginReply } from '../SignInForm'
import { type Result, resultOf } from '../shared/results'
import { AuthorizationKey } from '../signature'
import * as signIn from '../signIn'
import * as model from './models'
import { mpinLocale } from './mpinLocale'

interface MpinLoginReply extends LoginReply {
  token: string
  mpin: string
  rememberme: boolean
}

/** What the services say of somebody whom they let in. */
type Entered = Partial<MpinLoginReply> & { token: string }
type User = Pick<Person, 'userId' | 'userRole'>

const text = locale.getConfigs(mpinLocale)

/** The sign-in with the 4 digits that the agent has registered on this phone. */
export class MpinLogin extends Container {
  mpin = zv_textnumber({
    name: 'mpin',
    label: text.MPIN_LABEL,
    required: true,
    maxLength: 4,
    inputType: 'password',
    keypad: 'numeric',
  })
  rememberme = zv_checkbox({ name: 'rememberme', label: text.ID_REMEMBER_ME })
  mpinLoginForm = zv_form({
    items: [
      zv_label({ text: text.MANDATORYERRORMESSAGE, cls: 'zek_mandatorymessage' }),
      this.mpin,
      this.rememberme,
      zv_label({ text: text.MPIN_REGISTER_LINK_LABEL1, cls: 'hint' }),
      zv_label({ text: html`<a href="#ForgotMPINT">${text.ID_FORGOT_MPIN}</a>` }),
      zv_label({ text: html`<a href="#MPINToLogin">${text.MPIN_NORMAL_LOGIN_LINK_LABEL}</a>` }),
      zv_button({
        text: text.ID_Login_Button_Signin,
        submit: true,
        handler: () => this.onMpinLogin(),
        cls: 'main',
      }),
    ],
  })

  override items = [this.mpinLoginForm]

  async onMpinLogin(): Promise<void> {
    const signature = AuthorizationKey(this.mpin.value)
    if (!validateForm(this.mpinLoginForm, model.MpinLogin())) return
    if (!mpinData.available()) return void say(text.MPIN_NOT_HERE)
    const record = await covered(this, mpinData.read(this))
    if (record === undefined) return void say(text.MPIN_NO_ANSWER)
    if (!record) {
      await alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, text.MPIN_REGISTER_LINK_LABEL, 'ok')
      return router.redirectTo('ForgotMPINT')
    }
    const mpin = await Qevsecureutil.hideSecret(this, this.mpin.value)
    // As an empty password, an empty MPIN would count as a failed attempt.
    if (!mpin) return void say(text.ID_LOGIN_GENERIC_TEXT)
    callMpingLogin(this, {
      mpin,
      record,
      role: currentApp.startRole,
      rememberme: this.rememberme.value || null,
      signature,
    }).then(() => this.mpin.focus())
  }
}

export const mpinlogin = widget('mpinlogin', MpinLogin)
export const mpinTitle = text.MPIN_TITLE

/** Signs in without a form, with the MPIN that the phone remembers. Without a connection it waits for one. */
export async function automaticMpinLogin(asker: Asker, record: MpinData): Promise<void> {
  if (isOffline()) await answerFor(asker, comesOnline())
  await covered(asker, Qevsecureutil.baseajaxcall(), { reads: true })
  if (!Qevsecureutil.qevpkfe.ready) return say(text.ID_LOGIN_GENERIC_TEXT)
  const { mpin, userRole: role } = record
  callMpingLogin(asker, {
    mpin,
    record,
    role,
    rememberme: false,
    signature: AuthorizationKey(mpin),
    automatic: true,
  })
}

interface MpinLoginCall {
  /** As it travels: hidden, or in the service's own form. */
  mpin: string
  record: MpinData
  role: string
  /** As the service takes it: null from a form whose box isn't ticked, false where there was no form. */
  rememberme: boolean | null
  signature: string
  automatic?: boolean
}

async function callMpingLogin(
  asker: Asker,
  { mpin, record, role, rememberme, signature, automatic }: MpinLoginCall,
): Promise<void> {
  const { ok, body } = await request<MpinLoginReply>(asker, configUrl.common.QEV_BFF_MPIN_LOGIN_URL, {
    mask: true,
    // Nobody has asked for it: whoever can't wait signs in by hand.
    reads: automatic,
    headers: { ...plainHeaders(), AuthorizationKey: signature },
    body: {
      mpin,
      rememberme,
      mobileNumber: record.mobileNum,
      appId: Qevsecureutil.makeDatahide(currentApp.name),
      deviceId: Qevsecureutil.makeDatahide(phone().device?.uuid),
      userKey: record.userKey,
      userRole: role,
    },
  })
  const result = resultOf(body)
  if (ok && result) return refuse(result, automatic)
  // The phone says that the connection is gone.
  if (!ok && automatic && isOffline()) return automaticMpinLogin(asker, record)
  const { token } = body
  if (!ok || !token) return say(text.ID_LOGIN_GENERIC_TEXT)
  void mpinData.write({ ...record, rememberme: !!body.rememberme, mpin: body.mpin ?? '' })
  const entered = { ...body, token }
  const user = { userId: record.userKey, userRole: role }
  return currentApp.name === 'Pelvo'
    ? hadleSuccessfullCustomerLogin(asker, entered, user)
    : hadleSuccessfullAgentLogin(entered, user)
}

async function say(message: string): Promise<void> {
  await alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, message)
}

interface Refusal {
  text?: string
  /** The MPIN is no longer good: the route at which the agent goes on once the box is closed. */
  withdrawTo?: string
}

const refusals: Record<string, Refusal> = {
  30627: { text: text.MSG_INVALID_MPIN },
  30626: { text: text.MSG_INVALID_MPIN },
  30628: { text: text.MSG_MPIN_MOBILE_NUMBER_CHANGED, withdrawTo: 'BackToMLogin' },
  30518: { text: text.MSG_MPIN_DECYPT_FAIL_MSG, withdrawTo: 'BackToMLogin' },
  30635: { text: text.MSG_MPIN_DISABLED, withdrawTo: 'ForgotMPINT' },
  30629: { text: text.MSG_MPIN_PASSWORD_CHANGE, withdrawTo: 'ForgotMPINT' },
  30501: { text: text.ID_LOGIN_LOCK_ACCOUNT_MSG },
  30637: { text: text.MSG_MPIN_EXISTS },
}

/** What the phone remembers isn't good any more, as after a new MPIN on another phone. The agent's digits may be. */
const automaticRefusals: Record<string, Refusal> = {
  30627: { text: text.MSG_INVALID_MPIN, withdrawTo: 'MLogin' },
  30626: { text: text.MSG_INVALID_MPIN, withdrawTo: 'MLogin' },
  30633: { withdrawTo: 'MLogin' },
}

async function refuse({ resultCode, resultDesc }: Result, automatic?: boolean): Promise<void> {
  const code = String(resultCode)
  const described = code === '30638' && resultDesc
  const refusal = (automatic && automaticRefusals[code]) ||
    refusals[code] || { text: described || text.ID_LOGIN_GENERIC_TEXT }
  // At once: who closes the application in place of the box must not meet it again.
  if (refusal.withdrawTo) void mpinData.forget()
  if (refusal.text) await say(refusal.text)
  if (refusal.withdrawTo) router.redirectTo(refusal.withdrawTo)
}

async function hadleSuccessfullAgentLogin(reply: Entered, user: User): Promise<void> {
  if (signIn.needsAgentCode(reply)) return say(text.AGENTS_ONLY)
  // A user whose validation is pending must not be left with a session.
  if (reply.validationStatus === 'N') return say(text.ID_LOGIN_GENERIC_TEXT)
  const left = beginSession(reply.token, {
    ...signIn.personOf(reply, user),
    lastAccessTime: reverseFormatDate(reply.lastAccessTime),
    agentIdamId: reply.idamId,
  })
  router.replace(left ?? startPage())
}

async function hadleSuccessfullCustomerLogin(asker: Asker, reply: Entered, user: User): Promise<void> {
  const code = await fetchCode(asker, () => import('../roles/enterAsCustomer'))
  // An employee's other token isn't for this portal.
  const token = (!reply.employeeDetails && reply.accesstoken) || reply.token
  code?.enterAsCustomer(reply, { token, user })
}
