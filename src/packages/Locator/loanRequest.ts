import { session } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { answerFor } from '#framework/asker'
import { districtAt } from '#platform/maps'
import { isPhoneApp } from '#platform/phone'
import { devicePosition } from '#platform/position'

declare global {
  interface Window {
    /** The window that a loan request has opened. */
    loanReqwin?: { close(): void } | ''
  }
}

/** In the phone app a loan request may open the offices in a window of its own, for the branch that it goes to. */
export const loanRequest = {
  isUnderWay: (): boolean => isPhoneApp() && kept.get('fromLoanReq') === 'true',

  /** The district that the device was in at an earlier visit. */
  district: (): string => kept.get('Area'),

  async findDistrict(): Promise<void> {
    const found = devicePosition().then(position => position && districtAt(position))
    const district = await answerFor(session(), found).catch(() => undefined)
    if (district) kept.set('Area', district)
  },

  /** Closes the window, and says whether there was one. */
  close(): boolean {
    if (!window.loanReqwin || !kept.get('fromLoanReq')) return false
    kept.remove('fromLoanReq')
    window.loanReqwin.close()
    return true
  },
}
