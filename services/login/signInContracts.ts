/*
 * Describes with zod schemas the sign-in, one-time password and MPIN calls: headers, strict
 * request bodies and replies, keyed by address. The fields that sign-in replies have in common are
 * defined once and reused, since successes and refusals arrive in the same shape and differ only
 * in which fields are filled. Passwords, MPINs and device data use the secret schemas from the
 * contract module, whereas one-time passwords use digits. A handler that returns a new kind of
 * value, such as another validationStatus, needs it added here first.
 */
import { z } from 'zod'
import {
  type Contract,
  date,
  digits,
  filled,
  json,
  plain,
  platform,
  secret,
  secretOrEmpty,
  signedIn,
} from '../contract'

/** A sign-in says besides to which page the services' e-mails shall lead. */
const withPage = { ...plain, redirecturl: z.url() }
/** The signature: MIS, a colon, and Base64. */
const authorizationkey = z.string().regex(/^MIS:[\w+/]+=*$/)
/**
 * Only resultCode is required. The handlers add a resultDesc, which a plain z.object doesn't
 * reject.
 */
const resultInfoList = z.array(z.object({ resultCode: filled }))

/** What the services tell of somebody who is in, and of why somebody isn't. */
const user = {
  name: filled.optional(),
  isNRI: z.boolean().optional(),
  lastAccessTime: z
    .string()
    .regex(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/)
    .optional(),
  validationStatus: z.enum(['Y', 'N', 'R']).optional(),
  appList: z.array(z.object({ appName: filled, appValue: filled })).optional(),
  data: z
    .array(
      z.object({
        app: filled,
        resourceList: z.array(
          z.object({ featuredId: filled, enabled: z.boolean(), status: filled, resourceName: filled }),
        ),
      }),
    )
    .optional(),
  resultInfoList: resultInfoList.optional(),
}
/**
 * Only the status is certain. A refusal brings resultInfoList and no token, a customer gets the
 * token at once, and an agent who still has to enter a one-time password gets neither. The
 * optional fields let one schema cover all three; making accesstoken required would fail the first
 * step of an agent's sign-in.
 */
const signedInReply = z.object({ ...user, status: z.number(), accesstoken: filled.optional() })

/**
 * Bare fields, not a schema, so that each sign-in can spread them into its own strict body and add
 * what it asks for besides.
 */
const login = { userId: filled, password: secret }

/**
 * In customerauthenticate the agent's body has no dob, and being strict it rejects one, so a
 * request with a birth date can only match the customer's variant. That agrees with the handler,
 * which branches on the same field. The signature header is optional there because customers send
 * none, but loginmpin requires it. Logout takes an empty body or both device fields, never just
 * one. The profile reply takes its resourceList schema out of user.data by unwrapping the optional
 * and stepping into the array, so reshaping that field breaks this line as well.
 */
export const signInContracts: Record<string, Contract> = {
  [`${platform}login/appdatacss`]: {
    method: 'GET',
    reply: z.object({ appdata: filled, appNumber: z.union([z.number(), z.string()]) }),
  },
  [`${platform}login/audit/applog`]: {
    headers: json,
    body: z.strictObject({
      logDate: filled,
      logType: z.enum(['HIDDEN FIELD : BOT  PREVENTION', 'TIMER : BOT  PREVENTION']),
      logIp: z.string(),
      logHost: z.string(),
      appName: z.string(),
      userId: z.string(),
      userRole: z.string(),
      device: z.enum(['desktop', 'mobilebrowser', 'mobileapp']).optional(),
      os: z.string(),
      clientInfo: z.string(),
      userAgent: filled,
    }),
  },
  [`${platform}login/app/version`]: {
    headers: { channel: secret },
    body: z.strictObject({ appId: filled }),
    reply: z.object({ appId: filled, appversion: filled, mandatoryUpdate: z.enum(['Y', 'N']) }),
  },
  [`${platform}user/logout`]: {
    headers: { ...signedIn, ...json, channel: secret },
    // The phone app says which device it was.
    body: z.union([
      z.strictObject({}),
      z.strictObject({ appId: secret, deviceId: z.union([z.literal(''), secret]) }),
    ]),
  },
  'BFFService/agentDashboard/validateToken': {
    method: 'GET',
    headers: { ...signedIn, channel: secret },
  },

  // Agents and customers share an address. Customers have no signature, and say when they were born.
  'BFFService/v1.0/login/customerauthenticate': {
    headers: { ...withPage, channel: secret, authorizationkey: authorizationkey.optional() },
    body: z.union([
      z.strictObject({ ...login, app: z.literal('Varnel') }),
      z.strictObject({ ...login, dob: date, app: filled }),
    ]),
    reply: signedInReply,
  },
  'BFFService/v1.0/login/authenticate': {
    headers: withPage,
    body: z.strictObject({ ...login, userRole: filled, dob: date.or(z.literal('')) }),
    reply: signedInReply,
  },
  'BFFService/v1.0/login/empauthenticate': {
    headers: withPage,
    body: z.strictObject({ ...login, app: z.literal('empPortal') }),
    reply: signedInReply,
  },
  'BFFService/login/generateotp': {
    headers: withPage,
    body: z.strictObject({ userId: filled, transactionName: z.literal('Reset Password') }),
  },
  [`${platform}login/authenticate`]: {
    headers: withPage,
    body: z.strictObject({ ...login, userRole: filled, dob: date }),
    reply: z.object({ idamId: filled }),
  },
  [`${platform}social/login/authenticate`]: {
    body: z.strictObject({ uniquekey: filled }),
    reply: z.object({ token: filled }),
  },

  'BFFService/login/validateotp': {
    headers: plain,
    body: z.strictObject({ idamId: filled, otp: digits, otpReference: filled }),
    reply: z.object({ resultInfoList }),
  },
  'BFFService/login/resendotp': {
    headers: json,
    body: z.strictObject({ idamId: filled, context: z.literal('signin') }),
    reply: z.object({ resultInfoList }),
  },
  'BFFService/login/agent/reset/validlink': {
    headers: plain,
    body: z.strictObject({ emailData: filled }),
    reply: z.object({ resultInfoList }),
  },
  'BFFService/login/agent/resetpassword': {
    headers: plain,
    body: z.strictObject({
      idamId: filled,
      mobileOtp: digits,
      mobileOtpRef: filled,
      password: secret,
      confirmpassword: secret,
    }),
    reply: z.object({ resultInfoList }),
  },

  'BFFService/v1.0/signup/duplicateuser/confirmation': {
    headers: plain,
    body: z.strictObject({
      userRole: filled,
      existingUserId: filled,
      existingPassword: secret,
      validUsers: filled,
      usertype: filled,
      userData: filled,
    }),
    reply: signedInReply.extend({ userRole: filled.optional() }),
  },
  'BFFService/customer/userProfile': {
    headers: { ...signedIn, ...json },
    reply: z.object({ premierServiceTag: filled, name: filled, gender: filled }),
  },
  [`${platform}login/profile`]: {
    headers: { ...signedIn, ...json },
    body: z.strictObject({ userRole: filled.optional() }),
    reply: z.object({ resourceList: user.data.unwrap().element.shape.resourceList }),
  },

  'BFFService/mpin/loginmpin': {
    headers: { ...plain, authorizationkey },
    body: z.strictObject({
      mpin: filled,
      // A box that isn't ticked gives no value.
      rememberme: z.boolean().nullable(),
      mobileNumber: filled,
      appId: secret,
      deviceId: secretOrEmpty,
      userKey: filled,
      userRole: z.enum(['Agent', 'Customer']),
    }),
    reply: z.object({ ...user, token: filled.optional(), mpin: filled.optional() }),
  },
  [`${platform}mpin/disablempin`]: {
    headers: { ...signedIn, channel: secret },
    body: z.strictObject({ appId: secret, userRole: filled }),
  },
  // What a deployment has for this is open: no other application registers an MPIN.
  'BFFService/mpin/registermpin': {
    headers: signedIn,
    body: z.strictObject({ mpin: secret, mobileNumber: digits, appId: secret, deviceId: secretOrEmpty }),
  },
}
