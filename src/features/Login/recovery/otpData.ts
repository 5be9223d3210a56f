import { session } from '#platform/session'

/** What the steps of a forgotten password hand on to one another. The one-time password itself is never kept. */
interface OtpData {
  otpRef: string
  userId: string
  dob: string | null
  idamId: string
}

/** The services' answer when they have sent a one-time password. */
export interface OtpSent {
  emailOTPReference: string
  userId: string
  idamId: string
  /** The text "true" for a customer who lives abroad, and gets no text message. */
  isNRI: string
}

export const otpData = {
  get: (): OtpData | undefined => session.getRecord('otpData'),

  /** Keeps what a reply says of the password sent; false when it says nothing of one. */
  keep({ emailOTPReference, userId, idamId }: Partial<OtpSent>, dob: string | null): boolean {
    if (!emailOTPReference) return false
    session.setRecord('otpData', { otpRef: emailOTPReference, userId, dob, idamId })
    return true
  },

  remove: (): void => session.remove('otpData', 'otpSentMsg'),
}
