import { maskFor } from '#core/pages/mask'
import { sessionSignal } from '#core/session/endSession'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { http, type Response } from '#framework/http'
import { isPage } from './encodedBodies'
import { isOffLineAccess, serverError } from './offLineAccess'

export interface Call {
  method?: 'GET' | 'POST' | 'DELETE'
  body?: unknown
  headers?: Record<string, string>
  /** As a rule `patience` for a GET. What is sent may take as long as any request. */
  timeout?: number
  /** Covers the page until the reply is here, with the usual text or one of the caller's. */
  mask?: boolean | string
  /** Sends the web token, and leaves for the sign-in when the reply says that the session has ended. */
  signedIn?: boolean
  /** What a failure does; as a rule it says "Server error". */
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

/** Longer than any service takes that only looks something up. Then the user is told, and can try again. */
export const patience = 30_000

export const jsonHeader = { 'Content-Type': 'application/json' }

/** The headers of most calls. */
export const plainHeaders = () => ({
  ...jsonHeader,
  CHANNEL: 'TEST',
  LOCALE: UserInfoFactory.getUserLocale(),
})

/**
 * Calls a service for a screen. The caller goes on only with a reply that it can use: a failure has been
 * reported, an ended session has been left, and a reply for a screen or a session that has gone is dropped. The
 * mask goes in every case.
 */
export async function call<Body extends object>(
  screen: { signal: AbortSignal } | undefined,
  address: string,
  options: Call = {},
): Promise<Reply<Body>> {
  const reply = await request<Body>(screen, address, options)
  if (reply.ok) return reply
  ;(options.onFailure ?? serverError)(reply)
  return never
}

/** As `call`, but the caller deals with failures itself. */
export async function request<Body extends object>(
  screen: { signal: AbortSignal } | undefined,
  address: string,
  { method = 'POST', body, headers = plainHeaders(), signedIn, ...options }: Call = {},
): Promise<Reply<Body>> {
  const { timeout = method === 'GET' ? patience : undefined } = options
  // Taken now: by the time of the reply there may be another session, with a signal of its own.
  const sessionOver = signedIn ? sessionSignal() : undefined
  const uncover = options.mask && maskFor(screen, options.mask === true ? undefined : options.mask)
  const response = await http.send({
    address,
    method,
    body,
    timeout,
    // A GET ends with its screen: browsers would let the next one to the same address wait for it. Anything else goes
    // on, so that the service gets what was sent.
    signal: method === 'GET' ? screen?.signal : undefined,
    headers: signedIn ? { ...headers, Authorization: UserInfoFactory.getWebToken() ?? '' } : headers,
  })
  if (uncover) uncover()
  if (screen?.signal.aborted || sessionOver?.aborted) return never
  const reply = read<Body>(response)
  const hasLeft = signedIn && isOffLineAccess({ status: sessionStatus(reply) }) === false
  return hasLeft ? never : reply
}

/**
 * What a reply says about the session. Services write it into the body. A gateway may send the HTTP status alone, of
 * which only 401 and 403 are about the session: other failures are for the caller to report.
 */
function sessionStatus({ ok, status, body }: Reply<{ status?: unknown }>): unknown {
  if (ok) return body.status
  const told = 'status' in body ? body.status : status
  return [401, 403].includes(Number(told)) ? told : undefined
}

/** Nobody goes on after awaiting this. */
const never = new Promise<never>(() => {})

/** The HTTP status by which an honest gateway tells of itself. */
const badGateway = 502

function read<Body>({ status, text }: Response): Reply<Body> {
  // A hotspot or a gateway says that all is well, and shows a page of its own. The service has heard nothing.
  if (status >= 200 && status < 300 && isPage(text)) return { ok: false, status: badGateway, body: {}, text }
  try {
    const body = JSON.parse(text)
    if (body && typeof body === 'object') return { ok: status >= 200 && status < 300, status, body, text }
  } catch {
    // Not JSON: a gateway's error page, for example.
  }
  return { ok: false, status, body: {}, text }
}
