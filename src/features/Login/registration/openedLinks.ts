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

type Opened = Kept<'openedLinks'>[string]

const all = () => kept.getRecord('openedLinks') ?? {}

/**
 * The links that were opened in this tab, by their own references. A link is good only once, but its user may look for
 * the one-time password, or at another page, before it has led anywhere.
 */
export const openedLinks = {
  get: (link: string): Opened | undefined => all()[link],

  /** Keeps what is needed: some services give the one-time password away as well. */
  keep(link: string, reply: Partial<LinkReply>): void {
    const { emailOTPReference, validationStatus, custName, isMobileRequired, isNRI } = reply
    const opened = { emailOTPReference, validationStatus, custName, isMobileRequired, isNRI }
    kept.setRecord('openedLinks', { ...all(), [link]: opened })
  },

  /** It is used up. */
  remove(link: string): void {
    const { [link]: _, ...others } = all()
    kept.setRecord('openedLinks', others)
  },
}
