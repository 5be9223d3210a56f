import { kept } from '#core/session/kept'
import type { Kept } from '#core/session/keptRecords'

/** The services' answer when they have sent a one-time password. */
export interface OtpSent {
  emailOTPReference: string
  userId: string
  idamId: string
  /** The text "true" for a customer who lives abroad, and gets no text message. */
  isNRI: string
}

/** What the steps of a forgotten password hand on to one another. The one-time password itself is never kept. */
export const otpData = {
  get: (): Kept<'otpData'> | undefined => kept.getRecord('otpData'),

  /** Keeps what a reply says of the password sent; false when it says nothing of one. */
  keep({ emailOTPReference, userId, idamId }: Partial<OtpSent>, dob: string | null): boolean {
    if (!emailOTPReference) return false
    kept.setRecord('otpData', { otpRef: emailOTPReference, userId, dob, idamId })
    return true
  },

  remove: (): void => kept.remove('otpData', 'otpSentMsg'),
}
