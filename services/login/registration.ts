/*
 * Opens customer accounts for people who are in the policy records, and confirms mail addresses
 * and phone numbers with one-time passwords. Registering compares the request with a record, adds
 * the account and mails a link that carries a one-time password with its reference. When the link
 * is opened, the verifying endpoints redeem that password through takeOtp and, where a phone has
 * to be confirmed too, send a second one. The endpoints share the state: a policy's owner holds
 * the userId of its account, which is how later calls find or move policies.
 */
import { platform } from '../contract'
import { type Call, type Endpoint, Refused } from '../server'
import type { Account, State } from '../state'
import { groupMembers, type PolicyHolder } from './policyHolders'
import { refuse } from './recovery'

/** How customers come to have an account, and confirm their contact data. */

/** Mails the link that ends a registration. */
function mailLink({ state }: Call, account: Account, reverifies = false) {
  // The default puts the word false into the link for an account without the flag; otherwise the
  // text would read undefined.
  const { userId, isNRI = false } = account
  // Only the reference is taken from sendOtp here. The password itself is read back from the
  // stored entry, because the link has to carry both.
  const { otpReference } = state.sendOtp(userId)
  const otp = state.otps.get(otpReference)?.otp
  state.mail(
    userId,
    `Pelvo/#Register/verfiyEmailLink/${otp}/${otpReference}/${userId}/${isNRI}/${reverifies}`,
  )
}

/** What doesn't fit to the policy records. */
function mismatches(holder: PolicyHolder, body: Call['body']): string[] {
  // Each pair holds the code to report and whether the value fits. The premium is compared as a
  // number, so '1500.00' fits a record of 1500.
  const checks: [string, boolean][] = [
    ['30525', Number(body.premiumAmount) === holder.premium],
    ['30523', body.dateOfbirth === holder.dateOfBirth],
    ['30527', body.ovfg === holder.gender],
  ]
  return checks.filter(([, fits]) => !fits).map(([code]) => code)
}

const register: Endpoint = call => {
  const { state, body, headers } = call
  if (!String(headers.redirecturl).endsWith('#Register/verfiyEmailLink')) return new Refused(400)
  // The record's number is compared strictly, so the request's value is turned into a number
  // first.
  const holder = state.policyHolders.find(each => each.policyNumber === Number(body.policyNumber))
  if (!holder) return refuse('30522')
  const wrong = mismatches(holder, body)
  // A single mismatch is reported by its own code. Two or more give 31006 with the codes joined,
  // so a wrong premium and a wrong gender give '30525,30527'.
  if (wrong.length) return refuse(wrong.length > 1 ? '31006' : wrong[0], wrong.join())

  const [emailId, mobile] = [String(body.emailId), String(body.mobileNumber)]
  // Accounts that share the mail address or the phone number, leaving out the one named in the
  // request, so that customers who confirm their own data don't clash with themselves.
  const others = state.accounts.filter(
    each => each.userId !== body.userId && (each.emailId === emailId || each.mobile === mobile),
  )
  // An existing account confirms or changes its data here and returns early. It must not reach the
  // owner check below, which would refuse a policy that already has an account.
  if (body.transactionContext === 'Verification') {
    const account = state.find(body.userId)
    if (!account) return refuse('30505')
    if (others.length)
      return new Refused(400, { errorCode: '31003', validUsers: others.map(({ userId }) => userId) })
    Object.assign(account, { emailId, mobile })
    mailLink(call, account, true)
    return { userId: account.userId }
  }

  if (holder.owner) return refuse('31006', '17')
  // Only the first clash decides the code: 30557 if its mail address is the same, otherwise it was
  // found by its phone number and gives 30558.
  if (others.length) return refuse('31006', others[0].emailId === emailId ? '30557' : '30558')
  // The userId comes from the policy number, so policy 1234 becomes CU1234. Name and birth date
  // are copied from the record, not from the request.
  const account = state.addCustomer({
    userId: `CU${holder.policyNumber}`,
    name: holder.name,
    dateOfBirth: holder.dateOfBirth,
    emailId,
    mobile,
    isNRI: body.isNRI === 'true',
  })
  // Marks the policy as taken. A second registration for it then ends at the owner check, and the
  // details endpoint finds the policy by this value.
  holder.owner = account.userId
  mailLink(call, account)
  return { userId: account.userId }
}

/** A link works once. Who comes too late is sent another. */
const verifyLink: Endpoint = call => {
  const { state, body } = call
  const account = state.find(body.userId)
  // The password is redeemed before the expiry is looked at, so a matching link is used up even
  // when it turns out to be too old.
  const sent = takeOtp(state, body)
  if (!account || !sent) return refuse('30503')
  if (sent.expires < Date.now()) {
    mailLink(call, account, body.transactionContext === 'Verification')
    return refuse('30514')
  }
  // Who lives abroad has nothing more to confirm.
  if (!body.isMobileRequired) account.isMigrated = false
  // The reference stays empty when no phone has to be confirmed, and no second password is sent.
  const emailOTPReference = body.isMobileRequired ? state.sendOtp(account.userId).otpReference : ''
  return { validationStatus: account.password ? 'R' : 'N', emailOTPReference }
}

/**
 * Gives back the stored entry and deletes it, but only if password and user both match; a failed
 * try leaves it in place. The expiry isn't looked at here: verifyLink compares it on the returned
 * entry.
 */
function takeOtp(state: State, body: Call['body']) {
  const reference = String(body.otpReference)
  const sent = state.otps.get(reference)
  if (sent?.otp !== body.otp || sent?.userId !== body.userId) return undefined
  state.otps.delete(reference)
  return sent
}

const resend: Endpoint = ({ state, body }) => {
  const account = state.find(body.userId)
  if (!account) return refuse('30505')
  return { emailOTPReference: state.sendOtp(account.userId).otpReference, userId: account.userId }
}

/** A signed-in customer wants the contact data confirmed. */
const resendLink: Endpoint = call => {
  const account = call.state.tokens.get(String(call.headers.authorization))
  if (!account) return new Refused(401)
  mailLink(call, account, true)
  return ''
}

/** What the records say of a signed-in customer of the earlier portal. */
const details: Endpoint = ({ state, headers }) => {
  const account = state.tokens.get(String(headers.authorization))
  if (!account) return new Refused(401, { status: 401 })
  // The first policy with this owner stands for the customer. An account that owns none gets just
  // the status 3042.
  const holder = state.policyHolders.find(({ owner }) => owner === account.userId)
  if (!holder) return { status: '3042' }
  return {
    userId: account.userId,
    policyNumber: String(holder.policyNumber),
    premiumAmount: String(holder.premium),
    datefield: holder.dateOfBirth,
    countryCode: '91',
    mobileNumber: account.mobile,
    emailId: account.emailId,
    adharNumber: '234567890124',
    panNumber: 'AKLPI4521M',
    passportNumber: '',
    policyMasterGender: holder.gender === '2' ? 'F' : 'M',
  }
}

/** Policies go to an account of the same person. */
const transfer: Endpoint = ({ state, body }) => {
  const to = state.find(body.validUserId)
  if (!to) return refuse('30505')
  const policies = state.policyHolders.filter(({ owner }) => owner === body.loginId)
  // Splits the policies by whether their birth date equals that of the receiving account. The
  // order of true and false decides which half is called own.
  const [own, others] = [true, false].map(isOwn =>
    policies.filter(({ dateOfBirth }) => (dateOfBirth === to.dateOfBirth) === isOwn),
  )
  // Only these change hands; the others keep their owner and are listed as failures.
  for (const policy of own) policy.owner = to.userId
  return {
    successPolicies: own.map(({ policyNumber }) => ({ policyNo: String(policyNumber) })),
    failurePolicies: others.map(({ policyNumber }) => ({
      policyNo: String(policyNumber),
      errorMessage: '5',
    })),
  }
}

const registerGroup: Endpoint = call => {
  const { state, body } = call
  const result = (resultCode: string) => ({ status: '200', resultInfoList: [{ resultCode }] })
  const drawsAnnuity = body.userRole === 'GROUP_ANNUITY_MEMBER'
  const member = groupMembers.find(({ code }) => code === body.userCode)
  // Annuity members are found by their code alone, others must name the matching policy as well.
  // Hence two codes: 22 for the former, 20 for the latter.
  if (!member || (!drawsAnnuity && member.policyNumber !== body.policyNumber))
    return result(drawsAnnuity ? '22' : '20')
  // The member's code becomes the userId below, so an account found under it means that the member
  // has registered before.
  if (state.find(member.code)) return result('21')
  if (member.dateOfBirth !== body.birthDate) return result('30523')
  const account = state.addCustomer({
    userId: member.code,
    role: String(body.userRole),
    name: `Member ${member.code}`,
    dateOfBirth: member.dateOfBirth,
    emailId: String(body.emailId),
    mobile: String(body.mobileNo),
  })
  mailLink(call, account)
  return { ...result('BM00013'), userId: account.userId }
}

/** The link that is mailed after a change of contact data. Customers who live abroad need nothing more. */
const verifyContactLink: Endpoint = ({ state, body }) => {
  const account = state.find(body.userId)
  // An unknown user ends the test before takeOtp runs, so the stored password isn't used up.
  if (!account || !takeOtp(state, body)) return refuse('30521')
  return {
    emailOTPReference: account.isNRI ? '' : state.sendOtp(account.userId).otpReference,
    isNRI: String(!!account.isNRI),
    custName: account.name,
    isMobileRequired: !account.isNRI,
  }
}

const confirmContact: Endpoint = ({ state, body }) => {
  const account = state.find(body.userId)
  if (!account || !takeOtp(state, body)) return refuse('30503')
  // The computed key picks the field to overwrite: exactly 'Email' sets emailId, any other type
  // sets mobile.
  Object.assign(account, { [body.contactType === 'Email' ? 'emailId' : 'mobile']: body.contactId })
  return {}
}

export const registrationEndpoints: Record<string, Endpoint> = {
  [`${platform}signup/register`]: register,
  [`${platform}signup/resendotp`]: resend,
  [`${platform}signup/resendverificationlink`]: resendLink,
  [`${platform}signup/migrateDuplicateUser`]: transfer,
  [`${platform}otp/register/validate/verifylink`]: verifyLink,
  [`${platform}update/profile/validate/verifylink`]: verifyContactLink,
  [`${platform}update/profile/resendotp`]: resend,
  [`${platform}update/profile/validateotp`]: confirmContact,
  'BFFService/customerLogin/signupDetails': details,
  'BFFService/v1.0/signup/register': registerGroup,
}
