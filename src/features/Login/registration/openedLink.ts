import { kept } from '#core/session/kept'
import type { Kept } from '#core/session/keptRecords'

/** What the services say of a link that is good. */
export interface LinkReply {
  /** Stands for the one-time password that was sent to the phone. */
  emailOTPReference: string
  /** N for a new account, R for one that has a password. */
  validationStatus: string
  /** What the service knows of the customer, and wants to hear again. */
  custName: string
  isMobileRequired: unknown
  isNRI: string
}

/** A link by its own reference, and what was said of it. */
type Opened = Kept<'openedLink'>

/**
 * The link that was opened last. It is good only once, and a phone may drop the page while its user looks for the
 * one-time password: the page then goes on where it was.
 */
export const openedLink = {
  get(link: string): Opened | undefined {
    const opened = kept.getRecord('openedLink')
    return opened?.link === link ? opened : undefined
  },

  /** Keeps what is needed: some services give the one-time password away as well. */
  keep(link: string, reply: Partial<LinkReply>): void {
    const { emailOTPReference, validationStatus, custName, isMobileRequired, isNRI } = reply
    kept.setRecord('openedLink', {
      link,
      emailOTPReference,
      validationStatus,
      custName,
      isMobileRequired,
      isNRI,
    })
  },

  /** Another one-time password was sent. */
  renew: (emailOTPReference: string): void =>
    kept.setRecord('openedLink', { ...kept.getRecord('openedLink'), emailOTPReference }),

  remove: (): void => kept.remove('openedLink'),
}
