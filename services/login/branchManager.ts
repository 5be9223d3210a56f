/*
 * Confirms the records of new staff, links new sign-ups to accounts that exist already, and lets
 * branch managers invite agents. An agent's signUp becomes pending in openAccess, which mails a
 * link and stores its key in state.invitations; acceptInvitation uses up that key, sets validated
 * and supplies the account. When confirmRecord or checkAccountLink finds an existing account, its
 * reply carries validUsers and userData, which confirmAccount expects back. The handlers change
 * the records in the shared state in place.
 */
import { randomUUID } from 'node:crypto'
import { decrypt } from '../secrets'
import { type Call, type Endpoint, Refused } from '../server'
import type { Account, State } from '../state'
import type { BranchAgent } from './branch'
import { employee, refusedPassword, result } from './staff'

/** The first sign-in of staff, and what branch managers do for their agents. */

interface IdentityNumbers {
  pan: string | null
  aadhar: string | null
  passportNumber: string | null
}

/**
 * The identity numbers in a record that comes back. Nothing when one is missing that is on record, or when something
 * else came for it.
 */
function numbersIn(details: Record<string, string>, onRecord: IdentityNumbers): IdentityNumbers | undefined {
  // Works on a copy, so a refusal halfway leaves the record as it was. openAccess passes a whole
  // agent, whose other fields come along unchanged.
  const numbers = { ...onRecord }
  for (const name of ['pan', 'aadhar', 'passportNumber'] as const) {
    const number = decrypt(details[name])
    // X is a capital too, so a masked number such as XXXXXXXX1234 would pass the pattern; the
    // second test refuses it.
    const isNumber = /^[A-Z\d]{8,12}$/.test(number) && !number.includes('XXXX')
    // An empty field passes only where the record has no number either. One bad field refuses the
    // whole record.
    if (!isNumber && (details[name] || onRecord[name])) return undefined
    numbers[name] = number || null
  }
  return numbers
}

/** The employee has confirmed the record. */
const confirmRecord: Endpoint = ({ state, body }) => {
  const details = body.employeeDetails as Record<string, string>
  const { emailId, mobile } = details
  const account = state.find(emailId)
  if (!account?.isNew || !numbersIn(details, employee(account))) return result('BM00020')
  const { sameAs } = account
  // This person has another account already. The employee stays new and gets no token here;
  // confirmAccount finishes the job once the password of the other account is proved.
  if (sameAs) return { ...result('00'), validUsers: sameAs, userData: account.userId, roles: 'CUSTOMER' }
  Object.assign(account, { mobile, isNew: false })
  return { ...result('BM00019'), accesstoken: state.signIn(account) }
}

/** Somebody who has an account already has confirmed it. An agent goes on with its password. */
const confirmAccount: Endpoint = ({ state, body }) => {
  const existing = state.find(body.exitinguserid)
  // The account signed in to must be the very one named in validUsers; a different one is refused
  // before its password is looked at.
  if (!existing || existing.userId !== body.validUsers) return result('BM00005')
  if (refusedPassword(existing, decrypt(body.exitingpassword))) return result('BM00021')
  // userData is either the user id of a new employee, from confirmRecord, or the key of an
  // invitation, from checkAccountLink. Whatever doesn't name a new employee is tried as an
  // invitation. The local name hides the imported employee function.
  const employee = state.find(body.userData)
  if (employee?.isNew) {
    employee.isNew = false
    return { ...result('BM00019'), accesstoken: state.signIn(employee) }
  }
  const agent = acceptInvitation(state, String(body.userData))
  if (agent) agent.password = existing.password
  return result(agent ? 'BM00019' : 'BM00027')
}

/**
 * Only looks the invitation up and leaves it in place, because confirmAccount still has to use it.
 */
const checkAccountLink: Endpoint = ({ state, body }) => {
  const emailData = decodeURIComponent(String(body.emailData))
  const agent = state.branchAgents.find(each => each.agencyCode === state.invitations.get(emailData))
  // The test for a set emailId matters: without an agent both sides could be undefined, and the
  // first account that has no address would pass for the owner.
  const owner = state.accounts.find(({ emailId }) => emailId && emailId === agent?.email)
  return owner ? { ...result('BM00028'), validUsers: owner.userId, userData: emailData } : result('BM00027')
}

/**
 * The code is read from the top of the body unless the caller hands one over, as openAccess does
 * with its nested details.
 */
const agentOf = ({ state, body }: Call, code: unknown = body.agencyCode) =>
  state.branchAgents.find(({ agencyCode }) => agencyCode === code)

/** Lets branch managers alone. */
const forManagers =
  (endpoint: Endpoint): Endpoint =>
  call =>
    call.state.tokens.get(String(call.headers.authorization))?.role === 'CLASS_1_OFFICER'
      ? endpoint(call)
      : new Refused(401, { status: 401 })

/** Mails the link with which an agent sets the first password, or confirms the account of the same address. */
function invite({ state }: Call, { agencyCode, email }: BranchAgent): 'BM00013' | 'BM00014' {
  // The random part gives every mail its own key, so resending adds an invitation beside the
  // earlier one.
  const emailData = `${agencyCode}/${randomUUID()}=`
  const isKnown = state.accounts.some(({ emailId }) => emailId === email)
  state.invitations.set(emailData, agencyCode)
  state.mail(agencyCode, `Varnel/#${isKnown ? 'DuplicateUser' : 'OtpPassword'}/${emailData}`)
  return isKnown ? 'BM00014' : 'BM00013'
}

const listAgents: Endpoint = ({ state: { branchAgents } }) => {
  // Without an argument it lists everybody. Only three fields go out, since the contract for these
  // lists is strict and refuses others.
  const list = (isListed = (_: BranchAgent) => true) =>
    branchAgents.filter(isListed).map(({ name, agencyCode, doCode }) => ({ name, agencyCode, doCode }))
  return {
    status: 200,
    resultInfoList: [],
    agents: list(),
    validatedUsers: list(({ signUp }) => signUp === 'validated'),
    pendingUsers: list(({ signUp }) => signUp === 'pending'),
  }
}

/** An agent's record as the agency master has it. */
const recordOf = ({ doCode, signUp: _, ...known }: BranchAgent) => ({
  ...known,
  clubCode: 'BM',
  commisiionEligibilityCode: 'C1',
  doofficerCode: doCode,
  branchCode: '97A',
  subCode: '',
})

const findAgent: Endpoint = call => {
  const agent = agentOf(call)
  if (!agent) return { ...result('BM00012'), agentDetails: null }
  // Pending agents are still offered; only those who have finished signing up are turned away.
  if (agent.signUp === 'validated') return { ...result('BM00007'), agentDetails: null }
  return { ...result('BM00008'), agentDetails: recordOf(agent) }
}

const openAccess: Endpoint = call => {
  const details = call.body.agentDetails as Record<string, string>
  const agent = agentOf(call, details.agencyCode)
  if (!agent) return result('BM00012', 'Agent Details Not Found')
  const numbers = numbersIn(details, agent)
  if (!numbers) return result('BM00020', 'Invalid Input')
  // The new address has to be in the record before invite runs, which compares it with the
  // accounts' addresses to choose the page and the result code.
  Object.assign(agent, numbers, { email: details.email, mobile: details.mobile, signUp: 'pending' })
  return result(invite(call, agent))
}

const resendInvitation: Endpoint = call => {
  const agent = agentOf(call)
  // An unknown agent gives undefined here and so gets the same answer as one who isn't pending.
  if (agent?.signUp !== 'pending') return result('BM00032')
  invite(call, agent)
  return result('BM00033')
}

/** An agent has followed the link: from now on there is an account. */
export function acceptInvitation(state: State, emailData: string): Account | undefined {
  const agent = state.branchAgents.find(each => each.agencyCode === state.invitations.get(emailData))
  // Deleted after the lookup, which needs it, and before the check, so a key works once whatever
  // comes of it.
  state.invitations.delete(emailData)
  if (!agent) return undefined
  agent.signUp = 'validated'
  // An account under the agency code is reused; a new one is added only when there is none.
  return state.find(agent.agencyCode) ?? state.addAgent(agent.agencyCode, agent.name)
}

const agentContact: Endpoint = call => {
  const agent = agentOf(call)
  const account = call.state.find(call.body.agencyCode)
  const email = `${account?.name.replace(' ', '.').toLowerCase()}@agents.qev.example`
  const details = account && { agencyCode: account.userId, name: account.name, mobile: '9840012345', email }
  // The agency master's record comes first, then what little the account yields, then null.
  // Without an account the address above is still put together, but details is undefined and it
  // goes unused.
  const agentDetails = agent ? recordOf(agent) : (details ?? null)
  return { ...result(agentDetails ? '00' : 'BM00012'), agentDetails }
}

export const branchManagerEndpoints: Record<string, Endpoint> = {
  'BFFService/login/branchmanager/submit': confirmRecord,
  'BFFService/login/confirm': confirmAccount,
  'BFFService/login/agent/duplicate/validlink': checkAccountLink,
  'BFFService/login/branchmanager/agents': forManagers(listAgents),
  'BFFService/login/agent/signup': forManagers(findAgent),
  'BFFService/login/agent/submit': forManagers(openAccess),
  'BFFService/login/mail/resend': forManagers(resendInvitation),
  'BFFService/login/agent/getAgContact': agentContact,
  'BFFService/login/agent/updateAgContact': forManagers(call =>
    agentOf(call) ? result('00') : result('BM00012', 'Agent Details Not Found'),
  ),
}
