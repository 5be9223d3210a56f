import { reverseFormatDate } from '#core/formats/dates'
import { beginSession, type Details } from '#core/session/beginSession'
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

interface Customer {
  token: string
  user: Pick<Entry, 'userId' | 'userRole'>
  /** Offers to confirm the contact data, where that is still open. */
  verify?: () => Promise<unknown>
  /** Who is new here, and comes from the earlier portal, confirms them on the first page. */
  isNew?: boolean
  /** What else the session keeps. */
  more?: Details
}

/** Begins the session of a customer on the first page, where the customer is asked for what is missing. */
export async function enterAsCustomer(
  reply: Partial<LoginReply>,
  { token, user, verify = tellOfLink, isNew = reply.firstLogin === 'N', more }: Customer,
): Promise<void> {
  beginSession(token, {
    ...signIn.personOf(reply, user),
    lastAccessTime: reverseFormatDate(reply.lastAccessTime),
    ...(isNew && { firstLogin: 'N', verified: true }),
    ...more,
  })
  router.redirectTo(startPage())
  if (isNew) return
  if (reply.validationStatus === 'R' && reply.firstLogin === 'Y') await verify()
  common.askForPan(reply, 'PersonalProfile')
}
