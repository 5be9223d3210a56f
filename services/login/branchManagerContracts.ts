/*
 * Describes with zod schemas what staff and branch managers' calls must send and what they get
 * back, under the addresses that the handlers answer. Request bodies are strict, so a field that
 * isn't named fails the check just as a missing one does. The pieces declared first are shared
 * between rows, so changing one affects several calls.
 */
import { z } from 'zod'
import {
  type Contract,
  date,
  filled,
  json,
  plain,
  results,
  secret,
  secretOrEmpty,
  signedIn,
} from '../contract'

/** The calls of staff who sign in for the first time, and of branch managers. */

const gender = z.enum(['M', 'F'])
/**
 * Exactly ten, for staff, whose country code is a field of its own. The agent's mobile below may
 * have up to twelve digits, which leaves room for a prefix: 919840012340 has twelve.
 */
const tenDigits = z.string().regex(/^\d{10}$/)

/** The identity numbers of a record. The empty text says that there is none. */
const numbers = { pan: secretOrEmpty, aadhar: secretOrEmpty, passportNumber: secretOrEmpty }

/** Every agent is known by a code in capitals. */
const aboutAgent = z.strictObject({ agencyCode: z.string().regex(/^[A-Z\d]+$/) })
/**
 * Adds a status that must be a number; the text '200' would fail.
 */
const answered = results.extend({ status: z.number() })
/** Null for an agent who can't be offered. */
const withRecord = answered.extend({
  agentDetails: z.object({ agencyCode: filled, name: filled }).nullable(),
})
/**
 * Strict in the reply as well: an entry with one more field, such as a pan, fails. An empty list
 * passes.
 */
const agents = z.array(z.strictObject({ name: filled, agencyCode: filled, doCode: filled }))

/**
 * A row without a method stands for POST, so only the list of agents is a GET, and it has no body.
 * The first three rows ask for no signed-in headers, because their callers are still on the way to
 * an account.
 */
export const branchManagerContracts: Record<string, Contract> = {
  'BFFService/login/branchmanager/submit': {
    headers: plain,
    body: z.strictObject({
      employeeDetails: z.strictObject({
        empName: filled,
        dob: date,
        gender,
        emailId: filled,
        countryCode: filled,
        mobile: tenDigits,
        salaryRollNo: filled,
        role: filled,
        ...numbers,
      }),
      userRole: z.string().regex(/^[A-Z\d_]+$/),
    }),
    reply: results,
  },
  'BFFService/login/confirm': {
    headers: plain,
    body: z.strictObject({
      userRole: filled,
      exitinguserid: filled,
      exitingpassword: secret,
      validUsers: filled,
      usertype: filled,
      userData: filled,
    }),
    reply: results,
  },
  'BFFService/login/agent/duplicate/validlink': {
    headers: plain,
    body: z.strictObject({ emailData: filled }),
    reply: results,
  },
  'BFFService/login/branchmanager/agents': {
    method: 'GET',
    headers: { ...signedIn, ...json },
    reply: z.object({ status: z.number(), agents, validatedUsers: agents, pendingUsers: agents }),
  },
  'BFFService/login/mail/resend': {
    headers: { ...signedIn, ...json },
    body: aboutAgent,
    reply: answered,
  },
  'BFFService/login/agent/signup': {
    headers: { ...plain, ...signedIn },
    body: aboutAgent,
    reply: withRecord,
  },
  'BFFService/login/agent/submit': {
    headers: { ...plain, ...signedIn },
    body: z.strictObject({
      agentDetails: z.strictObject({
        agencyCode: filled,
        clubCode: z.string(),
        commisiionEligibilityCode: z.string(),
        doofficerCode: z.string(),
        branchCode: z.string(),
        name: filled,
        dob: date,
        gender,
        email: filled,
        mobile: z.string().regex(/^\d{10,12}$/),
        subCode: z.string(),
        ...numbers,
      }),
    }),
    reply: results,
  },
  'BFFService/login/agent/getAgContact': {
    headers: { ...plain, ...signedIn },
    body: aboutAgent,
    reply: withRecord,
  },
  'BFFService/login/agent/updateAgContact': {
    headers: { ...plain, ...signedIn },
    body: aboutAgent,
    reply: answered,
  },
}
