import { type Reply, request } from '#core/services/call'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { textsOf } from '#core/services/textsOf'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import type { Asker } from '#framework/asker'
import { alert } from '#framework/MessageBox'
import { type Result, resultOf, resultText } from '../shared/results'
import { branchManagerLocale } from './branchManagerLocale'

/** An agent as the branch's list names it. */
export interface AgentListEntry {
  name: string
  agencyCode: string
  /** The development officer's. */
  doCode: string
}

/** The numbers of somebody's cards and passport, as far as they are on record. */
export interface IdentityNumbers {
  pan: string | null
  aadhar: string | null
  passportNumber: string | null
}

/** What the agency master knows of an agent. */
export interface AgentDetails extends IdentityNumbers {
  agencyCode: string
  clubCode: string
  commisiionEligibilityCode: string
  doofficerCode: string
  branchCode: string
  name: string
  dob: string
  gender: string
  email: string
  mobile: string
  subCode: string
}

export interface ServiceReply {
  status: number | string
  resultInfoList: Result[]
  agentDetails: AgentDetails | null
}

/** Asks the services something about one agent. They have done it only when their reply, too, has status 200. */
export async function askAbout(
  screen: Asker,
  address: string,
  agencyCode: string,
  headers?: Record<string, string>,
): Promise<Reply<ServiceReply>> {
  const reply = await request<ServiceReply>(screen, address, {
    mask: true,
    headers,
    signedIn: true,
    body: { agencyCode: String(agencyCode).trim().toUpperCase() },
  })
  return { ...reply, ok: reply.ok && Number(reply.body.status) === 200 }
}

export const say = (text: string): Promise<'ok'> => alert(words.ALERT, text)

/** Says what came of a request: by its code, or that there is no answer. */
export const sayResult = ({ ok, body }: Reply<ServiceReply>): Promise<'ok'> =>
  say(resultText(ok && resultOf(body)?.resultCode))

const text = locale.getConfigs(branchManagerLocale)
const genders: Record<string, string> = { M: text.MALE, F: text.FEMALE }

export const genderName = (gender: string): string => genders[gender] ?? ''

const identityNumbers = ['pan', 'aadhar', 'passportNumber'] as const

/**
 * The identity numbers as they travel: encrypted, what was typed before what is on record. A service that got none
 * would take it that there is none. Nothing when they can't be encrypted.
 */
export async function hideNumbers(
  screen: Asker,
  onRecord: IdentityNumbers,
  typed: Partial<IdentityNumbers>,
): Promise<Record<keyof IdentityNumbers, string> | undefined> {
  const numbers = textsOf(onRecord, identityNumbers)
  for (const name of identityNumbers) {
    const number = typed[name] || numbers[name]
    numbers[name] = number && (await Qevsecureutil.hideSecret(screen, number))
    if (number && !numbers[name]) return undefined
  }
  return numbers
}
