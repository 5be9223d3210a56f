/*
 * Describes how an agent signs in, as a set of answers to the questions that the shared form asks.
 * The form validates, hides the password and sends the request; this code supplies the rules,
 * headers and body, and then judges the reply. A reply without faults leaves the person and the
 * references for the one-time password in kept storage before the route changes to the next step.
 * A fault goes back to the form as an outcome, which it shows or runs.
 */
import { type Model, presence } from '#core/forms/rules'
import { loadReferenceTables } from '#core/reference/referenceTables'
import { channelHeader } from '#core/services/ChannelDescriptor'
import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { LoginLocale } from './LoginLocale'
import {
  type Entry,
  expiredPassword,
  explained,
  type LoginReply,
  type Outcome,
  SignInForm,
} from './SignInForm'
import { resultOf, resultText } from './shared/results'
import { AuthorizationKey } from './signature'
import * as signIn from './signIn'

const text = locale.getConfigs(LoginLocale)

/**
 * The keys are the names of the form's two fields. The form calls this anew for each attempt.
 */
export const AgentLogin = (): Model => ({
  userId: [presence(text.ID_Login_Error_AgentCode)],
  password: [presence(text.ID_Login_Error_PWD)],
})

/** What the services' result codes mean for an agent. */
const refusals: Record<string, Outcome> = {
  4272: { text: text.ID_ROLEDISABLED_LOGIN },
  30505: { text: text.WRONG_USER_OR_PASSWORD },
  30501: { text: text.ID_AGENT_LOCKED_MSG, inBox: true },
  30562: [signIn.wrongPassword, { text: text.ID_AGENT_THREE_TIMES_MSG, inBox: true }],
  30507: signIn.wrongPassword,
  32507: expiredPassword,
}

/** The password was right: keeps who signs in, and asks for the one-time password. */
function enter(reply: Partial<LoginReply>, { userId }: Entry): Outcome | undefined {
  const code = resultOf(reply)?.resultCode
  // This status stands in the body and is separate from the HTTP status, which the form has
  // already checked. It may be a number or a string, hence Number(); a missing one becomes NaN and
  // is refused by the next line.
  if (Number(reply.status) === 406) return { text: text.UNAUTHORISED, focus: 'userId' }
  if (Number(reply.status) !== 200) return { text: resultText(code) }
  if (signIn.needsAgentCode(reply)) return { text: text.AGENTS_ONLY }

  // Any code at all is a refusal here. For example, 4272 finds its row in the table, while a code
  // without a row gets the general text for results.
  if (code) return refusals[code] ?? { text: resultText(code) }
  if (reply.validationStatus === 'N') return { text: text.VALIDATION_PENDING }
  // The one-time password can't be checked without them.
  if (!reply.otpReference || !reply.idamId) return { text: text.ID_LOGIN_GENERIC_TEXT }

  const person = signIn.personOf(reply, { userId, userRole: 'Agent' }, 'Varnel')
  // What the next step needs is stored before the redirect. Returning nothing afterwards tells the
  // form that there is no refusal to show.
  kept.setRecord('entering', { ...person, selectedDisplayValue: 'Agent' })
  kept.set('agentOtpRef', reply.otpReference)
  kept.set('agentIdamId', reply.idamId)
  router.redirectTo('Otp')
}

/** The first step of an agent's sign-in: user code and password. The second is the one-time password. */
export class AgentLoginView extends SignInForm {
  /**
   * A subclass field is set only after the base constructor has run, so the form reads it when it
   * is connected to the page, not earlier.
   */
  override way = {
    userId: text.ID_Login_Label_Agent_UserID,
    isWatched: true,
    model: AgentLogin,
    address: configUrl.common.CUST_LOGIN,
    // These replace the form's default headers instead of adding to them, so RedirectURL has to be
    // repeated here.
    headers: (userId: string) => ({
      ...jsonHeader,
      Channel: channelHeader(),
      LOCALE: UserInfoFactory.getUserLocale(),
      RedirectURL: signIn.redirectUrl(),
      AuthorizationKey: AuthorizationKey(userId),
    }),
    // Wherever agents sign in, this is where they go on.
    body: ({ userId, password }: Entry) => ({ userId, password, app: 'Varnel' }),
    // Runs at the first input and again at each valid attempt. A failed fetch is swallowed because
    // this is only a head start.
    ahead: () => void Promise.all([import('./otp/Otp'), loadReferenceTables()]).catch(() => {}),
    enter,
    errors: { 30630: explained },
  }

  override signIn(): Promise<void> {
    kept.set('selectedDisplayValue', 'Agent')
    return super.signIn()
  }
}

export const agentloginview = widget('agentloginview', AgentLoginView)
