import { diff_in_secs, dobFormatToServer } from '#core/formats/dates'
import { keepTyped } from '#core/forms/keepTyped'
import type { Model } from '#core/forms/rules'
import { validateForm } from '#core/forms/validateForm'
import { plainHeaders, type Reply, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { logsecurityinfo } from '#core/services/logsecurityinfo'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { alert } from '#framework/MessageBox'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { zv_button } from '#widgets/content/button'
import { zv_checkbox } from '#widgets/fields/choice'
import { zv_password } from '#widgets/fields/password'
import { zv_text } from '#widgets/fields/text'
import { LoginLocale } from './LoginLocale'
import { type Refusal, ServiceForm } from './shared/ServiceForm'
import { redirectUrl, type UserReply } from './signIn'

const text = locale.getConfigs(LoginLocale)
/** When the page began to load, with this form in it. An entry within a few seconds from then is no person's. */
const startLoginDate = performance.timeOrigin

/** What somebody signs in with, as it travels. */
export interface Entry {
  userRole: string
  userId: string
  password: string
  /** yyyy-mm-dd; empty where the form doesn't ask for it. */
  dob: string
}

/** What the sign-in services tell. Each role reads its part of it. */
export interface LoginReply extends UserReply {
  status: number | string
  errorCode: string
  message: string
  otpReference: string
  accesstoken: string
  roles: string[]
  firstLogin: string
  isSuperAdmin: boolean
  employeeDetails: object
}

/** What a refusal leads to: texts to show, or a step of its own. */
export type Outcome = Refusal | Refusal[] | ((form: SignInForm, reply: Partial<LoginReply>) => void)

/** What differs from role to role: a few fields, the call to the service, and what its answers mean. */
export interface Way {
  /** What the user id is called here. */
  userId: string
  /** What stands below the user id. */
  beside?: () => Node[]
  /** What else the form asks for, below the password. */
  fields?: () => Node[]
  /** Reports entries that a robot may have made. */
  isWatched?: boolean
  model: () => Model
  /** The user id as the service knows it, where that isn't just what was typed. */
  identity?: (values: Record<string, unknown>) => string
  address: string
  headers?: (userId: string) => Record<string, string>
  body: (entry: Entry) => object
  timeout?: number
  /** Fetches what the next screen needs, while the user types. */
  ahead?: () => void
  /** Lets the user in, or says why not. */
  enter: (reply: Partial<LoginReply>, entry: Entry) => Outcome | undefined
  /** What the error codes of an HTTP 400 mean. Those without a row say that the entry is wrong. */
  errors?: Record<string, Outcome>
}

/** The sign-in form of every role. A role's own class says in which way it signs in. */
export abstract class SignInForm extends ServiceForm {
  /** As whom somebody signs in here. */
  userRole = ''
  protected abstract way: Way

  userId = zv_text({
    name: 'userId',
    required: true,
    maxLength: 50,
    autocomplete: 'username',
    // The page loads anew for another language.
    value: kept.get('typedUserId'),
    onChange: userId => kept.set('typedUserId', userId),
  })
  password = zv_password({ name: 'password', label: text.ID_Login_Label_PWD, required: true, maxLength: 16 })
  // Two decoys: a person sees neither and leaves them as they are.
  appName = zv_text({ name: 'appName', label: 'AppName', cls: 'hideInputField' })
  validFlag = zv_checkbox({ name: 'validFlag', label: 'AppCheck', hidden: true })
  signin = zv_button({
    text: text.ID_Login_Button_Signin,
    submit: true,
    handler: () => void this.signIn(),
    cls: 'main',
  })

  /** The user id of the last attempt, as the service knows it. */
  #lastUserId = ''

  override connectedCallback(): void {
    if (!this.signin.parentNode) {
      this.userId.set({ label: this.way.userId })
      const { beside, fields, isWatched } = this.way
      const decoys = isWatched ? [this.appName, this.validFlag] : []
      this.items = [
        ...this.items,
        this.userId,
        beside?.() ?? [],
        this.password,
        fields?.() ?? [],
        decoys,
        this.signin,
      ].flat()
      this.addEventListener('input', () => this.way.ahead?.(), { once: true })
    }
    super.connectedCallback()
    keepTyped(this)
  }

  async signIn(): Promise<void> {
    const { way, values } = this
    this.tell('')
    if (!validateForm(this, way.model())) return
    const userId = way.identity?.(values) ?? this.userId.value
    this.#lastUserId = userId
    if (way.isWatched) this.reportBots()

    const password = await Qevsecureutil.hideSecret(this, this.password.value)
    // An empty password would count as a failed attempt and lock the account in the end.
    if (!password) return this.follow({ text: text.ID_LOGIN_GENERIC_TEXT })

    way.ahead?.()
    const entry = {
      userRole: String(values.userRole ?? this.userRole),
      userId,
      password,
      dob: dobFormatToServer(values.dob) ?? '',
    }
    const reply = await request<LoginReply>(this, way.address, {
      mask: true,
      timeout: way.timeout,
      headers: way.headers?.(userId) ?? { ...plainHeaders(), RedirectURL: redirectUrl() },
      body: way.body(entry),
    })
    const refusal = reply.ok ? way.enter(reply.body, entry) : this.failure(reply)
    if (refusal) this.follow(refusal, reply.body)
  }

  private follow(outcome: Outcome, reply: Partial<LoginReply> = {}): void {
    if (typeof outcome === 'function') outcome(this, reply)
    else this.showRefusals([outcome].flat())
  }

  /** What a reply means that isn't a success. */
  protected failure({ status, body, text: answer }: Reply<LoginReply>): Outcome {
    const known = status === 400 && { ...commonErrors, ...this.way.errors }[String(body.errorCode)]
    if (known) return known
    if (status === 0) return { text: text.NETWORK_ERROR, focus: 'userId' }
    const refused = status === 400 || status === 401 || (status === 200 && !answer)
    return { text: refused ? text.ID_INVALID_LOGIN_TEXT : text.ID_LOGIN_GENERIC_TEXT, focus: 'userId' }
  }

  /** Has a one-time password sent for a new password. */
  async resetExpiredPassword(): Promise<void> {
    alert(text.PASSWORD_EXPIRED, text.PASSWORD_EXPIRED_MSG)
    const reply = await request(this, configUrl.common.RESETPASS_URL, {
      headers: { ...plainHeaders(), RedirectURL: redirectUrl() },
      body: { userId: this.#lastUserId, transactionName: 'Reset Password' },
    })
    if (reply.status === 200) router.redirectTo('ForgotPwdOrUserId')
  }

  /** Tells the platform of entries that no person makes. The sign-in goes on all the same. */
  private reportBots(): void {
    const seconds = diff_in_secs(startLoginDate, Date.now())
    const report = (what: string) =>
      logsecurityinfo(`${what} : BOT  PREVENTION`, this.userId.value, this.userRole)
    if (this.appName.value || this.validFlag.value) report('HIDDEN FIELD')
    else if (seconds < REMOTE_ACCESS_TIME_IN_SEC) report('TIMER')
  }
}

export const expiredPassword: Outcome = form => void form.resetExpiredPassword()

/** The service says itself what is wrong. */
export const explained: Outcome = (form, { message }) =>
  form.showRefusals([
    { text: message ? html`${String(message)}` : text.ID_INVALID_LOGIN_TEXT, focus: 'userId' },
  ])

const commonErrors: Record<string, Outcome> = {
  30526: { text: text.SIGNED_IN_ELSEWHERE, inBox: true },
}
