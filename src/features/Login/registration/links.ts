import { covered } from '#core/pages/mask'
import { plainHeaders, request } from '#core/services/call'
import { locale } from '#core/texts/locale'
import { anybody } from '#framework/asker'
import { markup } from '#framework/markup'
import { router } from '#framework/router'
import { showInShell } from '../LoginLandingPage'
import { messageview } from '../shared/MessageView'
import { refusalCode } from '../shared/ServiceForm'
import { type LinkReply, openedLinks } from './openedLinks'
import { registrationLocale } from './registrationLocale'

/** What the links in e-mails to customers have in common. */

const text = locale.getConfigs(registrationLocale)
const { title } = locale.getConfigs({
  IN_En: { title: 'Verify your Account' },
  IN_Hi: { title: 'अपना खाता सत्यापित करें' },
})

const expired: Record<string, string> = {
  30514: text.ID_EMAIL_EXPIRED,
  30521: text.ID_Register_Error_mail_link_expiry,
}

export const showVerification = (makeView: Parameters<typeof showInShell>[0]): void =>
  showInShell(makeView, title)

/**
 * Says what has been reached. The link is used up: whoever loads the page again, or comes back, finds the sign-in. That has
 * another address of its own, to which the page's links lead.
 */
export function showDone(link: string, reached: string, under = title): void {
  openedLinks.remove(link)
  router.rename('BackToMLogin')
  showInShell(() => messageview({ text: reached }), under)
}

/** Says that the contact is confirmed. */
export const showVerified = (link: string): void => showDone(link, text.ID_Register_email_verified_match_msg)

export const showLinkFailure = (reason = text.ID_LOGIN_GENERIC_TEXT): void =>
  showVerification(() => messageview({ isSuccess: false, text: markup(reason) }))

/** Has a service check a link, and goes on with its answer. A link that can't be used leads to a page that says why. */
export async function checkLink(
  address: string,
  body: Record<string, unknown> & { otpReference: string },
  goOn: (reply: Partial<LinkReply>) => void,
  RedirectURL?: string,
): Promise<void> {
  const link = body.otpReference
  const opened = openedLinks.get(link)
  if (opened) return goOn(opened)
  const headers = RedirectURL ? { ...plainHeaders(), RedirectURL } : plainHeaders()
  const check = async () => {
    const reply = await request<LinkReply & { errorCode: string }>(anybody(), address, { headers, body })
    const { validationStatus, isNRI } = reply.body
    // Whoever has gone to another page meanwhile wants to come back.
    if (reply.status === 200 && String(validationStatus ?? isNRI ?? '')) openedLinks.keep(link, reply.body)
    return reply
  }
  const reply = await covered(router.way, check())
  // Whoever has come back already has asked twice, and only one of the answers is good.
  const answer = openedLinks.get(link)
  if (answer) goOn(answer)
  else showLinkFailure(expired[refusalCode(reply)])
}
