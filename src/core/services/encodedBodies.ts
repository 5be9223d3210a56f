import { http, type Request, type Response } from '#framework/http'
import { encodeJson, readResponse } from './Base64Encode'

/** Addresses whose bodies travel as they are. A reply is still decoded when its request was marked by hand. */
const plain = ['corvane-platform-services', 'sales/dashboard', 'feedback/saveFeedback', 'json']
const mark = 'accept-encryption'

export function isJson(value: unknown): boolean {
  try {
    JSON.parse(String(value))
    return true
  } catch {
    return false
  }
}

/** Whether a page came in place of a service's answer. Those are JSON, or encoded in letters and digits. */
export const isPage = (text: string): boolean => /^\s*</.test(text)

/** Encodes the bodies of all requests from here on, and decodes their replies before any caller sees them. */
export function encodeBodies(): void {
  http.beforeRequest = (request: Request) => {
    const { address, headers, body } = request
    if (!address || plain.some(part => address.includes(part))) return
    if (headers) request.headers = { ...headers, [mark]: 'EDB' }
    if (!body) return
    const value = typeof body === 'string' && isJson(body) ? JSON.parse(body) : body
    request.body = encodeJson(JSON.stringify(value))
  }

  http.afterRequest = async ({ address, headers }: Request, response: Response) => {
    if (address.includes(plain[0]) || headers?.[mark] !== 'EDB' || isPage(response.text)) return
    // What was never encoded may decode to nothing at all.
    response.text = (await readResponse(response.text)) || response.text
  }
}
