import { randomUUID } from 'node:crypto'
import { platform } from '../contract'
import { type Call, type Endpoint, Refused } from '../server'
import type { Account } from '../state'
import { drawCaptcha, someCharacters } from './captcha'
import { groupMembers } from './policyHolders'

/** Forgotten passwords and user ids. */

export const refuse = (errorCode: string | number, message = 'Refused') =>
  new Refused(400, { errorCode, message })

const generateCaptcha: Endpoint = ({ state }) => {
  const [captchaStr, text] = [randomUUID(), someCharacters()]
  state.captchas.set(captchaStr, text)
  return { captchaStr, outputStream: drawCaptcha(text) }
}

/** A picture can be answered once. */
const validateCaptcha: Endpoint = ({ state, body }) => {
  const text = state.captchas.get(String(body.captchaStr))
  state.captchas.delete(String(body.captchaStr))
  return text === String(body.captchaValue).toUpperCase() ? {} : new Refused(400)
}

/** Nobody hears whether the user code or the date of birth was wrong. */
const personOf = ({ state, body }: Call): Account | undefined => {
  const account = state.find(body.userId)
  return account?.dateOfBirth === body.dob ? account : undefined
}

const sendForgottenOtp: Endpoint = call => {
  const account = personOf(call)
  if (!account) return refuse(30505)
  if (account.contacts && !call.body.transactionName) return refuse('30528')
  const { otpReference, idamId } = call.state.sendOtp(account.userId)
  // The real service gives the password away as well: the portal must not keep it.
  const emailOTP = call.state.otps.get(otpReference)?.otp
  return {
    userId: account.userId,
    idamId,
    emailOTPReference: otpReference,
    emailOTP,
    isNRI: String(!!account.isNRI),
  }
}

const migratedUserInfo: Endpoint = call => ({ personalInfo: personOf(call)?.contacts ?? {} })

/**
 * Sets a new password, or the first one. Who lives abroad, or has registered just now, sets that without a one-time
 * password: it is for the service to see that there is none yet.
 */
const reset: Endpoint = ({ state, body }) => {
  const reference = String(body.otpReference)
  const newcomer = body.transactionContext && !body.otpReference ? state.find(body.userId) : undefined
  if (newcomer) {
    if (newcomer.password) return refuse('30546')
    newcomer.password = String(body.newPassword)
    return { status: 200 }
  }
  const sent = state.otps.get(reference)
  if (!sent || sent.otp !== body.otp || sent.userId !== body.userId) return refuse('30503')
  if (sent.expires < Date.now()) return { status: 400, resultInfoList: [{ resultCode: '666726' }] }
  const account = state.find(sent.userId) as Account
  if (body.transactionContext === 'Verification') {
    state.otps.delete(reference)
    account.isMigrated = false
    return { status: 200 }
  }
  const refusal = weakness(account, String(body.newPassword))
  if (refusal) return refuse(refusal)
  state.otps.delete(reference)
  Object.assign(account, { password: body.newPassword, failures: 0 })
  return { status: 200 }
}

/** The code for what the services, but not the page, find wrong with a new password. */
function weakness({ userId, name, password }: Account, wanted: string): string | undefined {
  if (wanted === password) return '30535'
  if (wanted === userId) return '30538'
  if (wanted.toLowerCase().includes(name.split(' ')[0].toLowerCase())) return '30541'
}

/** Sends the user id to the holder of a policy. */
const forgotUserId: Endpoint = ({ state, body }) => {
  const holder = state.policyHolders.find(
    each =>
      each.policyNumber === body.policyNumber &&
      each.premium === Number(body.premium) &&
      each.dateOfBirth === body.dob,
  )
  const account = state.find(holder?.owner)
  return account ? { mobileNo: account.mobile, emailId: account.emailId } : refuse('30506')
}

const forgotGroupUserId: Endpoint = ({ body }) => {
  const code = body.userRole === 'GROUP_ANNUITY_MEMBER' ? body.annuityNo : body.qevId
  const member = groupMembers.find(each => each.code === code && each.dateOfBirth === body.dob)
  if (member) return { status: '200', resultInfoList: [{ resultCode: 'SUCCESS' }] }
  return { status: '400', resultInfoList: [{ resultCode: body.annuityNo ? 'VAV1014' : 'VAV1013' }] }
}

export const recoveryEndpoints: Record<string, Endpoint> = {
  'BFFService/login/generateCaptcha': generateCaptcha,
  'BFFService/login/validateCaptcha': validateCaptcha,
  'BFFService/customer/migrateduserinfo': migratedUserInfo,
  [`${platform}otp/forgot/generate`]: sendForgottenOtp,
  [`${platform}login/forgotpassword/reset`]: reset,
  [`${platform}login/forgotuserid`]: forgotUserId,
  'BFFService/v1.0/groupPolicy/forgotUserId': forgotGroupUserId,
}
