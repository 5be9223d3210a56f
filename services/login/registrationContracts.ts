/*
 * Describes with zod schemas what the registration and contact calls may send and what they get
 * back, keyed by address. Small shared pieces come first and are spread or extended into the table
 * below. Request bodies are strict objects, so an unknown field makes them invalid, while most
 * replies name just the fields that matter and tolerate more. A field that a page starts to send
 * therefore has to be added here as well.
 */
import { z } from 'zod'
import { type Contract, date, digits, filled, json, plain, platform, results, signedIn } from '../contract'

/** The calls by which people come to have an account, and confirm their contact data. */

/** The page that the links in the services' e-mails open. It travels as it is. */
const opens = (route: string) => ({
  redirecturl: z.string().regex(new RegExp(`^https?://.+/Pelvo/#${route}/verfiyEmailLink$`, 'i')),
})
/**
 * These are words, not booleans: register compares isNRI with the text 'true', and a real true
 * would not pass this schema.
 */
const yesOrNo = z.enum(['true', 'false'])
/**
 * The plus sign is required, so '+91' passes and '91' doesn't.
 */
const countryCode = z.string().regex(/^\+\d+$/)
/**
 * 'Verification' is the value that makes register update an existing account instead of adding
 * one.
 */
const context = z.enum(['Signup', 'Verification', 'SignupResetPassword'])
/**
 * A plain string, because the reference is empty when no phone has to be confirmed.
 */
const otpSent = z.object({ emailOTPReference: z.string() })
/**
 * Stricter than the reply above: whoever asks for another password needs a reference to go with
 * it.
 */
const resent = z.object({ emailOTPReference: filled, userId: filled })

/** What the first password, or a confirmed one-time password, comes with. */
const firstPassword = {
  newPassword: z.string(),
  confirmPassword: z.string(),
  userId: filled,
  otpType: z.literal('Mobile'),
  isMobileRequired: z.union([z.literal('true'), z.literal(false)]),
  transactionContext: context,
}

/** A new password after a forgotten one. */
const newPassword = z.strictObject({
  userId: filled,
  idamId: filled,
  otp: digits,
  newPassword: filled,
  otpReference: filled,
  isMobileRequired: z.literal('true'),
})

/**
 * A bare record of fields rather than a schema, so that it can be spread into the strict bodies of
 * the three profile calls.
 */
const changedContact = { userId: filled, contactId: filled, contactType: filled }

/**
 * Some rules are easy to miss. The premium needs two decimals: '1500.00' passes, '1500' and
 * '1500.5' don't. The policy number is a number when a customer registers, but text for a group
 * member. A password reset takes one of three bodies, and since they are strict, the variant with
 * a one-time password has to be listed apart from the one without. The reply of signupDetails is
 * either a lone status, such as 3042 for a customer without a policy, or the full record.
 */
export const registrationContracts: Record<string, Contract> = {
  [`${platform}signup/register`]: {
    headers: { ...plain, ...opens('Register') },
    body: z.strictObject({
      role: z.literal('Customer'),
      policyNumber: z.number(),
      customerCode: z.literal(''),
      dateOfCommencement: z.literal(''),
      premiumAmount: z.string().regex(/^\d+\.\d\d$/),
      mobileNumber: z.number(),
      emailId: filled,
      aadharNumber: z.union([z.number(), z.literal('')]),
      pan: z.string(),
      countryCode,
      dateOfbirth: date,
      passportNumber: z.string(),
      channel: filled,
      isNRI: yesOrNo,
      transactionContext: context,
      userId: z.string(),
      ovfg: z.enum(['1', '2', '']),
      userRole: z.literal('Customer'),
    }),
    reply: z.object({ userId: filled }),
  },
  [`${platform}signup/resendotp`]: {
    headers: plain,
    body: z.strictObject({ userId: filled, transactionContext: context }),
    reply: resent,
  },
  [`${platform}signup/resendverificationlink`]: { headers: { ...plain, ...signedIn } },
  [`${platform}signup/migrateDuplicateUser`]: {
    headers: plain,
    body: z.strictObject({
      validUserId: filled,
      validUsers: z.union([filled, z.array(filled)]),
      loginId: filled,
    }),
    reply: z.object({
      successPolicies: z.array(z.object({ policyNo: filled })),
      failurePolicies: z.array(z.object({ policyNo: filled, errorMessage: filled })),
    }),
  },
  [`${platform}otp/register/validate/verifylink`]: {
    headers: plain,
    body: z.strictObject({
      otp: filled,
      otpReference: filled,
      userId: filled,
      isMobileRequired: z.boolean(),
      transactionContext: context,
    }),
    reply: otpSent.extend({ validationStatus: z.enum(['N', 'R']) }),
  },
  [`${platform}login/forgotpassword/reset`]: {
    headers: plain,
    body: z.union([
      newPassword,
      z.strictObject(firstPassword),
      z.strictObject({ otp: digits, otpReference: filled, ...firstPassword }),
    ]),
  },
  [`${platform}update/profile/validate/verifylink`]: {
    headers: { ...plain, ...opens('UpdateProfile') },
    body: z.strictObject({
      otp: filled,
      otpReference: filled,
      ...changedContact,
      userRole: filled.optional(),
    }),
    reply: otpSent.extend({ isNRI: yesOrNo, custName: filled, isMobileRequired: z.boolean() }),
  },
  [`${platform}update/profile/resendotp`]: {
    headers: plain,
    body: z.strictObject(changedContact),
    reply: resent,
  },
  [`${platform}update/profile/validateotp`]: {
    headers: plain,
    body: z.strictObject({
      otp: digits,
      otpReference: filled,
      ...changedContact,
      custName: filled,
      isMobileRequired: z.boolean(),
      isNRI: yesOrNo,
      userRole: filled.optional(),
    }),
  },
  'BFFService/customerLogin/signupDetails': {
    method: 'GET',
    headers: { ...signedIn, ...json },
    reply: z.union([
      z.strictObject({ status: filled }),
      z.object({
        userId: filled,
        policyNumber: z.string(),
        premiumAmount: z.string(),
        datefield: z.string(),
        countryCode: z.string(),
        mobileNumber: z.string(),
        emailId: z.string(),
        adharNumber: z.string(),
        panNumber: z.string(),
        passportNumber: z.string(),
        policyMasterGender: z.enum(['M', 'F', 'J', 'null']),
      }),
    ]),
  },
  'BFFService/v1.0/signup/register': {
    headers: { ...plain, ...opens('Register') },
    body: z.strictObject({
      userRole: z.enum(['GROUP_POLICY_MASTER', 'GROUP_SCHEME_MEMBER', 'GROUP_ANNUITY_MEMBER']),
      policyNumber: z.string(),
      mobileNo: z.number(),
      emailId: filled,
      aadharNo: z.union([z.number(), z.literal('')]),
      panNo: z.string(),
      countryCode,
      birthDate: date,
      channel: filled,
      isNRI: yesOrNo,
      userCode: filled,
      gender: z.enum(['1', '2', '']),
    }),
    reply: results,
  },
}
