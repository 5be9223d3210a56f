import { channelHeader } from '#core/services/ChannelDescriptor'
import { jsonHeader, plainHeaders, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { currentApp } from '#core/session/currentApp'
import { session } from '#core/session/endSession'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { alert, ask } from '#framework/MessageBox'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import {
  type Entry,
  expiredPassword,
  explained,
  type LoginReply,
  type Outcome,
  SignInForm,
} from '../SignInForm'
import { networkError, resultOf } from '../shared/results'
import * as signIn from '../signIn'
import * as common from './common'
import { enterAsCustomer } from './enterAsCustomer'
import { rolesLocale } from './rolesLocale'

const text = locale.getConfigs(rolesLocale)
const proceed = text.ID_Register_Label_Proceed_Button
const toForgotPassword = () => router.redirectTo('ForgotPwdOrUserId')

/** What the services' codes mean for a customer. */
const refusals: Record<string, Outcome> = {
  ...common.refusals,
  30526: { text: text.ID_LOGIN_DUPLICATE_SESSION_ERROR_30526, inBox: true },
  30630: explained,
  30632: { text: text.ID_INVALID_USERIID_30632, focus: 'userId' },
  32507: expiredPassword,
  // The password was set when weaker ones were allowed.
  30625: () =>
    void ask({
      title: text.QEV_DETAILCONFIRMATION,
      text: text.ID_INVALID_LOGIN_PWD_POLICY,
      buttons: { proceed },
    }).then(toForgotPassword),
  30631: form =>
    void ask({
      title: text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT,
      text: text.ID_INVALID_USERIID_30631,
      buttons: { cancel: text.CANCEL, proceed },
    }).then(answer => (answer === 'proceed' ? toForgotPassword() : form.userId.focus())),
}

function enter(reply: Partial<LoginReply>, entry: Entry): Outcome | undefined {
  const code = resultOf(reply)?.resultCode
  if (code) return refusals[code] ?? { text: text.ID_INVALID_LOGIN_TEXT, focus: 'userId' }
  if (Number(reply.status) !== 200 || !reply.accesstoken) return { text: text.ID_LOGIN_GENERIC_TEXT }

  const roles = [reply.roles ?? []].flat()
  const isNew = reply.firstLogin === 'N' && roles.includes('CUSTOMER')
  enterAsCustomer(reply, {
    token: reply.accesstoken,
    user: entry,
    verify: offerVerification,
    isNew,
    more: { premierservCounter: 1, ...(roles.length && { rolesList: roles.join() }) },
  })
}

/** A customer of the earlier portal may have the contact data confirmed by a link. */
async function offerVerification(): Promise<void> {
  const title = text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT
  const answer = await ask({
    title,
    text: text.ID_LOGIN_ReVerify_details_msg1,
    buttons: { skip: text.SKIP_AND_PROCEED, send: text.SEND_VERIFICATION_LINK },
  })
  if (answer === 'skip') return
  const { status } = await request(session(), configUrl.pelvo.ID_CUSTOMER_EMAIL_MOBILE_VERIFICATIONLINK_URL, {
    signedIn: true,
    ownStatus: true,
    mask: true,
    headers: plainHeaders(),
  })
  const isSent = status === 200
  await alert(title, isSent ? text.ID_CUSTOMER_EMAIL_MOBILE_VERIFICATION_ACKNOWLEDGEMENT_MSG : networkError)
}

/** The sign-in of a policyholder. */
class CustomerLoginView extends SignInForm {
  override way = {
    userId: text.ID_Login_Label_UserID,
    beside: () => [zv_label({ cls: 'smallRedText', text: text.ID_Login_Label_UserID_Case_Sensitive })],
    fields: () => [common.dateOfBirth()],
    isWatched: true,
    model: common.Login,
    address: configUrl.common.CUST_LOGIN,
    headers: () => ({
      ...jsonHeader,
      Channel: channelHeader(),
      LOCALE: UserInfoFactory.getUserLocale(),
      RedirectURL: signIn.redirectUrl(),
    }),
    body: ({ userId, password, dob }: Entry) => ({ userId, password, dob, app: currentApp.name }),
    enter,
    errors: refusals,
  }
}

export const customerloginview = widget('customerloginview', CustomerLoginView)
