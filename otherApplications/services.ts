import { type Call, jsonHeader, type Reply, request } from '#core/services/call'
import { serverError } from '#core/services/offLineAccess'
import { session } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { type Asker, never } from '#framework/asker'
import { http } from '#framework/http'
import { ask } from '#framework/MessageBox'
import { UserInfoFactory } from './UserInfoFactory'

const text = locale.getConfigs({
  IN_En: { CONFIRMATION: 'Confirmation', CALL: 'Are you sure you want to make a call ?' },
  IN_Hi: { CONFIRMATION: 'पुष्टि', CALL: 'क्या आप वाकई कॉल करना चाहते हैं?' },
})

/** As `request`, but reports a failure itself: the caller goes on only with a reply that it can use. */
export async function call<Body extends object>(
  screen: Asker,
  address: string,
  options: Call = {},
): Promise<Reply<Body>> {
  const reply = await request<Body>(screen, address, options)
  if (reply.ok) return reply
  ;(options.onFailure ?? serverError)(reply)
  return never()
}

/** A ticket that opens the analytics reports; nothing when the service gives none. */
export async function generateAnalyticsTicket(user?: {
  userName: string
  userDir: string
}): Promise<string | null> {
  const name = kept.get('profileUserName') || 'Analytics_UserName'
  const userDir = kept.get('profileUserName') ? `${name}_Dir` : 'Analytics_User_Dir'
  const { body } = await request<{ data: string }>(
    session(),
    `${SERVER_IP_ADDRESS}BFFService/analyticsservice/generateTicket`,
    { signedIn: true, headers: jsonHeader, body: user ?? { userName: name, userDir } },
  )
  try {
    return JSON.parse(body.data ?? '').Ticket ?? null
  } catch {
    return null
  }
}

/** Calls a number, if the user agrees. */
export async function onPhoneDiallerTap(number: string): Promise<void> {
  const buttons = { yes: words.YES, no: words.NO }
  if ((await ask({ title: text.CONFIRMATION, text: text.CALL, buttons })) === 'yes')
    location.href = `tel:${number.replace(/[^\d+]/g, '')}`
}

/** The page of a plan, or whatever else is at an address, as a text. */
export const getProductPlanDetails = async (address: string): Promise<string> =>
  (await http.send({ method: 'GET', address })).text

/** An address that has a place for the page's language. */
export const formURL = (template = ''): string => template.replace('{0}', UserInfoFactory.getUserLocale())
/** An address that has a place for the domain of the user's services. */
export const formDomainURL = (template = ''): string =>
  template.replace('{0}', UserInfoFactory.getFullDomain())
