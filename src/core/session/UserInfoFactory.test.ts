/*
 * Checks that plans are sold "nondirect" only with a token and a role other than customer, so a
 * role without a token still means "direct".
 */
import { expect, test } from 'vitest'
import { kept } from './kept'
import { UserInfoFactory } from './UserInfoFactory'

test.each([
  ['', '', 'direct'],
  ['', 'Agent', 'direct'],
  ['token', 'Customer', 'direct'],
  ['token', 'CLASS_1_OFFICER', 'nondirect'],
])('with the token "%s" and the role "%s" plans are sold %s', (token, role, channel) => {
  kept.set('securityInfo', token)
  kept.set('userRole', role)
  expect([UserInfoFactory.getChannel(), UserInfoFactory.getUserRole()]).toEqual([channel, role.toLowerCase()])
})
