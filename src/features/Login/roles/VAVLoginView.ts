import { configUrl } from '#core/services/config'
import { beginSession } from '#core/session/beginSession'
import { startPage } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { type Entry, expiredPassword, type LoginReply, type Outcome, SignInForm } from '../SignInForm'
import { resultOf } from '../shared/results'
import * as signIn from '../signIn'
import * as common from './common'
import { rolesLocale } from './rolesLocale'

const text = locale.getConfigs(rolesLocale)

function enter(reply: Partial<LoginReply>, entry: Entry): Outcome | undefined {
  const code = resultOf(reply)?.resultCode
  const { accesstoken } = reply
  if (code || !accesstoken)
    return common.refusals[code ?? ''] ?? { text: text.ID_LOGIN_GENERIC_TEXT, focus: 'userId' }
  const { validationStatus } = reply
  if (validationStatus !== 'R' && validationStatus !== 'Y') return { text: text.VALIDATION_PENDING }
  goOn(reply, accesstoken, entry)
}

async function goOn(reply: Partial<LoginReply>, token: string, entry: Entry): Promise<void> {
  beginSession(token, { ...signIn.personOf(reply, entry), lastAccessTime: reply.lastAccessTime })
  router.redirectTo(startPage())
  if (reply.validationStatus === 'R')
    await alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, text.ID_Register_Migrated_ReVerify_details_msg)
  common.askForPan(reply, 'ProfileManagement/MyProfile')
}

/** The sign-in to a group scheme. Its policyholder is a company, which has no date of birth. */
class VAVLoginView extends SignInForm {
  override way = {
    userId: text.ID_Login_Label_UserID,
    fields: () => (this.userRole === 'GROUP_POLICY_MASTER' ? [] : [common.dateOfBirth()]),
    model: common.Login,
    address: configUrl.common.SIGNIN_URL,
    body: ({ userId, password, userRole, dob }: Entry) => ({ userId, password, userRole, dob }),
    timeout: 240_000,
    enter,
    errors: { ...common.refusals, 32507: expiredPassword },
  }
}

export const vavloginview = widget('vavloginview', VAVLoginView)
