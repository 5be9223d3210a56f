import { session } from '#platform/session'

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
type Opened = Partial<LinkReply> & { link: string }

/**
 * The link that was opened last. It is good only once, and a phone may drop the page while its user looks for the
 * one-time password: the page then goes on where it was.
 */
export const openedLink = {
  get(link: string): Opened | undefined {
    const opened = session.getRecord<Opened>('openedLink')
    return opened?.link === link ? opened : undefined
  },

  /** Keeps what is needed: some services give the one-time password away as well. */
  keep(link: string, reply: Partial<LinkReply>): void {
    const { emailOTPReference, validationStatus, custName, isMobileRequired, isNRI } = reply
    session.setRecord('openedLink', {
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
    session.setRecord('openedLink', { ...session.getRecord<Opened>('openedLink'), emailOTPReference }),

  remove: (): void => session.remove('openedLink'),
}
