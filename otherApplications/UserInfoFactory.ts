/*
 * Adds reading and writing of the `userInfo` record to the portal's own factory object.
 * `Object.assign` extends that object itself, so others that import it get these members too once
 * this module has run. Getters go through small helpers that put an empty object in place of a
 * missing part; setters go through `changePart`, which stores the whole record again.
 */
import { kept } from '#core/session/kept'
import type { Kept } from '#core/session/keptRecords'
import { UserInfoFactory as own } from '#core/session/UserInfoFactory'

/** What other applications keep about whoever is signed in. Each part may be missing. */
export type UserInfoRecord = Kept<'userInfo'>

/**
 * The substitute is a new object that is not stored, so a change made to it would be lost. That is
 * why `changePart` looks for the real part itself.
 */
const record = (): UserInfoRecord => kept.getRecord('userInfo') ?? {}
const profile = () => record().personalProfile ?? {}
const contact = () => profile().contactDetails ?? {}
const security = () => record().securityProfile ?? {}

/** Changes a part of the record, where it is there. */
function changePart<Part extends object>(
  partOf: (record: UserInfoRecord) => Part | undefined,
  change: Part,
): void {
  const changed = record()
  const part = partOf(changed)
  // A missing part is not created: with `{ personalProfile: {} }`, `setPhone('1')` ends here and
  // stores nothing.
  if (!part) return
  // The part belongs to `changed`, so altering it in place is enough, and its other fields stay.
  Object.assign(part, change)
  kept.setRecord('userInfo', changed)
}
const changeProfile = (change: UserInfoRecord['personalProfile'] & object) =>
  changePart(({ personalProfile }) => personalProfile, change)
const changeContact = (change: { address?: string; phoneNumber?: string }) =>
  changePart(({ personalProfile }) => personalProfile?.contactDetails, change)

/** The portal's own, and what the record says. Texts that it lacks are empty. */
export const UserInfoFactory = Object.assign(own, {
  getUserInfo: (): UserInfoRecord | undefined => kept.getRecord('userInfo'),
  setUserInfo: (info: UserInfoRecord): void => kept.setRecord('userInfo', info),

  // A missing name is dropped before joining, so a last name alone has no space in front.
  getUserName: (): string => [profile().firstName, profile().lastName].filter(Boolean).join(' '),
  getFirstName: (): string => profile().firstName ?? '',
  getLastName: (): string => profile().lastName ?? '',
  getOrgName: (): string => profile().orgName ?? '',
  setFirstName: (firstName: string): void => changeProfile({ firstName }),
  setLastName: (lastName: string): void => changeProfile({ lastName }),
  setOrgName: (orgName: string): void => changeProfile({ orgName }),

  getAddress: (): string => contact().address ?? '',
  getPhone: (): string => contact().phoneNumber ?? '',
  getEmailId: (): string => contact().emailId ?? '',
  setAddress: (address: string): void => changeContact({ address }),
  setPhone: (phoneNumber: string): void => changeContact({ phoneNumber }),

  // A copy, so that a caller who sorts or extends the list leaves the record's own as it was.
  getUserRoles: (): string[] => [...(security().userRoles ?? [])],
  isUserInRole: (role: string | number): boolean =>
    UserInfoFactory.getUserRoles().map(String).includes(String(role)),
  getAuthToken: (): string => (security().authToken ? `Bearer ${security().authToken}` : ''),
  isPWDChangeRequired: (): boolean => security().pwdChangeRequired ?? false,

  getTenentId: (): string => record().tenantId ?? '',
  getDomain: (): string => record().domain ?? '',
  getUserStauts: (): string => record().userStatus ?? '',
  /** Whose services the user has: the tenant's domain, else that of the page. */
  getFullDomain(): string {
    const { tenantId, domain } = record()
    if (tenantId && domain) return `${tenantId}.${domain}`
    // The page's host stands in only when there is no record at all; a record that lacks the
    // tenant or the domain gives an empty text.
    return UserInfoFactory.getUserInfo() ? '' : location.host
  },

  invalidate: (): void => kept.remove('userInfo'),
})
