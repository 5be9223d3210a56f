import { dobFormatToServer } from '#core/formats/dates'
import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { signInRole } from '#core/session/startPages'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { alert } from '#framework/MessageBox'
import { markup } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_text } from '#widgets/fields/text'
import { dateOfBirth } from '../shared/dateOfBirth'
import * as model from './models'
import { type OtpSent, otpData } from './otpData'
import { RecoveryForm } from './RecoveryForm'
import { recoveryLocale } from './recoveryLocale'

const text = locale.getConfigs(recoveryLocale)

/** Whether the chosen role is one of an agent. A page that opens with a link has none yet. */
export const isAgentRole = (): boolean => signInRole() === 'Agent'

/** The first step of a forgotten password: has a one-time password sent to the user. */
export class ForgotPasswordForm extends RecoveryForm {
  private isAgent = currentApp.name === 'Varnel' && isAgentRole() && !UserInfoFactory.getWebToken()

  userId = zv_text({
    itemId: 'userIdItemId',
    name: 'userId',
    label: this.isAgent ? text.AGENT_GRID_HEADER_TEXT_AGENT_CODE : text.ID_RESETPWD_USER_ID_LABEL,
    required: true,
    maxLength: 50,
    autocomplete: 'username',
  })
  dateOfBirth = dateOfBirth('dateOfBirth')

  override items = [this.userId, this.dateOfBirth, this.captcha, this.submitButton]

  protected override address = configUrl.pelvo.FORGOTAPSSWORD_CONFIRM_URL
  protected override refusals = {
    30504: { text: text.ID_ResetPWD_User_Id_Does_not_exist, focus: 'userId' },
    30505: { text: text.ID_ResetPWD_User_Id_Does_not_exist, focus: 'userId' },
    30511: { text: text.ID_ResetPWD_User_Id_Does_not_exist, focus: 'userId' },
    30529: { text: text.ID_ResetPWD_contact_details_not_exist },
    failed: { text: text.ID_LOGIN_GENERIC_TEXT, focus: 'userId' },
  }
  protected override question = {
    opening: text.Forgot_Pwd_Msg1,
    yes: text.ID_Register_Label_Proceed_Button,
    no: text.CANCEL,
    transactionName: 'Forgot_Password',
    headers: jsonHeader,
  }

  protected override model = () => model.ResetPassword(this.isAgent)

  protected override request = () => ({
    // Agents type their code as they like, here as at the sign-in.
    userId: this.isAgent ? this.userId.value.trim().toUpperCase() : this.userId.value,
    dob: dobFormatToServer(this.dateOfBirth.value),
    isMobileRequired: true,
    captcha: '',
  })

  protected override goOn(reply: Partial<OtpSent>): boolean {
    if (!otpData.keep(reply, this.request().dob)) return false
    const sent =
      String(reply.isNRI) === 'true'
        ? text.ID_RESETPWD_OTP_MOBILE_NRI_MESSAGE
        : text.ID_RESETPWD_OTP_MOBILE_MESSAGE
    kept.set('otpSentMsg', sent)
    // The page may be loaded anew while its user looks for the code: the form for it stands there by then.
    router.redirectTo('ResetPassword')
    alert(text.ID_RESETPWD_OTP_MOBILE_HEADER_MESSAGE, markup(sent))
    return true
  }
}

export const forgotPasswordForm = widget('forgotPasswordForm', ForgotPasswordForm)
