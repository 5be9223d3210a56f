import { reverseFormatDate } from '#core/formats/dates'
import { kept } from '#core/session/kept'
import { startPage } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import type { Entry, LoginReply } from '../SignInForm'
import * as signIn from '../signIn'
import * as common from './common'
import { rolesLocale } from './rolesLocale'

const text = locale.getConfigs(rolesLocale)

/** Tells a customer of the earlier portal of the link by which the contact data can be confirmed. */
const tellOfLink = () =>
  alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, text.ID_Register_Migrated_ReVerify_details_msg)

/**
 * Sets up the session of a customer who is in, and goes on to the first page. Who is new here, and comes from the earlier
 * portal, confirms the contact data there. Where that is still open, `verify` offers it.
 */
export async function enterAsCustomer(
  reply: Partial<LoginReply>,
  user: Pick<Entry, 'userId' | 'userRole'>,
  verify: () => Promise<unknown> = tellOfLink,
  isNew = reply.firstLogin === 'N',
): Promise<void> {
  common.storeUser(reply, user, reverseFormatDate(reply.lastAccessTime))
  signIn.storeEntitlements(reply.data)
  kept.set('isNRI', reply.isNRI)
  if (isNew) {
    kept.set('firstLogin', 'N')
    kept.set('verified', true)
    return router.redirectTo(startPage())
  }
  if (reply.validationStatus === 'R' && reply.firstLogin === 'Y') await verify()
  common.goOn(reply, 'PersonalProfile')
}
