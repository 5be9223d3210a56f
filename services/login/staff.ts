import { randomUUID } from 'node:crypto'
import { decrypt } from '../secrets'
import { type Call, type Endpoint, Refused } from '../server'
import type { Account, State } from '../state'
import type { BranchAgent } from './branch'

/** The sign-ins of staff and of group schemes, and what branch managers do for their agents. */

/** What the sign-in services say, by the code that the portal knows it by. */
export const result = (resultCode: string, resultDesc = '') => ({
  status: 200,
  resultInfoList: [{ resultCode, resultDesc }],
})

const inGroupScheme = ({ role = '' }: Account) => role.startsWith('GROUP')

/** Says what is wrong with a password, and counts. */
export function refusedPassword(account: Account, password: string): string | undefined {
  if (account.failures >= 6) return '30501'
  if (account.password && password === account.password) {
    account.failures = 0
    return undefined
  }
  account.failures++
  return account.failures >= 3 ? '30562' : '30507'
}

const userData = ({ name }: Account) => ({
  name,
  lastAccessTime: '2026-12-31 18:05:00',
  isGovtIdExists: true,
})

function authenticate(call: Call, role: unknown): unknown {
  const { state, body } = call
  const account = state.accounts.find(each => each.userId === body.userId && each.role === role)
  if (!account) return { ...result('30509'), status: 500 }
  const wrong = refusedPassword(account, decrypt(body.password))
  if (wrong) return result(wrong)
  const asksForBirth = role !== 'GROUP_POLICY_MASTER' && role !== 'EMPLOYEE'
  if (asksForBirth && body.dob !== account.dateOfBirth) return result('30504')
  if (inGroupScheme(account))
    return { status: 200, ...userData(account), accesstoken: state.signIn(account), validationStatus: 'Y' }
  if (account.isNew) return { ...result('BM00002'), name: account.name, employeeDetails: employee(account) }
  return {
    ...result('BM00019'),
    ...userData(account),
    accesstoken: state.signIn(account),
    roles: [account.role],
  }
}

/** The insurer's record of somebody on its staff. */
const employee = ({ name, userId, dateOfBirth }: Account) => ({
  empName: name,
  role: 'Branch Manager',
  salaryRollNo: '204417',
  dob: dateOfBirth,
  gender: 'M',
  emailId: userId,
  countryCode: '91',
  mobile: '919840012399',
  pan: 'AFZPK7190K',
  passportNumber: null,
  aadhar: null,
})

/** The employee has confirmed the record. */
const confirmRecord: Endpoint = ({ state, body }) => {
  const { emailId, mobile, passportNumber } = body.employeeDetails as Record<string, string>
  const account = state.find(emailId)
  if (!account?.isNew || (passportNumber && !decrypt(passportNumber))) return result('BM00020')
  const { sameAs } = account
  if (sameAs) return { ...result('00'), validUsers: sameAs, userData: account.userId, roles: 'CUSTOMER' }
  Object.assign(account, { mobile, isNew: false })
  return { ...result('BM00019'), accesstoken: state.signIn(account) }
}

/** Somebody who has an account already has confirmed it. An agent goes on with its password. */
const confirmAccount: Endpoint = ({ state, body }) => {
  const existing = state.find(body.exitinguserid)
  if (!existing || existing.userId !== body.validUsers) return result('BM00005')
  if (refusedPassword(existing, decrypt(body.exitingpassword))) return result('BM00021')
  const employee = state.find(body.userData)
  if (employee?.isNew) {
    employee.isNew = false
    return { ...result('BM00019'), accesstoken: state.signIn(employee) }
  }
  const agent = acceptInvitation(state, String(body.userData))
  if (agent) agent.password = existing.password
  return result(agent ? 'BM00019' : 'BM00027')
}

const checkAccountLink: Endpoint = ({ state, body }) => {
  const emailData = decodeURIComponent(String(body.emailData))
  const agent = state.branchAgents.find(each => each.agencyCode === state.invitations.get(emailData))
  const owner = state.accounts.find(({ emailId }) => emailId && emailId === agent?.email)
  return owner ? { ...result('BM00028'), validUsers: owner.userId, userData: emailData } : result('BM00027')
}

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
function invite({ state, origin }: Call, { agencyCode, email }: BranchAgent): 'BM00013' | 'BM00014' {
  const emailData = `${agencyCode}/${randomUUID()}=`
  const isKnown = state.accounts.some(({ emailId }) => emailId === email)
  state.invitations.set(emailData, agencyCode)
  state.mail(agencyCode, `${origin}Varnel/#${isKnown ? 'DuplicateUser' : 'OtpPassword'}/${emailData}`)
  return isKnown ? 'BM00014' : 'BM00013'
}

const listAgents: Endpoint = ({ state: { branchAgents } }) => ({
  status: 200,
  resultInfoList: [],
  agents: branchAgents,
  validatedUsers: branchAgents.filter(({ signUp }) => signUp === 'validated'),
  pendingUsers: branchAgents.filter(({ signUp }) => signUp === 'pending'),
})

const findAgent: Endpoint = call => {
  const agent = agentOf(call)
  if (!agent) return { ...result('BM00012'), agentDetails: null }
  if (agent.signUp === 'validated') return { ...result('BM00007'), agentDetails: null }
  const { doCode: doofficerCode, signUp: _, ...known } = agent
  const codes = { clubCode: 'BM', commisiionEligibilityCode: 'C1', doofficerCode, branchCode: '97A' }
  return { ...result('BM00008'), agentDetails: { ...known, ...codes, subCode: '', aadhar: null } }
}

const openAccess: Endpoint = call => {
  const details = call.body.agentDetails as Record<string, string>
  const agent = agentOf(call, details.agencyCode)
  if (!agent) return result('BM00012', 'Agent Details Not Found')
  // Numbers that are on record don't come again. One that comes must be a number.
  for (const name of ['pan', 'passportNumber'] as const)
    if (details[name]) {
      const number = decrypt(details[name])
      if (!/^[A-Z\d]{8,10}$/.test(number) || number.includes('XXXX'))
        return result('BM00020', 'Invalid Input')
      agent[name] = number
    }
  Object.assign(agent, { email: details.email, mobile: details.mobile, signUp: 'pending' })
  return result(invite(call, agent))
}

const resendInvitation: Endpoint = call => {
  const agent = agentOf(call)
  if (agent?.signUp !== 'pending') return result('BM00032')
  invite(call, agent)
  return result('BM00033')
}

/** An agent has followed the link: from now on there is an account. */
export function acceptInvitation(state: State, emailData: string): Account | undefined {
  const agent = state.branchAgents.find(each => each.agencyCode === state.invitations.get(emailData))
  state.invitations.delete(emailData)
  if (!agent) return undefined
  agent.signUp = 'validated'
  return state.find(agent.agencyCode) ?? state.addAgent(agent.agencyCode, agent.name)
}

const agentContact: Endpoint = call => {
  const agent = agentOf(call)
  const account = call.state.find(call.body.agencyCode)
  const email = `${account?.name.replace(' ', '.').toLowerCase()}@agents.qev.example`
  const details = account && { agencyCode: account.userId, name: account.name, mobile: '9840012345', email }
  return { ...result(agent || details ? '00' : 'BM00012'), agentDetails: agent ?? details ?? null }
}

export const staffEndpoints: Record<string, Endpoint> = {
  'BFFService/v1.0/login/authenticate': call => authenticate(call, call.body.userRole),
  'BFFService/v1.0/login/empauthenticate': call => authenticate(call, 'EMPLOYEE'),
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
