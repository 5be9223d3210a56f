import { z } from 'zod'
import { type Contract, date, digits, filled, json, secret, secretOrEmpty, signedIn } from '../contract'

/** The family that the health plan insures: who belongs to a quote, who is added or changed, and who leaves it. */

const yesNo = z.enum(['Yes', 'No'])

/** All that the services know of a member. */
const member = {
  firstName: filled,
  middleName: z.string(),
  lastName: z.string(),
  gender: z.enum(['1', '2']),
  dateOfBirth: date,
  quoteNo: filled,
  profileId: filled,
  userID: z.string(),
  userType: z.string(),
  userRole: z.string(),
  age: z.int(),
  relationship: z.enum(['H', 'W', 'S', 'D', 'F', 'M', 'Y', 'U']),
  hospitalCashBenefit: digits,
  abRider: yesNo,
  termRider: yesNo,
}

export const familyContracts: Record<string, Contract> = {
  'TrevinBFFService/zoz/familyDetails/inquiry/': {
    method: 'GET',
    headers: { ...signedIn, ...json },
    reply: z.object({ familyDetails: z.array(z.strictObject(member)).optional() }),
  },
  'TrevinBFFService/zoz/familyDetails/': {
    headers: { ...signedIn, ...json },
    body: z.strictObject({
      ...member,
      id: filled,
      insuredType: z.enum(['Parent', 'Child', 'Spouse']),
      quoteNo: secret,
      // Who is new has none.
      profileId: secretOrEmpty,
    }),
  },
  'TrevinBFFService/fna/family/': {
    method: 'DELETE',
    headers: { ...signedIn, ...json },
  },
}
