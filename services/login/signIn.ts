/*
 * Signs in agents and customers, by password, MPIN or a key from a social service, and hands out
 * the token that state.signIn makes. Agents pass a signature check and a password check and then
 * get a one-time password, which validateotp exchanges for the token; customers get theirs at
 * once. Later calls bring the token in the authorization header, where signedIn looks it up until
 * logout deletes it. Many refusals are ordinary replies with a result code and status 200, while
 * Refused is kept for real error statuses.
 */
import { randomUUID } from 'node:crypto'
import { platform } from '../contract'
import { decrypt, keyData, signedText } from '../secrets'
import { type Call, type Endpoint, Refused } from '../server'
import type { Account, State } from '../state'
import { acceptInvitation } from './branchManager'
import { refusedPassword, result } from './staff'

/** The widgets of the agent's dashboard. */
const widgets =
  'AGENT_SELF_TARGETS portfolio policy_persistency direct_commission_earned vuza_income_breakup team_ranking over_riding_commission claim_details claim_alerts premium_income'

/** The features that the portal asks about, all of them on. */
const features = [...Array.from({ length: 60 }, (_, at) => String(at + 1)), ...widgets.split(' ')]
/**
 * The ids are '1' to '60' followed by the widget names. The list is built once, and sign-in
 * replies and the profile call share it.
 */
export const resourceList = features.map(featuredId => ({
  featuredId,
  enabled: true,
  status: 'ACTIVE',
  resourceName: `Feature ${featuredId}`,
}))

const agentApplications = [
  { appName: 'Agent Portal', appValue: 'Varnel' },
  { appName: 'Morrant', appValue: 'Morrant' },
]

/**
 * An account without a role is an agent's and gets the agent applications in front; anybody with a
 * role sees only the customer portal.
 */
const userData = ({ name, role }: Account) => ({
  name,
  isNRI: false,
  lastAccessTime: '2026-12-31 18:05:00',
  appList: [...(role ? [] : agentApplications), { appName: 'Customer Portal', appValue: 'Pelvo' }],
  data: [{ app: 'Varnel', resourceList }],
})

/** Says what is wrong with a sign-in request that this portal did not build just now. */
function unsigned({ headers }: Call, identity: unknown): Refused | undefined {
  // The time is read from the signed text itself. Without a match it stays undefined, Number makes
  // NaN of it, and the comparison below fails, so the request is refused.
  const [, time] = /POST(\d{13})/.exec(signedText(headers.authorizationkey)) ?? []
  // Five minutes either way, so a client clock that runs somewhat ahead is accepted too.
  const fresh = Math.abs(Date.now() - Number(time)) < 300_000
  // For AG1001 the text is 'AG1001POST', the 13 digits, and 'varnel/agent/signin/Varnel' or the
  // same with Pelvo at the end.
  const expected = ['Varnel', 'Pelvo'].map(app => `${identity}POST${time}varnel/agent/signin/${app}`)
  return fresh && expected.includes(signedText(headers.authorizationkey)) ? undefined : new Refused(401)
}

/** Customers sign in with the same service as agents, and say when they were born. */
function authenticateCustomer({ state, body }: Call): object {
  const account = state.accounts.find(
    ({ role, userId, emailId, mobile }) =>
      role === 'Customer' && [userId, emailId, mobile].includes(String(body.userId)),
  )
  if (!account) return result('30505')
  // The password comes before the birth date, so code 30504 is given only to somebody whose
  // password was right.
  const wrong = refusedPassword(account, decrypt(body.password))
  if (wrong) return result(wrong)
  if (account.dateOfBirth !== body.dob) return result('30504')
  return {
    status: 200,
    ...userData(account),
    accesstoken: state.signIn(account),
    roles: ['CUSTOMER'],
    firstLogin: account.isMigrated ? 'N' : 'Y',
    validationStatus: account.contacts ? 'R' : 'Y',
    isGovtIdExists: true,
  }
}

const customerauthenticate: Endpoint = call => {
  const { state, body } = call
  // The birth date tells the two kinds of sign-in apart. Customers have to branch off before the
  // signature check, since they send no signature.
  if ('dob' in body) return authenticateCustomer(call)
  // The signature is compared with the code as it was typed, before the trimming and capitals
  // below.
  const refused = unsigned(call, body.userId)
  if (refused) return refused
  // Agents may type their code in small letters, too.
  const account = state.find(String(body.userId).trim().toUpperCase())
  if (!account || account.role) return result('3003')
  const wrong = refusedPassword(account, decrypt(body.password))
  if (wrong) return result(wrong)
  // From here on the password was right. A set error wins over a result, and a result over
  // pending; each ends the sign-in before a one-time password is sent.
  if (account.error) return new Refused(400, { errorCode: account.error, message: 'Refused' })
  if (account.result) return result(account.result)
  if (account.pending) return { status: 200, ...userData(account), validationStatus: 'N' }
  // There is no token yet. The reply carries what sendOtp returns, and validateotp needs the
  // reference from it.
  return { status: 200, ...userData(account), ...state.sendOtp(account.userId) }
}

const validateotp: Endpoint = ({ state, body }) => {
  const sent = state.otps.get(String(body.otpReference))
  if (!sent || sent.otp !== body.otp) return result('BM00016', 'Invalid OTP')
  // Deleted before the token is made, so the same password can't sign in twice. A wrong one has
  // returned above and leaves the entry for another try.
  state.otps.delete(String(body.otpReference))
  const account = state.find(sent.userId) as Account
  return {
    ...result('BM00019'),
    accesstoken: state.signIn(account),
    lastAccessTime: userData(account).lastAccessTime,
  }
}

const resendotp: Endpoint = ({ state, body }) => {
  // The prefix is taken off to get the userId back: 'IDAM-AG1001' becomes 'AG1001'.
  const account = state.find(String(body.idamId).replace('IDAM-', ''))
  return account
    ? { ...result('BM00026'), ...state.sendOtp(account.userId) }
    : result('BM00025', 'Unable to send OTP')
}

/**
 * Gives undefined for a token that isn't stored, so callers have to check before they use the
 * account.
 */
const signedIn = ({ state, headers }: Call): Account | undefined =>
  state.tokens.get(String(headers.authorization))

const loginmpin: Endpoint = call => {
  const { state, body } = call
  const registered = state.mpins.get(String(body.userKey))
  const account = state.find(body.userKey)
  if (!registered || !account) return result('30635')
  // The field holds either encrypted digits or the value that registermpin handed out. If
  // decrypting yields nothing, the raw field is treated as that value, both for the signature and
  // for the comparison.
  const typed = decrypt(body.mpin)
  const refused = unsigned(call, typed || body.mpin)
  if (refused) return refused
  if (typed ? typed !== registered.digits : body.mpin !== registered.kept) return result('30627')
  // Whoever signs in with the kept value has been remembered already, so it stays true. With typed
  // digits only a real true counts, and null becomes false.
  const rememberme = typed ? body.rememberme === true : true
  return {
    ...userData(account),
    token: state.signIn(account),
    idamId: '1',
    mpin: registered.kept,
    rememberme,
  }
}

const registermpin: Endpoint = call => {
  const account = signedIn(call)
  const digits = decrypt(call.body.mpin)
  if (!account) return new Refused(401, { status: 401 })
  if (!/^\d{4}$/.test(digits)) return new Refused(400, { errorCode: '30627' })
  // The client keeps this random value in place of the digits. Registering again overwrites the
  // entry, after which the former value no longer signs in.
  const kept = randomUUID()
  call.state.mpins.set(account.userId, { digits, kept })
  return { status: 200, mpin: kept }
}

/**
 * Used for accepted invitations and for mailed links. The reference goes out as otpRefNumber and
 * comes back to resetpassword as mobileOtpRef.
 */
function firstPassword(state: State, userId: string) {
  const { otpReference, idamId } = state.sendOtp(userId)
  return { ...result('BM00011'), otpRefNumber: otpReference, idamId }
}

/** The links of e-mails, by the text that they carry. */
const links: Record<string, (state: State) => unknown> = {
  'AG1001/first=': state => firstPassword(state, 'AG1001'),
  used: () => result('BM00009'),
  expired: () => result('BM00010'),
}

const resetpassword: Endpoint = ({ state, body }) => {
  const sent = state.otps.get(String(body.mobileOtpRef))
  if (!sent || sent.otp !== body.mobileOtp) return result('BM00016', 'Invalid OTP')
  const account = state.find(sent.userId) as Account
  // Stored in decrypted form, because refusedPassword compares it with decrypted input.
  account.password = decrypt(body.password)
  return result('BM00015', 'Password has been Reset successfully')
}

/** Somebody who registers has an account already, and goes on with that. */
const confirmAccount: Endpoint = ({ state, body }) => {
  const account = state.find(body.existingUserId)
  if (!account || account.userId !== body.validUsers) return result('BM00005')
  // A wrong password counts as a failure here too, but its own code is replaced by BM00021.
  if (refusedPassword(account, decrypt(body.existingPassword))) return result('BM00021')
  return {
    ...result('BM00019'),
    ...userData(account),
    userRole: account.role ?? 'Agent',
    accesstoken: state.signIn(account),
  }
}

/** What other applications ask about whoever is signed in. */
const forUser =
  (answer: (account: Account) => object): Endpoint =>
  call => {
    const account = signedIn(call)
    return account ? answer(account) : new Refused(401)
  }

/** A chat service outside wants to know its users. */
const linkAccount: Endpoint = call => {
  // Success shows only by the token in the reply, because a failed sign-in comes back as an
  // ordinary object. That object then goes along with the 401.
  const reply = authenticateCustomer(call)
  return 'accesstoken' in reply ? { idamId: `IDAM-${call.body.userId}` } : new Refused(401, reply)
}

/** A social service has let somebody in, and given the browser a key that counts once. */
const exchangeKey: Endpoint = ({ state, body }) => {
  const key = String(body.uniquekey)
  const account = state.find(state.socialKeys.get(key))
  // Deleted whether or not an account was found, which is what makes the key count once.
  state.socialKeys.delete(key)
  return account ? { token: state.signIn(account) } : new Refused(401)
}

export const signInEndpoints: Record<string, Endpoint> = {
  [`${platform}login/appdatacss`]: () => keyData,
  [`${platform}login/audit/applog`]: () => ({}),
  [`${platform}login/app/version`]: () => ({ appId: 'AG', appversion: '6.6.0.0.0', mandatoryUpdate: 'N' }),
  [`${platform}user/logout`]: ({ state, headers }) => {
    state.tokens.delete(String(headers.authorization))
    return { status: 200 }
  },
  [`${platform}login/authenticate`]: linkAccount,
  [`${platform}social/login/authenticate`]: exchangeKey,
  'BFFService/v1.0/login/customerauthenticate': customerauthenticate,
  'BFFService/login/generateotp': () => ({ status: 200 }),
  'BFFService/login/validateotp': validateotp,
  'BFFService/login/resendotp': resendotp,
  'BFFService/login/agent/reset/validlink': ({ state, body }) => {
    const emailData = decodeURIComponent(String(body.emailData))
    const invited = acceptInvitation(state, emailData)
    // Invitations are tried first, then the fixed texts in links. Text that neither knows gives
    // BM00027.
    return (invited ? firstPassword(state, invited.userId) : links[emailData]?.(state)) ?? result('BM00027')
  },
  'BFFService/login/agent/resetpassword': resetpassword,
  'BFFService/mpin/loginmpin': loginmpin,
  'BFFService/mpin/registermpin': registermpin,
  'BFFService/agentDashboard/validateToken': call => ({ status: !!signedIn(call) }),
  'BFFService/v1.0/signup/duplicateuser/confirmation': confirmAccount,
  'BFFService/customer/userProfile': forUser(({ name }) => ({ premierServiceTag: 'Y', name, gender: 'F' })),
  [`${platform}login/profile`]: forUser(() => ({ resourceList })),
  // The answer is a script that calls the function named in the query. All but letters, digits and
  // underscores are dropped from the name, so 'cb-7' becomes 'cb7'.
  ipinformation: ({ query }) => `${query.get('callback')?.replace(/\W/g, '')}({"ip":"203.0.113.7"})`,
}
