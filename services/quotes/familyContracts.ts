/*
 * Lists, by path, what requests to read, save and delete family members must look like; all of
 * them take the headers for signed-in users and for JSON.
 */
import { familyReply, memberSave } from '#features/ZOZCommon/serviceTypes/family'
import { type Contract, json, signedIn } from '../contract'

/** The family that the health plan insures. */

const headers = { ...signedIn, ...json }

export const familyContracts: Record<string, Contract> = {
  'TrevinBFFService/zoz/familyDetails/inquiry/': { method: 'GET', headers, reply: familyReply },
  'TrevinBFFService/zoz/familyDetails/': { headers, body: memberSave },
  'TrevinBFFService/fna/family/': { method: 'DELETE', headers },
}
