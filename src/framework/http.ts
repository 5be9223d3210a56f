import { pageStays } from './pageStays'

export interface Request {
  address: string
  method: 'GET' | 'POST' | 'DELETE'
  /** A request without headers of its own is not marked as encoded, and its reply is taken as it comes. */
  headers?: Record<string, string>
  body?: unknown
  timeout?: number
  /** Wants the reply as a file, not as text. */
  binary?: boolean
  /** Gives the request up. */
  signal?: AbortSignal
  /** A service gets it even when the page is closed meanwhile. */
  keepalive?: boolean
}

export interface Response {
  /** The HTTP status; 0 when no answer came. */
  status: number
  text: string
  file?: Blob
}

/** Asks services, and fetches data files. Every request passes the hooks, which may rewrite it and its reply. */
export const http = {
  timeout: 120_000,
  beforeRequest: (_request: Request): void => {},
  afterRequest: async (_request: Request, _response: Response): Promise<void> => {},

  /** Always answers: a request that fails in any way has the status 0 or the error's own. */
  async send(request: Request): Promise<Response> {
    http.beforeRequest(request)
    const response = await (request.keepalive ? lastingExchange(request) : exchange(request))
    if (!response.status) await pageStays()
    await http.afterRequest(request, response)
    return response
  },
}

// Phone shells keep the page's data files behind addresses that `fetch` refuses.
function exchange({ address, method, headers, body, timeout, binary, signal }: Request): Promise<Response> {
  return new Promise(answer => {
    const exchange = new XMLHttpRequest()
    const giveUp = () => exchange.abort()
    const end = () => {
      signal?.removeEventListener('abort', giveUp)
      const text = binary ? '' : exchange.responseText
      // Such a file arrives without an HTTP status.
      const local = exchange.status === 0 && text !== ''
      answer({ status: local ? 200 : exchange.status, text, file: binary ? exchange.response : undefined })
    }
    try {
      exchange.open(method, method === 'GET' ? fresh(address) : address)
      exchange.timeout = timeout ?? http.timeout
      if (binary) exchange.responseType = 'blob'
      for (const [name, value] of Object.entries(headers ?? {})) exchange.setRequestHeader(name, value)
      exchange.onloadend = end
      signal?.addEventListener('abort', giveUp)
      exchange.send(textOf(body))
    } catch {
      answer({ status: 0, text: '' })
    }
  })
}

/** Only `fetch` has requests that outlive their page. */
async function lastingExchange({ address, method, headers, body, timeout }: Request): Promise<Response> {
  try {
    const signal = AbortSignal.timeout(timeout ?? http.timeout)
    const reply = await fetch(address, { method, headers, body: textOf(body), signal, keepalive: true })
    return { status: reply.status, text: await reply.text() }
  } catch {
    return { status: 0, text: '' }
  }
}

const textOf = (body: unknown): string | undefined =>
  typeof body === 'string' || body === undefined ? body : JSON.stringify(body)

/**
 * The address of what services know, with the time in it: no cache on the way may answer what was true earlier. Files
 * that come with the page have addresses relative to it, and may be kept.
 */
const fresh = (address: string): string =>
  /^https?:/.test(address) ? `${address}${address.includes('?') ? '&' : '?'}_dc=${Date.now()}` : address
