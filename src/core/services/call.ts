import { covered } from '#core/pages/mask'
import { checkToken } from '#core/session/checkToken'
import { sessionSignal } from '#core/session/endSession'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { type Asker, never } from '#framework/asker'
import { http, type Response } from '#framework/http'
import { isPage } from './encodedBodies'
import { isOffLineAccess } from './offLineAccess'
import { replaceQuestion } from './replaceQuestion'

export interface Call {
  method?: 'GET' | 'POST' | 'DELETE'
  body?: unknown
  headers?: Record<string, string>
  timeout?: number
  /** Covers the page until the reply is here, with the usual text or one of the caller's. */
  mask?: boolean | string
  /** Only looks something up, as a GET does: the page isn't covered for long, and the call ends with its screen. */
  reads?: boolean
  /**
   * What is looked up: of several answers to the same question, a screen gets the one that it asked for last. As a rule
   * the address says it. A screen that shows the answer from one address in place of that from another, such as those to
   * two searches, gives both the same name here.
   */
  question?: string
  /** The service gets it even when the page is closed meanwhile. */
  keepalive?: boolean
  /** Sends the web token, and leaves for the sign-in when the session has ended. */
  signedIn?: boolean
  /** The `status` in this service's replies is about what was asked, and says nothing of the session. */
  ownStatus?: boolean
  /** What a failure does where the caller doesn't see it; as a rule it says "Server error". */
  onFailure?: (reply: Reply<object>) => void
}

export interface Reply<Body> {
  /** The service answered, and with a record. */
  ok: boolean
  /** The HTTP status; 0 when no answer came. */
  status: number
  /** What the service sent, and an empty record when it sent nothing that can be read. */
  body: Partial<Body>
  /** The same as it came. */
  text: string
}

export const jsonHeader = { 'Content-Type': 'application/json' }

/** The headers of most calls. */
export const plainHeaders = () => ({
  ...jsonHeader,
  CHANNEL: 'TEST',
  LOCALE: UserInfoFactory.getUserLocale(),
})

/**
 * Asks a service for somebody, and gives its reply. A failure is a reply, too: `ok` says whether there is a record that the
 * caller can use. Nobody goes on when an ended session has been left, nor with a reply for an asker or a session that has
 * gone, or to a question that was asked again. The mask goes in every case.
 */
export async function request<Body extends object>(
  asker: Asker,
  address: string,
  { method = 'POST', body, headers = plainHeaders(), signedIn, ...options }: Call = {},
): Promise<Reply<Body>> {
  const { mask, timeout, keepalive, ownStatus } = options
  const { reads = method === 'GET', question = address } = options
  const token = signedIn && UserInfoFactory.getWebToken()
  // Taken now: by the time of the reply there may be another session, with a signal of its own.
  const sessionOver = signedIn ? sessionSignal() : undefined
  // What only looks something up ends with its asker, or when it is asked again: browsers have few connections to a
  // service, and one that hangs would hold up all that comes next. Anything else goes on, so that the service gets it.
  const life = reads ? replaceQuestion(asker, question) : asker.signal
  const sent = http.send({
    address,
    method,
    body,
    timeout,
    keepalive,
    signal: reads ? life : undefined,
    headers: token ? { ...headers, Authorization: token } : headers,
  })
  if (mask) void covered(asker, sent, { reads, text: mask === true ? undefined : mask })
  const response = await sent
  const isGone = () => life.aborted || sessionOver?.aborted
  if (isGone()) return never()
  const reply = read<Body>(response)
  const hasLeft = signedIn && (await leavesSession(reply, ownStatus))
  if (hasLeft || isGone()) return never()
  // Whoever may stay signed in has been refused all the same: that is no empty list.
  return signedIn && isRefusal(reply) ? { ...reply, ok: false } : reply
}

const isRefusal = ({ status, body }: Reply<{ status?: unknown }>) =>
  [401, 403].includes(Number(body.status ?? status))

/**
 * Leaves for the sign-in when the session is over. Most services say so in the reply itself. A refusal by the HTTP
 * status alone may as well mean that the user has no right to this one service: the token service knows.
 */
async function leavesSession(reply: Reply<{ status?: unknown }>, ownStatus?: boolean): Promise<boolean> {
  const { ok, body } = reply
  const tells = 'status' in body && !ownStatus
  if (ok && tells) return isOffLineAccess(body) === false
  if (!isRefusal(reply)) return false
  return tells ? isOffLineAccess({ status: 401 }) === false : (await checkToken()) === false
}

/** Whether an HTTP status says that a request has done what it should. */
export const isSuccess = (status: number): boolean => status >= 200 && status < 300

/** Whether there is an answer, if only an empty one: a service that has nothing to tell may send nothing at all. */
export const hasAnswered = ({ ok, status, text }: Reply<object>): boolean =>
  ok || (isSuccess(status) && !text)

/** Whether nobody knows what became of a request: the connection was lost, or a gateway waited too long. */
export const hasNoAnswer = ({ status }: Reply<object>): boolean => status === 0 || status === 504

/** The HTTP status by which an honest gateway tells of itself. */
const badGateway = 502

function read<Body>({ status, text }: Response): Reply<Body> {
  // A hotspot or a gateway says that all is well, and shows a page of its own. The service has heard nothing.
  if (isSuccess(status) && isPage(text)) return { ok: false, status: badGateway, body: {}, text }
  try {
    const body = JSON.parse(text)
    if (body && typeof body === 'object') return { ok: isSuccess(status), status, body, text }
  } catch {
    // Not JSON: a gateway's error page, for example.
  }
  return { ok: false, status, body: {}, text }
}
