import { maskFor } from '#core/pages/mask'
import { sessionSignal } from '#core/session/endSession'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { http, type Response } from '#framework/http'
import { isOffLineAccess, serverError } from './offLineAccess'

export interface Call {
  method?: 'GET' | 'POST' | 'DELETE'
  body?: unknown
  headers?: Record<string, string>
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
  { method = 'POST', body, headers = plainHeaders(), timeout, signedIn, ...options }: Call = {},
): Promise<Reply<Body>> {
  const life = signedIn ? sessionSignal() : undefined
  const uncover = options.mask && maskFor(screen, options.mask === true ? undefined : options.mask)
  const response = await http.send({
    address,
    method,
    body,
    timeout,
    // Browsers let the next one who asks the same wait for it. What is sent arrives even when its screen has gone.
    signal: method === 'GET' ? screen?.signal : undefined,
    headers: signedIn ? { ...headers, Authorization: UserInfoFactory.getWebToken() ?? '' } : headers,
  })
  if (uncover) uncover()
  if (screen?.signal.aborted || life?.aborted) return never
  const reply = read<Body>(response)
  if (signedIn && isOffLineAccess(verdictOf(reply)) === false) return never
  return reply
}

/** Services tell of an ended session in their reply, gateways by the HTTP status alone. */
function verdictOf({ ok, status, body }: Reply<{ status?: unknown }>): { status?: unknown } {
  if (ok) return body
  const verdict: { status?: unknown } = { status, ...body }
  return [401, 403].includes(Number(verdict.status)) ? verdict : {}
}

/** Nobody goes on after awaiting this. */
const never = new Promise<never>(() => {})

function read<Body>({ status, text }: Response): Reply<Body> {
  try {
    const body = JSON.parse(text)
    if (body && typeof body === 'object') return { ok: status >= 200 && status < 300, status, body, text }
  } catch {
    // Not JSON: a gateway's error page, for example.
  }
  return { ok: false, status, body: {}, text }
}
