import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { type Asker, never } from '#framework/asker'
import { ask } from '#framework/MessageBox'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { recoveryLocale } from './recoveryLocale'

const text = locale.getConfigs(recoveryLocale)

export interface Question {
  /** What will be sent to the contacts. */
  opening: string
  yes: string
  no: string
  /** What the repeated request calls itself. */
  transactionName: string
  headers?: Record<string, string>
}

/**
 * Asks a customer of the earlier portal whether the contact data on record are the customer's own. Who says no is led
 * back to the sign-in. Gives what is wrong when there is nothing to ask.
 */
export async function reconfirm(
  screen: Asker,
  { opening, yes, no }: Question,
  user: { userId?: string; dob: string | null },
): Promise<string> {
  const { ok, body } = await request<{ personalInfo: { emailId?: string; mobile?: string } }>(
    screen,
    configUrl.pelvo.QEV_CUSTOMER_GET_MIGRATED_USER_INFO_URL,
    { mask: true, headers: jsonHeader, body: user },
  )
  if (!ok) return text.ID_LOGIN_GENERIC_TEXT
  const { emailId, mobile } = body.personalInfo ?? {}
  if (!emailId && !mobile) return text.ID_ForgotPWD_User_Id_Does_not_exist

  const contacts = [
    mobile && `${text.ID_Register_Label_Mobile_Number}: ${mobile}`,
    emailId && `${text.ID_PAYMENTSUCCESS_EMAIL}: ${emailId}`,
  ].filter(Boolean)
  const answer = await ask({
    title: text.QEV_DETAILCONFIRMATION,
    text: html`${opening} <b>${contacts.join(` ${text.Forgot_Pwd_Msg2} `)}</b> ${text.Forgot_Pwd_Msg3}`,
    buttons: { no, yes },
  })
  if (answer === 'yes') return ''
  router.redirectTo('Login')
  // The form has gone: nothing may follow there.
  return never()
}
