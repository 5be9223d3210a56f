/*
 * Sets out the requests and replies for recovering a password or a user id. Several bodies are
 * unions of strict objects: a request must fit one form completely, and a mixture of two forms
 * fails.
 */
import { z } from 'zod'
import { type Contract, date, filled, json, plain, platform, results } from '../contract'

/** The calls for forgotten passwords and user ids. */

const isMobileRequired = z.literal(true)

const whose = { userId: filled, dob: date }
/**
 * The premium is text, with no decimals or exactly two: 12500 and 12500.00 pass, 12500.5 doesn't.
 * forgotUserId turns it into a number before comparing, but compares the policy number as it
 * comes.
 */
const policy = { policyNumber: z.number(), premium: z.string().regex(/^\d+(\.\d\d)?$/), dob: date }
const member = { dob: date, gender: z.enum(['M', 'F']) }

/**
 * In the group call, an annuity member must give annuityNo and may leave qevId empty, since the
 * handler looks that member up by the annuity number; other roles are found by qevId.
 */
export const recoveryContracts: Record<string, Contract> = {
  'BFFService/login/generateCaptcha': {
    headers: plain,
    reply: z.object({ outputStream: filled, captchaStr: filled }),
  },
  'BFFService/login/validateCaptcha': {
    headers: plain,
    body: z.strictObject({ captchaStr: z.string(), captchaValue: z.string() }),
  },
  'BFFService/customer/migrateduserinfo': {
    headers: json,
    body: z.strictObject(whose),
    reply: z.object({ personalInfo: z.object({ emailId: z.string(), mobile: z.string() }) }),
  },
  [`${platform}otp/forgot/generate`]: {
    headers: json,
    body: z.union([
      z.strictObject({ ...whose, isMobileRequired, captcha: z.literal('') }),
      // Once the contact data are confirmed, and for another one-time password.
      z.strictObject({
        ...whose,
        transactionName: z.literal('Forgot_Password'),
        isMobileRequired,
        captcha: z.literal('').optional(),
      }),
    ]),
    reply: z.object({
      isNRI: z.enum(['true', 'false']),
      emailOTP: filled,
      emailOTPReference: filled,
      userId: filled,
      idamId: filled,
    }),
  },
  [`${platform}login/forgotuserid`]: {
    headers: plain,
    body: z.union([
      z.strictObject(policy),
      z.strictObject({ ...policy, transactionName: z.literal('Forgot_Userid'), isMobileRequired }),
    ]),
  },
  'BFFService/v1.0/groupPolicy/forgotUserId': {
    headers: plain,
    body: z.union([
      z.strictObject({
        userRole: z.literal('GROUP_ANNUITY_MEMBER'),
        qevId: z.string(),
        annuityNo: filled,
        ...member,
      }),
      z.strictObject({ userRole: filled, policyNo: filled, qevId: filled, ...member }),
    ]),
    reply: results,
  },
}
