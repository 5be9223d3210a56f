import { once } from 'node:events'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { Base64Encode, encodeJson } from '#core/services/Base64Encode'
import { built } from '../config/index'
import { agentEndpoints } from './agent'
import { headerEndpoints } from './agent/header'
import { applicationEndpoints } from './applications'
import { catalogueEndpoints } from './content/catalogue'
import { marketingEndpoints } from './content/marketing'
import { pageEndpoints } from './content/pages'
import { misfit, nameOf, type Sent, wrong } from './contract'
import { contractOf } from './contracts'
import { feedbackEndpoints } from './feedback'
import { serveFile } from './files'
import { locatorEndpoints } from './locators'
import { branchManagerEndpoints } from './login/branchManager'
import { recoveryEndpoints } from './login/recovery'
import { registrationEndpoints } from './login/registration'
import { signInEndpoints } from './login/signIn'
import { staffEndpoints } from './login/staff'
import { mapEndpoints } from './maps'
import { allowOtherOrigins } from './otherOrigins'
import { paymentEndpoints } from './payment'
import { quoteEndpoints } from './quotes'
import { State } from './state'

/**
 * Stands in for the insurer's services, for development and tests. It keeps everything in memory and speaks as
 * they do: encoded bodies, encrypted fields, checked headers and result codes.
 */

export interface Call {
  state: State
  body: Record<string, unknown>
  headers: IncomingMessage['headers']
  query: URLSearchParams
  /** What follows the endpoint's address, where that ends in a slash. */
  rest: string
  /** The address from which the content service has its pictures, pages and films. */
  content: string
}

/** Answers with a body, or with a status other than 200 and a body. */
export type Endpoint = (call: Call) => unknown

export class Refused {
  constructor(
    readonly status: number,
    readonly body: unknown = '',
  ) {}
}

export const endpoints: Record<string, Endpoint> = {
  ...signInEndpoints,
  ...recoveryEndpoints,
  ...registrationEndpoints,
  ...staffEndpoints,
  ...branchManagerEndpoints,
  ...agentEndpoints,
  ...headerEndpoints,
  ...catalogueEndpoints,
  ...pageEndpoints,
  ...applicationEndpoints,
  ...feedbackEndpoints,
  ...paymentEndpoints,
  ...quoteEndpoints,
  ...marketingEndpoints,
  ...locatorEndpoints,
  ...mapEndpoints,
}

/** "hang" never answers, and "slow" does so after a while. */
type Fault = 'hang' | 'slow' | Refused | string | object

export interface Services {
  address: string
  /** Where the content is, if not here. */
  content?: string
  /** The origins of portals on other hosts. */
  portals: string[]
  state: State
  /** Answers in place of the endpoints, by a part of their address. */
  broken: Map<string, Fault>
  /** The requests to the services so far. */
  log: { address: string; body: unknown; headers: IncomingMessage['headers'] }[]
  /** Requests and answers so far that were not as agreed. */
  misfits: string[]
  close(): void
}

export async function startServices(port = 0, folder = built): Promise<Services> {
  const services: Services = {
    address: '',
    portals: [],
    state: new State(),
    broken: new Map(),
    log: [],
    misfits: [],
    close: () => server.close(),
  }

  const server = createServer(async (request, response) => {
    const { searchParams: query, pathname } = new URL(services.address + request.url?.slice(1))
    allowOtherOrigins(request, response, services.portals)
    if (request.method === 'OPTIONS') return response.end()

    const path = pathname.slice(1)
    if (!nameOf(path, endpoints)) return serveFile(folder, pathname, request, response)

    const { method, headers } = request
    const encoded = headers['accept-encryption'] === 'EDB'
    const body = read(await textOf(request), encoded)
    services.log.push({ address: path, body, headers })
    await send(response, await answerTo(services, path, { method, headers, query, body }), encoded)
  })

  await once(server.listen(port, '127.0.0.1'), 'listening')
  services.address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`
  services.state.portal = services.address
  return services
}

/** What an endpoint answers to a request that is as agreed, or the fault that stands in its place. */
async function answerTo(services: Services, path: string, sent: Sent): Promise<unknown> {
  const name = nameOf(path, endpoints) ?? ''
  const note = (complaint: string) => {
    services.misfits.push(`${name}: ${complaint}`)
    if (!process.env.VITEST) console.error(`${name}: not as agreed\n${complaint}`)
  }
  const contract = contractOf(path, sent.method)
  const complaint = contract && misfit(contract, sent)
  if (complaint) {
    note(complaint)
    return new Refused(400)
  }
  const fault = [...services.broken].find(([part]) => path.includes(part))?.[1]
  if (fault === 'hang') return new Promise(() => {})
  if (fault === 'slow') await new Promise(done => setTimeout(done, 2000))
  else if (fault !== undefined) return fault
  const { state, address, content = address } = services
  try {
    // The page in which somebody signs in says where e-mails shall lead.
    const { redirecturl } = sent.headers
    if (redirecturl) state.portal = new URL('..', String(redirecturl)).href
    const answer = await endpoints[name]({ ...sent, state, rest: path.slice(name.length), content })
    const slip = contract?.reply && !(answer instanceof Refused) && wrong(contract.reply, answer)
    if (slip) note(`the answer: ${slip}`)
    return answer
  } catch (error) {
    // A request that makes no sense must not end the services for everyone.
    console.error(`${name}:`, error)
    return new Refused(500)
  }
}

function read(text: string, encoded: boolean): Record<string, unknown> {
  // A form that the page itself was sent away with.
  if (/^\w+=/.test(text)) return Object.fromEntries(new URLSearchParams(text))
  try {
    return JSON.parse(encoded ? Base64Encode.decodeResponse(text) : text) ?? {}
  } catch {
    return {}
  }
}

async function send(response: ServerResponse, answer: unknown, encoded: boolean) {
  const { status, body } = answer instanceof Refused ? answer : { status: 200, body: answer }
  response.statusCode = status
  if (typeof body === 'string') return response.end(body)
  if (body instanceof Blob) {
    response.setHeader('Content-Type', body.type)
    // Whoever has uploaded it gets no rights here, however it is opened. PDFs and films have none, and some browsers
    // show none so.
    if (!/^(application\/pdf$|video\/|audio\/)/.test(body.type))
      response.setHeader(
        'Content-Security-Policy',
        'sandbox allow-popups allow-popups-to-escape-sandbox allow-downloads',
      )
    return response.end(Buffer.from(await body.arrayBuffer()))
  }
  response.setHeader('Content-Type', 'application/json')
  const json = JSON.stringify(body)
  response.end(encoded ? encodeJson(json) : json)
}

async function textOf(request: IncomingMessage): Promise<string> {
  const parts: Buffer[] = []
  for await (const part of request) parts.push(part)
  return Buffer.concat(parts).toString()
}
