import { districtAt } from '#platform/maps'
import { isPhoneApp } from '#platform/phone'
import { devicePosition } from '#platform/position'
import { session } from '#platform/session'

declare global {
  interface Window {
    /** The window that a loan request has opened. */
    loanReqwin?: { close(): void } | ''
  }
}

/** In the phone app a loan request may open the offices in a window of its own, for the branch that it goes to. */
export const loanRequest = {
  isUnderWay: (): boolean => isPhoneApp() && session.get('fromLoanReq') === 'true',

  /** The district that the device was in at an earlier visit. */
  district: (): string => session.get('Area'),

  async findDistrict(): Promise<void> {
    const position = await devicePosition()
    const district = position && (await districtAt(position).catch(() => undefined))
    if (district) session.set('Area', district)
  },

  /** Closes the window, and says whether there was one. */
  close(): boolean {
    if (!window.loanReqwin || !session.get('fromLoanReq')) return false
    session.remove('fromLoanReq')
    window.loanReqwin.close()
    return true
  },
}
