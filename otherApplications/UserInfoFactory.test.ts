/*
 * Checks the accessors over the `userInfo` record in the session store: reads of a missing part
 * give empty values, a write to a missing part does nothing, and a full record can be changed
 * piece by piece until it is removed.
 */
import { beforeEach, expect, test } from 'vitest'
import { kept } from '#core/session/kept'
import { UserInfoFactory } from './UserInfoFactory'

beforeEach(() => sessionStorage.clear())

test('what the record lacks is empty, and is not changed', () => {
  const { getUserName, getPhone, getAuthToken, getUserRoles, isPWDChangeRequired } = UserInfoFactory
  // The records stop at successive depths: no record, no profile, a profile without contact
  // details. `setPhone` finds nothing to change in any of them.
  for (const info of [undefined, {}, { personalProfile: {} }]) {
    kept.setRecord('userInfo', info)
    UserInfoFactory.setPhone('1')
    const read = [getUserName(), getPhone(), getAuthToken(), getUserRoles(), isPWDChangeRequired()]
    expect(read).toEqual(['', '', '', [], false])
  }
})

test('the record is read and changed part by part', () => {
  UserInfoFactory.setUserInfo({
    personalProfile: { firstName: 'Asha', contactDetails: { phoneNumber: '1' } },
    securityProfile: { userRoles: ['7'], authToken: 'abc' },
    tenantId: 'south',
    domain: 'qev.example',
  })
  UserInfoFactory.setLastName('Rao')
  UserInfoFactory.setPhone('2')
  expect([UserInfoFactory.getUserName(), UserInfoFactory.getPhone()]).toEqual(['Asha Rao', '2'])
  // The stored role is the text '7'; the number 7 matches because both sides are compared as
  // texts.
  expect([UserInfoFactory.isUserInRole(7), UserInfoFactory.isUserInRole('8')]).toEqual([true, false])
  expect([UserInfoFactory.getAuthToken(), UserInfoFactory.getFullDomain()]).toEqual([
    'Bearer abc',
    'south.qev.example',
  ])
  UserInfoFactory.invalidate()
  expect([UserInfoFactory.getUserInfo(), UserInfoFactory.getFullDomain()]).toEqual([undefined, location.host])
})
