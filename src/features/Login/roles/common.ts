import { type Model, presence } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { ask } from '#framework/MessageBox'
import { router } from '#framework/router'
import type { LoginReply, Outcome } from '../SignInForm'
import { pastDate, yesterday } from '../shared/pastDate'
import * as signIn from '../signIn'
import { rolesLocale } from './rolesLocale'

/** What the sign-ins of customers, staff and group schemes have in common. */

export { dateOfBirth } from '../shared/dateOfBirth'

const text = locale.getConfigs(rolesLocale)

/** What their forms check, each for the fields that it has. */
export const Login = (): Model => ({
  userId: [presence(text.ID_Login_Error_UserID)],
  password: [presence(text.ID_Login_Error_PWD)],
  dob: pastDate(text.ID_Login_Invalid_dob, yesterday()),
})

/** What the services' codes mean for customers, and for members of a group scheme. */
export const refusals: Record<string, Outcome> = {
  4272: { text: text.ID_ROLEDISABLED_LOGIN, focus: 'userId' },
  30501: { text: text.ID_LOGIN_LOCK_ACCOUNT_MSG, inBox: true },
  30504: { text: text.ID_INVALID_DOB_TEXT, focus: 'dob' },
  30505: { text: text.ID_INVALID_USERIID_TEXT, focus: 'userId' },
  30507: signIn.wrongPassword,
  30562: [signIn.wrongPassword, { text: text.ID_THREE_UNSUCCESSFUL_ATTEMPT, inBox: true }],
}

/** Whoever has no PAN on record is asked for it, and goes to the profile to give it. */
export async function askForPan({ isGovtIdExists }: Partial<LoginReply>, profile: string): Promise<void> {
  if (isGovtIdExists !== false) return
  const buttons = { skip: text.SKIP, proceed: text.ID_Register_Label_Proceed_Button }
  const answer = await ask({ title: text.QEV_DETAILCONFIRMATION, text: text.Adhar_Pan_modern_Msg, buttons })
  if (answer === 'proceed') router.redirectTo(profile)
}
