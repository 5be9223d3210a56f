/*
 * Asks the service to send a user id to the customer whose policy number, premium and birth date
 * are typed in. The inherited submit checks the values with `model`, then the captcha where it
 * applies, sends what `request` builds, and hands the body of a 200 to `goOn`. That leaves a
 * message in `kept` for the next page and redirects there.
 */
import { dobFormatToServer } from '#core/formats/dates'
import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { dateOfBirth } from '../shared/dateOfBirth'
import { policynumberfield } from '../shared/PolicyNumberField'
import { premiumfield } from '../shared/PremiumField'
import * as model from './models'
import { RecoveryForm } from './RecoveryForm'
import { recoveryLocale } from './recoveryLocale'

const text = locale.getConfigs(recoveryLocale)

/** A customer names a policy, and is sent the user id. */
export class ForgotUserIdForm extends RecoveryForm {
  policyNumber = policynumberfield({
    name: 'policyNumber',
    label: text.ID_RESETPWD_POLICY_NUMBER_LABEL,
    required: true,
  })
  premium = premiumfield({ name: 'premium', label: text.ID_RESETPWD_PREMIUM_LABEL, required: true })
  dob = dateOfBirth()

  override items = [this.policyNumber, this.premium, this.dob, this.captcha, this.submitButton]

  protected override address = configUrl.pelvo.FORGOT_USER_ID_URL
  protected override refusals = {
    30529: { text: text.ID_ResetPWD_contact_details_not_exist, focus: 'policyNumber' },
    other: { text: text.ID_ResetPWD_User_not_exist, focus: 'policyNumber' },
    failed: { text: text.ID_ResetPWD_User_id_reset_failed, focus: 'policyNumber' },
  }
  /**
   * Having a question is what lets the inherited form react to code 30528 by asking for
   * confirmation and sending the request again.
   */
  protected override question = {
    opening: text.Forgot_UsiD_Msg1,
    yes: words.YES,
    no: words.NO,
    transactionName: 'Forgot_Userid',
  }

  protected override model = model.ResetUser

  /**
   * Built anew at each call, so the repeated request after a confirmation reads the fields as they
   * are then.
   */
  protected override request = () => ({
    policyNumber: Number(this.policyNumber.value),
    premium: this.premium.inPaise,
    dob: dobFormatToServer(this.dob.value),
  })

  /** Says where the user id went, as far as the service tells. */
  protected override goOn({ mobileNo, emailId }: { mobileNo?: string; emailId?: string }): boolean {
    const byMail = emailId ? text.ID_RESETPWD_EMAIL_MESSAGE : ''
    const toBoth = emailId ? text.ID_RESETPWD_EMAIL_MOBILE_MESSAGE : text.ID_RESETPWD_MOBILE_MESSAGE
    // With neither a number nor an address this stores an empty text, which replaces a message
    // left by an earlier request.
    kept.set('forgotUserIdMsg', mobileNo ? toBoth : byMail)
    router.redirectTo('ForgotUserIdMessage')
    return true
  }
}

export const forgotUserIdForm = widget('forgotUserIdForm', ForgotUserIdForm)
