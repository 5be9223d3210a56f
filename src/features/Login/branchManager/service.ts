import { type Reply, request } from '#core/services/call'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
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

/** What the agency master knows of an agent. */
export interface AgentDetails {
  agencyCode: string
  clubCode: string
  commisiionEligibilityCode: string
  doofficerCode: string
  branchCode: string
  name: string
  pan: string | null
  dob: string
  gender: string
  email: string
  mobile: string
  subCode: string
  aadhar: string | null
  passportNumber: string | null
}

export interface ServiceReply {
  status: number | string
  resultInfoList: Result[]
  agentDetails: AgentDetails | null
}

/** Asks the services something about one agent. They have done it only when their reply, too, has status 200. */
export async function askAbout(
  screen: { signal: AbortSignal },
  address: string,
  agencyCode: string,
): Promise<Reply<ServiceReply>> {
  const reply = await request<ServiceReply>(screen, address, {
    mask: true,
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

/** Numbers of the earlier portal begin with the country's. */
export const tenDigits = (mobile: string | null | undefined): string =>
  String(mobile ?? '').replace(/^91(\d{10})$/, '$1')

/** Numbers of identity cards as they travel: those that were typed, encrypted. Nothing when that can't be done. */
export async function hideNumbers(
  typed: Record<string, string>,
): Promise<Record<string, string> | undefined> {
  const hidden: Record<string, string> = {}
  for (const [name, number] of Object.entries(typed)) {
    if (!number) continue
    hidden[name] = await Qevsecureutil.hideSecret(number)
    if (!hidden[name]) return undefined
  }
  return hidden
}
