import { share } from '#core/services/downloads'
import { agentDetails } from '#core/session/agentDetails'
import { osName } from '#platform/device'
import { safeAddress } from '#platform/safeAddress'
import { session } from '#platform/session'

type Message = (title: string, name: string, mobile: string | number, email: string) => string

const withThanks =
  (kind: string): Message =>
  (title, name, mobile, email) =>
    `${title} ${kind} from QEV India, Thank you,${name}${mobile}${email}`

/** What a customer reads beside a file that the agent sends, after "Dear Customer, Please find ". */
const messages = {
  poster: (title, name, mobile, email) =>
    `${title} poster from QEV India, Thankyou, ${name} ${mobile} , ${email}`,
  video: (title, name, mobile, email) =>
    `${title} video from QEV India, Thankyou ,${name} ${mobile} ,${email} `,
  circular: withThanks('circular'),
  brochure: withThanks('brochure'),
  form: withThanks('form'),
} satisfies Record<string, Message>

export type SharedKind = keyof typeof messages

/** Lets the agent send a customer the file of a feed's item. */
export function shareItem(
  kind: SharedKind,
  { title = '', contentFile }: { title?: string; contentFile?: string },
): void {
  const { mobileNumber, emailId } = agentDetails()
  const message = messages[kind](title, session.get('profileUserName'), mobileNumber, emailId)
  const asLink = kind === 'video' || (kind === 'poster' && osName() === 'iOS')
  shareAddress(`Dear Customer, Please find ${message}`, contentFile, asLink)
}

/** Sends a message with a file attached, or with a link at its end. */
export function shareAddress(message: string, address: unknown, asLink: boolean): void {
  const url = safeAddress(address)
  if (!url) return
  share(asLink ? { message: `${message}Url:`, files: [], url } : { message, files: [url] })
}
