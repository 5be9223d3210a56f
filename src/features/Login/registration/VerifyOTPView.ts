/*
 * Takes a customer who followed the link about a changed contact to the step that is left. The
 * link's parts go to checkLink, which asks the service or takes up what was kept of the link
 * before. A customer abroad is done at once; a resident gets the view, which asks for the one-time
 * password and sends it with the contact and the customer's data. Submitting and resending run in
 * VerificationView, with the addresses and requests given here.
 */
import { configUrl } from '#core/services/config'
import { chooseRole } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { isPhoneApp } from '#platform/phone'
import { checkLink, showDone, showLinkFailure, showVerification, showVerified } from './links'
import type { LinkReply } from './openedLinks'
import { registrationLocale } from './registrationLocale'
import { VerificationView } from './VerificationView'

const text = locale.getConfigs(registrationLocale)

/** The changed contact, as its link names it. */
interface Contact {
  contactId: string
  contactType: string
  userRole?: string
}

/** Confirms a changed e-mail address or mobile number with the one-time password that was sent to the phone. */
export class VerifyOTPView extends VerificationView {
  contact?: Contact
  customer: Partial<LinkReply> = {}

  protected override resendAddress = configUrl.pelvo.UPDATE_PROFILE_VERIFY_RESEND_OTP_URL
  protected override submitAddress = configUrl.pelvo.UPDATE_PROFILE_VERIFY_VALIDATE_OTP_URL

  protected override resendRequest = () => ({
    userId: this.userId,
    contactId: this.contact?.contactId,
    contactType: this.contact?.contactType,
  })

  /**
   * Built anew at each submit, since a resend replaces OTPRef and may replace userId. The fields
   * of contact and customer go along at the top level of the body.
   */
  protected override submitRequest = () => ({
    otp: this.form.otppassword.value,
    otpReference: this.OTPRef,
    userId: this.userId,
    ...this.contact,
    ...this.customer,
  })

  protected override finish(): void {
    showDone(this.link, text.ID_Register_email_mobile_verified_match_msg)
  }
}

export const verifyotpview = widget('verifyotpview', VerifyOTPView)

/** Opens the link that was mailed after a change of contact data. */
export function verifyContactLink(
  otp: string,
  otpReference: string,
  userId: string,
  contactId: string,
  contactType: string,
  userRole?: string,
): void {
  // The sign-in that follows is theirs.
  if (userRole) chooseRole(userRole)
  const contact = { contactId, contactType, userRole }
  const { PROFILE_VERIFY_MAIL_LINK_MOBILE_REDIRECT_URL, PROFILE_VERIFY_MAIL_LINK_REDIRECT_URL } =
    configUrl.pelvo
  checkLink(
    configUrl.pelvo.UPDATE_PROFILE_VERIFY_EMAIL_URL,
    { otp, otpReference, userId, ...contact },
    ({ emailOTPReference: OTPRef, custName, isMobileRequired, isNRI }) => {
      // The answer may hold isNRI as a boolean or as text, so it is compared as text. Where it is
      // missing, String gives 'undefined', which is neither 'true' nor 'false', and the link
      // counts as failed.
      if (String(isNRI) === 'true') return showVerified(otpReference)
      if (String(isNRI) !== 'false') return showLinkFailure()
      showVerification(() => {
        const view = verifyotpview({
          link: otpReference,
          userId,
          contact,
          OTPRef,
          customer: { custName, isMobileRequired, isNRI },
        })
        view.form.set({ asks: 'otp' })
        return view
      })
    },
    isPhoneApp() ? PROFILE_VERIFY_MAIL_LINK_MOBILE_REDIRECT_URL : PROFILE_VERIFY_MAIL_LINK_REDIRECT_URL,
  )
}
