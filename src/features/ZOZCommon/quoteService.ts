import { type Call, hasAnswered, jsonHeader, type Reply, request } from '#core/services/call'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { zvbase64 } from '#core/services/zvbase64'
import { restartTimer } from '#core/session/sessionTimer'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import type { Asker } from '#framework/asker'
import { alert } from '#framework/MessageBox'
import { markup } from '#framework/markup'
import { router } from '#framework/router'
import { qnicommonLocale } from './qnicommonLocale'
import { records } from './records'
import type { ReplyEnvelope } from './serviceTypes'

const text = locale.getConfigs(qnicommonLocale)

export const isSignedIn = (): boolean => !!UserInfoFactory.getWebToken()

/** How long a call may take that doesn't cover the page. Slow services get it done, and one that hangs holds up no other. */
export const inBackground = 20_000

/** What every call of a quote service has. The `status` in its reply is about the quote, and never about the session. */
export const quoteCall = (): Call => ({ headers: jsonHeader, signedIn: isSignedIn(), ownStatus: true })

/**
 * Calls a quote service. The caller looks at `ok`: each screen has its own way on after a failure. A service that has
 * nothing to tell may send an empty reply.
 */
export async function callQuoteService<Body extends object>(
  asker: Asker,
  address: string,
  options: Pick<Call, 'method' | 'body' | 'mask' | 'reads' | 'question' | 'timeout' | 'keepalive'> = {},
): Promise<Reply<Body>> {
  // Without the key, a body lacks the numbers and names that have to be hidden.
  if (options.body && !Qevsecureutil.qevpkfe.ready) {
    await Qevsecureutil.loadKey(asker)
    return { ok: false, status: 0, body: {}, text: '' }
  }
  const reply = await request<Body>(asker, address, { ...quoteCall(), ...options })
  restartTimer()
  return { ...reply, ok: hasAnswered(reply) }
}

/** Whether a service has done what it was asked for. Some refuse in a reply that arrives well. */
export const isHandled = ({ status }: ReplyEnvelope): boolean => !status || Number(status) === 200

/** Says something that the user must have read before it goes on. The texts are our own and may hold line breaks. */
export const say = (message: string): Promise<unknown> => alert(text.TITLE_ALERT, markup(message), text.OK)

/** A route of the journey, with the quote's number where the services keep the quote. */
export const quoteRoute = (path: string, quoteNumber = records.QNIQUOTE?.userInfo.quoteNumber): string =>
  isSignedIn() && quoteNumber ? `${path}/${zvbase64.checkAndEncode(quoteNumber)}` : path

/** Back to an earlier screen, from one to which the way back shall not lead again. */
export function backTo(path: string, quoteNumber: string): void {
  if (`${router.previous}/`.startsWith(`${path}/`)) history.back()
  else router.replace(quoteRoute(path, quoteNumber))
}

/** Stands in a route that can't do without a number, where the quote has none. */
const noNumber = 'new'

/** The route to an illustration tells where the agent came from. It always has a last part. */
export const illustrationRoute = (from: 'viewvariation' | 'comparequote' | 'ulip'): string => {
  const path = `zoz/illustration/${from}`
  const route = quoteRoute(path)
  return route === path ? `${path}/${noNumber}` : route
}

/** The number in a route, as `quoteRoute` wrote it: only ids of the services' own kind are encoded there. */
export function numberIn(id: string): string {
  if (id === noNumber) return ''
  const number = zvbase64.removeHiddenCharacters(zvbase64.decode(id))
  return zvbase64.checkAndEncode(number) === number ? id : number
}

/** An id at the end of a service's address. It may not lead to another one. */
export function addressPart(id: string): string {
  const part = encodeURIComponent(zvbase64.checkAndEncode(id))
  if (!part || /^\.+$/.test(part)) throw new Error('This is no id')
  return part
}
