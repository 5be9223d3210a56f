import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { showInShell } from '../LoginLandingPage'
import { checkLink, showDone, showLinkFailure, showVerification, showVerified } from './links'
import { registrationLocale } from './registrationLocale'
import { VerificationView } from './VerificationView'

const text = locale.getConfigs(registrationLocale)

/** The last steps of a customer's registration: the phone's one-time password, and the first password. */
export class ValidateOTPView extends VerificationView {
  /** Lives abroad, and gets no text message. */
  isNRI = false
  transactionContext: 'Signup' | 'Verification' | 'SignupResetPassword' = 'Signup'

  protected override resendAddress = configUrl.pelvo.REGISTER_RESEND_OTP
  protected override submitAddress = configUrl.pelvo.REGISTER_RESETPASSWORD_URL

  protected override resendRequest = () => ({
    userId: this.userId,
    transactionContext: this.transactionContext,
  })

  protected override submitRequest = () => {
    const { asks, otppassword, newpassword, confirmpassword } = this.form
    const takesOtp = asks !== 'password'
    return {
      otp: takesOtp ? otppassword.value : undefined,
      newPassword: newpassword.value,
      confirmPassword: confirmpassword.value,
      otpReference: takesOtp ? this.OTPRef : undefined,
      userId: this.userId,
      otpType: 'Mobile',
      isMobileRequired: this.isNRI ? false : 'true',
      // A customer who has a password already only confirms the phone.
      transactionContext: asks === 'otp' ? 'Verification' : this.transactionContext,
    }
  }

  protected override finish(): void {
    const done =
      this.form.asks === 'password'
        ? text.ID_Register_Otp_validate_sucess_msg
        : text.ID_Register_email_verified_match_msg
    showDone(this.link, done, text.ID_Registration_Title_Text)
  }
}

export const validateOTPView = widget('validateOTPView', ValidateOTPView)

/**
 * What is left to do after a link, by whom it was sent to, whether it re-verifies a known customer, and what the
 * service says: N for a new account, R for one that has a password.
 */
const steps: Record<string, 'otp' | 'password' | 'both' | 'none'> = {
  'resident true R': 'otp',
  'resident false N': 'both',
  'resident false R': 'otp',
  'abroad true R': 'none',
  'abroad false N': 'password',
  'abroad false R': 'none',
}

/** Opens the link that ends a registration. */
export function verifyEmailLink(
  otp: string,
  otpReference: string,
  userId: string,
  nri: string,
  reverifies: string,
): void {
  const isNRI = nri === 'true'
  const transactionContext = reverifies === 'true' ? 'Verification' : 'Signup'
  checkLink(
    configUrl.pelvo.REGISTER_VERIFYEMAIL_URL,
    { otp, otpReference, userId, isMobileRequired: !isNRI, transactionContext },
    ({ validationStatus, emailOTPReference: OTPRef }) => {
      const asks = steps[`${isNRI ? 'abroad' : 'resident'} ${reverifies} ${validationStatus}`]
      if (!asks) return showLinkFailure()
      if (asks === 'none') return showVerified(otpReference)
      showVerification(() => {
        const view = validateOTPView({ link: otpReference, userId, isNRI, transactionContext, OTPRef })
        view.form.set({ asks })
        return view
      })
    },
  )
}

/** Lets a customer who has just registered set the first password at once. */
export function setFirstPassword(userId: string, isNRI: string): void {
  showInShell(() => {
    const view = validateOTPView({
      userId,
      isNRI: isNRI === 'true',
      transactionContext: 'SignupResetPassword',
    })
    view.form.set({ asks: 'password' })
    return view
  }, text.ID_Register_classic_Header_New_Otp)
}
