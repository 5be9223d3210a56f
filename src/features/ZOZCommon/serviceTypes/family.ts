import { z } from 'zod'
import { date, digits, filled, oneOf, secret, secretOrEmpty, yesNo } from '#core/services/memberForms'
import { envelope } from './envelope'

/** The family that the health plan insures: who belongs to a quote, and who is added or changed. */

/** All that the services know of a member. */
const known = z.strictObject({
  firstName: filled,
  middleName: z.string(),
  lastName: z.string(),
  gender: oneOf('12'),
  dateOfBirth: date,
  quoteNo: z.string(),
  profileId: z.string(),
  userID: z.string(),
  userType: z.string(),
  userRole: z.string(),
  age: z.int(),
  /** Husband, wife, son, daughter, father, mother, and the spouse's father and mother. */
  relationship: oneOf('HWSDFMYU'),
  hospitalCashBenefit: digits,
  abRider: yesNo,
  termRider: yesNo,
})

export const familyReply = z.object({ ...envelope, familyDetails: z.array(known).optional() })
export type FamilyDetailsReply = z.infer<typeof familyReply>

/** A member with what the page adds. */
export const member = z.strictObject({
  ...known.shape,
  id: filled.optional(),
  insuredType: z.enum(['Parent', 'Child', 'Spouse']).optional(),
})
export type FamilyMember = z.infer<typeof member>

export const memberSave = z.strictObject({
  ...member.required().shape,
  quoteNo: secret,
  // Who is new has none.
  profileId: secretOrEmpty,
})
